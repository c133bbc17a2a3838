/*
 * Draws a card for something shown off: an item, a piece of equipment or a fighter. The caller's
 * pair gives the owner, the type and the binding, and for an item its id; piece and fighter are
 * read from the model, which must hold them before the card is made. The contents are stacked from
 * the top down, each part starting where the one before it left y_. The order of the calls is
 * therefore the order on the card.
 */
#include "UI/chat/ChatFlauntDlg.h"

#include "UI/chat/CustomTextNode.h"
#include "UI/common/kit/CutLine.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/DrawnPieces.h"
#include "UI/common/kit/ScreenKit.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "config/ItemPropConfig.h"
#include "core/Lang.h"
#include "core/Openers.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Chat.h"
#include "logic/records/Item.h"

ChatFlauntDlg* ChatFlauntDlg::create(Node* parent, Pair& what) {
    // The order gives the numbers expected in "type": 0, 1 and 2. Another number leaves a card
    // with the owner's name alone.
    enum { Item, Piece, Hero };
    auto* card = autoreleased(new ChatFlauntDlg(parent));
    SpriteButton* closeButton = DialogFrame::small(card, {.size = {180, 240}});
    ui().setPosition(closeButton, 92.5f, 95);
    // The next free height, counted from the card's bottom. It starts 10 below the top edge of 240
    // and has to be set before the first stack.
    card->y_ = ui().getSize(230);

    const std::string owner = Lang::sharedLang()->encode(what.getInt("userGender") ? "女" : "男");
    card->stack(cutLine(owner + "  " + what.getString("userName"), ui().getSize(145), ui().getSize(12)), 5);
    const int type = what.getInt("type");
    const bool bound = what.getInt("binding") == 1;
    if (type == Item) card->drawItem(what.getInt("id"), bound);
    if (type == Piece) card->drawEquipment(bound);
    if (type == Hero) card->drawFighter();
    return card;
}

static const Opens<&ChatFlauntDlg::create> entry(openers::chatFlauntDlg);

std::vector<ItemRules::AttributeLine> ChatFlauntDlg::parseEquipmentAttributes(const ItemPropInfo& prop) {
    return ItemRules::attributeLines(prop);
}

void ChatFlauntDlg::drawItem(int itemId, bool bound) {
    const ItemInfo item = tables().getItemConfig()->getItemInfo(itemId);
    stackIcon(GameLogic::sharedGameLogic()->getItemFile(itemId), 5);
    stackText(item.name, 12, 5, ui().getColorByItemColorType(item.color));
    if (bound) stackText("已绑定", 11, 5);
    // No lower than the card's edge.
    const float height = std::min(ui().getSize(120), y_ - ui().getSize(5));
    auto* description = CustomTextNode::create(ui().getSize(160), height, item.tips, ui().getSize(11));
    addChild(description, 2);
    description->setPosition(ui().getSize(5), y_ - height);
    addToTouchList(description);
}

void ChatFlauntDlg::drawEquipment(bool bound) {
    constexpr const char* careers[] = {"儒", "释", "道"};
    GameLogic& logic = *GameLogic::sharedGameLogic();
    const Equipment& piece = model().getFlauntEquipment();
    const ItemInfo item = tables().getItemConfig()->getItemInfo(piece.eqId);
    stackIcon(logic.getItemFile(piece.eqId), 5);
    stackText(item.name);
    stackText(std::string(logic.getEquipmentPart(item.type)) + (bound ? "(已绑定)" : "(装备后绑定)"));
    stackText(format("物品等级 ： %d", item.level));
    // Careers count from 1 and the array from 0. A number outside 1 to 3 lists all three careers
    // and also keeps the index within the array.
    stackText(format("职业 ： %s", item.career >= 1 && item.career <= 3 ? careers[item.career - 1] : "儒 释 道"));
    // These come from the config by the item's property id and lose their fraction. The extra ones
    // below belong to this very piece and are stored in tenths: 125 reads as 12.5.
    for (const auto& line : parseEquipmentAttributes(tables().getItemPropConfig()->getItemPropInfo(item.propId)))
        stackText(format("+%d ", int(line.value)) + line.name);
    // The six decimals came with the game.
    for (const ExProp& extra : piece.exProps)
        stackText(format("附加属性 +%f ", extra.exValue / 10.0) + logic.getExtraAttributeName(extra.type));
}

void ChatFlauntDlg::drawFighter() {
    // The stats are those the model got with the fighter, so nothing is worked out here.
    const ChatFlauntFighter& fighter = model().getFlauntFighter();
    stackIcon(GameLogic::sharedGameLogic()->getHeadFile(fighter.id), 2);
    stackText(format("等级： %d级", fighter.level));
    const std::pair<const char*, unsigned> lines[] = {{"力量", fighter.power},        {"敏捷", fighter.agility},
                                                      {"智力", fighter.intelligence}, {"耐力", fighter.strength},
                                                      {"意志", fighter.will},         {"体力", fighter.hp}};
    for (auto [name, value] : lines) stackText(format("%s： %u", name, value));
}

void ChatFlauntDlg::stack(Node* node, float gap) {
    addChild(node, 2);
    // Anchored at its upper left corner, a node hangs down from y_. Its height is used as it is,
    // while the gap is still to be scaled by getSize: a node 30 high lowers y_ by 30 and the
    // scaled gap.
    node->setAnchor({0, 1});
    node->setPosition(ui().getSize(5), y_);
    y_ -= node->getContentSize().height + ui().getSize(gap);
}

void ChatFlauntDlg::stackText(const std::string& text, float size, float gap, Colour colour) {
    // Cut to 170 of the card's 180, so that with the margin of 5 a long name stays inside.
    stack(cutLine(text, ui().getSize(170), ui().getSize(size), colour), gap);
}

void ChatFlauntDlg::stackIcon(const std::string& picture, float gap) {
    Sprite* frame = Sprite::create("common/item_bk5.png");
    // The picture is fitted to the frame, and the frame is what gets stacked, so the lines below
    // do not depend on the picture's size.
    fitInto(putPicture(frame, picture, {50, 50}), frame->getContentSize());
    stack(frame, gap);
}
