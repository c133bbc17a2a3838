/*
 * Turns what the chat wants to say or ask into requests to the server. Lines to a channel take
 * their channel number, colour and voice item from one table, wayTo(), while whispers and lookups
 * are sent directly.
 */
#include "UI/chat/ChatRequests.h"

#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "core/SendRequest.h"
#include "logic/Bag.h"
#include "logic/ChatMarkup.h"
#include "logic/GameLogic.h"
#include "logic/ServerName.h"
#include "logic/rules/ChatRules.h"

namespace {

struct Way {
    int channel;
    // Put in front after the typed text has been through sendable(), which takes marks out.
    const char* colour;
    int voiceItem;
};

// Whisper would also fall to the default and reach the world, so callers must send it through
// requestWhisper().
Way wayTo(ChatReceiver receiver) {
    constexpr int campCharm = 142, worldCharm = 143;
    switch (receiver) {
        case ChatReceiver::Clan:
            return {ChatChannel::Clan, "#a07ee07#", 0};
        case ChatReceiver::Camp:
            return {ChatChannel::Camp, "#a00a8ff#", campCharm};
        default:  // the other tabs speak to the world, too, and free of charge
            return {ChatChannel::World, "#af78d25#", receiver == ChatReceiver::World ? worldCharm : 0};
    }
}

enum ShownOff { AskPiece = 17, AskFighter };

}  // namespace

std::string chat::sendable(const std::string& typed) {
    // In this order, or a mark inside a dirty word would smuggle it through.
    return GameLogic::sharedGameLogic()->getCleanWord(ChatMarkup::clean(typed));
}

int chat::voiceItem(ChatReceiver receiver) {
    return wayTo(receiver).voiceItem;
}

void chat::requestLine(ChatReceiver receiver, const std::string& text) {
    const Way way = wayTo(receiver);
    ChatRules::requestLine(way.channel, way.colour + text);
}

void chat::requestWhisper(std::uint64_t partnerId, const std::string& text) {
    sendRequest(33, u64(partnerId), "#ae450fe#" + text);
}

// Carries no colour mark. The item goes after the line has been requested, and free receivers,
// with item 0, skip that step.
void chat::requestVoiceLine(ChatReceiver receiver, int clip, int seconds) {
    const Way way = wayTo(receiver);
    ChatRules::requestLine(way.channel, ChatMarkup::voiceLine(clip, seconds));
    if (way.voiceItem) Bag::useItem(way.voiceItem, tables().getItemConfig()->getItemInfo(way.voiceItem).binding > 0, 1);
}

void chat::requestFindUser(const std::string& name) {
    sendRequest(34, ServerName::wire(name));
}

void chat::requestShownPiece(int number) {
    // Shares its message number with requestShownFighter(); the first byte tells them apart. A
    // piece is found by its number alone, hence the owner 0.
    sendRequest(35, u8(AskPiece), u64(0), u32(number));
}

void chat::requestShownFighter(std::uint64_t ownerId, int fighterId) {
    sendRequest(35, u8(AskFighter), u64(ownerId), u32(fighterId));
}
