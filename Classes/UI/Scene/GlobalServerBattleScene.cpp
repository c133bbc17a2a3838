/*
 * Shows the tournament that GSBData describes, with one panel at a time in the middle. init builds
 * the fixed buttons and asks for the state; the first panel appears when a common_info message
 * arrives and showPhase picks the one for the current phase. A stage button goes through
 * chooseStage, which refuses stages that have not opened, while the buttons for champion, rules
 * and awards change the middle panel directly. Messages also go on to the open panel.
 */
#include "UI/common/base/GameScene.h"
#include "UI/tournament/GSBracketPanel.h"
#include "UI/tournament/GSChampionPanel.h"
#include "UI/tournament/GSFinalsPanel.h"
#include "UI/tournament/GSReportPanel.h"
#include "UI/tournament/GSSignupPanel.h"
#include "UI/tournament/GSTextPanel.h"
#include "UI/tournament/TournamentRequests.h"
#include "base/Log.h"
#include "core/CommonUI.h"
#include "scene/Stage.h"

namespace {

int phase() {
    return GSBData::getInstance()->m_state1;
}

// Each stage lies 7.5 below the one before it: number 2 gives 77.3 - 15 = 62.3. Buttons and
// markers both use this, so they stay aligned.
Point placeOfStage(int stage) {
    return {29.5f, 77.3f - 7.5f * float(stage)};
}

GSPanelBase* createPanel(Node* parent, GSPanelID id) {
    switch (id) {
        case GSPanel_Signup:
            return GSSignupPanel::create(parent);
        case GSPanel_Group:
        case GSPanel_32:
            return GSReportPanel::create(parent, id);
        case GSPanel_8:
        case GSPanel_4:
        case GSPanel_Semi:
            return GSBracketPanel::create(parent, id);
        case GSPanel_Finals:
            return GSFinalsPanel::create(parent);
        case GSPanel_Champion:
            return GSChampionPanel::create(parent);
        case GSPanel_Rule:
        case GSPanel_Award:
        case GSPanel_Closed:
            return GSTextPanel::create(parent, id);
        default:
            return nullptr;
    }
}

// Centred on its origin. The digits are single pictures, each as wide as it likes.
Node* createArtNumByInt(int number) {
    Node* row = Node::create();
    float width = 0;
    // For 12 the pictures of 1 and 2 are set side by side; width is at once the left edge of the
    // next digit and, at the end, the width of the whole row.
    for (char digit : std::to_string(number)) {
        Sprite* picture = Sprite::create(format("gsb/num%c.png", digit));
        row->addChild(picture);
        picture->setAnchor({0, 0.5f});
        picture->setPositionX(width);
        width += picture->getContentSize().width;
    }
    row->setContentSize({width, 0});
    row->setAnchor({0.5f, 0});
    return row;
}

// The cross-server tournament: its stages on the left, and one panel in the middle.
class GlobalServerBattleScene : public GameScene {
public:
    GlobalServerBattleScene() : GameScene(SceneType_GlobalServerBattle) {}

    void init() override {
        setContentSize(Stage::get().getSize());
        background_ = putPicture(this, "arena/background.jpg", {50, 50});
        putPicture(background_, "gsb/bk.png", {50, 8.59f})->setAnchor({0.5f, 0});
        title_ = putPicture(background_, "gsb/title.png", {40.5f, 85.9f});
        title_->setAnchor({0, 0.5f});
        markers_ = put(background_, Node::create(), {0, 0});
        // As large as the background, so that a place from placeOfStage falls on the same spot in
        // either node.
        markers_->setContentSize(background_->getContentSize());

        // No touch list: the buttons hear what no panel has swallowed.
        for (int stage = GSPanel_Signup; stage <= GSPanel_Finals; ++stage) {
            // The number is captured by value, so each button keeps its own stage after the loop
            // has moved on.
            const Press choose(this, [=, this] { chooseStage(GSPanelID(stage)); });
            put(background_, SpriteButton::buttonWithSingleFile(choose, format("gsb/week%d.png", stage)),
                placeOfStage(stage), 10);
        }
        addButton("冠军崇拜", shows(GSPanel_Champion), {29.5f, 23.3f});
        addButton("同步元神", tournament::requestSyncSoul, {29.5f, 15.8f});
        addButton("规则", shows(GSPanel_Rule), {43, 14.2f});
        addButton("奖励", shows(GSPanel_Award), {57.5f, 14.2f});
        addButton("离开", [] { CommonUI::sharedCommonUI()->enterScene(SceneType_Home); }, {72, 14.2f});

        registerEvent(EventType_GlobalServerBattle);
        tournament::requestState();
    }

    void onEventFired(EventType event, IPair* payload) override {
        const std::string type = payload->getString("type");
        // Here the state is merely asked for; the view changes with the next common_info.
        if (type == "gsb_push_automatch2") tournament::requestState();  // the tournament has moved on
        if (type == "common_info") showPhase();
        if (type == "sync_god_op")
            noticeResult(payload->getInt("result"), {"同步元神成功", "同步元神失败", "同步元神冷却中"});
        // Comes last, so that a panel which showPhase has just made gets this same message as
        // well.
        if (panel_) panel_->onEventFired(event, payload);
    }

private:
    void addButton(const char* text, Press press, Point place) {
        put(background_, ui().createCommonButton(text, std::move(press)), place);
    }

    // Leaves the markers on the left as they are, unlike showStage.
    Press shows(GSPanelID id) {
        return {this, [=, this] { createMiddlePanel(id); }};
    }

    void showPhase() {
        showStage(tournament::panelOfPhase(phase()));
        // Made once; later common_info messages leave the number as it stands.
        if (!edition_) edition_ = put(title_, createArtNumByInt(GSBData::getInstance()->tournamentNo), {13.7f, 50});
    }

    void chooseStage(GSPanelID stage) {
        if (stage > tournament::lastOpenStage(phase())) return notice("该阶段尚未开始");
        showStage(stage);
    }

    void showStage(GSPanelID shown) {
        createMiddlePanel(shown);
        // Built anew, since both the shown stage and the last open one may have changed. With
        // three stages open and the second shown, the second gets state1 and the other two state2.
        markers_->removeAllChildren();
        for (int stage = GSPanel_Signup; stage <= tournament::lastOpenStage(phase()); ++stage)
            putPicture(markers_, stage == shown ? "gsb/left_btn_state1.png" : "gsb/left_btn_state2.png",
                       placeOfStage(stage));
    }

    void createMiddlePanel(GSPanelID id) {
        background_->removeChild(panel_);
        // Set before the panel is created, so that its id is already in the data while it builds
        // itself.
        GSBData::getInstance()->currentPanel = id;
        panel_ = createPanel(background_, id);
        ui().setPosition(panel_, 37.5f, 18.6f);
    }

    RefPtr<Node> background_, title_, markers_, edition_;
    RefPtr<GSPanelBase> panel_;
};
const SceneEntry<GlobalServerBattleScene> entry(SceneType_GlobalServerBattle);

}  // namespace
