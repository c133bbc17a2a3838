/*
 * Loads the whole formation table when the object is built and then answers from memory. An
 * unknown id gives a default FormInfo whose positions are empty, so callers cannot count on the
 * keys 1 to 5.
 */
#include "config/FormConfig.h"

#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/TableReader.h"

FormConfig::FormConfig() {
    initFormList();
}

void FormConfig::initFormList() {
    constexpr int places = 5;
    for (Row row : TableReader("config/form.xml")) {
        FormInfo form;
        form.name = row.text("name");
        // Place 3 comes from the columns grid3 and prop3. The grid is cut to one byte, so 256
        // would become 0.
        for (int i = 1; i <= places; ++i)
            form.positions[i] = {std::uint8_t(row.integer(format("grid%d", i).c_str())),
                                 row.integer(format("prop%d", i).c_str())};
        form.item1 = row.integer("item1");
        form.item2 = row.integer("item2");
        form.level = row.integer("level");
        // A later row with the same id replaces the earlier one.
        forms_[row.integer("id")] = form;
    }
}

FormInfo FormConfig::getFormInfo(int id) const {
    auto known = forms_.find(id);
    return known == forms_.end() ? FormInfo() : known->second;
}

FormConfig* ConfigManager::getFormConfig(std::string cacheKey) {
    return cached<FormConfig>(cacheKey, "getFormConfig");
}
