#include "logic/GameLogic.h"
#include "logic/records/Daily.h"
#include "messages/ParserSupport.h"

// Counters and activities of the day: all of them on request, later single changes.
class DailyDataMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        DailyData& day = model().getDailyData();
        switch (body->readByte()) {
            case 1:
                readAll(*body, day);
                announce(EventType_DailyData);
                break;
            case 3:  // an activity has changed
                day.type = body->readByte();
                day.state = body->readByte();
                break;
            case 5:
                day.weekday = body->readByte();
                day.activity = body->readByte();
                break;
            case 6:
                readWorldBoss(*body, day);
                GameLogic::sharedGameLogic()->processWorldBoss();
                announce(EventType_WorldBossScene);
                break;
            case 7:  // from here on the states of timed activities, kept for scripts
                day.stateTeam = body->readByte();
                break;
            case 8:
                day.stateHero = body->readByte();
                break;
            case 9:
                day.stateCamp = body->readByte();
                break;
            case 10:
                day.stateFaction = body->readByte();
                break;
            case 11:
                day.stateAfterTeam = body->readByte();
                break;
        }
        announce(EventType_RefreshHotPanelUI);
    }

private:
    static void readAll(IPacket& body, DailyData& day) {
        day.hook = body.readByte();
        // Tasks done today, and of how many: 4 is the sect, 5 the yamen, 6 the clan.
        day.cycTask4 = body.readByte();
        day.cycTaskMax4 = body.readByte();
        day.cycTask5 = body.readByte();
        day.cycTaskMax5 = body.readByte();
        day.cycTask6 = body.readByte();
        day.bookstoretime = body.readUInt16();
        day.hotelTime = body.readUInt16();

        auto dungeons = readCounts<CopyData>(body, /*withDiamonds*/ true);
        day.pkData = {readCounts<PkData>(body)};
        day.rankData = {readCounts<RankData>(body)};
        // The star palaces, normal and hard, are dungeons too.
        for (EntryCounts* palace : {&dungeons.normal, &dungeons.hard}) {
            const auto counts = readCounts<CopyData>(body);
            *palace = {counts.curCount, counts.freeCount, counts.payCount};
        }
        day.copyData = {dungeons};
    }

    // The diamonds, which only dungeons have, and the ids are kept for scripts.
    template <class Counts>
    static Counts readCounts(IPacket& body, bool withDiamonds = false) {
        Counts counts;
        const int length = body.readByte();
        counts.curCount = body.readByte();
        counts.freeCount = body.readByte();
        counts.payCount = body.readByte();
        if (withDiamonds) {
            counts.diamondCount = body.readByte();
            counts.mDiamondCount = body.readByte();
        }
        counts.length =
            std::uint8_t(readList(body, length, [&](IPacket& in) { counts.holdId.push_back(in.readByte()); }));
        return counts;
    }

    static void readWorldBoss(IPacket& body, DailyData& day) {
        static constexpr std::uint32_t DailyData::*numbers[] = {
            &DailyData::bossHp6,       &DailyData::bossCurHp6, &DailyData::bossDamage6,
            &DailyData::bossLeftSoul6, &DailyData::bossId6,    &DailyData::buildId6,
        };
        const int key = body.readByte();
        if (key < 6) {
            day.*numbers[key] = body.readUInt();
        } else if (key == 6) {
            BossInfo& boss = day.bossinfolist[body.readByte()];
            boss.bossState = body.readByte();
            boss.bossId = body.readUInt16();
            boss.bossName = body.readString();
        } else if (key == 7) {
            day.bossValue6 = body.readByte();  // 0 while a missed boss can be made up for
        }
    }
};
static const ParserEntry<DailyDataMsg> entry(Route::Main, 175);
