/*
 * Lets the player put two artefacts into slots, tick what they shall exchange and send the
 * request. A selection event offers the picked artefact to the slots, and when they take it the
 * values beside the rows are drawn again. Ticks are checked against the two pieces when they are
 * pressed, so they are cleared whenever a piece is taken down or an exchange succeeds. The slots
 * hold item numbers, and the pieces are looked up in the model at each drawing.
 */
#include "UI/shenqi/ShenQiInheritPage.h"

#include "UI/common/dialogs/MsgDlgs.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/kit/TwoSlots.h"
#include "UI/item/ItemInforTrumpView.h"
#include "UI/shenqi/ShenQiInterData.h"
#include "UI/upgrade/UpgradeDlg.h"
#include "base/Log.h"
#include "config/ScreenTables.h"
#include "logic/DataManager.h"
#include "logic/records/Item.h"

using namespace ArtefactRules;
namespace texts = ScreenTables::artefactExchange;

namespace {

// The lines of the frame, in design units like all places in it.
constexpr float skillY = 156, sealsY = 105, smeltY = 66;

// Moves a node to a place in design units, where putText() and putPicture() take percentages. It
// returns the node with its own type, so that calls can be nested.
template <class T>
T* placed(T* node, float x, float y) {
    node->setPosition(ui().getSize(x), ui().getSize(y));
    return node;
}

void putSmallText(Node* parent, const std::string& text, float x, float y) {
    placed(putText(parent, text, {}, {.size = 10, .colour = UIAdapter::light}), x, y);
}

}  // namespace

// --- Layout

void ShenQiInheritPage::init() {
    registerEvent(EventType_ShenQiSelectChanged);
    setContentSize(ui().getSize(240, 290));
    const auto openInfo = [this](int artefact, Callback takeDown) {
        ItemInforTrumpView::create(getParent(), artefact, ItemInforTrumpView::TakeDown,
                                   {.firstButton = std::move(takeDown),
                                    .flaunt = &UpgradeDlg::sendEquipmentFlauntRequest,
                                    .showsFlaunt = true});
    };
    slots_ = TwoSlots::create(this, {.y = 85, .openInfo = openInfo});
    // Taking a piece down and a successful exchange have the same effect here: no ticks, and fresh
    // values.
    slots_->onTakenDown = slots_->onSuccess = {this, &ShenQiInheritPage::startOver};

    Layer* frame = placed(put(this, ui().createFrameLayer(220, 185), {}), 5, 35);
    // The boxes are centred on their rows. The first runs from 136 to 176, around skillY at 156.
    // The second runs from 45.5 to 125.5, around 85.5, which is halfway between sealsY and smeltY,
    // so one arrow and one tick box serve both lines.
    addRow(frame, SkillLevel, ui().getSize(10, 136, 200, 40), skillY);
    addRow(frame, SealsAndSmelting, ui().getSize(10, 45.5f, 200, 80), (sealsY + smeltY) / 2);
    // A node of its own for the numbers, so that showValues() can clear them and leave titles,
    // arrows and tick boxes in place.
    values_ = put(frame, Node::create(), {}, 2);
    putButton(this, "传承说明", {this, &ShenQiInheritPage::onBtnInstructionClick}, {30, 6}, asWideAsText);
    putButton(this, "交  换", {this, &ShenQiInheritPage::onBtnInheritClick}, {70, 6}, asWideAsText);
}

void ShenQiInheritPage::addRow(Node* frame, Option option, const Rect& box, float y) {
    ui().drawFrameInRect(frame, box, /*style*/ 3);
    putSmallText(frame, texts::rowTitles[option], 36, y);
    placed(putPicture(frame, "fighter/inherit/double-arrow.png", {}, 2), 112, y);
    const Press toggle{this, [this, option] { onBtnCheckClick(option); }};
    placed(putControl(this, frame, ticks_.createBox(flags[option], toggle), {}, 2), 195, y);
}

// Fills the columns from the left: without a source nothing is shown, and without a target just
// the source's numbers. Stored levels count from 0, so a currentLevel of 4 reads "+5", while the
// number of seals is shown as it is.
void ShenQiInheritPage::showValues() {
    constexpr float sourceX = 74, targetX = 160;
    values_->removeAllChildren();
    const Equipment* source = model().findEquipment(std::uint32_t(slots_->getSource()));
    if (!source) return;
    putSmallText(values_, format("+%d", source->god_weapon.current_skill_Level + 1), sourceX, skillY);
    putSmallText(values_, std::to_string(source->god_weapon.mosaicInfos.size()), sourceX, sealsY);
    putSmallText(values_, format("+%d", source->god_weapon.currentLevel + 1), sourceX, smeltY);
    const Equipment* target = model().findEquipment(std::uint32_t(slots_->getTarget()));
    if (!target) return;
    // The number of its seals is not shown, which came with the game.
    putSmallText(values_, format("+%d", shownTargetSkill(*source, *target)), targetX, skillY);
    putSmallText(values_, format("+%d", target->god_weapon.currentLevel + 1), targetX, smeltY);
}

// --- Handlers

// Whatever the event says, also that the list has been filtered.
void ShenQiInheritPage::onEventFired(EventType, IPair*) {
    // Without a selected artefact the number passed is 0. The values are left alone unless fill()
    // reports true.
    if (slots_->fill(ShenQiInterData::get()->selected().itemId)) showValues();
}

void ShenQiInheritPage::startOver() {
    ticks_.clear();
    showValues();
}

// A refusal shows its reason and leaves the tick as it was. The check also runs on a press that
// would take a tick away.
void ShenQiInheritPage::onBtnCheckClick(Option option) {
    const InheritRules::State verdict = exchange(option, slots_->getSource(), slots_->getTarget());
    if (verdict.state == InheritRules::Refused) return notice(verdict.reason);
    ticks_.toggle(flags[option]);
}

void ShenQiInheritPage::onBtnInstructionClick() {
    ExtendedMsgDlg::create(getParent(), texts::rules, "传承说明", /*width*/ 320, /*height*/ 250, /*fontSize*/ 10)
        ->setContentHorizontalAlignment(Align::Left);
}

// Each test that fails ends the press, and those after the first tell the player why. The request
// therefore goes out with two pieces and at least one flag set.
void ShenQiInheritPage::onBtnInheritClick() {
    if (!TwoSlots::mayInherit()) return;
    if (!slots_->isFull()) return notice(texts::notTwo);
    if (!ticks_.getFlags()) return notice(texts::nothingTicked);
    shenqi::requestExchange(upgrade::pieceNamed(slots_->getSource()), upgrade::pieceNamed(slots_->getTarget()),
                            ticks_.getFlags());
}
