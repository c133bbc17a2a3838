/*
 * Shows a page of clans on the left and one clan's details on the right, both by request and
 * event. showCamp and turnPage ask for a page, whose arrival fills the rows and selects the first;
 * select asks for that clan's details, whose arrival fills the right side. init asks for nothing,
 * so a derived dialog has to start the chain with showCamp.
 */
#include "UI/clan/ClanBrowser.h"

#include "UI/clan/ClanLook.h"
#include "UI/clan/ClanRequests.h"
#include "UI/common/kit/CutLine.h"
#include "UI/common/kit/DialogFrame.h"
#include "base/Log.h"
#include "logic/DataManager.h"

using clan::clansOnPage;

// Marks the highlight frame in each row, so that onMark can find it and show or hide it.
constexpr int selectionTag = 1;

void ClanBrowser::init() {
    registerEvent(EventType_ClanListArrived);
    registerEvent(EventType_ClanSomeOneArrived);
    DialogFrame::full(this, {.titlePicture = clan::emblem, .closeByTouchOut = false});

    clan::drawFrame(this, {5, 4, 233, 282});
    // With five rows the last rule lies at 72.3 - 4 * 11.1 = 27.9, the height at which the list is
    // put.
    for (int i = 0; i < clansOnPage; ++i) clan::putRule(this, "copy/line2.png", {25.5f, 72.3f - 11.1f * float(i)}, 210);
    list_ = clan::putList(this, {210, 35.5f * clansOnPage}, 35.5f, {4.7f, 27.9f});
    list_->onMark = [](Node* row, bool selected) { row->getChildByTag(selectionTag)->setVisible(selected); };
    list_->onTap = {this, &ClanBrowser::select};
    putPictureButton(this, "common/page_pre.png", {this, [this] { turnPage(-clansOnPage); }}, {14.8f, 20});
    putPicture(this, "task/shuru.png", {26, 20});
    pageNumber_ = putText(this, "", {26, 20}, clan::centred(12));
    putPictureButton(this, "common/page_next.png", {this, [this] { turnPage(clansOnPage); }}, {37.2f, 20});

    clan::drawFrame(this, {242, 4, 233, 282});
    putPicture(this, "task/task_infobg.png", {75.4f, 84.53f});
    name_ = putText(this, "", {75.4f, 84.53f}, clan::centred(14));
    for (std::size_t i = 0; i < details_.size(); ++i)
        details_[i] = putText(this, "", {58, 78 - 4 * float(i)}, clan::leftAligned(10));
    putPicture(this, "task/task_infobg.png", {75.4f, 56});
    putText(this, "帮派宣言", {75.4f, 56}, clan::centred(14));
    declaration_ = clan::putParagraph(this, "", {75.4f, 50.9f}, {215.5f, 129.5f});
}

void ClanBrowser::showCamp(int camp) {
    camp_ = camp;
    clan::requestClans(camp_, 0);
}

void ClanBrowser::turnPage(int by) {
    const ClanItemInfoList& page = model().getClanItemInfoList();
    // idx counts clans, not pages. With 12 clans and five to a page, a step forward from 10 would
    // reach 15 and is ignored; a step back from 3 is held at 0.
    if (by < 0 ? page.idx > 0 : page.idx + by < page.all_len) clan::requestClans(camp_, std::max(0, page.idx + by));
}

void ClanBrowser::showClans() {
    const ClanItemInfoList& page = model().getClanItemInfoList();
    // Rounded up: 12 clans make (12 + 4) / 5 = 3 pages, and idx 10 reads "3 / 3". Without clans it
    // reads "0 / 0".
    const int pages = (page.all_len + clansOnPage - 1) / clansOnPage;
    pageNumber_->setString(format("%d / %d", pages ? page.idx / clansOnPage + 1 : 0, pages));
    // The old details go at once, as the new ones only come with a later answer, and not at all
    // for an empty page.
    for (Label* label : {name_, declaration_}) label->setString("");
    for (Label* label : details_) label->setString("");

    clans_.clear();
    // Rows are known by their index, so the records are copied in the same order for select() to
    // turn an index into an id.
    for (const auto& [id, one] : page.Items) clans_.push_back(one);
    clan::showRows(list_, clans_, [](Node* row, const ClanItemInfo& one) {
        put(row, ui().createFrameLayer(200, 33.87f, /*style*/ 4), {0, 0})->setTag(selectionTag);
        put(row, cutLine(one.clanName, ui().getSize(100), ui().getSize(11), UIAdapter::light), {15, 50});
        putText(row, format("等级 : %d", one.level), {65, 50}, clan::leftAligned(11));
    });
    if (!clans_.empty()) select(0);
}

void ClanBrowser::select(int index) {
    list_->select(index);
    clan::requestDetails(clans_[std::size_t(index)].Id);
}

void ClanBrowser::showDetails() {
    const ClanSomeOneInfo& about = model().getClanSomeOneInfo();
    selectedId_ = about.clanID;
    const auto one = std::ranges::find(clans_, selectedId_, &ClanItemInfo::Id);
    // Details of a clan that isn't on this page, as after a quick turn of the page, are not drawn.
    if (one == clans_.end()) return;
    const auto& ranks = model().getClanRanks().RankItems;
    // Gives the end both when ranks are not to be shown and when the clan has none, so either case
    // reads 无.
    const auto rank = showsRanks_ ? ranks.find(selectedId_) : ranks.end();

    // The blanks make the values a column.
    name_->setString(one->clanName);
    details_[0]->setString("帮主 :                  " + one->chiefName);
    details_[1]->setString(format("帮派等级 :           %d", one->level));
    details_[2]->setString("帮派排名 :           " + (rank == ranks.end() ? "无" : std::to_string(rank->second.Rank)));
    details_[3]->setString(format("帮派成员 :           %d / %d", one->count, one->countMax));
    details_[4]->setString("帮派群组 :            " + about.ZW);
    declaration_->setString(about.purpose);
}

void ClanBrowser::onEventFired(EventType type, IPair*) {
    if (type == EventType_ClanListArrived) showClans();
    if (type == EventType_ClanSomeOneArrived) showDetails();
}
