#pragma once
#include <map>

#include "UI/Scene/BuildingNode.h"
#include "UI/Scene/FlyingPlayer.h"
#include "UI/common/base/GameScene.h"
#include "UI/panels/MapDelegates.h"

class NPCPanel;

// The city the player is in: its buildings, his avatar and the panels around them. Another city is another scene.
class HomeScene : public GameScene,
                  public BuildingNodeDelegate,
                  public FlyingPlayerDelegate,
                  public HomeSpacePanelDelegate,
                  public AutoMoveMarker {
public:
    HomeScene();
    ~HomeScene() override;
    void init() override;
    void onEventFired(EventType type, IPair* payload) override;

    void onBuildingNodeClick(int buildingId) override;
    void onFlyingPlayerLeave();
    void onFlyingPlayerEnded(int buildingId) override;
    void onFlyingPlayerToCity(int cityId) override;
    void onHomeSpacePanelClick() override;
    // Opens the panel of the current building when somebody in it has a task to hand in or to give.
    void DecideBuildPanel();

    // Over the map while the avatar follows a task.
    void playAutoMove() override;
    void holdAutoMove();
    void repealAutoMove();

private:
    // By which the scene finds what it has opened.
    enum ChildTag { BuildPanelTag = 0, NpcPanelTag = 1, AutoMoveTag = 2, ClanTag = 3 };

    void initRedPointData();
    void initPanels();
    void showStartUpDialog();
    void showScriptPage();
    void showWorldBossPanel();
    void initBuildings();
    void refreshBuildings();
    // Lets a panel rise into its place.
    void slideIn(Node* panel, int tag);
    void openBuildPanel(int buildingId);
    // Opens the activity centre when it has not been shown for eight hours.
    void showActivitiesWhenDue();

    // After a tap, or for a task. Acts at once when the player is there already; answers whether a journey begins.
    bool goTo(int buildingId);
    void onCopyArrival();
    void onLevelup();
    void onNewbieTouch(int step);
    void onFormationState();
    void onClanWar(const IPair& payload);
    void onArrivalAtNpcs(int buildingId);
    void onTalkBegins();
    NPCPanel* findTalk() const;
    void onArrivalAtClanHall();

    std::map<int, RefPtr<BuildingNode>> buildings_;
    RefPtr<Sprite> background_;
    RefPtr<FlyingPlayer> avatar_;
    int city_ = 0;
    int building_ = 0;  // last chosen or reached
};
