#pragma once
#include <atomic>
#include <functional>
#include <map>
#include <memory>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

namespace httplib {
class Server;
struct Request;
struct Response;
}  // namespace httplib

// A web server for this machine alone, for the local web service and the tests. It answers by path or by action (the
// query's "a"), serves parts of its answers when asked for them, and remembers what it was asked.
class HttpServer {
public:
    // Port 0 takes a free one.
    explicit HttpServer(int port = 0);
    ~HttpServer();
    HttpServer(const HttpServer&) = delete;
    HttpServer& operator=(const HttpServer&) = delete;

    int getPort() const { return port_; }
    // "http://127.0.0.1:8080", or empty when the port was taken.
    std::string getAddress() const;

    struct Request {
        std::string method, path;
        // As it came, behind the "?".
        std::string query;
        std::map<std::string, std::string> fields;
        // Of a form in the body.
        std::map<std::string, std::string> form;
        std::string contentType, range, body;
    };
    struct Answer {
        std::string body;
        int code = 200;
        std::string redirect = {};
        // The connection ends behind that many bytes of the file.
        std::size_t breakOff = std::string::npos;
        // There, or behind the end, the connection stays open instead, and nothing more comes. In a tour, whose clock
        // would wait for it too, it ends all the same.
        bool silent = false;
        // The body takes so many milliseconds, and moves all the while.
        int slow = 0;
    };
    // Runs on threads of the server, several at a time.
    using Respond = std::function<Answer(const Request&)>;
    // For a path ("/a.jpg"), everything below one ("/files/"), or an action ("version"). A path goes before an action,
    // the longer one first. A later answer replaces an earlier one.
    void on(const std::string& key, Respond respond);
    void on(const std::string& key, Answer answer);

    std::vector<Request> getRequests() const;

private:
    void handle(const httplib::Request& request, httplib::Response& response, std::string body);
    Respond find(const Request& request) const;

    std::unique_ptr<httplib::Server> server_;
    std::thread thread_;
    std::atomic<bool> ends_{false};
    int port_;
    mutable std::mutex mutex_;
    std::map<std::string, Respond> answers_;
    std::vector<Request> requests_;
};

std::string gzip(const std::string& text);
// A small gzip file that unpacks to so many megabytes.
std::string oversizedGzip(int megabytes);
