/*
 * Handles the tower's messages, whose first byte selects what follows. Lasting state goes into the
 * tower record, the ranking, and the reward records of the model, while results of single actions
 * travel in the payload of the event. Helpers read the longer bodies and add to the same payload
 * where listeners need more. Several types write the same tower fields, so each holds what the
 * latest message said.
 */
#include "base/Log.h"
#include "logic/records/LockEvil.h"
#include "logic/records/Practice.h"
#include "messages/ParserSupport.h"

// The tower in which demons are sealed.
class LockEvilTowerMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        // The values are those of the type byte, counted from State = 0 to Reward = 8. New names
        // must not be put in between, or the later ones would shift. A 9 matches no case and is
        // announced with its type alone.
        enum { State, Layer, Ranking, SpeedUp, SpiritPool, Fight, GiveUp, AutoSeal, Reward, FightRefused = 10 };
        constexpr int robbery = 1;
        CTLockEvilTowerInfo& tower = model().getLockEvilTowerObject();
        const int type = body->readByte();
        logLine("recv tower packet type = %d", type);
        Pair payload;
        payload.set("type", type);
        switch (type) {
            case State:
                tower.my_todayLayerRecord = body->readInt16();
                tower.my_historyLayerRecord = body->readInt16();
                tower.my_deamon_layer = body->readInt16();
                tower.left_time_to_7pm = body->readUInt();
                tower.defend_cd_time = body->readUInt();
                tower.soalCount = body->readUInt();
                tower.acc_time = body->readUInt();
                tower.vitality = body->readUInt();
                tower.spirit = body->readUInt();
                break;
            case Layer:
                readLayer(*body, tower);
                break;
            case Ranking:
                readRanking(*body, model().getLockEvilRankList(), payload);
                break;
            case SpeedUp:
                payload.set("acc_result", body->readByte());
                // Read and stored whatever acc_result says; the spirit pool treats vitality in the
                // same way.
                tower.acc_time = body->readUInt();
                break;
            case SpiritPool:
                payload.set("use_spirit_result", body->readByte());
                tower.vitality = body->readUInt();
                break;
            case Fight: {
                payload.set("fightLayer", body->readInt16());
                const int fightType = body->readByte();
                payload.set("fightType", fightType);
                payload.set("fightResult", body->readByte());
                // The time follows in the body for a robbery only, so reading it for other fights
                // would run past their fields.
                if (fightType == robbery) tower.defend_cd_time = body->readUInt();
                break;
            }
            case GiveUp:
                payload.set("cancelResult", body->readByte());
                break;
            case AutoSeal:
                readClimb(*body, tower, payload);
                break;
            case Reward: {
                // There is one such record, so a new reward overwrites the one before.
                CTLockEvilRewardInfo& reward = model().getLockEvilRewardInfo();
                reward.layer = body->readInt16();
                reward.itemID = body->readInt16();
                reward.itemCount = body->readByte();
                reward.playerName = readName(*body);
                break;
            }
            case FightRefused:
                // A 0 ends the waiting for the battle, which will not come. Any other byte means nothing.
                if (body->readByte() == 0) return announce(EventType_Battle);
                break;
        }
        announce(EventType_LockEvilEvent, payload);
    }

private:
    // The layer looked at and who holds it.
    static void readLayer(IPacket& body, CTLockEvilTowerInfo& tower) {
        tower.currentLayerCursor = body.readInt16();
        tower.player_name = readName(body);
        tower.player_level = body.readByte();
        // Four bytes are skipped here to reach soalCount.
        body.readUInt();
        tower.soalCount = body.readUInt();
        tower.spirit = body.readUInt();
        tower.suit_id = body.readInt16();
        tower.role_class_id = body.readByte();
        logLine("recv tower packet portreat = %d,career = %d", tower.suit_id, tower.role_class_id);
    }

    // Replaces the ranking with the entries of this message. all_len and idx are passed on as
    // sent, while len is the number of entries now in the list.
    static void readRanking(IPacket& body, std::vector<CTLockEvilRankInfo>& ranking, Pair& payload) {
        payload.set("all_len", body.readUInt16());
        payload.set("idx", body.readUInt16());
        ranking.clear();
        readList(body, body.readByte(), [&](IPacket& in) {
            CTLockEvilRankInfo& rank = ranking.emplace_back();
            rank.sealLevel = in.readInt16();
            rank.pname = readName(in);
            rank.plevel = in.readByte();
            rank.getSoal = in.readInt16();
            rank.soalLeft = in.readUInt();
        });
        payload.set("len", int(ranking.size()));
    }

    // How far the automatic climb got.
    static void readClimb(IPacket& body, CTLockEvilTowerInfo& tower, Pair& payload) {
        const int result = body.readByte();
        // Stays 0 when the climb failed. The record of the day and the earlier rewards are then
        // left as they were, for only a result of 0 has more fields behind it.
        int experience = 0;
        if (result == 0) {
            tower.my_todayLayerRecord = body.readInt16();
            logLine("auto layer = %d", tower.my_todayLayerRecord);
            experience = body.readInt();
            auto& rewards = model().getAutoLockEvilRewards();
            rewards.clear();
            readList(body, body.readUInt16(), [&](IPacket& in) {
                // Taken out first because the id stands before the one-byte second value in each
                // entry.
                const std::uint16_t itemId = in.readUInt16();
                rewards.push_back({itemId, in.readByte()});
            });
        }
        payload.set("auto_result", result);
        payload.set("current_layer", 1);  // for scripts, and always the same
        payload.set("auto_exp", experience);
    }
};
static const ParserEntry<LockEvilTowerMsg> entry(Route::Main, 169);
