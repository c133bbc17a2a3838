/*
 * Answers the client's HTTP requests, which are actions named by the field "a", paths with a
 * handler of their own, and files to download. Handlers enter two tables during static
 * initialisation. The constructor walks the path table once, so a path must be registered before
 * the service is built, whereas actions are looked up at each request. An action's result gets an
 * error number, is altered by the settings and leaves as JSON, or as XML for "version". Actions
 * and path handlers run under the world's mutex, while a download holds it just to read a setting.
 */
#include "devserver/WebService.h"

#include <json/json.h>

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <sstream>
#include <vector>

#include "base/Complain.h"
#include "base/Log.h"
#include "core/Digest.h"
#include "core/Json.h"
#include "devserver/World.h"
#include "files/Files.h"

namespace devserver {
namespace {

// The slash at the end matters, since names are appended to this text and cut off again by its
// length.
constexpr const char* resources = "Resources/640/";

// The fields must be present in a request but may be empty.
struct Action {
    std::vector<std::string> fields;
    WebHandle handle;
};
std::map<std::string, Action>& actions() {
    // Made at the first call, so that a registration in another source file finds the table
    // whatever order the globals are initialised in.
    static std::map<std::string, Action> table;
    return table;
}

std::map<std::string, PathHandle>& paths() {
    static std::map<std::string, PathHandle> table;
    return table;
}

// A file that is missing gives an empty text and no error. The fallback for the archive's hash
// relies on this.
std::string readFile(const std::string& path) {
    std::stringstream bytes;
    bytes << std::ifstream(path, std::ios::binary).rdbuf();
    return bytes.str();
}

// The installed package as one file, beside its folder.
std::string archiveOf(const World& world) {
    // The package's path must end in one slash: "data/" gives "data.zip".
    return world.package.substr(0, world.package.size() - 1) + ".zip";
}

// "--set auth.result.is_new=0" changes one value of an answer, wherever it stands. A number behind a ' is sent as a
// text.
void applySettings(const World& world, const std::string& action, Json::Value& answer) {
    for (const auto& [name, text] : world.settings) {
        // The dot belongs to the prefix. Without it, settings for "act_status" would also reach
        // the action "act".
        if (!name.starts_with(action + ".")) continue;
        Json::Value* place = &answer;
        std::stringstream path(name.substr(action.size() + 1));
        for (std::string part; std::getline(path, part, '.');) {
            // A plain value on the way gives way to null, because JsonCpp can make members in an
            // object or null but not in a number or text.
            if (!place->isObject() && !place->isNull()) *place = Json::Value();
            place = &(*place)[part];
        }
        // strtol leaves the end at the first character it can't use, so "12a" stays a text. For an
        // empty text the end is the terminator too, hence the separate check.
        char* end = nullptr;
        const long number = std::strtol(text.c_str(), &end, 10);
        if (text.starts_with('\''))
            *place = text.substr(1);
        else
            *place = !text.empty() && !*end ? Json::Value(int(number)) : Json::Value(text);
    }
}

std::string escaped(const std::string& text) {
    std::string result;
    for (char letter : text) {
        // Numeric references need no table of names: an ampersand becomes "&#38;".
        if (letter == '&' || letter == '<' || letter == '"')
            result += format("&#%d;", letter);
        else
            result += letter;
    }
    return result;
}

// An element with its plain values as attributes. Its objects become elements: of their own name at the top, otherwise
// of the name that `child` gives, and the key is one of their values already.
void writeXml(std::string& out, const std::string& name, const Json::Value& value, const std::string& child = {}) {
    // Two passes over the members, because the attributes must all be written before the tag
    // closes and the first child begins.
    out += "<" + name;
    for (const std::string& key : value.getMemberNames())
        if (!value[key].isObject()) out += format(" %s=\"%s\"", key.c_str(), escaped(value[key].asString()).c_str());
    out += ">";
    // The list {"server": {"1": {"sid": 1}}} becomes a server element with an item in it whose sid
    // is 1. The key "1" itself is not written.
    for (const std::string& key : value.getMemberNames())
        if (value[key].isObject()) writeXml(out, child.empty() ? key : child, value[key], "item");
    out += "</" + name + ">\n";
}

}  // namespace

std::string WebRequest::text(const std::string& field) const {
    auto entry = fields.find(field);
    return entry == fields.end() ? "" : entry->second;
}
int WebRequest::number(const std::string& field) const {
    // A missing field and one that is no number both give 0, so a handler can't tell them from a 0
    // that was sent.
    return std::atoi(text(field).c_str());
}

onAction::onAction(const char* action, std::initializer_list<const char*> fields, const WebHandle& handle) {
    // A second registration under the same name replaces the first.
    actions()[action] = {{fields.begin(), fields.end()}, handle};
}

onPath::onPath(const char* path, const PathHandle& handle) {
    paths()[path] = handle;
}

// The server is the last member, so it is destroyed before the tables that its handlers read.
WebService::WebService(World& world, int port) : world_(world), server_(port) {
    // Must come before the routes: downloads read these entries without a lock, so they may not
    // change once requests arrive.
    prepareFiles();
    server_.on("/Resources/", [this](const HttpServer::Request& request) { return file(request.path.substr(1)); });
    world_.webAddress = getAddress();
    // The handlers keep a reference to the entry. That holds because a std::map never moves its
    // entries and this one is static.
    for (const auto& entry : paths())
        server_.on("/" + entry.first, [this, &entry](const HttpServer::Request& request) {
            // The mutex is not recursive, so a path handler must not lock it again.
            const std::lock_guard lock(world_.mutex);
            return entry.second(request, world_);
        });
    server_.on("/", [this](const HttpServer::Request& request) { return answer(request); });
}

// What there is to update: a picture that the package lacks, a newer one, and a table that travels as a gzip file.
void WebService::prepareFiles() {
    const std::string root = world_.package + resources;
    // Pictures may carry anything behind their end.
    const std::string picture = readFile(root + "aaa/logo.png");
    const std::string table = "<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n<notice text=\"本周维护已完成\"/>\n";
    const auto add = [this](const char* name, const std::string& content, const std::string& bytes) {
        // Hash and size describe the unpacked content, even where the bytes sent are its gzip
        // form, as with notice.xml.
        changed_[name] = {bytes, Md5Util::getDataHash(content), int(content.size())};
    };
    add("update/new.png", picture, picture);
    // The byte added at the end makes hash and size differ from those of the package's own copy.
    add("aaa/logo.png", picture + "2", picture + "2");
    add("update/notice.xml", table, gzip(table));

    const std::string archive = archiveOf(world_);
    // The packer leaves it there: the archive is too large to be read at every start.
    installHash_ = readFile(archive + ".md5");
    if (installHash_.empty()) installHash_ = Md5Util::getFileHash(archive);
    std::error_code missing;
    const auto size = std::filesystem::file_size(archive, missing);
    // On failure file_size returns the largest number there is, which would turn into -1 here.
    installSize_ = missing ? 0 : int(size);
}

// Takes the lock itself, so it must not be called by a holder of it. The setting's value is
// relative to the resources: "oversized=aaa/logo.png" names "Resources/640/aaa/logo.png".
bool WebService::isNamedBy(const char* setting, const std::string& path) const {
    const std::lock_guard lock(world_.mutex);
    const auto name = world_.settings.find(setting);
    return name != world_.settings.end() && path == resources + name->second;
}

HttpServer::Answer WebService::file(const std::string& path) const {
    const auto safe = files::safeRelativePath(path);
    if (!safe) return {"refused", 403};
    if (isNamedBy("oversized", *safe)) return {oversizedGzip(/*megabytes*/ 6000)};
    // The redirect leads back to the path just asked for, so whoever follows it gets the same
    // answer while the setting stands.
    if (isNamedBy("redirected", *safe)) return {.redirect = "/" + *safe};
    // Looked up before the disk, so that the changed logo hides the one in the package.
    if (safe->starts_with(resources))
        if (auto entry = changed_.find(safe->substr(std::string(resources).size())); entry != changed_.end())
            return {entry->second.bytes};
    std::string place = world_.package + *safe;
    if (*safe == "Resources/640.zip") place = archiveOf(world_);
    if (std::filesystem::is_regular_file(place)) return {readFile(place)};
    logLine("no file %s", safe->c_str());
    return {"not found", 404};
}

// The one answer that is XML.
std::string WebService::version(const WebRequest& request) const {
    Json::Value root;
    Json::Value& client = root["client"];
    // Both echo what the client sent, so it is neither outdated nor below the minimum unless a
    // setting says otherwise.
    client["version"] = client["minimum"] = request.text("version");
    client["download"] = getAddress() + "download";
    client["download_size"] = 157286400;
    client["cdnroot"] = getAddress();
    for (const Realm& realm : World::realms()) {
        Json::Value& server = root["server"][std::to_string(realm.id)];
        server["sid"] = realm.id;
        server["name"] = realm.name;
        server["host"] = server["push_host"] = "127.0.0.1";
        // Nobody can listen on port 1 without being root.
        server["port"] = realm.listens ? world_.gamePort : 1;
        server["push_port"] = 1;
        server["open"] = realm.open;
        // As a boolean it would appear in the XML as "true" or "false" instead of 1 or 0.
        server["pass"] = int(realm.isBehindGateway);
    }
    root["files"] = Json::objectValue;
    for (const auto& [name, entry] : changed_) {
        // The size is taken before the new member is made, so the keys run from "1" without a gap.
        Json::Value& file = root["files"][std::to_string(root["files"].size() + 1)];
        file["name"] = name;
        file["hash_640"] = entry.hash;
        file["size_640"] = entry.size;
    }
    Json::Value& install = root["install"]["640"];
    // Repeats the key, which the XML drops.
    install["height"] = 640;
    install["hash"] = installHash_;
    install["size"] = installSize_;
    applySettings(world_, "version", root);
    std::string xml = "<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n";
    writeXml(xml, "root", root);
    return xml;
}

HttpServer::Answer WebService::answer(const HttpServer::Request& asked) {
    std::map<std::string, std::string> fields = asked.fields;
    // insert keeps what is there already: a field in both the query and the form has the query's
    // value.
    fields.insert(asked.form.begin(), asked.form.end());
    const std::lock_guard lock(world_.mutex);
    // A request without "a" gets an empty name here and ends as an unknown action.
    const std::string name = fields["a"];
    WebRequest request{fields, world_};
    Json::Value answer;
    auto action = actions().find(name);
    if (action == actions().end()) {
        complain("no web action \"%s\"", name.c_str());
        request.error = 404;
    } else {
        for (const std::string& field : action->second.fields) {
            // The loop goes on after a missing field, so that one request reports them all.
            if (fields.count(field)) continue;
            complain("web action %s without %s", name.c_str(), field.c_str());
            request.error = 400;
        }
        if (!request.error) answer["result"] = action->second.handle(request);
        // The handler's return value has been stored even if it refused, so it is removed here.
        if (request.error) answer.clear();
        logLine("web action %s: %d", name.c_str(), request.error);
    }
    // Asked after the handler has run: the client gets no answer, but what the action did to the
    // world stays.
    if (world_.setting(name + ".silent")) return {.silent = true};
    if (name == "version" && !request.error) return {version(request)};
    answer["errno"] = request.error;
    // Comes last, so a setting can replace even the error number, as "auth.errno=5" does.
    applySettings(world_, name, answer);
    return {Json::writeString(Json::StreamWriterBuilder(), answer)};
}

}  // namespace devserver
