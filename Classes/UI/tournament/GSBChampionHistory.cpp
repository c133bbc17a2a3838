/*
 * Lists former champions, newest data fetched at each opening. init builds an empty list and a
 * hidden notice, registers for the tournament event and then sends the request. The matching
 * answer fills the list from GSBData or, if there are no champions, reveals the notice.
 */
#include "UI/tournament/GSBChampionHistory.h"

#include "UI/common/kit/CutLine.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/RowList.h"
#include "UI/tournament/TournamentRequests.h"
#include "base/Log.h"
#include "logic/ServerName.h"
#include "logic/records/Tournament.h"

void GSBChampionHistory::init() {
    constexpr float margin = 4;
    closeByTouchOut = true;
    DialogFrame::small(this, {.size = {310, 200}, .title = "历 届 冠 军"});
    list_ = RowList::create(this, {.size = ui().getSize(310 - 2 * margin, 162), .cell = ui().getSize(0, 18)});
    list_->setPosition(ui().getSize(margin), ui().getSize(margin));
    nobody_ = putText(this, "暂无历届冠军", {50, 50}, {.size = 14, .colour = UIAdapter::light});
    // Hidden until the answer comes, so that an unanswered request does not look like an empty
    // history.
    nobody_->setVisible(false);
    // Registered before the request goes out, so the answer cannot arrive unheard.
    registerEvent(EventType_GlobalServerBattle);
    tournament::requestHistory();
}

void GSBChampionHistory::onEventFired(EventType, IPair* payload) {
    if (payload->getString("type") != "gsb_list_info") return;
    const auto& sent = GSBData::getInstance()->championList;
    nobody_->setVisible(sent.empty());
    // The row builder owns a copy of the champions, so its indices stay valid for rows drawn after
    // the shared list has changed.
    list_->setRows(int(sent.size()), [champions = std::vector(sent.begin(), sent.end())](Node* row, int index) {
        putText(row, format("第%d届", champions[index].number), {30, 50},
                {.colour = UIAdapter::light, .width = 100, .align = Align::Left});
        const std::string name = ServerName::shown(champions[index].name);
        put(row, cutLine(name, ui().getSize(180), ui().getSize(12), UIAdapter::light), {33.4f, 50});
    });
}
