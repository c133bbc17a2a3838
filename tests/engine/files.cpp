#include <gtest/gtest.h>
#include <unistd.h>

#include <filesystem>
#include <set>

#include "files/Files.h"

TEST(engine_files, NamesFromOutsideStayInside) {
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
    std::string root = testing::TempDir() + "files" + std::to_string(getpid());
    files::setWritableDirectory(root + "/data");
    files::setPackageDirectory(root + "/package");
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

TEST(engine_files, WhatAKilledRunLeftBehindGoesAndNothingElse) {
    const std::string root = testing::TempDir() + "left" + std::to_string(getpid()) + "/";
    files::setWritableDirectory(root);
    const std::string own = files::temporaryPath(root + "uuid.xml");
    for (const std::string& name : {root + "uuid.xml.part1", root + "Resources/640/item/1.jpg.part98765", own,
                                    root + "temp/half.zip", root + "a.part", root + "b.part2/c"})
        ASSERT_TRUE(files::write(name, "half"));
    files::removeLeftovers();
    std::set<std::string> left;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(root))
        if (entry.is_regular_file()) left.insert(entry.path());
    EXPECT_EQ(left, (std::set<std::string>{own, root + "temp/half.zip", root + "a.part", root + "b.part2/c"}));

    // Without a folder of its own the client stands among the files of others.
    ASSERT_TRUE(files::write(root + "film.part1", "whole"));
    const std::filesystem::path before = std::filesystem::current_path();
    std::filesystem::current_path(root);
    files::setWritableDirectory("./");
    files::removeLeftovers();
    EXPECT_TRUE(std::filesystem::exists("film.part1"));
    std::filesystem::current_path(before);
    std::filesystem::remove_all(root);
}
