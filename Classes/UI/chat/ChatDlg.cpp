/*
 * Holds the chat together: it keeps the tab, the partner and the typed text while the pages for
 * lines, input and partner are thrown away and made anew. The pages report back through the
 * delegate calls, and the model's news comes as events. News of lines just marks the content
 * dirty, and a timer redraws it. A whisper runs through a search request, whose answer sets the
 * partner and switches to the whisper tab.
 */
#include "UI/chat/ChatDlg.h"

#include <algorithm>

#include "UI/chat/AudioChatManager.h"
#include "UI/chat/ChatAlonePage.h"
#include "UI/chat/ChatContentPage.h"
#include "UI/chat/ChatInputPage.h"
#include "UI/chat/ChatTeamJoin.h"
#include "UI/common/kit/FindChild.h"
#include "UI/common/kit/OpenItemInfo.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/item/ItemInfor.h"
#include "UI/item/ItemInforFighterView.h"
#include "base/Log.h"
#include "core/CommonUI.h"
#include "core/SceneBase.h"
#include "logic/DataManager.h"
#include "logic/ServerName.h"
#include "logic/records/Chat.h"
#include "logic/records/Fighter.h"
#include "logic/records/Item.h"
#include "logic/records/Player.h"
#include "logic/rules/ChatRules.h"
#include "scene/Motions.h"
#include "scene/Stage.h"

namespace {

// From the top. The first shows every channel. It writes to the world, as the last two do; these have receivers of
// their own, for there a voice line costs no item.
constexpr struct {
    std::optional<int> channel;
    ChatReceiver receiver;
} tabs[] = {
    {{}, ChatReceiver::World},
    {ChatChannel::Camp, ChatReceiver::Camp},
    {ChatChannel::Clan, ChatReceiver::Clan},
    {ChatChannel::Whisper, ChatReceiver::Whisper},
    {ChatChannel::World, ChatReceiver::WorldTab},
    {ChatChannel::Dungeon, ChatReceiver::DungeonTab},
};
// Indices into the table above, so they must change with its order.
constexpr int firstTab = 0, whisperTab = 3;

// Whatever the device says its keyboard takes.
constexpr float keyboardHeight = 375;

}  // namespace

ChatDlg* ChatDlg::createWithWhisper(Node* parent, const std::string& name) {
    ChatDlg* dialog = create(parent);
    // The search reads the input bar, so it needs the one that init made. The first tab stays in
    // view until the answer comes.
    dialog->onBtnSendFindPlayerRequestCallBack(name);
    return dialog;
}

std::string ChatDlg::getSenderNameByType(int channel) {
    return ChatRules::channelName(channel);
}

void ChatDlg::sendFelativeListReq(int kind, int start, int count) {
    ChatRules::requestRelations(kind, start, count);
}

// --- Layout

void ChatDlg::init() {
    closeByTouchOut = true;
    for (EventType type : {EventType_Chat, EventType_ChatFindUser, EventType_ChatFlauntGood, EventType_RelationList,
                           EventType_AudioChat})
        registerEvent(type);

    Sprite* background = Sprite::create("chat/background.png");
    setContentSize(background->getContentSize());
    setAnchor({0, 0});
    // Fits the background to the full height of the stage. The pages are given the same scale in
    // showTab and showInput.
    setScale(Stage::get().getSize().height / getContentSize().height);
    setPosition(ui().getNotachRect().x, 0);
    put(this, background, {50, 50});
    // Over the arrow at the right edge of the background.
    putPictureButton(this, emptyPicture, {this, &ChatDlg::onBtnCloseClick}, {95, 50})->setScale(3, 6);

    for (int tab = 0; tab < int(std::size(tabs)); ++tab) {
        const std::string stem = format("chat/btnText/%d", tab + 1);
        auto* button = SpriteButton::buttonWithSingleFile({this, [this, tab] { onBtnTabClick(tab); }}, stem + "_n.png",
                                                          stem + ".png");
        // The buttons go down in steps of 14.5, from 90 for the first to 17.5 for the sixth.
        tabs_.push_back(putControl(this, button, {7.47f, 90 - 14.5f * float(tab)}));
    }
    addChild(join_ = ChatTeamJoin::create());
    // Events arriving within one interval share a single redraw.
    schedule("lines", 0.2f, [this](float) { checkPageDirty(); });
    // Comes last, since it needs the finished tab buttons and creates the input and the content.
    onBtnTabClick(firstTab);
}

void ChatDlg::showTab(int tab) {
    shownTab_ = tab;
    // The shown tab's button is disabled, so it cannot be pressed again while it is shown.
    for (int i = 0; i < int(tabs_.size()); ++i) tabs_[std::size_t(i)]->setDisable(i == tab);
    removeChild(content_);
    content_ = ChatContentPage::create(this, tabs[tab].channel, this);
    ui().setLayerPosition(content_, 49.8f, 53.9f);
    content_->setPageScale(getScale());
    refreshContent();
}

void ChatDlg::refreshContent() {
    // Cleared before the redraw, so that a change reported during it is picked up at the next
    // tick.
    dirty_ = false;
    content_->refreshPage(partnerPage_ ? ChatAlonePage::cover : 0);
    EventManager::sharedEventManager()->fire(EventType_ChatLinesShown);
}

// Keeps what has been typed.
void ChatDlg::refreshInput(int tab) {
    // Must be set before showInput, which takes the receiver from it. The input is still missing
    // on the first call, from init, and the text is then empty.
    inputTab_ = tab;
    showInput(input_ ? input_->getText() : "", partner_);
}

void ChatDlg::showInput(const std::string& text, const ChatAloneFriend& partner) {
    removeChild(input_);
    input_ = ChatInputPage::create(this, this, partner, text, tabs[inputTab_].receiver);
    input_->setPosition(0, -input_->getFacesHeight());
    input_->setPageScale(getScale());
}

// Removing the old page first keeps it to one. The null left when it is hidden tells
// refreshContent to give no foot room, and the dirty mark has the lines moved accordingly.
void ChatDlg::showPartnerPage(bool shown) {
    removeChild(partnerPage_);
    partnerPage_ = shown ? ChatAlonePage::create(this, this) : nullptr;
    if (shown) ui().dock(partnerPage_, 42, 42, DockType_CornerBL);
    dirty_ = true;
}

void ChatDlg::inputPageMove(ChatInputState state) {
    if (state == ChatInputState::KeyboardOverFaces) return;
    // With faces 200 high the bar rests at -200. It opens to 0 as long as no keyboard has come,
    // and to -200 + 375 = 175 afterwards.
    const float collapsed = -input_->getFacesHeight(), opened = keyboardEverCame_ ? collapsed + keyboardHeight : 0;
    // A move still running would pull against the new one.
    input_->stopAllMotions();
    input_->runMotion(MoveTo::create(0.2f, {0, state == ChatInputState::Opened ? opened : collapsed}));
}

// --- Handlers

void ChatDlg::onBtnTabClick(int tab) {
    // The partner is dropped before the input is rebuilt, as the input is given him. The partner
    // page is settled before showTab, whose refresh asks whether it is there.
    partner_ = {};
    seeksPartner_ = false;
    showPartnerPage(tab == whisperTab);
    refreshInput(tab);
    showTab(tab);
}

void ChatDlg::onBtnCloseClick() {
    AudioChatManager::sharedAudioChatManager()->stopPlaying();
    close();
}

void ChatDlg::onBtnFaceCallBack(ChatInputState state) {
    inputPageMove(state);
}

void ChatDlg::onBtnInputPageInputFieldCallBack(ChatInputState state) {
    // Stays true once set, and is set before the move, which reads it.
    keyboardEverCame_ |= state == ChatInputState::Opened;
    inputPageMove(state);
}

void ChatDlg::onBtnSendMsgClick() {
    showInput("", partner_);
}

void ChatDlg::onBtnSendFindPlayerRequestCallBack(const std::string& name) {
    // Compares the name in the form the model holds. For the player himself a local system line
    // explains the refusal; no request goes out and the input keeps its receiver.
    if (ServerName::wire(name) == model().getUser().name) {
        model().addChatLine({.type = ChatChannel::Whisper, .name = "系统", .msg = "#affffff#对不起，您无法和自己私聊"});
        return EventManager::sharedEventManager()->fire(EventType_Chat);
    }
    // What is typed before he is found must reach nobody else.
    seeksPartner_ = true;
    inputTab_ = whisperTab;
    // The text stays, but the bar now belongs to the whisper tab with no partner. The lines of the
    // shown tab are left alone until somebody is found.
    showInput(input_->getText(), {});
    chat::requestFindUser(name);
}

void ChatDlg::onBtnChooseFriendCallBack(std::uint64_t friendId) {
    seeksPartner_ = false;
    const auto& known = model().getChatFriendList();
    // An id that is not in the list leaves the partner as he was.
    if (auto found = std::ranges::find(known, friendId, &ChatAloneFriend::friendId); found != known.end())
        partner_ = *found;
    showPartnerPage(false);
    refreshInput(inputTab_);
}

void ChatDlg::onJoinTeam(const ChatMarkup::Team& team) {
    join_->begin(team);
}

// --- Events

void ChatDlg::onEventFired(EventType type, IPair* payload) {
    switch (type) {
        case EventType_ChatFindUser:
            return onUserFound(*payload);
        case EventType_ChatFlauntGood:
            return showShownOff(payload->getInt("type"));
        case EventType_AudioChat:
            // The clip goes to the receiver that came back with its key, not to that of the
            // present tab, which may have changed during the upload.
            if (payload->getString("state") == "got_key")
                chat::requestVoiceLine(ChatReceiver(payload->getInt("receiver")), payload->getInt("key"),
                                       payload->getInt("time"));
            return;
        default:
            dirty_ = true;
    }
}

void ChatDlg::checkPageDirty() {
    if (dirty_) refreshContent();
}

void ChatDlg::onUserFound(const IPair& found) {
    dirty_ = true;
    // An answer that comes after another tab or partner was chosen refreshes the lines but must
    // not change the partner.
    if (!seeksPartner_) return;
    showPartnerPage(false);
    // The search may have begun on another tab, so a failure has to hand the input back.
    if (found.getInt("findUser") != 1) return endWhisper();
    partner_ = {.friendId = found.getUInt("id"), .name = found.getString("user")};
    refreshInput(whisperTab);
    showTab(whisperTab);
}

// The partner before him or the shown tab's receivers are back, and must not get what was typed for him.
void ChatDlg::endWhisper() {
    // With the whisper tab in view and no partner there is nothing to give back, and the text
    // stays. After a failed search from the first tab the input goes from 3 back to 0, and the
    // text is dropped.
    if (inputTab_ == shownTab_ && !partner_.friendId) return;
    inputTab_ = shownTab_;
    showInput("", partner_);
}

void ChatDlg::showShownOff(int type) {
    enum { Piece = 1, Fighter };
    Node* scene = CommonUI::sharedCommonUI()->getCurrentScene();
    // Each tap on the link asks, and each answer leads here.
    if (auto* open = findChild<ItemInfor>(scene)) open->close();
    // The answer carries just the type; the piece or fighter itself is read from the model.
    if (type == Piece) openItemInfo(scene, model().getFlauntEquipment(), /*inChat*/ true);
    if (type == Fighter)
        ItemInforFighterView::create(scene, model().getFlauntFighter().id, ItemInforFighterView::Flaunted);
}
