#include "platform/UnpackJob.h"

#include <unistd.h>

#include <cstdio>
#include <ctime>
#include <set>
#include <system_error>
#include <thread>
#include <vector>

#include "base/Log.h"
#include "core/Account.h"
#include "core/FileUtil.h"
#include "core/XmlParser.h"
#include "files/Files.h"
#include "files/ZipReader.h"
#include "time/Background.h"

namespace {

const std::string prefix = "assets/";
// Its version tells the next start that everything is in place, so it comes last.
const std::string manifest = "Resources/client.xml";

class Unpacker {
public:
    Unpacker(std::string target, std::string version, std::atomic<unsigned>& count, std::stop_token stop)
        : target_(std::move(target)),
          version_(std::move(version)),
          count_(count),
          stop_(std::move(stop)),
          block_(1 << 20) {}

    bool unpack(const std::string& archive) {
        logLine("zip文件名: %s", archive.c_str());
        if (!isFileExist(archive)) return false;
        logLine("zip文件存在");
        if (!zip_.open(archive)) return false;
        logLine("zip文件打开成功");

        if (!unpackAll() || !isOfThisVersion()) return false;
        // So far the device may hold no more than the files' names, and an empty battery would leave it at that.
        sync();
        return manifest_.empty() || files::write(target_ + manifest, manifest_);
    }

private:
    bool unpackAll() {
        for (bool more = zip_.goToFirst(); more; more = zip_.goToNext())
            if (stop_.stop_requested() || !unpackEntry()) return false;
        return true;
    }

    bool unpackEntry() {
        const std::string name = zip_.getName();
        if (name.empty()) {
            logLine("Could not read file info");
            return false;
        }
        if (name.back() == '/' || name.size() <= prefix.size() || !name.starts_with(prefix)) return true;
        const auto relative = files::safeRelativePath(name.substr(prefix.size()));
        if (!relative) {
            logLine("not unpacked, it leads elsewhere: %s", name.c_str());
            return true;
        }
        const bool whole = *relative == manifest ? readManifest() : copyTo(target_ + *relative);
        if (!whole) logLine("Cannot unpack %s", name.c_str());
        if (whole && names_.insert(*relative).second) ++count_;
        return whole;
    }

    // Hands the entry's bytes over piece by piece. What an archive says about its sizes is not relied on.
    template <class Take>
    bool readEntry(Take take) {
        if (!zip_.openEntry()) return false;
        int length;
        while ((length = zip_.read(block_.data(), unsigned(block_.size()))) > 0)
            if (stop_.stop_requested() || !take(length)) return false;
        return length == 0;
    }

    bool readManifest() {
        manifest_.clear();
        return readEntry([this](int length) {
            manifest_.append(block_.data(), std::size_t(length));
            return true;
        });
    }

    bool copyTo(const std::string& path) {
        mkpath(path.substr(0, path.rfind('/')), 0775);
        const std::string temporary = files::temporaryPath(path);
        std::FILE* file = std::fopen(temporary.c_str(), "wb");
        if (!file) return false;
        bool whole = readEntry([&](int length) {
            return std::fwrite(block_.data(), 1, std::size_t(length), file) == std::size_t(length);
        });
        whole = std::fclose(file) == 0 && whole;
        if (whole && std::rename(temporary.c_str(), path.c_str()) == 0) {
            files::forgetPlaces();
            return true;
        }
        std::remove(temporary.c_str());
        return false;
    }

    // An installed package whose manifest has another version than the running client would be unpacked at every start.
    bool isOfThisVersion() const {
        if (version_.empty() || XMLParser::parse(manifest_).root().text("version") == version_) return true;
        logLine("the package's archive is not of version %s", version_.c_str());
        return false;
    }

    const std::string target_, version_;
    std::atomic<unsigned>& count_;
    const std::stop_token stop_;
    ZipReader zip_;
    std::vector<char> block_;
    std::set<std::string> names_;
    std::string manifest_;
};

}  // namespace

std::shared_ptr<UnpackJob> UnpackJob::start(const std::string& archive) {
    auto job = std::make_shared<UnpackJob>();
    const bool installed = archive.empty();
    const std::string path = installed ? files::getPackageArchive() : archive;
    const std::string target = files::getWritableDirectory();
    const std::string version = installed ? account().clientInfo.version : "";
    const auto work = [job, path, target, version](std::stop_token stop) {
        logLine("qvtl begin unzip_thread");  // the prefix came with the game
        const std::time_t begin = std::time(nullptr);
        const bool whole = Unpacker(target, version, job->count_, stop).unpack(path);
        logLine("解压缩总共时间: %d", int(std::time(nullptr) - begin));
        job->state_.store(whole ? Done : Failed, std::memory_order_release);
    };
    // In a tour the work waits for its turn between two frames, and nothing stops it.
    if (background::isHeld()) {
        background::start([work] { work({}); });
        return job;
    }
    // Made after all that the work uses: at the program's end it is stopped and waited for before any of that goes.
    static std::jthread worker;
    worker = {};  // two would write the same files
    try {
        worker = std::jthread(work);
    } catch (const std::system_error&) {
        logLine("no thread for unpacking");
        job->state_ = Failed;
    }
    return job;
}
