/*
 * Asks for the bracket of each division and draws the two finals from the shared data. An answer
 * to a bet redraws them too, so that the mark of the player's bet appears.
 */
#include "UI/tournament/GSFinalsPanel.h"

#include "UI/tournament/TournamentRequests.h"

using namespace tournament;

void GSFinalsPanel::init() {
    putPicture(this, "gsb/finalBg.png", {50, 50});
    charts_ = put(this, Node::create(), {0, 0});
    charts_->setContentSize(getContentSize());
    requestBracket(getID(), Sky);
    if (data().hasGroundList) requestBracket(getID(), Ground);
}

void GSFinalsPanel::onEventFired(EventType, IPair* payload) {
    const std::string type = payload->getString("type");
    if (type != "finals_info" && type != "bet_op") return;
    // The two divisions are answered separately. Each answer rebuilds both charts from whatever
    // has come so far.
    charts_->removeAllChildren();
    addChart(Sky, {0, 59});
    if (data().hasGroundList) addChart(Ground, {0, 11.4f});
}

void GSFinalsPanel::addChart(int division, Point place) {
    const auto match = finalMatch(data(), division);
    // Past this check both finalists exist, which putPlayer() relies on.
    if (!match) return;
    Node* chart = put(charts_, Node::create(), place);
    chart->setContentSize({getContentSize().width, ui().getSize(70)});
    putPlayer(chart, division, match->left, {15, 50});
    putPlayer(chart, division, match->right, {85, 50});
    putMatchButton(chart, *match, {50, 50});
}
