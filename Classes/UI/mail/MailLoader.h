#pragma once
#include <vector>

// Brings the model's mails up to date in passes: all ids, then the heads and texts that are missing. Its owner tells it
// what has come. Passes may overlap: what one has lost, the next one asks for again.
class MailLoader {
public:
    void load();

    void onIds(int total);
    // The next batch.
    void askForHeads();

    // Every listed mail has its head and its text.
    bool isWhole() const;

private:
    int page_ = 0;
    bool listsIds_ = false;
    std::vector<int> headsToAsk_;
};
