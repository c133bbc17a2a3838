/*
 * Shows the ranking lists, one to a tab, in pages of eight rows. Choosing a tab clears the old
 * rows and asks the server for its list; the answer comes as an event, is copied into entries_ and
 * shown from the first page. Turning pages only reads that copy and needs no request. The titles,
 * the frame and the buttons stay, while the rows are built anew for each page.
 */
#include "UI/rank/RanklistMainDlg.h"

#include <algorithm>

#include "UI/common/base/Palette.h"
#include "UI/common/kit/CutLine.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/rank/RankRequests.h"
#include "UI/rank/RankTexts.h"
#include "base/Log.h"
#include "config/ScreenTables.h"
#include "core/Openers.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/ServerName.h"
#include "logic/records/Player.h"
#include "logic/records/Rank.h"

namespace {
constexpr int pageSize = 8;
constexpr TextLook plain{.colour = UIAdapter::light};

// The order is shared by the positions, the titles and the texts in addRow(). Columns is not a
// column but their number.
enum Column { Place, Player, Level, Camp, Value, Clan, Columns };
constexpr std::array<float, Columns> columnX{9.81f, 23, 39.35f, 54.175f, 70.15f, 86.64f};
constexpr std::array<const char*, Columns> INIT_RANK_TITLE{"排名", "玩家", "等级", "阵营", "经验", "帮派"};

struct TabInfo {
    const char* name;
    rankList::List list;
    const char *playerTitle, *valueTitle;
};
// Only the titles of the name and the value differ between the tabs; the other four columns keep
// theirs.
const std::map<int, TabInfo> tabs{{RanklistMainDlg::LevelTab, {"等级榜", rankList::Level, "玩家", "经验值"}},
                                  {RanklistMainDlg::DuelTab, {"斗剑榜", rankList::Duel, "玩家", "斗剑名次"}},
                                  {RanklistMainDlg::HonourTab, {"荣誉榜", rankList::Honour, "玩家", "荣誉"}},
                                  {RanklistMainDlg::ClanTab, {"帮派榜", rankList::Clan, "帮主", "帮派人数"}}};

constexpr std::array campNames{"峨眉", "昆仑", "中立"};
constexpr std::array campColours{palette::purple, Colour{0, 255, 255}};
}  // namespace

// A static object, so the opener is tied to this dialog without anyone calling into this code.
static const Opens<&RanklistMainDlg::create> opener(openers::ranklistMainDlg);

// --- Layout

void RanklistMainDlg::init() {
    DialogFrame::full(this, {.titlePicture = "Ranklist/rankicon.png"});
    std::map<int, std::string> names;
    for (const auto& [key, tab] : tabs) names[key] = tab.name;
    TabListPage::create(this, this, names, tab_);
    addListArea();
    ownPlace_ = putText(this, "我的排名:0", {50, 17}, plain);
    addPageButtons();

    // Comes before either request, so that the answer finds a listener.
    registerEvent(EventType_SortList);
    // On the levels, the first titles stay until he changes the tab.
    if (tab_ != LevelTab && tabs.contains(tab_)) return requestTab();
    // A tab_ that is not in the table ends up here too and gets the levels.
    rankList::requestList(rankList::Level);
}

void RanklistMainDlg::addListArea() {
    // Nine lines of 25: one for the titles and eight for the entries.
    const float width = getContentSize().width, height = ui().getSize(9 * 25);
    Node* area = put(this, Node::create(), {0, 22});
    area->setContentSize({width, height});
    ui().drawFrameInRect(area,
                         {ui().getSize(1.5f), -ui().getSize(6), width - ui().getSize(3), height + ui().getSize(1)});
    for (int column = 0; column < Columns; ++column) {
        Label* title = putText(area, INIT_RANK_TITLE[column], {columnX[column], 90}, plain);
        if (column == Player) playerTitle_ = title;
        if (column == Value) valueTitle_ = title;
    }
    for (float y : {85.f, -1.f}) putPicture(area, "Ranklist/topbottomline.png", {50, y});
    // The rows have a node of their own, so that a page can be cleared without touching the titles
    // and lines.
    rows_ = put(area, Node::create(), {0, 0});
    rows_->setContentSize({width, ui().getSize(pageSize * 24)});
}

// The callbacks read page_ and the number of pages when pressed, not now. With an empty list the
// last page would be -1, which turnTo() refuses.
void RanklistMainDlg::addPageButtons() {
    backButtons_ = {putButton(this, "首 页", {this, [this] { turnTo(0); }}, {20, 7}),
                    putButton(this, "上 页", {this, [this] { turnTo(page_ - 1); }}, {35, 7})};
    pageNumber_ = putText(this, "0/0", {50, 7}, plain);
    onButtons_ = {putButton(this, "下 页", {this, [this] { turnTo(page_ + 1); }}, {65, 7}),
                  putButton(this, "末 页", {this, [this] { turnTo(getPageCount() - 1); }}, {80, 7})};
}

// --- Lists

void RanklistMainDlg::onTabListPageChanged(int key) {
    // Stores the new tab and compares the old one in one step. Choosing the open tab again asks
    // for nothing.
    if (std::exchange(tab_, key) == key) return;
    // Cleared before the answer comes, so that the old entries do not stand under the new titles.
    entries_.clear();
    rows_->removeAllChildren();
    // The dialog opens with 排名 and changes to 排行; both captions are meant.
    ownPlace_->setString("我的排行:0");
    if (tabs.contains(tab_)) requestTab();
}

void RanklistMainDlg::requestTab() {
    // at() throws for an unknown key, so both callers test for it first.
    const TabInfo& tab = tabs.at(tab_);
    playerTitle_->setString(tab.playerTitle);
    valueTitle_->setString(tab.valueTitle);
    rankList::requestList(tab.list);
}

void RanklistMainDlg::onEventFired(EventType, IPair*) {
    // A copy, so that turning pages does not depend on what the model's list holds later.
    entries_.assign(model().getRanklist().begin(), model().getRanklist().end());
    showPage(0);
    // With an empty list the caption stays as it was.
    if (!entries_.empty()) ownPlace_->setString(rankList::ownPlaceText());
}

// --- Pages

int RanklistMainDlg::getPageCount() const {
    // Rounds up: 17 entries give 24 / 8 = 3 pages, and none give 0.
    return (int(entries_.size()) + pageSize - 1) / pageSize;
}

void RanklistMainDlg::turnTo(int page) {
    // Keeps a page outside the list from being shown. The answer's handler calls showPage(0)
    // directly, as an empty list has to be drawn as well.
    if (page >= 0 && page < getPageCount()) showPage(page);
}

void RanklistMainDlg::showPage(int page) {
    page_ = page;
    const int pages = getPageCount(), first = page * pageSize;
    // With no entries both pairs of buttons are disabled, and the number reads "0/0", because
    // min(1, 0) is 0.
    for (TextButton* button : backButtons_) button->setDisable(page == 0);
    for (TextButton* button : onButtons_) button->setDisable(page + 1 >= pages);
    pageNumber_->setString(format("%d/%d", std::min(page + 1, pages), pages));
    rows_->removeAllChildren();
    // The last page may be short: with 17 entries page 2 begins at 16 and gets one row, for place
    // 17.
    for (int row = 0; row < pageSize && first + row < std::ssize(entries_); ++row)
        addRow(row, first + row + 1, entries_[first + row]);
}

void RanklistMainDlg::addRow(int row, int place, const CTRanklistInfo& entry) {
    // Rows count from the top but positions from the bottom: row 0 stands at 87.5 and row 7 at 0.
    Node* line = put(rows_, Node::create(), {0, 100 - 100.f * float(row + 1) / pageSize});
    line->setContentSize(ui().getSize(479, 24));
    putPicture(line, "Ranklist/splitline.png", {50, 0});
    // A badge needs a platform other than 0 and a picture for it; otherwise the row goes without.
    if (Sprite* badge =
            entry.platform ? GameLogic::sharedGameLogic()->getPlatformVipIconByFlag(entry.platform) : nullptr)
        put(line, badge, {14, 50});
    // In the order of Column. A country above noCamp is named like noCamp, which keeps the index
    // within the names.
    const std::array<std::string, Columns> texts{std::to_string(place),
                                                 ServerName::shown(entry.raw_name),
                                                 std::to_string(entry.level),
                                                 campNames[std::min(entry.country, noCamp)],
                                                 rankList::parseValueToString(entry.rankValue),
                                                 entry.clanName};
    for (int column = 0; column < Columns; ++column) {
        const Colour colour = column == Player ? ScreenTables::at(campColours, entry.country) : UIAdapter::light;
        // Long names are made to fit, so that they do not run into the next column.
        shrinkToWidth(putText(line, texts[column], {columnX[column], 50}, {.colour = colour}), ui().getSize(80));
    }
}
