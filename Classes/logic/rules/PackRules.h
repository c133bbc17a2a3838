#pragma once

struct PileItem;

// The bag as its grid shows it.
namespace PackRules {

// How many of the bag's places a stack takes.
int places(const PileItem& stack);

}  // namespace PackRules
