/*
 * Builds the replies about a player's day: counters, activity points, gifts, places to practise at
 * and the chosen camp. The small helpers write the blocks that recur, and the builders string them
 * together in the order the message needs. Several blocks depend on a count or a result written
 * earlier, so a value added or left out shifts what follows it.
 */
#include "devserver/replies/Day.h"

#include "logic/records/Activity.h"
#include "logic/records/Daily.h"
#include "logic/records/Hotel.h"
#include "logic/records/Practice.h"

namespace replies {

namespace {

// The number of ids comes first, but the ids themselves stand at the very end, behind the counts.
// Both are taken from the same record, so they agree.
template <class Counts>
void pushCounts(Buffer& body, const std::list<Counts>& records, bool withDiamonds = false) {
    // Just the first record is sent. An empty list is written as a default record, so the block
    // keeps its place in the message.
    const Counts counts = records.empty() ? Counts() : records.front();
    push8(body, std::int64_t(counts.holdId.size()));
    for (std::uint8_t count : {counts.curCount, counts.freeCount, counts.payCount}) body.push(count);
    if (withDiamonds) {
        body.push(counts.diamondCount);
        body.push(counts.mDiamondCount);
    }
    for (std::uint8_t id : counts.holdId) body.push(id);
}

// The same layout as pushCounts() writes for a record without ids and diamonds.
void pushPalace(Buffer& body, const EntryCounts& counts) {
    push8(body, 0);  // no ids behind the counts
    for (std::uint8_t count : {counts.curCount, counts.freeCount, counts.payCount}) body.push(count);
}

void pushItems(Buffer& body, const std::map<std::int32_t, std::int32_t>& items) {
    push8(body, std::int64_t(items.size()));
    for (const auto& [item, count] : items) {
        body.push(item);
        push8(body, count);
    }
}

}  // namespace

Reply dailyData(const DailyData& day) {
    Buffer body;
    push8(body, 1);  // the whole day, not a single change
    for (std::uint8_t value : {day.hook, day.cycTask4, day.cycTaskMax4, day.cycTask5, day.cycTaskMax5, day.cycTask6})
        body.push(value);
    body.push(day.bookstoretime);
    body.push(day.hotelTime);
    pushCounts(body, day.copyData, /*withDiamonds*/ true);
    pushCounts(body, day.pkData);
    pushCounts(body, day.rankData);
    // Falls back to a default record as pushCounts() does, so both palace blocks are there on a
    // day without dungeon data.
    const CopyData dungeons = day.copyData.empty() ? CopyData() : day.copyData.front();
    pushPalace(body, dungeons.normal);
    pushPalace(body, dungeons.hard);
    return plain(175, body);
}

Reply activityPoints(const ActiveData& active) {
    Buffer body;
    push8(body, 2);  // the points alone, without the rewards that nobody is shown
    body.push(active.currActive);
    body.push(active.totalActive);
    body.push(active.currScores);
    body.push(active.sign);
    body.push(active.goodsId);
    body.push(active.goodsN);
    body.push(active.goodsS);
    push8(body, std::int64_t(active.activeList.size()));
    for (const auto& [index, project] : active.activeList)
        for (std::uint8_t value : {project.activeId, project.makeActiveNum, project.totalActive}) body.push(value);
    // The first stage has the bit 4, as in the request for its award.
    int taken = 0;
    // One bit for each stage whose award is taken: stage 1 sets 1 << 2, which is 4, and stages 1
    // and 3 together give 4 + 16 = 20. The mask is sent in 16 bits, so stage 14 is the last that
    // fits.
    for (const auto& [stage, isTaken] : active.isAwardList) taken |= isTaken << (stage + 1);
    push16(body, taken);
    return plain(74, body);
}

Reply onlineGift(const RewardData& gift) {
    Buffer body;
    body.push(gift.countDown);
    push8(body, std::int64_t(gift.reward_list.size()));
    for (const RewardInfo& item : gift.reward_list) {
        body.push(item.itemId);
        body.push(item.itemNum);
    }
    return plain(207, body);
}

Reply memberGifts(const MemberAwardInfo& gifts) {
    Buffer body;
    push16(body, 0);  // the client skips it
    // Three marks in one byte, each expected to be 0 or 1: day and open together give 1 + 8 = 9.
    // The bit with the value 4 stays unset.
    push8(body, gifts.gotDay | gifts.gotYear << 1 | gifts.gotOpen << 3);
    push8(body, std::int64_t(gifts.list.size()));
    // The level itself is not sent, so a reader can tell the lists apart by their order alone. The
    // list for the year comes behind them, outside the count.
    for (const auto& [level, items] : gifts.list) pushItems(body, items);
    pushItems(body, gifts.year);
    return plain(46, body);
}

Reply practising(const PracticeOccpuyInfo& own) {
    Buffer body;
    body.push(own.result);
    // Any result but 0 ends the message here, and the reader must not expect the fields below.
    if (own.result) return plain(51, body);
    body.push(own.time);
    body.push(own.protectType);
    body.push(own.remainTimes);
    body.push(own.type);
    push8(body, std::ssize(own.PracticingfighterList));
    for (std::uint32_t fighter : own.PracticingfighterList) body.push(fighter);
    return plain(51, body);
}

Reply practicePlaces(const std::vector<JebelInfo>& places) {
    Buffer body;
    push8(body, std::int64_t(places.size()));
    for (const JebelInfo& place : places) {
        body.push(place.type);
        body.push(place.speed);
        body.push(place.cost);
        body.push(place.owner);
        body.push(place.totalSpace);
        body.push(place.occupySpace);
        body.push(place.protector);
        body.push(place.protectorLevel);
        body.push(place.protectorCareer);
        body.push(place.protectorGender);
        body.push(place.enemyCount);
        body.push(place.winCount);
    }
    return plain(48, body);
}

Reply campChosen(int camp) {
    Buffer body;
    push8(body, camp);
    return plain(241, body);
}

// The lambda builds its reply when it is called, not when the table is set up.
static const Sample samples[]{
    Sample([] { return campChosen(1); }),
};

}  // namespace replies
