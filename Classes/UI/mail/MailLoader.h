#pragma once
#include <vector>

// Brings the model's mails up to date in passes: all ids, then the heads and texts that are missing. One pass runs at a
// time; whoever asks meanwhile gets one more after it. Its owner tells it what has come.
class MailLoader {
public:
    void load();

    void onIds(int total);
    void onHeads();
    void onText() { finishIfWhole(); }
    void onDeleted();

    // No pass is running.
    bool isIdle() const { return step_ == Step::Idle; }

private:
    void askForHeads();
    void finishIfWhole();

    enum class Step { Idle, Ids, Contents } step_ = Step::Idle;
    bool onceMore_ = false;
    int page_ = 0;
    std::vector<int> headsToAsk_;
};
