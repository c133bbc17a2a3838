#pragma once
#include "UI/common/widgets/SpriteButton.h"

class Label;
class Sprite;

enum eButtonImageStyle : int {
    eButtonStyle0 = 0,
    eButtonStyle1 = 1,
    eButtonStyle2 = 2,
    eButtonStyle3 = 3,
    eButtonStyle4 = 4,
    eButtonStyleMaxCount = 5,
};

// In place of a width.
constexpr int asWideAsText = 0;

// A button with a text on a background of three pieces, or on a plain area. Its children are measured from its
// lower-left corner. Most screens make theirs by UIAdapter::createCommonButton.
class TextButton : public SpriteButton {
public:
    // Width in design units, or asWideAsText. Null for an unknown style.
    static TextButton* create(Press press, const std::string& text, int width, eButtonImageStyle style);
    // For scripts. Backdrop 1 lays a field under the text.
    static TextButton* create(const char* text, const char* handler, int width, eButtonImageStyle style,
                              int backdrop = 0);
    // On an area of one colour, in design units.
    static TextButton* create(Press press, const std::string& text, int width, int height, Colour colour);
    // The size in points.
    static TextButton* createTextColorButton4Lua(const char* text, const char* handler, Size size, Colour colour);

    void setText(const std::string& text);
    std::string getText() const;
    void setTextColor(Colour colour);
    void setFontSize(float size);
    float getFontSize() const;
    void setDisable(bool disabled) override;
    // Only looks disabled.
    void setDisableShow(bool disabled);
    // True switches off the enlargement while pressed.
    void disableScaleFx(bool disabled) { enlarges_ = !disabled; }

    // Also in scroll views, which change the anchors of what they hold.
    Rect getOwnBox() const override { return {{}, getContentSize()}; }
    bool onTouchBegan(Touch& touch) override;
    void onTouchEnded(Touch& touch) override;
    void onTouchCancelled(Touch& touch) override;
    void onExit() override;

protected:
    TextButton();
    void initWithColour(const std::string& text, Size size, Colour colour);

private:
    bool initWithStyle(const std::string& text, int width, eButtonImageStyle style, int backdrop);
    void showDisabled(bool disabled);
    void undoEnlargement();

    // Held, since a script may remove the children.
    RefPtr<Label> label_;
    RefPtr<Sprite> pieces_[3];
    eButtonImageStyle style_ = eButtonStyle0;
    Point savedScale_;
    bool enlarged_ = false, enlarges_ = true, looksDisabled_ = false;
};
