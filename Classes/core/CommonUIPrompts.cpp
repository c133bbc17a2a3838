/*
 * Most methods here hand their arguments to openers together with the current scene, so a dialog
 * lies over whatever scene is current at the call. Floating texts and gained items take a longer
 * way: they wait in queues, and update() lets them out one by one as their timers allow. Item
 * icons, tracking, the menu button and the newbie dialog's visibility leave as events with a Pair,
 * so that whoever shows them is not called from here.
 */
#include "core/CommonUI.h"
#include "core/CoreSlots.h"
#include "core/DownloadLogic.h"
#include "core/EventManager.h"
#include "core/Openers.h"
#include "core/SceneBase.h"
#include "draw/Label.h"
#include "draw/Particles.h"
#include "scene/Stage.h"

// In seconds, like the dt that the timers add up. A timer goes back to zero after each entry, so
// one long frame brings out a single text or icon, not several.
constexpr float textGap = 0.5f, itemGap = 0.2f;
// How many icons may wait. At one every 0.2 seconds a full queue takes about 4 seconds to empty.
constexpr std::size_t mostItems = 20;

// Questions and messages

Node* CommonUI::showTopLog(Text text) {
    return openers::topLog(scene_, text);
}

Node* CommonUI::showMsgDlg(Text text) {
    return openers::msgDlg(scene_, text);
}

Node* CommonUI::showExtendedMsgDlg(Text text, Text caption, float width, float height, float fontSize) {
    return openers::extendedMsgDlg(scene_, text, caption, width, height, fontSize);
}

Node* CommonUI::showConfirmDlg(Text title, Text message, Callback yes, Pair& pair, Text yesText, Text noText,
                               bool closeButton) {
    // An empty Callback goes in for the no button, so a refusal runs nothing of the caller's.
    return showConfirmDlgWithTwoButton(title, message, yes, {}, pair, yesText, noText, closeButton);
}

Node* CommonUI::showConfirmDlg(Text title, Text message, Callback yes, Runs runs, Pair& pair, Text yesText, Text noText,
                               bool closeButton) {
    return showConfirmDlgWithTwoButton(title, message, yes, {}, runs, pair, yesText, noText, closeButton);
}

Node* CommonUI::showConfirmDlgWithTwoButton(Text title, Text message, Callback yes, Callback no, Pair& pair,
                                            Text yesText, Text noText, bool closeButton) {
    return openers::confirmDlg(scene_, title, message, yes, no, pair, yesText, noText, closeButton);
}

Node* CommonUI::showConfirmDlgWithTwoButton(Text title, Text message, Callback yes, Callback no, Runs runs, Pair& pair,
                                            Text yesText, Text noText, bool closeButton) {
    return openers::colouredConfirmDlg(scene_, title, message, yes, no, runs, pair, yesText, noText, closeButton);
}

Node* CommonUI::showLuaConfirmDlg(Text title, Text message, Text function, int priority) {
    return openers::scriptConfirmDlg(scene_, title, message, function, priority);
}

Node* CommonUI::showMsgDlgTypeOne(Text itemPicture, Callback callback, Pair& pair) {
    return openers::msgTypeOneDlg(scene_, itemPicture, callback, pair);
}

// Dialogs of single features

Node* CommonUI::showItemHandleDlg(Pair& pair, Callback first, Callback second, Callback third) {
    return openers::itemHandleDlg(scene_, pair, first, second, third);
}

Node* CommonUI::showUpgradeJewlDlg(std::uint8_t, Callback callback, Pair& pair) {
    return openers::upgradeJewlleryDlg(scene_, callback, pair);
}

Node* CommonUI::showUpgradeAutoEnhanceDlg(Callback callback, Pair& pair) {
    return openers::upgradeAutoEnhanceDlg(scene_, callback, pair);
}

Node* CommonUI::showUpgradeJewlUpgradeDlg(Callback callback, Pair& pair) {
    return openers::upgradeJewlUpgardeDlg(scene_, callback, pair);
}

Node* CommonUI::showUpgradeJewlUnembedDlg(Callback callback, Pair& pair) {
    return openers::upgradeJewlUnembedDlg(scene_, callback, pair);
}

Node* CommonUI::showShopButTipDlg(Callback callback, Pair& pair) {
    return openers::shopBuyTipDlg(scene_, callback, pair);
}

Node* CommonUI::showChatFlauntDlg(Pair& pair) {
    return openers::chatFlauntDlg(scene_, pair);
}

Node* CommonUI::showChatPlayerDlg(ChatStruct& player, Callback callback) {
    return openers::chatPlayerDlg(scene_, player, callback);
}

Node* CommonUI::showHotelAutoRefreshDlg(Callback callback, Pair& pair) {
    return openers::hotelAutoRefreshDlg(scene_, callback, pair);
}

Node* CommonUI::showArenaBattleReportDlg(Callback callback, Pair& pair) {
    return openers::arenaBattleReportDlg(scene_, callback, pair);
}

Node* CommonUI::showTradeSaleListDlg() {
    return openers::tradeSellDlg(scene_);
}

// The flag is for equipment, which the count of 1 tells already.
Node* CommonUI::showTradeSellLaunchDlg(Callback callback, int itemId, int maxCount, bool) {
    return openers::tradeSellItemLaunchDlg(scene_, callback, itemId, maxCount);
}

Node* CommonUI::showBattleDlg(Battle& battle) {
    return openers::battleDlg(scene_, battle, /*replay*/ false);
}

Node* CommonUI::showResourceDlg(int mode, bool enterHomeOnPostpone) {
    return openers::resourceDlg(scene_, mode, enterHomeOnPostpone);
}

Node* CommonUI::showFatalDlg(int code, Text text) {
    return openers::fatalDlg(scene_, code, text);
}

Node* CommonUI::showTimeLimitGiftDlg(Pair&) {
    return openers::timeLimitGiftFactor(scene_);
}

// Floating texts

// The value came with the game and means nothing.
void CommonUI::playTextAction(const char* text, Colour colour, float size, float value, int z) {
    // Null becomes an empty text, which still takes its turn in the queue.
    texts_.push_back({text ? text : "", colour, size, value, z});
}

// The timer also runs while the queue is empty. After half a second of quiet a new text therefore
// comes out at the next update, and only those behind it wait.
void CommonUI::updateTextAction(float dt) {
    textTimer_ += dt;
    // Without a scene the texts stay queued and come out over the next one.
    if (textTimer_ < textGap || texts_.empty() || !scene_) return;
    // A copy, since pop_front() destroys the entry before its text is used.
    const TextEntry entry = texts_.front();
    texts_.pop_front();
    textTimer_ = 0;
    // Lifted by 100 above the order asked for: a script's text, queued with 100, is shown at 200.
    openers::textAction(scene_, entry.text, entry.colour, entry.size, entry.value, entry.z + 100);
}

void CommonUI::playCommonAction(const std::string& name) {
    // A low-resolution phone plays no animation. Only "taskaccept" has a text in its place, which
    // queues up with the other floating texts; the other names show nothing there.
    if (!slots::isLowResPhone()) {
        if (scene_) scene_->playCommonAction(name);
    } else if (name == "taskaccept") {
        playLuaTextAction("接受任务成功");
    }
}

// Gained items

void CommonUI::addItem(int itemId) {
    // Items gained on the login or loading scene are dropped. Without a scene they are kept until
    // an icon can fly.
    const SceneType type = scene_ ? scene_->getSceneType() : SceneType_None;
    if (type == SceneType_Login || type == SceneType_Loading) return;
    // The timer runs on over an empty queue, so it is set back here: the first icon of a batch
    // waits its 0.2 seconds too.
    if (items_.empty()) itemTimer_ = 0;
    items_.push_back(itemId);
    // The oldest makes room: with 20 waiting, the 21st pushes out the first. Only its icon is
    // lost.
    if (items_.size() > mostItems) items_.pop_front();
}

void CommonUI::updateAddItem(float dt) {
    itemTimer_ += dt;
    // Icons wait while a battle dialog is open or the node that shows them is absent. The timer
    // keeps running meanwhile, so the first one leaves as soon as both allow it.
    if (itemTimer_ < itemGap || items_.empty() || slots::hasUIObject("BattleDlg") || !slots::hasUIObject("AddItemNode"))
        return;
    itemTimer_ = 0;
    Pair payload;
    payload.set("id", items_.front());
    // Taken out before the event is fired, so that a listener who calls addItem() finds the queue
    // without it.
    items_.pop_front();
    EventManager::sharedEventManager()->fire(EventType_AddItem, payload);
}

// Other services

void CommonUI::track(int id) {
    if (!scene_) return;
    // The land scene handles the wish itself, and no Track event is fired from here.
    if (scene_->getSceneType() == SceneType_Land) return scene_->onQuitPanelClickByTrack(id);
    // The switch is done before the next line runs, so the dialog below, or the event, meets the
    // home scene and no longer the one the player has left.
    if (scene_->getSceneType() != SceneType_Home) enterScene(SceneType_Home);
    // If the files of the building's city are still to be loaded, the player gets the download
    // dialog instead, and the track is not taken up again here.
    if (DownloadLogic::sharedDownloadLogic()->getIsCityNeedToLoad(slots::getBuildingCity(id))) {
        showResourceDlg(CommonUI::RestIsMissing, /*enterHomeOnPostpone*/ false);
        return;
    }
    Pair payload;
    payload.set("id", id);
    EventManager::sharedEventManager()->fire(EventType_Track, payload);
}

void CommonUI::playMenuOpenAction(const std::string& name) {
    const Size window = Stage::get().getSize();
    Pair payload;
    payload.set("name", name);
    // The middle of the window, cut to whole numbers: a width of 1135 gives 567.
    payload.set("x", int(window.width / 2));
    payload.set("y", int(window.height / 2));
    EventManager::sharedEventManager()->fire(EventType_MenuOpen, payload);
}

void CommonUI::setNewbieDlgVisible(int visible) {
    Pair payload;
    payload.set("visible", visible);
    EventManager::sharedEventManager()->fire(EventType_NewbieVisible, payload);
}

Node* CommonUI::playPowerAnimation(int oldPower, int newPower) {
    if (!scene_) return nullptr;
    Node* digits = openers::powerSprite(oldPower, newPower);
    // Null here means that nothing was added to the scene, so the caller must check before using
    // the result.
    if (!digits) return nullptr;
    scene_->addChild(digits, 200);
    slots::setLayerPosition(digits, 52, 48);
    return digits;
}

void CommonUI::addSubNode(Node* parent, Node* child, float x, float y) {
    if (!parent || !child) return;
    parent->addChild(child);
    slots::setPosition(child, x, y);
}

void CommonUI::drawSingleLine(Text text, Node* parent, float* offset, float size, float top, float x, float gap,
                              Colour colour) {
    if (!parent || !offset) return;
    Label* line = Label::create(text, slots::getFontName(), size);
    line->setColour(colour);
    // The position is then the lower left corner, which is why the height is taken off above.
    line->setAnchor({0, 0});
    const float height = line->getContentSize().height;
    line->setPosition(x, top - *offset - height - gap);
    parent->addChild(line);
    *offset += height + gap;
}

void CommonUI::updateWorldBossPanel() {
    if (scene_ && scene_->getSceneType() == SceneType_Home && slots::isWorldBossDue()) openers::worldBossPanel(scene_);
}

void CommonUI::playLuaSceneEffect(const char* file) {
    // No scene, no file name or a file that gives no effect all end in the return below.
    Particles* effect = scene_ && file ? Particles::create(file) : nullptr;
    if (!effect) return;
    const Size scene = scene_->getContentSize();
    effect->setPosition(scene.width / 2, scene.height / 2);
    scene_->addChild(effect, 50);
}
