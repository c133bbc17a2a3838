#include <gtest/gtest.h>

#include <cstdio>
#include <cstdlib>
#include <string>

#include "tools/Folders.h"

static std::string run(const std::string& command) {
    std::string output;
    std::FILE* pipe = popen(command.c_str(), "r");
    for (int c; (c = std::fgetc(pipe)) != EOF;) output += char(c);
    pclose(pipe);
    return output;
}

// The sanitizers must be there before the runtime, and leave it the signals it works with.
TEST(core_java, ReportsFromAnyThreadActOnTheMainThread) {
    const std::string sources = "'" + sourceFolder() + "'/tests/core/java", build = "'" + buildFolder() + "'",
                      classes = build + "/java";
    ASSERT_EQ(
        run("javac -encoding UTF-8 -sourcepath " + sources + " -d " + classes + " " + sources + "/Caller.java 2>&1"),
        "");
    const std::string reports = "allowed\nforbidden\nin 玉😀 té\nout -7\n";
    EXPECT_EQ(run("LD_PRELOAD=$(gcc -print-file-name=libasan.so) ASAN_OPTIONS=handle_segv=0:detect_leaks=0 timeout 60 "
                  "java -Xmx64m -cp " +
                  classes + " Caller " + build + "/libgame.so " + build + "/libjava_stand_ins.so"),
              "frame\n" + reports + reports + "out 12\nframe\n")
        << "12 is the client's own word on the refusal";
}
