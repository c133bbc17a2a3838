/*
 * Works out what each search condition offers, keeps the chosen sub-category within its category's
 * options, and turns start and totalNum into a page counter.
 */
#include "UI/trade/TradeSearch.h"

#include <span>

#include "base/Log.h"
#include "config/ScreenTables.h"

std::vector<const char*> TradeSearch::options(Condition condition) const {
    using namespace ScreenTables;
    using Texts = std::span<const char* const>;
    const Texts byCondition[]{saleMainTypes, saleSubTypes[chosen[Category]], saleCareers, saleColors};
    std::vector<const char*> texts;
    // Empty texts are skipped, so a chosen index counts only the options on offer.
    for (const char* text : byCondition[condition])
        if (*text) texts.push_back(text);
    return texts;
}

void TradeSearch::choose(Condition condition, int option) {
    chosen[condition] = option;
    if (chosen[SubCategory] >= std::ssize(options(SubCategory))) chosen[SubCategory] = 0;
}

std::string TradeSearch::pageCounter() const {
    // Pages are rounded up: 23 found make 3, and start 10 is page 2, hence "2/3". Nothing found
    // gives "0/0".
    const int pages = (totalNum + pageSize - 1) / pageSize, page = start / pageSize + 1;
    return format("%d/%d", page > pages ? 0 : page, pages);
}
