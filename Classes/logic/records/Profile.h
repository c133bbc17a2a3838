#pragma once
#include <cstdint>
#include <list>
#include <map>
#include <string>

#include "core/Account.h"

// Settings of one account on one server, kept in a file of their own.
struct Preferences {
    std::int32_t isPush = 1;
    std::int32_t isMusic = 1;
    std::int32_t lastActShow = 0;  // when the activity dialog last opened by itself
    std::int32_t nextLoginBonusShow = 0;
    std::map<std::int32_t, std::int32_t> copy;  // flags of the dungeon screens; 1 to 7 are kept in the file
};

// Gifts for members of the platform.
struct MemberAwardInfo {
    bool gotDay = false;
    bool gotYear = false;
    bool gotOpen = false;
    std::map<std::int32_t, std::map<std::int32_t, std::int32_t>> list;  // membership level to item to count
    std::map<std::int32_t, std::int32_t> year;                          // item to count
};

// The monthly card.
struct YueKa98Info {
    std::uint32_t validDate = 0;  // server time
    std::uint8_t actcopySweepCount = 0;
    std::uint8_t abyssFastChallengeCount = 0;
};

// Notices for the marquee.
struct GmData {
    std::uint16_t action = 0;
    std::string notify_msg;
    std::list<std::string> user_msg;
};

// A row of the newcomer ranking, as the server words it.
struct NewPlayerInfo {
    std::string rank;
    std::string id;
    std::string name;
    std::string lv;
};

// What one account agreed to; named as in the file that keeps it.
struct UserPrivacyPolicy {
    std::int32_t beforeSignUpUid = 0;  // the account
    std::int32_t uatarget = 0;         // 1 once the user agreement was accepted
    std::int32_t patarget = 0;         // 1 once the privacy policy was accepted
};

struct VipData {
    std::int32_t lv = 0;
    std::int32_t year = 0;
};

struct PlatformVipInfo {
    std::uint16_t type = 0;
    std::uint16_t lv = 0;
    std::uint8_t year = 0;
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
