#pragma once
#include "logic/rules/FormRules.h"

namespace form {

// Also makes the formation the one in use.
void requestSave(int formation, const FormRules::LineUp& lineUp);
void requestLevelUp(int formation);

void requestExpeditionSave(int formation, const FormRules::LineUp& lineUp);
void requestExpeditionBattle(int point);

}  // namespace form
