#pragma once
#include "draw/Sprite.h"

class FlyingPlayerDelegate {
public:
    virtual void onFlyingPlayerEnded(int buildingId) = 0;
    // The destination lies behind the port where the avatar stands now.
    virtual void onFlyingPlayerToCity(int cityId) = 0;

protected:
    ~FlyingPlayerDelegate() = default;
};

// The player's avatar over a city. Its destination is City.toLoc, so that the flight goes on in the next city.
class FlyingPlayer : public Sprite {
public:
    // By the number of his figure, see FlyFrames.h.
    static FlyingPlayer* create(Node* parent, FlyingPlayerDelegate* delegate, int flyId);

    // Ignored while the avatar is under way, and for buildings that no city has.
    void flyTo(int buildingId);
    bool getIsFlying() const;
    int getBuidlingID() const { return building_; }
    void update(float) override { doMovePlayer(); }

private:
    void init();
    void doMovePlayer();
    void onFlyEndded();
    Point placeOf(int buildingId) const;

    WeakPtr<FlyingPlayerDelegate> delegate_;
    int flyId_ = 0, city_ = 0;
    int building_ = 0;
    int hopTarget_ = 0;  // 0 when not moving
};
