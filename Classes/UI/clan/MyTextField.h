#pragma once
#include "draw/Label.h"
#include "input/Keys.h"
#include "scene/Layer.h"

// One line to type into, on a dark box. A text that outgrows the box shows its end. The owner opens the keyboard.
class MyTextField : public Layer, public TextClient {
public:
    // In design units.
    static MyTextField* create(float width, float height, float fontSize, Align align);

    void setString(const std::string& text);
    const std::string& getString() const { return label_->getString(); }
    void setColour(Colour colour) override { label_->setColour(colour); }
    // In bytes.
    void setMaxLen(int length) { maxLength_ = std::size_t(length); }

    void insertText(const char* text, int length) override;
    void deleteBackward() override;
    void onExit() override;

private:
    RefPtr<Label> label_;
    std::size_t maxLength_ = 900;
};
