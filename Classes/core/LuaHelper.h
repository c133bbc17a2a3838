#pragma once
#include <initializer_list>
#include <set>
#include <string>
#include <variant>
#include <vector>

#include "base/Ref.h"

class IPair;
class PacketWrapper;
class ScriptHost;

// What a script function gets besides its module: a number, a text, or an object under the type name that scripts know.
struct ScriptObject {
    Ref* object;
    const char* type;
};
using ScriptValue = std::variant<int, std::string>;
using ScriptArgument = std::variant<int, std::string, ScriptObject>;

// Runs script files and calls script functions by names like "clanPage:onExit". 0 for done, -1 for refused.
class LuaHelper : public Ref {
public:
    static LuaHelper* sharedLuaHelper();

    // Runs "scripts/" + name, once until the next reload. 1 when the script fails.
    int execFile(const char* name);
    // Null while there is none.
    ScriptHost* getLuaEngine() const;
    int cleanStack();
    // Leaves the function, and below its arguments the module it belongs to, ready to be called.
    int parseLuaFuncName(const char* name);

    int execWithNode(const char* name, Ref* node) { return callScript(name, {ScriptObject{node, "Node"}}); }
    int execWithLuaDlg(const char* name, Ref* dialog) { return callScript(name, {ScriptObject{dialog, "LuaDlg"}}); }
    int execWithLuaPage(const char* name, Ref* page) { return callScript(name, {ScriptObject{page, "LuaPage"}}); }
    int execWithLuaTabDlg(const char* name, Ref* dialog) {
        return callScript(name, {ScriptObject{dialog, "LuaTabDlg"}});
    }
    int execWithLuaScene(const char* name, Ref* scene) { return callScript(name, {ScriptObject{scene, "LuaScene"}}); }
    int execWithLuaPanel(const char* name, Ref* panel) { return callScript(name, {ScriptObject{panel, "LuaPanel"}}); }
    int execWithPacket(const char* name, int id, PacketWrapper* wrapper);
    int execWithEvent(const char* name, int type, IPair* payload);
    int execWithLuaValue(const char* name, const ScriptValue& value);
    int execModuleFuncWithLuaValue(const char* module, const char* function, const ScriptValue& value);
    // What all of them do: look up, push, call protected, restore the stack. An error in the function is no refusal.
    int callScript(const char* name, std::initializer_list<ScriptArgument> arguments, bool* succeeded = nullptr);

    std::string getExecPath() const;
    // Modules of screens, forgotten at the next reload.
    int addLuaUIModule(const char* name);
    int releaseLuaModule(const char* name);
    // Forgets the modules of screens and runs all files again.
    int reloadUI();
    void simulate() {}  // does nothing, and scripts may call it

private:
    std::vector<std::string> executed_;
    std::set<std::string> modules_;
};
