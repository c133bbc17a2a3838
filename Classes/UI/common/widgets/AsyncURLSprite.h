#pragma once
#include <string>

#include "core/EventManager.h"
#include "scene/Layer.h"

class Sprite;

// A picture of the resources that is downloaded when the device does not have it. The picture is centred on the layer's
// own origin.
class AsyncURLSprite : public Layer, public EventHandler {
public:
    // Takes the picture's size, or stretches the picture to a size.
    static AsyncURLSprite* create(const std::string& picture);
    static AsyncURLSprite* createWithSize(const std::string& picture, Size size);

    bool hasPicture() const { return picture_; }
    // Those of the picture: 0 and without effect until it is there.
    void setOpacity(int opacity) override;
    int getOpacity() const;
    void onEventFired(EventType type, IPair* payload) override;

private:
    AsyncURLSprite(const std::string& name, bool fits);
    void load();
    bool tryPicture();

    std::string name_;
    RefPtr<Sprite> picture_;
    bool fits_;
};
