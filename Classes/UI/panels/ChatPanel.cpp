#include "UI/panels/ChatPanel.h"

#include <algorithm>

#include "UI/common/base/UIAdapter.h"
#include "UI/common/widgets/SpriteButton.h"
#include "base/Log.h"
#include "core/Openers.h"
#include "core/StringUtil.h"
#include "draw/Label.h"
#include "draw/Sprite.h"
#include "logic/DataManager.h"
#include "logic/records/Social.h"
#include "logic/rules/ChatRules.h"

namespace {
constexpr int world = 0, whisper = 255;
constexpr Colour worldColour{249, 50, 23};
// "#aff0000#" in front of a text colours it.
constexpr size_t colourTag = 9;
constexpr int faces = 35;

std::string withoutFaces(std::string text) {
    for (int face = 1; face <= faces;) {
        const std::string code = format("!%02d", face);
        const size_t at = text.find(code);
        // What closes up may be a face again.
        if (at == std::string::npos)
            ++face;
        else
            text.erase(at, code.size()), face = 1;
    }
    return text;
}

// The fields that a link shows; empty when it shows none.
std::string linkText(const std::list<std::string>& fields) {
    const auto field = [&](int number) { return *std::next(fields.begin(), number); };
    switch (fields.size()) {
        case 4:
        case 6:  // a team that looks for members
            return field(3);
        case 8:  // an item
            return field(2) + ":" + field(3);
        default:
            return "";
    }
}
}  // namespace

std::string ChatPanel::shownText(const ChatStruct& line) {
    std::string text = withoutFaces(line.msg);
    const bool named = !line.name.empty() || line.type == whisper;
    if (named && text.size() >= colourTag && text[0] == '#' && text[colourTag - 1] == '#') text.erase(0, colourTag);
    const bool isVoice = text.compare(0, 4, "|&0|") == 0;
    if (isVoice) return "";
    const auto fields = StringUtility::splitStringByString(text, "|gm|");
    if (fields.size() >= 2) return linkText(fields);
    return named ? line.name + ":" + text : text;
}

ChatPanel* ChatPanel::create(Node* parent) {
    UIAdapter* ui = UIAdapter::sharedUIAdapter();
    auto* panel = autoreleased(new ChatPanel(parent));
    panel->init();
    ui->dock(panel, ui->getNotachRect().x, 0, DockType_CornerBL);
    return panel;
}

void ChatPanel::init() {
    registerEvent(EventType_Chat);
    // Each player has a list of his own.
    static std::uint64_t asked = 0;
    if (asked != model().ownPlayerId()) {
        asked = model().ownPlayerId();
        ChatRules::requestRelations(ChatRules::blackList, 0, 64);
    }

    UIAdapter* ui = UIAdapter::sharedUIAdapter();
    setContentSize(ui->getSize(40, 40));
    auto* button =
        SpriteButton::buttonWithSingleFile(Press(this, [this] { open("ChatDlg", getParent()); }), "home/chat/chat.png");
    addChild(button);
    ui->setPosition(button, 50, 50);
    addToTouchList(button);

    addChild(strip_ = Sprite::create("home/chat/pattern.png"));
    const Size size = strip_->getContentSize();
    strip_->setPosition(size.width / 2 + ui->getSize(3) + button->getContentSize().width,
                        size.height / 2 + ui->getSize(10));
    schedule("draw", 1, [this](float) { checkPageDirty(); });
}

void ChatPanel::onEventFired(EventType, IPair*) {
    dirty_ = true;
}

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
    const auto& unwanted = model().getCTBlackList();
    const auto& lines = model().getChatList();
    const auto line = std::find_if(lines.begin(), lines.end(), [&](const ChatStruct& one) {
        return std::none_of(unwanted.begin(), unwanted.end(),
                            [&](const CTRelationInfo& player) { return player.userName == one.name; });
    });
    if (line == lines.end() || line->msg.empty()) return;

    UIAdapter* ui = UIAdapter::sharedUIAdapter();
    strip_->removeAllChildren();
    Label* channel = ui->createTextLabel("【" + ChatRules::channelName(line->type) + "】", 0, 20, 10);
    if (line->type == world) channel->setColour(worldColour);
    const float channelWidth = channel->getContentSize().width;
    const float rest = ui->getSize(170) - channelWidth;
    const Size box(rest > 0 ? rest : ui->getSize(100), ui->getSize(30));
    Label* text = Label::create(shownText(*line), ui->getFontName(true), ui->getSize(10), box, Align::Left);
    // There is room for two lines.
    const float twoLines = 2 * Label::lineHeight(ui->getSize(10));
    if (text->getContentSize().height > twoLines) text->setShownPart({{}, {box.width, twoLines}});

    const float top = box.height - ui->getSize(5);
    float x = ui->getSize(1);
    for (Label* label : {channel, text}) {
        label->setAnchor({0, 1});
        label->setPosition(x, top);
        strip_->addChild(label);
        x += channelWidth;
    }
}
