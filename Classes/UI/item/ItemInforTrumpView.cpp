/*
 * Shows a trump or artefact in one of three ways: a piece of the player found by its running
 * number, a record handed in, or a kind of item of which there is no piece yet. The first two
 * share addHead and the sections of the piece, but only the player's own gets buttons and a rune.
 * The preview has no record to read, so it composes its head from the config alone. Both piece
 * builders also go through guideWearing, with or without a button.
 */
#include "UI/item/ItemInforTrumpView.h"

#include "UI/common/kit/ScreenKit.h"
#include "UI/item/ArtefactSections.h"
#include "UI/item/ChangeModelView.h"
#include "UI/item/ItemPanel.h"
#include "UI/item/ItemTexts.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "core/Openers.h"
#include "logic/GameLogic.h"
#include "logic/records/Item.h"
#include "logic/records/ItemKinds.h"

namespace {

using Window = ItemInforTrumpView;

// Names the kind for the preview, which has no piece to pass to ItemTexts::binding. Types not
// listed count as plain "法宝".
const char* kindName(int type) {
    switch (type) {
        case ItemType::TransformTrump:
            return "变身法宝";
        case ItemType::Artefact:
            return "神器";
        case ItemType::UniqueTrump:
            return "无双法宝";
        case ItemType::PassiveTrump:
            return "被动法宝";
        case ItemType::Implement:
            return "法器";
        default:
            return "法宝";
    }
}

const Fill byRecord(openers::itemInforTrumpView, [](Node* parent, const Equipment& piece, bool inChat) -> Node* {
    return inChat ? Window::createWithFlauntEquipment(parent, piece) : Window::createWithEquipment(parent, piece);
});

}  // namespace

Window* Window::create(Node* parent, int number, int layout, const ItemActions& actions, int fighterId) {
    return make(parent, BelowChat, actions, &Window::buildOwn, number, layout, fighterId);
}

Window* Window::createWithEqId(Node* parent, int itemId, int titleMode) {
    return make(parent, BelowChat, {}, &Window::buildPreview, itemId, titleMode);
}

Window* Window::createWithEquipment(Node* parent, const Equipment& piece) {
    return make(parent, BelowChat, {}, &Window::buildRecord, piece);
}

Window* Window::createWithFlauntEquipment(Node* parent, const Equipment& piece) {
    return make(parent, AboveChat, {}, &Window::buildRecord, piece);
}

Window* Window::createWithLua(Node* parent, int number) {
    // View has no case in addOperations, so scripts get the piece without buttons.
    return create(parent, number, View);
}

void Window::buildOwn(int number, int layout, int fighterId) {
    const Equipment piece = GameLogic::sharedGameLogic()->getEquipmentByItemId(number);
    // A piece without eqId has no item to look up; buildRecord then shows the empty panel and
    // still sets up the tutorial's step.
    if (!piece.eqId) return buildRecord(piece);
    const ItemInfo item = tables().getItemConfig()->getItemInfo(piece.eqId);
    ItemPanel* panel = addPanel(ArtefactSections::buffs(item));
    addHead(panel, piece, item, ItemTexts::Plain);
    guideWearing(addOperations(panel, piece, item, layout));
    DetailLines lines = ArtefactSections::piece(piece, item);
    panel->addList(lines += ArtefactSections::rune(item, fighterId));
}

void Window::buildRecord(const Equipment& piece) {
    ItemPanel* panel = addPanel();
    guideWearing(nullptr);  // the tutorial's step acts also without a button
    // Stays below guideWearing, or an empty record would leave the tutorial's step without its
    // action.
    if (!piece.eqId) return;
    const ItemInfo item = tables().getItemConfig()->getItemInfo(piece.eqId);
    addHead(panel, piece, item, ItemTexts::Plain);
    panel->addList(ArtefactSections::piece(piece, item));
}

void Window::buildPreview(int itemId, int titleMode) {
    hideFromHasUIObject();  // came with the game
    const ItemInfo item = tables().getItemConfig()->getItemInfo(itemId);
    ItemPanel* panel = addPanel(ArtefactSections::buffs(item));
    if (itemId <= 0) return;
    panel->addTitle(item);
    panel->addMovingIcon(itemId);

    Label* level = ui().createTextLabel_Lang(format("使用等级:%d", item.level), 100, 20, 12);
    level->setColour(ink::light);
    // The three texts stand 28, 46 and 64 below the title, each 8 lower than the matching line of
    // addHeadLine.
    panel->addToHead(ui().createTextLabel_Lang(ItemTexts::whenItBinds(kindName(item.type), titleMode), 160, 20, 12), 42,
                     28);
    panel->addToHead(level, 44, 46);
    panel->addToHead(ui().createTextLabel_Lang(ItemTexts::career(item.career), 100, 20, 11), 52, 64);

    // itemId and panel are captured by value, as the press comes after this method has ended.
    if (item.type == ItemType::TransformTrump)
        panel->addRow({{"外观展示", {panel, [=, this] { ChangeModelView::create(getParent(), itemId, panel); }}}});
    panel->addList(ArtefactSections::preview(item), {.topMargin = 12, .leastContent = 240});
}

Node* Window::addOperations(ItemPanel* panel, const Equipment& piece, const ItemInfo& item, int layout) {
    // Came with the game. Trumps stop at level 8, so the button is always enabled.
    constexpr int topEnhanceLevel = 10;
    // The running number goes back, not eqId, which other pieces of the same kind share.
    const int number = int(piece.itemId);
    switch (layout) {
        case OnSkillPage:
            panel->addRow({{"更换法宝", handBack(&ItemActions::firstButton, "itemId", number)},
                           {"强化法宝", handBack(&ItemActions::secondButton, "itemId", number),
                            piece.enhanceLevel < topEnhanceLevel}});
            break;
        // Only Wear and TakeOff return a button, so only there has the tutorial something to point
        // at.
        case Wear:
            return addMainRow(panel, "装备", number);
        case TakeOff:
            return addMainRow(panel, "卸载", number);
        case InBag: {
            std::vector<ItemOperation> row = bagRow("装备");
            // The front button is the cauldron's, which takes no artefacts.
            if (item.type == ItemType::Artefact) row.front().enabled = false;
            addRowWithFlaunt(panel, row, flauntItem(number));
            break;
        }
        case TakeDown:
            addTakeDownRow(panel, number);
            break;
    }
    return nullptr;
}

void Window::guideWearing(Node* button) {
    // The same action as that of addMainRow's button, so the step does what a press on it does.
    guide({1003, 3003}, button, handBack(&ItemActions::main));
}
