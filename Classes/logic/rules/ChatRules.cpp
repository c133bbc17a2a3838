/*
 * Names chat channels, checks senders against the black list held in the model, and sends the
 * requests for chat lines and relations.
 */
#include "logic/rules/ChatRules.h"

#include <algorithm>

#include "core/SendRequest.h"
#include "logic/DataManager.h"
#include "logic/records/Chat.h"
#include "logic/records/Friend.h"

std::string ChatRules::channelName(int channel) {
    static constexpr const char* names[] = {"世界", "阵营",    "帮派",    "大喇叭",          "地图", "副本", "战报",
                                            "炫耀", "大喇叭2", "大喇叭3", "洞天福地阵营频道"};
    // Whisper is 255, far outside the table, whose order must follow ChatChannel.
    if (channel == ChatChannel::Whisper) return "私聊";
    return channel >= 0 && channel < int(std::size(names)) ? names[channel] : "";
}

// Senders are matched by their exact name, not by an id.
bool ChatRules::isBlocked(const ChatStruct& line) {
    return std::ranges::any_of(model().getCTBlackList(),
                               [&](const CTRelationInfo& player) { return player.userName == line.name; });
}

void ChatRules::requestLine(int channel, const std::string& text) {
    sendRequest(32, u8(channel), text);
}

void ChatRules::requestRelations(int kind, int first, int count) {
    sendRequest(216, u8(kind), u8(first), u8(count));
}
