#pragma once
#include <list>
#include <string>

#include "UI/Scene/FlyFrames.h"
#include "scene/Node.h"

class Sprite;
class StrokeLabel;

class SwordPlayerDelegate {
public:
    virtual void onSwordPlayerSetBackground() = 0;
    virtual void onSwordPlayerSendPosition() = 0;
    virtual void onSwordPlayerFlyEnded(int destination) = 0;

protected:
    ~SwordPlayerDelegate() = default;
};

// What the end of a flight brings.
struct FlightEnd {
    bool turn = false;      // look left again
    bool recentre = false;  // the map follows
    bool report = false;    // the server learns the place
};

// A player over one of the maps where players see each other. Places are whole percents of the map.
class SwordPlayer : public Node {
public:
    // Takes what the server tells of a player; the clan is not shown. Only the own avatar has a delegate.
    static SwordPlayer* create(Node* parent, int model, const std::string& name, const std::string& clan, int x, int y,
                               SwordPlayerDelegate* delegate);

    // Behind the flights that are under way.
    void flyTo(int x, int y, FlightEnd end = {});
    void stopFly();
    bool getIsFlying() const { return flying_; }
    // Told to the delegate at the end of the last flight, unless it is 0.
    void setDest(int destination) { destination_ = destination; }
    // The server has put him back to the start, to which he flies now.
    void setIsPutBack() { putBack_ = true; }
    bool isPutBack() const { return putBack_; }
    void setDirection(int heading);

private:
    struct Flight {
        int x, y;
        FlightEnd end;
    };

    void init(const std::string& name, int x, int y);
    void setNamePosition();
    void onFlyEnded();

    WeakPtr<SwordPlayerDelegate> delegate_;
    int model_ = 0, heading_ = flyFrames::LeftUp, destination_ = 0;
    bool flying_ = false, putBack_ = false;
    std::list<Flight> flights_;
    Sprite* sprite_ = nullptr;
    StrokeLabel* name_ = nullptr;
};
