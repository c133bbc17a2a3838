/*
 * Draws the fixed picture and its three buttons at once, then asks for the champion, whose figure
 * is added only when the answer comes. That answer and the result of an adoration both arrive at
 * onEventFired(), told apart by the "type" in the payload.
 */
#include "UI/tournament/GSChampionPanel.h"

#include "UI/common/widgets/FightingPlayer.h"
#include "UI/tournament/GSBChampionHistory.h"
#include "UI/tournament/TournamentRequests.h"
#include "base/Log.h"
#include "logic/GameLogic.h"
#include "logic/ServerName.h"

void GSChampionPanel::init() {
    putPicture(this, "gsb/championBg.png", {50, 50});
    putPictureButton(this, "gsb/championBtn1.png", [] { tournament::requestAdore(/*withGold*/ false); }, {21.8f, 20});
    putPictureButton(this, "gsb/championBtn2.png", [] { tournament::requestAdore(/*withGold*/ true); }, {52.6f, 20});
    putPictureButton(this, "gsb/championBtn3.png", {this, [this] { GSBChampionHistory::create(getParent()); }},
                     {83.4f, 20});
    putText(this, "每日可对冠军进行崇拜，每人只能崇拜一次", {50, 7}, {.colour = UIAdapter::light});
    tournament::requestChampion();
}

void GSChampionPanel::onEventFired(EventType, IPair* payload) {
    const std::string type = payload->getString("type");
    if (type == "gsb_player_info") return showChampion();
    // The flag counts from 1 and the texts from 0, hence the subtraction: flag 3 becomes 2 and
    // says that today's adoration is already spent.
    if (type == "adore_op") noticeResult(payload->getInt("flag") - 1, {"获得50龙魂", "获得100龙魂", "今天已经崇拜过"});
}

void GSChampionPanel::showChampion() {
    // A second answer would otherwise put another figure on top. The old one goes even when the
    // new list is empty.
    removeChild(figure_);
    if (data().championInfo.empty()) return;
    const GSPlayerInfo& champion = data().championInfo.front();
    figure_ =
        putFigure(this, GameLogic::sharedGameLogic()->getModelID(champion.modelClass, /*fromBack*/ false), {50, 47});
    const TextLook look{.size = 10, .outline = true, .z = 100};
    // Name and level are children of the figure, so they are removed along with it.
    putText(figure_, ServerName::shown(champion.name), {50, 105}, look);
    putText(figure_, format("LV.%d", champion.byte1), {50, 90}, look);
}
