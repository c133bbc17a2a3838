#pragma once
#include <list>
#include <map>
#include <set>
#include <string>

#include "core/EventManager.h"
#include "core/IntervalManager.h"

// Fetches resource files that the package does not carry: single ones on demand while a placeholder is shown, and the
// whole missing rest in the background.
class DownloadLogic : public EventHandler, public IntervalHandler {
public:
    static DownloadLogic* sharedDownloadLogic();

    // A manifest's files are inside the package at level 1 and come later at the levels above.
    static constexpr int packageLevel = 1;

    // Queues a file by its name below the resource directory, for instance "item/12.jpg".
    void downloadFile(const std::string& name);

    // Makes the list of missing files whose download level is above this one.
    void verify(int level);
    void start();
    // Ends the background download and restarts the client.
    void stop();
    // Whether the background download runs, with the bytes done, all bytes, and the file under way.
    bool getProgress(int& done, int& total, std::string& name) const;
    int getMaxLength() const { return total_; }
    bool isResourceCompleted() const;
    bool getIsCityNeedToLoad(int city) const;
    // The model itself, or while its files are missing a stand-in, whose variant is seen from the back.
    std::string getRealPlayerId(const std::string& model, bool variant) const;

    void update(float dt) override;
    void onEventFired(EventType type, IPair* payload) override;

private:
    DownloadLogic();
    void doRequestFile();
    void requestFile(const std::string& path);
    void processFileResult(int result, const std::string& name, int length);
    void processDownload(float dt);
    void processNextFiles(float dt);

    struct deltafileinfo {
        enum State { Received = 0, Pending = 1, Requested = 2 };
        int state = Pending;
        int size = 0;
    };

    bool active_ = false;
    int done_ = 0, total_ = 0;
    std::string current_;
    std::set<std::string> requested_;
    std::map<std::string, deltafileinfo> files_;
    std::list<std::string> queue_;
    float timer_ = 0;
    // Counts down to the next try of a file that failed.
    float retryIn_ = 0;
};
