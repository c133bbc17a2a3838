#pragma once
#include "UI/common/widgets/TextButton.h"
#include "core/EventManager.h"

class AsyncURLSprite;

// A button that shows a picture which may still have to be downloaded, and takes its size once it is there.
class AsyncImageButton : public TextButton, public EventHandler {
public:
    static AsyncImageButton* create(const std::string& picture, Press press);
    static AsyncImageButton* createWithSize(const std::string& picture, Press press, Size size);
    static AsyncImageButton* createByLua(const char* picture, const char* handler);
    static AsyncImageButton* createWithSizeByLua(const char* picture, const char* handler, Size size);

    void onEventFired(EventType type, IPair* payload) override;

private:
    AsyncImageButton(const std::string& picture, Press press, const Size* size);
    void takePicture();

    RefPtr<AsyncURLSprite> picture_;
};
