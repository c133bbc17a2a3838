#pragma once
#include <string>

struct ChatStruct;

// The `type` of a chat line.
namespace ChatChannel {
enum : int { World, Camp, Clan, Horn, Map, Dungeon, BattleReport, ShowOff, Roses, Qixi, ClanLand, Whisper = 255 };
}

namespace ChatRules {

// The name of a channel, empty for an unknown one.
std::string channelName(int channel);
// Whether its sender is on the black list.
bool isBlocked(const ChatStruct& line);

// A loudspeaker has a channel of its own, and each line there uses one up.
struct Loudspeaker {
    int item, channel;
};
constexpr Loudspeaker loudspeakers[] = {{440, ChatChannel::Roses}, {9123, ChatChannel::Qixi}};

// The text is markup, see ChatMarkup.
void requestLine(int channel, const std::string& text);

constexpr int friends = 0, blackList = 1, clanMates = 4;
// Asks for a part of the player's relations of one kind.
void requestRelations(int kind, int first = 0, int count = 64);

}  // namespace ChatRules
