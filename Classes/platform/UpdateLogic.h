#pragma once
#include <map>
#include <string>

#include "core/EventManager.h"

struct FileInfo;

// Brings the files in the writable directory up to date with the list of the version answer, one after the other.
class UpdateLogic : public EventHandler {
public:
    static UpdateLogic* sharedUpdateLogic();

    enum Status { Idle = 0, Comparing = 1, Downloading = 3, Failed = 4 };

    // At each start of the client.
    void init();
    void start();

    int getStatus() const { return status_; }
    // 100 when everything is in place, 0 before.
    int getPercent() const { return status_ == Downloading && queue_.empty() ? 100 : 0; }
    // With the one being fetched, which is the first.
    int getFileNum() const { return int(queue_.size()); }
    std::string getFileName() const;

    void onEventFired(EventType type, IPair* payload) override;

private:
    UpdateLogic();
    void fetchNext();

    Status status_ = Idle;
    std::map<std::string, FileInfo> queue_;
};
