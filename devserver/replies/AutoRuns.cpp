/*
 * Builds the replies that report on the hook and on runs through dungeons and formations. Both
 * kinds of run write their type and place first, then share pushRest, where the type decides what
 * follows.
 */
#include "devserver/replies/AutoRuns.h"

#include "devserver/replies/Fields.h"
#include "logic/records/Idle.h"

namespace replies {

// What both kinds of run tell behind the place.
template <class Info>
static void pushRest(Buffer& body, const Info& report) {
    using namespace AutoFightNews;
    if (report.type == Payment) body.pushRaw(fields(report.flag, report.gold, report.coupon));
    // Other types end without even a count of 0, so a reader has to go by the type.
    if (report.type != Won && report.type != Cleared) return;
    // The count has one byte, so it can tell of 255 drops at most. Each drop follows as two bytes
    // of item and one of number.
    push8(body, std::int64_t(report.FightDrops.size()));
    for (const auto& [item, count] : report.FightDrops) body.pushRaw(fields(std::uint16_t(item), std::uint8_t(count)));
}

Reply hook(const HookInfo& state) {
    return plain(157, fields(state.npcId, state.type, state.count, state.time, state.max));
}

Reply dungeonRun(const CopyAutoFightInfo& report) {
    Buffer body = fields(report.type, report.copyID, report.floorID, report.npcID);
    pushRest(body, report);
    return plain(150, body);
}

Reply formationRun(const FormationAutoFightInfo& report) {
    Buffer body = fields(report.type, report.fID, report.flagID);
    pushRest(body, report);
    return plain(152, body);
}

static const Sample samples[]{
    Sample([] {
        return dungeonRun({.type = AutoFightNews::Won, .copyID = 1, .floorID = 1, .npcID = 1, .FightDrops = {{14, 2}}});
    }),
    Sample([] {
        return formationRun({.type = AutoFightNews::Cleared, .fID = 1, .flagID = 1, .FightDrops = {{14, 2}}});
    }),
};

}  // namespace replies
