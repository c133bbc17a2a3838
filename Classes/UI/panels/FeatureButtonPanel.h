#pragma once
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "UI/common/base/Panel.h"
#include "UI/common/widgets/SpriteButton.h"
#include "core/EventManager.h"

class GuideSteps;
class NewbieLogic;
class RedDot;

// Buttons that lead to the features of the game. Each appears when its feature opens and keeps its place from then on,
// also when the feature closes again.
class FeatureButtonPanel : public Panel, public EventHandler {
protected:
    using Keys = std::vector<std::string>;

    struct Feature {
        std::string key;               // names the picture, too
        std::function<bool()> isOpen;  // empty for always
        Press press;
    };
    // The type of a script page says where its button stands: in the row of the HotPanel or, as the shop, at the end of
    // that; in the row or the column of the FlexMenuPanel, where the pinned ones come first; or in the LeftPanel.
    enum PageType { HotRow = 1, PinnedRow, InRow, PinnedColumn, InColumn, InLeftPanel, Shop = 10 };
    // A page of the scripts, once for each activity that shows it.
    struct ScriptPage {
        std::string key;
        int id = 0, type = 0, place = 0;
        std::string icon;
        int activityType = 0;
    };

    // The pictures of the buttons lie in that folder.
    FeatureButtonPanel(Node* parent, const std::string& folder, int buttonZ = 0);

    static std::function<bool()> when(bool (NewbieLogic::*isOpen)());
    // Opens a dialog over the scene.
    template <class Screen, class... Args>
    Press opens(Args... args) {
        return Press(this, [=, this] { Screen::create(getParent(), args...); });
    }

    // In the order of the list. Makes the buttons that are missing.
    Keys show(const std::vector<Feature>& features);
    // In ascending id, for pages of the types from `first` to `last`.
    std::vector<ScriptPage> scriptPages(int first, int last) const;
    // Puts the page's button where the page wants it, and answers with that place.
    int insert(Keys& keys, const ScriptPage& page);
    virtual void openPage(int id);

    // Null while there is none.
    SpriteButton* getButton(const std::string& key) const;
    // True when the button has just got it.
    bool addDot(const std::string& key, int z = 10);
    // Without effect on a button that has no dot.
    void showDot(const std::string& key, bool visible);
    bool isDotShown() const;

    // For a new button: what goes into the touch list.
    virtual TouchDelegate* prepare(SpriteButton* button, const std::string&) { return button; }
    GuideSteps* guide() const { return guide_; }

private:
    SpriteButton* addButton(const std::string& key, const std::string& picture, Press press);

    std::string folder_;
    int buttonZ_;
    std::map<std::string, SpriteButton*> buttons_;
    std::map<std::string, RedDot*> dots_;
    GuideSteps* guide_;
};
