#pragma once
#include <functional>
#include <string>

#include "UI/common/base/GameScene.h"
#include "draw/Label.h"

class Sprite;
class StrokeLabel;

// The look of the scenes before the login: a background with a line of text on it and the client's version in the
// corner.
class StartupScene : public GameScene {
protected:
    using GameScene::GameScene;

    struct Look {
        std::string text = " ";
        Align align = Align::Centre;
        float width = 480, textX = 58;
        // Wide screens get a larger background.
        bool fitsScreen = false;
    };
    void buildLook(const Look& look);
    // One more line, at the lower left, for the file under way.
    void addFileLine();

    // Shows the text, as it is then, followed by one to five dots, one more each time.
    void showDots(std::function<std::string()> text);
    // "12.5M of 80M"
    void showProgress(int done, int total);
    void showStatus(const std::string& text);
    void showFile(const std::string& text);

    // Held, like what else these scenes work with later, since a script may remove any scene's children.
    RefPtr<Sprite> background_;

private:
    RefPtr<Label> status_;
    RefPtr<StrokeLabel> fileLine_;
    int dots_ = 0;
};
