/*
 * Tests the bridge to Java twice: without a runtime, where functions registered by name answer,
 * and with a real virtual machine. For the second, a Java class is compiled, a machine is started
 * inside the process and told to load the library that holds the bridge, and then calls go through
 * it. That happens in a child process, so the parent stays without a runtime.
 */
#include <dlfcn.h>
#include <gtest/gtest.h>
#include <jni.h>
#include <unistd.h>

#include <cstdlib>
#include <thread>

#include "java/JavaBridge.h"
#include "tools/Folders.h"

using javaBridge::callStatic;

TEST(engine_java, WithoutARuntimeATableAnswers) {
    javaBridge::answer("test/Table", "twice", [](const javaBridge::Arguments& arguments) {
        return std::get<std::int32_t>(arguments.at(0)) * 2;
    });
    EXPECT_EQ(callStatic("test/Table", "twice", "(I)I", {21}, 0), 42);
    EXPECT_EQ(callStatic("test/Table", "missing", "()I", {}, 7), 7);
    // The table answers with a number where the caller wants a text, so the caller gets its
    // fallback instead of a converted 42.
    EXPECT_EQ(callStatic("test/Table", "twice", "(I)I", {21}, std::string("another type")), "another type");
}

namespace {

// A real runtime, which loads the game's library itself.
void talkToJava() {
    const std::string classes = buildFolder() + "/java";
    const std::string source = sourceFolder() + "/tests/engine/Device.java";
    ASSERT_EQ(std::system(("javac --release 11 -d \"" + classes + "\" \"" + source + "\"").c_str()), 0);
    // Loaded by hand, so the test program itself links and starts without a Java machine; decltype
    // below takes the type of the function alone.
    void* library = dlopen("/usr/lib/jvm/default-java/lib/server/libjvm.so", RTLD_NOW);
    ASSERT_TRUE(library) << dlerror();
    auto create = reinterpret_cast<decltype(&JNI_CreateJavaVM)>(dlsym(library, "JNI_CreateJavaVM"));
    std::string path = "-Djava.class.path=" + classes;
    JavaVMOption options[] = {{path.data(), nullptr}, {const_cast<char*>("-Xmx64m"), nullptr}};
    // The 2 is the length of options. The false makes the machine refuse to start on an option it
    // does not know.
    JavaVMInitArgs arguments{JNI_VERSION_1_8, 2, options, false};
    JavaVM* machine = nullptr;
    JNIEnv* java = nullptr;
    ASSERT_EQ(create(&machine, reinterpret_cast<void**>(&java), &arguments), JNI_OK);

    // Finds the file from which hasRuntime was loaded, so Java gets the very library this test
    // already uses and not a second copy with its own state. realpath makes the name absolute.
    Dl_info game;
    ASSERT_TRUE(dladdr(reinterpret_cast<void*>(&javaBridge::hasRuntime), &game));
    jclass device = java->FindClass("test/Device");
    ASSERT_TRUE(device);
    java->CallStaticVoidMethod(device, java->GetStaticMethodID(device, "load", "(Ljava/lang/String;)V"),
                               java->NewStringUTF(realpath(game.dli_fname, nullptr)));
    ASSERT_FALSE(java->ExceptionCheck());
    ASSERT_TRUE(javaBridge::hasRuntime());

    const char* text = "(Ljava/lang/String;I)Ljava/lang/String;";
    // Beyond the basic plane, and a broken byte.
    EXPECT_EQ(callStatic("test/Device", "repeat", text, {std::string("仙😀\xFF"), 2}, std::string()),
              "仙😀\uFFFD仙😀\uFFFD");
    // 2^40 does not fit into 32 bits, so a shortened long would show; 2.5 and 3.5 add the 6.
    EXPECT_EQ(callStatic("test/Device", "sum", "(JFDZ)J", {std::int64_t(1) << 40, 2.5f, 3.5, true}, std::int64_t(0)),
              (std::int64_t(1) << 40) + 6);
    EXPECT_EQ(callStatic("test/Device", "nothing", "()Ljava/lang/String;", {}, std::string("0.0.0")), "0.0.0");
    // Missing, throwing, wrongly called: the fallback, and the next call works.
    EXPECT_EQ(callStatic("test/Device", "missing", "()I", {}, 5), 5);
    EXPECT_EQ(callStatic("test/Nowhere", "missing", "()I", {}, 5), 5);
    callStatic("test/Device", "fail", "()V");
    EXPECT_EQ(callStatic("test/Device", "repeat", text, {std::string("a")}, std::string("-")), "-");
    // A JNIEnv belongs to one thread, and the machine has not seen this one before.
    std::thread([&] {
        EXPECT_EQ(callStatic("test/Device", "repeat", text, {std::string("b"), 3}, std::string()), "bbb");
    }).join();
}

}  // namespace

// Failures in the child are unknown to the parent, so they travel as the exit code. Asking
// HasFailure afterwards also covers an ASSERT, which leaves talkToJava early.
TEST(engine_java, AJavaRuntimeAnswersOnceItHasLoadedTheLibrary) {
    // In a process of its own that leaves at once: the leak checker cannot read the runtime's memory.
    EXPECT_EXIT(
        {
            talkToJava();
            _exit(testing::Test::HasFailure());
        },
        testing::ExitedWithCode(0), "");
}
