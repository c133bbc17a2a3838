/*
 * Declares the clan land scene, which is both the map with its avatars and the delegate to which
 * buildings and panels hand their targets. The building to go on to is remembered from the click
 * until the flight to the exit has ended.
 */
#pragma once
#include <array>

#include "UI/Scene/AvatarMapScene.h"
#include "UI/Scene/LandNodes.h"

// The land of the player's clan.
class LandScene : public AvatarMapScene, public LandBuildingDelegate, public LandInfoNodeDelegate {
public:
    LandScene();
    void init() override;
    void onEventFired(EventType type, IPair* payload) override;
    void onExit() override;

    void onSwordPlayerFlyEnded(int destination) override;
    void onMoveToBuilding(BuildingType type, int x, int y) override;
    void onMoveToBuilding(BuildingType type) override;
    void onQuitPanelClick() override;
    // Leaves the land and goes on to that building of the city.
    void onQuitPanelClickByTrack(int buildingId) override;

protected:
    const std::map<std::uint64_t, SwordPlayerInfo>& getPlayers() const override;
    void report(int x, int y) override;

private:
    static constexpr int noTrack = -1;

    LandBuildingNode* addBuilding(BuildingType type, Point place);
    void addMerchant();
    void refreshArray();
    static bool isOccupyPos();
    void askForSeat(int seat);
    // Static, like its sibling for gold, so the question's callback needs to capture just the seat
    // number.
    static void guard(int seat);
    static void guardAnother(int seat);
    void leave();

    // Indexed by seat number, 0 to 5, and filled in init().
    std::array<RefPtr<LandBuildingNode>, 6> seats_;
    RefPtr<LandBuildingNode> stone_;
    RefPtr<LandBuildingNode> array_;
    RefPtr<LandBuildingNode> award_;
    // Null while the merchant is away.
    RefPtr<LandBuildingNode> merchant_;
    int track_ = noTrack;
};
