/*
 * Reads both sides' points and a counted list of news, and replays the news on the lists of levels
 * and players kept in the model. Each item is read by readNews() and applied by apply() before the
 * next is read, so later news finds the players where earlier news put them. Fights go on to
 * fight(), which settles records and removes the loser. Farewells and fights are also filed by
 * keep(), and one event at the end tells the screens.
 */
#include <algorithm>

#include "logic/records/CampWar.h"
#include "logic/records/Player.h"
#include "messages/ParserSupport.h"

// What has happened in the camp war since the last message. It moves players about and becomes news.
class CountryWarStringMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        CTInforStruct& war = model().getCTInforStruct();
        war.ePoint = body->readUInt();
        war.kPoint = body->readUInt();
        readList(*body, body->readUInt16(), [&](IPacket& in) { apply(readNews(in), war); });
        announce(EventType_CountryWarString);
    }

    // Null when nobody has been there yet, or the position names no level.
    static CTLevelStruct* getLevelStruct(unsigned char pos) {
        // Bit 0x40 is the side and the low six bits the level: 0x45 is level 5 in kData, 0x05
        // level 5 in eData. From 0x80 on there is no level to look up.
        return pos < noLevel ? levelOf(pos & kSide, pos & levelMask) : nullptr;
    }

    // The pointer leads into the list itself, so changes made through it are kept. It holds until
    // that player is erased; additions to a std::list do not disturb it.
    static WarFightElementStruct* getWarFightElementFromList(const std::string& name,
                                                             std::list<WarFightElementStruct>& list) {
        const auto found =
            std::find_if(list.begin(), list.end(), [&](const auto& player) { return player.name == name; });
        return found == list.end() ? nullptr : &*found;
    }

private:
    // The server has two numbers for a fight.
    enum Type { Enter, Leave, Rest, Bye, Fight, OtherFight };
    // A position is a level and its side.
    enum Position { levelMask = 0x3F, kSide = 0x40, noLevel = 0x80 };
    static constexpr std::size_t newsKept = 10;

    // A reference to the kept list, because apply() adds new levels through it.
    static std::list<CTLevelStruct>& levelsOf(bool ofKSide) {
        CTInforStruct& war = model().getCTInforStruct();
        return ofKSide ? war.kData : war.eData;
    }

    static CTLevelStruct* levelOf(bool ofKSide, int number) {
        for (CTLevelStruct& level : levelsOf(ofKSide))
            if (level.level == number) return &level;
        return nullptr;
    }

    // What a kind of news does not tell stays all ones, here as in the players whom apply() adds.
    static CTDynamicStruct readNews(IPacket& in) {
        CTDynamicStruct news{.winCountryID = -1, .winFreak = 255, .winScore = 255, .loseFreak = 255};
        news.type = in.readByte();
        news.pos = in.readByte();
        // An unknown kind is read as two bytes only, and apply() has no case for it.
        if (news.type > OtherFight) return news;
        news.winName = readName(in);
        // These comparisons lean on the order of Type. Enter, Leave and Rest carry only a name,
        // Bye adds the score, and both fights have streak, score and then the loser. A new kind in
        // the wrong place would shift all later reads.
        if (news.type >= Fight) news.winFreak = in.readByte();
        if (news.type >= Bye) news.winScore = in.readByte();
        if (news.type < Fight) return news;
        news.loseName = readName(in);
        news.loseFreak = in.readByte();
        return news;
    }

    // The player is only looked up when the level is known, so a player found also means a level
    // found. Leave relies on that when it dereferences the level.
    static void apply(const CTDynamicStruct& news, CTInforStruct& war) {
        const std::string& ownName = model().getUser().name;
        CTLevelStruct* level = getLevelStruct(news.pos);
        WarFightElementStruct* player = level ? getWarFightElementFromList(news.winName, level->usersData) : nullptr;
        switch (news.type) {
            case Enter:
                if (news.pos >= noLevel) return;
                // Entering twice only ends the rest; a second entry would make the name count
                // twice in num.
                if (player) {
                    player->isRestable = 0;
                    return;
                }
                // The first player on a level keeps his streak, which came with the game.
                if (level && news.winName == ownName) war.curStreak = 0;
                // Has to come after the streak check, which needs to know whether the level was
                // there before this player.
                if (!level) {
                    level = &levelsOf(news.pos & kSide).emplace_back();
                    level->priority = -1;
                    level->level = news.pos & levelMask;
                }
                level->usersData.push_back({.name = news.winName, .slaughterVal = -1, .isPKAvable = 255});
                // num follows the length of usersData by hand; remove() does the counterpart.
                ++level->num;
                return;
            case Leave:
                if (!player) return;
                if (news.winName == ownName) war.curStreak = 0;
                remove(*level, news.winName);
                return;
            case Rest:
                if (player) player->isRestable = 1;
                return;
            case Bye:
                if (player) player->isRestable = 0;
                // Filed even when the player was not found, since news is worth showing without a
                // list entry.
                keep(news, news.winName == ownName);
                return;
            case Fight:
            case OtherFight:
                fight(news, war, ownName, level, player);
                keep(news, news.winName == ownName || news.loseName == ownName);
                return;
        }
    }

    // The player's own wins and losses count only on levels that are known, which came with the game.
    static void fight(const CTDynamicStruct& news, CTInforStruct& war, const std::string& ownName, CTLevelStruct* level,
                      WarFightElementStruct* winner) {
        // The position is the winner's. With 0x42 the winner stands on level 2 of kData, and the
        // loser is sought on level 2 of eData.
        const bool kSideWon = news.pos & kSide;
        // An equal streak leaves the record with its first holder: against a record of 4, a 4
        // changes nothing and a 5 takes over.
        if (news.winFreak > war.msFreak) {
            war.msFreak = news.winFreak;
            war.msName = news.winName;
            war.msCountry = kSideWon;
        }
        if (level && news.winName == ownName) {
            ++war.win;
            // The streak is taken from the news and not counted here, so it agrees with the server
            // even after missed messages.
            war.curStreak = news.winFreak;
            war.maxStreak = std::max(war.maxStreak, news.winFreak);
        }
        if (winner) winner->isRestable = 0;

        CTLevelStruct* beaten = levelOf(!kSideWon, news.pos & levelMask);
        if (!beaten) return;
        if (news.loseName == ownName) {
            war.curStreak = 0;
            ++war.lose;
        }
        remove(*beaten, news.loseName);
    }

    // num goes down only when the name was really found, which keeps it in step with the list.
    static void remove(CTLevelStruct& level, const std::string& name) {
        const auto found = std::find_if(level.usersData.begin(), level.usersData.end(),
                                        [&](const auto& player) { return player.name == name; });
        if (found == level.usersData.end()) return;
        level.usersData.erase(found);
        --level.num;
    }

    // Own news and that of others have separate lists, each with its own limit. With ten entries
    // kept, the eleventh pushes out the oldest.
    static void keep(const CTDynamicStruct& news, bool own) {
        auto& list = own ? model().getCTDynamicStructDataPersonal() : model().getCTDynamicStructData();
        if (list.size() >= newsKept) list.pop_front();
        list.push_back(news);
    }
};
static const ParserEntry<CountryWarStringMsg> entry(Route::Main, 147);
