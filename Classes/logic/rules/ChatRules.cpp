#include "logic/rules/ChatRules.h"

#include "core/SendRequest.h"

std::string ChatRules::channelName(int channel) {
    static constexpr const char* names[] = {"世界", "阵营",    "帮派",    "大喇叭",          "地图", "副本", "战报",
                                            "炫耀", "大喇叭2", "大喇叭3", "洞天福地阵营频道"};
    constexpr int whisper = 255;
    if (channel == whisper) return "私聊";
    return channel >= 0 && channel < int(std::size(names)) ? names[channel] : "";
}

void ChatRules::requestRelations(int kind, int first, int count) {
    sendRequest(216, u8(kind), u8(first), u8(count));
}
