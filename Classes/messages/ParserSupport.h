#pragma once
#include <initializer_list>
#include <string>
#include <utility>

#include "core/EventManager.h"
#include "core/MsgParser.h"
#include "logic/DataManager.h"

// What many parsers do. A parser reads its body in wire order, writes the model and then fires its event. Whoever hears
// the event may clear or replace the model, so behind it a parser uses only its own copies.

// Fires an event that carries numbers, or nothing:
//   announce(EventType_PackUse, {{"itemId", itemId}, {"type", type}});
void announce(EventType event, std::initializer_list<std::pair<const char*, int>> numbers = {});
void announce(EventType event, Pair& payload);

// While loading, the home scene does not exist yet and will look at the flag; afterwards the event tells it.
void flagWhileLoadingElseAnnounce(bool& flag, EventType event);

// A name of a player or clan, as players see it.
std::string readName(IPacket& body);

// A byte that holds two counts: the whole, and its halves.
void readHalves(IPacket& body, std::uint8_t& whole, std::uint8_t& high, std::uint8_t& low);

// Sets one of the countdowns in the user's buff list. 0 seconds remove it.
void setCountdown(int id, std::uint32_t seconds);

// A short line over the screen.
void showText(const std::string& text);

// The line for a result. A result without one shows `otherwise`, and nothing when that is empty.
//   showResult(result, {{1, "仙石不足"}, {2, "名称不可用"}});
struct ResultText {
    int result;
    const char* text;
};
void showResult(int result, std::initializer_list<ResultText> texts, const char* otherwise = "");
