#include "logic/records/Tournament.h"

GSBData* GSBData::getInstance() {
    static auto* const data = new GSBData;
    return data;
}

bool GSBData::isPlayerBetedByPosition(int group, int position) const {
    // Each knock-out round has a kind of bet, and the first two share a panel.
    const auto fitsPanel = [this](int kind) {
        switch (currentPanel) {
            case GSPanel_8:
                return kind == 1 || kind == 2;
            case GSPanel_4:
                return kind == 3;
            case GSPanel_Semi:
                return kind == 4;
            case GSPanel_Finals:
                return kind == 5;
            default:
                return true;
        }
    };
    for (const GSBet& bet : bets)
        if (bet.group == group && bet.position == position && fitsPanel(bet.kind)) return true;
    return false;
}

bool GSBData::isLeftSidePlayerWinByTaoTaiReport(const GSTaoTaiData& match) {
    std::size_t lost = 0;
    for (std::size_t game = 0; game < match.reportIds.size() && game < 8; ++game) lost += match.mask >> game & 1;
    // A tie is the right side's.
    return lost < match.reportIds.size() - lost;
}
