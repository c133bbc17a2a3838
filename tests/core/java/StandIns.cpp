/*
 * Stands in for the parts of the game that would show the Java reports, and prints one line for
 * each. The events and the fatal dialog lead to heard, which adds a remark when it is called off
 * the main thread.
 */
#include <jni.h>

#include <cstdio>

#include "core/CommonUI.h"
#include "core/EventManager.h"
#include "core/Openers.h"
#include "core/SceneBase.h"
#include "platform/Pellor.h"
#include "time/FrameLoop.h"

// Loaded beside the game: takes the reports and prints them, and lets Java run frames.
static void heard(const std::string& text) {
    std::printf("%s%s\n", text.c_str(), FrameLoop::get().isMainThread() ? "" : " on a wrong thread");
    // Flushed line by line, because the process may leave through _exit, which does not write out
    // what is still buffered.
    std::fflush(stdout);
}

namespace {

struct Listener : EventHandler {
    Listener() {
        registerEvent(EventType_Permission);
        registerEvent(EventType_SDKLoginSuccess);
    }
    void onEventFired(EventType type, IPair* payload) override {
        if (type == EventType_Permission) return heard(payload->getInt("result") ? "forbidden" : "allowed");
        heard("in " + Pellor::getSingleton()->openID() + " " + Pellor::getSingleton()->openKey());
    }
};

// A refused login shows its code over the current scene.
struct EmptyScene : SceneBase {
    EmptyScene() : SceneBase(SceneType_Welcome) {}
    void init() override {}
};
const Fill fatal(openers::fatalDlg, [](Node*, int code, const std::string& text) -> Node* {
    heard("out " + std::to_string(code) + text);
    return nullptr;
});

}  // namespace

extern "C" JNIEXPORT void JNICALL Java_Caller_frame(JNIEnv*, jclass) {
    [[maybe_unused]] static const auto* listener = new Listener;
    // An opener gives null without a parent, so a refusal could not reach the function above if
    // there were no scene.
    if (!CommonUI::sharedCommonUI()->getCurrentScene()) CommonUI::sharedCommonUI()->switchToScene(new EmptyScene);
    FrameLoop::get().frame(0.1f);
    // Printed after the frame has run, so reports delivered by it come before this line.
    heard("frame");
}
