#pragma once

// What the scenes of the maps do for the panels on them, so that neither includes the other.

// The player has tapped the map beside everything.
class HomeSpacePanelDelegate {
public:
    virtual void onHomeSpacePanelClick() = 0;

protected:
    ~HomeSpacePanelDelegate() = default;
};

class QuitPanelDelegate {
public:
    virtual void onQuitPanelClick() = 0;

protected:
    ~QuitPanelDelegate() = default;
};

// The places of the clan land.
enum BuildingType : int {
    BuildingType_Stone = 10,   // the dragon-soul stone
    BuildingType_Array = 99,   // the gathering array
    BuildingType_Seat = 100,   // the first of its six seats
    BuildingType_Award = 106,  // where its rewards are taken
    BuildingType_Merchant = 200,
    BuildingType_Exit = 201,
    BuildingType_Anywhere = 202,  // no building: a random spot, for a stroll
};

class LandInfoNodeDelegate {
public:
    // Sends the player's figure there.
    virtual void onMoveToBuilding(BuildingType type) = 0;

protected:
    ~LandInfoNodeDelegate() = default;
};

// A scene that shows while the player is being led somewhere.
class AutoMoveMarker {
public:
    virtual void playAutoMove() = 0;

protected:
    ~AutoMoveMarker() = default;
};
