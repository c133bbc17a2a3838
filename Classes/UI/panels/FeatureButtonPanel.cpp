/*
 * Keeps one map of buttons by key and another of their red dots. A derived panel calls show() with
 * its feature list and insert() with script pages, gets back ordered lists of keys, and lays the
 * buttons out from these. Calls may be repeated at every refresh: a button that exists is reused,
 * and nothing here removes one.
 */
#include "UI/panels/FeatureButtonPanel.h"

#include <algorithm>

#include "UI/common/kit/Badges.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/script/LuaPageDlg.h"
#include "config/LuaPageConfig.h"
#include "core/Account.h"
#include "logic/DataManager.h"
#include "logic/NewbieLogic.h"

FeatureButtonPanel::FeatureButtonPanel(Node* parent, const std::string& folder, int buttonZ)
    : Panel(parent), folder_(folder), buttonZ_(buttonZ), guide_(GuideSteps::create(this)) {
    setBlockAll(false);
}

// The logic object is looked up at each call of the returned test, so one list of features can be
// asked again at every refresh.
std::function<bool()> FeatureButtonPanel::when(bool (NewbieLogic::*isOpen)()) {
    return [isOpen] { return (NewbieLogic::sharedNewbieLogic()->*isOpen)(); };
}

FeatureButtonPanel::Keys FeatureButtonPanel::show(const std::vector<Feature>& features) {
    Keys keys;
    for (const Feature& feature : features) {
        // The test for being open runs only while the button is missing; an existing button yields
        // its key without it.
        if (!getButton(feature.key)) {
            if (feature.isOpen && !feature.isOpen()) continue;
            addButton(feature.key, folder_ + feature.key + ".png", feature.press);
        }
        keys.push_back(feature.key);
    }
    return keys;
}

std::vector<FeatureButtonPanel::ScriptPage> FeatureButtonPanel::scriptPages(int first, int last) const {
    std::vector<ScriptPage> pages;
    for (const auto& [id, page] : model().getLuaPageTabs()) {
        if (page.type < first || page.type > last) continue;
        if (page.type == Shop) {  // the only one that is there without an activity
            pages.push_back({std::to_string(id), id, page.type, page.btnNum, page.icon, 0});
            continue;
        }
        for (const ActInfo& activity : model().getActs())
            if (activity.id == id)
                pages.push_back({std::to_string(id), id, page.type, page.btnNum, page.icon, activity.type});
    }
    return pages;
}

int FeatureButtonPanel::insert(Keys& keys, const ScriptPage& page) {
    // The tap goes through the virtual openPage(), so a derived panel can do something before the
    // dialog opens.
    if (!getButton(page.key))
        addButton(page.key, page.icon, Press(this, [this, id = page.id] { openPage(id); }))->setTag(page.id);
    // With 3 keys, a place of 7 becomes 3 and appends, and a negative one becomes 0. Each
    // insertion shifts the keys behind it, so the order of the calls matters.
    const int place = std::clamp(page.place, 0, int(keys.size()));
    keys.insert(keys.begin() + place, page.key);
    return place;
}

void FeatureButtonPanel::openPage(int id) {
    LuaPageDlg::create(getParent(), id);
}

SpriteButton* FeatureButtonPanel::addButton(const std::string& key, const std::string& picture, Press press) {
    SpriteButton* button = SpriteButton::buttonWithSingleFile(std::move(press), picture);
    addChild(button, buttonZ_);
    addToTouchList(prepare(button, key));
    return buttons_[key] = button;
}

SpriteButton* FeatureButtonPanel::getButton(const std::string& key) const {
    auto found = buttons_.find(key);
    return found == buttons_.end() ? nullptr : found->second;
}

bool FeatureButtonPanel::addDot(const std::string& key, int z) {
    SpriteButton* button = getButton(key);
    // False on repeated calls, too, which lets a caller tie its first-time setup to the answer.
    if (!button || dots_.count(key)) return false;
    dots_[key] = RedDot::create(button, {.z = z});
    return true;
}

void FeatureButtonPanel::showDot(const std::string& key, bool visible) {
    auto found = dots_.find(key);
    if (found != dots_.end()) found->second->setVisible(visible);
}

bool FeatureButtonPanel::isDotShown() const {
    return std::any_of(dots_.begin(), dots_.end(), [](const auto& dot) { return dot.second->isVisible(); });
}
