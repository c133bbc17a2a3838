/*
 * Starts the built desktop client as a process of its own and judges it by exit status and output.
 * passes() writes the steps to a tour file, runs the client on it and keeps what it told, which
 * tells() then searches. Several tours are meant to fail, and the line named in the output shows
 * how far they came.
 */
#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>

#include "files/Files.h"
#include "tests/core/Folder.h"
#include "tools/Folders.h"

namespace {

// Runs the desktop program through a tour, as ./test does.
struct startup_tours : testing::Test {
    // The pictures lie in the build folder and not in the temporary one, so they have to be
    // removed by hand.
    ~startup_tours() override { std::filesystem::remove_all(pictures); }

    bool passes(const std::string& steps, const std::string& options = "") {
        // The name matters: trial.tour gives the folder pictures/trial and the "trial.tour:3" in
        // the messages.
        const std::string tour = folder.path + "trial.tour", output = folder.path + "output";
        files::write(tour, steps);
        // The options stand unquoted, so the shell splits them into arguments. Only standard
        // output goes to the file.
        const int status =
            std::system(("\"" + buildFolder() + "/client\" --tour " + tour + " " + options + " >" + output).c_str());
        told = files::read(output).value_or("");
        return status == 0;
    }
    bool tells(const std::string& text) const { return told.find(text) != std::string::npos; }

    Folder folder;
    const std::string pictures = sourceFolder() + "/build/pictures/trial/";
    std::string told;
};

}  // namespace

TEST_F(startup_tours, AComplaintFailsATourAtItsLineUnlessItIsAllowed) {
    // What lies in the writable directory goes before the package.
    const std::string data = folder.path + "data/";
    files::write(data + "Resources/client.xml", *files::read(buildFolder() + "/package/Resources/client.xml"));
    files::write(data + "scripts/homeSceneActShowHelper.lua", "error('broken on purpose')");
    // Two things are broken, but the tour allows complaints about this one, so only the script may
    // be reported.
    files::write(data + "Resources/640/aaa/loading/frame.png", "no picture");

    EXPECT_FALSE(
        passes("#! --account mei\n"
               "allow \"loading/frame.png\"\n"
               "wait 600\n"
               "tree end.txt\n",
               "--data " + data));
    EXPECT_TRUE(tells("trial.tour:3: wait 600") && tells("broken on purpose")) << told;
    EXPECT_FALSE(tells("frame.png")) << told;
    EXPECT_TRUE(files::exists(pictures + "failed-3.png"));
    EXPECT_TRUE(files::exists(pictures + "end.txt")) << "the tour goes on";
}

TEST_F(startup_tours, WhoPlaysWithoutADisplayIsToldOfTheTourWithPictures) {
    // It goes on until nobody reads what it tells.
    const std::string game = "timeout 60 \"" + buildFolder() + "/client\" --data " + folder.path + "data";
    // grep -q ends at the first hit, and the client ends when it next writes to the closed pipe.
    // The shell returns grep's status, so 0 means that the hint was found; timeout bounds the wait
    // if it never comes.
    EXPECT_EQ(std::system((game + " 2>&1 | grep -q 'home.tour.*build/pictures/home/'").c_str()), 0);
}

TEST_F(startup_tours, AnswersAreLateByTheGamesClockAndAllByTheSame) {
    // Loading takes some forty answers in a few rounds.
    EXPECT_FALSE(
        passes("#! --account mei --server \"--set delay=2000\"\n"
               "wait text \"擂台\" 30\n"
               "wait text \"nowhere\" 1\n"));
    EXPECT_TRUE(tells("trial.tour:3: wait text \"nowhere\"")) << told;
    // The counterpart: with 6 seconds the same text must come too late, which shows that the delay
    // is really applied.
    EXPECT_FALSE(
        passes("#! --account mei --server \"--set delay=2000\"\n"
               "wait text \"擂台\" 6\n"));
}
