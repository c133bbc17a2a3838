/*
 * Builds the chat's input bar with its faces and turns taps into lines, whispers and voice
 * recordings. Typed text and tapped faces gather in the text field; sending cleans that text,
 * hands it to the chat requests and then tells the delegate. The keyboard and the face button move
 * one shared state, which the delegate receives so that it can place the bar. The record button
 * starts, stops or cancels the shared recorder and announces its steps as events. Without the
 * voice flag from the login, the page has no voice buttons and their pointers stay null.
 */
#include "UI/chat/ChatInputPage.h"

#include "UI/chat/AudioChatManager.h"
#include "UI/common/kit/CutLine.h"
#include "UI/common/kit/ScreenKit.h"
#include "core/Account.h"
#include "core/EventManager.h"
#include "logic/Bag.h"
#include "logic/ChatMarkup.h"
#include "logic/DataManager.h"
#include "logic/records/Chat.h"
#include "logic/records/Fighter.h"
#include "logic/records/Player.h"
#include "logic/rules/ChatRules.h"

namespace {

// Where the bar has its things; the voice button takes some of the room.
struct BarPlaces {
    Point face, background, field, partner, send;
};
constexpr BarPlaces withoutVoice{{8, 95}, {15.5f, 89.5f}, {19, 88}, {19, 94.7f}, {85, 95}},
    withVoice{{15, 92.5f}, {23, 86.5f}, {24, 86.5f}, {24, 92}, {89, 92.5f}};

// One object shared by the whole game, so a recording does not end by itself with this page;
// onExit() sees to that.
AudioChatManager& recorder() {
    return *AudioChatManager::sharedAudioChatManager();
}

// Listeners get the plain number of the enum, so changing the order of RecordButton changes the
// message.
void announce(ChatInputPage::RecordButton state) {
    Pair news;
    news.set("module", "audiochat");
    news.set("state", int(state));
    EventManager::sharedEventManager()->fire(EventType_AudioRecordButton, news);
}

// Career and sex in one byte, as the server tells them with every line. The ids of the characters, from 1 on, are a
// man and a woman of each career.
std::uint8_t ownGender() {
    // The id is raised by one so that halving gives the career: id 1 becomes 2 and yields 0x10, id
    // 2 becomes 3 and yields 0x11, id 3 becomes 4 and yields 0x20. Without a character the result
    // is 0.
    const Fighter* character = model().getMajorFigher();
    const int role = character ? character->id + 1 : 0;
    return std::uint8_t(role / 2 << 4 | role % 2);
}

}  // namespace

ChatInputPage* ChatInputPage::create(Dialog* dialog, ChatDlgDelegate* delegate, const ChatAloneFriend& partner,
                                     const std::string& text, ChatReceiver receiver) {
    auto* page = autoreleased(new ChatInputPage(dialog, delegate, partner, receiver));
    // The faces come first, because putFaces() sets the size of the page, which putBar() copies to
    // the typing node.
    page->putFaces();
    page->putBar(text);
    if (model().getLoginVars().voice) page->putVoiceButtons();
    return page;
}

// --- Layout

void ChatInputPage::putFaces() {
    constexpr int columns = 7;
    Sprite *panel = Sprite::create("chat/face_bk.png"), *bar = Sprite::create("chat/buttom.png");
    facesHeight_ = panel->getContentSize().height;
    setContentSize({546, facesHeight_ + bar->getContentSize().height});
    put(this, panel, {44, 42.8f});
    put(this, bar, {50, 100})->setAnchor({0.5f, 1});

    // Seven equal columns, each face in the middle of its own. Index 7, which is face 8, starts
    // the second row: its offset from the top is 35 * 2 - 9 = 61 units, against 26 in the first.
    const float step = panel->getContentSize().width / columns;
    for (int i = 0; i < ChatMarkup::faces; ++i) {
        FaceNode* face = FaceNode::create(this, this, i + 1);
        face->setTag(i + 1);  // by which tours find it
        face->setScale(2.5f);
        face->setPosition(step * (float(i % columns) + 0.5f) + ui().getSize(2),
                          facesHeight_ - ui().getSize(float(35 * (i / columns + 1) - 9)));
        addToTouchList(face);
    }
}

void ChatInputPage::putBar(const std::string& text) {
    const BarPlaces& places = model().getLoginVars().voice ? withVoice : withoutVoice;
    addChild(typing_ = Node::create(), 1);
    typing_->setContentSize(getContentSize());

    putPicture(typing_, "chat/input_background.png", places.background)->setAnchor({0, 0});
    field_ = CustomChatInputField::create(ui().getSize(145), ui().getSize(24), ui().getSize(12),
                                          /*maxTextWidth*/ ui().getSize(600));
    putControl(this, typing_, field_, places.field, 10);
    field_->setDelegate(this);
    field_->setInputText(text);

    // It stands in the field, until there is something else to show.
    partnerLabel_ = cutLine(partner_.name + ":", ui().getSize(100), ui().getSize(12), {197, 165, 147});
    // Shown for a whisper partner while there is no text; a text carried over from before would
    // lie under the name.
    put(typing_, partnerLabel_, places.partner, 200)->setVisible(partner_.friendId && text.empty());

    // A child of the typing node, like the field and the send button, so that hiding that one node
    // clears the bar for the record button.
    putControl(this, typing_,
               SpriteButton::buttonWithSingleFile({this, &ChatInputPage::onBtnFaceClick}, "chat/button-face.png"),
               places.face);
    putControl(this, typing_, ui().createCommonButton("发送", {this, &ChatInputPage::onBtnSenderClick}), places.send);
}

void ChatInputPage::putVoiceButtons() {
    voiceButton_ =
        putPictureButton(this, "chat/voice.png", {this, &ChatInputPage::onBtnVoiceKeyboardClick}, {4, 92.5f});
    recordButton_ = TextButton::create({this, &ChatInputPage::onBtnRecordClick}, "按住 说话", 220, eButtonStyle4);
    putControl(this, recordButton_, {60, 92.5f})->setVisible(false);
    recordButton_->areaMode = true;  // a finger that leaves it does not end the press
    recordButton_->setOtherSelector({this, &ChatInputPage::onBtnRecordDown}, {this, &ChatInputPage::onBtnRecordInOut},
                                    {this, &ChatInputPage::onBtnRecordOutUp});
}

// --- Typing

void ChatInputPage::openTextInputCustomChatInputField() {
    partnerLabel_->setVisible(false);
    field_->openTextInput();
}

// The bar comes up for the keyboard, too. When that has gone, the faces are in sight.
void ChatInputPage::onKeyboardOpeningCustomChatInputField() {
    // From the collapsed bar the keyboard counts as opening it; in the other states the faces are
    // out already and the keyboard covers them.
    state_ = state_ == ChatInputState::Collapsed ? ChatInputState::Opened : ChatInputState::KeyboardOverFaces;
    facesOpen_ = true;
    if (delegate_) delegate_->onBtnInputPageInputFieldCallBack(state_);
}

void ChatInputPage::onKeyboardClosingCustomChatInputField() {
    // With the faces open the state stays as it was, since the bar remains up and shows them.
    if (!facesOpen_) state_ = ChatInputState::Collapsed;
}

void ChatInputPage::onBtnFaceClick() {
    facesOpen_ = !facesOpen_;
    state_ = facesOpen_ ? ChatInputState::Opened : ChatInputState::Collapsed;
    if (delegate_) delegate_->onBtnFaceCallBack(state_);
}

void ChatInputPage::onFaceNodeClick(int face) {
    partnerLabel_->setVisible(false);
    field_->append(ChatMarkup::faceCode(face));
}

void ChatInputPage::onBtnSenderClick() {
    // Text that is empty after cleaning ends here, and the delegate hears nothing of it.
    const std::string text = chat::sendable(getText());
    if (text.empty()) return;
    if (receiver_ == ChatReceiver::Whisper) {
        if (!partner_.friendId) return;
        // The server does not echo a whisper.
        model().addChatLine(
            {.type = ChatChannel::Whisper, .name = model().getUser().name, .gender = ownGender(), .msg = text});
        EventManager::sharedEventManager()->fire(EventType_Chat);
        chat::requestWhisper(partner_.friendId, text);
    } else {
        // The receiver is not Whisper here, which requestLine() would treat as the world.
        chat::requestLine(receiver_, text);
    }
    if (delegate_) delegate_->onBtnSendMsgClick();
}

// --- Talking

void ChatInputPage::onBtnVoiceKeyboardClick() {
    // Read before the switch: a visible typing node means that the player now wants to talk.
    const bool talks = typing_->isVisible();
    voiceButton_->changeSingleFileButtonImage(talks ? "chat/keyboard.png" : "chat/voice.png");
    recordButton_->setVisible(talks);
    typing_->setVisible(!talks);
    field_->closeTextInput();
}

// A refused press leaves the recorder idle, and the other handlers of the button check for that,
// so the release that follows does nothing. The item is merely looked for here;
// chat::requestVoiceLine() uses it up. An item of 0 means that talking is free.
void ChatInputPage::onBtnRecordDown() {
    if (receiver_ == ChatReceiver::Whisper) return notice("不能在私聊频道语聊");
    if (const int item = chat::voiceItem(receiver_); item && !Bag::count(item))
        return notice(receiver_ == ChatReceiver::Camp ? "没有道具:乾坤传音符" : "没有道具:九界传音符");
    announce(Pressed);
    recorder().startRec(int(receiver_));
}

void ChatInputPage::onBtnRecordClick() {
    if (!recorder().isRecording()) return;
    announce(ReleasedInside);
    recorder().stopRec();
}

void ChatInputPage::onBtnRecordInOut() {
    if (recorder().isRecording()) announce(recordButton_->isInner() ? MovedInside : MovedOutside);
}

void ChatInputPage::onBtnRecordOutUp() {
    // Also reached from onTouchCancelled() and onExit(), so there may be no record button at all,
    // or no recording under way.
    if (!recordButton_ || !recorder().isRecording()) return;
    announce(ReleasedOutside);
    recorder().cancelRec();
}

// A finger that will never be lifted from the button posts nothing.
void ChatInputPage::onTouchCancelled(Touch& touch) {
    Page::onTouchCancelled(touch);
    onBtnRecordOutUp();
}

void ChatInputPage::onExit() {
    // Leaving the page in the middle of a press throws the recording away, as nobody would be left
    // to end it.
    onBtnRecordOutUp();
    Page::onExit();
}
