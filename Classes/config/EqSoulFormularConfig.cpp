/*
 * Finds the material and its amount for a type, a formula and a level, which together make the
 * key. The rows are scanned in file order and the first full match wins.
 */
#include "config/EqSoulFormularConfig.h"

#include "config/ConfigManager.h"
#include "config/ListText.h"

EqSoulFormularInfo EqSoulFormularConfig::getESFByTypeFormulaItemId(int type, int formular, int level) const {
    for (Row row : file_) {
        if (row.integer("type") != type || row.integer("formular") != formular || row.integer("level") != level)
            continue;
        // `num` may be written with a fraction, which is dropped.
        return {type, formular, level, row.integer("realItemId"), ListText::whole(row.text("num"))};
    }
    // No match gives zeros, so realItemId 0 means there is no such material.
    return {};
}

EqSoulFormularConfig* ConfigManager::getEqSoulFormularConfig(std::string cacheKey) {
    return cached<EqSoulFormularConfig>(cacheKey, "getEqSoulFormularConfig");
}
