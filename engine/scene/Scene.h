#pragma once
#include "scene/Node.h"

// The root of what is on the stage.
class Scene : public Node {
public:
    Scene();
    static Scene* create();
};
