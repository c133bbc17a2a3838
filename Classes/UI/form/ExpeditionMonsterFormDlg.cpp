/*
 * Fits the formation editor to the expedition by overriding how it sorts, marks, restricts, loads
 * and saves fighters. Health and deaths come from the model: they decide the order of the list,
 * the mask and bar on a head, and who may be placed. Changes are saved by one request and the
 * battle is started by another, which names only the target.
 */
#include "UI/form/ExpeditionMonsterFormDlg.h"

#include <algorithm>
#include <tuple>

#include "UI/common/kit/DrawnPieces.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/form/FormRequests.h"
#include "logic/DataManager.h"
#include "logic/records/Fighter.h"
#include "logic/records/Form.h"

namespace {
bool isDead(std::uint16_t fighterId) {
    // The second value of the pair is the fighter's state, with 1 for dead. The first is the
    // health that markHead reads.
    return model().expeditionPlayers()[fighterId].second == 1;
}

// Two caps and a stretched middle. The right cap shows only when the bar reaches it.
Sprite* hpBar(int percent) {
    Sprite* bar = Sprite::create("expedition/hp_bar_background.png");
    putPicture(bar, "expedition/hp_bar_frame.png", {50, 50}, 1);
    // Without a full percent only the background and the frame are seen.
    if (percent < 1) return bar;
    const float width = bar->getContentSize().width;
    const Rect left = putPicture(bar, "expedition/hp_bar_left.png", {6, 50})->getBoundingBox();
    // The cap's width in percent of the bar: 12 on a bar of 200 gives 6. Up to that percentage the
    // left cap alone is shown.
    const int cap = int(left.width / width * 100);
    if (percent <= cap) return bar;
    if (percent >= 100 - cap) putPicture(bar, "expedition/hp_bar_right.png", {94, 50});
    Sprite* middle = putPicture(bar, "expedition/hp_bar_mid.png", {0, 50});
    // Anchored at its left edge, the middle grows to the right from where the left cap ends.
    middle->setAnchor({0, 0.5f});
    middle->setPositionX(left.right());
    // The middle covers what lies between the caps. With a cap of 6, 50 percent leaves 44 for it,
    // and 100 percent leaves 94 - 6 = 88. Dividing by the picture's own width turns the wanted
    // width into a scale.
    middle->setScaleX(width * float(std::min(percent, 100 - cap) - cap) / 100 / middle->getContentSize().width);
    return bar;
}
}  // namespace

ExpeditionMonsterFormDlg* ExpeditionMonsterFormDlg::create(Node* parent, std::uint8_t target, bool battleButton) {
    auto* dialog = autoreleased(new ExpeditionMonsterFormDlg(parent, target));
    dialog->build(/*closesByTouchOut*/ false);
    if (battleButton) putButton(dialog, "开始战斗", {dialog, &ExpeditionMonsterFormDlg::onBtnBattleClicked}, {85, 15});
    return dialog;
}

ExpeditionMonsterFormDlg::ExpeditionMonsterFormDlg(Node* parent, std::uint8_t target)
    : FormEditor(parent, Level::secondPopUp.priority,
                 {.keeps = FormRules::Keeps::Somebody,
                  .refusal = "必须至少有一名武将上阵",
                  .firstRow = 91.7f,
                  .rowStep = 11.7f}),
      target_(target) {}

// The living first, and among them the strongest.
void ExpeditionMonsterFormDlg::sortFighters(std::vector<std::uint16_t>& ids) const {
    // The sort is ascending, so false puts the living first and the minus signs put high values
    // first: -30 comes before -20. Equal fighters keep their order. An id without a fighter counts
    // as 0, behind positive levels.
    std::ranges::stable_sort(ids, {}, [](std::uint16_t id) {
        const Fighter* fighter = model().findFighter(id);
        return std::tuple(isDead(id), fighter ? -fighter->level : 0, fighter ? -fighter->potential_1 : 0);
    });
}

void ExpeditionMonsterFormDlg::markHead(Node* head, std::uint16_t fighterId) {
    if (isDead(fighterId))
        fitInto(putPicture(head, "expedition/dead_mask.png", {50, 50}, 6), head->getContentSize(), Fit::Both);

    const auto status = model().expeditionHeroStatus().find(fighterId);
    // No bar without a known maximum, which also keeps the division below from meeting a zero.
    if (status == model().expeditionHeroStatus().end() || !status->second.maxHp) return;
    // Capped at the maximum, so the bar gets at most 100 percent. The 64 bits leave room for the
    // multiplication by 100: 150 of 400 gives 37.
    const std::uint64_t hp = std::min(model().expeditionPlayers()[fighterId].first, status->second.maxHp);
    Sprite* bar = put(head, hpBar(int(hp * 100 / status->second.maxHp)), {50, 0}, 6);
    // Dividing by the head's scale cancels it for the bar: on a head scaled to 0.5, 1.4 comes out
    // as 0.7.
    bar->setScale(0.7f / head->getScale(), 1 / head->getScale());
    // The bar reaches the head below.
    head->setZ(int(head->getPositionY()));
}

bool ExpeditionMonsterFormDlg::canLeaveList(std::uint16_t fighterId) const {
    return !isDead(fighterId);
}

FormEditor::Placing ExpeditionMonsterFormDlg::saved() const {
    // The state value is the formation's id.
    return {.formation = model().expeditionStateValue(), .lineUp = model().expeditionTempForm()};
}

void ExpeditionMonsterFormDlg::save() {
    form::requestExpeditionSave(shown_.formation, shown_.lineUp);
}

void ExpeditionMonsterFormDlg::onBtnBattleClicked() {
    // Looks at the line-up in the model and not at the one on the screen, because the request does
    // not carry a line-up.
    if (saved().lineUp.empty()) return notice("阵型中没有武将，无法开始战斗！");
    form::requestExpeditionBattle(target_);
    close();
}
