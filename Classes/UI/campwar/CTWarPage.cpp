/*
 * Draws one snapshot of the camp war from the model: scores, best streak, reports, the player's
 * record and a countdown. create adds these parts in turn and then the buttons, choosing between
 * joining and leaving by whether the player is found in a camp. Just the countdown changes
 * afterwards, on an event; for anything else CTWarDlg builds a new page.
 */
#include "UI/campwar/CTWarPage.h"

#include <algorithm>
#include <limits>

#include "UI/campwar/CTWarDlg.h"
#include "UI/campwar/CampWarRequests.h"
#include "UI/common/base/Palette.h"
#include "UI/common/kit/RowList.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/MultiColorLabel.h"
#include "base/Log.h"
#include "core/Lang.h"
#include "logic/DataManager.h"
#include "logic/records/CampWar.h"
#include "logic/records/Player.h"

namespace {

constexpr Colour firstCamp = palette::red, secondCamp = palette::blue;
// Positions 0 to 63 belong to the first camp, those from 64 on to the second.
constexpr int firstPlaceOfSecondCamp = 64;
// Must stay in falling order, because addStreak takes the first rank that the streak reaches. Each
// number is also part of a picture's name.
constexpr int streakRanks[] = {15, 10, 7, 5, 3};

const CTInforStruct& war() {
    return model().getCTInforStruct();
}

// Until the server has told them, the numbers are all ones.
template <class Number>
unsigned told(Number number) {
    // An unsigned 32-bit field that still holds 4294967295 is shown as 0.
    return number == std::numeric_limits<Number>::max() ? 0 : number;
}

// From design units to percents of the page.
Point at(float x, float y) {
    // The design is 480 by 320 units, so at(240, 160) is the middle, {50, 50}.
    return {x / 4.8f, y / 3.2f};
}

// Empty for what is not worth a line.
std::string reportText(const CTDynamicStruct& report) {
    // A bye has a winner and no opponent, so its text names one player. Types other than these
    // three give an empty text, which addReports filters out.
    enum { Bye = 3, Fight = 4, OtherFight = 5 };
    if (report.type == Bye) return format("%s轮空，获得荣誉%d", report.winName.c_str(), report.winScore);
    if (report.type != Fight && report.type != OtherFight) return "";
    return format("%s 击败了 %s, 已经%d连胜！获得了%d点荣誉", report.winName.c_str(), report.loseName.c_str(),
                  report.winFreak, report.winScore);
}

Node* reportLine(const CTDynamicStruct& report, float width) {
    const Lang& lang = *Lang::sharedLang();
    // pos tells the winner's camp, and the loser gets the colour of the other one.
    const bool firstWon = report.pos < firstPlaceOfSecondCamp;
    std::vector<MultiColorInforText> names{{lang.encode(report.winName), firstWon ? firstCamp : secondCamp}};
    if (!report.loseName.empty()) names.push_back({lang.encode(report.loseName), firstWon ? secondCamp : firstCamp});
    // The first that fits gives the colour, and one name may begin with the other.
    if (names.back().text.size() > names.front().text.size()) std::swap(names.front(), names.back());
    return MultiColorLabel::createWithMultiColor(lang.encode(reportText(report)), ui().getSize(11), UIAdapter::light,
                                                 names, width);
}

}  // namespace

CTWarPage* CTWarPage::create(CTWarDlg* dialog, bool ownReports) {
    auto* page = autoreleased(new CTWarPage(dialog));
    page->setContentSize(dialog->getContentSize());
    page->addScores();
    page->addStreak();
    page->addReports(ownReports);
    page->addRecord();
    page->addCountdown();

    // It names the view that it leads to.
    putButton(page, ownReports ? "全部战报" : "个人战报", {dialog, &CTWarDlg::switchReports}, {84, 19});
    if (isInCampWar())
        putButton(page, "退  出", askToLeave, {50, 8.5f});
    else
        putButton(page, "报名参战", campWar::requestJoin, {50, 8.5f});
    ui().dock(putPictureButton(page, "common/btn_close.png", {dialog, &Dialog::close}, {}), 0, 0, DockType_CornerTR);
    return page;
}

void CTWarPage::addScores() {
    const unsigned first = told(war().ePoint), second = told(war().kPoint);
    putText(this, format("积分:%u", first), at(59, 185), {.size = 10, .colour = firstCamp, .align = Align::Left});
    putText(this, format("积分:%u", second), at(374, 185), {.size = 10, .colour = secondCamp, .align = Align::Left});
    // On equal scores neither side gets the picture.
    if (first != second) putPicture(this, "ctwar/lead.png", at(first > second ? 122 : 350, 200));
}

void CTWarPage::addStreak() {
    const int streak = war().msFreak;
    if (war().msName.empty() || !streak) return;
    putText(this, war().msName, {50, 71}, {.size = 11});
    Label* number =
        putText(this, std::to_string(streak), at(206, 210), {.size = 18, .colour = firstCamp, .align = Align::Left});
    Sprite* pattern = putPicture(this, "ctwar/streak_pattern.png", at(206, 210));
    pattern->setAnchor({0, 0.5f});
    // The pattern follows the number, whose width depends on its digits. It is anchored at its
    // left edge, so this is where it begins.
    pattern->setPositionX(number->getPositionX() + number->getContentSize().width + ui().getSize(2));
    // A streak of 12 misses 15 and reaches 10, which shows streak10.png. A streak of 2 reaches no
    // rank and gets no picture.
    const auto rank = std::ranges::find_if(streakRanks, [=](int least) { return streak >= least; });
    if (rank != std::end(streakRanks)) putPicture(this, format("ctwar/streak%d.png", *rank), {64, 66});
}

void CTWarPage::addReports(bool own) {
    std::vector<CTDynamicStruct> reports;
    for (const auto& report : own ? model().getCTDynamicStructDataPersonal() : model().getCTDynamicStructData())
        if (!reportText(report).empty()) reports.push_back(report);

    putPicture(this, "ctwar/pattern1.png", {50, 38});
    auto* list =
        RowList::create(this, {.size = ui().getSize(360, 85), .cell = ui().getSize(360, 17), .fromBottom = true});
    list->setPosition(ui().getSize(75), ui().getSize(82));
    // The lambda holds its own copy of the reports, so it depends neither on this call's local
    // list nor on later changes in the model.
    list->setRows(int(reports.size()), [reports](Node* row, int index) {
        put(row, reportLine(reports[size_t(index)], row->getContentSize().width), {0, 80});
    });
}

void CTWarPage::addRecord() {
    const TextLook look{.colour = UIAdapter::light};
    putText(this, format("获得荣誉:%u", told(war().achieve)), {50, 22.5f}, look);
    putText(this, format("战绩:%u胜%u负  当前连胜:%u", told(war().win), told(war().lose), told(war().curStreak)),
            {50, 17.5f}, look);
    putPicture(this, "common/lines/line1.png", {50, 14});
}

void CTWarPage::addCountdown() {
    enum { Coming, Running };
    // In any other state there is no label, and the event is not registered either. So
    // refreshCountdown, which uses countdown_ unchecked, runs only when the label exists.
    if (war().flag != Coming && war().flag != Running) return;
    running_ = war().flag == Running;
    countdown_ = putText(this, "", {25, 8}, {.size = 10, .width = 140, .align = Align::Left});
    refreshCountdown();
    registerEvent(EventType_UserBuffUpdate);
}

void CTWarPage::refreshCountdown() {
    // As a signed number, 32 bits of all ones are -1, which is raised to 0 here; so is a count
    // that has run below zero.
    const std::string left = ui().getTime(std::max(0, std::int32_t(war().time)));
    countdown_->setString((running_ ? "距离阵营战结束还有:" : "距离阵营战开始还有:") + left);
}

bool CTWarPage::isInCampWar() {
    for (const auto* camp : {&war().eData, &war().kData})
        for (const CTLevelStruct& level : *camp)
            for (const WarFightElementStruct& member : level.usersData)
                if (member.name == model().getUser().name) return true;
    return false;
}

void CTWarPage::askToLeave() {
    // Runs on a yes only. The lists are emptied at once, so the next page built from them offers
    // to join again.
    const auto leave = [] {
        // By them isInCampWar() knows him, and the answer does not change them.
        model().getCTInforStruct().eData.clear();
        model().getCTInforStruct().kData.clear();
        campWar::requestLeave();
    };
    ask({.title = "警告",
         .text = "阵营战退出后5分钟无法再次进入，您是否确定要退出阵营战?",
         .yes = leave,
         .yesText = "确认",
         .noText = "取消"});
}
