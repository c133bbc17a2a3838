#include "core/CommonUI.h"
#include "core/CoreSlots.h"
#include "core/DownloadLogic.h"
#include "core/EventManager.h"
#include "core/Openers.h"
#include "core/SceneBase.h"
#include "draw/Label.h"
#include "draw/Particles.h"
#include "scene/Stage.h"

constexpr float textGap = 0.5f, itemGap = 0.2f;
constexpr std::size_t mostItems = 20;

// Questions and messages

Node* CommonUI::showTopLog(Text text) {
    return open("TopLog", scene_.get(), text);
}

Node* CommonUI::showMsgDlg(Text text) {
    return open("MsgDlg", scene_.get(), text);
}

Node* CommonUI::showExtendedMsgDlg(Text text, Text caption, float width, float height, float fontSize) {
    return open("ExtendedMsgDlg", scene_.get(), text, caption, width, height, fontSize);
}

Node* CommonUI::showConfirmDlg(Text title, Text message, Callback yes, Pair& pair, Text yesText, Text noText,
                               bool close) {
    return showConfirmDlgWithTwoButton(title, message, yes, {}, pair, yesText, noText, close);
}

Node* CommonUI::showConfirmDlg(Text title, Text message, Callback yes, Runs runs, Pair& pair, Text yesText, Text noText,
                               bool close) {
    return showConfirmDlgWithTwoButton(title, message, yes, {}, runs, pair, yesText, noText, close);
}

Node* CommonUI::showConfirmDlgWithTwoButton(Text title, Text message, Callback yes, Callback no, Pair& pair,
                                            Text yesText, Text noText, bool close) {
    return open("ConfirmDlg", scene_.get(), title, message, yes, no, pair, yesText, noText, close);
}

Node* CommonUI::showConfirmDlgWithTwoButton(Text title, Text message, Callback yes, Callback no, Runs runs, Pair& pair,
                                            Text yesText, Text noText, bool close) {
    return open("ConfirmDlg", scene_.get(), title, message, yes, no, OpenArgument::record(runs), pair, yesText, noText,
                close);
}

Node* CommonUI::showLuaConfirmDlg(Text title, Text message, Text function, int value) {
    return open("ConfirmDlg", scene_.get(), title, message, function, value);
}

Node* CommonUI::showMsgDlgTypeOne(Text text, Callback callback, Pair& pair) {
    return open("MsgTypeOneDlg", scene_.get(), text, callback, pair);
}

// Dialogs of single features

Node* CommonUI::showItemHandleDlg(Pair& pair, Callback first, Callback second, Callback third) {
    return open("ItemHandleDlg", scene_.get(), pair, first, second, third);
}

Node* CommonUI::showUpgradeJewlDlg(std::uint8_t kind, Callback callback, Pair& pair) {
    return open("UpgradeJewlleryDlg", scene_.get(), kind, callback, pair);
}

Node* CommonUI::showUpgradeAutoEnhanceDlg(Callback callback, Pair& pair) {
    return open("UpgradeAutoEnhanceDlg", scene_.get(), callback, pair);
}

Node* CommonUI::showUpgradeJewlUpgradeDlg(Callback callback, Pair& pair) {
    return open("UpgradeJewlUpgardeDlg", scene_.get(), callback, pair);
}

Node* CommonUI::showUpgradeJewlUnembedDlg(Callback callback, Pair& pair) {
    return open("UpgradeJewlUnembedDlg", scene_.get(), callback, pair);
}

Node* CommonUI::showShopButTipDlg(Callback callback, Pair& pair) {
    return open("ShopBuyTipDlg", scene_.get(), callback, pair);
}

Node* CommonUI::showChatFlauntDlg(Pair& pair) {
    return open("ChatFlauntDlg", scene_.get(), pair);
}

Node* CommonUI::showChatPlayerDlg(ChatStruct& player, Callback callback) {
    return open("ChatPlayerDlg", scene_.get(), OpenArgument::record(player), callback);
}

Node* CommonUI::showHotelAutoRefreshDlg(Callback callback, Pair& pair) {
    return open("HotelAutoRefreshDlg", scene_.get(), callback, pair);
}

Node* CommonUI::showArenaBattleReportDlg(Callback callback, Pair& pair) {
    return open("ArenaBattleReportDlg", scene_.get(), callback, pair);
}

Node* CommonUI::showTradeSaleListDlg() {
    return open("TradeSellDlg", scene_.get());
}

Node* CommonUI::showTradeSellLaunchDlg(Callback callback, int first, int second, bool flag) {
    return open("TradeSellItemLaunchDlg", scene_.get(), callback, first, second, flag);
}

Node* CommonUI::showBattleDlg(Battle& battle) {
    return open("BattleDlg", scene_.get(), OpenArgument::record(battle), false);
}

Node* CommonUI::showResourceDlg(int kind, bool flag) {
    return open("ResourceDlg", scene_.get(), kind, flag);
}

Node* CommonUI::showFatalDlg(int code, Text text) {
    return open("FatalDlg", scene_.get(), code, text);
}

Node* CommonUI::showTimeLimitGiftDlg(Pair& pair) {
    return open("TimeLimitGiftFactor", scene_.get(), pair);
}

// Floating texts

void CommonUI::playTextAction(const char* text, Colour colour, float size, float value, int z) {
    texts_.push_back({text ? text : "", colour, size, value, z});
}

void CommonUI::updateTextAction(float dt) {
    textTimer_ += dt;
    if (textTimer_ < textGap || texts_.empty() || !scene_) return;
    const TextEntry entry = texts_.front();
    texts_.pop_front();
    textTimer_ = 0;
    open("TextAction", scene_.get(), entry.text, entry.colour, entry.size, entry.value, entry.z + 100);
}

void CommonUI::playCommonAction(const std::string& name) {
    if (!slots::isLowResPhone()) {
        if (scene_) scene_->playCommonAction(name);
    } else if (name == "taskaccept") {
        playLuaTextAction("接受任务成功");
    }
}

// Gained items

void CommonUI::addItem(int id) {
    const SceneType type = scene_ ? scene_->getSceneType() : SceneType_None;
    if (type == SceneType_Login || type == SceneType_Loading) return;
    if (items_.empty()) itemTimer_ = 0;
    items_.push_back(id);
    if (items_.size() > mostItems) items_.pop_front();
}

void CommonUI::updateAddItem(float dt) {
    itemTimer_ += dt;
    if (itemTimer_ < itemGap || items_.empty() || slots::hasUIObject("BattleDlg") || !slots::hasUIObject("AddItemNode"))
        return;
    itemTimer_ = 0;
    Pair payload;
    payload.set("id", items_.front());
    items_.pop_front();
    EventManager::sharedEventManager()->fire(EventType_AddItem, payload);
}

// Other services

void CommonUI::track(int id) {
    if (!scene_) return;
    if (scene_->getSceneType() == SceneType_Land) return scene_->onQuitPanelClickByTrack(id);
    if (scene_->getSceneType() != SceneType_Home) enterScene(SceneType_Home);
    if (DownloadLogic::sharedDownloadLogic()->getIsCityNeedToLoad(slots::getBuildingCity(id))) {
        showResourceDlg(1, false);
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
    Node* digits = openers::open("PowerSprite", {oldPower, newPower});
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
    Label* line = Label::create(text, slots::getFontName(false), size);
    line->setColour(colour);
    line->setAnchor({0, 0});
    const float height = line->getContentSize().height;
    line->setPosition(x, top - *offset - height - gap);
    parent->addChild(line);
    *offset += height + gap;
}

void CommonUI::updateWorldBossPanel() {
    if (scene_ && scene_->getSceneType() == SceneType_Home && slots::isWorldBossDue())
        open("WorldBossPanel", scene_.get());
}

void CommonUI::playLuaSceneEffect(const char* file) {
    Particles* effect = scene_ && file ? Particles::create(file) : nullptr;
    if (!effect) return;
    const Size scene = scene_->getContentSize();
    effect->setPosition(scene.width / 2, scene.height / 2);
    scene_->addChild(effect, 50);
}
