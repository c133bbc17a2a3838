#include <jni.h>

#include <functional>

#include "base/Log.h"
#include "java/JavaBridge.h"
#include "platform/Pellor.h"
#include "platform/PlatformLogic.h"
#include "time/FrameLoop.h"

// What the app's Java part reports. It binds these functions by name and calls them from any of its threads; events and
// screens belong to the main thread, so from the others the report waits for the next frame.
static void report(std::function<void()> act) {
    if (FrameLoop::get().isMainThread())
        act();
    else
        FrameLoop::get().runOnMainThread(std::move(act));
}

extern "C" {

JNIEXPORT void JNICALL Java_com_morvane_qv_pe_PlatformLogic_PermissionCheckSuccess(JNIEnv*, jobject) {
    report([] { PlatformLogic::sharedPlatformLogic()->onPermissionCheckSuccess(); });
}

JNIEXPORT void JNICALL Java_com_morvane_qv_pe_PlatformLogic_PermissionCheckFailed(JNIEnv*, jobject) {
    report([] { PlatformLogic::sharedPlatformLogic()->onPermissionCheckFailed(); });
}

JNIEXPORT void JNICALL Java_com_morvane_qv_pe_PlatformLogic_PellorLoginSuccess(JNIEnv* java, jobject, jstring openId,
                                                                               jstring token) {
    logLine("%s", __func__);
    report([id = javaBridge::toText(java, openId), secret = javaBridge::toText(java, token)] {
        Pellor::getSingleton()->onLoginPellorSuccess(id, secret);
    });
}

JNIEXPORT void JNICALL Java_com_morvane_qv_pe_PlatformLogic_PellorLoginFailed(JNIEnv*, jobject, jint code) {
    logLine("Java_com_morvane_qv_PlatformLogic_LoginFailed");  // the log knows it by this name
    report([code] { Pellor::getSingleton()->onLoginPellorFailed(code, ""); });
}

}  // extern "C"
