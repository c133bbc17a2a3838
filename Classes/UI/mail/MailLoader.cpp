/*
 * Fetches mails in stages: page after page of ids, then heads in batches and texts one by one, for
 * those the model lacks. The owner drives it by calling onIds and askForHeads as answers arrive.
 */
#include "UI/mail/MailLoader.h"

#include <algorithm>

#include "UI/mail/MailRequests.h"
#include "logic/DataManager.h"
#include "logic/records/Mail.h"

void MailLoader::load() {
    listsIds_ = true;
    mail::requestIds(page_ = 0);
}

void MailLoader::onIds(int total) {
    // If a page held 20, a total of 45 would give 45 / 20 = 2, so pages 0, 1 and 2 are asked for
    // before the heads.
    if (++page_ <= total / mail::pageSize) return mail::requestIds(page_);

    page_ = 0;
    listsIds_ = false;
    headsToAsk_.clear();
    for (int id : model().getMails())
        if (!model().getMailLists().contains(id)) headsToAsk_.push_back(id);
    askForHeads();
    for (int id : model().getMails())
        if (!model().getMailContents().contains(id)) mail::requestText(id);
}

void MailLoader::askForHeads() {
    const int batch = std::min(int(headsToAsk_.size()), mail::pageSize);
    if (!batch) return;
    mail::requestHeads(std::span(headsToAsk_).first(std::size_t(batch)));
    headsToAsk_.erase(headsToAsk_.begin(), headsToAsk_.begin() + batch);
}

bool MailLoader::isWhole() const {
    // From the end, since the last comes last.
    const std::list<int>& ids = model().getMails();
    // Without listsIds_, a list of which only the first pages have come could pass as whole. An
    // empty list counts as whole.
    return !listsIds_ && std::all_of(ids.rbegin(), ids.rend(), [](int id) {
        return model().getMailLists().contains(id) && model().getMailContents().contains(id);
    });
}
