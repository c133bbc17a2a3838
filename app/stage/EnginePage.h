#pragma once
#include "input/ScrollView.h"
#include "scene/Scene.h"

class TextField;

// Shows what the engine can do, on one page.
class EnginePage : public Scene {
public:
    static EnginePage* create();
};
