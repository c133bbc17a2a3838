/*
 * Counts the player's fighters by career and builds a dialog that describes the party, advises
 * whom to recruit next and leads on to the hotel dialog. describeParty and adviseFor work from one
 * set of counts, so the two texts agree. The advice is drawn with its career in yellow when it
 * names one, otherwise as a plain label.
 */
#include "UI/common/dialogs/LevelupRecruitDlg.h"

#include <array>

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/MultiColorLabel.h"
#include "UI/common/widgets/TextButton.h"
#include "config/ConfigManager.h"
#include "config/GeneralConfig.h"
#include "core/Lang.h"
#include "core/Openers.h"
#include "draw/Sprite.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Fighter.h"

namespace {

// Careers is the number of entries before it and gives the size of names and of the counts, which
// are both indexed in this order.
enum Career { Ru, Shi, Dao, Careers };
constexpr const char* names[Careers] = {"儒", "释", "道"};

// The highlighted piece stands word for word in the text, with the spaces around it.
struct Advice {
    const char* text;
    const char* highlighted;
};

std::array<int, Careers> countFighters() {
    std::array<int, Careers> counts{};
    for (const auto& [id, fighter] : model().getFighters()) {
        int career = tables().getGeneralConfig()->getGeneralInfo(id).career;
        // Career 1 counts as Ru, 2 as Shi and any other value as Dao, so the index always stays
        // inside the array.
        ++counts[career == 1 ? Ru : career == 2 ? Shi : Dao];
    }
    return counts;
}

// Careers without a fighter are left out, and the separator comes only before the second and later
// parts. Counts of {2, 0, 1} give "您现在的队伍中有2位儒散仙，1位道散仙".
std::string describeParty(const std::array<int, Careers>& counts) {
    std::string text;
    for (int career : {Ru, Shi, Dao})
        if (counts[career])
            text += (text.empty() ? "" : "，") + std::to_string(counts[career]) + "位" + names[career] + "散仙";
    return "您现在的队伍中有" + text;
}

// The order of the checks is the order of importance: a missing Shi comes first, then Dao, then
// Ru, and a second Shi only when all three are there. Counts of {0, 1, 0} therefore ask for Dao,
// {1, 1, 1} for another Shi, and {1, 2, 1} gets the closing text.
Advice adviseFor(const std::array<int, Careers>& counts) {
    if (!counts[Shi]) return {"推荐您招募职业为 释 的散仙，他们是唯一拥有回血技能的职业，是不可或缺的伙伴", " 释 "};
    if (!counts[Dao]) return {"推荐您招募职业为 道 的散仙，他们能在前排保护弱者，也能成为强大的物理攻击角色", " 道 "};
    if (!counts[Ru]) return {"推荐您招募职业为 儒 的散仙，他们拥有强大的法术攻击能力，可在后排发挥实力", " 儒 "};
    if (counts[Shi] == 1) return {"推荐您再招募一位职业为 释 的散仙，确保队伍的持续作战能力", " 释 "};
    return {"想必您现在也有了不少的职业使用心得了，那么再去搭配自己理想的队伍吧！", ""};
}

}  // namespace

void LevelupRecruitDlg::init() {
    DialogFrame::small(this, {.size = {320, 180}});
    Label* title = ui().createTextLabel("招募新散仙", 210, 14, 14);
    addChild(title, 2);
    ui().dock(title, 0, 8, DockType_Top);

    GameLogic* game = GameLogic::sharedGameLogic();
    Sprite* portrait = Sprite::create(game->getHeadFile(game->getMyFighterId()));
    addChild(portrait, 2);
    ui().dock(portrait, 20, 40, DockType_CornerTL);
    portrait->setScale(1.15f);
    Sprite* frame = Sprite::create("fighter/icon_s.png");
    addChild(frame, 3);
    // The frame copies the portrait's place, so the portrait has to be docked first.
    frame->setPosition(portrait->getPosition());

    auto addText = [&](const std::string& text, float width, float height, int lines, float x, float y) {
        Label* label = ui().createTextLabel(text, width, height, 12, Align::Left, /*unused*/ false, lines);
        label->setColour(UIAdapter::light);
        addChild(label, 3);
        ui().dock(label, x, y, DockType_CornerTL);
    };
    addText("您现在可以招募新的散仙喽，赶快去酒馆看下有没有合适的吧！！", 228, 48, 4, 76, 40);
    auto* recruit = ui().createCommonButton("招募散仙", {this, &LevelupRecruitDlg::onBtnOpenClick});
    addChild(recruit);
    ui().dock(recruit, 0, 6, DockType_Bottom);
    addToTouchList(recruit);

    const auto counts = countFighters();
    addText(describeParty(counts), 300, 12, 1, 14, 90);
    // That only the advice passes through the language conversion came with the game.
    Lang* lang = Lang::sharedLang();
    const Advice advice = adviseFor(counts);
    // Both strings go through the same conversion, so that the highlighted piece still matches its
    // place in the text.
    const std::string text = lang->encode(advice.text), highlighted = lang->encode(advice.highlighted);
    if (highlighted.empty()) return addText(text, 288, 48, 4, 14, 106);
    auto* coloured = MultiColorLabel::createWithMultiColor(text, ui().getSize(12), UIAdapter::light,
                                                           {{highlighted, {255, 255, 0}}}, ui().getSize(288));
    addChild(coloured, 3);
    ui().dock(coloured, 14, 106, DockType_CornerTL);
}

void LevelupRecruitDlg::onBtnOpenClick() {
    // Fetched before close, while this dialog still hangs on its parent, and held so that the
    // parent is alive when the next dialog opens on it.
    RefPtr<Node> parent(getParent());
    close();
    openers::hotelDlg(parent.get());
}
