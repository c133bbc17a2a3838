#include "core/CommonUI.h"
#include "core/Pair.h"
#include "core/SceneBase.h"
#include "logic/records/Boss.h"
#include "logic/records/Clan.h"
#include "logic/records/Scene.h"
#include "messages/ParserSupport.h"

// Who walks about on the map of the world boss and on the clan land. The two send the same messages and differ in what
// the client does about the player's own steps.
namespace {

BossRoom& bossRoom() {
    return model().getBossRoom();
}
LandRoom& landRoom() {
    return model().getLandRoom();
}

// Each tap on the way in asks, so the answer may come twice. A second land scene would replace the first, whose
// farewell the server takes for the player's own.
template <class Room>
bool isInside(const Room& room, SceneType map) {
    const SceneBase* scene = CommonUI::sharedCommonUI()->getCurrentScene();
    return room.result == 0 && scene && scene->getSceneType() == map;
}

std::uint64_t readPlayer(IPacket& body, SwordPlayerInfo& player) {
    const std::uint64_t id = body.readUInt64();
    player.name = readName(body);
    player.cls_id = body.readByte();
    player.level = body.readByte();
    player.color = body.readByte();
    player.clan = readName(body);
    player.vip_level = body.readUInt();
    player.diamond_type = body.readUInt16();
    player.diamond_level = body.readUInt16();
    player.pos_x = body.readUInt();
    player.pos_y = body.readUInt();
    return id;
}

template <class Room>
void parseEnter(IPacket& body, Room& room, EventType event) {
    const unsigned count = body.readUInt16();
    if (count == 0) return;
    readList(body, count, [&](IPacket& in) {
        SwordPlayerInfo player;
        const std::uint64_t id = readPlayer(in, player);
        room.players[id] = player;
    });
    announce(event);
}

// Steps of others count only while the player is in the room.
template <class Room>
bool isIgnored(IPacket& body, const Room& room) {
    return body.readByte() != 0 || room.result != 0;
}

Pair whose(std::uint64_t id) {
    Pair payload;
    payload.set("uid", std::to_string(id));
    return payload;
}

template <class Room>
void removePlayer(Room& room, std::uint64_t id, EventType event) {
    if (!room.players.erase(id)) return;
    Pair payload = whose(id);
    announce(event, payload);
}

}  // namespace

class BossSelfEnterMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        BossRoom& room = bossRoom();
        if (isInside(room, SceneType_Boss)) return;
        const int result = body->readByte();
        room.result = std::uint8_t(result);
        if (result == 0) {
            room.players.clear();
            SwordPlayerInfo my;
            room.uid = readPlayer(*body, my);
            // This message leaves the badges empty.
            my.vip_level = room.my.vip_level;
            my.diamond_type = room.my.diamond_type;
            my.diamond_level = room.my.diamond_level;
            room.my = my;
            body->readUInt();
            room.big_boss_id = body->readUInt();
            body->readString();
            body->readUInt();
            body->readUInt();
            room.small_boss_id = body->readUInt();
        }
        announce(EventType_BossSelfEnter);
        if (result == 0) CommonUI::sharedCommonUI()->enterScene(SceneType_Boss);
    }
};
static const ParserEntry<BossSelfEnterMsg> bossSelfEnter(Route::Boss, 1);

class BossPlayerLeaveMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        BossRoom& room = bossRoom();
        if (isIgnored(*body, room)) return;
        const std::uint64_t id = body->readUInt64();
        if (id != room.uid) return removePlayer(room, id, EventType_BossPlayerLeave);
        model().initBossRoom();
        announce(EventType_BossFinish);
    }
};
static const ParserEntry<BossPlayerLeaveMsg> bossPlayerLeave(Route::Boss, 2);

class BossPlayerMoveMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        BossRoom& room = bossRoom();
        if (isIgnored(*body, room)) return;
        const std::uint64_t id = body->readUInt64();
        const auto found = room.players.find(id);
        if (id != room.uid && found == room.players.end()) return;
        SwordPlayerInfo& player = id == room.uid ? room.my : found->second;
        Pair payload = whose(id);
        payload.set("born", body->readByte());  // not 0 when he has been put back to the start
        player.pos_x = body->readUInt();
        player.pos_y = body->readUInt();
        announce(EventType_BossPlayerMove, payload);
    }
};
static const ParserEntry<BossPlayerMoveMsg> bossPlayerMove(Route::Boss, 3);

class BossPlayerEnterMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override { parseEnter(*body, bossRoom(), EventType_BossPlayerEnter); }
};
static const ParserEntry<BossPlayerEnterMsg> bossPlayerEnter(Route::Boss, 4);

class LandSelfEnterMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        if (body->readByte() != 0) return;
        LandRoom& room = landRoom();
        if (isInside(room, SceneType_Land)) return;
        room.uid = readPlayer(*body, room.my);
        room.result = 0;
        room.players.clear();
        CommonUI::sharedCommonUI()->enterScene(SceneType_Land);
    }
};
static const ParserEntry<LandSelfEnterMsg> landSelfEnter(Route::Land, 1);

class LandPlayerLeaveMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        LandRoom& room = landRoom();
        if (isIgnored(*body, room)) return;
        const std::uint64_t id = body->readUInt64();
        if (id != room.uid) return removePlayer(room, id, EventType_LandPlayerLeave);
        // The server has sent the player out: as the game always did, the land opens anew then, with nobody else on it.
        // Who leaves by himself has reset the room, so this answer is ignored.
        model().initLandRoom();
        CommonUI::sharedCommonUI()->enterScene(SceneType_Land);
    }
};
static const ParserEntry<LandPlayerLeaveMsg> landPlayerLeave(Route::Land, 2);

class LandPlayerMoveMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        LandRoom& room = landRoom();
        if (isIgnored(*body, room)) return;
        const std::uint64_t id = body->readUInt64();
        const auto found = room.players.find(id);
        if (id == room.uid || found == room.players.end()) return;
        found->second.pos_x = body->readUInt();
        found->second.pos_y = body->readUInt();
        Pair payload = whose(id);
        announce(EventType_LandPlayerMove, payload);
    }
};
static const ParserEntry<LandPlayerMoveMsg> landPlayerMove(Route::Land, 3);

class LandPlayerEnterMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override { parseEnter(*body, landRoom(), EventType_LandPlayerEnter); }
};
static const ParserEntry<LandPlayerEnterMsg> landPlayerEnter(Route::Land, 4);
