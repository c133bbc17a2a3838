#include "core/DownloadLogic.h"

#include <algorithm>

#include "base/Log.h"
#include "core/Account.h"
#include "core/CoreSlots.h"
#include "core/FileTransfers.h"
#include "core/FileUtil.h"
#include "core/Network.h"
#include "core/Pair.h"
#include "files/Files.h"

// Between two files on demand, and before a failed file is tried again: a full disk would fail on every frame.
constexpr float requestInterval = 0.5f;
// Of a client that has all files.
constexpr int completeLevel = 2;

DownloadLogic* DownloadLogic::sharedDownloadLogic() {
    static auto* logic = new DownloadLogic;
    return logic;
}

DownloadLogic::DownloadLogic() {
    registerEvent(EventType_File);
}

void DownloadLogic::downloadFile(const std::string& name) {
    // Every item's icon asks for the placeholder, and the queue moves by one name a frame.
    if (std::ranges::find(queue_, name) == queue_.end()) queue_.push_back(name);
}

void DownloadLogic::verify(int level) {
    files_.clear();
    done_ = total_ = 0;
    if (level > packageLevel) return;
    for (const auto& [name, file] : account().clientInfo.files) {
        if (file.res <= level) continue;
        const std::string path = resourcePath(name);
        if (path.empty()) {
            logLine("no file of this client: %s", name.c_str());
            continue;
        }
        if (isFileExist(files::getWritableDirectory() + path)) continue;
        files_[path] = {deltafileinfo::Pending, file.size};
        total_ += file.size;
    }
}

void DownloadLogic::start() {
    active_ = true;
    current_.clear();
    doRequestFile();
}

void DownloadLogic::stop() {
    if (!active_) return;
    active_ = false;
    current_.clear();
    slots::startGame();
}

bool DownloadLogic::getProgress(int& done, int& total, std::string& name) const {
    done = done_;
    total = total_;
    name = current_;
    return active_;
}

bool DownloadLogic::isResourceCompleted() const {
    return std::all_of(files_.begin(), files_.end(),
                       [](const auto& file) { return file.second.state == deltafileinfo::Received; });
}

bool DownloadLogic::getIsCityNeedToLoad(int city) const {
    const auto& manifest = account().clientInfo.files;
    const auto picture = manifest.find(format("scene/%d.jpg", city));
    return picture != manifest.end() && picture->second.res != packageLevel && !isResourceCompleted();
}

std::string DownloadLogic::getRealPlayerId(const std::string& model, bool variant) const {
    const std::string sheet = "zzz/player/" + model;
    const bool isThere = isFileExist(files::fullPath(sheet + ".plist")) && isFileExist(files::fullPath(sheet + ".tex"));
    return isThere ? model : variant ? "9999a" : "9999";
}

void DownloadLogic::update(float dt) {
    processDownload(dt);
    processNextFiles(dt);
}

void DownloadLogic::onEventFired(EventType type, IPair* payload) {
    if (type != EventType_File || !payload) return;
    processFileResult(payload->getInt("result"), payload->getString("filename"), payload->getInt("length"));
}

// One file at a time, and first the one that was asked for but has not come.
void DownloadLogic::doRequestFile() {
    retryIn_ = 0;
    for (int state : {deltafileinfo::Requested, deltafileinfo::Pending}) {
        for (auto& [path, file] : files_) {
            if (file.state != state) continue;
            file.state = deltafileinfo::Requested;
            current_ = path;
            return requestFile(path);
        }
    }
}

// Scripts must be as the newest list of files says, or else the package's. Pictures and models are taken as they come.
static std::string expectedHash(const std::string& path) {
    if (!isScriptFile(path)) return {};
    const std::size_t folder = resourcePath("-").size() - 1;  // the length of what it puts before a name
    const std::string name = path.substr(std::min(folder, path.size()));
    const auto& newest = account().updateInfo.files;
    const auto& packaged = account().clientInfo.files;
    if (auto file = newest.find(name); file != newest.end() && !file->second.hash.empty()) return file->second.hash;
    auto file = packaged.find(name);
    return file == packaged.end() ? "" : file->second.hash;
}

void DownloadLogic::requestFile(const std::string& path) {
    Network::sharedNetwork()->requestFile(path, files::getWritableDirectory() + path, expectedHash(path));
}

void DownloadLogic::processFileResult(int result, const std::string& name, int length) {
    const auto file = files_.find(name);
    if (!active_ || file == files_.end() || file->second.state == deltafileinfo::Received) return;
    if (result) {
        logLine("文件下载失败:%s", name.c_str());
        retryIn_ = requestInterval;
        return;
    }
    file->second.state = deltafileinfo::Received;
    done_ += length;
    doRequestFile();
}

void DownloadLogic::processDownload(float dt) {
    if (!active_) return;
    if (isResourceCompleted()) {
        active_ = false;
        slots::writeLocalVer(completeLevel);
        slots::startGame();
    } else if (retryIn_ > 0) {
        retryIn_ -= dt;
        if (retryIn_ <= 0) doRequestFile();
    }
}

void DownloadLogic::processNextFiles(float dt) {
    timer_ += dt;
    if (timer_ < requestInterval || queue_.empty()) return;
    const std::string name = queue_.front();
    queue_.pop_front();
    // A name that leads elsewhere is refused by the request, which reports it like any failure.
    const std::string safe = resourcePath(name), path = safe.empty() ? name : safe;
    if (!requested_.insert(path).second) return;
    requestFile(path);
    timer_ = 0;
}
