/*
 * Routes the body of a received message by its one-byte id: to a compiled parser, to scripts, or
 * to both. processPacketData is the way in; families whose first byte is a sub-id go through
 * parseFamily, id 254 goes on to processExtPacket, and other ids look up a parser directly.
 * Parsers and scripts read from separate Packet copies of the body, so the position reached by one
 * does not disturb the other.
 */
#include "base/Log.h"
#include "base/RefPtr.h"
#include "core/LuaMsgMgr.h"
#include "core/MsgCenter.h"

static int extensionId(std::string_view body) {
    // The lower byte comes first: 05 00 gives 5, 00 01 gives 256. The body must hold two bytes,
    // which processPacketData checks for. The casts keep bytes above 127 from turning negative.
    return std::uint8_t(body[0]) | std::uint8_t(body[1]) << 8;
}

void MsgCenter::parse(IMsgParser* parser, std::string_view bytes) {
    Packet packet{std::string(bytes)};
    Pair event;
    parser->parse(&packet, &event);
}

void MsgCenter::runScripts(int id, std::string_view body) {
    // Declared before the wrapper and so destroyed after it, since the wrapper holds only a
    // pointer to the packet.
    Packet packet{std::string(body)};
    // A script may keep its handle; the wrapper's death turns it invalid.
    PacketWrapper wrapper(&packet);
    LuaMsgMgr::sharedLuaMsgMgr()->dispatch_socket(id, &wrapper);
}

// The first byte picks the parser, which then gets only what follows it. The result says whether a
// parser was found, not whether the body made sense to it; an empty body gives false.
bool MsgCenter::parseFamily(Route route, std::string_view body) {
    IMsgParser* parser = body.empty() ? nullptr : parsers::get(route, std::uint8_t(body[0]));
    if (parser) parse(parser, body.substr(1));
    return parser;
}

void MsgCenter::processPacketData(std::uint8_t id, const char* bytes, int length) {
    // A null pointer makes an empty body whatever the length says; cutFrames passes null for
    // messages without one.
    const std::string_view body(bytes ? bytes : "", bytes ? length : 0);

    // The families that scripts hear of only behind a parser.
    struct Family {
        std::uint8_t id;
        Route route;
        const char* name;
    };
    static const Family families[] = {
        {142, Route::SoulSystem, "SECOND_SOUL"}, {153, Route::Group, "TEAM_COPY_REQ"}, {250, Route::Boss, "BOSS"}};
    for (const Family& family : families) {
        if (family.id != id) continue;
        if (body.empty()) return;
        logLine("processPacketData %s %x", family.name, std::uint8_t(body[0]));
        // Scripts get the body with its sub-id still in front, unlike the parser.
        if (parseFamily(family.route, body)) runScripts(id, body);
        return;
    }

    switch (id) {
        case 139:  // of its kinds only the rankings (2) have parsers
            // With a body of 2, 7, … the 2 is dropped, 7 picks the parser, and that parser reads
            // from the third byte on.
            if (!body.empty() && body[0] == 2) parseFamily(Route::ActRank, body.substr(1));
            break;
        case 226:
            if (!body.empty() && !parseFamily(Route::ChangeBasicInfo, body))
                logLine("processChangeBasicPacket未找到处理函数, ID: %X, body长度: %d", std::uint8_t(body[0]), length);
            break;
        case 254:
            if (body.size() >= 2) processExtPacket(body);
            break;
        default:
            logLine("processPacketData %x", id);
            if (IMsgParser* parser = getMsgParser(id))
                parse(parser, body);
            else
                logLine("未找到处理函数, ID: %X, body长度: %d", id, length);
    }
    runScripts(id, body);
}

void MsgCenter::processExtPacket(std::string_view body) {
    static const Route families[] = {Route::Land,      Route::Dealer,   Route::Stone,
                                     Route::TurnTable, Route::ClanBuff, Route::FangXian};
    const int id = extensionId(body);
    logLine("processPacketData EXT %x", id);
    if (id >= 2 && id <= 7) {
        // The table must stay in id order from 2 on: id 5 takes index 3, Route::TurnTable. A
        // family's parser loses three bytes in all, the two of the id and its sub-id.
        parseFamily(families[id - 2], body.substr(2));
    } else if (IMsgParser* parser = getExtendMsgParser(std::uint16_t(id))) {
        parse(parser, body.substr(2));
    } else {
        logLine("未找到处理函数, ID: %X, body长度: %d", id, int(body.size()));
        // Scripts hear of it twice: here under its own id, and then under 254 like all the others.
        runScripts(id, body);
    }
}
