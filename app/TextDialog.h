#pragma once
#include "input/Keys.h"
#include "input/TextField.h"
#include "scene/Layer.h"

// The desktop's stand-in for the device's text dialog: one line to type over a darkened screen. Return confirms, Escape
// cancels.
class TextDialog : public Layer, public TextFieldDelegate, public KeyDelegate {
public:
    struct Request {
        std::string title, text;
        int mode = 0;  // EditBox2InputMode
        bool password = false;
        int maxLength = -1;  // in characters
    };
    static void open(const Request& request);

    bool onTextFieldInsert(TextField* field, const std::string& text) override;
    void onKeyBack() override { removeFromParent(); }
    bool onTouchBegan(Touch& touch) override;
    void update(float dt) override;

private:
    explicit TextDialog(const Request& request);

    Request request_;
    TextField* field_;
};
