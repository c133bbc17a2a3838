#pragma once
#include <map>
#include <string>

#include "UI/common/base/Panel.h"
#include "UI/common/widgets/SpriteButton.h"

class Label;
class Sprite;

// The strip along the bottom of the home map: who stands at a building, and the talk with one of them. At its right end
// stands one button, the most likely next step, with a pointer that draws the eye to it.
// The scene slides the strip in; it slides out by itself. On its way out it keeps all touches to itself.
class StripPanel : public Panel {
public:
    // Reaches a little above the strip's own box.
    bool onTouchBegan(Touch& touch) override;
    bool isLeaving() const { return leaving_; }

protected:
    explicit StripPanel(Node* parent);

    // Size, background and pointer.
    void init();
    // Hidden at first. The tutorial may point at any of these buttons, since all share one place.
    SpriteButton* addSingleButton(int key, const char* picture, Press press);
    // Hides the others. Key 0, which leaves, has no pointer.
    void ShowOnlyButton(int key);
    // None of them works any more.
    void disableSingleButtons();

    // In the colour and the manner of both strips. Places are percents of the parent.
    static Label* addText(Node* parent, const std::string& text, float fontSize, Point place, float width = 128);
    // For a text that begins at x, in percent, and ends before the button. In design units.
    float roomFrom(float x) const;
    // Begins a fight on the map.
    static void attack(int npcId);

    // False when it is leaving already.
    bool slideOut();

private:
    std::map<int, SpriteButton*> singles_;
    Sprite* pointer_ = nullptr;
    bool leaving_ = false;
};
