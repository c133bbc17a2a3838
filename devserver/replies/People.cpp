#include "devserver/replies/People.h"

#include "logic/records/Social.h"

namespace replies {

Reply chatLine(const ChatStruct& line) {
    Buffer body;
    body.push(line.type);
    body.push(line.name);
    for (std::uint8_t value : {line.countryId, line.gender, line.officeId, line.platform}) body.push(value);
    body.push(line.msg);
    return plain(32, body);
}

Reply friends(int type, const std::vector<CTRelationInfo>& people) {
    Buffer body;
    push8(body, type);
    push8(body, 0);
    push8(body, std::int64_t(people.size()));
    push8(body, 0);
    for (const CTRelationInfo& person : people) {
        body.push(person.userID);
        body.push(person.userName);
        for (std::uint8_t value : {person.platformID, person.sex, person.country, person.level, person.userClass})
            body.push(value);
        body.push(person.clan);
        body.push(person.mood);
        body.push(person.sign);
        body.push(person.rank);
        body.push(person.online);
    }
    return plain(216, body);
}

static const Sample samples[]{
    Sample([] { return chatLine({.type = 8, .name = "Bob\x0C", .msg = "love"}); }),
    Sample([] {
        return friends(0, {{.userID = 8, .userName = "Bob\x0C", .clan = "abc\x0C"}, {.userID = 9, .userName = "Eve"}});
    }),
};

}  // namespace replies
