#pragma once
#include "UI/common/base/Dialog.h"
#include "UI/common/base/GameScene.h"
#include "UI/common/base/Page.h"
#include "UI/common/base/Panel.h"
#include "UI/common/script/LuaHost.h"
#include "UI/common/widgets/TabListPage.h"

struct ActInfo;

// Screens whose content a script module builds. Each calls the module's init with itself:
//   create + initByLua   runs the file first; arguments can be set in between
//   createByCpp          the file has run
//   createByLua          calls nothing: the script that creates it goes on by itself

class LuaDlg : public Dialog, public LuaHost {
public:
    static LuaDlg* create(Node* parent);
    static LuaDlg* createByLua(Node* parent, const char* module);
    static LuaDlg* createByCpp(Node* parent, const char* module);
    void initByLua(const char* file, const char* module);
    void setCloseByTouchOut() { closeByTouchOut = true; }
    void onExit() override;

protected:
    explicit LuaDlg(Node* parent) : Dialog(parent, Level::secondPopUp) {}

private:
    void build();
};

class LuaTabDlg : public Dialog, public TabListPageDelegate, public LuaHost {
public:
    static LuaTabDlg* createByLua(Node* parent, const char* module);
    void onTabListPageChanged(int key) override;
    void onExit() override;

private:
    explicit LuaTabDlg(Node* parent) : Dialog(parent, Level::feature) {}
};

// Only a dialog can hold it: with any other parent, create() gives null.
class LuaPage : public Page, public LuaHost {
public:
    static LuaPage* create(Node* dialog);
    static LuaPage* createByLua(Node* dialog, const char* module);
    void initByLua(const char* file, const char* module);
    // Runs the script that an activity's data names, which gets that data as its argument "json_data":
    //   LuaPage::create(this)->initByActivity(activity);
    void initByActivity(const ActInfo& activity);
    void onExit() override;
    ~LuaPage() override;

private:
    explicit LuaPage(Dialog* dialog) : Page(dialog) {}
    std::string logName_;
};

class LuaPanel : public Panel, public LuaHost {
public:
    static LuaPanel* create(Node* parent);
    static LuaPanel* createByLua(Node* parent, const char* module);
    static LuaPanel* createByCpp(Node* parent, const char* module);
    void initByLua(const char* file, const char* module);
    void onExit() override;

private:
    explicit LuaPanel(Node* parent) : Panel(parent) {}
};

class LuaScene : public GameScene, public LuaHost {
public:
    static LuaScene* createLuaScene(const char* file, const char* module);
    // Scripts mean their module's.
    using LuaHost::registerEvent;
    void init() override {}
    void onExit() override;

private:
    LuaScene() : GameScene(SceneType_LuaScene) {}
};
