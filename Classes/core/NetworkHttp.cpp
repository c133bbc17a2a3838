/*
 * Builds web requests, runs them on background threads and completes them on the caller's frame.
 * The request methods fill in a command or connection and pass it to execute, which lists it and
 * starts its run. processHttpConnect later takes a finished one out of the list, lets it process
 * its answer and deletes it. From execute on, the request belongs to the network.
 */
#include <curl/curl.h>

#include <algorithm>
#include <memory>

#include "base/Log.h"
#include "core/FileTransfers.h"
#include "core/HttpConnect.h"
#include "core/Network.h"
#include "time/Background.h"

namespace {
// Any address; the answer goes to a function.
class UrlConnect : public HttpConnect {
public:
    UrlConnect(const std::string& url, const std::string& body, Network::Completion done)
        : HttpConnect(ConnectType_Command), done_(std::move(done)) {
        setEntireURL(url.c_str());
        setPostBytes(body);
    }
    std::string getUrl() override { return getEntireURL(); }
    // Called from processHttpConnect, so the function runs on the thread of update and not on the
    // one that fetched the answer.
    void process() override { done_(succeeded(), received_); }

private:
    Network::Completion done_;
};
}  // namespace

void Network::execute(HttpConnect* request) {
    // Not safe once other threads use the library.
    [[maybe_unused]] static const CURLcode ready = curl_global_init(CURL_GLOBAL_DEFAULT);
    // Done before the thread starts, so that it cannot overlap with run.
    request->prepare();
    requests_.push_back(request);
    // The thread holds a bare pointer. The request must therefore stay alive while its status is
    // Pending, which processHttpConnect respects.
    if (background::start([request] { request->run(); })) return;
    logLine("no thread for a web request");
    // The request stays in the list, and a later frame completes it as a failure.
    request->fail();
}

void Network::processHttpConnect() {
    // Goes by the order of starting, not of finishing: with A pending and B and C done, B is
    // completed now and C on the next frame, even if C was done first.
    auto finished = std::find_if(requests_.begin(), requests_.end(),
                                 [](HttpConnect* request) { return request->getStatus() != HttpConnect::Pending; });
    if (finished == requests_.end()) return;
    // Deletes the request on leaving, after process. It is already off the list by then, so
    // process may start new requests or come back here without meeting it again.
    const std::unique_ptr<HttpConnect> request(*finished);
    requests_.erase(finished);
    logLine("Network::processHttpConnect");
    request->process();
}

void Network::requestCommand(CommandType type, Pair& get, Pair& post, Pair& extra, const std::string& json) {
    CommandConnect* command = commands::make(type);
    // Has to precede the setters, which copy the fields: what a decorator adds later would not be
    // sent. It works on the caller's own pairs, so changes show there too.
    if (auto* decorator = dynamic_cast<CommandDecorator*>(command)) decorator->decorate(get, post, extra);
    command->setGetFields(get);
    command->setPostFields(post);
    command->setExtra(extra);
    command->setPostJsonFields(json);
    execute(command);
}

void Network::requestCommand(CommandType type) {
    Pair get;
    requestCommand(type, get);
}

void Network::requestCommand(CommandType type, Pair& get) {
    requestCommand(type, get, std::string());
}

void Network::requestCommand(CommandType type, Pair& get, const std::string& json) {
    Pair post, extra;
    requestCommand(type, get, post, extra, json);
}

void Network::requestCommand(Pair& get) {
    requestCommand(CommandType_Plain, get);
}

void Network::requestCommandWithExtra(CommandType type, Pair& get, Pair& extra) {
    Pair post;
    requestCommand(type, get, post, extra);
}

void Network::requestCommandWithExtra(CommandType type, Pair& extra) {
    Pair get;
    requestCommandWithExtra(type, get, extra);
}

// Builds its command directly, so no decorator touches these fields.
void Network::requestLuaHttpCommand(const char* function, const Pair& get, const Pair& post, const Pair& extra) {
    auto* command = new LuaCommand(function);
    command->setGetFields(get);
    command->setPostFields(post);
    command->setExtra(extra);
    execute(command);
}

void Network::requestLuaGetHttpCommandByURL(const char* function, const char* url) {
    execute(new LuaCommand(function, url));
}

void Network::requestUrl(const std::string& url, const std::string& body, Completion done) {
    execute(new UrlConnect(url, body, std::move(done)));
}

void Network::requestFile(const std::string& path, const std::string& localFile, const std::string& hash) {
    auto* request = new FileConnect(path, localFile, hash);
    // A refused file skips execute altogether: no preparation and no thread, only an entry in the
    // list.
    if (request->isAllowed()) return execute(request);
    // Reported on a later frame, like any other failure.
    logLine("refused to download %s", path.c_str());
    request->fail();
    requests_.push_back(request);
}

void Network::requestData(const std::string& dataFile, const std::string& url, int size, const std::string& hash) {
    execute(new DataConnect(dataFile, url, size, hash));
}
