#pragma once
#include <string>

#include "UI/common/base/Panel.h"

class ScrollView;

// The desktop's stand-in for the device's web view, which lies over the game: the text of a page on its colour.
class WebPanel : public Panel {
public:
    // In pixels of the window, y down. The page before it goes.
    static void show(const std::string& html, const Rect& pixels);
    static void load(const std::string& address, const Rect& pixels);
    static void setShown(bool shown);
    static void close();

    bool onTouchBegan(Touch& touch) override { return isVisible() && Panel::onTouchBegan(touch); }

private:
    explicit WebPanel(const Rect& pixels);
    static WebPanel* open(const Rect& pixels);
    void showText(const std::string& text, Colour background = Colour::white);

    ColourLayer* paper_ = nullptr;
    ScrollView* page_;
};
