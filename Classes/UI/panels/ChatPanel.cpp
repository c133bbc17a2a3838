/*
 * Shows a button to the chat and a strip with one line of it. An arriving message only raises a
 * flag, and a timer redraws the strip when it finds the flag set, so a burst of messages costs one
 * drawing. The line is chosen by skipping blocked ones, then turned into plain text by shownText.
 * Apart from that, giveWayTo hides the strip when map buttons need its place.
 */
#include "UI/panels/ChatPanel.h"

#include <algorithm>

#include "UI/chat/ChatDlg.h"
#include "UI/common/base/Palette.h"
#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/SpriteButton.h"
#include "draw/Label.h"
#include "draw/Sprite.h"
#include "logic/ChatMarkup.h"
#include "logic/DataManager.h"
#include "logic/records/Chat.h"
#include "logic/rules/ChatRules.h"

constexpr Colour worldColour = palette::red;

// Turns a line into text according to its kind: a plain "hi" from A becomes "A:hi", a team line
// shows its title alone, and an item or a piece of equipment its owner and title. For other kinds
// the text stays empty.
std::string ChatPanel::shownText(const ChatStruct& line) {
    using ChatMarkup::Kind;
    const ChatMarkup::Line read = ChatMarkup::read(line.msg);
    std::string text;
    if (read.kind == Kind::Plain) {
        // That a whisper without a name keeps the colon came with the game.
        const bool named = !line.name.empty() || line.type == ChatChannel::Whisper;
        text = (named ? line.name + ":" : "") + ChatMarkup::withoutFaces(ChatMarkup::written(read.glyphs));
    } else if (read.kind == Kind::Team) {
        text = ChatMarkup::withoutFaces(read.title);
    } else if (read.kind == Kind::Item || read.kind == Kind::Equipment) {
        text = ChatMarkup::withoutFaces(read.owner + ":" + read.title);
    }
    return ChatMarkup::shown(text);
}

ChatPanel* ChatPanel::create(Node* parent) {
    auto* panel = autoreleased(new ChatPanel(parent));
    panel->init();
    ui().dock(panel, ui().getNotachRect().x, 0, DockType_CornerBL);
    return panel;
}

void ChatPanel::init() {
    registerEvent(EventType_Chat);
    // The exchange sets the mark and returns its old value, so the list is requested only the
    // first time. The mark is in the model because it has to outlast this panel.
    if (!std::exchange(model().blackListAsked(), true))
        ChatDlg::sendFelativeListReq(ChatRules::blackList, /*start*/ 0, /*count*/ 64);

    setContentSize(ui().getSize(40, 40));
    auto* button =
        putPictureButton(this, "home/chat/chat.png", Press(this, [this] { ChatDlg::create(getParent()); }), {50, 50});

    addChild(strip_ = Sprite::create("home/chat/pattern.png"));
    const Size size = strip_->getContentSize();
    // Half the strip's size is added because the position means its middle; its left edge then
    // lies 3 units right of the button.
    strip_->setPosition(size.width / 2 + ui().getSize(3) + button->getContentSize().width,
                        size.height / 2 + ui().getSize(10));
    schedule("draw", 1, [this](float) { checkPageDirty(); });
}

void ChatPanel::onEventFired(EventType, IPair*) {
    dirty_ = true;
}

// The boxes are compared in stage coordinates, since the buttons belong to other panels. A list
// without overlap, even an empty one, brings the strip back.
void ChatPanel::giveWayTo(const std::vector<Rect>& buttons) {
    const Rect strip = strip_->getWorldBox();
    strip_->setVisible(std::ranges::none_of(buttons, [&](const Rect& button) { return button.intersects(strip); }));
}

void ChatPanel::checkPageDirty() {
    if (!dirty_) return;
    dirty_ = false;
    showChatMessage();
}

void ChatPanel::showChatMessage() {
    const auto& lines = model().getChatList();
    // Searches from the front, where the newest line stands. If all lines are blocked, or the one
    // found has no message, the strip keeps what it showed before.
    const auto line = std::find_if_not(lines.begin(), lines.end(), ChatRules::isBlocked);
    if (line == lines.end() || line->msg.empty()) return;

    strip_->removeAllChildren();
    Label* channel = ui().createTextLabel("【" + ChatDlg::getSenderNameByType(line->type) + "】", 0, 20, 10);
    if (line->type == ChatChannel::World) channel->setColour(worldColour);
    const float channelWidth = channel->getContentSize().width;
    // The text gets what the channel's name leaves of 170 units: a name 45 wide leaves 125. If
    // nothing is left, 100 is used, so the label never gets a width of zero or less.
    const float rest = ui().getSize(170) - channelWidth;
    const Size box(rest > 0 ? rest : ui().getSize(100), ui().getSize(30));
    Label* text = Label::create(shownText(*line), ui().getFontName(), ui().getSize(10), box, Align::Left);
    // There is room for two lines.
    const float twoLines = 2 * Label::lineHeight(ui().getSize(10));
    // Cuts off what is below the second line without touching the text itself.
    if (text->getContentSize().height > twoLines) text->setShownPart({{}, {box.width, twoLines}});

    const float top = box.height - ui().getSize(5);
    float x = ui().getSize(1);
    for (Label* label : {channel, text}) {
        // Anchored at the top left, so that both labels share an upper edge although their heights
        // differ.
        label->setAnchor({0, 1});
        label->setPosition(x, top);
        strip_->addChild(label);
        x += channelWidth;
    }
}
