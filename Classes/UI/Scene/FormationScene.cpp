/*
 * Shows one formation map and lets the player fight its flags. init sets a marker for each flag
 * that still stands and has a row in the config table; a waiting one stays hidden, another becomes
 * the current flag. A tap asks for a fight over current_. The update event then shows the next
 * marker or removes that of a fallen flag, and the all-pass event leads home, where the battle is
 * processed.
 */
#include <map>

#include "UI/common/base/GameScene.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/copy/CopyRequests.h"
#include "UI/panels/ChatPanel.h"
#include "UI/panels/FlexMenuPanel.h"
#include "UI/panels/FormationPanel.h"
#include "UI/panels/TargetPanel.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/FormMapConfig.h"
#include "core/CommonUI.h"
#include "draw/Sprite.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Copy.h"

namespace {

const FormationInfo& formationMap() {
    return model().getFormationInfo();
}

// A map with guarded flags, which are fought for one after the other.
class FormationScene : public GameScene {
public:
    FormationScene() : GameScene(SceneType_Formation) {}

    void init() override {
        registerEvent(EventType_FormationUpdate);
        registerEvent(EventType_FormationAllPass);
        map_ = Sprite::tryCreate(format("formMap/fmap%d.jpg", formationMap().formationID));
        // If no picture loads for this number, say formMap/fmap7.jpg, the first map's picture
        // takes its place, so that the markers below have a parent.
        if (!map_) map_ = Sprite::create("formMap/fmap1.jpg");
        addChild(map_, /*z*/ 0, /*tag*/ 0);
        ui().setPosition(map_, 50, 50);

        const FormMapInfo table = tables().getFormMapConfig()->GetFormMapInfById(formationMap().formationID);
        for (const FormationFlagInfo& flag : formationMap().FlagInfos) {
            const auto row = table.flags.find(flag.flag);
            if (flag.num != Gone && row != table.flags.end()) addMarker(row->second, flag);
        }
        FormationPanel::create(this);
        FlexMenuPanel::create(this);
        ChatPanel::create(this);
    }

    void onEventFired(EventType type, IPair*) override {
        if (type == EventType_FormationAllPass) {
            // The last fight shows over the city.
            CommonUI::sharedCommonUI()->enterScene(SceneType_Home);
            GameLogic::sharedGameLogic()->processBattle(/*queueWhenOpen*/ false);
        } else if (type == EventType_FormationUpdate) {
            updateFlag(formationMap().flag, formationMap().num);
        }
    }

private:
    // Of a flag. Every other number is one that can be attacked.
    enum State { Gone = 0, Waiting = 255 };

    void addMarker(const FormFlagInfo& row, const FormationFlagInfo& flag) {
        auto* marker = TargetPanel::create(map_, {this, &FormationScene::onTargetClicked});
        marker->positionMode = TargetPanel::BottomMiddle;
        Sprite* picture = Sprite::create("formMap/" + row.imgName + ".png");
        picture->setScale(row.scale);
        marker->setSprite(picture);
        marker->setPosition(row.posValues[0], row.posValues[1]);
        ui().setPosition(picture, 50, 50);
        // Has to come before activate, which looks the marker up in this map.
        markers_[flag.flag] = marker;
        // A waiting marker is built all the same, so that updateFlag can find it later and merely
        // has to make it visible.
        if (flag.num == Waiting)
            marker->SetOnVisible(false);
        else
            activate(flag.flag);
    }

    void activate(int flag) {
        current_ = flag;
        // The key must already be there, as operator[] would otherwise add an empty pointer and
        // the call would go through it. addMarker stores the marker first, and updateFlag looks it
        // up.
        markers_[flag]->SetOnVisible(true);
    }

    void updateFlag(int flag, int state) {
        const auto marker = markers_.find(flag);
        // Flags without a marker, gone since init or missing in the table, are passed over here.
        if (marker == markers_.end() || state == Waiting) return;
        if (state != Gone) return activate(flag);
        map_->removeChild(marker->second);
        markers_.erase(marker);
    }

    void onTargetClicked() { dungeon::requestFlagFight(formationMap().formationID, current_); }

    RefPtr<Sprite> map_;
    int current_ = 0;
    std::map<int, RefPtr<TargetPanel>> markers_;
};

const SceneEntry<FormationScene> entry(SceneType_Formation);

}  // namespace
