#pragma once
#include "devserver/replies/Reply.h"

struct CopyAutoFightInfo;
struct FormationAutoFightInfo;
struct HookInfo;

// Fights that go on by themselves.
namespace replies {

Reply hook(const HookInfo& state);                         // 157: without time it is over
Reply dungeonRun(const CopyAutoFightInfo& report);         // 150
Reply formationRun(const FormationAutoFightInfo& report);  // 152

}  // namespace replies
