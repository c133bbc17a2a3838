/*
 * Runs a web server on the loopback address and packs gzip bodies. The constructor binds the port
 * and starts one thread that listens; the library then calls handle(), which turns its request
 * into a Request, remembers it, looks up a Respond with find() and sends the Answer whole or in
 * pieces. The answers and the remembered requests are shared by these calls and the callers of
 * on() and getRequests(), so mutex_ guards both. The destructor must set ends_ before it stops the
 * server and joins the thread, or a silent answer would hold it up.
 */
#include "devserver/HttpServer.h"

#include <httplib.h>
#include <zlib.h>

#include <algorithm>

#include "time/Background.h"

HttpServer::HttpServer(int port) : server_(std::make_unique<httplib::Server>()), port_(port) {
    const auto plain = [this](const httplib::Request& request, httplib::Response& response) {
        handle(request, response, {});
    };
    // Read here, since the library refuses forms above 8 KB, and stored battles and voice clips are larger.
    const auto withBody = [this](const httplib::Request& request, httplib::Response& response,
                                 const httplib::ContentReader& read) {
        std::string body;
        read([&](const char* data, std::size_t size) {
            body.append(data, size);
            return true;
        });
        handle(request, response, std::move(body));
    };
    server_->Get(".*", plain);
    server_->Post(".*", withBody);

    const char* const host = "127.0.0.1";
    // The port is bound here and not in the thread, so getPort() and getAddress() are final once
    // the constructor returns. A failed bind leaves port_ at 0 or below, and no thread starts.
    if (!port_)
        port_ = server_->bind_to_any_port(host);
    else if (!server_->bind_to_port(host, port_))
        port_ = 0;
    if (port_ > 0) thread_ = std::thread([this] { server_->listen_after_bind(); });
}

HttpServer::~HttpServer() {
    if (!thread_.joinable()) return;
    ends_ = true;
    // Stopping has no effect before the thread listens.
    while (!server_->is_running()) std::this_thread::yield();
    server_->stop();
    thread_.join();
}

std::string HttpServer::getAddress() const {
    return port_ > 0 ? "http://127.0.0.1:" + std::to_string(port_) : "";
}

void HttpServer::on(const std::string& key, Respond respond) {
    const std::lock_guard lock(mutex_);
    answers_[key] = std::move(respond);
}

void HttpServer::on(const std::string& key, Answer answer) {
    // Kept by value in the function, so the caller's Answer may go away.
    on(key, [answer](const Request&) { return answer; });
}

std::vector<HttpServer::Request> HttpServer::getRequests() const {
    // The copy lets the caller read on while new requests arrive.
    const std::lock_guard lock(mutex_);
    return requests_;
}

// The caller holds mutex_. For "/files/a/b.jpg" it tries that path, then "/files/a/", "/files/"
// and "/", and at last the action.
HttpServer::Respond HttpServer::find(const Request& request) const {
    if (auto exact = answers_.find(request.path); exact != answers_.end()) return exact->second;
    for (std::string folder = request.path; !folder.empty();) {
        // Cuts behind the last slash. Without a slash, npos + 1 is 0, which empties the folder and
        // ends the loop.
        folder.resize(folder.rfind('/', folder.size() - 1) + 1);
        if (auto below = answers_.find(folder); below != answers_.end()) return below->second;
        // With its slash still there, the next rfind() would find the same folder again, and the
        // loop would not end.
        if (!folder.empty()) folder.pop_back();
    }
    const auto action = request.fields.find("a");
    const auto answer = action == request.fields.end() ? answers_.end() : answers_.find(action->second);
    return answer == answers_.end() ? nullptr : answer->second;
}

void HttpServer::handle(const httplib::Request& asked, httplib::Response& response, std::string body) {
    Request request{.method = asked.method, .path = asked.path, .body = std::move(body)};
    const std::size_t query = asked.target.find('?');
    if (query != std::string::npos) request.query = asked.target.substr(query + 1);
    // Of a field that comes twice, the map keeps the first.
    request.fields.insert(asked.params.begin(), asked.params.end());
    request.contentType = asked.get_header_value("Content-Type");
    if (request.contentType.starts_with("application/x-www-form-urlencoded")) {
        httplib::Params form;
        httplib::detail::parse_query_text(request.body, form);
        request.form.insert(form.begin(), form.end());
    }
    request.range = asked.get_header_value("Range");

    Respond respond;
    {
        // The lock ends before the Respond runs, so that a slow one holds up nobody and one that
        // calls on() does not lock itself out. The request is remembered before it is answered:
        // who has the answer finds it in getRequests().
        const std::lock_guard lock(mutex_);
        requests_.push_back(request);
        respond = find(request);
    }
    const Answer answer = respond ? respond(request) : Answer{"not found", 404};
    if (!answer.redirect.empty()) return response.set_redirect(answer.redirect);
    // Without a code the library chooses between the whole and a part.
    if (answer.code != 200) response.status = answer.code;
    const std::string type = "application/octet-stream";
    if (!answer.silent && !answer.slow && answer.breakOff >= answer.body.size())
        return response.set_content(answer.body, type);
    // The length promised is that of the whole body, so a client can tell that the connection
    // ended early.
    const std::size_t end = std::min(answer.breakOff, answer.body.size());
    // A silent answer promises one byte more than ever comes; in a tour it breaks off, or the whole game would wait.
    response.set_content_provider(answer.body.size() + answer.silent, type,
                                  [this, answer, end](std::size_t offset, std::size_t length, httplib::DataSink& sink) {
                                      constexpr int pieces = 20;
                                      if (answer.slow) {
                                          std::this_thread::sleep_for(std::chrono::milliseconds(answer.slow / pieces));
                                          // The added 1 rounds up, so twenty pieces suffice and
                                          // none is empty: 2000 bytes in 1000 ms go out as pieces
                                          // of at most 101 bytes, 50 ms apart.
                                          length = std::min(length, end / pieces + 1);
                                      }
                                      if (offset < end)
                                          return sink.write(answer.body.data() + offset,
                                                            std::min(length, end - offset));
                                      while (answer.silent && !ends_ && !background::isHeld() && sink.is_writable())
                                          std::this_thread::sleep_for(std::chrono::milliseconds(10));
                                      // False tells the library to drop the connection.
                                      return false;
                                  });
}

static void beginGzip(z_stream& stream) {
    // The 16 on top of MAX_WBITS asks zlib for a gzip header and trailer instead of its own.
    deflateInit2(&stream, Z_BEST_COMPRESSION, Z_DEFLATED, MAX_WBITS + 16, 8, Z_DEFAULT_STRATEGY);
}

std::string gzip(const std::string& text) {
    z_stream stream{};
    beginGzip(stream);
    // deflateBound() gives the worst case, so a single deflate() with Z_FINISH gets through.
    std::string packed(deflateBound(&stream, text.size()), 0);
    stream.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(text.data()));
    stream.avail_in = uInt(text.size());
    stream.next_out = reinterpret_cast<Bytef*>(packed.data());
    stream.avail_out = uInt(packed.size());
    deflate(&stream, Z_FINISH);
    packed.resize(stream.total_out);
    deflateEnd(&stream);
    return packed;
}

// Behind a full flush the same bytes pack to the same bytes again, so one megabyte is packed for all.
std::string oversizedGzip(int megabytes) {
    z_stream stream{};
    beginGzip(stream);
    std::string content(1 << 20, '\0'), packed(1 << 16, '\0');
    const auto pack = [&] {
        stream.next_in = reinterpret_cast<Bytef*>(content.data());
        stream.avail_in = uInt(content.size());
        stream.next_out = reinterpret_cast<Bytef*>(packed.data());
        stream.avail_out = uInt(packed.size());
        deflate(&stream, Z_FULL_FLUSH);
        return packed.substr(0, packed.size() - stream.avail_out);
    };
    // The first piece also carries the gzip header, so only the second may be repeated. For 3
    // megabytes the result is the first and twice the second.
    std::string all = pack();
    const std::string next = pack();
    deflateEnd(&stream);
    while (--megabytes > 0) all += next;
    return all;
}
