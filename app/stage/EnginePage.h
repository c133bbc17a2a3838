#pragma once
#include "draw/Label.h"
#include "scene/Scene.h"

// Shows on one page what the engine can do. Tours get there with the step "engine".
class EnginePage : public Scene {
public:
    static EnginePage* create();

private:
    void addPictures();
    void addList();
    void addField();
    void addButtons();
    void askScript();
    void say(const std::string& text);
    Label* addText(const std::string& text, float size, Point at, Colour colour = Colour::white);

    Label *said_ = nullptr, *script_ = nullptr;
};
