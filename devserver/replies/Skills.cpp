/*
 * Builds the message about a fighter's changed skills and those about runes. SkillChanges collects
 * entries through chained calls, each adding one code with its values, and reply() puts the
 * fighter and the number of entries in front. The rune functions share pushRune() and differ in
 * their first byte.
 */
#include "devserver/replies/Skills.h"

#include "devserver/replies/Fields.h"
#include "logic/records/Skill.h"

namespace replies {

// Every change must start here exactly once, so that the count matches the entries. It returns the
// buffer for the values that follow the code.
Buffer& SkillChanges::entry(int code) {
    ++count_;
    push8(entries_, code);
    return entries_;
}

SkillChanges& SkillChanges::number(Number code, std::int64_t value) {
    // number(Soul, 10) writes code 8, as the enum counts on from 6, then 10 in four bytes.
    push32(entry(code), value);
    return *this;
}

SkillChanges& SkillChanges::acupoint(int acupoint, int level) {
    // The wire counts from 0: acupoint(3, 2) writes 41, 2, 2.
    push8(entry(41), acupoint - 1);
    push8(entries_, level);
    return *this;
}

SkillChanges& SkillChanges::skill(int place, unsigned skillId) {
    push8(entry(42), place);
    push32(entries_, skillId);
    return *this;
}

SkillChanges& SkillChanges::art(Arts list, How how, unsigned cittaId) {
    push8(entry(list), how);
    push32(entries_, cittaId);
    return *this;
}

Reply SkillChanges::reply() const {
    // The count precedes the entries and is known only now, which is why they are kept apart. It
    // takes one byte, so 255 changes are the limit.
    Reply reply = extended(211, fields(std::uint32_t(fighterId_), std::uint8_t(count_)));
    reply.body += entries_.data();
    return reply;
}

static void pushRune(Buffer& body, const FuWenInfo& rune) {
    push32(body, rune.fuwenId);
    body.push(rune.attrA);
    body.push(rune.attrB);
    body.push(rune.flagA);
    body.push(rune.flagB);
}

Reply runes(const std::map<int, std::vector<FuWenInfo>>& byFighter) {
    Buffer body = fields(0_1, std::uint8_t(byFighter.size()));
    for (const auto& [fighterId, own] : byFighter) {
        push32(body, fighterId);
        push8(body, std::ssize(own));
        for (const FuWenInfo& rune : own) pushRune(body, rune);
    }
    return plain(88, body);
}

Reply rune(int fighterId, const FuWenInfo& rune) {
    Buffer body = fields(1_1, std::uint32_t(fighterId));
    pushRune(body, rune);
    return plain(88, body);
}

Reply runeDispersed(int fighterId, int runeId) {
    return plain(88, fields(3_1, std::uint32_t(fighterId), std::uint32_t(runeId)));
}

static const Sample samples[]{
    Sample([] {
        return SkillChanges(1)
            .number(SkillChanges::Soul, 10)
            .acupoint(3, 2)
            .skill(1, 201)
            .art(SkillChanges::Learned, SkillChanges::Upgrade, 1002)
            .reply();
    }),
    Sample([] {
        return runes({{1, {{102, 100, 50, 2, 4}, {201, 100, 0, 0, 1}}}});
    }),
    Sample([] { return runeDispersed(1, 101); }),
};

}  // namespace replies
