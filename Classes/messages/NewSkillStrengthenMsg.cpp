/*
 * Keeps the runes in the model by owner and announces the operation. Operation 0 replaces
 * everything, 1 sets one rune and 2 drops an owner with his runes. Another number changes nothing
 * but is still announced.
 */
#include <algorithm>

#include "core/Pair.h"
#include "logic/records/Skill.h"
#include "messages/ParserSupport.h"

// The runes of the skills: all of them, one that has changed, or the loss of a fighter's runes.
class NewSkillStrengthenMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        auto& runes = model().fuwenInfos();
        Pair payload;
        const int operation = body->readByte();
        payload.set("flag", operation);
        switch (operation) {
            case 0:
                runes.clear();
                readList(*body, body->readByte(), [&](IPacket& in) {
                    const std::uint32_t owner = in.readUInt();
                    std::vector<FuWenInfo> own;
                    readList(in, in.readByte(), [&](IPacket& each) { own.push_back(readRune(each)); });
                    // Should an owner come twice in one message, emplace keeps his first list.
                    runes.emplace(owner, std::move(own));
                });
                break;
            case 1: {
                const std::uint32_t owner = body->readUInt();
                const FuWenInfo rune = readRune(*body);
                // An owner not known yet gets an empty list here, to which the rune is then added.
                replace(runes[owner], rune);
                payload.set("skill_id", rune.fuwenId);
                break;
            }
            case 2:
                runes.erase(body->readUInt());
                break;
        }
        announce(EventType_SkillStrengthen, payload);
    }

private:
    static FuWenInfo readRune(IPacket& body) {
        FuWenInfo rune;
        rune.fuwenId = body.readInt();
        rune.attrA = body.readUInt();
        rune.attrB = body.readUInt();
        rune.flagA = body.readByte();
        rune.flagB = body.readByte();
        return rune;
    }

    // The last two digits are the level; a skill has one rune.
    static void replace(std::vector<FuWenInfo>& runes, const FuWenInfo& rune) {
        // Runes 1203 and 1204 both give 12, so level 4 takes the place of level 3 instead of
        // standing beside it.
        const auto skill = [](const FuWenInfo& one) { return std::uint32_t(one.fuwenId) / 100; };
        const auto known =
            std::find_if(runes.begin(), runes.end(), [&](const FuWenInfo& one) { return skill(one) == skill(rune); });
        // A skill without a rune so far gets its first one at the end; otherwise the position in
        // the list is kept.
        if (known == runes.end())
            runes.push_back(rune);
        else
            *known = rune;
    }
};
static const ParserEntry<NewSkillStrengthenMsg> entry(Route::Main, 88);
