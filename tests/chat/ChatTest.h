/*
 * Drives the chat as a player and a server would: it opens the dialog, chooses tabs, types into
 * the field and lets lines arrive. Time passes after opening and after each line heard, so that
 * the dialog has caught up before a test looks.
 */
#pragma once
#include "UI/chat/ChatDlg.h"
#include "input/Keys.h"
#include "tests/panels/PanelTest.h"

struct ChatTest : PanelTest {
    ChatTest() {
        model.getUser().name = "陶长生";
        model.getLoginVars().voice = 0;
    }

    ChatDlg* openChat() {
        ChatDlg* chat = ChatDlg::create(current());
        pass(0.1f);
        return chat;
    }
    void chooseTab(int key, Line line = Line::current()) { press(format("chat/btnText/%d_n.png", key), line); }
    void hear(const std::string& sender, const std::string& text, int channel = 0) {
        /* The event carries no text, so the line has to be in the model before it is fired. */
        model.addChatLine({.type = std::uint8_t(channel), .name = sender, .msg = text});
        fire(EventType_Chat);
        pass(0.25f);
    }
    void type(const std::string& text, Line line = Line::current()) {
        /* The press gives the field the keyboard; without it the typed text would have no
           receiver. */
        press("chat/input_background.png", line);
        keyboard::type(text);
    }
};
