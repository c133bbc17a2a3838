#pragma once
#include <cstdint>
#include <functional>
#include <list>
#include <string>
#include <string_view>

#include "base/Handler.h"
#include "core/IntervalManager.h"

class HttpConnect;
class Pair;
enum CommandType : int;

// The one connection to the game server, and the web requests under way. Only the look-up of the server's address waits:
// the socket is polled on each frame, and web requests run on threads of their own.
class Network : public IntervalHandler {
public:
    static Network* sharedNetwork();

    enum Status { Idle = 0, Connecting = 1, Connected = 2, Disconnected = 3 };

    // Back to the start: no socket, empty buffers, no event. Web requests go on.
    void init();
    // What EventType_Connect tells. A request without an answer counts like a lost line.
    enum News { Opened, NeverOpened, Lost, NoAnswer };
    // Opens the connection when idle.
    void start(const char* host, unsigned short port);
    int getConnectStatus() const { return status_; }
    // 1 when queued, 0 when dropped for want of a connection.
    int sendData(std::string_view bytes);
    void update(float dt) override;
    void onConnected();
    void onDisconnected();

    // The client context is the socket: the first closes it, the last opens one if there is none.
    void initClientContext();
    void initBuffer();
    int getClientContext();

    // Requests to the web service; the type chooses the command that reads the answer, and `extra` is for that command
    // alone. The fields are copied.
    void requestCommand(CommandType type, Pair& get, Pair& post, Pair& extra, const std::string& json = {});
    void requestCommand(CommandType type);
    void requestCommand(CommandType type, Pair& get);
    void requestCommand(CommandType type, Pair& get, const std::string& json);
    void requestCommand(Pair& get);  // nobody reads the answer
    void requestCommandWithExtra(CommandType type, Pair& get, Pair& extra);
    void requestCommandWithExtra(CommandType type, Pair& extra);
    // The answer goes to a script function.
    void requestLuaHttpCommand(const char* function, const Pair& get, const Pair& post, const Pair& extra);
    void requestLuaGetHttpCommandByURL(const char* function, const char* url);
    // Any address, with raw bytes to post or none. The function hears whether it succeeded, and the answer.
    using Completion = Handler<bool, const std::string&>;
    void requestUrl(const std::string& url, const std::string& body, Completion done);

    // A resource file into memory and then, checked and whole, to its place. EventType_File tells the end.
    void requestFile(const std::string& path, const std::string& localFile, const std::string& hash);
    // A large file straight to disk, resumed where it broke off. EventType_DataProgress and EventType_DataFinish
    // tell how it goes.
    void requestData(const std::string& dataFile, const std::string& url, int size, const std::string& hash);

    // Takes over a built request and starts its thread.
    void execute(HttpConnect* request);
    // Completes the oldest finished request, one for each frame.
    void processHttpConnect();

private:
    Network() = default;

    void pollConnect();
    // False when the connection is lost.
    bool sendQueued();
    bool receive();
    void cutFrames();

    int status_ = Idle;
    int socket_ = 0;
    std::string sending_, received_;
    // Counts how often socket or buffers were given up, so that a cut in progress notices it.
    unsigned generation_ = 0;
    std::list<HttpConnect*> requests_;
};
