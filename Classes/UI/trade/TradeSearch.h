#pragma once
#include <array>
#include <string>
#include <vector>

// What the player looks for at the market, and how far he has paged through what was found.
struct TradeSearch {
    enum Condition { Category, SubCategory, Career, Quality, conditionCount };
    static constexpr int pageSize = 10;

    // What a drop-down list offers; "all" comes first. Some categories have no sub-categories.
    std::vector<const char*> options(Condition condition) const;
    // The sub-category keeps its index where the new category has that many.
    void choose(Condition condition, int option);
    // "2/3"
    std::string pageCounter() const;

    std::array<int, conditionCount> chosen{};
    std::string searchKey;
    int start = 0, totalNum = 0;
    // How far the list was scrolled at the last search or purchase; an answer shows it there again.
    float scrolledAway = 0;
};
