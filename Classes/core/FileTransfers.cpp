/*
 * Turns finished downloads into events. A FileConnect holds its answer in memory until process()
 * has unpacked, checked and stored it, while a DataConnect leaves the writing to its base class
 * and only reports progress and the end. Both report success as result 0 and failure as 1.
 * process() does not ask isAllowed() again, so that question belongs before the request is queued.
 */
#include "core/FileTransfers.h"

#include <cstring>

#include "core/CoreSlots.h"
#include "core/Digest.h"
#include "core/EventManager.h"
#include "core/FileUtil.h"
#include "core/Zlib.h"
#include "files/Files.h"

constexpr float progressInterval = 0.1f;

bool isScriptFile(const std::string& path) {
    // The slash in front lets "scripts/a.txt" match, while "myscripts/a.txt" does not.
    return ("/" + path).find("/scripts/") != std::string::npos || isXXXFile(path, ".lua");
}

bool isWebPage(const std::string& content) {
    const std::string beginning = content.substr(0, 1024);
    return strcasestr(beginning.c_str(), "<html") || strcasestr(beginning.c_str(), "<!doctype html");
}

FileConnect::FileConnect(const std::string& path, const std::string& localFile, const std::string& hash)
    : HttpConnect(ConnectType_File), path_(path), localFile_(localFile) {
    hash_ = hash;
    gzip_ = isXXXFile(path, ".xml");
}

// The local file must begin with the writable directory, and what follows that must itself be a
// safe relative path. An empty one means that the content stays in memory.
bool FileConnect::isAllowed() const {
    const auto path = files::safeRelativePath(path_);
    if (!path || (isScriptFile(*path) && hash_.empty())) return false;
    const std::string& root = files::getWritableDirectory();
    return localFile_.empty() ||
           (localFile_.compare(0, root.size(), root) == 0 && files::safeRelativePath(localFile_.substr(root.size())));
}

std::string FileConnect::getUrl() {
    return slots::getResUrl() + path_;
}

// Some tables lie on the server as gzip files. False when one breaks off.
bool FileConnect::unpack() {
    // curl inflates an answer that is marked as compressed, so only a body that still begins with
    // the gzip signature is inflated here.
    if (!gzip_ || received_.compare(0, 2, "\x1f\x8b") != 0) return true;
    std::string content;
    if (zlib_util_t::gunzip(received_, content) != 0) return false;
    received_ = std::move(content);
    return true;
}

void FileConnect::process() {
    const auto isRight = [this] {
        return hash_.empty() ? !isWebPage(received_) : Md5Util::getDataHash(received_) == hash_;
    };
    // The order matters: the hash is compared with the inflated content, and nothing reaches the
    // disk before the check has passed.
    const bool done =
        succeeded() && unpack() && isRight() && (localFile_.empty() || files::write(localFile_, received_));
    Pair payload;
    payload.set("filename", path_);
    payload.set("result", done ? 0 : 1);
    payload.set("length", int(received_.size()));
    EventManager::sharedEventManager()->fire(EventType_File, payload);
}

DataConnect::DataConnect(const std::string& dataFile, const std::string& url, int size, const std::string& hash)
    : HttpConnect(ConnectType_Data) {
    setEntireURL(url.c_str());
    setDataFile(dataFile, size, hash);
}

void DataConnect::update(float dt) {
    elapsed_ += dt;
    // At 60 frames a second this lets about one call in six or seven through.
    if (elapsed_ < progressInterval) return;
    elapsed_ = 0;
    Pair payload;
    payload.set("filename", dataFile_);
    // Counts what an earlier attempt left on disk: 300 bytes there and 50 received give 350.
    payload.set("cur", localLength_ + receivedCount_);
    payload.set("max", size_);
    EventManager::sharedEventManager()->fire(EventType_DataProgress, payload);
}

void DataConnect::process() {
    Pair payload;
    payload.set("result", succeeded() ? 0 : 1);
    payload.set("filename", dataFile_);
    EventManager::sharedEventManager()->fire(EventType_DataFinish, payload);
}
