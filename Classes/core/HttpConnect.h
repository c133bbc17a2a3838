#pragma once
#include <atomic>
#include <cstddef>
#include <cstdint>
#include <string>

#include "core/Pair.h"

// A command to the web service, a resource file, or a large file that goes straight to disk.
enum ConnectType { ConnectType_Command = 1, ConnectType_File = 2, ConnectType_Data = 5 };

// Which command reads the answer of a request. Other numbers give a plain one that ignores it.
enum CommandType : int {
    CommandType_Plain = 0,
    CommandType_Version = 1,
    CommandType_Auth = 2,
    CommandType_Login = 3,
    CommandType_Pay = 4,
    CommandType_PLCO = 10,  // an order, before it is paid through the channel
    CommandType_Act = 101,
    CommandType_ClanMemo = 102,
    CommandType_ActRed = 103,
    CommandType_Report = 104,
    CommandType_PrivacyPolicy = 105,
    CommandType_GMSDKLogin = 401,
    CommandType_GMSDKPay = 404,
    CommandType_PostLastBattleData = 500,
};

// One web request. The main thread builds, completes and deletes it; in between, one worker thread alone touches it and
// writes the status last.
class HttpConnect {
public:
    enum Status { Done = 0, Pending = 1, Failed = 2 };

    // Seconds without a byte after which a request has failed: the answer to a phone that has changed its network never
    // comes, and nothing else tells it. A slow file that moves may take its time.
    static inline std::atomic<long> patience{30};
    // Bytes that a file may take, unless the list gives it a larger size.
    static inline std::atomic<std::int64_t> mostOnDisk{1 << 30};

    explicit HttpConnect(ConnectType type) : type_(type) {}
    HttpConnect(ConnectType type, const Pair& get) : get_(get), type_(type) {}
    HttpConnect(ConnectType type, const Pair& get, const Pair& post) : get_(get), post_(post), type_(type) {}
    HttpConnect(const HttpConnect&) = delete;
    HttpConnect& operator=(const HttpConnect&) = delete;
    virtual ~HttpConnect() = default;

    virtual std::string getUrl() = 0;
    // Reads the answer, on the main thread, also after a failure.
    virtual void process() = 0;

    void setGetFields(const Pair& fields) { get_ = fields; }
    void setPostFields(const Pair& fields) { post_ = fields; }
    // Never sent: what the request has to know when it reads the answer.
    void setExtra(const Pair& fields) { extra_ = fields; }
    void setPostJsonFields(const std::string& json) { json_ = json; }
    std::string getPostFields() const { return post_.getUrl(); }
    const std::string& getPostJsonFields() const { return json_; }
    // A body of raw bytes, when there are neither fields nor JSON.
    void setPostBytes(const std::string& bytes) { bytes_ = bytes; }
    // Has the answer appended to a file instead of kept in memory, behind what the file holds already.
    void setDataFile(const std::string& path, int size, const std::string& hash);
    int getLocalLength() const { return localLength_; }
    bool getGzip() const { return gzip_; }
    ConnectType getConnectType() const { return type_; }
    void setEntireURL(const char* url) { entireUrl_ = url ? url : ""; }
    const std::string& getEntireURL() const { return entireUrl_; }

    // On the main thread, when the request is queued: the address is made from texts that may change meanwhile.
    void prepare();
    int getStatus() const { return status_.load(std::memory_order_acquire); }
    // A request that never got a thread has failed.
    void fail() { status_.store(Failed, std::memory_order_release); }

    // On the worker thread
    void run();
    void appendData(const char* bytes, int length);
    bool checkFinish() const;
    bool checkHash() const;

protected:
    bool succeeded() const { return getStatus() == Done; }

    std::string received_;
    Pair get_, post_, extra_;
    std::string dataFile_, hash_;
    int size_ = 0;
    // Both are also read for the progress while the worker runs.
    std::atomic<int> localLength_{0};
    std::atomic<int> receivedCount_{0};
    bool gzip_ = false;

private:
    bool transfer(long& code);
    bool isTooLarge() const;
    long expectedCode() const { return localLength_ ? 206 : 200; }
    void discardFullFile();

    ConnectType type_;
    std::atomic<int> status_{Pending};
    std::string json_, bytes_, entireUrl_;
    // Ready for the worker: the address, the form, and what the log calls the request.
    std::string address_, form_, name_;
    bool writeFailed_ = false;
};

// A request to the web service, whose field "a" names the action.
class CommandConnect : public HttpConnect {
public:
    CommandConnect() : HttpConnect(ConnectType_Command) {}
    std::string getUrl() override;
    void process() override {}
    virtual std::string getPathUrl() const { return {}; }
};

// A command that adds fields of its own before the request goes out.
class CommandDecorator {
public:
    virtual void decorate(Pair& get, Pair& post, Pair& extra) = 0;

protected:
    ~CommandDecorator() = default;
};

// Its answer goes to a script function.
class LuaCommand : public CommandConnect {
public:
    explicit LuaCommand(const char* function) : function_(function ? function : "") {}
    LuaCommand(const char* function, const char* url) : LuaCommand(function) { setEntireURL(url); }
    void process() override;

private:
    std::string function_;
};

// Commands register themselves by number:
//   static const CommandEntry<VersionCommand> entry(CommandType_Version);
namespace commands {
using Make = CommandConnect* (*)();
void add(CommandType type, Make make);
// A plain one for an unknown number.
CommandConnect* make(CommandType type);
}  // namespace commands

template <class T>
struct CommandEntry {
    explicit CommandEntry(CommandType type) {
        commands::add(type, []() -> CommandConnect* { return new T; });
    }
};
