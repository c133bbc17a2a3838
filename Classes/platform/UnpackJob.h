#pragma once
#include <atomic>
#include <memory>
#include <string>

// Copies everything below "assets/" of an archive into the writable directory, on a thread of its own. The scene and
// the thread share this object and nothing else. A new job, or the end of the program, stops the one before.
class UnpackJob {
public:
    enum State { Running, Done, Failed };

    // The archive's path; an empty one takes the installed package.
    static std::shared_ptr<UnpackJob> start(const std::string& archive);

    State getState() const { return state_.load(std::memory_order_acquire); }
    // Files written so far.
    unsigned getCount() const { return count_; }

private:
    std::atomic<State> state_{Running};
    std::atomic<unsigned> count_{0};
};
