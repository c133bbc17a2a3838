/*
 * Connects slots of the lower layers with functions that look up their answer at each call, so
 * those layers need no header from here. The table itself makes no singleton; the SDK or the
 * update logic is first asked for when its slot is used.
 */
#include "core/CoreSlots.h"
#include "core/Pair.h"
#include "logic/ModelSlots.h"
#include "platform/Client.h"
#include "platform/Pellor.h"
#include "platform/UpdateLogic.h"

// What the layers below ask of login, channel and device.
namespace {

// Built during static initialisation, in no fixed order against other source files, so a static
// object elsewhere must not count on a filled slot.
const Fill fills[] = {
    // Start
    {slots::initUpdate, [] { UpdateLogic::sharedUpdateLogic()->init(); }},

    // Requests
    {slots::getAppUrl, [] { return Client::getAppUrl(); }},
    {slots::getResUrl, [] { return Client::getResUrl(); }},
    {slots::getViaID, [] { return Client::getViaID(); }},
    // Pellor is the account and payment SDK of the app's channel.
    {slots::decorate, [](Pair& get, Pair& post, Pair& extra) { Pellor::getSingleton()->decorate(get, post, extra); }},
    {slots::addClientFields,
     [](Pair& fields) {
         // Unlike the list in Pellor::auth(), this one includes uuid and leaves out device and
         // deviceToken.
         addClientFields(fields, {"platform_id", "channel_id", "version", "via", "screen", "model", "uuid", "package"});
     }},
    {slots::getVersion, [] { return Client::getVersion(); }},
    {slots::getPlatformId, [] { return Client::getPlatformId(); }},
    {slots::getDeviceUUID, [] { return Platform::getUUID(); }},

    // Screens
    {slots::getAndroidUserInterface, [] { return Client::getAndroidUserInterface(); }},
    {slots::getChannelId, [] { return int(Client::getSDK()->channelID()); }},
    {slots::getAndroidPlatformLogic, [] { return Client::getAndroidPlatformLogic(); }},
    {slots::showAndroidAlertDialog, [] { Client::showAndroidAlertDialog(); }},
    {slots::getDevMode, [] { return int(Client::getDevMode()); }},
};

}  // namespace
