/*
 * Checks how file names from outside are cleaned and in which order the places for files are
 * searched. The second test builds its own tree below the temporary directory and fills it from
 * the least preferred place to the most preferred, so a newer write hides the older one from the
 * same short name.
 */
#include <gtest/gtest.h>
#include <unistd.h>

#include "files/Files.h"

TEST(engine_files, NamesFromOutsideStayInside) {
    // An empty second text stands for a refusal. Two dots inside a name pass, but "a/.." is
    // refused although it would lead no higher than the start.
    for (auto [name, safe] : std::vector<std::pair<std::string, std::string>>{{"scene/1.jpg", "scene/1.jpg"},
                                                                              {"a\\b.png", "a/b.png"},
                                                                              {"a..b/c", "a..b/c"},
                                                                              {"../x", ""},
                                                                              {"a/..\\..\\x", ""},
                                                                              {"a/..", ""},
                                                                              {"/etc/passwd", ""},
                                                                              {"", ""}})
        EXPECT_EQ(files::safeRelativePath(name).value_or(""), safe) << name;
}

TEST(engine_files, DownloadsComeBeforeThePackageAndResourcesBeforeTheRest) {
    // The process number keeps test runs at the same time apart.
    std::string root = testing::TempDir() + "files" + std::to_string(getpid());
    files::setWritableDirectory(root + "/data");
    files::setPackageDirectory(root + "/package");
    // A name found nowhere comes back unchanged.
    EXPECT_EQ(files::fullPath("a.txt"), "a.txt");
    ASSERT_TRUE(files::write(root + "/package/a.txt", "package"));
    EXPECT_EQ(files::read("a.txt"), "package");
    ASSERT_TRUE(files::write(root + "/package/Resources/640/a.txt", "picture"));
    EXPECT_EQ(files::read("a.txt"), "picture");
    ASSERT_TRUE(files::write(files::downloadPath("a.txt"), "newer"));
    EXPECT_EQ(files::read("a.txt"), "newer");
    EXPECT_EQ(files::readFromPackage("a.txt"), "picture");
    EXPECT_FALSE(files::write(root + "/package/a.txt/b", "a file is no folder"));
}
