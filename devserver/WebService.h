#pragma once
#include <json/forwards.h>

#include <functional>
#include <initializer_list>
#include <map>
#include <string>

#include "devserver/HttpServer.h"

namespace devserver {

struct World;

// One request to the web service, whose field "a" names the action.
struct WebRequest {
    const std::map<std::string, std::string>& fields;  // of the query and of the form
    World& world;
    // Another number than 0 refuses the request; there is no result then.
    int error = 0;

    std::string text(const std::string& field) const;
    int number(const std::string& field) const;
};

// Actions of a feature stand in a file of their own and register themselves with the fields that the client must send.
// The function gives the answer's "result".
//   static const onAction memo("clan_msg", {"uid", "sid", …}, [](WebRequest& request) -> Json::Value { … });
using WebHandle = std::function<Json::Value(WebRequest&)>;
struct onAction {
    onAction(const char* action, std::initializer_list<const char*> fields, const WebHandle& handle);
};

// For what is no JSON: an address of its own, whose handler sees the raw body.
//   static const onPath clips("voice", [](const HttpServer::Request& request, World& world) -> HttpServer::Answer { …
//   });
using PathHandle = std::function<HttpServer::Answer(const HttpServer::Request&, World&)>;
struct onPath {
    onPath(const char* path, const PathHandle& handle);
};

// The web service, and the files that the client updates from.
class WebService {
public:
    explicit WebService(World& world, int port = 0);

    // "http://127.0.0.1:8080/"
    std::string getAddress() const { return server_.getAddress() + "/"; }
    const HttpServer& getServer() const { return server_; }

private:
    HttpServer::Answer answer(const HttpServer::Request& request);
    HttpServer::Answer file(const std::string& path) const;
    bool isNamedBy(const char* setting, const std::string& path) const;
    std::string version(const WebRequest& request) const;
    void prepareFiles();

    World& world_;
    // Files that differ from the package, as they go over the wire, by their path.
    struct Changed {
        std::string bytes;
        std::string hash;  // of the file itself
        int size;
    };
    std::map<std::string, Changed> changed_;
    std::string installHash_;
    int installSize_ = 0;
    HttpServer server_;
};

}  // namespace devserver
