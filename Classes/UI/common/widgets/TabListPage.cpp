/*
 * Lays tabs out in ascending order of their keys, straight on the strip or in a horizontal scroll
 * view when the row is too wide. Tabs are first collected by addTab() and get their parent and
 * place in init(). Clicks and the tutorial both end in select(), which stores the key, updates the
 * tabs and then tells the delegate. Leaving the stage unregisters the red points and lets go of
 * the tabs.
 */
#include "UI/common/widgets/TabListPage.h"

#include <algorithm>

#include "UI/common/base/Dialog.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/RedPointManager.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/TabButton.h"
#include "draw/Sprite.h"
#include "input/ScrollView.h"

// Design units
constexpr float usualWidth = 394, height = 28, tabWidth = 64, gap = 2;

// Steps of the tutorial and the tabs they open, in whatever dialog.
static const std::map<int, int> guidedTabs{{1802, 3}, {2302, 2}, {2502, 3}, {2702, 3}, {4002, 3}, {4028, 2}, {4202, 4}};

TabListPage::TabListPage(Dialog* dialog, TabListPageDelegate* delegate, int selectedKey)
    : Page(dialog), delegate_(delegate), selectedKey_(selectedKey), guide_(GuideSteps::create(this)) {}

TabListPage* TabListPage::create(Dialog* dialog, TabListPageDelegate* delegate,
                                 const std::map<int, std::string>& titles, int selectedKey, int width) {
    auto* strip = autoreleased(new TabListPage(dialog, delegate, selectedKey));
    // The tabs must come before init(), which measures the row by their number. initStartTabPos()
    // in turn needs the positions and the scroll view that init() makes.
    for (const auto& [key, title] : titles) strip->addTab(key, title);
    strip->init(width);
    strip->initStartTabPos();
    return strip;
}

TabListPage* TabListPage::create(Dialog* dialog, int selectedKey) {
    // A dialog that is no TabListPageDelegate gives null here, and select() then tells nobody.
    return autoreleased(new TabListPage(dialog, dynamic_cast<TabListPageDelegate*>(dialog), selectedKey));
}

void TabListPage::addTab(int key, const std::string& title) {
    TabButton* tab = TabButton::create({this, &TabListPage::onBtnTabClick}, title, key);
    tabs_[key] = tab;
    addToTouchList(tab);
}

void TabListPage::init(int width) {
    // Null after onExit(), when the tabs are gone too and there is nothing to lay out.
    if (!guide_) return;
    const Size view = ui().getSize(width ? width : usualWidth, height);
    // The last tab has no gap after it. Six tabs take 6 * 66 - 2 = 394 units and just fit the
    // usual width; seven take 460 and scroll.
    const Size full = ui().getSize((tabWidth + gap) * tabs_.size() - gap, height);
    setContentSize(view);
    setPos(50, 94);

    Node* row = this;
    if (full.width > view.width) {
        row = Layer::create();
        row->setContentSize(full);
        scrollView_ = ScrollView::create(view, row);
        scrollView_->setDirection(ScrollView::Direction::Horizontal);
        addChild(scrollView_);
        addToTouchList(scrollView_);
        for (auto [picture, side] :
             {std::pair{"common/tab/left.png", DockType_Left}, {"common/tab/right.png", DockType_Right}}) {
            Sprite* arrow = Sprite::create(picture);
            addChild(arrow);
            ui().dock(arrow, -8, 0, side);
            arrow->setPositionY(arrow->getPositionY() + ui().getSize(2));
        }
    }

    // A tab's position is its centre, so the first stands at half a width: 32, then 98, 164 and so
    // on in design units.
    float x = ui().getSize(tabWidth) / 2;
    for (const auto& [key, tab] : tabs_) {
        row->addChild(tab);
        tab->setPosition(x, ui().getSize(height) / 2);
        x += ui().getSize(tabWidth) + ui().getSize(gap);
    }
    for (auto [step, key] : guidedTabs) {
        if (TabButton* tab = getTabBtnByKey(key))
            guide_->add({step}, tab, [this, key = key] { onBtnTabMakeClick(key); });
        else
            guide_->listen({step}, [] {});  // the guide goes on without that tab
    }
    showSelected();
}

void TabListPage::initStartTabPos() {
    const TabButton* tab = getTabBtnByKey(selectedKey_);
    // A tab whose centre lies within the strip's width needs no scrolling.
    if (!tab || !scrollView_ || tab->getPositionX() <= getContentSize().width) return;
    Point offset = scrollView_->getContentOffset();
    // This is the tab's left edge, negated. In design units, a seventh tab with its centre at 428
    // gives 32 - 428 = -396.
    offset.x = tab->getContentSize().width / 2 - tab->getPositionX();
    scrollView_->setContentOffset(offset);
}

void TabListPage::setPos(float x, float y) {
    ui().setLayerPosition(this, x, y);
}

TabButton* TabListPage::getTabBtnByKey(int key) const {
    auto found = tabs_.find(key);
    return found == tabs_.end() ? nullptr : found->second.get();
}

void TabListPage::showSelected() {
    // Whoever hears that a tab has been seen may close the dialog, and the strip then lets go of its tabs.
    for (const auto& [key, tab] : std::map(tabs_)) tab->setSelect(key == selectedKey_);
}

void TabListPage::select(int key) {
    selectedKey_ = key;
    showSelected();
    // Looked up only after showSelected(), during which the dialog may have closed. The weak
    // pointer is null if the delegate is gone.
    if (TabListPageDelegate* delegate = delegate_) delegate->onTabListPageChanged(key);
}

void TabListPage::onBtnTabClick(Node* sender) {
    if (sender && sender->getTag() != selectedKey_) select(sender->getTag());
}

void TabListPage::onBtnTabMakeClick(int key) {
    // A key without a tab would match none in showSelected(), leave the whole strip unselected and
    // still be reported to the delegate.
    if (getTabBtnByKey(key)) select(key);
}

// From scripts only; the guide hears its events by itself.
void TabListPage::onEventFired(EventType type, IPair* payload) {
    if (guide_) guide_->onEventFired(type, payload);
}

void TabListPage::registerRedPointEvent() {
    RedPointManager::getInstance()->clear();
    for (const auto& [key, tab] : tabs_) RedPointManager::getInstance()->registerHandle(key, tab);
}

void TabListPage::setOrders(const std::list<int>& keys) {
    constexpr int fixedTab = 0;
    std::vector<Point> places;
    // The tabs only trade the places they have. From the order init() gives, with tabs 0 to 3 and
    // the list 3, 1, 2, tab 3 moves to the place of tab 1, tab 1 to that of tab 2 and tab 2 to
    // that of tab 3.
    for (const auto& [key, tab] : tabs_)
        if (key != fixedTab) places.push_back(tab->getPosition());
    const bool known = std::all_of(keys.begin(), keys.end(), [this](int key) { return getTabBtnByKey(key); });
    // Checked before anything moves. A longer list would run past the end of the places, and
    // tabs_[key] would insert a null tab for an unknown key.
    if (places.size() != keys.size() || !known) return;
    auto place = places.begin();
    for (int key : keys) tabs_[key]->setPosition(*place++);
    // Back to the start first, because initStartTabPos() leaves the offset alone when the selected
    // tab now lies near the front.
    if (scrollView_) scrollView_->setContentOffset({});
    initStartTabPos();
}

void TabListPage::onExit() {
    // Another strip may have taken over the badges meanwhile.
    for (const auto& [key, tab] : tabs_) RedPointManager::getInstance()->removeHandle(key, tab);
    Page::onExit();
    // Not before the loop above, which needs the tabs to unregister them.
    tabs_.clear();
    scrollView_ = nullptr;
    guide_ = nullptr;
}
