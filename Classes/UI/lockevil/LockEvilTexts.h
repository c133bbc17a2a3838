/*
 * Declares the wording that the tower's screens share.
 */
#pragma once
#include <string>

#include "logic/rules/LockEvilRules.h"

namespace lockEvil {

// "第一百零五层"
std::string layerTitle(int layer);
std::string autoSealQuestion(const LockEvilRules::AutoSealOffer& offer);

}  // namespace lockEvil
