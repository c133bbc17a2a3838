#include "UI/form/FormRequests.h"

#include "core/Answers.h"
#include "core/SendRequest.h"

namespace {
enum FormationRequest { LevelUp = 1 };
enum ExpeditionRequest { Save = 2, Fight };

Buffer places(const FormRules::LineUp& lineUp) {
    Buffer list;
    pushFields(list, u8(lineUp.size()));
    for (const auto& [cell, fighter] : lineUp) pushFields(list, u32(fighter), u8(cell));
    return list;
}
}  // namespace

// Each is meant, and has a number of its own.
static std::uint64_t saves = 0;

void form::requestSave(int formation, const FormRules::LineUp& lineUp) {
    sendRequest(answeredBy(EventType_RankSetting, 239, ++saves), u16(formation), places(lineUp));
}

bool form::isSaveUnderWay() {
    return answers::isAwaited(EventType_RankSetting, saves);
}

void form::requestLevelUp(int formation) {
    sendRequest(shownUntil(EventType_RankResult, 238), u8(LevelUp), u16(formation));
}

void form::requestExpeditionSave(int formation, const FormRules::LineUp& lineUp) {
    sendRequest(58, u8(Save), places(lineUp), u16(formation));
}

void form::requestExpeditionBattle(int point) {
    sendRequest(58, u8(Fight), u32(point));
}
