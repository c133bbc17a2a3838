#pragma once
#include <map>
#include <vector>

#include "devserver/replies/Reply.h"

struct FuWenInfo;

// Skills, mind arts, acupoints and runes.
namespace replies {

// 254/211 with any number of changes, which the client hears of as one.
class SkillChanges {
public:
    enum Number { Cultivation = 6, MostCultivation, Soul, MostSoul };
    enum Arts { Equipped = 44, Learned = 45 };
    enum How { Add = 1, Remove, Upgrade };

    explicit SkillChanges(int fighterId) : fighterId_(fighterId) {}

    SkillChanges& number(Number code, std::int64_t value);
    // Acupoints count from 1.
    SkillChanges& acupoint(int acupoint, int level);
    // Skill 0 empties the place.
    SkillChanges& skill(int place, unsigned skillId);
    // An upgrade names the new id. The client's event tells of the last of these only.
    SkillChanges& art(Arts list, How how, unsigned cittaId);
    Reply reply() const;

private:
    Buffer& entry(int code);

    int fighterId_, count_ = 0;
    Buffer entries_;
};

// 88
Reply runes(const std::map<int, std::vector<FuWenInfo>>& byFighter);
Reply rune(int fighterId, const FuWenInfo& rune);
Reply runeDispersed(int fighterId, int runeId);

}  // namespace replies
