#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

// The server's side of the game connection, for the local game server and the tests: reads the client's frames and
// writes the server's. It serves one client at a time, a new one in place of the old, and never waits longer than
// asked.
class GameLink {
public:
    // Listens on this machine only; port 0 takes a free one.
    explicit GameLink(int port = 0);
    ~GameLink();
    GameLink(const GameLink&) = delete;
    GameLink& operator=(const GameLink&) = delete;

    int getPort() const { return port_; }
    bool isConnected() const { return client_ >= 0; }
    // Some of what was sent waits until the client has taken the rest.
    bool isSending() const { return !sending_.empty(); }

    struct Request {
        std::uint8_t id;
        std::string body;
        // The mark the client was handed last, 0xFF before that.
        std::uint8_t checkMark;
        bool compressed;
    };
    // How many connections there have been.
    int getVisitNumber() const { return visits_; }
    // The line for a gateway that a client may send before its first message.
    const std::string& getPassLine() const { return passLine_; }
    // Accepts, sends what is queued and returns the requests that have arrived whole.
    std::vector<Request> poll(int milliseconds = 0);

    void send(std::uint8_t id, std::string_view body);
    // Any bytes, for frames in pieces and for damaged ones.
    void sendBytes(std::string_view bytes);
    // What the client sent, uncut.
    std::string receiveBytes(int milliseconds = 0);
    void close();

private:
    void exchange(int milliseconds);

    int listener_ = -1, client_ = -1;
    int port_ = 0;
    std::string received_, sending_, passLine_;
    int visits_ = 0;
};
