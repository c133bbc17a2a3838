#include "UI/mail/MailLoader.h"

#include <algorithm>
#include <utility>

#include "UI/mail/MailRequests.h"
#include "logic/DataManager.h"
#include "logic/records/Mail.h"

void MailLoader::load() {
    onceMore_ = !isIdle();
    if (onceMore_) return;
    step_ = Step::Ids;
    mail::requestIds(page_ = 0);
}

void MailLoader::onIds(int total) {
    if (step_ != Step::Ids) return;
    if (++page_ <= total / mail::pageSize) return mail::requestIds(page_);

    step_ = Step::Contents;
    headsToAsk_.clear();
    for (int id : model().getMails())
        if (!model().getMailLists().contains(id)) headsToAsk_.push_back(id);
    askForHeads();
    for (int id : model().getMails())
        if (!model().getMailContents().contains(id)) mail::requestText(id);
    finishIfWhole();
}

void MailLoader::onHeads() {
    askForHeads();
    finishIfWhole();
}

void MailLoader::onDeleted() {
    // The pages have shifted under the pass.
    if (step_ == Step::Ids) onceMore_ = true;
    finishIfWhole();
}

void MailLoader::askForHeads() {
    const int batch = std::min(int(headsToAsk_.size()), mail::pageSize);
    if (!batch) return;
    mail::requestHeads(std::span(headsToAsk_).first(std::size_t(batch)));
    headsToAsk_.erase(headsToAsk_.begin(), headsToAsk_.begin() + batch);
}

void MailLoader::finishIfWhole() {
    const auto isWhole = [](int id) {
        return model().getMailLists().contains(id) && model().getMailContents().contains(id);
    };
    // From the end, since the last comes last.
    const std::list<int>& ids = model().getMails();
    if (step_ != Step::Contents || !std::all_of(ids.rbegin(), ids.rend(), isWhole)) return;
    step_ = Step::Idle;
    if (onceMore_) load();
}
