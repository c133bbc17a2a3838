#pragma once
#include <set>

#include "UI/panels/FeatureButtonPanel.h"

// The main menu of the maps, in the lower right corner: a row and a column of features about the menu button. Folded,
// it shows the pinned ones only.
class FlexMenuPanel : public FeatureButtonPanel {
public:
    static FlexMenuPanel* create(Node* parent) { return built(new FlexMenuPanel(parent)); }
    std::string getKey() override { return "flexMenuPanel"; }
    void onEventFired(EventType type, IPair* payload) override;

protected:
    void openPage(int id) override;
    TouchDelegate* prepare(SpriteButton* button, const std::string& key) override;

private:
    explicit FlexMenuPanel(Node* parent);
    void init();
    void expand(bool unfolded, bool animated);
    // Folds the menu before it opens the dialog.
    template <class Screen, class... Args>
    Press folds(Args... args) {
        return Press(this, [=, this] {
            expand(false, true);
            Screen::create(getParent(), args...);
        });
    }
    Press foldsAndEntersArena(int type);  // 0 the trials, 1 the ranked duels
    void onBtnHookClick();

    void refreshUI(bool animated);
    void refreshDots();
    // The pinned or all buttons go to their places, those that are hidden to the fold point.
    void place(const Keys& row, const Keys& column);
    void addGuideSteps();
    // False without the item that the step is about.
    bool openUpgrade(int tab, int item, bool guided = false);
    void moveButton(const std::string& key, Point from, bool appears, bool animated);
    Point foldPoint() const;

    // Lets a new feature's button fly into its place, as soon as there is one.
    void doMenuOpenAction(Point from, const std::string& name);
    void redoMenuOpenAction();
    void onMenuOpenEndded();

    std::vector<Feature> row_, column_;
    std::set<std::string> pinned_{"fighter", "pack", "upgrade", "task"};
    int rowSlots_ = 10, columnSlots_ = 5;
    bool unfolded_ = false;
    std::map<std::string, Point> places_;  // of the buttons that are shown
    SpriteButton* menu_ = nullptr;
    RedDot* menuDot_ = nullptr;

    struct MenuOpenData {
        Point from;  // on the stage
        std::string name;
    };
    MenuOpenData pending_;
    SpriteButton* flying_ = nullptr;
};
