#pragma once
#include <functional>
#include <string>

#include "UI/common/base/GameScene.h"

// Shows the widgets and dialogs one by one, with a button for each.
class WidgetStage : public GameScene {
public:
    // Makes it the current scene. Tours do so with the step "widgets".
    static void show();

    WidgetStage() : GameScene(SceneType_None) {}
    void init() override;
};

// A button on it, from a file of its own:
//   static const StageButton shop("商店", [](Node* scene) { openers::shopDlg(scene); });
struct StageButton {
    StageButton(const std::string& text, std::function<void(Node* scene)> press);
};
