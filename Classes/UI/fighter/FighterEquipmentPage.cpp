/*
 * Shows one fighter's worn pieces beside the bag pieces he could wear, and turns taps into
 * requests to change them. The layout is built once in init; a tap on a piece opens an info
 * window, and the window's button checks the model again before anything is sent, while the
 * equip-all button sends its requests directly. No piece is moved in the model here: the flying
 * icons are only for show, and the new state comes with the page built after the answer. Once a
 * request has gone, changing_ blocks taking off and equipping all on this page.
 */
#include "UI/fighter/FighterEquipmentPage.h"

#include "UI/common/kit/DrawnPieces.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/RowList.h"
#include "UI/common/widgets/DevourLayer.h"
#include "UI/common/widgets/ItemFrameSprite.h"
#include "UI/fighter/FighterRequests.h"
#include "UI/item/ItemInforEquipmentView.h"
#include "UI/item/ItemInforTrumpView.h"
#include "UI/item/ItemTexts.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/GeneralConfig.h"
#include "config/ModelConfig.h"
#include "logic/ChatLink.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/GuideTasks.h"
#include "logic/records/ItemKinds.h"
#include "scene/Motions.h"
#include "scene/Stage.h"

using namespace fighter;

namespace {

// How one slot looks. The index in the table is the slot's number less one, so a new slot has to
// be added in the order of the numbers.
struct Slot {
    // In percent of the panel's size: two slots 16 apart on a panel 280 high lie 44.8 units apart,
    // just enough for cells of 41.
    Point place;  // on the panel
    // What a tap on the slot tells the player while the slot is closed. Whether it is closed is
    // decided by WearRules::isOpen, not by this text.
    const char* locked = nullptr;
};
// By WornSlot, from 1. The last one never opens.
constexpr Slot slots[] = {{{56, 25.3f}},
                          {{11.2f, 42.7f}},
                          {{11.2f, 90.9f}},
                          {{78.4f, 74.8f}},
                          {{78.4f, 90.9f}},
                          {{78.4f, 58.7f}},
                          {{78.4f, 42.7f}},
                          {{11.2f, 74.8f}},
                          {{11.2f, 58.7f}},
                          {{11.2f, 8.8f}},
                          {{33.6f, 8.8f}, "开启条件：潜力1.5 资质7"},
                          {{56, 8.8f}, "开启条件：等级高于60"},
                          {{33.6f, 25.3f}, "开启条件：潜力1.2"},
                          {{78.4f, 8.8f}},
                          {{11.2f, 25.3f}, "开启条件：等级高于55"},
                          {{78.4f, 25.3f}, "暂未开放"}};
constexpr Point figurePlace(46, 44);
// In seconds, for both directions, so that taking off and putting on look alike.
constexpr float flightTime = 0.2f;

// Where pieces fly from and to, on the panel.
Point bagPoint() {
    // Beyond the panel's width of 230 and near the middle of the bag's frame, which spans 208 to
    // 398. The flying nodes are children of the panel, so the point must be in its coordinates.
    return {ui().getSize(300), ui().getSize(140)};
}

// Used for worn pieces and bag pieces alike; only the press differs. A level of 0 draws no digits,
// and artefacts get none at any level.
ItemCell* pieceCell(const WearRules::Piece& piece, Press press) {
    ItemCell* cell = ItemCell::create(
        piece.itemId, {.frame = "fighter/icon_s_eq.png", .size = ui().getSize(41), .animated = true, .press = press});
    cell->setTag(int(piece.number));
    const Size size = cell->getContentSize();
    if (piece.enhanceLevel && piece.type != ItemType::Artefact) {
        Layer* level = ui().getImageNum(piece.enhanceLevel, /*digits*/ 3, /*enhance*/ true);
        level->setScale(0.85f);
        cell->addChild(level, 11);
        level->setPosition(Point(size.width, size.height) * 0.5f -
                           Point(level->getContentSize().width, level->getContentSize().height));
    }
    // The frame of a refined piece is a quarter larger than the cell and lies at 20, above the
    // level's digits at 11.
    if (WearRules::isRefined(piece.itemId)) fitInto(put(cell, ItemFrameSprite::create(), {0, 0}, 20), size * 1.25f);
    return cell;
}

// Whole fighters come with the numbers of their pieces only; until the rest follows the slot is empty.
const Equipment* wornBy(const Fighter& fighter, int slot) {
    // The result points into the fighter's own map, so it must not be kept longer than the
    // fighter. An entry whose eqId is 0 counts as an empty slot.
    const auto found = fighter.equipments.find(slot);
    return found != fighter.equipments.end() && found->second.eqId ? &found->second : nullptr;
}

// False when nothing was sent.
bool wear(int fighterId, const WearRules::Wear& wear) {
    // The window's button may be pressed long after the piece was listed, so the bag is asked
    // again. A refusal is told to the player but does not stop the request by itself; only a slot
    // of 0 does.
    if (!model().getEquipments().contains(int(wear.piece.number))) return false;
    if (wear.refusal) notice(wear.refusal);
    if (!wear.slot) return false;
    requestWear(fighterId, wear.slot, wear.piece.number);
    return true;
}

// The itemId of a worn Equipment names the single piece and is compared with a Piece's number; its
// kind is in eqId. If the window was opened for piece 71 and the slot holds piece 85 by now,
// nothing is sent.
bool takeOff(int fighterId, int slot, std::uint32_t number) {
    const Fighter* fighter = model().findFighter(fighterId);
    const Equipment* worn = fighter ? wornBy(*fighter, slot) : nullptr;
    if (!worn || worn->itemId != number) return false;
    requestTakeOff(fighterId, slot);
    return true;
}

}  // namespace

// --- Layout

void FighterEquipmentPage::init() {
    setContentSize(ui().getSize(400, 283));
    setPosition(ui().getSize(77), ui().getSize(2.5f));
    // The header, the figure and the slots are put on this panel, so it has to exist before the
    // add methods run.
    addChild(panel_ = ui().createLayer(230, 280), 1);
    Sprite* background = putPicture(panel_, "fighter/eq_background3.png", {});
    background->setAnchor({0, 0});
    background->setPosition(ui().getSize(5), ui().getSize(4));
    addHeader();
    addFigure();
    addSlots();
    addBag();
}

void FighterEquipmentPage::addHeader() {
    // Careers 1 and 2 have pictures of their own and any other value falls back to the third, so
    // career 5 loads fighter_round_03.png.
    const int career = tables().getGeneralConfig()->getGeneralInfo(fighter_.id).career;
    putPicture(panel_, format("fighter/fighter_round_0%d.png", career == 1 || career == 2 ? career : 3),
               {27.5f, 92.5f});
    Label* name = putName(panel_, {34.5f, 94.8f});
    // Long names shrink to fit 78 units, short ones keep their size: a width of 156 gives a scale
    // of 0.5, a width of 39 would give 2 and stays at 1. The inner maximum avoids a division by
    // zero for an empty name.
    name->setScale(std::min(1.f, ui().getSize(78) / std::max(1.f, name->getContentSize().width)));
    putText(panel_, format("Lv.%d", fighter_.level), {34.5f, 89.8f},
            {.size = 10, .colour = beige, .align = Align::Left});

    fitInto(putPicture(panel_, "fighter/power_bg.png", {44.8f, 83.5f}), ui().getSize(108, 18), Fit::Both);
    // The caption ends at 43 and the number starts at 44, so the number can grow to the right
    // without touching the caption.
    putText(panel_, "战斗力", {43, 83.5f},
            {.size = 11, .colour = {255, 241, 0}, .align = Align::Right, .outline = true});
    putText(panel_, format("+%d", fighter_.power), {44, 83.5f}, {.size = 11, .align = Align::Left, .outline = true});
}

void FighterEquipmentPage::addFigure() {
    std::string model = GameLogic::sharedGameLogic()->getModelID(fighter_.id, /*fromBack*/ false);
    // A worn transform trump lends the figure its shape, unless the player hides it or the table
    // names no model. The tick box is there in both states, since it is also the way back.
    if (const Equipment* mask = wornIn(WornSlot::TransformTrump)) {
        const std::string shape = tables().getModelConfig()->GetModelInfoById(mask->eqId).model;
        if (!fighter_.hideFashion && !shape.empty()) model = shape;
        auto* tick = SpriteButton::buttonWithSingleFile({this, &FighterEquipmentPage::onBtnShapeShiftClick},
                                                        fighter_.hideFashion ? "common/gou1.png" : "common/gou.png");
        putControl(this, panel_, tick, {36, 36.5f}, 2);
        putText(panel_, "隐藏变身", {42, 36.5f}, {.size = 10, .align = Align::Left, .outline = true});
    }
    figure_ = FightingPlayer::create(model, panel_, this);
    figure_->setScale(1.3f);
    // Called by hand once to give the new figure its stance and place. It needs figure_ to be set,
    // and the tap area below reads the position it gives.
    onActionNextId(/*unused*/ 1);

    // A tap on the figure makes it strike.
    auto* tickle = DevourLayer::create(this, ui().getSize(100, 300), figure_);
    // The tap area is placed in world coordinates. It is 100 wide and starts 52 to the left of the
    // feet, so the figure stands about in its middle.
    const Point feet = panel_->convertToWorld(figure_->getPosition());
    tickle->setRectPosition(feet - Point(ui().getSize(52), 0));
    addChild(tickle);
}

// The figure has struck, and stands ready again.
void FighterEquipmentPage::onActionNextId(int) {
    figure_->playAction(ActionType_Ready);
    figure_->standAt(figurePlace);
}

void FighterEquipmentPage::addSlots() {
    for (int slot = 1; slot <= std::ssize(slots); ++slot) {
        const Slot& look = slots[slot - 1];
        // There are three cases: a closed slot shows a lock that explains itself, an open slot
        // with a piece shows its cell, and an open empty slot gets no node.
        if (!WearRules::isOpen(fighter_, slot)) {
            auto* lock =
                SpriteButton::buttonWithFiles([text = look.locked] { notice(text); }, "fighter/icon-fabao.png");
            putControl(this, panel_, lock, look.place, 3)->setScale(0.85f);
        } else if (const Equipment* worn = wornIn(slot)) {
            const Press press(this, [this, slot](Node* cell) { onBtnTakeoffClick(slot, cell); });
            putControl(this, panel_, pieceCell(Piece(*worn), press), look.place, 3);
        }
    }
}

void FighterEquipmentPage::addBag() {
    ui().drawFrameInRect(this, ui().getSize(208, 0, 190, 285));
    // With nothing to wear the method ends early: list_ stays null, and there is neither an
    // equip-all button nor any guide step.
    pieces_ = WearRules::wearable(fighter_);
    if (pieces_.empty()) {
        putText(this, "无可用装备", {76, 53}, {.size = 14, .colour = beige, .outline = true});
        return;
    }
    list_ = RowList::create(this, {.size = ui().getSize(183, 240),
                                   .cell = {0, ui().getSize(45)},
                                   .columns = 4,
                                   .bar = true,
                                   .fromBottom = bagFromEnd_});  // for the tutorial, whose piece is the last
    list_->setPosition(ui().getSize(213), ui().getSize(40));
    // Cells are built row by row as the list needs them, so bagCells_ knows only the pieces whose
    // cell has been built. The piece is copied into its press.
    list_->setRows(int(pieces_.size()), [this](Node* row, int index) {
        const Piece piece = pieces_[std::size_t(index)];
        const Press press(this, [this, piece] { onBtnWearClick(piece); });
        bagCells_[piece.number] = list_->putControl(row, pieceCell(piece, press), {50, 50});
    });
    putPicture(this, "common/lines/line0.png", {76, 13});
    addGuideSteps(putButton(this, "一键装备", {this, &FighterEquipmentPage::onBtnEquipAllClick}, {76, 7}));
}

void FighterEquipmentPage::addGuideSteps(Node* equipAll) {
    GuideSteps* guide = GuideSteps::create(this);
    auto pointAtFirst = [&](int step, auto wanted) {
        // Only the first match is pointed at. If the bag has none the step is left out, and the
        // list is not touched.
        const auto found = std::ranges::find_if(pieces_, wanted);
        if (found == pieces_.end()) return;
        list_->getRow(int(found - pieces_.begin()));  // builds the piece's cell, also out of sight
        guide->add({step}, bagCells_[found->number]);
    };
    pointAtFirst(502, [](const Piece& piece) { return piece.type == ItemType::Weapon; });
    pointAtFirst(1002, [](const Piece& piece) { return piece.itemId >= ruTrump && piece.itemId <= daoTrump; });
    pointAtFirst(3002, [](const Piece& piece) { return piece.itemId == passiveTrump; });

    // Most of these lead on to the next fighter of the list, who has to be there.
    auto dress = [&](std::initializer_list<int> steps, std::size_t party) {
        // The equipping runs whatever the party's size; only the returned value depends on it.
        // With two fighters the steps that ask for 2 return true and those that ask for 3 return
        // false, while 0 is met by any party.
        guide->add(steps, equipAll, [this, party] {
            onBtnEquipAllClick();
            return model().getFighters().size() >= party;
        });
    };
    dress({602, 3111, 3413}, 0);
    dress({3107, 3407, 3807}, 2);
    dress({3109, 3409, 3809}, 3);
    dress({3411, 3811}, 4);
    dress({3813, 3815}, 5);
}

const Equipment* FighterEquipmentPage::wornIn(int slot) const {
    return wornBy(fighter_, slot);
}

// --- Handlers

void FighterEquipmentPage::onBtnShapeShiftClick() {
    // The new state is taken once, so the model and the request get the same value. The model is
    // changed without waiting for the answer, and the event comes last so that its handlers
    // already find the change.
    const bool hidden = !fighter_.hideFashion;
    if (Fighter* fighter = model().findFighter(fighter_.id)) fighter->hideFashion = hidden;
    requestHideShapeshift(fighter_.id, hidden);
    EventManager::sharedEventManager()->fire(EventType_FighterInfo);
}

// The window outlives the page, which the next answer replaces. Its button counts all the same, judged by what the
// fighter wears by then.
ItemActions FighterEquipmentPage::actions(std::function<void()> main, bool showsFlaunt) {
    // Shown data without a positive itemId puts nothing into the chat.
    auto flaunt = [](Pair& shown) {
        if (shown.getInt("itemId") > 0) ChatLink::showItem(std::uint32_t(shown.getInt("itemId")));
    };
    return {.flaunt = flaunt, .main = std::move(main), .showsFlaunt = showsFlaunt};
}

void FighterEquipmentPage::onBtnTakeoffClick(int slot, Node* cell) {
    if (changing_) return;
    const Piece piece(*wornIn(slot));
    // The press keeps plain values for the request and weak pointers for the show. If the page or
    // the cell is gone by then, the piece is still taken off, only without the flight.
    const auto takeOffNow = [id = fighter_.id, slot, number = piece.number, page = WeakPtr<FighterEquipmentPage>(this),
                             cell = WeakPtr<Node>(cell)] {
        if (!takeOff(id, slot, number) || !page || !cell) return;
        page->changing_ = true;
        // Raised above the other slots, which lie at 3, so that the piece flies over them.
        cell->setZ(10);
        cell->runMotion(MoveTo::create(flightTime, bagPoint()));
    };
    const ItemActions off = actions(takeOffNow, /*showsFlaunt*/ false);
    // The type decides the window: gear has one, trumps and artefacts share another, and a piece
    // of any other type opens none.
    if (ItemType::isGear(piece.type))
        ItemInforEquipmentView::create(getParent(), int(piece.number), ItemInforEquipmentView::TakeOff, off,
                                       fighter_.id, /*secondNumber*/ 0, ItemTexts::ShowsWorn);
    else if (ItemType::isTrumpOrArtefact(piece.type))
        ItemInforTrumpView::create(getParent(), int(piece.number), ItemInforTrumpView::TakeOff, off, fighter_.id);
}

void FighterEquipmentPage::onBtnWearClick(const Piece& piece) {
    using View = ItemInforEquipmentView;
    const auto wearNow = [id = fighter_.id, piece, page = WeakPtr<FighterEquipmentPage>(this)] {
        const Fighter* fighter = model().findFighter(id);
        if (!fighter) return;
        // Planned at the press and not at the tap, so the slot follows from what the fighter wears
        // at that moment.
        const WearRules::Wear planned = WearRules::wear(*fighter, piece);
        if (!wear(id, planned) || !page) return;
        page->changing_ = true;
        page->flyToSlotAnim(planned.slot, piece);
    };
    const ItemActions on = actions(wearNow, /*showsFlaunt*/ true);
    const int number = int(piece.number);
    if (ItemType::isTrumpOrArtefact(piece.type))
        ItemInforTrumpView::create(getParent(), number, ItemInforTrumpView::Wear, on, fighter_.id);
    if (!ItemType::isGear(piece.type)) return;
    // If the gear's slot is taken, the worn piece comes first and the bag's piece is passed as the
    // second number for comparison. The button wears the bag's piece in either window, since
    // wearNow holds it.
    if (const Equipment* worn = wornIn(WornSlot::ofGear(piece.type)))
        View::create(getParent(), int(worn->itemId), View::Compare, on, fighter_.id, number, ItemTexts::ShowsWorn);
    else
        View::create(getParent(), number, View::Wear, on, fighter_.id, /*secondNumber*/ 0, ItemTexts::ShowsWorn);
}

void FighterEquipmentPage::onBtnEquipAllClick() {
    if (changing_) return;
    // Each planned piece is its own request. One that is not sent is skipped without a flight, and
    // the rest still go out.
    for (const WearRules::Wear& planned : WearRules::equipAll(fighter_)) {
        if (!wear(fighter_.id, planned)) continue;
        // Trumps do not hold back the next tap. That came with the game.
        changing_ |= !ItemType::isCarriedTrump(planned.piece.type);
        flyToSlotAnim(planned.slot, planned.piece);
    }
}

void FighterEquipmentPage::flyToSlotAnim(int slot, const Piece& piece) {
    // The bag's cell is hidden so that the piece is not seen twice. A piece far down the list may
    // have no cell yet, and then only the icon flies.
    if (const auto cell = bagCells_.find(piece.number); cell != bagCells_.end()) cell->second->setVisible(false);
    Sprite* icon = put(panel_, ui().CreateActionSprite(piece.itemId, /*unused*/ nullptr, ui().getSize(41, 41)),
                       slots[slot - 1].place, 10);
    // The icon is first put at the slot, which turns the percentages into a position to read back
    // as the target; only then is it moved to the bag to start from there.
    const Point target = icon->getPosition();
    icon->setPosition(bagPoint());
    icon->runMotion(MoveTo::create(flightTime, target));
}
