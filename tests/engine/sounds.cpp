/*
 * Plays small made-up files through the audio functions and checks what keeps playing, what stops
 * and what is logged. The files go to a temporary folder that serves as the writable directory
 * during the test, and the old directory is set again at the end.
 */
#include "audio/Audio.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <thread>

#include "base/Log.h"
#include "files/Files.h"

namespace {
// A quarter of a second of silence.
std::string wave() {
    // Writes the lowest byte first: 8000 is 0x1F40 and becomes 40 1F 00 00.
    auto number = [](std::uint32_t value, int bytes) {
        std::string text;
        for (int i = 0; i < bytes; ++i) text += char(value >> 8 * i);
        return text;
    };
    // 4000 bytes at 16000 bytes a second last 0.25 seconds.
    std::string samples(4000, '\0');
    return "RIFF" + number(std::uint32_t(36 + samples.size()), 4) + "WAVEfmt " + number(16, 4) + number(1, 2) +
           number(1, 2) + number(8000, 4) + number(16000, 4) + number(2, 2) + number(16, 2) + "data" +
           number(std::uint32_t(samples.size()), 4) + samples;
}
}  // namespace

TEST(engine_sounds, TheContentDecidesAndMissingOnesAreSilent) {
    std::string folder = testing::TempDir() + "sounds/";
    std::string before = files::getWritableDirectory();
    files::setWritableDirectory(folder);
    // Both names carry endings that do not match the wave data inside, so playing them proves that
    // the ending is not what counts.
    for (const char* name : {"theme.m4a", "jingle.mp3"}) {
        files::write(folder + name, wave());
        audio::playMusic(name, true);
        EXPECT_TRUE(audio::isMusicPlaying()) << name;
        audio::stopMusic();
        EXPECT_FALSE(audio::isMusicPlaying());
    }
    // The quarter of a second is over, and begins again or not.
    const auto wait = [] { std::this_thread::sleep_for(std::chrono::milliseconds(600)); };
    audio::playMusic("theme.m4a", true);
    wait();
    EXPECT_TRUE(audio::isMusicPlaying());
    audio::playMusic("theme.m4a", false);
    // Polls for up to 6 seconds instead of expecting the end at a fixed moment.
    for (int i = 0; i < 10 && audio::isMusicPlaying(); ++i) wait();
    EXPECT_FALSE(audio::isMusicPlaying());
    files::write(folder + "broken.mp3", "no sound at all");
    int lines = 0;
    setLogReader([&](const std::string&) { ++lines; });
    for (const char* name : {"nothing.m4a", "nothing.m4a", "broken.mp3"}) audio::playMusic(name, true);
    audio::playEffect("theme.m4a");
    audio::playEffect("nothing.wav");
    // The reader refers to the local counter and must be gone before that is.
    setLogReader(nullptr);
    EXPECT_FALSE(audio::isMusicPlaying());
    // Four of the five requests fail, but the repeated name adds no second line.
    EXPECT_EQ(lines, 3);
    files::setWritableDirectory(before);
    std::filesystem::remove_all(folder);
}
