/*
 * Takes the one non-blocking socket from idle through connecting to connected, and moves bytes
 * both ways. After start, update does the work: it waits for the connection, then sends what
 * sendData has queued, receives, and cuts the received bytes into messages for MsgCenter. A lost
 * or failed connection ends in Disconnected, and start acts only when Idle, so init has to come
 * before another attempt. Closing the socket or emptying the buffers raises generation_, by which
 * running loops notice a restart.
 */
#include "core/Network.h"

#include <fcntl.h>
#include <netdb.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <cerrno>

#include "base/Log.h"
#include "core/EventManager.h"
#include "core/MsgCenter.h"
#include "core/Pair.h"

// The length of the body in two bytes, one that means nothing to the client, and the message's id.
constexpr std::size_t headerSize = 4;

static bool isReady(int socket, short what) {
    pollfd entry{socket, what, 0};
    // A timeout of 0 makes poll return at once. Errors and hang-ups count as ready too, so that
    // the call that follows can find them.
    return poll(&entry, 1, 0) > 0;
}

static bool wouldBlock() {
    // An interrupted call also lost nothing, and the next frame tries again.
    return errno == EAGAIN || errno == EWOULDBLOCK || errno == EINTR;
}

static int openSocket(int family, int type, int protocol) {
    const int handle = socket(family, type, protocol);
    // Failure becomes 0, since the class uses 0 for having no socket.
    if (handle < 0) return 0;
    fcntl(handle, F_SETFL, fcntl(handle, F_GETFL) | O_NONBLOCK);
    // A line that takes nothing for so long is dead.
    constexpr int milliseconds = 60'000;
    setsockopt(handle, IPPROTO_TCP, TCP_USER_TIMEOUT, &milliseconds, sizeof milliseconds);
    return handle;
}

static void reportConnection(int result) {
    Pair payload;
    payload.set("result", result);
    EventManager::sharedEventManager()->fire(EventType_Connect, payload);
}

Network* Network::sharedNetwork() {
    static auto* network = new Network;
    return network;
}

void Network::init() {
    status_ = Idle;
    initClientContext();
    initBuffer();
}

void Network::initClientContext() {
    ++generation_;
    if (socket_) close(socket_);
    socket_ = 0;
}

void Network::initBuffer() {
    ++generation_;
    sending_.clear();
    received_.clear();
}

// That asking for the socket makes one came with the game.
int Network::getClientContext() {
    if (!socket_) socket_ = openSocket(AF_INET, SOCK_STREAM, 0);
    return socket_;
}

void Network::start(const char* host, unsigned short port) {
    if (status_ != Idle) return;
    addrinfo hints{};
    hints.ai_family = AF_UNSPEC;
    hints.ai_socktype = SOCK_STREAM;
    hints.ai_protocol = IPPROTO_TCP;
    addrinfo* address = nullptr;
    if (int error = getaddrinfo(host, std::to_string(port).c_str(), &hints, &address)) {
        logLine("%s", gai_strerror(error));
        address = nullptr;
    }
    if (!address) return onDisconnected();

    if (!socket_) socket_ = openSocket(address->ai_family, address->ai_socktype, address->ai_protocol);
    const int result = socket_ ? connect(socket_, address->ai_addr, address->ai_addrlen) : -1;
    // Taken before freeaddrinfo, which could overwrite errno. A non-blocking connect normally
    // reports EINPROGRESS, and update then waits for the outcome.
    const bool underWay = socket_ && result < 0 && errno == EINPROGRESS;
    freeaddrinfo(address);
    if (underWay)
        status_ = Connecting;
    else if (result == 0)
        onConnected();
    else
        onDisconnected();
}

void Network::onConnected() {
    logLine("连接成功");
    status_ = Connected;
    reportConnection(Opened);
}

void Network::onDisconnected() {
    logLine("连接已经断开");
    // Remembered before the status changes: it separates a line that was Lost from one that was
    // NeverOpened.
    const bool wasConnected = status_ == Connected;
    initClientContext();
    initBuffer();
    status_ = Disconnected;
    // Told last, when socket, buffers and status are settled. A listener that calls init and start
    // from here would otherwise have its new state overwritten.
    reportConnection(wasConnected ? Lost : NeverOpened);
}

// Only queues the bytes; they leave in a later sendQueued.
int Network::sendData(std::string_view bytes) {
    if (status_ != Connected || bytes.empty()) return 0;
    sending_ += bytes;
    return 1;
}

void Network::update(float) {
    processHttpConnect();
    if (status_ == Connecting) return pollConnect();
    if (status_ != Connected) return;

    const bool sent = sendQueued();
    // receive stands first so that it runs even after a failed send, and bytes that had already
    // arrived are still read.
    const bool lost = !receive() || !sent;
    // What came with the close counts: it says why a login was refused.
    const unsigned generation = generation_;
    cutFrames();
    // A message may have restarted the client.
    if (lost && generation == generation_) onDisconnected();
}

void Network::pollConnect() {
    // The socket turns writable when the attempt ends, well or badly; SO_ERROR tells which.
    if (!isReady(socket_, POLLOUT)) return;
    int error = 0;
    socklen_t size = sizeof error;
    getsockopt(socket_, SOL_SOCKET, SO_ERROR, &error, &size);
    if (error)
        onDisconnected();
    else
        onConnected();
}

bool Network::sendQueued() {
    if (sending_.empty() || !isReady(socket_, POLLOUT)) return true;
    // MSG_NOSIGNAL gives an error instead of a signal that would end the process. The socket may
    // take only a part: of 10000 bytes with 4000 taken, 6000 stay for the next frame.
    const ssize_t taken = send(socket_, sending_.data(), sending_.size(), MSG_NOSIGNAL);
    if (taken < 0) return wouldBlock();
    sending_.erase(0, taken);
    return true;
}

bool Network::receive() {
    char piece[4096];
    while (isReady(socket_, POLLIN)) {
        const ssize_t count = recv(socket_, piece, sizeof piece, 0);
        // 0 means that the other side has closed. A negative count is a loss only if the error is
        // more than having nothing to read yet.
        if (count <= 0) return count < 0 && wouldBlock();
        received_.append(piece, count);
    }
    return true;
}

// Hands on the complete messages and keeps the rest. Of 13 bytes whose first header gives length
// 5, the first 9 are one message; if the next header asks for 3 more bytes, the remaining 4 wait
// for the next receive.
void Network::cutFrames() {
    // Taken out, since a message may restart the client and with it empty the buffer.
    const std::string bytes = std::move(received_);
    received_.clear();
    const unsigned generation = generation_;
    std::size_t start = 0;
    while (bytes.size() - start >= headerSize) {
        auto header = reinterpret_cast<const unsigned char*>(bytes.data() + start);
        const std::size_t length = header[0] | header[1] << 8;
        if (bytes.size() - start < headerSize + length) break;
        const char* body = length ? bytes.data() + start + headerSize : nullptr;
        MsgCenter::sharedMsgCenter()->processPacketData(header[3], body, int(length));
        // What is left belongs to the connection that was given up, and must not reach the buffer
        // of a new one.
        if (generation != generation_) return;
        start += headerSize + length;
    }
    received_ = bytes.substr(start);
}
