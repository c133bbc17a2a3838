/*
 * Answers on the desktop what the game asks of its Java side. The table at the end is filled while
 * statics are built and ties a class and method name to a function here. Version, model, id and
 * clipboard come back as the result of the call. Permission, login and payment return an empty
 * value and answer later through the frame loop, as the options --account and --refuse have set
 * the first two. Without a visible window, web pages and the question about quitting are only
 * logged.
 */
#include <SDL.h>

#include <fstream>

#include "app/Options.h"
#include "app/Window.h"
#include "base/Log.h"
#include "core/CommonUI.h"
#include "core/Digest.h"
#include "java/JavaBridge.h"
#include "platform/Client.h"
#include "platform/Pellor.h"
#include "platform/PlatformLogic.h"
#include "time/FrameLoop.h"

// What the app's Java part would answer, had the desktop one. A method without an answer is missing, which every caller
// allows for.
namespace {

using javaBridge::Arguments;
using javaBridge::Value;

constexpr int channelRefusal = 401;

std::string accountName = "new";
bool refusesPermission = false, refusesLogin = false;

const Option account("--account", "NAME", "who logs in; the local server has new, lin, mei, tao, he and bai",
                     [](const std::string& name) {
                         accountName = name;
                         return !name.empty();
                     });
const Option refusal("--refuse", "permission|login", "have the device or the channel say no",
                     [](const std::string& what) {
                         // The assignment yields true, which also reports the word as known; other
                         // words give false.
                         if (what == "permission") return refusesPermission = true;
                         if (what == "login") return refusesLogin = true;
                         return false;
                     });

// A device answers later, never inside the call.
void later(std::function<void()> act) {
    FrameLoop::get().runOnMainThread(std::move(act));
}

Value checkPermission(const Arguments&) {
    // The flag is read when the answer runs, not when the call is made.
    later([] {
        PlatformLogic& login = *PlatformLogic::sharedPlatformLogic();
        refusesPermission ? login.onPermissionCheckFailed() : login.onPermissionCheckSuccess();
    });
    return {};
}

Value loginAtChannel(const Arguments&) {
    later([] {
        Pellor& channel = *Pellor::getSingleton();
        refusesLogin ? channel.onLoginPellorFailed(channelRefusal, "")
                     : channel.onLoginPellorSuccess(accountName, "desktop");
    });
    return {};
}

bool isOffscreen() {
    // Having no window at all counts as offscreen too.
    return !Window::get() || Window::get()->isOffscreen();
}

Value openPage(const Arguments& arguments) {
    const std::string url = arguments.empty() ? "" : std::get<std::string>(arguments[0]);
    const std::size_t scheme = url.find("://");
    // Only the scheme and host, so that the log shows neither path nor query. With http the scheme
    // ends at 4 and the search for the host's end starts at 7. If nothing follows the host, the
    // whole text is kept; without a scheme the site is empty and the page is refused below.
    const std::string site = url.substr(0, scheme == std::string::npos ? 0 : url.find_first_of("/?#", scheme + 3));
    if (!site.starts_with("http://") && !site.starts_with("https://"))
        logLine("not opened: no web address");
    else if (isOffscreen())
        logLine("would open a page of %s", site.c_str());
    else if (SDL_OpenURL(url.c_str()))
        logLine("cannot open a page of %s: %s", site.c_str(), SDL_GetError());
    return {};
}

Value askToQuit(const Arguments&) {
    // The box blocks until somebody answers it, and offscreen nobody could.
    if (isOffscreen()) {
        logLine("would ask whether to quit");
        return {};
    }
    const SDL_MessageBoxButtonData buttons[] = {{SDL_MESSAGEBOX_BUTTON_ESCAPEKEY_DEFAULT, 0, "取消"},
                                                {SDL_MESSAGEBOX_BUTTON_RETURNKEY_DEFAULT, 1, "退出"}};
    // Without its owner the question would vanish behind the game at the first click there.
    const SDL_MessageBoxData question{
        SDL_MESSAGEBOX_INFORMATION, SDL_GetKeyboardFocus(), "提示", "退出游戏？", 2, buttons, nullptr};
    int choice = 0;
    // SDL returns 0 when the box was shown. Escape gives 0, so the game ends only on the second
    // button, whose id is 1.
    if (SDL_ShowMessageBox(&question, &choice) == 0 && choice == 1) FrameLoop::get().end();
    // What was pressed in the waiting game meanwhile is not meant for what it shows now.
    SDL_PumpEvents();
    // Pumping first brings waiting input into the queue, where flushing can find it. Releases are
    // kept, so that a key held down before the question still comes up.
    for (Uint32 press : {SDL_KEYDOWN, SDL_TEXTINPUT, SDL_MOUSEBUTTONDOWN}) SDL_FlushEvent(press);
    return {};
}

Value refusePayment(const Arguments&) {
    later([] { CommonUI::sharedCommonUI()->showMsgDlg("桌面版没有支付渠道，无法完成购买"); });
    return {};
}

Value readClipboard(const Arguments&) {
    char* text = SDL_GetClipboardText();
    // Copied before SDL gets its buffer back; a null pointer becomes an empty text.
    std::string copy = text ? text : "";
    SDL_free(text);
    return copy;
}

// The same at every start, and nothing that could be traced back to the machine.
Value deviceId(const Arguments&) {
    std::string machine;
    // If the file cannot be read, the text stays empty, and all such machines share one id.
    std::getline(std::ifstream("/etc/machine-id"), machine);
    return Md5Util::getDataHash("desktop " + machine);
}

// Runs before main(), so the names from Client and the bridge's table have to be usable by then.
// Method names must match those of the callers letter for letter, "getClipborad" included.
const bool answered = [] {
    const std::string device = Client::getAndroidUserInterface(), platform = Client::getAndroidPlatformLogic();
    javaBridge::answer(device, "GetVersion", [](const Arguments&) { return std::string("1.0.0"); });
    javaBridge::answer(device, "GetDeviceModel", [](const Arguments&) { return std::string("Desktop"); });
    javaBridge::answer(device, "GetUUID", deviceId);
    javaBridge::answer(device, "JumpURL", openPage);
    javaBridge::answer(device, "ShowAlertDialog", askToQuit);
    javaBridge::answer(platform, "checkPermission", checkPermission);
    javaBridge::answer(platform, "LoginPellor", loginAtChannel);
    javaBridge::answer(platform, "pay", refusePayment);
    javaBridge::answer(platform, "getClipborad", readClipboard);
    return true;
}();

}  // namespace
