/*
 * Shows a resource picture at once or, if it cannot be created, requests the download and tries
 * again when the file has come. load() makes the first attempt, onEventFired() the second, both
 * through tryPicture(). File results are then passed on as a second event, which picture buttons
 * listen to.
 */
#include "UI/common/widgets/AsyncURLSprite.h"

#include "base/Log.h"
#include "core/DownloadLogic.h"
#include "core/Pair.h"
#include "draw/Sprite.h"
#include "logic/GameLogic.h"

AsyncURLSprite::AsyncURLSprite(const std::string& name, bool fits) : name_(name), fits_(fits) {
    setContentSize({});
    registerEvent(EventType_File);
}

AsyncURLSprite* AsyncURLSprite::create(const std::string& picture) {
    auto* sprite = autoreleased(new AsyncURLSprite(picture, true));
    sprite->load();
    return sprite;
}

AsyncURLSprite* AsyncURLSprite::createWithSize(const std::string& picture, Size size) {
    auto* sprite = autoreleased(new AsyncURLSprite(picture, false));
    // The size has to be set before load(), because tryPicture() stretches the picture to it.
    sprite->setContentSize(size);
    sprite->load();
    return sprite;
}

void AsyncURLSprite::load() {
    if (!tryPicture()) DownloadLogic::sharedDownloadLogic()->downloadFile(name_);
}

bool AsyncURLSprite::tryPicture() {
    picture_ = Sprite::tryCreate(name_);
    if (!picture_) return false;
    addChild(picture_);
    // A picture of 200 x 100 in a layer of 100 x 100 is scaled by 0.5 across and 1 down. A picture
    // with an empty side keeps its scale, which avoids a division by zero.
    Size size = picture_->getContentSize();
    if (fits_)
        setContentSize(size);
    else if (size.width > 0 && size.height > 0)
        picture_->setScale(getContentSize().width / size.width, getContentSize().height / size.height);
    return true;
}

void AsyncURLSprite::setOpacity(int opacity) {
    if (picture_) picture_->setOpacity(opacity);
}

int AsyncURLSprite::getOpacity() const {
    return picture_ ? picture_->getOpacity() : 0;
}

void AsyncURLSprite::onEventFired(EventType type, IPair* payload) {
    if (type != EventType_File || payload->getInt("result") != 0) return;
    std::string file = payload->getString("filename");
    // The event names the file with its folder, so name_ is extended before comparing: with a
    // height of 720, "a.png" becomes "Resources/720/a.png".
    std::string own = format("Resources/%d/%s", GameLogic::sharedGameLogic()->getResHeight(), name_.c_str());
    if (!picture_ && file == own) {
        unregisterAllEvents();
        if (payload->getInt("length") > 0) tryPicture();
    }
    // For the buttons made of such pictures, which take their size from them. That they hear of every
    // file, not of this one alone, came with the game.
    Pair arrived;
    arrived.set("filename", file);
    // Fired after tryPicture(), so that a button hearing it already finds hasPicture() true.
    EventManager::sharedEventManager()->fire(EventType_AsyncURLSprite, arrived);
}
