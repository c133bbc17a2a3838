#pragma once
#include "draw/Label.h"
#include "input/Keys.h"

class TextField;

class TextFieldDelegate {
public:
    virtual ~TextFieldDelegate() = default;
    // True refuses.
    virtual bool onTextFieldAttach(TextField*) { return false; }
    virtual bool onTextFieldDetach(TextField*) { return false; }
    virtual bool onTextFieldInsert(TextField*, const std::string& /*text*/) { return false; }
    virtual bool onTextFieldDelete(TextField*, const std::string& /*text*/) { return false; }
};

// A label that can be typed into. While empty it shows its placeholder. Of a text that its box cannot hold it shows the
// end, where the player types.
class TextField : public Label, public TextClient {
public:
    static TextField* create(const std::string& placeholder, const std::string& font, float size, Size box = {},
                             Align align = Align::Centre);

    void setDelegate(TextFieldDelegate* delegate) { delegate_ = delegate; }
    void setString(const std::string& text) override;
    const std::string& getString() const override { return text_; }
    const std::string& getPlaceholder() const { return placeholder_; }
    void setPlaceholderColour(Colour colour);
    void setColour(Colour colour) override;
    void setPassword(bool password);
    int getCharCount() const;

    bool canAttach() override;
    bool canDetach() override;
    void insertText(const char* text, int length) override;
    void deleteBackward() override;
    void onExit() override;

private:
    void show();

    WeakPtr<TextFieldDelegate> delegate_;
    std::string text_, placeholder_;
    Colour textColour_, placeholderColour_ = Colour::grey;
    bool password_ = false;
};
