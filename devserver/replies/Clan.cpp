/*
 * Builds the replies about clans: the player's own, lists and ranks of others, members, sciences
 * and the depot. Most are a message number and a row of fields copied from a record. Where one
 * number serves several replies, as 103, 104, 105 and 107 do, the first value says which of them
 * it is. Lists mostly go through one template, which puts a head, a count and the entries one
 * behind the other.
 */
#include "devserver/replies/Clan.h"

#include "base/Log.h"
#include "devserver/replies/Fields.h"

namespace replies {

// The first byte 1 stands for having no clan and ends the message; clan() sends the same number
// with 0 there and the data behind it.
Reply noClan() {
    Buffer body;
    push8(body, 1);
    return plain(97, body);
}

Reply clan(const ClanSelfInfo& clan) {
    Buffer body;
    push8(body, 0);
    body.push(clan.pos);
    body.push(clan.count);
    body.push(clan.countMax);
    // Both numbers share one byte, four bits each, so neither may exceed 15: 3 done of 5 gives
    // 0x35.
    push8(body, clan.task_done << 4 | clan.task_all);
    body.push(clan.exp);
    body.push(clan.money);
    body.push(clan.proffer);
    body.push(clan.stationID);
    // The texts go out in exactly this order, with no names to tell them apart. Going through
    // pointers spares copying the strings into the list.
    for (const std::string* text :
         {&clan.name, &clan.gname, &clan.createName, &clan.watchName, &clan.zw, &clan.notice, &clan.declaration})
        body.push(*text);
    return plain(97, body);
}

Reply clans(int total, int first, const std::vector<ClanItemInfo>& page) {
    Buffer body;
    push16(body, total);
    // With a total of 0 the message ends here, without the place and the count of entries.
    if (total == 0) return plain(96, body);
    push16(body, first);
    push8(body, std::int64_t(page.size()));
    for (const ClanItemInfo& clan : page) {
        body.push(clan.Id);
        body.push(clan.clanName);
        body.push(clan.chiefName);
        // The four are written as single bytes, one behind the other.
        for (std::uint8_t value : {clan.countryID, clan.level, clan.count, clan.countMax}) body.push(value);
    }
    return plain(96, body);
}

Reply clanDetails(const ClanSomeOneInfo& clan) {
    return plain(102, fields(clan.clanID, clan.ZW, clan.purpose));
}

// The head of a list, its length in one byte, and the fields of each entry.
template <class Item, class Fields>
static Reply list(int id, Buffer body, const std::vector<Item>& items, Fields fieldsOf) {
    // The length takes one byte, so a list may hold 255 entries at most. The head has to be
    // complete when it is handed over, since the count is written straight behind it.
    push8(body, std::int64_t(items.size()));
    for (const Item& item : items) body.pushRaw(fieldsOf(item).data());
    return plain(id, body);
}

Reply clanRanks(int total, const std::vector<ClanRankItem>& best) {
    // A fixed 0 stands between the total and the count, where clans() has the first place of its
    // page. The total may be larger than the number of entries sent.
    return list(91, fields(std::uint16_t(total), 0_2), best, [](const ClanRankItem& clan) {
        return fields(clan.Id, clan.name, clan.gname, clan.countryID, clan.score, clan.win, clan.lost);
    });
}

Reply clanJoined(int result) {
    return plain(99, fields(std::uint8_t(result)));
}

Reply clanFounded(int result) {
    return plain(98, fields(std::uint8_t(result)));
}

Reply clanMates(const std::vector<ClanMateInfo>& mates) {
    return list(103, fields(0_1), mates, [](const ClanMateInfo& mate) {
        return fields(mate.uId, mate.name, mate.pos, mate.level, mate.flag, mate.proffer, mate.time, mate.platform);
    });
}

Reply clanApplicants(const std::vector<ClanApplyInfo>& applicants) {
    // Shares 103 with clanMates(), told apart by the 1 in front instead of 0. The entries are
    // shorter, so mixing up the two heads would misplace what follows.
    return list(103, fields(1_1), applicants,
                [](const ClanApplyInfo& one) { return fields(one.uId, one.name, one.level, one.time, one.platform); });
}

Reply clanMateOperated(int operation, bool done, std::uint64_t member) {
    return plain(100, fields(std::uint8_t(operation), std::uint8_t(done), member));
}

Reply clanMatesChanged() {
    return plain(104, fields(1_1));
}

Reply clanMateExpelled(std::uint64_t member) {
    return plain(104, fields(2_1, member));
}

Reply clanNotice(const std::string& text) {
    return plain(104, fields(4_1, text));
}

Reply clanDeclaration(const std::string& text) {
    return plain(104, fields(11_1, text));
}

Reply clanContribution(std::uint32_t contribution) {
    return plain(104, fields(5_1, contribution));
}

Reply clanSciences(const std::vector<ClanScienceItem>& sciences) {
    return list(105, fields(0_1), sciences, [](const ClanScienceItem& one) { return fields(one.sId, one.devote); });
}

Reply clanScienceGrown(const ClanScienceItem& science) {
    return plain(105, fields(3_1, science.sId, science.devote));
}

Reply clanSkills(const std::vector<ClanSKillItem>& skills) {
    return list(105, fields(6_1), skills, [](const ClanSKillItem& skill) { return fields(skill.sId, skill.level); });
}

Reply clanSkillGrown(const ClanSKillItem& skill) {
    return plain(105, fields(7_1, skill.sId, skill.level));
}

Reply clanDepot(const ClanDepotBase& depot) {
    return plain(107, fields(0_1, depot.packMax, depot.packCurr, depot.cent, depot.hasReward));
}

Reply clanDepotItems(const std::vector<ClanDepotItem>& items) {
    // The count has 16 bits here, unlike in list(), which is why the entries are written by hand:
    // a depot of 300 items would not fit a one-byte count.
    Buffer body = fields(1_1, std::uint16_t(items.size()));
    for (const ClanDepotItem& item : items) body.pushRaw(fields(item.itemID, item.itemNum).data());
    return plain(107, body);
}

Reply clanDepotTakenOut(const ClanDepotItem& item) {
    // The first value picks the kind of reply within 107, the second the direction of the change.
    constexpr auto change = 2_1, out = 1_1;
    return plain(107, fields(change, out, item.itemID, item.itemNum));
}

Reply clanDepotLog(int total, const std::vector<ClanDepotRecordItem>& newest) {
    return list(108, fields(std::uint16_t(total), 0_2), newest, [](const ClanDepotRecordItem& line) {
        // Item and count travel as one text: item 12 taken 3 times becomes "12,3".
        return fields(line.flag, line.time, line.playerName, format("%d,%d", line.itemID, line.itemNum));
    });
}

}  // namespace replies
