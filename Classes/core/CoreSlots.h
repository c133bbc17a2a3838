#pragma once
#include <string>
#include <vector>

#include "core/Slot.h"

class Node;
class Pair;
struct Rect;

// What the core and the screen framework want from layers that they may not include. Each slot carries the name of the
// function that it stands for.
namespace slots {

// Start and every frame
inline constinit Slot<void(const Rect&)> setNotchRect{"UIAdapter::setNotchRect"};
// Restarts the client from its first scene. Called from everywhere, and the code below it on the stack runs on.
inline constinit Slot<void()> startGame{"GameLogic::start"};
// Every frame, after the interval handlers.
inline constinit Slot<void(float)> keepAlive{"GameLogic::keepAlive"};

// Web requests
inline constinit Slot<std::string()> getAppUrl{"Client::getAppUrl"};
inline constinit Slot<std::string()> getResUrl{"Client::getResUrl"};
// The number of the distribution, from the package's manifest.
inline constinit Slot<std::string()> getViaID{"Client::getViaID"};
// What the account SDK adds to a request: the GET, POST and extra fields.
inline constinit Slot<void(Pair&, Pair&, Pair&)> decorate{"Client::getSDK()->decorate"};
// platform_id, channel_id, version, via, screen, model, uuid and package, for usage reports.
inline constinit Slot<void(Pair&)> addClientFields{"Client's fields of a usage report"};
// The id of the activity that a web request is about, by the request's name; 0 for an unknown one.
inline constinit Slot<int(const std::string& api)> getActId{"GameLogic::getActId"};
// Called after a download, with the level of the files that are there now. The call came with the game and does
// nothing: each start looks for the files.
inline constinit Slot<void(int)> writeLocalVer{"GameLogic::writeLocalVer"};

// Scenes and prompts

// A staged scene. It takes the place of the story with the number in `oldtarge`.
struct StoryRow {
    int id = 0;
    std::string oldtarge, script;
};
inline constinit Slot<std::vector<StoryRow>()> getStoryRows{"StoryAnimationConfig::GetStoryInfoList"};
// Whether the player is still a newcomer: the user record's guide1 is 0.
inline constinit Slot<bool()> isNewbie{"DataManager::getUser().guide1 == 0"};
inline constinit Slot<bool()> isGuiding{"NewbieLogic::isGuiding"};
inline constinit Slot<void()> doEndNewbie{"NewbieLogic::doEndNewbie"};
inline constinit Slot<bool()> isGmNoticeDue{"GM notice due"};
inline constinit Slot<bool()> isCampUnchosen{"camp not chosen at level 31"};
inline constinit Slot<bool()> isWorldBossDue{"world boss awake"};
inline constinit Slot<void(bool respectSwitch)> playSceneMusic{"SoundLogic::playSceneMusic"};
inline constinit Slot<bool()> isLowResPhone{"GameLogic::isLowResPhone"};
// Whether a dialog, panel or scene of this name is open.
inline constinit Slot<bool(const std::string& name)> hasUIObject{"GameLogic::hasUIObject"};
inline constinit Slot<int(int building)> getBuildingCity{"MapConfig::getBuildingInfo"};
inline constinit Slot<std::string()> getFontName{"UIAdapter::getFontName"};
// A node at percents of its parent, and a layer at percents of the window.
inline constinit Slot<void(Node*, float x, float y)> setPosition{"UIAdapter::setPosition"};
inline constinit Slot<void(Node*, float x, float y)> setLayerPosition{"UIAdapter::setLayerPosition"};

// For the screens

// The paths of two classes in the app's Java part.
inline constinit Slot<std::string()> getAndroidUserInterface{"Client::getAndroidUserInterface"};
inline constinit Slot<std::string()> getAndroidPlatformLogic{"Client::getAndroidPlatformLogic"};
inline constinit Slot<int()> getChannelId{"Client::getSDK()->channelID"};
// Asks the player whether he wants to leave the game.
inline constinit Slot<void()> showAndroidAlertDialog{"Client::showAndroidAlertDialog"};
inline constinit Slot<int()> getDevMode{"Client::getDevMode"};
// Makes sure that the festive effects listen.
inline constinit Slot<void()> startLoveFx{"LoveFxController::sharedLoveFxController"};
// Whether the shop's scripts may ask the server.
inline constinit Slot<void(int maySend)> setShopSendFlag{"LuaShopDlgDataSender::setSendFlag"};

}  // namespace slots
