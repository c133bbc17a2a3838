/*
 * Wraps a picture that may arrive late in a button. The constructor creates the picture and
 * listens for arrivals; a picture that is there already, or a later event, leads to takePicture(),
 * which ends the listening, takes over the size and centres the picture. The script variants only
 * convert their arguments and then use the ordinary ones.
 */
#include "UI/common/widgets/AsyncImageButton.h"

#include "UI/common/base/UIAdapter.h"
#include "UI/common/widgets/AsyncURLSprite.h"

constexpr Colour unseen{10, 100, 50, 0};  // by its last number; the others came with the game

AsyncImageButton::AsyncImageButton(const std::string& picture, Press press, const Size* size) {
    setPress(std::move(press));
    initWithColour("", size ? *size : Size(), unseen);
    picture_ = size ? AsyncURLSprite::createWithSize(picture, *size) : AsyncURLSprite::create(picture);
    addChild(picture_);
    registerEvent(EventType_AsyncURLSprite);
    // A picture found on the device starts no download, so it is taken without waiting for an
    // event. This comes after the registration, which takePicture() undoes.
    if (picture_->hasPicture()) takePicture();
}

AsyncImageButton* AsyncImageButton::create(const std::string& picture, Press press) {
    return autoreleased(new AsyncImageButton(picture, std::move(press), nullptr));
}

AsyncImageButton* AsyncImageButton::createWithSize(const std::string& picture, Press press, Size size) {
    return autoreleased(new AsyncImageButton(picture, std::move(press), &size));
}

AsyncImageButton* AsyncImageButton::createByLua(const char* picture, const char* handler) {
    // A std::string must not be built from a null pointer, so null becomes an empty string.
    return create(picture ? picture : "", scriptPress(handler ? handler : ""));
}

AsyncImageButton* AsyncImageButton::createWithSizeByLua(const char* picture, const char* handler, Size size) {
    return createWithSize(picture ? picture : "", scriptPress(handler ? handler : ""), size);
}

// The event comes for every picture that has arrived anywhere.
void AsyncImageButton::onEventFired(EventType, IPair*) {
    if (picture_->hasPicture()) takePicture();
}

void AsyncImageButton::takePicture() {
    unregisterAllEvents();
    setContentSize(picture_->getContentSize());
    UIAdapter::sharedUIAdapter()->setPosition(picture_, 50, 50);
}
