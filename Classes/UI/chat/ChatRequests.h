#pragma once
#include <cstdint>
#include <string>

// Where the input page sends to. `World` is the first tab, which shows every channel. The last two send to the world as
// well, but their voice lines cost no item.
enum class ChatReceiver { Whisper, Clan, Camp, World, WorldTab, DungeonTab };

namespace chat {

// What the player has typed, fit to be sent: no marks, no dirty words.
std::string sendable(const std::string& typed);
// The item that a voice line costs, or 0.
int voiceItem(ChatReceiver receiver);

// Both put the colour of the channel in front.
void requestLine(ChatReceiver receiver, const std::string& text);
void requestWhisper(std::uint64_t partnerId, const std::string& text);
// Also uses up its item.
void requestVoiceLine(ChatReceiver receiver, int clip, int seconds);

// The name as players see it.
void requestFindUser(const std::string& name);
void requestShownPiece(int number);
void requestShownFighter(std::uint64_t ownerId, int fighterId);

}  // namespace chat
