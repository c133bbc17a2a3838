/*
 * Carries frames between one client and the server over non-blocking local sockets. Accepting,
 * sending and receiving all happen in exchange(), which poll(), receiveBytes() and the sending
 * methods call. Bytes therefore gather in received_ even during a send, until poll() cuts them
 * into requests or receiveBytes() takes them raw. What the socket does not take at once stays in
 * sending_ for a later exchange.
 */
#include "devserver/GameLink.h"

#include <arpa/inet.h>
#include <fcntl.h>
#include <netinet/in.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <cerrno>
#include <utility>

#include "base/Log.h"
#include "core/MsgCenter.h"
#include "core/Zlib.h"

constexpr std::size_t headerSize = 5;  // of the client's frames
constexpr std::uint8_t compressedMarker = 0xFE;

GameLink::GameLink(int port) {
    listener_ = socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
    const int on = 1;
    setsockopt(listener_, SOL_SOCKET, SO_REUSEADDR, &on, sizeof on);
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    address.sin_port = htons(std::uint16_t(port));
    socklen_t size = sizeof address;
    if (bind(listener_, reinterpret_cast<sockaddr*>(&address), size) || listen(listener_, 4)) {
        logLine("the game server cannot listen on port %d", port);
        return;
    }
    // With port 0 the system picks the port, so the real one has to be asked for. After a failure
    // above, port_ stays 0.
    getsockname(listener_, reinterpret_cast<sockaddr*>(&address), &size);
    port_ = ntohs(address.sin_port);
}

GameLink::~GameLink() {
    close();
    ::close(listener_);
}

void GameLink::close() {
    if (client_ >= 0) ::close(client_);
    client_ = -1;
    received_.clear();
    sending_.clear();
}

// The length takes two bytes, the low one first, so a body may have 65535 bytes at most.
void GameLink::send(std::uint8_t id, std::string_view body) {
    // The client does not use the third byte.
    std::string frame{char(body.size()), char(body.size() >> 8), 0, char(id)};
    sendBytes(frame.append(body));
}

void GameLink::sendBytes(std::string_view bytes) {
    if (client_ < 0) return;
    sending_ += bytes;
    exchange(0);
}

void GameLink::exchange(int milliseconds) {
    // POLLOUT is asked for only while something is queued; an idle socket is nearly always
    // writable and would end the wait at once.
    pollfd entries[] = {{listener_, POLLIN, 0}, {client_, short(POLLIN | (sending_.empty() ? 0 : POLLOUT)), 0}};
    if (::poll(entries, client_ < 0 ? 1 : 2, milliseconds) <= 0) return;
    if (entries[0].revents) {
        const int fresh = accept4(listener_, nullptr, nullptr, SOCK_NONBLOCK | SOCK_CLOEXEC);
        if (fresh < 0) return;
        // Clears both buffers too, so no half frame of the old client runs into those of the new
        // one.
        close();
        client_ = fresh;
        ++visits_;
        passLine_.clear();
        const int on = 1;
        setsockopt(client_, IPPROTO_TCP, TCP_NODELAY, &on, sizeof on);
    }
    if (!sending_.empty()) {
        const ssize_t taken = ::send(client_, sending_.data(), sending_.size(), MSG_NOSIGNAL);
        if (taken > 0) sending_.erase(0, taken);
    }
    char piece[4096];
    ssize_t count;
    while ((count = recv(client_, piece, sizeof piece, 0)) > 0) received_.append(piece, count);
    // 0 means that the client has hung up, EAGAIN only that nothing more is there for now.
    if (count == 0 || (errno != EAGAIN && errno != EINTR)) {
        // The last requests still count.
        std::string rest = std::move(received_);
        close();
        received_ = std::move(rest);
        return;
    }
    // The client holds a request back until the one before is acknowledged: 40 ms, when that one gets no answer.
    const int on = 1;
    setsockopt(client_, IPPROTO_TCP, TCP_QUICKACK, &on, sizeof on);
}

std::string GameLink::receiveBytes(int milliseconds) {
    exchange(milliseconds);
    return std::exchange(received_, {});
}

std::vector<GameLink::Request> GameLink::poll(int milliseconds) {
    exchange(milliseconds);
    std::vector<Request> requests;
    // The line for a gateway; no message begins like this.
    if (received_.starts_with("GET ")) {
        const std::size_t end = received_.find("\r\n\r\n");
        // Until the blank line has come nothing is cut, since the text would be taken for frames.
        if (end == std::string::npos) return requests;
        passLine_ = received_.substr(0, end + 4);
        received_.erase(0, end + 4);
    }
    std::size_t start = 0;
    while (received_.size() - start >= headerSize) {
        auto header = reinterpret_cast<const unsigned char*>(received_.data() + start);
        const std::size_t length = header[0] | header[1] << 8;
        // The bytes 2C 01 make a length of 300, so that frame is whole from 305 bytes on; until
        // then it stays for the next call.
        if (received_.size() - start < headerSize + length) break;
        Request request{header[4], received_.substr(start + headerSize, length),
                        std::uint8_t(header[2] ^ MsgCenter::checkMask), header[3] == compressedMarker};
        // Moves on before unpacking, so that a damaged body costs only its own message.
        start += headerSize + length;
        if (request.compressed) {
            // Behind two bytes with the length that it will have.
            const std::string packed = std::move(request.body);
            if (packed.size() < 2 || zlib_util_t::uncompress(packed.substr(2), request.body)) {
                logLine("message %d cannot be unpacked", request.id);
                continue;
            }
        }
        requests.push_back(std::move(request));
    }
    received_.erase(0, start);
    return requests;
}
