#pragma once
#include <cstdint>
#include <string>
#include <string_view>

#include "base/Ref.h"
#include "core/Buffer.h"
#include "core/MsgParser.h"

// Frames the requests to the game server and hands its messages to parsers and scripts.
class MsgCenter : public Ref {
public:
    static MsgCenter* sharedMsgCenter();

    void init();

    // Sending; screens use core/SendRequest.h.
    // A body is a Buffer or plain bytes. The last argument opens the waiting indicator that belongs to the
    // request, if it has one. The result is 1 when the frame was queued, 0 when it was dropped.
    int send(std::uint8_t id, std::string_view body, bool showPending);
    int send(std::uint8_t id, bool showPending) { return send(id, std::string_view(), showPending); }
    int send(std::uint8_t id, const Buffer& body, bool showPending) { return send(id, body.data(), showPending); }
    // A body without the flag would be taken for the flag.
    int send(std::uint8_t id, const char* body) = delete;
    // For ids of 16 bits. No request has one so far.
    int sendEx(std::uint16_t id, std::string_view body);
    void sendHeartMsg();
    // The families, for scripts: each puts its prefix in front of the body.
    // clang-format off
    void sendGroupMsg(std::uint8_t sub, std::string_view body)           { sendFamily(153, {char(sub)}, body); }
    void sendSoulSystemMsg(std::uint8_t sub, std::string_view body)      { sendFamily(142, {char(sub)}, body); }
    void sendBossMsg(std::uint8_t sub, std::string_view body)            { sendFamily(250, {char(sub)}, body); }
    void sendChangeBasicInfoMsg(std::uint8_t sub, std::string_view body) { sendFamily(226, {char(sub)}, body); }
    void sendLandMsg(std::uint8_t sub, std::string_view body)            { sendFamily(254, {2, 0, char(sub)}, body); }
    void sendDealerMsg(std::uint8_t sub, std::string_view body)          { sendFamily(254, {3, 0, char(sub)}, body); }
    void sendStoneMsg(std::uint8_t sub, std::string_view body)           { sendFamily(254, {4, 0, char(sub)}, body); }
    void sendTurnTableMsg(std::uint8_t sub, std::string_view body)       { sendFamily(254, {5, 0, char(sub)}, body); }
    // clang-format on

    // The same without a waiting indicator.
    int commit(std::uint8_t id, std::string_view body);
    int commitEx(std::uint16_t id, std::string_view body);

    // The mark that the server hands out. With the mask that both sides share it makes the check byte.
    void setCheckBit(std::uint8_t mark) { checkMark_ = mark; }
    static constexpr std::uint8_t checkMask = 0x5A;

    // Receiving: one whole message, from the connection.
    void processPacketData(std::uint8_t id, const char* body, int length);

    IMsgParser* getMsgParser(std::uint8_t id) { return parsers::get(Route::Main, id); }
    IMsgParser* getActRankMsgParsers(std::uint8_t sub) { return parsers::get(Route::ActRank, sub); }
    IMsgParser* getGroupMsgParser(std::uint8_t sub) { return parsers::get(Route::Group, sub); }
    IMsgParser* getSoulSystemMsgParser(std::uint8_t sub) { return parsers::get(Route::SoulSystem, sub); }
    IMsgParser* getBossMsgParser(std::uint8_t sub) { return parsers::get(Route::Boss, sub); }
    IMsgParser* getChangeBasicInfoMsgParser(std::uint8_t sub) { return parsers::get(Route::ChangeBasicInfo, sub); }
    IMsgParser* getExtendMsgParser(std::uint16_t id) { return parsers::get(Route::Extend, id); }
    IMsgParser* getLandMsgParser(std::uint8_t sub) { return parsers::get(Route::Land, sub); }
    IMsgParser* getDealerMsgParser(std::uint8_t sub) { return parsers::get(Route::Dealer, sub); }
    IMsgParser* getStoneMsgParser(std::uint8_t sub) { return parsers::get(Route::Stone, sub); }
    IMsgParser* getTurnTableMsgParser(std::uint8_t sub) { return parsers::get(Route::TurnTable, sub); }
    IMsgParser* getClanBuffMsgParser(std::uint8_t sub) { return parsers::get(Route::ClanBuff, sub); }
    IMsgParser* getFangXianMsgParser(std::uint8_t sub) { return parsers::get(Route::FangXian, sub); }

private:
    void sendFamily(std::uint8_t id, std::string prefix, std::string_view body);
    int queue(std::string_view payload, std::uint8_t marker, std::uint8_t id);

    void parse(IMsgParser* parser, std::string_view bytes);
    void runScripts(int id, std::string_view body);
    // The sub-id and its parser's bytes; false when there is none of the two.
    bool parseFamily(Route route, std::string_view body);
    void processExtPacket(std::string_view body);

    std::uint8_t checkMark_ = 0xFF;
};
