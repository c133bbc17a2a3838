/*
 * Runs the clan war for one player as a cycle of timed stages. The War kept with the player holds
 * the stage, its end, both line-ups and the duels; warOf makes it on the first question, and again
 * when the player's clan has changed. enterStage sets a stage and its timer, and when the timer
 * runs out moveOn closes a fought round, picks the next stage and tells the client. Within a
 * round, watch sets off timers that let decide announce one battlefield after the other, while
 * endRound counts the result whether or not anybody watched.
 */
#include "devserver/messages/ClanWar.h"

#include <algorithm>
#include <optional>

#include "base/Log.h"
#include "devserver/Clock.h"
#include "devserver/Goods.h"
#include "devserver/Party.h"
#include "devserver/World.h"
#include "devserver/messages/Clan.h"
#include "devserver/replies/Battles.h"
#include "devserver/replies/Fields.h"
#include "devserver/replies/Reply.h"
#include "logic/ServerName.h"
#include "logic/rules/ClanRules.h"
#include "time/WallClock.h"

// The clan war. The player's clan wins every battlefield but the second.
//   --set clanWar=1       0 before the sign-up, 1 sign-up, 2 preparation, 3 fighting, 4 not qualified,
//                         5 fighting without an opponent, 6 fighting without the player
//   --set clanWarStep=30  from the first question about the war on, it moves on every so many seconds; otherwise
//                         the day begins with the sign-up, which ends at 20:40, and each later stage lasts ten
//                         minutes
namespace devserver {
namespace {

using replies::plain, replies::fields;

// The order carries meaning: phase and isQualified compare stages, nextStage adds one to get from
// Before to SignUp and from Preparing to Fighting, and the setting clanWar is taken as one of
// these numbers.
enum Stage { Before, SignUp, Preparing, Fighting, NotQualified, Bye, Missed };
// Sent to the client as numbers. Undecided has to stay 0, since scores tests the outcome of the
// round as a truth value.
enum Outcome : std::uint8_t { Undecided, Won, Lost };
enum FighterState : std::uint8_t { InDuel = 1, Winner, Loser };

// Strengthenings are numbered 0 to 12 and kept as bits of a 16-bit mask, so a last number above 15
// would need a wider one.
constexpr int fieldCount = 6, membersOfField = 15, duelsOfField = 3, rounds = 2, lastStrengthening = 12;
constexpr int points[fieldCount] = {3, 5, 6, 7, 8, 10}, victoryBonus = 10;
constexpr int stageOfRound = 600;  // in seconds, as are all times
constexpr float afterDuels = 9;
constexpr std::uint32_t firstDuel = 90000;

using Side = std::vector<ClanWarSignInfo>;

// Career and sex, in a half of the byte each.
std::uint8_t kindOf(int figure) {
    // Figure 3 gives (3 / 2 + 1) << 4 | 1 = 0x21, career 2 and sex 1. asFoe takes the halves apart
    // again.
    return std::uint8_t((figure / 2 + 1) << 4 | figure % 2);
}

// The side comes by value, so the erasing leaves the caller's line-up alone. The order of those
// who remain is kept, and move and tellDuels count places by it.
Side onField(Side side, int field) {
    std::erase_if(side, [field](const ClanWarSignInfo& one) { return one.fightID != field; });
    return side;
}

// What is forgotten when a round is over.
struct Round {
    // Bit n is set once strengthening n is bought.
    std::uint16_t strengthenings = 0;
    // Set by the first watch of a fought round, so that the timers of decide are started once a
    // round.
    bool isRunning = false;
    std::array<Outcome, fieldCount> outcomes{};
    Outcome outcome = Undecided;
};

struct War {
    // The clan this war was made for. warOf and awaitEnd compare it with the player's present
    // clan.
    std::uint32_t clanId = 0;
    Stage stage = Before;
    std::time_t endsAt = 0;
    bool signedUp = false;
    Side own, other;
    std::map<std::uint32_t, BattleRecord> duels;  // by the numbers of their reports
    int roundNumber = 1;
    Round round;

    // Who misses a round came too late for it, and fights in the next one.
    bool isIn() const { return signedUp || stage == Missed; }
    bool isFought() const { return stage == Fighting || stage == Bye || stage == Missed; }
    // From outside there are three phases, 0 to 2: everything from Preparing on shows as 2.
    int phase() const { return std::min(stage, Preparing); }
    bool isQualified() const { return stage >= Preparing && stage != NotQualified; }
    int signers() const {
        const int all = int(own.size());
        // With the setting clanWar=4 the side is filled as usual, so the number is held down to 3
        // to go with the failed qualification.
        return stage == Before ? 0 : stage == NotQualified ? std::min(all, 3) : all;
    }
    // Pass Won for the player's clan and Lost for its opponent. Won fields 0, 2, 3 and 4 make 3 +
    // 6 + 7 + 8 = 24, and 34 once the round itself is won.
    std::uint32_t score(Outcome side) const {
        int sum = round.outcome == side ? victoryBonus : 0;
        for (int field = 0; field < fieldCount; ++field) sum += round.outcomes[field] == side ? points[field] : 0;
        return std::uint32_t(sum);
    }
};

void moveOn(Request& request);

int stageLength(Request& request, Stage stage) {
    // A clanWarStep other than 0 replaces the length of every stage. Without it, Before lasts
    // until midnight and SignUp until 20:40.
    if (const int step = request.world.setting("clanWarStep")) return step;
    return stage == Before ? int(secondsUntil(0, 0)) : stage == SignUp ? int(secondsUntil(20, 40)) : stageOfRound;
}

void awaitEnd(Request& request, const War& war) {
    // The timer carries copies of the clan and the end, not the war itself, which warOf may have
    // replaced by then. If either differs, the stage it waited for is over and it does nothing. So
    // several timers for one stage, as tellState can start them, move the war on once.
    request.later(float(secondsUntil(war.endsAt)), [clanId = war.clanId, endsAt = war.endsAt](Request& then) {
        const auto& kept = then.player.of<std::optional<War>>();
        if (then.player.of<Clan>().id == clanId && kept->clanId == clanId && kept->endsAt == endsAt) moveOn(then);
    });
}

// Stage and end change together here and nowhere else, which is what lets awaitEnd recognise a
// stage by its end.
void enterStage(Request& request, War& war, Stage stage) {
    war.stage = stage;
    war.endsAt = wallClock::seconds() + stageLength(request, stage);
    awaitEnd(request, war);
}

// Until the next phase as it is seen from outside, where all rounds are one.
std::time_t phaseLeft(Request& request, const War& war) {
    // A round is a preparation and a fight. While round 1 is prepared, 2 * (2 - 1) + 1 = 3 stages
    // follow the present one, which adds 1800 seconds at the usual length; in the fight of round 2
    // none follow.
    const int stagesToCome = !war.isQualified() ? 0 : 2 * (rounds - war.roundNumber) + !war.isFought();
    return secondsUntil(war.endsAt) + stagesToCome * stageLength(request, Fighting);
}

ClanWarSignInfo signer(const ClanMateInfo& member, int figure, std::uint8_t field, bool isThere) {
    return {member.uId, kindOf(figure), member.name, member.level, field, isThere};
}

void setSignedUp(Request& request, War& war, bool signedUp) {
    const ClanMateInfo* self = request.player.of<Clan>().member(request.player.fullId());
    // Nothing happens for a player who isn't among the clan's members, or when the flag already
    // has the wanted value. Otherwise the flag and the player's row in the line-up change
    // together.
    if (!self || std::exchange(war.signedUp, signedUp) == signedUp) return;
    std::erase_if(war.own, [self](const ClanWarSignInfo& one) { return one.pid == self->uId; });
    // He enters at the front of the line-up, on the first battlefield.
    if (signedUp) war.own.insert(war.own.begin(), signer(*self, request.player.role, 0, true));
}

War& warOf(Request& request) {
    auto& kept = request.player.of<std::optional<War>>();
    const Clan& clan = request.player.of<Clan>();
    if (kept && kept->clanId == clan.id) return *kept;
    War& war = kept.emplace();
    war.clanId = clan.id;
    // The stage has to be set before the sides are filled, because the opponents and the player's
    // own place depend on it. A setting out of range is brought to the nearest stage.
    enterStage(request, war, Stage(std::clamp<int>(request.world.setting("clanWar", SignUp), Before, Missed)));

    // The battlefield of each member. Two of them are away.
    constexpr std::uint8_t places[] = {0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1, 1, 2, 3, 3, 4, 4};
    // members[0] is left out, and a small clan fills only the first of these places. The player's
    // own row comes from setSignedUp below.
    for (std::size_t i = 1; i < std::min(clan.members.size(), std::size(places)); ++i)
        war.own.push_back(signer(clan.members[i], int(i) % 6, places[i], i != 4 && i != 15));
    // Three opponents for each of the first five battlefields, none for the sixth. Without an
    // opponent the side stays empty, and fateOf then gives the clan each field it stands on.
    for (int i = 0; i < 15 && war.stage != Bye; ++i)
        war.other.push_back({std::uint64_t(32001 + i), kindOf((i + 3) % 6), format("剑客%02d", i + 1),
                             std::uint8_t(40 + i), std::uint8_t(i % 5), 1});
    // A war that begins at the preparation or later has the player signed up already, except where
    // he is to miss the round.
    setSignedUp(request, war, war.stage >= Preparing && war.stage != Missed);
    return war;
}

// --- Before the fighting

void tellState(Request& request) {
    // A reference to the kept war, so the answer below shows the new stage if moveOn has just
    // changed it. However long he was away, the war moves by one stage, which then runs from now.
    const War& war = warOf(request);
    // Since his last login nobody waits for the end of the stage.
    secondsUntil(war.endsAt) ? awaitEnd(request, war) : moveOn(request);
    const WarRecord& record = request.player.of<Clan>().wars;
    request.answer(
        plain(89, fields(u8(0), u32(record.score), u32(record.honour), u16(record.lastPlace), u16(record.place),
                         u8(war.phase()), u32(phaseLeft(request, war)), u8(war.isIn()), u8(war.signers()),
                         u8(war.isQualified()), std::string(), u32(record.won), u32(record.lost))));
}

void tellNumbers(Request& request) {
    const War& war = warOf(request);
    const WarRecord& record = request.player.of<Clan>().wars;
    request.answer(plain(89, fields(u8(6), u32(record.score), u32(record.honour), u8(war.signers()), u32(record.won),
                                    u32(record.lost))));
}

void signUp(Request& request) {
    War& war = warOf(request);
    // Before the sign-up this asks for false, so the flag stays down and the answer carries 1 for
    // a refusal. Success is 0.
    setSignedUp(request, war, war.stage != Before);
    request.answer(plain(89, fields(u8(1), u8(!war.signedUp))));
    tellNumbers(request);
}

void withdraw(Request& request) {
    setSignedUp(request, warOf(request), false);
    request.answer(plain(89, fields(u8(2), u8(0))));
    tellNumbers(request);
}

void tellRound(Request& request) {
    const War& war = warOf(request);
    const std::string opponent = war.other.empty() ? "" : war.roundNumber == 1 ? "铁剑门" : "万仞山";
    request.answer(plain(90, fields(u8(0), u8(war.isFought()), u32(secondsUntil(war.endsAt)), opponent)));
}

void tellStrengthenings(Request& request) {
    request.answer(plain(90, fields(u8(1), u64(request.player.fullId()), u16(warOf(request).round.strengthenings))));
}

void strengthen(Request& request) {
    const int id = request.body.readByte();
    War& war = warOf(request);
    // The range is checked before the shift. Payment is tried in the next line only when the offer
    // stands, so a refused request costs nothing, and it is answered with the mask as it is.
    const bool isOnOffer = id <= lastStrengthening && war.stage == Preparing && !(war.round.strengthenings >> id & 1);
    if (!isOnOffer || !pay(request, Money::Gold, ClanRules::warSkillPrice)) return tellStrengthenings(request);
    war.round.strengthenings |= std::uint16_t(1 << id);
    request.answer(plain(90, fields(u8(4), u8(id))));
}

void tellLineUp(Request& request) {
    const Side& side = warOf(request).own;
    Buffer body = fields(u8(2), u8(side.size()));
    for (const ClanWarSignInfo& one : side)
        pushFields(body, u64(one.pid), u8(one.pkind), one.pname, u8(one.level), u8(one.fightID), u8(one.status),
                   u16(0));
    request.answer(plain(90, body));
}

void move(Request& request) {
    Side& side = warOf(request).own;
    // Looks in the real line-up. The list from onField is a copy, so a change made there would be
    // lost.
    auto find = [&side](std::uint64_t id) { return std::ranges::find(side, id, &ClanWarSignInfo::pid); };
    const auto member = find(request.body.readUInt64());
    const std::uint8_t field = request.body.readByte(), slot = request.body.readByte();
    const Side there = onField(side, field);
    // The slot counts within the battlefield. If somebody stands there the two change places,
    // otherwise the member goes to the end of that field, provided it exists and has room.
    if (member != side.end() && slot < there.size()) {
        const auto partner = find(there[slot].pid);
        // The first swap exchanges the fields and the second the whole rows, so each row keeps its
        // field and gets the other fighter. With A on field 0 in row 0 and B on field 2 in row 5,
        // B ends in row 0 on field 0 and A in row 5 on field 2.
        std::swap(member->fightID, partner->fightID);
        std::iter_swap(member, partner);
    } else if (member != side.end() && field < fieldCount && there.size() < membersOfField) {
        member->fightID = field;
        // Moves him behind all others, which makes him last on his new field too.
        std::rotate(member, member + 1, side.end());
    }
    request.answer(plain(90, fields(u8(3))));
}

// --- The fighting

Outcome fateOf(const War& war, int field) {
    // An empty field goes to whoever stands there alone, and stays undecided when nobody does.
    // That is how the sixth field usually ends without points for either side.
    if (onField(war.own, field).empty()) return onField(war.other, field).empty() ? Undecided : Lost;
    return field == 1 && !war.other.empty() ? Lost : Won;
}

Outcome winnerOf(const War& war) {
    // A tie goes to the player's clan.
    return war.score(Won) >= war.score(Lost) ? Won : Lost;
}

// victory is the outcome that means success for the fighter's side: Won for the player's clan,
// Lost for the opponents. The fighter's field has to be below fieldCount, as it indexes the
// outcomes.
FighterState stateOf(const War& war, const ClanWarSignInfo& fighter, Outcome victory) {
    const Outcome outcome = war.round.outcomes[fighter.fightID];
    return outcome == Undecided ? InDuel : outcome == victory ? Winner : Loser;
}

Buffer scores(const War& war) {
    return fields(u32(war.score(Won)), u32(war.score(Lost)), u32(war.round.outcome ? victoryBonus : 0));
}

void tellLiveState(Request& request) {
    const War& war = warOf(request);
    Buffer body = fields(u8(5), u8(war.round.outcome), scores(war));
    for (Outcome outcome : war.round.outcomes) pushFields(body, u8(outcome));
    for (auto [side, victory] : {std::pair{&war.own, Won}, {&war.other, Lost}}) {
        pushFields(body, u8(side->size()));
        for (const ClanWarSignInfo& one : *side)
            pushFields(body, u64(one.pid), one.pname, u8(one.level), u8(one.fightID), u8(stateOf(war, one, victory)));
    }
    request.answer(plain(90, body));
}

Foe asFoe(const Player& player, const ClanWarSignInfo& fighter) {
    const int career = fighter.pkind >> 4, sex = fighter.pkind & 0xF;
    return {.name = ServerName::shown(fighter.pname, player.server), .portrait = characterOf(career, sex)};
}

// The player's clan stands on the first side also where it loses.
void tellDuels(Request& request, int field) {
    War& war = warOf(request);
    const Side own = onField(war.own, field), other = onField(war.other, field);
    // Fighters are paired by their order on the field, three pairs at most. Where either side is
    // missing there is no duel and no message.
    const std::size_t count = std::min({own.size(), other.size(), std::size_t(duelsOfField)});
    if (!count) return;
    Buffer body = fields(u8(12), u8(field), u8(0), u8(count));
    for (std::size_t i = 0; i < count; ++i) {
        // The second duel on field 3 in round 2 gets 90000 + 200 + 30 + 1 = 90231. The round's end
        // leaves the records in place, so replayClanDuel still finds them until a later war uses
        // the same number.
        const auto id = std::uint32_t(firstDuel + 100 * war.roundNumber + 10 * field + int(i));
        const Outcome fate = fateOf(war, field);
        war.duels[id] = knownFight(asFoe(request.player, own[i]), asFoe(request.player, other[i]), fate == Won);
        pushFields(body, u8(fate), own[i].pname, u8(own[i].pkind), other[i].pname, u8(other[i].pkind), u32(id));
    }
    request.answer(plain(90, body));
}

// One field after the other, then the round.
void decide(Request& request, int field) {
    War& war = warOf(request);
    if (field == fieldCount) {
        // The outcome of the round is still Undecided while the scores are compared, so the bonus
        // follows from the points and doesn't influence them.
        war.round.outcome = winnerOf(war);
        return tellLiveState(request);
    }
    const Outcome outcome = war.round.outcomes[field] = fateOf(war, field);
    Buffer states = fields(u8(6), u8(war.own.size() + war.other.size()));
    for (auto [side, victory] : {std::pair{&war.own, Won}, {&war.other, Lost}})
        for (const ClanWarSignInfo& one : *side) pushFields(states, u64(one.pid), u8(stateOf(war, one, victory)));
    request.answer(plain(90, states));
    request.answer(plain(90, fields(u8(11), u8(outcome), u8(field), scores(war))));
}

// The round runs from when somebody first looks at it. Who has missed it sees its scores, but no duels.
void watch(Request& request) {
    War& war = warOf(request);
    tellLiveState(request);
    for (int field = 0; field < fieldCount && war.stage != Missed; ++field) tellDuels(request, field);
    // Outside a fight this returns before the flag is touched, so looking in early doesn't use up
    // the round's start.
    if (!war.isFought() || std::exchange(war.round.isRunning, true)) return;
    for (int field = 0; field <= fieldCount; ++field)
        request.later(afterDuels + 1.5f * float(field), [field, number = war.roundNumber](Request& then) {
            if (warOf(then).roundNumber == number) decide(then, field);
        });
}

// Also a round that nobody has watched counts.
void endRound(Request& request, War& war) {
    // All fields are worked out afresh, since decide may have reached some of them or none.
    for (int field = 0; field < fieldCount; ++field) war.round.outcomes[field] = fateOf(war, field);
    war.round.outcome = winnerOf(war);
    // Has to come before the round is cleared, which wipes outcomes and strengthenings alike.
    countWar(request.player, war.round.outcome == Won, war.score(Won));
    war.round = {};
    ++war.roundNumber;
}

// Expects endRound to have raised the number already: after the second fight it is 3, and the war
// returns to Before. After the first fight, also one without an opponent or without the player,
// the preparation of round 2 follows.
Stage nextStage(const War& war) {
    if (war.stage == SignUp) return war.signers() < ClanRules::fewestFighters ? NotQualified : Preparing;
    if (war.stage == NotQualified || war.roundNumber > rounds) return Before;
    return war.isFought() ? Preparing : Stage(war.stage + 1);
}

void moveOn(Request& request) {
    War& war = warOf(request);
    // The order matters. The round is counted with the line-up that fought it; then isIn, which
    // still sees the old stage, brings in a player who missed it; and only then are the signers
    // counted for the next stage.
    if (war.isFought()) endRound(request, war);
    setSignedUp(request, war, war.isIn());
    const Stage next = nextStage(war);
    if (next == Before) {
        // A new cycle starts with the player not signed up, while the other members keep their
        // places.
        setSignedUp(request, war, false);
        war.roundNumber = 1;
    }
    enterStage(request, war, next);
    tellNumbers(request);
    request.answer(plain(89, fields(u8(5), u8(war.phase()), u32(phaseLeft(request, war)), u8(war.isQualified()))));
    if (war.isQualified()) tellRound(request);
}

const on handlers[] = {
    {89, 0, tellState},  {89, 1, signUp}, {89, 2, withdraw},   {90, 0, tellRound}, {90, 1, tellStrengthenings},
    {90, 2, tellLineUp}, {90, 3, move},   {90, 4, strengthen}, {90, 5, watch},
};

}  // namespace

bool replayClanDuel(Request& request, std::uint32_t reportId) {
    // Reads the kept war directly instead of through warOf, so that a question about some other
    // battle doesn't start a war.
    const auto& war = request.player.of<std::optional<War>>();
    if (!war || !war->duels.contains(reportId)) return false;
    request.answer(replies::battle(reportId, war->duels.at(reportId)));
    return true;
}

}  // namespace devserver
