/*
 * Packs the formation and expedition requests. The expedition's two share one number and differ in
 * their first byte; its save puts the formation after the places, the ordinary one before them.
 */
#include "UI/form/FormRequests.h"

#include "core/SendRequest.h"

namespace {
enum FormationRequest { LevelUp = 1 };
enum ExpeditionRequest { Save = 2, Fight };

Buffer places(const FormRules::LineUp& lineUp) {
    Buffer list;
    // Two fighters make 1 + 2 * 5 = 11 bytes.
    pushFields(list, u8(lineUp.size()));
    for (const auto& [cell, fighter] : lineUp) pushFields(list, u32(fighter), u8(cell));
    return list;
}
}  // namespace

void form::requestSave(int formation, const FormRules::LineUp& lineUp) {
    sendRequest(239, u16(formation), places(lineUp));
}

void form::requestLevelUp(int formation) {
    sendRequest(238, u8(LevelUp), u16(formation));
}

void form::requestExpeditionSave(int formation, const FormRules::LineUp& lineUp) {
    sendRequest(58, u8(Save), places(lineUp), u16(formation));
}

void form::requestExpeditionBattle(int point) {
    sendRequest(58, u8(Fight), u32(point));
}
