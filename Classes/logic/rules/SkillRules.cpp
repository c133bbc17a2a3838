#include "logic/rules/SkillRules.h"

#include <algorithm>

#include "base/Log.h"
#include "config/CittaNewConfig.h"
#include "config/ConfigManager.h"
#include "logic/DataManager.h"
#include "logic/records/Player.h"

std::string SkillRules::editCittaInfo(std::string description, const std::string& fields) {
    for (std::size_t start = 0, index = 0; start <= fields.size(); ++index) {
        const std::size_t end = std::min(fields.find(',', start), fields.size());
        const std::string mark = format("{%zu}", index), value = fields.substr(start, end - start);
        for (auto at = description.find(mark); at != std::string::npos; at = description.find(mark, at + value.size()))
            description.replace(at, mark.size(), value);
        start = end + 1;
    }
    return description;
}

const FuWenInfo* SkillRules::findFuWenInfo(int fighterId, int skillClass) {
    const auto runes = model().fuwenInfos().find(fighterId);
    if (!fighterId || !skillClass || runes == model().fuwenInfos().end()) return nullptr;
    for (const FuWenInfo& rune : runes->second)
        if (unsigned(rune.fuwenId) / 100 == unsigned(skillClass)) return &rune;
    return nullptr;
}

bool SkillRules::canRaiseCitta(int cittaId, int fighterId) {
    if (cittaId % 10 == topLayer) return false;
    const int price = tables().getCittaNewConfig()->getCittaNewInforById(cittaId + 1).pexp;
    const Fighter* fighter = model().findFighter(fighterId);
    return price >= 0 && std::uint32_t(price) <= (fighter ? fighter->practiceExp : 0);
}
