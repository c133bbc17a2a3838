#pragma once
#include <string>

#include "core/SceneBase.h"
#include "core/Slot.h"
#include "input/Keys.h"

struct ShowLoveEntry;

// The base of every scene.
class GameScene : public SceneBase, public KeyDelegate {
public:
    explicit GameScene(SceneType type);

    // "levelup", "taskaccept" or "taskdone", once.
    void playCommonAction(const std::string& name) override;
    void playLoveFx(const ShowLoveEntry& entry);
    void playRoseFx(const std::string& text);
    void playQiXiFx(const std::string& text);

    // Where a node that is larger than the window may go so that the window stays covered; a smaller one is centred.
    // The flags centre it on that axis in any case. The node is anchored at its centre.
    Point getInScenePoint(Node* node, Point wanted, bool centreX = false, bool centreY = false) const;
    void makesureInScene(Node* node, Point wanted, bool centreX = false, bool centreY = false);

    void onKeyBack() override;
    void onEnter() override;
    void onExit() override;

private:
    void playBanner(Slot<Node*(const std::string&, bool)>& effect, const std::string& text, int tag);
};
