#pragma once
#include <cstdint>
#include <map>

#include "UI/Scene/SwordPlayer.h"
#include "UI/common/base/GameScene.h"
#include "UI/panels/MapDelegates.h"

class Sprite;
struct SwordPlayerInfo;

// A map on which players see each other fly about. The map follows the own avatar; a tap sends it there; the others
// appear one a second.
class AvatarMapScene : public GameScene, public SwordPlayerDelegate, public QuitPanelDelegate {
public:
    void update(float dt) override;
    bool onTouchBegan(Touch& touch) override;
    void onTouchEnded(Touch& touch) override;
    void onEnter() override;
    void onExit() override;

    void onSwordPlayerSetBackground() override { processBk(); }
    void onSwordPlayerSendPosition() override;

protected:
    // At most so many others are shown.
    AvatarMapScene(SceneType type, int limit) : GameScene(type), limit_(limit) {}

    // Who is in the room, as the server tells.
    virtual const std::map<std::uint64_t, SwordPlayerInfo>& getPlayers() const = 0;
    virtual void report(int x, int y) = 0;
    virtual bool takesTaps() const { return true; }
    // Every frame.
    virtual void processMap(float dt);

    void addMap(const char* picture);
    void addOwnAvatar(const SwordPlayerInfo& player, int x, int y);
    // To a point of the map, held off its edges.
    void flyTo(Point place);
    void sendPositionNow(int x, int y);
    // The avatar's place in percents of the map.
    void getOwnPlace(int& x, int& y) const;
    void removePlayer(std::uint64_t id);
    void movePlayer(std::uint64_t id, bool turnAtEnd = false);
    // Scrolls the map so that the own avatar is in the middle, unless he is so near to it already.
    void processBk(float tolerance = 0);
    void processSendMove(float dt);
    void processPlayerEnter(float dt);

    RefPtr<Sprite> map_;
    RefPtr<SwordPlayer> own_;

private:
    std::map<std::uint64_t, RefPtr<SwordPlayer>> shown_;
    int limit_;
    float spawnClock_ = 0, moveClock_ = 0;
    bool hasMoved_ = false, tapping_ = false;
    int movedToX_ = 0, movedToY_ = 0;
};
