#include "devserver/replies/People.h"

Reply replies::chatLine(const ChatLine& line) {
    Buffer body;
    push8(body, line.channel);
    body.push(line.name);
    push8(body, line.country);
    push8(body, line.sex);
    push8(body, 0);  // office
    push8(body, 0);  // platform
    body.push(line.text);
    return plain(32, body);
}

Reply replies::friendList(int type, const std::vector<Friend>& people) {
    Buffer body;
    push8(body, type);
    push8(body, 0);
    push8(body, std::int64_t(people.size()));
    push8(body, 0);
    for (const Friend& person : people) {
        body.push(person.id);
        body.push(person.name);
        push8(body, 0);  // platform
        push8(body, person.sex);
        push8(body, person.country);
        push8(body, person.level);
        push8(body, person.career);
        body.push(person.clan);
        push8(body, 0);   // mood
        body.push("");    // signature
        push32(body, 0);  // rank
        push8(body, person.online);
    }
    return plain(216, body);
}
