#pragma once
#include <cstdint>
#include <map>
#include <string>

// Settings of one account on one server.
struct Preferences {
    std::int32_t isPush = 1;
    std::int32_t isMusic = 1;
    std::int32_t lastActShow = 0;               // when the activity dialog last opened by itself
    std::int32_t nextLoginBonusShow = 0;        // kept for scripts
    std::map<std::int32_t, std::int32_t> copy;  // by dungeon: 1 once its story was told
};

// Those that the client still knows when it starts again, by their names in the account's file. A setting that is not
// here is forgotten; only `copy` has entries of its own there, one for each dungeon with a story.
// GameLogic::writePreference changes one.
struct KeptPreference {
    const char* name;
    std::int32_t Preferences::*setting;
};
inline constexpr KeptPreference keptPreferences[] = {
    {"isMusic", &Preferences::isMusic},
    {"isPush", &Preferences::isPush},
    {"lastActShow", &Preferences::lastActShow},
    {"nextLoginBonusShow", &Preferences::nextLoginBonusShow},
};

// What one account agreed to; named as in the file that keeps it.
struct UserPrivacyPolicy {
    std::int32_t beforeSignUpUid = 0;  // the account
    std::int32_t uatarget = 0;         // 1 once the user agreement was accepted
    std::int32_t patarget = 0;         // 1 once the privacy policy was accepted
};

// What a web page hands to the client it starts; scripts know the type.
struct FlashVars {
    std::uint64_t userid = 0;
    std::int32_t sid = 0;
    std::string hash;
    std::string cdnroot;
    std::string glocale;
    std::string wallow;
    std::string isMerge;
    std::string channel;
    std::string openid;
    std::string openkey;
    std::string server;
    std::string via;
    std::string invited;
    std::string gid;
    std::string isvip;
    std::string viplv;
    std::string pluslv;
    std::string isyearvip;
    std::string zwviplevel;
    std::string zwyearvip;
    std::string portallv;
    std::string isportalvip;
    std::string ban;
    std::string reflux;
    std::string spread;
    std::string cfg_server;
};
