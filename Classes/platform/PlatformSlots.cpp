#include "core/CoreSlots.h"
#include "core/Pair.h"
#include "logic/ModelSlots.h"
#include "platform/Client.h"
#include "platform/Pellor.h"
#include "platform/PlatformLogic.h"
#include "platform/UpdateLogic.h"

// What the layers below ask of login, channel and device.
namespace {

const Fill fills[] = {
    // Launch
    {slots::getAndroidUserInterface, [] { return Client::getAndroidUserInterface(); }},
    {slots::getNotchWidth, [] { return Platform::getNotchWidth(); }},
    {slots::trackStart, [] { PlatformLogic::sharedPlatformLogic()->trackStart(); }},
    {slots::trackInstall, [] { PlatformLogic::sharedPlatformLogic()->trackInstall(); }},
    {slots::initUpdate, [] { UpdateLogic::sharedUpdateLogic()->init(); }},

    // The results of Java's calls
    {slots::onPermissionCheckSuccess, [] { PlatformLogic::sharedPlatformLogic()->onPermissionCheckSuccess(); }},
    {slots::onPermissionCheckFailed, [] { PlatformLogic::sharedPlatformLogic()->onPermissionCheckFailed(); }},
    {slots::onLoginPellorSuccess,
     [](const std::string& openId, const std::string& token) {
         Pellor::getSingleton()->onLoginPellorSuccess(openId, token);
     }},
    {slots::onLoginPellorFailed,
     [](int code, const std::string& text) { Pellor::getSingleton()->onLoginPellorFailed(code, text); }},

    // Requests
    {slots::getAppUrl, [] { return Client::getAppUrl(); }},
    {slots::getResUrl, [] { return Client::getResUrl(); }},
    {slots::getViaID, [] { return Client::getViaID(); }},
    {slots::decorate, [](Pair& get, Pair& post, Pair& extra) { Pellor::getSingleton()->decorate(get, post, extra); }},
    {slots::addClientFields,
     [](Pair& fields) {
         addClientFields(fields, {"platform_id", "channel_id", "version", "via", "screen", "model", "uuid", "package"});
     }},
    {slots::setMessageServerInfo, [](std::uint64_t id, const std::string& host, int port,
                                     int pass) { Client::setMessageServerInfo(id, host, port, pass); }},
    {slots::getVersion, [] { return Client::getVersion(); }},
    {slots::getPlatformId, [] { return Client::getPlatformId(); }},
    {slots::getDeviceUUID, [] { return Platform::getUUID(); }},

    // Screens
    {slots::getChannelId, [] { return int(Client::getSDK()->channelID()); }},
    {slots::getAndroidPlatformLogic, [] { return Client::getAndroidPlatformLogic(); }},
    {slots::showAndroidAlertDialog, [] { Client::showAndroidAlertDialog(); }},
    {slots::getDevMode, [] { return int(Client::getDevMode()); }},
};

}  // namespace
