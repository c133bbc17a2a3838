/*
 * Compares the files of the version answer with those in the writable directory and downloads what
 * is missing or differs, one at a time. start() fills queue_ and requests its first entry; a File
 * event for a queued name removes that entry and requests the next. An empty queue while the
 * status is Downloading means that everything is in place. A failed download stops the chain.
 */
#include "platform/UpdateLogic.h"

#include "base/Log.h"
#include "core/Account.h"
#include "core/Digest.h"
#include "core/FileTransfers.h"
#include "core/FileUtil.h"
#include "core/Network.h"
#include "core/Pair.h"
#include "files/Files.h"
#include "platform/PlatformLogic.h"

UpdateLogic* UpdateLogic::sharedUpdateLogic() {
    static auto* logic = new UpdateLogic;
    return logic;
}

UpdateLogic::UpdateLogic() {
    registerEvent(EventType_File);
}

void UpdateLogic::init() {
    status_ = Idle;
    queue_.clear();
    // This is the start of the whole client, which no longer awaits the answer to an earlier login.
    PlatformLogic::sharedPlatformLogic()->forgetLogin();
}

static bool isUpToDate(const std::string& path, const FileInfo& expected) {
    // The length is compared first, so a file of another size is not read for its hash. With no
    // hash expected, the length alone decides.
    return getFileLength(path) == expected.size &&
           (expected.hash.empty() || Md5Util::getFileHash(path) == expected.hash);
}

void UpdateLogic::start() {
    status_ = Comparing;
    for (const auto& [name, expected] : account().updateInfo.files) {
        const std::string remote = resourcePath(name);
        // Without a hash nobody knows whose script it is, and the download would be refused at every start.
        if (remote.empty() || (expected.hash.empty() && isScriptFile(remote))) {
            logLine("not updated: %s", name.c_str());
            continue;
        }
        const std::string local = files::getWritableDirectory() + remote;
        if (isFileExist(local)) {
            if (isUpToDate(local, expected)) continue;
            FSUtil::deletePath(local.c_str());
        }
        // The key is the path, so downloads run in the order of the paths, and a path listed twice
        // is fetched once.
        queue_[remote] = expected;
    }
    // Set even when nothing was queued: getPercent() then gives 100 at once.
    status_ = Downloading;
    fetchNext();
}

void UpdateLogic::fetchNext() {
    if (queue_.empty()) return;
    const auto& [name, expected] = *queue_.begin();
    Network::sharedNetwork()->requestFile(name, files::getWritableDirectory() + name, expected.hash);
}

std::string UpdateLogic::getFileName() const {
    return queue_.empty() ? "" : queue_.begin()->first;
}

void UpdateLogic::onEventFired(EventType, IPair* payload) {
    auto file = queue_.find(payload->getString("filename"));
    if (file == queue_.end()) return;
    // Anything but 0 is a failure. The file stays in the queue, so getFileName() still names it.
    if (payload->getInt("result")) {
        status_ = Failed;
        return;
    }
    // Has to go first, or fetchNext() would request the same file again.
    queue_.erase(file);
    fetchNext();
}
