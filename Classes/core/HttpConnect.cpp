/*
 * Carries one web request through libcurl. prepare() fixes the address and form on the main
 * thread, then run() on a worker either finds the file complete on disk or calls transfer(), whose
 * write callback feeds appendData(). Without a data file the answer gathers in received_; with
 * one, received_ is only a buffer that is appended to disk. localLength_ ties the steps together:
 * it sets where a download resumes, which response code is expected and how much counts towards
 * the limit.
 */
#include "core/HttpConnect.h"

#include <curl/curl.h>
#include <unistd.h>

#include <algorithm>
#include <cstdio>
#include <memory>

#include "base/Log.h"
#include "core/Digest.h"
#include "core/FileUtil.h"
#include "core/Zlib.h"

constexpr long connectTimeout = 10000;  // milliseconds
constexpr std::size_t writeSize = 1 << 20;
constexpr long mostRedirects = 5;

// The action of a command or the name of a file. The rest of an address may hold the account's token.
static std::string shownName(const Pair& fields, const std::string& address) {
    if (std::string action = fields.getString("a"); !action.empty()) return action;
    const std::string path = address.substr(0, address.find_first_of("?#"));
    const std::size_t host = path.find("://");
    const std::size_t slash = path.rfind('/');
    return host == std::string::npos || slash < host + 3 ? "" : path.substr(slash + 1);
}

void HttpConnect::setDataFile(const std::string& path, int size, const std::string& hash) {
    dataFile_ = path;
    size_ = size;
    hash_ = hash;
    // Bytes already on disk make this a resumed request; a missing file gives 0 and a fresh one.
    localLength_ = getFileLength(path);
}

void HttpConnect::prepare() {
    address_ = entireUrl_.empty() ? getUrl() : entireUrl_;
    form_ = getPostFields();
    name_ = shownName(get_, address_);
}

void HttpConnect::run() {
    long code = 0;
    // A complete file with the right hash needs no connection, and the log then shows code 0.
    bool done = localLength_ && checkFinish();
    if (!done) {
        // Nothing can be added to such a file that would make it right.
        if (localLength_) discardFullFile();
        done = transfer(code);
    }
    logLine("Network::curl_thread %s: %ld, %s", name_.c_str(), code, done ? "done" : "failed");
    // From here on the request belongs to the main thread.
    status_.store(done ? Done : Failed, std::memory_order_release);
}

bool HttpConnect::transfer(long& code) {
    const std::unique_ptr<CURL, decltype(&curl_easy_cleanup)> handle(curl_easy_init(), curl_easy_cleanup);
    CURL* curl = handle.get();
    if (!curl) return false;

    curl_easy_setopt(curl, CURLOPT_URL, address_.c_str());
    curl_easy_setopt(curl, CURLOPT_PROTOCOLS_STR, "http,https");
    curl_easy_setopt(curl, CURLOPT_FOLLOWLOCATION, 1L);
    curl_easy_setopt(curl, CURLOPT_MAXREDIRS, mostRedirects);
    // Keeps curl from using signals for its timeouts, which is unsuitable away from the main
    // thread.
    curl_easy_setopt(curl, CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(curl, CURLOPT_CONNECTTIMEOUT_MS, connectTimeout);
    // Fewer than one byte a second for the whole of the patience breaks the transfer off.
    curl_easy_setopt(curl, CURLOPT_LOW_SPEED_LIMIT, 1L);
    curl_easy_setopt(curl, CURLOPT_LOW_SPEED_TIME, patience.load());
    curl_easy_setopt(curl, CURLOPT_SSL_VERIFYPEER, 1L);
    if (gzip_) curl_easy_setopt(curl, CURLOPT_ACCEPT_ENCODING, "gzip");
    if (localLength_) curl_easy_setopt(curl, CURLOPT_RESUME_FROM_LARGE, curl_off_t(localLength_));

    // JSON goes before the form, and the form before raw bytes. curl does not copy the body, so
    // this refers to a member that outlives the transfer.
    const std::string& body = !json_.empty() ? json_ : !form_.empty() ? form_ : bytes_;
    if (!body.empty()) {
        // The explicit size lets a body with zero bytes in it go out whole.
        curl_easy_setopt(curl, CURLOPT_POSTFIELDSIZE_LARGE, curl_off_t(body.size()));
        curl_easy_setopt(curl, CURLOPT_POSTFIELDS, body.data());
    }
    // A form needs no header of its own, because curl labels it as one by default.
    const char* type = !json_.empty()  ? "Content-Type:application/json;charset=UTF-8"
                       : form_.empty() ? "Content-Type:application/octet-stream"
                                       : nullptr;
    const std::unique_ptr<curl_slist, decltype(&curl_slist_free_all)> headers(
        type && !body.empty() ? curl_slist_append(nullptr, type) : nullptr, curl_slist_free_all);
    curl_easy_setopt(curl, CURLOPT_HTTPHEADER, headers.get());

    struct Writer {
        HttpConnect* request;
        CURL* curl;
    } writer{this, curl};
    // The plus sign makes a plain function pointer of the lambda, which the variadic
    // curl_easy_setopt() needs.
    const auto write = +[](char* bytes, std::size_t size, std::size_t count, void* context) {
        auto [request, curl] = *static_cast<Writer*>(context);
        long code = 0;
        curl_easy_getinfo(curl, CURLINFO_RESPONSE_CODE, &code);
        // An error page is no part of the file.
        if (request->dataFile_.empty() || code == request->expectedCode())
            request->appendData(bytes, int(size * count));
        // Any number other than the size offered makes curl stop with an error.
        return request->writeFailed_ || request->isTooLarge() ? 0 : size * count;
    };
    curl_easy_setopt(curl, CURLOPT_WRITEFUNCTION, write);
    curl_easy_setopt(curl, CURLOPT_WRITEDATA, &writer);

    const CURLcode error = curl_easy_perform(curl);
    curl_easy_getinfo(curl, CURLINFO_RESPONSE_CODE, &code);
    // Here the partial file goes too, whereas after a broken connection it stays for a later
    // resume.
    if (isTooLarge()) {
        received_.clear();
        unlink(dataFile_.c_str());
        return false;
    }
    // Has to come before checkHash(), which reads the file, and runs after an error as well, so
    // that the bytes received so far can be resumed from.
    appendData(nullptr, 0);  // writes what is still in memory
    if (error || code != expectedCode() || writeFailed_) return false;
    if (checkHash()) return true;
    discardFullFile();
    return false;
}

// The sum is made in 64 bits, since two ints could overflow. On disk, a listed size above
// mostOnDisk raises the limit to that size.
bool HttpConnect::isTooLarge() const {
    const std::int64_t length = std::int64_t(localLength_) + receivedCount_;
    return length > (dataFile_.empty() ? zlib_util_t::mostBytes : std::max<std::int64_t>(mostOnDisk, size_));
}

// A length of 0 is the final flush; otherwise bytes gather until there is 1 MiB to write.
void HttpConnect::appendData(const char* bytes, int length) {
    if (length > 0) {
        receivedCount_ += length;
        received_.append(bytes, length);
    }
    if (received_.empty() || dataFile_.empty()) return;
    if (length && received_.size() < writeSize) return;
    logLine(length ? "获取数据: %d" : "最后数据: %d", int(received_.size()));
    std::FILE* file = std::fopen(dataFile_.c_str(), "ab");
    const bool written = file && std::fwrite(received_.data(), 1, received_.size(), file) == received_.size();
    // fclose() writes out what the stream still buffers, so a full disk may only show here.
    const bool closed = file && std::fclose(file) == 0;
    if (!written || !closed) writeFailed_ = true;
    received_.clear();
}

bool HttpConnect::checkFinish() const {
    // Without a hash the right length proves nothing, so run() discards a full file and fetches it
    // again.
    return !dataFile_.empty() && !hash_.empty() && localLength_ > 0 && localLength_ == size_ && checkHash();
}

bool HttpConnect::checkHash() const {
    return dataFile_.empty() || hash_.empty() || Md5Util::getFileHash(dataFile_) == hash_;
}

// Keeps a file shorter than size_ for resuming. With a size_ of 1000, 400 bytes stay, while 1000
// are deleted, and the next transfer then starts from nothing and expects 200 instead of 206.
void HttpConnect::discardFullFile() {
    if (dataFile_.empty() || getFileLength(dataFile_) < size_) return;
    unlink(dataFile_.c_str());
    localLength_ = 0;
}
