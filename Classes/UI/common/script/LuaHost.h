#pragma once
#include <string>

#include "UI/common/widgets/EditBox2.h"
#include "UI/common/widgets/SpriteButton.h"
#include "core/Pair.h"

class Layer;
class Node;
class TouchHost;

// What the containers of script screens share: the module they belong to, its arguments, its subscriptions and timers,
// and its way into the touch list. These end when the container leaves, unless another live one has the same module.
class LuaHost : public EditBox2Delegate {
public:
    LuaHost();
    ~LuaHost() override;

    void registerSocket(int messageId);
    void registerEvent(int eventType);

    void addBtnToTouchList(SpriteButton* button);
    void addLayerToTouchList(Layer* layer);
    void removeBtnFromTouchList(SpriteButton* button);
    void removeLayerFromTouchList(Layer* layer);

    void setArgString(const std::string& key, const std::string& text) { arguments_.set(key, text); }
    void setArgInt(const std::string& key, int value) { arguments_.set(key, value); }
    std::string getArgString(const std::string& key) const { return arguments_.getString(key); }
    int getArgInt(const std::string& key) const { return arguments_.getInt(key); }

    // Takes part in the box's life without doing anything; scripts read the box themselves.
    void setEditBox2Delegate(EditBox2* box);

    // For a dialog or scene whose only way out is the script's to build. When the module's init is missing or fails, it
    // gets a close button in the window's corner, which closes the dialog or leads home from the scene.
    void ensureWayOut(Node* screen) const;

protected:
    void setModule(const std::string& module) { module_ = module; }
    // Runs the file and records the module as a screen's. False when a name is missing.
    bool loadModule(const char* file, const char* module);
    // "module:function", empty without a module.
    std::string functionName(const char* function) const;
    // Hands the container to the module's init, under the name of its type.
    void callInit(Ref* container, const char* type);
    // From the container's onExit. What the module asks for afterwards is refused.
    void leaveModule();

private:
    // Null for a scene, which has no touch list.
    TouchHost* touchHost();

    bool hasLeft_ = false, isBuilt_ = false;
    std::string module_;
    Pair arguments_;
};
