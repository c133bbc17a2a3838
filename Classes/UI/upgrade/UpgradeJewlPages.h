#pragma once
#include <vector>

#include "UI/common/base/Page.h"
#include "core/Callback.h"
#include "logic/rules/EmbedRules.h"

// The two pages of the gem bag.

// The gems of some kinds that the bag holds or can make.
class UpgradeJewlListPage : public Page {
public:
    static UpgradeJewlListPage* create(Dialog* dialog, const std::vector<int>& kinds, Callback choose);

private:
    using Page::Page;
    Node* createGem(const EmbedRules::Offer& offer);
    void onBtnJewlClick(const EmbedRules::Offer& offer);

    Callback choose_;
};

// The shop's gems of one level: tab 1 has the fifth, 2 the third, 3 the first.
class UpgradeJewlShopPage : public Page {
public:
    static UpgradeJewlShopPage* create(Dialog* dialog, int tab);

private:
    using Page::Page;
};
