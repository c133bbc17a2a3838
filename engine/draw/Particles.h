#pragma once
#include <memory>
#include <string>

#include "scene/Node.h"

// A burst or stream of small pictures, described by a file.
class Particles : public Node {
public:
    // Null when the file is missing or broken.
    static Particles* create(const std::string& name);
    ~Particles() override;

    int getCount() const;
    void update(float dt) override;
    void draw(Renderer& renderer) override;

private:
    struct Cloud;
    explicit Particles(std::unique_ptr<Cloud> cloud);

    std::unique_ptr<Cloud> cloud_;
};
