/*
 * Runs the Java side against the game's library in a real Java machine. The test compiles
 * Caller.java, then starts a child process that sends its output to a file, creates the machine
 * and calls Caller's main. When the child has ended, the parent compares the file with the
 * expected reports.
 */
#include <dlfcn.h>
#include <gtest/gtest.h>
#include <jni.h>
#include <unistd.h>

#include <cstdio>
#include <cstdlib>
#include <string>

#include "files/Files.h"
#include "tests/core/Folder.h"
#include "tools/Folders.h"

// A real runtime, which runs Caller.java with the game.
static void runCaller(const std::string& classes) {
    void* library = dlopen("/usr/lib/jvm/default-java/lib/server/libjvm.so", RTLD_NOW);
    ASSERT_TRUE(library) << dlerror();
    auto create = reinterpret_cast<decltype(&JNI_CreateJavaVM)>(dlsym(library, "JNI_CreateJavaVM"));
    std::string path = "-Djava.class.path=" + classes;
    // The options hold bare pointers, so path has to live until the machine is created.
    JavaVMOption options[] = {{path.data(), nullptr}, {const_cast<char*>("-Xmx64m"), nullptr}};
    JavaVMInitArgs arguments{JNI_VERSION_1_8, 2, options, false};
    JavaVM* machine = nullptr;
    JNIEnv* java = nullptr;
    ASSERT_EQ(create(&machine, reinterpret_cast<void**>(&java), &arguments), JNI_OK);

    jclass caller = java->FindClass("Caller");
    ASSERT_TRUE(caller);
    jobjectArray libraries = java->NewObjectArray(2, java->FindClass("java/lang/String"), nullptr);
    java->SetObjectArrayElement(libraries, 0, java->NewStringUTF((buildFolder() + "/libgame.so").c_str()));
    java->SetObjectArrayElement(libraries, 1, java->NewStringUTF((buildFolder() + "/libjava_stand_ins.so").c_str()));
    java->CallStaticVoidMethod(caller, java->GetStaticMethodID(caller, "main", "([Ljava/lang/String;)V"), libraries);
    // A Java exception does not stop C++ code. It stays pending until it is asked for, and a
    // failure noted here becomes the exit code of the child.
    ASSERT_FALSE(java->ExceptionCheck());
}

TEST(core_java, ReportsFromAnyThreadActOnTheMainThread) {
    // The quotes close before /Caller.java is added, and the shell joins both parts into one path.
    const std::string sources = "\"" + sourceFolder() + "/tests/core/java\"", classes = buildFolder() + "/java";
    const std::string compile =
        "javac --release 11 -encoding UTF-8 -sourcepath " + sources + " -d \"" + classes + "\" ";
    ASSERT_EQ(std::system((compile + sources + "/Caller.java").c_str()), 0);
    Folder folder;
    const std::string told = folder.path + "told";
    // In a process of its own that leaves at once: the leak checker cannot read the runtime's memory.
    EXPECT_EXIT(
        {
            std::freopen(told.c_str(), "w", stdout);
            runCaller(classes);
            _exit(testing::Test::HasFailure());
        },
        testing::ExitedWithCode(0), "");
    // Two equal rounds of reports lie between the two frames. A report from the wrong thread would
    // carry extra words and break the comparison.
    const std::string reports = "allowed\nforbidden\nin 玉😀 té\nout -7\n";
    EXPECT_EQ(files::read(told).value_or(""), "frame\n" + reports + reports + "out 12\nframe\n")
        << "12 is the client's own word on the refusal";
}
