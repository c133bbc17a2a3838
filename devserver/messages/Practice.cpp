/*
 * Pays out what grows with time, always by comparing a stored end with the clock. A practice is
 * settled by a call that repeats itself each minute and runs again at login, while retreats are
 * settled only when a request goes through running(). Both remember how many minutes or hours are
 * still unpaid, so a second settlement in the same span pays nothing. The online gift keeps a due
 * time and a count of gifts claimed, and the due time is set by the first question or by the claim
 * before.
 */
#include <algorithm>
#include <utility>

#include "devserver/Clock.h"
#include "devserver/Goods.h"
#include "devserver/Party.h"
#include "devserver/World.h"
#include "devserver/messages/Clan.h"
#include "devserver/messages/Day.h"
#include "devserver/messages/Pack.h"
#include "devserver/replies/Day.h"
#include "devserver/replies/Fighters.h"
#include "devserver/replies/Login.h"
#include "logic/records/Fighter.h"
#include "logic/records/Practice.h"
#include "logic/rules/PracticeRules.h"
#include "logic/rules/RetreatRules.h"
#include "time/WallClock.h"

// What comes with time: practice on a mountain, retreats and the online gift.
//   --set practice.time=SECONDS   how long a practice lasts
//   --set reward.wait=SECONDS     until the first gift
namespace devserver {
namespace {

constexpr int hour = 3600;

// refuse runs only if pay has failed, so the player is told just once and of the right currency.
bool payOrTell(Request& request, Money money, unsigned amount) {
    return pay(request, money, amount) || refuse(request, money == Money::Gold ? "仙石不足" : "银币不足");
}

// -- Practice

struct Practice {
    // Stays set when the time has run out; only begin and giveUp replace it.
    int site = -1;  // while he does not practise
    std::int64_t end = 0;
    std::list<std::uint32_t> fighters = {};
    // As of the last settlement, a begun minute counting as a whole one.
    int unpaidMinutes = 0;
};
// Kept apart from Practice, which begin and giveUp overwrite, so that a new practice does not
// refill the count.
struct SpeedUps {
    std::uint8_t left = speedUpsOfDay;
    void startDay() { left = speedUpsOfDay; }
};

std::string ownerOf(int site, Player& player) {
    if (site == 0 && player.of<Clan>().id) return player.of<Clan>().info.name;
    return site == 1 ? "昆仑剑阁" : "";
}

int speedOf(int site) {
    return 160 - 10 * site;
}

void cultivate(Request& request, int minutes) {
    constexpr int perMinute = 100;
    const Practice& practice = request.player.of<Practice>();
    // Percent of the basic gain: site 1 without a buff has 150, so an hour brings 60 * 100 * 150 /
    // 100 = 9000 to each seated fighter. Ids that no longer belong to a fighter are passed over.
    const int percent = speedOf(practice.site) + PracticeRules::speedUp(runningBuffs(request.player)).bonus;
    for (std::uint32_t id : practice.fighters)
        if (Fighter* fighter = findFighter(request.player, int(id)))
            gainCultivation(request, *fighter, std::uint64_t(minutes * perMinute * percent / 100));
}

// Until the end of the practice. It goes on while the player is away.
void cultivateEachMinute(Request& request) {
    Practice& practice = request.player.of<Practice>();
    // Rounded up: 150 seconds left are (150 + 59) / 60 = 3 minutes. If 5 were unpaid, 2 have
    // passed and are paid now, however late the call comes.
    const int minutesLeft = int(secondsUntil(practice.end) + 59) / 60;
    const int passed = std::exchange(practice.unpaidMinutes, minutesLeft) - minutesLeft;
    // Negative on the first call of a new practice, where the unpaid minutes rise from 0 to the
    // full length. That call pays nothing and only starts the count.
    if (passed > 0) cultivate(request, passed);
    if (minutesLeft) request.later(60, cultivateEachMinute);
}
const atLogin practiceGoesOn(cultivateEachMinute);

void tellPractice(Request& request) {
    const Practice& practice = request.player.of<Practice>();
    request.answer(replies::practising({.time = secondsUntil(practice.end),
                                        .remainTimes = request.player.of<SpeedUps>().left,
                                        .type = std::uint8_t(practice.site),
                                        .PracticingfighterList = practice.fighters}));
}

void tellSites(Request& request) {
    // The list of sites is for those who do not practise; a practice whose time is up still counts
    // until it is given up.
    if (request.player.of<Practice>().site >= 0) return tellPractice(request);
    std::vector<JebelInfo> sites;
    for (int site = 0; site < PracticeRules::siteCount; ++site)
        sites.push_back({.type = std::uint8_t(site),
                         .speed = std::uint16_t(speedOf(site)),
                         .owner = ownerOf(site, request.player),
                         .totalSpace = 20});
    request.answer(replies::practicePlaces(sites));
}

void begin(Request& request) {
    Player& player = request.player;
    const int site = request.body.readByte();
    // Besides the common site only site 0 can be chosen, and that by members of a clan.
    if (site != PracticeRules::commonSite && (site != 0 || !player.of<Clan>().id))
        return request.answer(replies::practising({.result = 1}));
    // Also empties the seats, as fighters falls back to its default. It has to come before
    // cultivateEachMinute, which reads the new end.
    player.of<Practice>() = {site, wallClock::seconds() + request.world.setting("practice.time", 8 * hour)};
    countDeed(player, ActivityRules::Practise);
    cultivateEachMinute(request);
    tellPractice(request);
}

void seat(Request& request) {
    auto& fighters = request.player.of<Practice>().fighters;
    const bool starts = request.body.readByte() == 0;
    const std::uint32_t id = request.body.readUInt();
    // Removed in either case, so an id is seated at most once and seating it again only moves it
    // to the back.
    fighters.remove(id);
    if (starts && findFighter(request.player, int(id))) fighters.push_back(id);
    request.answer({52, ""});
}

void giveUp(Request& request) {
    // With no unpaid minutes left, a minute call that is still waiting pays nothing and does not
    // repeat itself.
    request.player.of<Practice>() = {};
    request.answer({53, ""});
}

bool canGain(Player& player) {
    return std::ranges::any_of(player.of<Practice>().fighters, [&](std::uint32_t id) {
        const Fighter* fighter = findFighter(player, int(id));
        return fighter && fighter->practiceExp < fighter->practiceExpMax;
    });
}

void speedUp(Request& request) {
    if (request.player.of<Practice>().site < 0) return request.answer({54, ""});
    std::uint8_t& left = request.player.of<SpeedUps>().left;
    if (!canGain(request.player))
        refuse(request, "没有可以增长修为的散仙");
    else if (left && payOrTell(request, Money::Gold, PracticeRules::speedUpPrice)) {
        --left;
        countDeed(request.player, ActivityRules::PracticeSpeedUp);
        cultivate(request, 60);
    }
    tellPractice(request);
}

// -- Retreats

struct Retreat {
    RetreatRules::Ground ground;
    // What was paid for all hours together, kept so that an early end can give it back.
    unsigned price;
    std::int64_t end;
    int unpaidHours;

    Money money() const { return ground == RetreatRules::Advanced ? Money::Gold : Money::Tael; }
};
struct Retreats {
    std::map<int, Retreat> byFighter;
};

// Those that go on. The hours that have passed are paid first.
std::map<int, Retreat>& running(Request& request) {
    auto& retreats = request.player.of<Retreats>().byFighter;
    for (auto& [id, retreat] : retreats) {
        // Rounded up as for practice: of two hours 3000 seconds are left, (3000 + 3599) / 3600 =
        // 1, so one hour is paid. The hours are struck off even if the fighter is gone, and then
        // nobody gets them.
        const int hoursLeft = int(secondsUntil(retreat.end) + hour - 1) / hour;
        const int passed = std::exchange(retreat.unpaidHours, hoursLeft) - hoursLeft;
        Fighter* fighter = findFighter(request.player, id);
        if (passed > 0 && fighter)
            gainExperience(request, *fighter, std::uint64_t(passed) * expPerHour(fighter->level, retreat.ground));
    }
    // Only after the payment above, or the last hours would be lost with the entry.
    std::erase_if(retreats, [](const auto& retreat) { return !retreat.second.unpaidHours; });
    return retreats;
}

void tellRetreats(Request& request) {
    std::vector<CTRetreatHeroInfoStruct> list;
    for (const auto& [id, retreat] : running(request))
        list.push_back({std::uint32_t(id), std::uint8_t(retreat.ground), secondsUntil(retreat.end)});
    request.answer(replies::retreats(list));
}

void beginRetreat(Request& request) {
    const int id = request.body.readInt();
    const auto ground = request.body.readByte() ? RetreatRules::Normal : RetreatRules::Advanced;
    // Brings the client's number into range, so neither price nor length can be zero or negative.
    const int hours = std::clamp(request.body.readInt(), 1, RetreatRules::mostHours);
    const Fighter* fighter = findFighter(request.player, id);
    if (fighter && isComplete(*fighter)) refuse(request, "经验已满，无需闭关");
    // unpaidHours starts at the full number, which agrees with end, so the first settlement finds
    // no hour passed.
    const Retreat retreat{ground, unsigned(hours) * pricePerHour(ground), wallClock::seconds() + hours * hour, hours};
    // The payment stands last: an unknown or complete fighter, or one already in retreat, costs
    // nothing.
    if (!fighter || isComplete(*fighter) || running(request).contains(id) ||
        !payOrTell(request, retreat.money(), retreat.price))
        return tellRetreats(request);
    running(request)[id] = retreat;
    request.answer(replies::retreatBegun());
}

void changeRetreat(Request& request) {
    // Settles first, so a retreat that is over is already paid and removed and can be neither
    // ended nor hurried.
    auto& retreats = running(request);
    const int id = request.body.readInt(), ends = request.body.readByte();
    const auto found = retreats.find(id);
    if (found == retreats.end() || (!ends && !payOrTell(request, Money::Gold, RetreatRules::hurryPrice)))
        return tellRetreats(request);
    if (ends) {
        // Before the erase, which makes found invalid.
        earn(request, found->second.money(), found->second.price);
        retreats.erase(found);
    } else {
        // The hour is not paid here: the next call of running() sees it as passed and pays it, and
        // drops the retreat if it was the last.
        found->second.end -= hour;
    }
    request.answer(replies::retreatAnswer(id, ends));
}

// -- The online gift

const std::list<RewardInfo> gifts[]{{{14, 2}, {31, 1}, {503, 3}}, {{14, 5}}};

struct Online {
    void startDay() { *this = {}; }

    size_t claimed = 0;
    std::int64_t due = 0;  // from the first question on
};

void tellGift(Request& request) {
    Online& online = request.player.of<Online>();
    // Zero means that nobody has asked yet today, so the wait starts with the question and not
    // with the day.
    if (!online.due) online.due = wallClock::seconds() + request.world.setting("reward.wait", 3);
    if (online.claimed == std::size(gifts)) {
        // The next comes with the new day, of which the field cannot hold the whole.
        const std::uint32_t wait = std::min<std::uint32_t>(secondsUntilMidnight(), UINT16_MAX);
        return request.answer(replies::onlineGift({std::uint16_t(wait), {}}));
    }
    request.answer(replies::onlineGift({std::uint16_t(secondsUntil(online.due)), gifts[online.claimed]}));
}

// Relies on startDay having run: with claimed still at its end, the player would only hear of the
// next midnight.
const atMidnight newGifts(tellGift);

void claimGift(Request& request) {
    Online& online = request.player.of<Online>();
    // The client counts its own seconds, and may be one ahead.
    if (online.claimed < std::size(gifts) && secondsUntil(online.due) <= 1) {
        // The range is evaluated once, so claimed goes up by one per gift, not per item.
        for (const RewardInfo& item : gifts[online.claimed++]) give(request, item.itemId, item.itemNum);
        online.due = wallClock::seconds() + 300;
    }
    // Answers in each case: a claim that comes too early gets the remaining wait again.
    tellGift(request);
}

const on handlers[] = {
    {48, tellSites},
    {51, begin},
    {52, seat},
    {53, giveUp},
    {54, speedUp},
    {55, 0, tellRetreats},
    {55, 1, beginRetreat},
    {55, 2, changeRetreat},
    {207, 0, claimGift},
    {207, 1, tellGift},
};

}  // namespace
}  // namespace devserver
