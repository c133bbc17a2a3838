/*
 * Builds the local name of the archive from the hash and hands it, with address, size and hash, to
 * the network layer, then waits for events that carry that file name. A finish with result 0 leads
 * on to the packet scene; another result clears the temp folder and shows the fatal dialog.
 * archive_ ties the request to its events, so it is set before the request goes out.
 */
#include "UI/Scene/StartupScene.h"
#include "base/Log.h"
#include "core/Account.h"
#include "core/CommonUI.h"
#include "core/FileUtil.h"
#include "core/Network.h"
#include "files/Files.h"
#include "platform/Client.h"

// Fetches the game's files as one archive, for the height of the screen, and has them unpacked.
class InstallScene : public StartupScene {
public:
    InstallScene() : StartupScene(SceneType_Install) {
        registerEvent(EventType_DataProgress);
        registerEvent(EventType_DataFinish);
    }

    void init() override {
        buildLook({});
        start();
    }

    void onEventFired(EventType type, IPair* payload) override {
        // Other downloads fire the same events under their own file names.
        if (payload->getString("filename") != archive_) return;
        if (type == EventType_DataProgress)
            showProgress(payload->getInt("cur"), payload->getInt("max"));
        else if (payload->getInt("result") == 0)
            unpack();
        else
            fail();
    }

private:
    void start() {
        // Exactly 32 hex digits pass, so the hash can bring no separator or dot into the path
        // built from it below.
        const FileInfo& install = account().updateInfo.install;
        // The hash names a file.
        if (install.hash.size() != 32 ||
            install.hash.find_first_not_of("0123456789abcdefABCDEF") != std::string::npos) {
            logLine("the version answer has no archive to install");
            // Not before this scene is the one on show.
            return scheduleOnce("fail", 0, [this](float) { fail(); });
        }
        const std::string folder = files::getWritableDirectory() + "temp";
        const std::string url = Client::getResUrl() + format("Resources/%d.zip", account().clientInfo.height);
        archive_ = folder + "/" + install.hash + ".zip";
        mkpath(folder, 0775);
        const int localSize = getFileLength(archive_);
        logLine("下载url:%s", url.c_str());
        logLine("本地文件名: %s.zip", install.hash.c_str());
        logLine("localSize:%d", localSize);
        // The download goes on where a shorter one broke off.
        if (localSize > install.size) {
            // A file longer than the archive cannot be its beginning. With a size of 1000, a local
            // 400 is continued, while 1200 is thrown away with the whole folder.
            remove_directory(folder);
            mkpath(folder, 0775);
        }
        Network::sharedNetwork()->requestData(archive_, url, install.size, install.hash);
    }

    void unpack() {
        Pair arguments;
        arguments.set("datafile", archive_);
        CommonUI::sharedCommonUI()->enterScene(SceneType_Packet, arguments);
    }

    void fail() {
        // What was fetched so far goes too, so the next try starts from nothing.
        remove_directory(files::getWritableDirectory() + "temp");
        CommonUI::sharedCommonUI()->showFatalDlg(CommonUI::NoInstall, "");
    }

    std::string archive_;
};
static const SceneEntry<InstallScene> entry(SceneType_Install);
