/*
 * Keeps the state behind the red points of tabs and panel buttons. Touching a decorated button
 * records its panel and dialog as the current pair, and the tab methods then read and write the
 * store under that pair. Counts are raised for a named pair and lowered for the current one, which
 * also fires an event. Tabs that show a badge register a handle, and notify asks it to refresh.
 */
#include "UI/common/kit/RedPointManager.h"

#include "UI/common/base/Panel.h"
#include "UI/common/widgets/SpriteButton.h"
#include "core/EventManager.h"
#include "core/Pair.h"
#include "logic/DataManager.h"
#include "logic/ModelSlots.h"

// The manager is fetched inside the lambdas, when a slot is called, not when it is filled.
static const Fill initRedPoints(slots::initRedPoints, [] { RedPointManager::getInstance()->init(); });
static const Fill notifyRedPoint(slots::notifyRedPoint,
                                 [](int activityId) { RedPointManager::getInstance()->notify(activityId); });

// --- The store

bool PanelRedPointDB::search(const std::string& panel, const std::string& dialog, int tab) const {
    auto tabs = tabStates_.find({panel, dialog});
    // An unknown pair or tab counts as not viewed, and looking it up adds no entry.
    if (tabs == tabStates_.end()) return false;
    auto found = tabs->second.find(tab);
    return found != tabs->second.end() && found->second;
}

void PanelRedPointDB::save(const std::string& panel, const std::string& dialog, int tab, bool viewed) {
    tabStates_[{panel, dialog}][tab] = viewed;
}

int PanelRedPointDB::searchDialogBtnRedPointCount(const std::string& panel, const std::string& dialog) const {
    auto found = buttonCounts_.find({panel, dialog});
    return found != buttonCounts_.end() ? found->second : 0;
}

void PanelRedPointDB::DialogBtnRedPointRetain(const std::string& panel, const std::string& dialog) {
    ++buttonCounts_[{panel, dialog}];
}

void PanelRedPointDB::DialogBtnRedPointRelease(const std::string& panel, const std::string& dialog) {
    int& count = buttonCounts_[{panel, dialog}];
    // Stops at 0, so a surplus release cannot make the count negative and swallow a later retain.
    if (count > 0) --count;
}

// --- The stand-in for a panel's button

PanelButtonDecorator* PanelButtonDecorator::create(Panel* panel, SpriteButton* button, const std::string& dialogKey) {
    auto* decorator = autoreleased(new PanelButtonDecorator);
    decorator->panel_ = panel;
    decorator->button_ = button;
    decorator->dialogKey_ = dialogKey;
    return decorator;
}

bool PanelButtonDecorator::onTouchBegan(Touch& touch) {
    // Holds the button for the length of the call, as its handler may drop the last other
    // reference to it.
    RefPtr<SpriteButton> button = button_.get();
    // The button must accept the touch before the current pair changes, so a refused touch leaves
    // the pair as it was.
    if (!button || !button->isOnStage() || !button->onTouchBegan(touch)) return false;
    if (panel_) RedPointManager::getInstance()->setRunPanel(panel_->getKey());
    RedPointManager::getInstance()->setRunDialog(dialogKey_);
    return true;
}

void PanelButtonDecorator::pass(void (TouchDelegate::*event)(Touch&), Touch& touch) {
    RefPtr<SpriteButton> button = button_.get();
    // The member pointer is called virtually, so the button's own override runs.
    if (button && button->isOnStage()) (button.get()->*event)(touch);
}

// --- The manager

RedPointManager* RedPointManager::getInstance() {
    static auto* manager = new RedPointManager;
    return manager;
}

void RedPointManager::init() {
    // Until a button is touched, tab states are kept under the pair "nil", "nil". Registered
    // handles are not dropped here.
    runPanel_ = runDialog_ = "nil";
    isFirstInitActData_ = true;
    db_ = {};
}

void RedPointManager::registerHandle(int tab, IRedPointHandle* handle) {
    WeakPtr<IRedPointHandle>& held = handles_[tab];
    // A handle that has died leaves an empty weak pointer, so the next one can take its place; a
    // living one is kept.
    if (!held) held = handle;
}

void RedPointManager::removeHandle(int tab, IRedPointHandle* handle) {
    auto found = handles_.find(tab);
    // Compares the handle too, so a strip that goes late cannot remove the one now registered for
    // the same tab.
    if (found != handles_.end() && found->second == handle) handles_.erase(found);
}

void RedPointManager::notify(int tab) {
    auto found = handles_.find(tab);
    if (found == handles_.end()) return;
    // The strong reference keeps the handle alive while it updates.
    if (RefPtr<IRedPointHandle> handle = found->second.get()) handle->updateState();
}

bool RedPointManager::searchTabState(int tab) const {
    return db_.search(runPanel_, runDialog_, tab);
}

void RedPointManager::saveTabState(int tab, bool viewed) {
    db_.save(runPanel_, runDialog_, tab, viewed);
}

void RedPointManager::PanelBtnRedCountRelease(int tab) {
    const auto& flags = model().getActivityRed();
    auto flag = flags.find(unsigned(tab));
    // A tab without news changes no count and fires nothing.
    if (flag == flags.end() || !flag->second) return;
    db_.DialogBtnRedPointRelease(runPanel_, runDialog_);
    Pair changed;
    changed.set("panel", runPanel_);
    // Fired after the release, so a listener that asks for the count gets the lowered one.
    EventManager::sharedEventManager()->fire(EventType_PanelBtnRedCount, changed);
}

int RedPointManager::searchPanelBtnRedCount(const std::string& panel, const std::string& dialog) const {
    return db_.searchDialogBtnRedPointCount(panel, dialog);
}

void RedPointManager::PanelBtnRedCountRetain(const std::string& panel, const std::string& dialog) {
    db_.DialogBtnRedPointRetain(panel, dialog);
}

PanelButtonDecorator* RedPointManager::decoratePanelBtn(Panel* panel, SpriteButton* button,
                                                        const std::string& dialogKey) {
    auto* decorator = PanelButtonDecorator::create(panel, button, dialogKey);
    // The decorator is autoreleased, so without a panel the caller has to hold it.
    if (panel) panel->keep(decorator);
    return decorator;
}
