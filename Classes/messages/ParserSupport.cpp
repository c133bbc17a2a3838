/*
 * Helpers shared by the parsers: firing events, decoding small fields, keeping countdowns and
 * showing short lines on the screen. The overload of announce that takes numbers packs them into a
 * Pair and goes through the other one.
 */
#include "messages/ParserSupport.h"

#include "core/CommonUI.h"
#include "core/Pair.h"
#include "core/SceneBase.h"
#include "logic/ServerName.h"

void announce(EventType event, std::initializer_list<std::pair<const char*, int>> numbers) {
    Pair payload;
    // A key given twice is set twice, in the order of the list.
    for (const auto& [key, number] : numbers) payload.set(key, number);
    announce(event, payload);
}

void announce(EventType event, Pair& payload) {
    EventManager::sharedEventManager()->fire(event, payload);
}

void flagWhileLoadingElseAnnounce(bool& flag, EventType event) {
    const SceneBase* scene = CommonUI::sharedCommonUI()->getCurrentScene();
    // With no current scene the event is fired and the flag stays untouched.
    if (scene && scene->getSceneType() == SceneType_Loading)
        flag = true;
    else
        announce(event);
}

std::string readName(IPacket& body) {
    return ServerName::shown(body.readString());
}

void readHalves(IPacket& body, std::uint8_t& whole, std::uint8_t& high, std::uint8_t& low) {
    whole = body.readByte();
    // 0x3A, for example, gives whole 58, high 3 and low 10.
    high = whole >> 4;
    low = whole & 0xF;
}

void setCountdown(int id, std::uint32_t seconds) {
    auto& countdowns = model().getUserBuffList();
    if (seconds)
        countdowns[id] = seconds;
    else
        countdowns.erase(id);
}

void showText(const std::string& text) {
    CommonUI::sharedCommonUI()->playLuaTextAction(text.c_str());
}

void showResult(int result, std::initializer_list<ResultText> texts, const char* otherwise) {
    std::string shown = otherwise;
    // The loop runs to its end, so of two texts for one result the later wins.
    for (const ResultText& text : texts)
        if (text.result == result) shown = text.text;
    if (!shown.empty()) showText(shown);
}
