#include <gtest/gtest.h>

#include <cstdio>

#include "app/TourReport.h"
#include "base/Complain.h"
#include "scene/Stage.h"

namespace {

// In every test program. Beside a failure it tells what the program complained of, and what was on the stage.
class Reports : public testing::EmptyTestEventListener {
    void OnTestStart(const testing::TestInfo&) override {
        told_ = false;
        setComplaintReader([](const std::string& complaint) { say("COMPLAINT: " + complaint); });
    }
    void OnTestPartResult(const testing::TestPartResult& result) override {
        if (!result.failed() || !Stage::get().getScene() || std::exchange(told_, true)) return;
        const std::string_view message = result.message();
        const bool aboutPicture = message.find(".png") != message.npos || message.find(".jpg") != message.npos;
        say(tourReport::topmost(aboutPicture));
    }
    static void say(const std::string& line) {
        std::printf("    %s\n", line.c_str());
        std::fflush(stdout);
    }

    bool told_ = false;
};

const bool isListening = (testing::UnitTest::GetInstance()->listeners().Append(new Reports), true);

}  // namespace
