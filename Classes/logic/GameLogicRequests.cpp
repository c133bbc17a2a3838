/*
 * Sends requests to the web service and the game server, and answers questions about the player
 * from the model and the config tables. Those to the web service go through Network with two sets
 * of fields, the query itself and an extra that carries the api name; those to the game server go
 * through sendRequest by number. The answers are worked out afresh at each call, and the file
 * keeps no state of its own besides constant tables.
 */
#include <algorithm>
#include <array>
#include <cmath>
#include <iterator>
#include <map>
#include <vector>

#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/LevelConfig.h"
#include "config/MapConfig.h"
#include "core/Account.h"
#include "core/CommonUI.h"
#include "core/HttpConnect.h"
#include "core/Network.h"
#include "core/Pair.h"
#include "core/SendRequest.h"
#include "core/StringUtil.h"
#include "core/TimeUtil.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/ModelSlots.h"
#include "logic/Travel.h"
#include "logic/records/Activity.h"
#include "logic/records/CampWar.h"
#include "logic/records/Chat.h"
#include "logic/records/Copy.h"
#include "logic/records/CountdownId.h"
#include "logic/records/Fighter.h"
#include "logic/records/Player.h"
#include "logic/records/Scene.h"
#include "scene/Stage.h"

namespace {

// Activities that the web service runs, by the name of their request.
const std::map<std::string, int> activities{{"getSevenReward", 1}, {"getFourteenReward", 3}, {"actcollect", 6}};

// As scripts expect them, which is why the first is no symbol.
const std::map<std::string, const char*> moneySymbols{{"CNY", "yen"}, {"USD", "$"},  {"HKD", "HK$"},
                                                      {"TWD", "NT$"}, {"GBP", "￡"}, {"EUR", "EUR"}};

// What the levels from 1 on ask for.
constexpr std::array<std::uint32_t, 15> vipValues{10,     888,    1888,   5888,    18888,   58888,   88888,  188888,
                                                  288888, 588888, 988888, 1888888, 2888888, 5888888, 8888888};

// Chat lines count as repeated while the first one is among the newest.
constexpr int repeatWindow = 10;

}  // namespace

int GameLogic::getActId(const std::string& api) {
    const auto found = activities.find(api);
    return found == activities.end() ? 0 : found->second;
}

void GameLogic::sendActRequest(const std::string& api) {
    sendActRequest(api, Pair());
}

void GameLogic::sendActRequest(const std::string& api, const Pair& fields) {
    // The number serves as a check here: a name that is not in activities gives 0, and no request
    // goes out.
    if (!getActId(api)) return;
    const LoginVars& login = model().getLoginVars();
    Pair get = fields;
    get.set("a", "act");
    get.set("platform_id", slots::getPlatformId());
    get.set("uid", login.uid);
    get.set("sid", login.sid);
    get.set("api", api);
    Pair extra;
    extra.set("api", api);
    Network::sharedNetwork()->requestCommandWithExtra(CommandType_Act, get, extra);
}

// Uses just what follows the question mark: the address before it is dropped and no login fields
// are added, so the url has to bring its own. With api=actcollect&uid=5 both pairs go into the
// query, and the api into extra as well. A piece that does not split into exactly two parts is
// passed over.
void GameLogic::sendActRequestByUrl(const std::string& url) {
    Pair get, extra;
    const std::size_t mark = url.find('?');
    const std::string query = mark == std::string::npos ? "" : url.substr(mark + 1);
    for (const std::string& piece : StringUtility::splitStringByString(query, "&")) {
        const auto parts = StringUtility::splitStringByString(piece, "=");
        if (parts.size() != 2) continue;
        get.set(parts.front(), parts.back());
        if (parts.front() == "api") extra.set("api", parts.back());
    }
    Network::sharedNetwork()->requestCommandWithExtra(CommandType_Act, get, extra);
}

int GameLogic::getVipLevelByVipValue(std::uint32_t value) {
    // Counts the thresholds that the value has reached: 9 gives level 0, 10 gives 1, 888 gives 2,
    // and from 8888888 on it stays at 15. The search needs vipValues in ascending order.
    return int(std::upper_bound(vipValues.begin(), vipValues.end(), value) - vipValues.begin());
}

std::string GameLogic::getMoneySymbol(const std::string& code) {
    const auto found = moneySymbols.find(code);
    return found == moneySymbols.end() ? "" : found->second;
}

// Of the monthly card. A day that has begun counts as one.
int GameLogic::getYueKa98LeftDay() {
    const std::int64_t left =
        std::int64_t(model().getYueKa98Info().validDate) - TimeUtil::sharedTimeUtil()->getRawServerTime();
    // Rounds up to whole days: 1 second gives 86400 / 86400 = 1, and 86401 seconds give 172800 /
    // 86400 = 2.
    return left <= 0 ? 0 : int((left + 86399) / 86400);
}

bool GameLogic::isInCountryWar() {
    const CTInforStruct& war = model().getCTInforStruct();
    const User& user = model().getUser();
    // Looks at the player's own side alone, eData for country 0 and kData for any other. The first
    // entry with his name settles the answer.
    for (const CTLevelStruct& level : user.country == 0 ? war.eData : war.kData) {
        for (const WarFightElementStruct& fighter : level.usersData) {
            if (fighter.name != user.name) continue;
            // Who is flying somewhere (toLoc) counts as being at the port on his way.
            const City& city = model().getCity();
            const int location =
                city.toLoc ? tables().getMapConfig()->getPortByDest(city.cityId, city.toLoc) : city.locID;
            return location == buildings::campGround;
        }
    }
    return false;
}

// True for a line that is new, in spite of the name.
bool GameLogic::checkChatMsgRepeated(ChatStruct& line) {
    const auto& lines = model().getChatList();
    // The list starts with the newest line. Taking the smaller of 10 and its size keeps next from
    // running past the end of a short list.
    const auto end = std::next(lines.begin(), std::min<std::ptrdiff_t>(repeatWindow, std::ptrdiff_t(lines.size())));
    return std::none_of(lines.begin(), end,
                        [&](const ChatStruct& known) { return known.msg == line.msg && known.name == line.name; });
}

bool GameLogic::checkCopyProgress(int copyId) {
    const auto& dungeons = model().getCurrentCopyProgressInfo().ProgressInfos;
    // A dungeon without an entry counts as not cleared.
    const auto found = dungeons.find(copyId);
    return found != dungeons.end() && found->second.isPass0;  // cleared alone
}

bool GameLogic::getIsPracticing() {
    return model().getUserBuffList().count(Countdown_Practice) != 0;
}

int GameLogic::getUnreadMailNum() {
    return model().getUnreadMailNum();
}

std::uint64_t GameLogic::getLevelupNeedExp() {
    const Fighter* fighter = model().getMajorFigher();
    if (!fighter) return 0;
    const LevelConfig& levels = *tables().getLevelConfig();
    // Counted from the start of the game: the sum through the level before plus what this level
    // asks, less what the fighter has. The values are unsigned, so the comparison keeps the
    // difference from wrapping round when he has more than enough.
    const std::uint64_t needed = levels.getSumExpByLevel(fighter->level - 1) + levels.getExpByLevel(fighter->level);
    return needed > fighter->exp ? needed - fighter->exp : 0;
}

// A command for developers, said in the world's chat. Its highest level came with the game.
void GameLogic::addExpToLevelup() {
    if (model().getUserLevel() > 118) return;
    sendRequest(32, u8(0), "/addexp " + std::to_string(getLevelupNeedExp()));
}

int GameLogic::moveTo(int locationId) {
    return travel::moveTo(locationId);
}

// Request 155 goes out either way; with showPending false its number passes through unawaited
// first.
void GameLogic::attackNpc(int npcId, bool showPending) {
    sendRequest(showPending ? 155 : unawaited(155), u32(npcId));
}

void GameLogic::enterBossScene() {
    sendRequest(bossRequest(1));
}

void GameLogic::leaveBossScene() {
    // Reset before the scene changes, so that the home scene opens on a model without the old boss
    // room.
    model().initBossRoom();
    CommonUI::sharedCommonUI()->enterScene(SceneType_Home);
}

bool GameLogic::isLowResPhone() {
    // A height of exactly 640 does not count as low.
    return Stage::get().getFrameSize().height < 640;
}
