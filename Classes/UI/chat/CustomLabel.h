#pragma once
#include "logic/ChatMarkup.h"
#include "scene/Layer.h"

class SpriteButton;

class CustomLabelDelegate {
public:
    virtual ~CustomLabelDelegate() = default;
    // The link to an item, a piece of equipment or a fighter.
    virtual void onBtnFlauntInforClick(const ChatMarkup::Line& link) = 0;
    virtual void onBtnJoinCopyTeamClick(const ChatMarkup::Team& team) = 0;
};

// Draws one chat line: characters and faces in cells, or a link or a voice clip with its button. Sizes in points.
class CustomLabel : public Layer {
public:
    struct Look {
        float fontSize = 20, width = 300;
        // 0 is as high as the line needs.
        float height = 0;
        // For a line without one of its own.
        Colour colour = Colour::white;
    };
    static CustomLabel* create(const std::string& markup, const Look& look, CustomLabelDelegate* delegate = nullptr);

    // Shows text and faces in place of the line, whatever marks there are in it.
    void setText(const std::string& text);
    float getLabelHeight() const { return getContentSize().height; }
    // Where the next character would go.
    float getLastPositionX() const { return lastX_; }
    // For the owner's touch list. Null for a line without one.
    SpriteButton* getFlauntInforButton() const { return button_; }
    std::string getShownText() const override { return shown_; }

private:
    CustomLabel(const Look& look, CustomLabelDelegate* delegate) : look_(look), delegate_(delegate) {}

    // The upper left corner of each glyph, downwards from the label's top. Sets the height.
    std::vector<Point> layOut(const ChatMarkup::Glyphs& glyphs);
    void setHeight(float needed);
    void drawGlyphs();
    void drawVoice();
    void drawItem();
    void drawFighter();
    void drawTeam();
    void addButton(SpriteButton* button, Point middle);

    void onBtnFlauntInforClick();
    void onBtnJoinCopyTeamClick();

    Look look_;
    WeakPtr<CustomLabelDelegate> delegate_;
    ChatMarkup::Line line_;
    std::string shown_;
    float lastX_ = 0;
    SpriteButton* button_ = nullptr;
};
