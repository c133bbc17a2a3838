#include <map>

#include "base/Log.h"
#include "devserver/WebService.h"

// The voice clips of the chat, for as long as the server runs.
namespace devserver {

static const onPath voice("voice", [](const HttpServer::Request& request, World&) -> HttpServer::Answer {
    // The first is that of the sample lines.
    static std::map<int, std::string> clips{{5000, "#!AMR a sample clip"}};
    const auto field = [&](const char* name) { return request.fields.count(name) ? request.fields.at(name) : ""; };
    if (field("a") == "put_chat_log") {
        const int id = clips.rbegin()->first + 1;
        clips[id] = request.body;
        return {format(R"({"errno":0,"result":%d})", id)};
    }
    const auto clip = clips.find(std::atoi(field("id").c_str()));
    if (field("a") != "get_chat_log" || clip == clips.end()) return {"not found", 404};
    return {clip->second};
});

}  // namespace devserver
