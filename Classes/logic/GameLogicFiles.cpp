/*
 * Keeps small XML files for preferences, the device's UUID, privacy choices and a number for
 * scripts, picks a server, and asks a Lua table which tabs to show. Preferences live both in the
 * model and on disk: loadPreferences fills the model once the login is known, and a later change
 * alters the model first and then writes the whole file from it. The order matters, as a write
 * before the load replaces the saved values with those in memory.
 */
#include <libxml/tree.h>

#include <algorithm>
#include <lua.hpp>
#include <utility>
#include <vector>

#include "base/Complain.h"
#include "base/Log.h"
#include "core/Account.h"
#include "core/LuaHelper.h"
#include "core/XmlParser.h"
#include "files/Files.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/ModelSlots.h"
#include "logic/records/System.h"
#include "script/ScriptHost.h"

// Small files in the writable directory. Each has a root with a few elements whose attributes are the values. One that
// is missing or damaged counts as empty, and the next write replaces it whole.
namespace {

struct Element {
    const char* name;
    std::vector<std::pair<std::string, std::string>> attributes;
};

std::string pathOf(const char* name) {
    return files::getWritableDirectory() + name;
}

XmlDocument readDocument(const std::string& path) {
    const auto text = files::read(path);
    return text ? XMLParser::parse(*text) : XmlDocument();
}

void writeDocument(const std::string& path, const std::vector<Element>& elements) {
    const auto xml = [](const std::string& text) { return reinterpret_cast<const xmlChar*>(text.c_str()); };
    xmlDoc* document = xmlNewDoc(xml("1.0"));
    xmlNode* root = xmlNewNode(nullptr, xml("root"));
    xmlDocSetRootElement(document, root);
    for (const Element& element : elements) {
        xmlNode* node = xmlNewChild(root, nullptr, xml(element.name), nullptr);
        for (const auto& [name, value] : element.attributes) xmlNewProp(node, xml(name), xml(value));
    }
    xmlChar* bytes = nullptr;
    int length = 0;
    xmlDocDumpFormatMemoryEnc(document, &bytes, &length, "utf-8", 1);
    // A dump that fails leaves bytes null, and then the old file stays as it was. The buffer is
    // separate from the tree, hence the two calls to free them.
    if (bytes) files::write(path, {reinterpret_cast<const char*>(bytes), std::size_t(length)});
    xmlFree(bytes);
    xmlFreeDoc(document);
}

// Flags of the dungeon screens with a place in the file.
constexpr int keptCopyFlags = 7;

std::string copyAttribute(int key) {
    return "copy_" + std::to_string(key);
}

Preferences& preferences() {
    return model().getPreferences();
}

}  // namespace

// One file per account and server: uid 12 on sid 3 gives preferences_12_3.xml. With either still 0
// the answer is empty, which loadPreferences and writePreferences take as no file to touch.
std::string GameLogic::getPreferenceFileName() {
    const LoginVars& login = model().getLoginVars();
    return login.uid && login.sid ? pathOf(format("preferences_%d_%d.xml", login.uid, login.sid).c_str()) : "";
}

// Resets before reading, so that nothing of the account before shows through where the file lacks
// an attribute. Of the copy flags, keys 1 to 7 are reset; others stay in memory as they were.
void GameLogic::loadPreferences() {
    Preferences& kept = preferences();
    Preferences defaults;
    defaults.copy = kept.copy;
    for (int key = 1; key <= keptCopyFlags; ++key) defaults.copy[key] = 0;
    kept = defaults;

    const std::string path = getPreferenceFileName();
    if (path.empty()) return;
    const XmlDocument document = readDocument(path);
    const XmlElement element = document.root().firstChild();
    const auto load = [&](const std::string& attribute, std::int32_t& value) {
        if (element.has(attribute.c_str())) value = element.integer(attribute.c_str());
    };
    for (const auto& [name, setting] : keptPreferences) load(name, kept.*setting);
    for (int key = 1; key <= keptCopyFlags; ++key) load(copyAttribute(key), kept.copy[key]);
}

void GameLogic::writePreferences(Preferences preferences) {
    const std::string path = getPreferenceFileName();
    if (path.empty()) return;
    Element element{"preferences", {}};
    for (const auto& [name, setting] : keptPreferences)
        element.attributes.emplace_back(name, std::to_string(preferences.*setting));
    // Keys outside 1 to 7 are left out: 3 is written as copy_3, while 8 lasts no longer than the
    // model.
    for (const auto& [key, value] : preferences.copy)
        if (key >= 1 && key <= keptCopyFlags)
            element.attributes.emplace_back(copyAttribute(key), std::to_string(value));
    writeDocument(path, {element});
}

// The setting is a pointer to a member, and keptPreferences gives its name in the file. One
// missing from that table never reaches the file, as writePreferences goes through the table.
void GameLogic::writePreference(std::int32_t Preferences::*setting, int value) {
    if (std::ranges::find(keptPreferences, setting, &KeptPreference::setting) == std::end(keptPreferences))
        complain("A changed setting has no name in keptPreferences: the next start forgets it.");
    preferences().*setting = value;
    writePreferences(preferences());
}

void GameLogic::writePreferencesPush(int value) {
    writePreference(&Preferences::isPush, value);
}

void GameLogic::writePreferencesMusic(int value) {
    writePreference(&Preferences::isMusic, value);
}

void GameLogic::writePreferencesAct(int time) {
    writePreference(&Preferences::lastActShow, time);
}

void GameLogic::writePreferencesLoginBonus(int value) {
    writePreference(&Preferences::nextLoginBonusShow, value);
}

void GameLogic::writePreferencesCopy(int copyId, int value) {
    preferences().copy[copyId] = value;
    writePreferences(preferences());
}

std::string GameLogic::getUUID() {
    const std::string path = pathOf("uuid.xml");
    const XmlDocument document = readDocument(path);
    std::string uuid = document.root().firstChild().text("uuid");
    if (!uuid.empty()) return uuid;
    // Reached when the file is missing or damaged or holds no id. The new one is saved at once, so
    // that later calls read it back instead of asking the device again.
    uuid = slots::getDeviceUUID();
    writeDocument(path, {{"uuid", {{"uuid", uuid}}}});
    return uuid;
}

void GameLogic::loadPrivacyPolicyState() {
    const XmlDocument document = readDocument(pathOf("privacyPolicyState.xml"));
    for (const XmlElement item : document.root()) {
        const int uid = item.integer("beforeSignUpUid");
        // Without an id there is no key to store the item under. A later item with the same id
        // replaces an earlier one, and policies already in the model stay unless the file names
        // them.
        if (!uid) continue;
        model().privacyPolicies()[uid] = {uid, item.integer("uatarget"), item.integer("patarget")};
    }
}

void GameLogic::writeAgreeementState() {
    std::vector<Element> items;
    for (const auto& [uid, policy] : model().privacyPolicies())
        items.push_back({"item",
                         {{"beforeSignUpUid", std::to_string(policy.beforeSignUpUid)},
                          {"uatarget", std::to_string(policy.uatarget)},
                          {"patarget", std::to_string(policy.patarget)}}});
    writeDocument(pathOf("privacyPolicyState.xml"), items);
}

// A number that scripts keep here. The client does not use it.
int GameLogic::readBugUID() {
    const XmlDocument document = readDocument(pathOf("buguid.xml"));
    return document.root().firstChild().integer("buguid");
}

void GameLogic::writeBugUID(int value) {
    writeDocument(pathOf("buguid.xml"), {{"item", {{"buguid", std::to_string(value)}}}});
}

int GameLogic::getLastServerId() {
    const auto& servers = model().getUpdateInfo().servers;
    // The order of the account's list decides: with 7 and 3 there and just 3 among the servers,
    // the answer is 3.
    for (const int id : model().getAuthInfo().sid)
        if (servers.count(id)) return id;
    return 0;
}

int GameLogic::getDefaultServerId() {
    if (const int last = getLastServerId()) return last;
    const auto& servers = model().getUpdateInfo().servers;
    // The last key of the server list. An empty list is caught first, since rbegin would point at
    // nothing, and a negative key becomes 0.
    return servers.empty() ? 0 : std::max(servers.rbegin()->first, 0);
}

// A tab is shown unless UISwitch holds the boolean false for its key: no Lua state, no table or a
// value of another type gives true. The stack leaves with the height it came with.
bool GameLogic::getIsShowTabByLua(const std::string& key) {
    lua_State* const state = ScriptHost::get().getState();
    if (!state) return true;
    const int height = lua_gettop(state);
    // Raw, since scripts may guard their globals by an error, and nothing protects this call.
    const auto pushSwitches = [state] {
        lua_pushliteral(state, "UISwitch");
        lua_rawget(state, LUA_GLOBALSINDEX);
    };
    pushSwitches();
    if (lua_isnil(state, -1)) {
        LuaHelper::sharedLuaHelper()->execFile("UISwitch.lua");
        // Drops the nil and whatever the script left on the stack, so that the second look starts
        // from the same height.
        lua_settop(state, height);
        pushSwitches();
    }
    bool shown = true;
    if (lua_istable(state, -1)) {
        lua_pushlstring(state, key.data(), key.size());
        lua_rawget(state, -2);
        if (lua_isboolean(state, -1)) {
            shown = lua_toboolean(state, -1);
            logLine("res is %d", shown);
        } else {
            logLine("not found res!");
        }
    } else {
        logLine("UISwitch not find!");
    }
    lua_settop(state, height);
    return shown;
}
