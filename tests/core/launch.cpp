/*
 * Checks two steps of the client's start: choosing the design size from the screen's, and choosing
 * the directory for its files.
 */
#include "platform/Launch.h"

#include <gtest/gtest.h>

#include <filesystem>

#include "files/Files.h"
#include "java/JavaBridge.h"
#include "platform/Client.h"

TEST(core_launch, TheDesignSizeFollowsTheFrame) {
    // Frames higher than 768 are brought down to it and the width follows, rounded down: 2400 *
    // 768 / 1080 is 1706.7 and gives 1706. For 1920 by 1080 this would be 1365, but 1366 is
    // expected. The small 800 by 480 grows by 1.2.
    for (auto [frame, design] : std::vector<std::pair<Size, Size>>{{{1280, 720}, {1280, 720}},
                                                                   {{1800, 700}, {1700, 700}},
                                                                   {{800, 480}, {960, 576}},
                                                                   {{1366, 768}, {1366, 768}},
                                                                   {{1280, 800}, {1228, 768}},
                                                                   {{1920, 1080}, {1366, 768}},
                                                                   {{2340, 1080}, {1664, 768}},
                                                                   {{2400, 1080}, {1706, 768}},
                                                                   {{2048, 1536}, {1024, 768}}}) {
        const Size got = launch::designSize(frame);
        EXPECT_EQ(got.width, design.width) << frame.width;
        EXPECT_EQ(got.height, design.height) << frame.width;
    }
}

TEST(core_launch, FilesGoToTheDevicesStorageWhenThereIsOne) {
    const std::string own = files::getWritableDirectory(), card = testing::TempDir() + "card";
    launch::initLocalStorage();
    EXPECT_EQ(files::getWritableDirectory(), own);

    // Until this answer exists, the directory has to stay as it was.
    javaBridge::answer(Client::getAndroidUserInterface(), "GetSDCardPath", [card](const auto&) { return card; });
    // The second start finds the directory and the .nomedia file already there and must end the
    // same way.
    for (int start = 0; start < 2; ++start) {
        launch::initLocalStorage();
        EXPECT_EQ(files::getWritableDirectory(), card + "/" + files::getPackageName() + "/");
        EXPECT_TRUE(std::filesystem::exists(files::getWritableDirectory() + ".nomedia"));
    }
    // The directory is shared by the process, so it is put back before the folder is deleted.
    files::setWritableDirectory(own);
    std::filesystem::remove_all(card);
}
