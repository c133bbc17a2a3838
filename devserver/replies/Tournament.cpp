/*
 * Builds the tournament's messages: its state, the answers to the player's actions, reports, the
 * bracket and the champions. Messages that share an id differ by a leading byte, except 93, which
 * begins with the stage. pushReport() gives a fight report the same layout in a list and when it
 * is pushed alone.
 */
#include "devserver/replies/Tournament.h"

#include "devserver/replies/Fields.h"

namespace replies {

using std::uint16_t, std::uint32_t, std::uint8_t;

Reply tournamentState(int edition, int phase, bool takesPart, bool hasGroundDivision) {
    // The byte before the last means nothing.
    return plain(234,
                 fields(0_1, uint16_t(edition), uint8_t(phase), uint8_t(takesPart), 0_1, uint8_t(hasGroundDivision)));
}

Reply signupState(bool signedUp, int seconds, int count) {
    return plain(234, fields(1_1, uint8_t(signedUp), uint32_t(seconds), uint32_t(count)));
}

Reply signedUp(int result) {
    return plain(232, fields(1_1, uint8_t(result)));
}

Reply betPlaced(int result, int betStage, int position, int division) {
    // The position takes two bytes and its neighbours one: betPlaced(0, 3, 9, 2) sends 2, 0, 3,
    // then 9 in two bytes, then 2.
    return plain(232, fields(2_1, uint8_t(result), uint8_t(betStage), uint16_t(position), uint8_t(division)));
}

Reply soulSynced(int result) {
    return plain(232, fields(4_1, uint8_t(result)));
}

Reply adored(int flag) {
    return plain(232, fields(11_1, uint8_t(flag)));
}

static void pushReport(Buffer& body, const GSReportData& report) {
    body.pushRaw(fields(report.lost, report.kind, report.reportId, report.rivalName).data());
}

Reply ownReports(int stage, const std::vector<GSReportData>& reports) {
    // The client skips the four bytes.
    Buffer body = fields(uint8_t(stage), 0_1, 0_4, uint8_t(reports.size()));
    for (const GSReportData& report : reports) pushReport(body, report);
    return plain(93, body);
}

Reply playersLeft(int stage, int count) {
    // The client skips seven bytes, and no screen would show the players whose list is empty here.
    return plain(93, fields(uint8_t(stage), 1_1, 0_4, 0_2, 0_1, 0_1, uint16_t(count)));
}

Reply bracket(const Bracket& bracket) {
    Buffer body = fields(uint8_t(bracket.stage), uint8_t(bracket.division), uint8_t(bracket.bets.size()));
    for (const GSBet& bet : bracket.bets) {
        // Position and kind share a byte, the kind in the low three bits. Position 5 with kind 2
        // gives 5 * 8 + 2 = 42. The kind has to stay within 0 to 7 and the position within 0 to
        // 31.
        push8(body, bet.position << 3 | bet.kind);
        body.push(bet.extra);
    }
    // No count of players is sent, so the list must have exactly the length that belongs to the
    // stage.
    for (const GSPlayer& player : bracket.players)
        body.pushRaw(fields(player.head, player.level, player.power, player.supports, player.name).data());
    push8(body, bracket.round);
    for (const GSTaoTaiData& match : bracket.matches) {
        push8(body, std::ssize(match.reportIds));
        // The mask is left out when there are no reports, so such a match is a single 0 byte. With
        // two reports it is 2, the mask and two ids.
        if (!match.reportIds.empty()) body.push(match.mask);
        for (uint32_t id : match.reportIds) body.push(id);
    }
    return plain(93, body);
}

Reply reportPushed(const GSReportData& report) {
    Buffer body = fields(1_1);
    pushReport(body, report);
    return plain(94, body);
}

Reply pastChampions(const std::vector<GSChampionData>& champions) {
    // The count of champions has 16 bits, unlike the one-byte counts of message 93.
    Buffer body = fields(1_1, uint16_t(champions.size()));
    for (const GSChampionData& one : champions) body.pushRaw(fields(one.number, one.name).data());
    return plain(235, body);
}

// A list of one. `byte1` is his level, and `value32` means nothing to the client.
Reply champion(const GSPlayerInfo& champion) {
    return plain(235, fields(3_1, 1_1, champion.name, champion.byte1, champion.value32, champion.modelClass));
}

static const Sample samples[]{
    Sample([] { return betPlaced(0, 3, 9, 2); }),
    Sample([] { return playersLeft(3, 48); }),
    Sample([] {
        return reportPushed({0, 0, 78, "Bob"});
    }),
};

}  // namespace replies
