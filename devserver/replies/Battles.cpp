/*
 * Builds the replies about battles and about the dungeon and formation maps. A battle is written
 * by its record behind a short head, while the map replies are mostly flat rows of fields. Several
 * replies share the numbers 148 and 149, and there the first value tells them apart, so it must
 * stay in front and differ within a number.
 */
#include "devserver/replies/Battles.h"

#include "devserver/replies/BattleRecord.h"
#include "devserver/replies/Fields.h"
#include "logic/records/Copy.h"

namespace replies {

// The count goes into one byte, so at most 255 flags fit.
static void push(Buffer& body, const std::list<FormationFlagInfo>& flags) {
    push8(body, std::int64_t(flags.size()));
    for (const FormationFlagInfo& flag : flags) body.pushRaw(fields(flag.flag, flag.num));
}

Reply battle(std::uint32_t reportId, const BattleRecord& record) {
    Buffer body = fields(reportId);
    record.appendTo(body);
    return plain(111, body);
}

Reply attack(std::uint32_t experience, const std::map<int, int>& drops, const BattleRecord& record) {
    // The count of drops closes the head, and the pairs have to follow at once.
    Buffer body =
        fields(std::uint8_t(record.isWonByA()), /*withBattle*/ 1_1, experience, 0_1, std::uint8_t(drops.size()));
    for (const auto& [item, count] : drops) {
        push16(body, item);
        push16(body, count);
    }
    // The battle comes behind the last drop; a reader finds its start by going through as many
    // pairs of 16-bit values as the head counted.
    record.appendTo(body);
    return plain(127, body);
}

Reply dungeon(const CurrentCopyInfo& state) {
    return plain(148, fields(0_1, state.copyId, state.floorId, state.npcId, state.useTime, state.maxTime,
                             state.duseTime, state.dmaxTime, state.vipUseTime, state.vipMaxTime, state.needNormalPass));
}

Reply dungeonEntry(int copyId, int result) {
    return plain(148, fields(1_1, std::uint8_t(copyId), std::uint8_t(result)));
}

Reply dungeonPosition(int copyId, int floor, int npc) {
    return plain(148, fields(6_1, std::uint8_t(copyId), std::uint8_t(floor), std::uint8_t(npc)));
}

Reply dungeonPassed() {
    return plain(148, fields(5_1));
}

Reply formation(const FormationInfo& state) {
    Buffer body = fields(0_1, state.formationID, state.leftTime);
    push(body, state.FlagInfos);
    return plain(149, body);
}

Reply formationEntered(const FormationInfo& state) {
    Buffer body = fields(1_1, state.formationID);
    push(body, state.FlagInfos);
    return plain(149, body);
}

Reply formationPassed(int formationId) {
    return plain(149, fields(4_1, std::uint8_t(formationId)));
}

Reply formationFlag(int formationId, int flag, int state) {
    return plain(149, fields(5_1, std::uint8_t(formationId), std::uint8_t(flag), std::uint8_t(state)));
}

}  // namespace replies
