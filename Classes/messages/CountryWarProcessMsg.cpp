#include "base/Log.h"
#include "logic/records/CampWar.h"
#include "messages/ParserSupport.h"

// The state of the camp war and who stands where.
class CountryWarProcessMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        CTInforStruct& war = model().getCTInforStruct();
        switch (body->readByte()) {
            case 0:
                readWar(*body, war);
                break;
            case 1:
                war.achieve = body->readUInt16();
                break;
            case 2:
                war.flag = body->readByte();
                war.time = body->readUInt();
                break;
        }
        announce(EventType_CountryWarProcess);
    }

private:
    static void readWar(IPacket& body, CTInforStruct& war) {
        war.flag = body.readByte();
        war.time = body.readUInt();
        war.ownerID = body.readByte();
        // Only scripts read the attacker. That any other owner leaves him as he was came with the game.
        if (war.ownerID == 2) war.atkID = 1;
        war.ePoint = body.readUInt();
        war.kPoint = body.readUInt();
        war.achieve = body.readUInt16();
        war.win = body.readByte();
        war.lose = body.readByte();
        war.curStreak = body.readByte();
        war.maxStreak = body.readByte();
        // Who has the longest streak of all, and how long it is.
        war.msCountry = body.readByte();
        war.msName = readName(body);
        war.msFreak = body.readByte();
        readLevels(body, war.eData);
        readLevels(body, war.kData);
        logLine("kLength = %d", int(war.kData.size()));
    }

    // No message tells what is -1 or 255 here.
    static void readLevels(IPacket& body, std::list<CTLevelStruct>& levels) {
        levels.clear();
        readList(body, body.readByte(), [&](IPacket& in) {
            CTLevelStruct& level = levels.emplace_back();
            level.priority = -1;
            level.level = in.readByte();
            level.num = std::uint16_t(readList(in, in.readUInt16(), [&](IPacket& entry) {
                const std::string name = readName(entry);
                level.usersData.push_back(
                    {.name = name, .slaughterVal = -1, .isPKAvable = 255, .isRestable = entry.readByte()});
            }));
        });
    }
};
static const ParserEntry<CountryWarProcessMsg> entry(Route::Main, 145);
