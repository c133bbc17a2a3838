#pragma once
#include <string>
#include <type_traits>

#include "core/EventManager.h"
#include "core/Pair.h"
#include "core/SceneType.h"
#include "scene/Layer.h"

class Scene;

// What the switch of scenes needs of one: a layer that fills the window, in an engine scene of its own, on the
// real-time clock. Its update drives everything that works on each frame.
class SceneBase : public Layer, public EventHandler {
public:
    explicit SceneBase(SceneType type);

    // Builds the scene. The old scene is still the current one.
    virtual void init() = 0;
    void onEventFired(EventType, IPair*) override {}
    // Those that override this call it from theirs.
    void update(float dt) override;

    // A short animation over the whole screen: "levelup", "taskaccept", "taskdone".
    virtual void playCommonAction(const std::string&) {}
    // The clan land asks the player before it lets him go to a building elsewhere.
    virtual void onQuitPanelClickByTrack(int) {}

    // The engine scene; it owns this layer.
    Scene* getScene() const;
    SceneType getSceneType() const { return type_; }

private:
    SceneType type_;
};

// Scenes register themselves by number:
//   static const SceneEntry<HomeScene> entry(SceneType_Home);
// The constructor may take the Pair handed to the switch, or nothing.
namespace scenes {
using Make = SceneBase* (*)(const Pair&);
void add(SceneType type, Make make);
// Null for a number without a scene. The scene is autoreleased and not yet initialised.
SceneBase* make(SceneType type, const Pair& arguments);
}  // namespace scenes

template <class T>
struct SceneEntry {
    explicit SceneEntry(SceneType type) {
        scenes::add(type, [](const Pair& arguments) -> SceneBase* {
            if constexpr (std::is_constructible_v<T, const Pair&>)
                return new T(arguments);
            else
                return new T();
        });
    }
};
