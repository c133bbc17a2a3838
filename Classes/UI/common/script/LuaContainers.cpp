/*
 * Creates dialogs, pages, panels and scenes and hands them to a script module. A container first
 * learns its module's name, then callInit() calls that module's init with it. Dialogs built by
 * build() and scenes go on to ensureWayOut(), which depends on how init went. When a container
 * exits, its base class goes first and leaveModule() then ends the module's subscriptions and
 * timers, unless another container still needs them.
 */
#include "UI/common/script/LuaContainers.h"

#include "base/Log.h"
#include "core/Account.h"
#include "core/Json.h"
#include "core/LuaHelper.h"
#include "core/Openers.h"

static const Opens<&LuaScene::createLuaScene> luaScene(openers::luaScene);

static LuaHelper& helper() {
    return *LuaHelper::sharedLuaHelper();
}

static std::string orEmpty(const char* text) {
    return text ? text : "";
}

// Scripts may pass anything as a parent.
static bool isMissing(const Node* parent, const char* container) {
    if (!parent) logLine("%s has no parent", container);
    return !parent;
}

LuaDlg* LuaDlg::create(Node* parent) {
    return isMissing(parent, "LuaDlg") ? nullptr : autoreleased(new LuaDlg(parent));
}

LuaDlg* LuaDlg::createByLua(Node* parent, const char* module) {
    LuaDlg* dialog = create(parent);
    // The name has to be known before build(), since callInit() makes the function's name from it.
    if (dialog) dialog->setModule(orEmpty(module));
    return dialog;
}

LuaDlg* LuaDlg::createByCpp(Node* parent, const char* module) {
    LuaDlg* dialog = createByLua(parent, module);
    if (dialog) dialog->build();
    return dialog;
}

void LuaDlg::initByLua(const char* file, const char* module) {
    if (loadModule(file, module)) build();
}

void LuaDlg::build() {
    callInit(this, "LuaDlg");
    // Only after callInit(), which records whether the module built the screen; before it, the
    // dialog would get the close button in any case.
    ensureWayOut(this);
}

void LuaDlg::onExit() {
    Dialog::onExit();
    leaveModule();
}

LuaTabDlg* LuaTabDlg::createByLua(Node* parent, const char* module) {
    if (isMissing(parent, "LuaTabDlg")) return nullptr;
    auto* dialog = autoreleased(new LuaTabDlg(parent));
    dialog->setModule(orEmpty(module));
    return dialog;
}

void LuaTabDlg::onTabListPageChanged(int key) {
    const std::string function = functionName("onTabListPageChanged");
    // Calls "module:onTabListPageChanged" with the key of the tab. Without a module the name is
    // empty and the change is not passed on.
    if (!function.empty()) helper().execWithLuaValue(function.c_str(), key);
}

void LuaTabDlg::onExit() {
    Dialog::onExit();
    leaveModule();
}

LuaPage* LuaPage::create(Node* parent) {
    // The cast gives null for a null parent as well as for a node that is no dialog, so the one
    // test below covers both.
    auto* dialog = dynamic_cast<Dialog*>(parent);
    return isMissing(dialog, "LuaPage") ? nullptr : autoreleased(new LuaPage(dialog));
}

LuaPage* LuaPage::createByLua(Node* dialog, const char* module) {
    LuaPage* page = create(dialog);
    if (page) page->setModule(orEmpty(module));
    return page;
}

void LuaPage::initByLua(const char* file, const char* module) {
    if (!loadModule(file, module)) return;
    // Safe to copy only after loadModule() has returned true, as it refuses a null name.
    logName_ = module;
    callInit(this, "LuaPage");
}

void LuaPage::initByActivity(const ActInfo& activity) {
    // Set before the script runs, so that its init can already read it.
    setArgString("json_data", activity.data.toStyledString());
    // The temporary strings behind both pointers live until the call returns.
    initByLua(json::text(activity.data, "fileName").c_str(), json::text(activity.data, "moduleName").c_str());
}

void LuaPage::onExit() {
    Page::onExit();
    logLine("LuaPage %s onExit ", logName_.c_str());
    leaveModule();
}

LuaPage::~LuaPage() {
    logLine("LuaPage %s released ", logName_.c_str());
}

LuaPanel* LuaPanel::create(Node* parent) {
    return isMissing(parent, "LuaPanel") ? nullptr : autoreleased(new LuaPanel(parent));
}

LuaPanel* LuaPanel::createByLua(Node* parent, const char* module) {
    LuaPanel* panel = create(parent);
    if (panel) panel->setModule(orEmpty(module));
    return panel;
}

LuaPanel* LuaPanel::createByCpp(Node* parent, const char* module) {
    LuaPanel* panel = createByLua(parent, module);
    // Unlike a dialog, a panel gets no close button when its init fails.
    if (panel) panel->callInit(panel, "LuaPanel");
    return panel;
}

void LuaPanel::initByLua(const char* file, const char* module) {
    if (loadModule(file, module)) callInit(this, "LuaPanel");
}

void LuaPanel::onExit() {
    Panel::onExit();
    leaveModule();
}

LuaScene* LuaScene::createLuaScene(const char* file, const char* module) {
    auto* scene = autoreleased(new LuaScene);
    // The file is run directly, without the checks of loadModule() and without recording the
    // module as a screen's. A null module becomes an empty name.
    helper().execFile(file);
    scene->setModule(orEmpty(module));
    scene->callInit(scene, "LuaScene");
    scene->ensureWayOut(scene);
    return scene;
}

void LuaScene::onExit() {
    GameScene::onExit();
    leaveModule();
}
