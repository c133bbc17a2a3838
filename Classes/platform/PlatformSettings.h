#pragma once
#include <string>

// What is decided for each build, or at the start of the desktop program. Addresses end in "/" where a path follows.
struct PlatformSettings {
    std::string webService = "https://service.invalid/";
    // Files of the game, when the version answer names no address of its own.
    std::string resources = "http://resources.invalid/";
    std::string portal = "http://portal.invalid";
    std::string openPlatform = "https://open.invalid/";
    std::string agreementPages = "https://agreements.invalid/";
    // The government's register of web sites, and this game's number in it.
    std::string filingPage = "https://filing.invalid/";
    std::string filingNumber = "ICP备00000000号";
    // Of the test login; without one the web service refuses it.
    std::string testLoginKey;

    static PlatformSettings& get();
};
