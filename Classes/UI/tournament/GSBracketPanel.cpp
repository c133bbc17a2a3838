/*
 * Draws a knock-out stage as two charts of four players each, for the chosen division and, where
 * the stage has them, the chosen group. Changing the division asks the server anew, while changing
 * the group just redraws from data already received. Both choices live in the shared GSBData.
 * answered_ guards showCharts, so that charts are drawn only after the answer for the current
 * division has come.
 */
#include "UI/tournament/GSBracketPanel.h"

#include "UI/tournament/TournamentRequests.h"
#include "logic/GameLogic.h"

using namespace tournament;

namespace {
constexpr int playersOfChart = 4;

// The type string of the answer that belongs to a stage; stages other than the two named share
// semi_info.
const char* answerOf(GSPanelID stage) {
    return stage == GSPanel_8 ? "8_info" : stage == GSPanel_4 ? "4_info" : "semi_info";
}
}  // namespace

// --- Layout

void GSBracketPanel::init() {
    addDivisions();
    if (hasGroups()) addGroups();
    // The charts get a node of their own, so showCharts can clear them without touching the
    // buttons.
    charts_ = put(this, Node::create(), {0, 0});
    charts_->setContentSize(getContentSize());
    // The division comes from the shared data, so a choice made earlier still holds when this
    // panel opens.
    requestBracket(getID(), data().shownGroup);
}

// The picture is the highlighted state and starts hidden; an invisible button of the same size
// lies over it. The caller keeps the returned mark to show or hide it.
Node* GSBracketPanel::addChoice(const std::string& picture, Point place, int tag, Press choose) {
    Sprite* mark = putPicture(this, picture, place, 1);
    mark->setVisible(false);
    putControl(this, SpriteButton::buttonWithColor(std::move(choose), mark->getContentSize()), place)->setTag(tag);
    return mark;
}

void GSBracketPanel::addDivisions() {
    for (int division : {Sky, Ground}) {
        const std::string name = division == Sky ? "gsb/sky" : "gsb/ground";
        const Point place(division == Sky ? 25 : 75, 91.2f);
        putPicture(this, name + "1.png", place);
        divisionMarks_[listOf(division)] =
            addChoice(name + "2.png", place, noTag, {this, [=, this] { chooseDivision(division); }});
    }
    divisionMarks_[listOf(data().shownGroup)]->setVisible(true);
}

void GSBracketPanel::addGroups() {
    constexpr std::array pictures{"gsb/jia.png", "gsb/yi.png", "gsb/bing.png", "gsb/ding.png"};
    putPicture(this, "gsb/group_btn_bk.jpg", {50, 71.9f});
    for (int group = 0; group < std::ssize(pictures); ++group) {
        // The four groups stand at 12.5, 37.6, 62.7 and 87.8 percent.
        const Point place(12.5f + 25.1f * float(group), 71.9f);
        groupMarks_[group] = addChoice(pictures[group], place, group, {this, [=, this] { chooseGroup(group); }});
    }
    markGroup(0);
}

// --- Choices

void GSBracketPanel::chooseDivision(int division) {
    if (division == Ground && !data().hasGroundList) return notice("没有地榜");
    if (division == data().shownGroup) return;
    data().shownGroup = std::uint8_t(division);
    for (int each : {Sky, Ground}) divisionMarks_[listOf(each)]->setVisible(each == division);
    // Until the new answer arrives, a bet_op event would otherwise redraw from data of the wrong
    // division.
    answered_ = false;
    requestBracket(getID(), division);
}

void GSBracketPanel::chooseGroup(int group) {
    if (group == data().topEightGroup) return;
    markGroup(group);
    showCharts();
}

void GSBracketPanel::markGroup(int group) {
    // Needs the marks that addGroups has made, hence the hasGroups() test before the call in
    // onEventFired.
    data().topEightGroup = std::uint8_t(group);
    for (Node* mark : groupMarks_) mark->setVisible(mark == groupMarks_[group]);
}

void GSBracketPanel::onEventFired(EventType, IPair* payload) {
    const std::string type = payload->getString("type");
    // Answers for other stages share the event and are ignored here. A fresh answer also returns
    // the choice to the first group.
    if (type == answerOf(getID())) {
        answered_ = true;
        if (hasGroups()) markGroup(0);
        showCharts();
    } else if (type == "bet_op") {
        showCharts();
    }
}

// --- Charts

void GSBracketPanel::showCharts() {
    // Clears before the test, so a stage that has no chart yet leaves the area empty instead of
    // keeping old charts.
    charts_->removeAllChildren();
    if (!answered_ || !chartLayout(data().m_state1, data().currentRound)) return;
    // Two charts of four make eight players a group: group 2 starts at 16, its charts at 16 and
    // 20. Without groups they start at 0 and 4.
    const int first = hasGroups() ? 2 * playersOfChart * data().topEightGroup : 0;
    const float y = hasGroups() ? 32 : 46;
    addChart(first, {25.5f, y});
    addChart(first + playersOfChart, {75.5f, y});
}

void GSBracketPanel::addChart(int first, Point place) {
    constexpr float faceScale = 0.7f;
    constexpr Point buttonPlaces[] = {{18, 65}, {82, 65}, {50, 26}};
    const int division = data().shownGroup;
    for (int i = 0; i < playersOfChart; ++i)
        if (!findPlayer(data(), division, first + i)) return;

    Node* chart = putPicture(charts_, "gsb/3.png", place);
    for (int i = 0; i < playersOfChart; ++i)
        putPlayer(chart, division, first + i, {1 + 32 * float(i), 106})->setScale(faceScale);
    // Null while the chart has no winner; the unknown face then takes the place.
    const GSPlayer* winner = chartWinner(data(), first);
    putFace(chart, winner ? GameLogic::sharedGameLogic()->getHeadFile(winner->head) : "gsb/unknown.jpg", {50, -10})
        ->setScale(faceScale);
    // A button appears only where chartMatch yields a match; the other places stay empty.
    for (int button = 0; button < std::ssize(buttonPlaces); ++button)
        if (const auto match = chartMatch(data(), first, button)) putMatchButton(chart, *match, buttonPlaces[button]);
}
