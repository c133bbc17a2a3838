/*
 * Gives the widget stage a set of buttons that open whole dialogs. The table at the end is built
 * while the program starts and merely stores a label and an opener for each button. A press then
 * calls the opener with the scene that is to carry the dialog. Some openers call create straight
 * away, the others first gather titles, widgets or a notice.
 */
#include "UI/common/dialogs/LevelupRecruitDlg.h"
#include "UI/common/dialogs/NewsDlg.h"
#include "UI/common/guide/NewbieHelperDlg.h"
#include "UI/common/guide/NewbieStoryDlg.h"
#include "UI/common/script/LuaMarketDlg.h"
#include "UI/common/script/LuaPageDlg.h"
#include "UI/common/script/LuaVoyageDlg.h"
#include "UI/common/widgets/BattleRewardSprite.h"
#include "UI/common/widgets/FaceNode.h"
#include "UI/common/widgets/FighterFaceSprite.h"
#include "UI/common/widgets/FightingPlayer.h"
#include "UI/common/widgets/ItemFrameSprite.h"
#include "UI/common/widgets/Marquee.h"
#include "UI/common/widgets/ProgressBars.h"
#include "UI/common/widgets/TabListPage.h"
#include "app/stage/SampleDlg.h"
#include "app/stage/WidgetStage.h"
#include "base/Log.h"
#include "core/Account.h"
#include "logic/DataManager.h"

namespace {

// Seven tabs need the arrows, six do not.
void showTabs(Node* scene, int count) {
    // Keys count from 1 and go into the titles, so a count of 6 gives 标签1 to 标签6, in that order
    // because a map sorts by key.
    std::map<int, std::string> titles;
    for (int key = 1; key <= count; ++key) titles[key] = format("标签%d", key);
    TabListPage::create(SampleDlg::create(scene, ""), nullptr, titles, 1);
}

// Places are percents of the dialog, not pixels. put hands back the node it was given in its own
// type, which lets setProgress and startScroll follow in the same statement.
void showFigures(Node* scene) {
    auto* dialog = SampleDlg::create(scene, "人 物");
    auto* figure = dialog->put(FightingPlayer::create("9999", dialog), 20, 50);
    figure->playAction(ActionType_Ready);
    dialog->put(FighterFaceSprite::create("head/5000.jpg", "common/item_bk5.png"), 46, 72);
    dialog->put(ItemFrameSprite::create(), 62, 72);
    dialog->put(FaceNode::create(dialog, nullptr, /*face*/ 1), 76, 72);
    dialog->put(BattleRewardSprite::create("经验 +100", /*delay*/ 0.2f, Colour::green), 62, 52);
    auto* cut = SimpleProgressBar::create("retreat/progress_bg.png", "retreat/progress_bar.png");
    dialog->put(cut, 48, 38)->setProgress(0.6f);
    auto* stretched = SimpleProgressBar2::create("fighter/exp_frame.png", "", "fighter/exp_content.png",
                                                 /*unused*/ false, /*start*/ 0.02f, /*end*/ 0.98f, /*y*/ 0.5f);
    dialog->put(stretched, 79, 38)->setProgress(0.6f);
    auto* news = Marquee::create(500, 40, {0, 0, 0, 120});
    // Queued before startScroll, so that there is a line to scroll from the outset.
    news->addItem("恭喜少侠获得一件法宝", Colour::yellow);
    dialog->put(news, 62, 22)->startScroll();
}

void showNews(Node* scene) {
    // NewsDlg::create takes only the scene, so the notice goes into the shared model first. The
    // assignment replaces the whole earlier notice and outlasts the dialog.
    model().getAuthInfo().news = {
        .type = 1,
        .title = "更新公告",
        .content =
            "各位少侠：\n\n一、昆仑山脚新开一处集市，每日酉时开张，售完即止。\n二、洞府闭关的收益提高两成。\n"
            "三、修正了飞剑偶尔飞向主人的问题。\n四、中秋期间，每日首次登录可得月饼一枚，食之精力充沛。\n"
            "五、客栈招募的散仙现在会报上自己的师门。\n\n祝各位少侠早日得道！"};
    NewsDlg::create(scene);
}

// They register themselves with the widget stage.
const StageButton pages[] = {
    {"六个标签", [](Node* scene) { showTabs(scene, 6); }},
    {"七个标签", [](Node* scene) { showTabs(scene, 7); }},
    {"商城", [](Node* scene) { LuaPageDlg::create(scene, /*group*/ 1); }},
    {"商城特惠", [](Node* scene) { LuaPageDlg::create(scene, /*group*/ 1, /*tab*/ 12); }},
    {"集市", [](Node* scene) { LuaMarketDlg::create(scene); }},
    {"远航", [](Node* scene) { LuaVoyageDlg::create(scene); }},
    {"人物", showFigures},
    {"剧情", [](Node* scene) { NewbieStoryDlg::create(scene, /*storyId*/ 3); }},
    {"接引", [](Node* scene) { NewbieHelperDlg::create(scene); }},
    {"公告", showNews},
    {"招募提示", [](Node* scene) { LevelupRecruitDlg::create(scene); }},
};

}  // namespace
