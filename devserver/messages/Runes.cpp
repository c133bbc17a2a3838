#include <json/value.h>

#include <algorithm>

#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "config/SkillFuWenConfig.h"
#include "devserver/Goods.h"
#include "devserver/Party.h"
#include "devserver/replies/Skills.h"
#include "logic/records/ItemKinds.h"
#include "logic/rules/SkillRules.h"

// Runes. The page hears nothing of the bag, so the bag's change always goes before the rune's.
namespace devserver {
namespace {

using namespace SkillRules;

constexpr unsigned expPerBall = 100;
constexpr int refundItem = 1410;

// A rune has flagB open balls, of which flagA are full, and attrB experience on the way to the next.
struct Runes {
    std::map<int, std::vector<FuWenInfo>> byFighter;
};

const startsWith start("tao", [](Player& player) {
    player.of<Runes>().byFighter[player.character().id] = {
        {.fuwenId = 102, .attrA = expPerBall, .flagA = 2, .flagB = 4}};
    stock(player, refundItem, 10, /*bound*/ 5);
    for (int item : {plainUnsealStone, fineUnsealStone, refundCharm}) stock(player, item, 5);
});

const startsWith veteran("bai", [](Player& player) {
    player.of<Runes>().byFighter[player.character().id] = {
        {.fuwenId = 109, .attrA = expPerBall, .flagA = runeBalls, .flagB = runeBalls}};
});

const inWebLogin switchOn([](Json::Value& result) { result["fuwen"] = 1; });

unsigned meltValue(int itemId) {
    return unsigned(std::max(0, tables().getItemConfig()->getItemInfo(itemId).trumpExp));
}

// Also the answer to what is refused: nothing has changed.
void tellAll(Request& request) {
    request.answer(replies::runes(request.player.of<Runes>().byFighter));
}
const atLogin push(tellAll);

// The rune that a request names, as a copy. One that does not exist yet has no open ball.
struct Named {
    explicit Named(Request& request) : request(request), fighterId(request.body.readInt()) {
        skillClass = classOf(request.body.readUInt());
        if (const FuWenInfo* known = find()) rune = *known;
    }

    FuWenInfo* find() const {
        auto& all = request.player.of<Runes>().byFighter;
        if (!all.contains(fighterId)) return nullptr;
        for (FuWenInfo& one : all[fighterId])
            if (classOf(one.fuwenId) == skillClass) return &one;
        return nullptr;
    }

    void keepAndTell() {
        rune.fuwenId = skillClass * 100 + std::max<int>(1, rune.flagA);
        if (FuWenInfo* known = find())
            *known = rune;
        else
            request.player.of<Runes>().byFighter[fighterId].push_back(rune);
        request.answer(replies::rune(fighterId, rune));
    }

    Request& request;
    int fighterId, skillClass = 0;
    FuWenInfo rune{.attrA = expPerBall};
};

void unseal(Request& request) {
    Named named(request);
    if (!findFighter(request.player, named.fighterId) ||
        !tables().getSkillFuWenConfig()->isSkillCanEmbedFuWen(named.skillClass) || named.rune.flagB >= runeBalls ||
        !take(request, unsealStone(&named.rune), 1))
        return tellAll(request);
    ++named.rune.flagB;
    named.keepAndTell();
}

void melt(Request& request) {
    Named named(request);
    FuWenInfo& rune = named.rune;
    request.body.readUInt16();  // the client names one material
    const int item = request.body.readInt(), offered = request.body.readUInt16();
    const bool bound = request.body.readByte();
    // What the open balls cannot hold stays in the bag.
    const unsigned room = (rune.flagB - rune.flagA) * expPerBall - rune.attrB, value = meltValue(item);
    const int count = value ? std::min(offered, int(room / value)) : 0;
    if (count < 1 || !ItemType::isBook(tables().getItemConfig()->getItemInfo(item).type) ||
        !take(request, item, count, halfOf(bound)))
        return tellAll(request);
    rune.attrB += unsigned(count) * value;
    for (; rune.attrB >= expPerBall; rune.attrB -= expPerBall) ++rune.flagA;
    named.keepAndTell();
}

void disperse(Request& request) {
    Named named(request);
    FuWenInfo& rune = named.rune;
    const bool withCharm = request.body.readByte();
    if (!canDisperse(rune) || (withCharm && !take(request, refundCharm, 1))) return tellAll(request);
    const int melted = int((rune.flagA * expPerBall + rune.attrB) / std::max(1u, meltValue(refundItem)));
    if (const int refund = withCharm ? melted : melted * refundPercent / 100) give(request, refundItem, refund);
    rune.attrB = rune.flagA = 0;
    // The last message changes no rune on the client.
    named.keepAndTell();
    request.answer(replies::runeDispersed(named.fighterId, rune.fuwenId));
}

const on handlers[] = {{88, 1, unseal}, {88, 2, melt}, {88, 3, disperse}};

}  // namespace
}  // namespace devserver
