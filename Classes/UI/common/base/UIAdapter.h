#pragma once
#include <string>
#include <vector>

#include "UI/common/base/Palette.h"
#include "base/Geometry.h"
#include "base/Handler.h"
#include "draw/Label.h"

class ColourLayer;
class EditBox2;
class Layer;
class ScrollView;
class SpriteButton;
class Sprite;
class StrokeLabel;
class TextButton;
class TextField;
enum eButtonImageStyle : int;

// Where a node is docked in its parent. The offsets count from the edges named.
enum DockType : int {
    DockType_Top = 1,
    DockType_Right = 2,
    DockType_Bottom = 3,
    DockType_Left = 4,
    DockType_CornerTL = 5,
    DockType_CornerTR = 6,
    DockType_CornerBL = 7,
    DockType_CornerBR = 8,
};

// Lays out all screens and makes their common widgets. Screens are drawn in design units, on a height of 320; sizes,
// fonts and dock offsets are given in them unless said otherwise. Places are percents of the parent.
// Everything it makes is for the caller to add. `flag` parameters have no effect; scripts pass them.
class UIAdapter : public Ref {
public:
    static UIAdapter* sharedUIAdapter();

    // The text colour of most screens.
    static constexpr Colour light = palette::beige;

    // -- Design units to points
    float getScaleFactor() const;
    float getSize(float length) const { return length * getScaleFactor(); }
    Size getSize(float width, float height) const { return Size(width, height) * getScaleFactor(); }
    Rect getSize(float x, float y, float width, float height) const;

    // -- Places
    void setPosition(Node* node, float x, float y) const;
    // In whole points.
    Point getPosition(Node* node, float x, float y) const;
    // The middle of a layer, which is itself placed by its corner.
    void setLayerPosition(Node* layer, float x, float y) const;
    Point getDockPointBySprite(Node* node, float x, float y, DockType type) const;
    // What is placed by its corner lands there with its middle, everything else with its anchor.
    void dock(Node* node, float x, float y, DockType type) const;
    // The same for scripts, by the kind of node. All but dockLayer place the anchor.
    void dockNode(Node* node, float x, float y, DockType type) const;
    void dockSprite(Sprite* sprite, float x, float y, DockType type) const;
    void dockLayer(Layer* layer, float x, float y, DockType type) const;
    void dockSpriteButton(SpriteButton* button, float x, float y, DockType type) const;
    // Of a picture or a button, in the size that it would have without its scale.
    Rect getWorldRect(Node* node) const;
    // The scale at which content fits into a box with two points to spare on each side.
    float getScaleByContentSize(Size box, float contentWidth) const;
    // Enlarges the background of a scene on very wide screens.
    void adaptBgWithScreenSize(Node* background) const;
    // The cut-out of the display, in points. Its x is added to the offsets of what stands along the sides.
    Rect getNotachRect() const { return notch_; }
    void setNotchRect(const Rect& notch) { notch_ = notch; }

    // -- Layers
    Layer* createLayer(float width, float height) const;
    ColourLayer* createColorLayer(Colour colour, float width, float height) const;
    ScrollView* createScrollView(float width, float height) const;

    // -- Texts. A box is never lower than its lines need. The _Lang forms do the same, but a StrokeLabel of theirs
    // converts what is written into it later.
    Label* createTextLabel(const std::string& text, float width, float height, float fontSize,
                           Align align = Align::Centre, bool flag = false, int lines = 1) const;
    Label* createTextLabel(int number, float width, float height, float fontSize, Align align = Align::Centre,
                           bool flag = false, int lines = 1) const;
    Label* createTextLabel_Lang(const std::string& text, float width, float height, float fontSize,
                                Align align = Align::Centre, bool flag = false, int lines = 1) const;
    // One line without a box.
    Label* createSimpleLabel(const std::string& text, float fontSize, bool flag = false) const;
    Label* createSimpleLabel_Lang(const std::string& text, float fontSize, bool flag = false) const;
    TextField* createTextField(const std::string& placeholder, float width, float height, float fontSize,
                               Align align = Align::Centre, bool flag = false, int lines = 1) const;
    // Black outline; the colour is the text's.
    StrokeLabel* createStrokeLabel(const std::string& text, float width, float height, float fontSize,
                                   Align align = Align::Centre, Colour colour = Colour::white, bool flag = false,
                                   int lines = 1) const;
    StrokeLabel* createStrokeLabel(int number, float width, float height, float fontSize, Align align = Align::Centre,
                                   Colour colour = Colour::white, bool flag = false, int lines = 1) const;
    StrokeLabel* createStrokeLabel_Lang(const std::string& text, float width, float height, float fontSize,
                                        Align align = Align::Centre, Colour colour = Colour::white, bool flag = false,
                                        int lines = 1) const;
    std::string getFontName(bool flag = false) const;

    // One string for each character.
    std::vector<std::string> splitString(const std::string& text) const;
    // "01:02:03"
    std::string getTime(int seconds) const;
    // 1 to 16.
    std::string getChineseNumByNum(int number) const;
    Colour getColorByFighterColorLevel(int level) const;
    Colour getColorByItemColorType(int type) const;
    Colour getColorByFighterPotential(float potential) const;
    // A number of drawn digits, in `digits` cells or as many as it needs. Without a sheet, the digits of item counts or
    // of enhancements, with their plus. The digit's size is in points and goes with a sheet.
    Layer* getImageNum(int number, int digits, bool enhance, const std::string& sheet = "", float digitWidth = 16,
                       float digitHeight = 24) const;

    // -- Frames and backgrounds
    // The background of full dialogs.
    Sprite* createBkCommon(bool withTitle = true) const;
    // Frames around a node or a rectangle on it, in points. Styles 1, 2, 3, 4, 6, 8 and 9; the last two are filled.
    void drawFrame(Node* node, int style = 1) const;
    void drawFrameInRect(Node* node, const Rect& rect, int style = 1) const;
    Layer* createFrameLayer(float width, float height, int style = 1) const;
    // The background of small dialogs.
    void drawCommonDlg(Node* node, bool withTitle, int opacity = 242) const;

    // -- Buttons. Null for an empty text and an unknown style. A handler is the name of a script function.
    TextButton* createCommonButton(const std::string& text, Handler<Node*> press) const;
    TextButton* createCommonButton(const std::string& text, const char* handler) const;
    // Narrower, and on another background.
    TextButton* createCommonButton2(const std::string& text, const char* handler) const;
    TextButton* createFlexibleTextButton(const std::string& text, Handler<Node*> press, int width,
                                         eButtonImageStyle style) const;
    TextButton* createFlexibleTextButton(const std::string& text, const char* handler, int width,
                                         eButtonImageStyle style) const;
    TextButton* createColorTextButton(const std::string& text, Handler<Node*> press, int width, int height,
                                      Colour colour) const;
    void setTextButtonLabel(SpriteButton* button, const std::string& text) const;

    // -- Edit boxes
    EditBox2* createEditBox(Size size) const;
    EditBox2* createEditBoxWithBackground(Size size, const std::string& picture) const;

    // -- Items, as still pictures or moving ones. Sizes in points; a width of 0 changes no scale.
    SpriteButton* CreateActionButtonAsync(int itemId, Handler<Node*> press, Size size, float scale = 1) const;
    Sprite* CreateActionSprite(int itemId, Ref* unused, Size size, float scale = 1) const;
    // -99 shows a missing item.
    SpriteButton* CreateActionButtonByLua(int itemId, const char* handler, Size size, float scale = 1) const;
    SpriteButton* CreateCommonBtnItemWithNum(int itemId, int count, const char* handler, int fontSize = 10) const;
    SpriteButton* CreateCommonBtnItemWithNum(int itemId, int count, const char* handler, int fontSize,
                                             Colour unused) const;

private:
    UIAdapter() = default;

    Rect notch_;
};
