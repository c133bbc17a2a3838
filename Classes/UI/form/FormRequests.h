#pragma once
#include "logic/rules/FormRules.h"

namespace form {

// Also makes the formation the one in use.
void requestSave(int formation, const FormRules::LineUp& lineUp);
// Whether the newest of them has yet to be answered.
bool isSaveUnderWay();
void requestLevelUp(int formation);

void requestExpeditionSave(int formation, const FormRules::LineUp& lineUp);
void requestExpeditionBattle(int point);

}  // namespace form
