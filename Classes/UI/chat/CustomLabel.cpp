/*
 * Draws one chat line from its markup. ChatMarkup reads it into a kind and its data, and the kind
 * picks the drawing: plain text is set glyph by glyph, while voice, item, fighter and team lines
 * get a button. Taps on a voice button go to the audio manager, the others to the delegate.
 * Positions are counted down from the top of the label, so each drawing has to settle the height
 * before it places its nodes.
 */
#include "UI/chat/CustomLabel.h"

#include <algorithm>

#include "UI/chat/AudioChatManager.h"
#include "UI/common/base/Palette.h"
#include "UI/common/kit/CutLine.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/FaceNode.h"
#include "base/Log.h"
#include "base/Utf8.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "logic/GameLogic.h"

// What a line of text is higher than its font.
constexpr float leading = 10;

CustomLabel* CustomLabel::create(const std::string& markup, const Look& look, CustomLabelDelegate* delegate) {
    auto* label = autoreleased(new CustomLabel(look, delegate));
    label->line_ = ChatMarkup::read(markup);
    // Gives the label its width and at least one line of height, also for a kind that draws
    // nothing.
    label->setHeight(0);
    switch (label->line_.kind) {
        using enum ChatMarkup::Kind;
        case Plain:
            label->drawGlyphs();
            break;
        case Voice:
            label->drawVoice();
            break;
        case Item:
        case Equipment:
            label->drawItem();
            break;
        case Fighter:
            label->drawFighter();
            break;
        case Team:
            label->drawTeam();
            break;
        case Nothing:
            break;
    }
    return label;
}

// Reads faces but no other marks, and keeps the colour of the line read at creation. The button
// goes with the children, so its pointer must be cleared.
void CustomLabel::setText(const std::string& text) {
    removeAllChildren();
    button_ = nullptr;
    line_.glyphs = ChatMarkup::readFaces(text);
    drawGlyphs();
}

// A height fixed by the look wins over the needed one. Otherwise a label is at least one line
// high: a font of 12 gives 22.
void CustomLabel::setHeight(float needed) {
    setContentSize({look_.width, look_.height > 0 ? look_.height : std::max(needed, look_.fontSize + leading)});
}

// --- Text and faces

// What reaches the right edge stays on its line and ends it.
std::vector<Point> CustomLabel::layOut(const ChatMarkup::Glyphs& glyphs) {
    // With a font of 12 and a width of 60, five characters start at 0, 12, 24, 36 and 48; the
    // fifth brings x to 60, so the sixth starts at 0 on the next line, 22 further down.
    const float lineHeight = look_.fontSize + leading, faceWidth = ui().getSize(12);
    std::vector<Point> places;
    Point next;
    for (const ChatMarkup::Glyph& glyph : glyphs) {
        places.push_back(next);
        next.x += glyph.face ? faceWidth : look_.fontSize;
        if (next.x >= look_.width) next = {0, next.y + lineHeight};
    }
    // Where the next glyph would start, which is 0 if the last one has just filled its line. The
    // input field places its cursor by it.
    lastX_ = next.x;
    setHeight(places.empty() ? 0 : places.back().y + lineHeight);
    return places;
}

void CustomLabel::drawGlyphs() {
    const std::vector<Point> places = layOut(line_.glyphs);
    const Size cell(look_.fontSize, look_.fontSize + leading);
    const std::string font = ui().getFontName();
    // The places run downwards, so the first one below a fixed height ends the drawing.
    for (std::size_t i = 0; i < places.size() && places[i].y < getLabelHeight(); ++i) {
        // Turns the distance from the top into a y that counts from the bottom: in a label 44
        // high, the second line at 22 has its top at 22.
        const Point corner(places[i].x, getLabelHeight() - places[i].y);
        if (const int number = line_.glyphs[i].face) {
            FaceNode* face = FaceNode::create(this, nullptr, number);
            constexpr float gapAbove = 0.25f;  // of its height
            // A face 20 high is put 25 below the top of its line, which leaves a gap of 5 above
            // it.
            face->setPosition(corner.x, corner.y - (1 + gapAbove) * face->getContentSize().height);
        } else {
            Label* character = Label::create(utf8::encode({line_.glyphs[i].character}), font, look_.fontSize, cell);
            // A colour from the markup goes before that of the look.
            character->setColour(line_.colour.value_or(look_.colour));
            character->setPosition(corner.x + cell.width / 2, corner.y - cell.height / 2);
            addChild(character);
        }
    }
    // Written from the whole list of glyphs, so it includes those that a fixed height has cut off.
    shown_ = ChatMarkup::written(line_.glyphs);
}

// --- Lines with a button

void CustomLabel::addButton(SpriteButton* button, Point middle) {
    addChild(button_ = button);
    button->setPosition(middle);
}

void CustomLabel::drawVoice() {
    // Takes a copy of the id instead of the label, so playing needs neither the label nor its
    // delegate.
    const auto toggle = [id = line_.id] { AudioChatManager::sharedAudioChatManager()->toggle(id); };
    auto* button = TextButton::create(toggle, format("播放:%d秒", line_.seconds), 50, eButtonStyle1);
    button->setFontSize(10);
    const Size size = button->getContentSize();
    setHeight(size.height);
    // The label may be higher than the button, hence the place is reckoned from the top.
    addButton(button, {size.width / 2, getLabelHeight() - size.height / 2});
}

void CustomLabel::drawItem() {
    constexpr Point middle(35, 35);
    constexpr float nameX = 85;
    setHeight(80);
    // The markup carries the name of the item, and the icon and colour are looked up by it.
    const ItemInfo item = tables().getItemConfig()->getItemInfoByName(line_.title);

    Sprite* frame = Sprite::create("common/item_bk5.png");
    frame->setScale(0.7f);
    frame->setPosition(middle);
    addChild(frame);
    auto* icon = SpriteButton::buttonWithSingleFile({this, &CustomLabel::onBtnFlauntInforClick},
                                                    GameLogic::sharedGameLogic()->getItemFile(item.id));
    // Measured against the unscaled frame: one 100 wide is drawn at 70, and its icon at 68.
    icon->setScale(0.68f * frame->getContentSize().width / icon->getContentSize().width);
    addButton(icon, middle);

    Label* name = cutLine(line_.title, look_.width - nameX, look_.fontSize, ui().getColorByItemColorType(item.color));
    name->setPosition(nameX, middle.y);
    addChild(name);
}

void CustomLabel::drawFighter() {
    // The link is as high as its whole markup would be as text. That came with the game.
    layOut(line_.glyphs);
    auto* button = SpriteButton::buttonWithSingleFile({this, &CustomLabel::onBtnFlauntInforClick},
                                                      "chat/button-fighter-infor.png");
    const Size size = button->getContentSize();
    const float y = getLabelHeight() - size.height / 2;
    // Cut so that the button still fits behind it: at a width of 200 and a button of 40, the name
    // gets 160 at most.
    Label* name = cutLine("散仙[" + line_.title + "]", look_.width - size.width, ui().getSize(12), palette::red);
    name->setPosition(0, y);
    addChild(name);
    addButton(button, {name->getContentSize().width + size.width / 2, y});
}

// The button stands below the call, where it covers none of it.
void CustomLabel::drawTeam() {
    Label* call = ui().createTextLabel(line_.title, 150, 11, 11, Align::Left);
    auto* button =
        SpriteButton::buttonWithSingleFile({this, &CustomLabel::onBtnJoinCopyTeamClick}, "chat/button-join-team.png");
    const Size size = button->getContentSize();
    // A call 33 high over a button of 25 needs 58. The call hangs from the top and the button sits
    // on the bottom, so the two meet without overlapping.
    setHeight(call->getContentSize().height + size.height);
    call->setColour(*line_.colour);  // a team's line always has one
    call->setAnchor({0, 1});
    call->setPosition(0, getLabelHeight());
    addChild(call);
    addButton(button, {size.width / 2, size.height / 2});
}

void CustomLabel::onBtnFlauntInforClick() {
    // The delegate is fetched once and tested, so a tap on a label without one does nothing.
    if (CustomLabelDelegate* delegate = delegate_) delegate->onBtnFlauntInforClick(line_);
}

void CustomLabel::onBtnJoinCopyTeamClick() {
    if (CustomLabelDelegate* delegate = delegate_) delegate->onBtnJoinCopyTeamClick(line_.team);
}
