#pragma once
#include <algorithm>
#include <initializer_list>
#include <source_location>
#include <vector>

#include "UI/common/base/GameScene.h"
#include "app/Target.h"
#include "core/CommonUI.h"
#include "core/EventManager.h"
#include "core/MsgCenter.h"
#include "core/TimeSchedule.h"
#include "devserver/replies/Reply.h"
#include "files/Files.h"
#include "tests/common/Screens.h"
#include "tools/Folders.h"

// An empty scene of the game with the sample package, for the dialogs that open over the current scene.
class DialogTest : public ScreenTest {
protected:
    DialogTest() {
        files::setPackageDirectory(buildFolder() + "/package/");
        files::setResourceDirectory("Resources/640/");
        TimeSchedule::sharedTimeSchedule();
        enterScene();
        frame(0.5f);  // it is new under the last finger, too
    }

    void enterScene() { ui->switchToScene(autoreleased(new EmptyScene)); }
    Node* current() { return ui->getCurrentScene(); }

    // In real seconds.
    static void pass(float seconds) {
        for (int i = 0; i < int(seconds * 20 + 0.5f); ++i) frame(0.05f);
    }

    // What shows that text and is drawn last.
    static Node* find(const std::string& text, Node* below = Stage::get().getScene()) {
        const auto& children = below->getChildren();
        for (auto child = children.rbegin(); child != children.rend(); ++child)
            if (Node* found = find(text, *child)) return found;
        return below->getShownText() == text && below->isShown() ? below : nullptr;
    }
    // Whether all of these are shown. A failure says which are missing.
    static testing::AssertionResult finds(std::initializer_list<const char*> texts) {
        std::string missing;
        for (const char* text : texts)
            if (!find(text)) missing += format(" \"%s\"", text);
        return missing.empty() ? testing::AssertionSuccess()
                               : testing::AssertionFailure() << "nothing shows" << missing;
    }
    // Whether any is, and which.
    static testing::AssertionResult findsAny(std::initializer_list<const char*> texts) {
        for (const char* text : texts)
            if (find(text)) return testing::AssertionSuccess() << '"' << text << "\" is shown";
        return testing::AssertionFailure();
    }
    template <class T>
    static std::vector<T*> all(Node* below = Stage::get().getScene()) {
        std::vector<T*> found;
        if (auto* one = dynamic_cast<T*>(below)) found.push_back(one);
        for (Node* child : below->getChildren())
            for (T* one : all<T>(child)) found.push_back(one);
        return found;
    }
    // How many nodes in sight show that text or picture, or are of that class.
    static int count(const std::string& text, Node* below = Stage::get().getScene()) {
        int found = below->getShownText() == text && below->isShown();
        for (Node* child : below->getChildren()) found += count(text, child);
        return found;
    }
    template <class T>
    static int count() {
        return int(std::ranges::count_if(all<T>(), [](T* one) { return one->isShown(); }));
    }

    // Helpers that press something take the line of the test that calls them, where a failure is reported.
    using Line = std::source_location;
    // Taps the middle of a node, which somebody has looked for.
    void press(Node* node, const std::string& what, Line line = Line::current()) {
        if (node)
            tap(middleOf(node));
        else
            ADD_FAILURE_AT(line.file_name(), int(line.line())) << "Nothing shows \"" << what << "\", which is pressed.";
    }
    // Taps where that text stands.
    void press(const std::string& text, Line line = Line::current()) { press(find(text), text, line); }
    // Also waits for what the press opens.
    void choose(const std::string& text, Line line = Line::current()) {
        press(text, line);
        pass(0.1f);
    }
    // A thumb that presses again on its way there and once more as soon as the answer has come: only the first press
    // can be meant.
    void pressTooOften(Node* node, const std::function<void()>& answer) {
        const Point place = middleOf(node);
        tap(place);
        quickTap(place);
        answer();
        quickTap(place);
    }
    // Whether the line floats by within a few seconds.
    bool notices(const std::string& text) {
        for (int i = 0; i < 60 && !find(text); ++i) {
            ui->update(0.05f);
            frame(0.05f);
        }
        return find(text);
    }

    // The test plays the server, through the real parsers.
    static void receive(const Reply& reply) {
        MsgCenter::sharedMsgCenter()->processPacketData(reply.id, reply.body.data(), int(reply.body.size()));
        pass(0.1f);
    }

    CommonUI* ui = CommonUI::sharedCommonUI();

private:
    struct EmptyScene : GameScene {
        EmptyScene() : GameScene(SceneType_Bug) {}
        void init() override {}
    };
};
