/*
 * Shows one floor of a dungeon and keeps it in step with the current run in the model. floorId_
 * and target_ hold what is on the screen; at each update followServer compares them with the run,
 * then builds the new floor or removes the beaten target and lights the next. A click on a target
 * only requests a fight, and the screen waits for the update. The way home leads through a reset,
 * the end of the dungeon or an early exit for certain tasks.
 */
#include <map>

#include "UI/common/base/GameScene.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/FightingPlayer.h"
#include "UI/copy/CopyRequests.h"
#include "UI/panels/ChatPanel.h"
#include "UI/panels/CopyPanel.h"
#include "UI/panels/FlexMenuPanel.h"
#include "UI/panels/TargetPanel.h"
#include "config/ConfigManager.h"
#include "config/CopyConfig.h"
#include "core/CommonUI.h"
#include "draw/Sprite.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Copy.h"

namespace {

CurrentCopyInfo& run() {
    return model().getCurrentCopyInfo();
}

// A dungeon: one floor at a time, with those who are still to be beaten. The first of them is the target.
class CopyScene : public GameScene {
public:
    CopyScene() : GameScene(SceneType_Copy) {
        for (EventType type : {EventType_CopyUpdate, EventType_CopyALLPass, EventType_CopyReset}) registerEvent(type);
    }

    void init() override {
        // Zeros stand for a run not yet begun and become the first floor and target. This is
        // written into the model, before showFloor reads it.
        if (!run().floorId) run().floorId = 1;
        if (!run().npcId) run().npcId = 1;
        dungeon_ = tables().getCopyConfig()->GetCopyInfoById(run().copyId);
        showFloor();
        CopyPanel::create(this);
        FlexMenuPanel::create(this);
        ChatPanel::create(this);
    }

    void onEventFired(EventType type, IPair*) override {
        if (type == EventType_CopyUpdate) followServer();
        if (type == EventType_CopyReset) CommonUI::sharedCommonUI()->enterScene(SceneType_Home);
        if (type == EventType_CopyALLPass) goHomeWithBattle();
    }

private:
    // The last fight shows over the city.
    static void goHomeWithBattle() {
        CommonUI::sharedCommonUI()->enterScene(SceneType_Home);
        GameLogic::sharedGameLogic()->processBattle(/*queueWhenOpen*/ false);
    }

    void showFloor() {
        floorId_ = run().floorId;
        target_ = run().npcId;
        // The panels hang on the old map, so the references to them go along with it.
        targets_.clear();
        if (map_) removeChild(map_);

        const FloorInfo floor = dungeon_.floors[floorId_];
        map_ = Sprite::tryCreate("copy/" + floor.map + ".jpg");
        // A floor without a picture of its own still needs a map to carry its targets.
        if (!map_) map_ = Sprite::create("copy/1_1.jpg");
        addChild(map_, 0, 0);
        ui().setPosition(map_, 50, 50);

        int z = 999;
        // Starts at the current target, so those before it do not come back. Each one after it
        // lies a step lower: 999, 998, 997. If the target is not on the floor, no panel is made.
        for (auto npc = floor.npcs.find(target_); npc != floor.npcs.end(); ++npc, --z) addTarget(npc->second, z);
        activateTarget();
    }

    void addTarget(const NpcItemInfo& npc, int z) {
        auto* panel = TargetPanel::create(map_, {this, &CopyScene::onTargetClicked});
        panel->positionMode = TargetPanel::BottomLeft;
        panel->setZ(z);
        auto* figure = FightingPlayer::create(npc.imgID, panel);
        figure->playAction(ActionType_Ready);
        panel->setFightingPlayer(figure, npc.imgID);
        // Off until activateTarget picks the one whose turn it is.
        panel->SetOnVisible(false);
        panel->setPosition(npc.posValues[0], npc.posValues[1]);
        ui().setPosition(figure, 50, 50);
        // activateTarget and followServer look the panel up by the run's npcId, so the key has to
        // be the same number.
        targets_[npc.id] = panel;
    }

    void activateTarget() {
        if (const auto panel = targets_.find(target_); panel != targets_.end()) panel->second->SetOnVisible(true);
    }

    void onTargetClicked() { dungeon::requestFight(run().copyId); }

    void followServer() {
        // The floor is compared first, because on another floor the target's number names somebody
        // else, and showFloor reads both anew.
        if (run().floorId != floorId_) {
            return endsTutorial() ? goHomeWithBattle() : showFloor();
        }
        if (run().npcId == target_) return;
        if (const auto beaten = targets_.find(target_); beaten != targets_.end()) {
            map_->removeChild(beaten->second);
            targets_.erase(beaten);
        }
        target_ = run().npcId;
        activateTarget();
    }

    // Some tasks want no more than the first floors.
    static bool endsTutorial() {
        constexpr struct {
            int copy, task, newFloor;
        } exits[] = {{1, 49, 2}, {1, 120, 3}, {2, 37, 2}, {2, 83, 3}, {2, 122, 4}};
        const int task = model().getCurrentTaskId();
        // All three numbers have to match: in dungeon 1 with task 49, reaching floor 2 leads home,
        // while with task 120 floor 2 is shown as usual and floor 3 leads home.
        for (const auto& exit : exits)
            if (exit.copy == run().copyId && exit.task == task && exit.newFloor == run().floorId) return true;
        return false;
    }

    CopyInfo dungeon_;
    RefPtr<Sprite> map_;
    int floorId_ = 0, target_ = 0;
    std::map<int, RefPtr<TargetPanel>> targets_;
};

const SceneEntry<CopyScene> entry(SceneType_Copy);

}  // namespace
