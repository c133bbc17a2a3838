/*
 * Ties a container to its script module. The hosts are kept in one shared list from construction
 * until they leave, because subscriptions and timers are held under the module's name and not
 * under the container: the list tells whether somebody else still uses that name. loadModule() or
 * setModule() gives the name, callInit() uses it and notes the outcome in isBuilt_, and
 * ensureWayOut() reads that. leaveModule() ends the connection once and for good.
 */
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
#include "time/FrameLoop.h"
#include "time/Scheduler.h"

// All containers that have not left yet.
static std::vector<LuaHost*>& liveHosts() {
    // Never deleted, so a host that is destroyed while the program shuts down can still take
    // itself off the list.
    static auto* hosts = new std::vector<LuaHost*>;
    return *hosts;
}

LuaHost::LuaHost() {
    liveHosts().push_back(this);
}

LuaHost::~LuaHost() {
    // For a container whose onExit never came. After a normal exit, hasLeft_ makes this do
    // nothing.
    leaveModule();
}

// Subscriptions and timers belong to the module's name. When a script closes its screen and opens it again in one
// breath, they are the new screen's already.
void LuaHost::leaveModule() {
    if (hasLeft_) return;
    hasLeft_ = true;
    auto& hosts = liveHosts();
    // The host goes off the list before the search, or it would find itself and nothing would ever
    // be cancelled. With two live hosts of one module, the first to leave cancels nothing and the
    // second cancels for both.
    std::erase(hosts, this);
    auto sharesModule = [this](const LuaHost* other) { return other->module_ == module_; };
    if (module_.empty() || std::any_of(hosts.begin(), hosts.end(), sharesModule)) return;

    LuaMsgMgr::sharedLuaMsgMgr()->unregister_socket(module_.c_str());
    LuaMsgMgr::sharedLuaMsgMgr()->unregister_event(module_.c_str());
    FrameLoop::get().getScheduler()->cancelModuleTimers(module_);
    // Scripts may as well have taken the clock of their scene.
    realTime()->cancelModuleTimers(module_);
}

bool LuaHost::loadModule(const char* file, const char* module) {
    // Null has to be ruled out before the next test reads the first characters.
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
    // The name is set after the file has run. Until then functionName() answers with the former
    // one, or with nothing.
    setModule(module);
    return true;
}

std::string LuaHost::functionName(const char* function) const {
    return module_.empty() ? "" : module_ + ":" + function;
}

void LuaHost::callInit(Ref* container, const char* type) {
    // The flag starts as false, and only this call can change it.
    LuaHelper::sharedLuaHelper()->callScript(functionName("init").c_str(), {ScriptObject{container, type}}, &isBuilt_);
}

void LuaHost::ensureWayOut(Node* screen) const {
    if (isBuilt_) return;
    const auto leave = [screen] {
        if (auto* dialog = dynamic_cast<TouchHost*>(screen)) return dialog->close();
        CommonUI::sharedCommonUI()->enterScene(SceneType_Home);
    };
    // Over all that the script has put there, and served before all script containers, behind messages and questions.
    auto* corner = autoreleased(new Panel(screen, INT_MAX, -135));
    const Size size = ui().getSize(48, 48), window = Stage::get().getSize();
    const Rect box = screen->getWorldBox();
    corner->setContentSize(size);
    // The corner's place counts from the screen's own origin, so that origin is taken off. With a
    // window 960 wide, a corner of 48 and a screen that starts at 100, x is 812, which is 912 in
    // the window.
    corner->setPosition(window.width - size.width - box.x, window.height - size.height - box.y);
    putPictureButton(corner, "common/btn_close.png", leave, {50, 50});
}

void LuaHost::registerSocket(int messageId) {
    // leaveModule() does its work once, so this host would never withdraw a subscription made
    // after it.
    if (!hasLeft_) LuaMsgMgr::sharedLuaMsgMgr()->register_socket(messageId, module_.c_str());
}

void LuaHost::registerEvent(int eventType) {
    if (!hasLeft_) LuaMsgMgr::sharedLuaMsgMgr()->register_event(eventType, module_.c_str());
}

TouchHost* LuaHost::touchHost() {
    // A cast sideways: LuaHost is no TouchHost itself, but the container that inherits from both
    // is. Where this gives null, the four calls below do nothing.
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
