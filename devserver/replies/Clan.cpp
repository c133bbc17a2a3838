#include "devserver/replies/Clan.h"

#include "logic/records/Clan.h"

namespace replies {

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
    push8(body, clan.task_done << 4 | clan.task_all);
    body.push(clan.exp);
    body.push(clan.money);
    body.push(clan.proffer);
    body.push(clan.stationID);
    for (const std::string* text :
         {&clan.name, &clan.gname, &clan.createName, &clan.watchName, &clan.zw, &clan.notice, &clan.declaration})
        body.push(*text);
    return plain(97, body);
}

Reply clans(int total, int first, const std::vector<ClanItemInfo>& page) {
    Buffer body;
    push16(body, total);
    if (total == 0) return plain(96, body);
    push16(body, first);
    push8(body, std::int64_t(page.size()));
    for (const ClanItemInfo& clan : page) {
        body.push(clan.Id);
        body.push(clan.clanName);
        body.push(clan.chiefName);
        for (std::uint8_t value : {clan.countryID, clan.level, clan.count, clan.countMax}) body.push(value);
    }
    return plain(96, body);
}

Reply clanSkills(const std::vector<ClanSKillItem>& skills) {
    Buffer body;
    push8(body, 6);
    push8(body, std::int64_t(skills.size()));
    for (const ClanSKillItem& skill : skills) {
        body.push(skill.sId);
        body.push(skill.level);
    }
    return plain(105, body);
}

static const Sample samples[]{
    Sample([] {
        return clanSkills({{1, 5}, {2, 6}});
    }),
    Sample([] {
        ClanSelfInfo some;
        some.name = some.gname = some.createName = some.watchName = "abc\x0C";
        some.zw = some.notice = some.declaration = "text";
        return clan(some);
    }),
    Sample([] {
        return clans(2, 0, {{7, "abc\x0C", "Bob\x05\x02", 1, 3, 20, 50}, {8, "def", "Lin", 0, 1, 2, 50}});
    }),
};

}  // namespace replies
