#include "UI/common/BattleRewardSprite.h"
#include "UI/common/Dialog.h"
#include "UI/common/DialogFrame.h"
#include "UI/common/FaceNode.h"
#include "UI/common/FighterFaceSprite.h"
#include "UI/common/FightingPlayer.h"
#include "UI/common/ItemFrameSprite.h"
#include "UI/common/LevelupRecruitDlg.h"
#include "UI/common/LuaMarketDlg.h"
#include "UI/common/LuaPageDlg.h"
#include "UI/common/LuaVoyageDlg.h"
#include "UI/common/Marquee.h"
#include "UI/common/NewbieHelperDlg.h"
#include "UI/common/NewbieStoryDlg.h"
#include "UI/common/NewsDlg.h"
#include "UI/common/ProgressBars.h"
#include "UI/common/TabListPage.h"
#include "UI/common/UIAdapter.h"
#include "app/stage/WidgetStage.h"
#include "base/Log.h"

namespace {

UIAdapter* ui() {
    return UIAdapter::sharedUIAdapter();
}

class PlainDlg : public Dialog {
public:
    static PlainDlg* create(Node* scene, const std::string& title) {
        auto* dialog = autoreleased(new PlainDlg(scene));
        DialogFrame::full(dialog, {.title = title});
        return dialog;
    }
    template <class T>
    T* put(T* node, float x, float y) {
        if (!node->getParent()) addChild(node, 1);
        ui()->setPosition(node, x, y);
        return node;
    }

private:
    explicit PlainDlg(Node* scene) : Dialog(scene, 98, -131) {}
};

// Seven tabs need the arrows, six do not.
void showTabs(Node* scene, int count) {
    std::map<int, std::string> titles;
    for (int key = 1; key <= count; ++key) titles[key] = format("标签%d", key);
    TabListPage::create(PlainDlg::create(scene, ""), nullptr, titles, 1);
}

void showFigures(Node* scene) {
    auto* dialog = PlainDlg::create(scene, "人 物");
    auto* figure = dialog->put(FightingPlayer::create("9999", dialog), 20, 50);
    figure->playAction(ActionType_Ready);
    dialog->put(FaceNode::create(dialog, nullptr, 1), 36, 75);
    dialog->put(FighterFaceSprite::create("head/5000.jpg", "common/item_bk5.png"), 50, 75);
    dialog->put(ItemFrameSprite::create(), 64, 75);
    dialog->put(BattleRewardSprite::create("经验 +100", 0.2f, Colour::green), 80, 75);
    auto* exp = SimpleProgressBar::create("fighter/exp_frame.png", "fighter/exp_content.png");
    dialog->put(exp, 60, 50)->setProgress(0.6f);
    auto* news = Marquee::create(500, 40, {0, 0, 0, 120});
    news->addItem("恭喜少侠获得一件法宝", Colour::yellow);
    dialog->put(news, 60, 25)->startScroll();
}

const StageButton pages[] = {
    {"六个标签", [](Node* scene) { showTabs(scene, 6); }},
    {"七个标签", [](Node* scene) { showTabs(scene, 7); }},
    {"商城", [](Node* scene) { LuaPageDlg::create(scene, 1); }},
    {"商城特惠", [](Node* scene) { LuaPageDlg::create(scene, 1, 12); }},
    {"集市", [](Node* scene) { LuaMarketDlg::create(scene); }},
    {"远航", [](Node* scene) { LuaVoyageDlg::create(scene); }},
    {"人物", showFigures},
    {"剧情", [](Node* scene) { NewbieStoryDlg::create(scene, 3); }},
    {"接引", [](Node* scene) { NewbieHelperDlg::create(scene); }},
    {"公告", [](Node* scene) { NewsDlg::create(scene); }},
    {"招募提示", [](Node* scene) { LevelupRecruitDlg::create(scene); }},
};

}  // namespace
