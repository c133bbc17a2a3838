#include <jni.h>

#include <cstdio>

#include "core/CoreSlots.h"
#include "time/FrameLoop.h"

// Loaded beside the game: takes the reports and prints them, and lets Java run frames.
static void heard(const std::string& text) {
    std::printf("%s%s\n", text.c_str(), FrameLoop::get().isMainThread() ? "" : " on a wrong thread");
    std::fflush(stdout);
}

static const Fill fills[] = {
    {slots::onPermissionCheckSuccess, [] { heard("allowed"); }},
    {slots::onPermissionCheckFailed, [] { heard("forbidden"); }},
    {slots::onLoginPellorSuccess,
     [](const std::string& openId, const std::string& token) { heard("in " + openId + " " + token); }},
    {slots::onLoginPellorFailed,
     [](int code, const std::string& text) { heard("out " + std::to_string(code) + text); }},
};

extern "C" JNIEXPORT void JNICALL Java_Caller_frame(JNIEnv*, jclass) {
    FrameLoop::get().frame(0.1f);
    heard("frame");
}
