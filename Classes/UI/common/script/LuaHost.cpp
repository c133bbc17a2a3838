#include "UI/common/script/LuaHost.h"

#include <algorithm>
#include <climits>
#include <vector>

#include "UI/common/base/Panel.h"
#include "UI/common/kit/ScreenKit.h"
#include "base/Log.h"
#include "core/CommonUI.h"
#include "core/LuaHelper.h"
#include "core/LuaMsgMgr.h"
#include "core/TimeSchedule.h"
#include "scene/Stage.h"
#include "script/ScriptHost.h"
#include "time/FrameLoop.h"
#include "time/Scheduler.h"

// All containers that have not left yet.
static std::vector<LuaHost*>& liveHosts() {
    static auto* hosts = new std::vector<LuaHost*>;
    return *hosts;
}

LuaHost::LuaHost() : madeIn_(ScriptHost::get().getCallCount()) {
    liveHosts().push_back(this);
    ScriptHost::get().setErrorReader(onScriptError);
}

LuaHost::~LuaHost() {
    leaveModule();
}

// Subscriptions and timers belong to the module's name. When a script closes its screen and opens it again in one
// breath, they are the new screen's already.
void LuaHost::leaveModule() {
    if (hasLeft_) return;
    hasLeft_ = true;
    auto& hosts = liveHosts();
    std::erase(hosts, this);
    auto sharesModule = [this](const LuaHost* other) { return other->module_ == module_; };
    if (module_.empty() || std::any_of(hosts.begin(), hosts.end(), sharesModule)) return;

    LuaMsgMgr::sharedLuaMsgMgr()->unregister_socket(module_.c_str());
    LuaMsgMgr::sharedLuaMsgMgr()->unregister_event(module_.c_str());
    FrameLoop::get().getScheduler()->cancelModuleTimers(module_);
    // Scripts may as well have taken the clock of their scene.
    TimeSchedule::sharedTimeSchedule()->getScheduler()->cancelModuleTimers(module_);
}

bool LuaHost::loadModule(const char* file, const char* module) {
    if (!file || !module) {
        logLine("call initByLua. fileName or moduleName = NULL ");
        return false;
    }
    if (!*file || !*module) {
        logLine("call initByLua. fileName or moduleName string lenght = 0 ");
        return false;
    }
    logLine("call initByLua. fileName = %s , moduleName = %s ", file, module);
    LuaHelper::sharedLuaHelper()->execFile(file);
    LuaHelper::sharedLuaHelper()->addLuaUIModule(module);
    setModule(module);
    return true;
}

std::string LuaHost::functionName(const char* function) const {
    return module_.empty() ? "" : module_ + ":" + function;
}

bool LuaHost::callInit(int (LuaHelper::*exec)(const char*, Ref*), Ref* container) {
    const bool hasInit = (LuaHelper::sharedLuaHelper()->*exec)(functionName("init").c_str(), container) == 0;
    if (!hasInit) hasFailed_ = true;
    return hasInit;
}

// An error concerns the screens of the module that was called, the one with the button that was pressed or the node
// that moved, and those that the call had just made.
void LuaHost::onScriptError(const std::string& call, const Ref* object, int number) {
    const std::string module = call.substr(0, call.find(':'));
    const auto* node = dynamic_cast<const Node*>(object);
    for (LuaHost* host : liveHosts()) {
        const auto* screen = dynamic_cast<const Node*>(host);
        if (host->module_ == module || host->madeIn_ >= number || (screen && screen->isAncestorOf(node)))
            host->hasFailed_ = true;
    }
}

// None that a script would give.
constexpr int wayOutTag = -1000;

static void putWayOut(Node* screen) {
    const auto leave = [screen] {
        if (auto* dialog = dynamic_cast<TouchHost*>(screen)) return dialog->close();
        CommonUI::sharedCommonUI()->enterScene(SceneType_Home);
    };
    // Served before all script containers, behind messages and questions.
    auto* corner = autoreleased(new Panel(screen, INT_MAX, -135));
    const Size size = ui().getSize(48, 48), window = Stage::get().getSize();
    const Rect box = screen->getWorldBox();
    corner->setTag(wayOutTag);
    corner->setContentSize(size);
    corner->setPosition(window.width - size.width - box.x, window.height - size.height - box.y);
    putPictureButton(corner, "common/btn_close.png", leave, {50, 50});
}

// Around a small panel the game goes on.
static bool locksIn(const Node* screen) {
    const Size size = screen->getWorldBox().size(), window = Stage::get().getSize();
    return !dynamic_cast<const Panel*>(screen) || (size.width * 2 > window.width && size.height * 2 > window.height);
}

// A script may draw its way out only when an answer comes, clear its screen before it fails, or fail in the very
// handler of its close button. So the screen is watched as long as it lives.
void LuaHost::ensureWayOut(Node* screen) {
    if (watched_) watched_->unschedule("wayOut");
    watched_ = screen;
    screen->schedule("wayOut", 0, [screen, host = WeakPtr<LuaHost>(this)](float) {
        const bool hasFailed = !host || host->hasFailed_;
        if (hasFailed && !screen->getChildByTag(wayOutTag) && locksIn(screen)) putWayOut(screen);
    });
}

void LuaHost::registerSocket(int messageId) {
    if (!hasLeft_) LuaMsgMgr::sharedLuaMsgMgr()->register_socket(messageId, module_.c_str());
}

void LuaHost::registerEvent(int eventType) {
    if (!hasLeft_) LuaMsgMgr::sharedLuaMsgMgr()->register_event(eventType, module_.c_str());
}

TouchHost* LuaHost::touchHost() {
    return dynamic_cast<TouchHost*>(this);
}

void LuaHost::addBtnToTouchList(SpriteButton* button) {
    if (TouchHost* screen = touchHost()) screen->addToTouchList(button);
}

void LuaHost::addLayerToTouchList(Layer* layer) {
    if (TouchHost* screen = touchHost()) screen->addToTouchList(layer);
}

void LuaHost::removeBtnFromTouchList(SpriteButton* button) {
    if (TouchHost* screen = touchHost()) screen->removeFromTouchList(button);
}

void LuaHost::removeLayerFromTouchList(Layer* layer) {
    if (TouchHost* screen = touchHost()) screen->removeFromTouchList(layer);
}

void LuaHost::setEditBox2Delegate(EditBox2* box) {
    if (box) box->setDelegate(this);
}
