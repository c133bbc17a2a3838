/*
 * Shows a piece of equipment in one of three ways: a piece of the player found by its number, a
 * kind of item by its id, or a complete record handed in. The creators choose the place and the
 * build method. Pieces go through describe(), which draws head and list and reports whether the
 * piece exists; buttons are added after that. A preview has no piece behind it and fills the panel
 * itself. Where the tutorial is served, guide() gets the main button or null.
 */
#include "UI/item/ItemInforEquipmentView.h"

#include "UI/common/kit/ScreenKit.h"
#include "UI/item/EquipmentSections.h"
#include "UI/item/ItemPanel.h"
#include "UI/item/ItemTexts.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "config/ItemPropConfig.h"
#include "core/Openers.h"
#include "logic/GameLogic.h"
#include "logic/records/Item.h"
#include "logic/rules/SetRules.h"

namespace {

using Window = ItemInforEquipmentView;

// At this step the tutorial presses the main button, also one at which its sword does not point. A window without that
// button just closes.
constexpr int wearStep = 503;
constexpr float listHeight = 190;

Equipment ownPiece(int number) {
    return GameLogic::sharedGameLogic()->getEquipmentByItemId(number);
}

const Fill byId(openers::itemInforEquipmentViewById, [](Node* parent, int itemId, bool inChat) -> Node* {
    return inChat ? Window::createWithEqIdInChat(parent, itemId) : Window::createWithEqId(parent, itemId);
});
const Fill byRecord(openers::itemInforEquipmentView, [](Node* parent, const Equipment& piece, bool inChat) -> Node* {
    return inChat ? Window::createWithFlauntEquipment(parent, piece) : Window::createWithEquipment(parent, piece);
});

}  // namespace

Window* Window::create(Node* parent, int number, int layout, const ItemActions& actions, int fighterId,
                       int secondNumber, int titleMode) {
    // When comparing, the first number is the worn piece and the second the candidate: numbers 7
    // and 9 put 7 on the left, with the title mode, and 9 on the right, with the button.
    if (layout == Compare)
        return make(parent, BelowChat, actions, &Window::buildComparison, number, secondNumber, fighterId, titleMode);
    return make(parent, BelowChat, actions, &Window::buildOwn, number, layout, fighterId, titleMode);
}

Window* Window::createWithEqId(Node* parent, int itemId, int titleMode) {
    return make(parent, BelowChat, {}, &Window::buildPreview, itemId, titleMode);
}

Window* Window::createWithEqIdInChat(Node* parent, int itemId) {
    return make(parent, AboveChat, {}, &Window::buildPreview, itemId, ItemTexts::Plain);
}

Window* Window::createWithEquipment(Node* parent, const Equipment& piece) {
    return make(parent, BelowChat, {}, &Window::buildRecord, piece);
}

Window* Window::createWithFlauntEquipment(Node* parent, const Equipment& piece) {
    return make(parent, AboveChat, {}, &Window::buildRecord, piece);
}

// The value 100 lies outside Layout, so it cannot clash with a real one. No actions are passed on
// this way, so the buttons just close the window.
Window* Window::createWithLua(Node* parent, int id, int layout) {
    constexpr int preview = 100;
    return layout == preview ? createWithEqId(parent, id) : create(parent, id, layout);
}

int Window::getSuitNum(const EquipSuitInfor& set, int fighterId) {
    return SetRules::wornPieces(set, fighterId);
}

// describe() must come first: its result decides whether there are buttons at all. For a number
// without a piece the tutorial step is still heard, with no button to point at.
void Window::buildOwn(int number, int layout, int fighterId, int titleMode) {
    ItemPanel* panel = addPanel();
    const bool exists = describe(panel, ownPiece(number), fighterId, titleMode);
    guide({wearStep}, exists ? addOperations(panel, number, layout) : nullptr, handBack(&ItemActions::main));
}

void Window::buildComparison(int wornNumber, int number, int fighterId, int titleMode) {
    auto [left, right] = addPanels();
    describe(right, ownPiece(number), fighterId, ItemTexts::Plain);
    // Stands before the return below, so the step acts even if the worn piece is missing. In that
    // case the label and the button are left out and the right panel shows its piece alone.
    guide({wearStep}, /*button*/ nullptr, handBack(&ItemActions::main));
    if (!describe(left, ownPiece(wornNumber), fighterId, titleMode)) return;
    // Text positions are percentages, hence the conversion: a rowY of a tenth of the panel's
    // height gives 10. The label thus takes the height at which buttons stand.
    putText(left, "正在装备中", {50, 100 * ItemPanel::rowY / ItemPanel::height}, {.size = 13});
    addMainRow(right, "装备", number);
}

// A kind of item has no enhancement, souls or gems of its own, so the list holds the basic
// attributes alone. As in the comparison, guide() comes before the check of the id, which may
// leave the panel empty.
void Window::buildPreview(int itemId, int titleMode) {
    ItemPanel* panel = addPanel();
    guide({wearStep}, /*button*/ nullptr, handBack(&ItemActions::main));
    if (itemId <= 0) return;
    GameLogic* logic = GameLogic::sharedGameLogic();
    const ItemInfo item = tables().getItemConfig()->getItemInfo(itemId);
    panel->addTitle(item);
    panel->addIcon(logic->getItemFile(itemId));
    panel->addHeadLine(ItemPanel::Kind,
                       ItemTexts::whenItBinds(logic->getEquipmentPart(std::uint8_t(item.type)), titleMode));
    panel->addHeadLine(ItemPanel::Level, ItemTexts::level(item.level), ink::light);
    panel->addHeadLine(ItemPanel::Career, ItemTexts::career(item.career));
    panel->addHeadLine(ItemPanel::Price, ItemTexts::price(item.price));
    panel->addList(EquipmentSections::basic(tables().getItemPropConfig()->getItemPropInfo(item.propId)),
                   {.height = listHeight});
}

// No fighter and no buttons, and the list starts without its top margin. The result of describe()
// is not needed, as nothing is added after it.
void Window::buildRecord(const Equipment& piece) {
    describe(addPanel(), piece, 0, ItemTexts::Plain, 0);
}

// An eqId of 0 marks a piece that does not exist, and the check comes before anything is drawn.
// fighterId is just passed through to the sections.
bool Window::describe(ItemPanel* panel, const Equipment& piece, int fighterId, int titleMode, float topMargin) {
    if (!piece.eqId) return false;
    const ItemInfo item = tables().getItemConfig()->getItemInfo(piece.eqId);
    addHead(panel, piece, item, titleMode);
    panel->addList(EquipmentSections::all(piece, item, fighterId), {.height = listHeight, .topMargin = topMargin});
    return true;
}

// The returned button is the one that calls main, which View, InBag and TakeDown do not have; they
// give null, as does an unknown layout. Compare does not come here, because create() sends it to
// buildComparison().
Node* Window::addOperations(ItemPanel* panel, int number, int layout) {
    switch (layout) {
        case View:
            if (showsFlaunt()) panel->addSendButton(flauntItem(number));
            break;
        case TakeOff:
            return addMainRow(panel, "卸载", number);
        case Wear:
            return addMainRow(panel, "装备", number);
        case InBag:
            addRowWithFlaunt(panel, bagRow("装备"), flauntItem(number));
            break;
        case TakeDown:
            addTakeDownRow(panel, number);
            break;
    }
    return nullptr;
}
