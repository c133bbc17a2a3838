/*
 * Turns the model's chat lines into rows, stacked upwards from the bottom, and keeps those rows by
 * line number so that a refresh can use them again. Presses on a row lead to a menu about the
 * sender, to a request for something shown off, or through the delegate to a team. Apart from
 * that, two kinds of events drive a picture over the lines: the voice manager's states and the
 * record button's. A fetched clip is played from here as well.
 */
#include "UI/chat/ChatContentPage.h"

#include <algorithm>

#include "UI/chat/AudioChatManager.h"
#include "UI/chat/ChatDlgDelegate.h"
#include "UI/chat/ChatInputPage.h"
#include "UI/chat/ChatPlayerDlg.h"
#include "UI/chat/ChatRequests.h"
#include "UI/common/kit/CutLine.h"
#include "UI/common/kit/OpenItemInfo.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/friend/FriendRequests.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "core/CommonUI.h"
#include "core/SceneBase.h"
#include "input/ScrollView.h"
#include "logic/DataManager.h"
#include "logic/records/Chat.h"
#include "logic/records/ItemKinds.h"
#include "logic/records/Player.h"
#include "logic/rules/ChatRules.h"
#include "platform/Client.h"

namespace {

// Counts the lines that pass the channel and block checks, not those looked at, so a quiet channel
// can reach far back in the model's list.
constexpr std::size_t mostRows = 16;
// In points. The sender's name stands in the gap above his row.
constexpr float margin = 15, headX = 52;

struct Bubble {
    float x, width;
    int style;
    float textWidth;
    Colour colour;
};
// The text is centred in its bubble: 350 - 300 leaves 25 on either side for a sender, 425 - 400
// leaves 12.5 for the system. The sender's bubble starts further right to make room for the head.
constexpr Bubble senderBubble{104, 350, 8, 300, Colour::white}, systemBubble{22, 425, 9, 400, {255, 255, 204}};

// 66 for one line of text, which takes 30 in the label, and 24 for each further one.
float rowHeight(float labelHeight) {
    constexpr float air = 12;
    // The 1 added makes up for a label slightly under a multiple of 30. A label of 60 gives (2 -
    // 1) * 24 + 66 = 90. At 150 both sides give 162, and from there on the label's own height plus
    // air wins: 180 gives 192, not 186, so long texts do not outgrow their bubble.
    return std::max(float((int(labelHeight + 1) / 30 - 1) * 24 + 66), labelHeight + air);
}

// The upper half of the byte is the career, the lower one the sex.
std::string headOf(int gender) {
    // For example 33 is career 2 and sex 1, so role 5 and head/0004.jpg. Roles outside 2 to 7,
    // such as that of a 0, get the first head.
    const int role = 2 * (gender / 16) + gender % 16;
    return format("head/%04d.jpg", role >= 2 && role <= 7 ? role - 1 : 1);
}

void openItem(int itemId) {
    const ItemInfo item = tables().getItemConfig()->getItemInfo(itemId);
    openItemInfo(CommonUI::sharedCommonUI()->getCurrentScene(), item.id,
                 item.type == ItemType::WholeBook ? ItemInfoRule::EquipmentAndBooks : ItemInfoRule::Ordinary,
                 /*inChat*/ true);
}

}  // namespace

ChatContentPage::ChatContentPage(Dialog* dialog, std::optional<int> channel, ChatDlgDelegate* delegate)
    : Page(dialog), channel_(channel), delegate_(delegate) {
    // One handler serves both types, and onEventFired tells them apart.
    registerEvent(EventType_AudioChat);
    registerEvent(EventType_AudioRecordButton);
}

// --- The lines

void ChatContentPage::init() {
    Sprite* background = Sprite::create("chat/contentBG.png");
    const Size size = background->getContentSize();
    setContentSize(size);
    put(this, background, {50, 50});

    view_ = putControl(this, ScrollView::create({size.width, size.height - margin}), {0, 0}, 10);
    view_->setPositionY(margin / 2);
    view_->setDirection(ScrollView::Direction::Vertical);
}

// Rows of lines still wanted move from the old map to the new one and get a new height on the
// page; what is left in the old map at the end has dropped out and is removed. The list is read
// from the newest line on, as the first row lies lowest.
void ChatContentPage::refreshPage(float footRoom) {
    std::map<int, Node*> old = std::exchange(rows_, {});
    float y = margin + footRoom;
    for (const ChatStruct& line : model().getChatList()) {
        if (rows_.size() == mostRows) break;
        // Without a channel the line is compared with its own type, which lets it through. Blocked
        // lines are left out in both cases.
        if (line.type != channel_.value_or(line.type) || ChatRules::isBlocked(line)) continue;
        const auto kept = old.extract(line._id);
        Node* row = rows_[line._id] = kept ? kept.mapped() : createRow(line);
        row->setPositionY(y);
        y += row->getContentSize().height + ui().getSize(18);
    }
    for (const auto& [id, row] : old) row->removeFromParent();
    const Size view = view_->getViewSize();
    // The content is at least as tall as the view, so a few lines still sit at the bottom. The
    // zero offset then brings the newest into sight, also for a player who had scrolled up.
    view_->setContentSize({view.width, std::max(view.height, y)});
    view_->setContentOffset({0, 0});
}

Node* ChatContentPage::createRow(const ChatStruct& line) {
    // A line without a sender's name is the system's: it gets the wide bubble and neither head nor
    // menu.
    const Bubble& bubble = line.name.empty() ? systemBubble : senderBubble;
    auto* label = CustomLabel::create(
        line.msg, {.fontSize = ui().getSize(10), .width = bubble.textWidth, .colour = bubble.colour}, this);
    // The height comes from the finished label, as only that knows how the text wrapped. Frame,
    // label and sender are then placed by it.
    const float height = rowHeight(label->getLabelHeight());

    Node* row = Node::create();
    view_->addChild(row);
    row->setContentSize({getContentSize().width, height});
    ui().drawFrameInRect(row, {bubble.x, 0, bubble.width, height}, bubble.style);
    row->addChild(label, 10);
    label->setPosition(bubble.x + (bubble.width - bubble.textWidth) / 2, (height - label->getLabelHeight()) / 2);
    view_->addBtnToTouchList(label->getFlauntInforButton());
    if (!line.name.empty()) putSender(row, line);
    return row;
}

// Places head and name from the row's top, so they stay with the first line of text however tall
// the bubble is.
void ChatContentPage::putSender(Node* row, const ChatStruct& line) {
    const float top = row->getContentSize().height;
    const auto onHead = [&](Node* node) {
        row->addChild(node);
        node->setPosition(headX, top - 29);
        return node;
    };
    onHead(Sprite::create(headOf(line.gender)))->setScale(0.93f);
    onHead(Sprite::create("chat/headBK.png"));

    Label* name = cutLine(line.name, ui().getSize(100), ui().getSize(10));
    row->addChild(name);
    name->setPosition(senderBubble.x + 10, top + 16);

    // The player's own head gets no button, since adding, blocking or whispering to himself makes
    // no sense.
    if (line.name == model().getUser().name) return;
    // Copies the two fields the menu needs, because the button can outlive the reference to the
    // model's line.
    const ChatStruct sender{.name = line.name, .countryId = line.countryId};
    Node* button = onHead(
        SpriteButton::buttonWithSingleFile({this, [this, sender] { onBtnPlayerNameClick(sender); }}, emptyPicture));
    button->setScale(3.6f);
    view_->addBtnToTouchList(button);
}

// --- What can be pressed in them

void ChatContentPage::onBtnPlayerNameClick(ChatStruct sender) {
    // The page may be gone when the menu answers.
    CommonUI::sharedCommonUI()->showChatPlayerDlg(sender, [dialog = delegate_](Pair& choice) {
        // Whisper is the one choice that needs the dialog, hence the check there. The others work
        // after it has closed.
        const std::string name = choice.getString("name");
        switch (choice.getInt("index")) {
            case ChatPlayerDlg::AddFriend:
                return friends::requestAction(friends::Add, name);
            case ChatPlayerDlg::Block:
                return friends::requestAction(friends::Block, name);
            case ChatPlayerDlg::Whisper:
                if (dialog) dialog->onBtnSendFindPlayerRequestCallBack(name);
                return;
            case ChatPlayerDlg::CopyName:
                model().getPasterString() = name;
        }
    });
}

void ChatContentPage::onBtnFlauntInforClick(const ChatMarkup::Line& link) {
    // A fighter is asked for with his owner's id as well as his own, a piece by its id alone. Both
    // answers come later as an event, while an item is opened at once from the config.
    if (link.kind == ChatMarkup::Kind::Fighter) chat::requestShownFighter(link.ownerId, link.id);
    if (link.kind == ChatMarkup::Kind::Equipment) chat::requestShownPiece(link.id);
    if (link.kind == ChatMarkup::Kind::Item) openItem(link.id);
}

void ChatContentPage::onBtnJoinCopyTeamClick(const ChatMarkup::Team& team) {
    if (delegate_) delegate_->onJoinTeam(team);
}

// --- Recording

void ChatContentPage::showIndicator(Indicator indicator) {
    // The old picture goes first, so there is at most one, and the pointer is null while none
    // shows. showWave relies on that.
    removeChild(std::exchange(indicator_, nullptr));
    if (indicator == Indicator::None) return;
    indicator_ =
        putPicture(this, indicator == Indicator::Cancel ? "chat/cancel-chat.png" : "chat/mic.png", {50, 60}, 10);
    if (indicator == Indicator::Cancel) return;
    // Pairs of bars, from the microphone outwards. Each is tagged with the level from which it shows.
    for (auto [level, x] : {std::pair(1, 30.0f), {2, 22}, {3, 13}}) {
        // The right bar is the left one mirrored about the middle: a bar at 30 has its partner at
        // 70. Both start hidden until a loudness arrives.
        for (bool right : {false, true}) {
            Sprite* bar = putPicture(indicator_, format("chat/mic-wav-%d.png", level), {right ? 100 - x : x, 50}, 2);
            bar->setScaleX(right ? -1 : 1);
            bar->setTag(level);
            bar->setVisible(false);
        }
    }
}

void ChatContentPage::showWave() {
    // The device's samples have 15 bits for the loudness.
    const int loudness = Client::getWavLevel() % 32768;
    // The remainder keeps its sign in C++, so a negative answer from the device is still negative
    // here and leaves the bars as they were.
    if (!indicator_ || loudness < 0) return;
    // The thresholds are 8192, 16384 and 24576, so a loudness of 20000 shows the two inner pairs.
    // The cancel picture has no bars, and for it the loop does nothing.
    for (Node* bar : indicator_->getChildren()) bar->setVisible(loudness > 8192 * bar->getTag());
}

void ChatContentPage::onEventFired(EventType type, IPair* payload) {
    if (type == EventType_AudioChat)
        onVoice(*payload);
    else if (payload->getString("module") == "audiochat")
        onRecordButton(payload->getInt("state"));
}

// States without a branch, such as "cancel", change nothing here; the record button's own event
// takes the picture away then.
void ChatContentPage::onVoice(const IPair& news) {
    const std::string state = news.getString("state");
    if (state == "sv") showWave();
    if (state == "start") showIndicator(Indicator::Microphone);
    if (state == "time_up" || state == "normal_over") showIndicator(Indicator::None), notice("录音结束");
    if (state == "too_short") notice("录音时间不足2秒");
    if (state == "no_sd_card") notice("SD卡不可用");  // kept for devices that record to a card
    if (state == "internal_restrict") notice("歇会儿再说吧");
    // The clip was asked for earlier and has now arrived, so playing it finishes that request.
    if (state == "fetch_record") AudioChatManager::sharedAudioChatManager()->play(news.getInt("key"));
}

void ChatContentPage::onRecordButton(int state) {
    switch (state) {
        case ChatInputPage::MovedInside:
            return showIndicator(Indicator::Microphone);
        case ChatInputPage::MovedOutside:
            return showIndicator(Indicator::Cancel);
        case ChatInputPage::ReleasedOutside:
            // Letting go outside needs a word to the player, then ends like letting go inside.
            notice("录音被取消");
            [[fallthrough]];
        case ChatInputPage::ReleasedInside:
            return showIndicator(Indicator::None);
    }
}
