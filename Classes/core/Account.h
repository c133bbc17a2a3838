#pragma once
#include <json/json.h>

#include <cstdint>
#include <ctime>
#include <map>
#include <string>
#include <vector>

class Pair;

// What the package manifest and the web service say, before and beside the game server. All fields are here, also those
// that nothing needs so far; the names are those that scripts use. Headers only forward-declare these records, since
// this one brings the JSON library.

// The package manifest.
struct ClientFileInfo {
    int size = 0;
    std::string hash;
    int res = 0;  // 1: inside the package
};

struct ClientInfo {
    int id = 0;            // of the sub-channel
    int via = 0;           // of the distributor
    int height = 0;        // of the screens for which its pictures are made
    int log = 0, res = 0;  // nothing needs them so far
    std::string name, lang, version;
    std::map<std::string, ClientFileInfo> files;
};

// What a server's state can be, in the list and at a login.
constexpr int serverOpen = 2, serverClosed = 3;

// The version answer.
struct ServerInfo {
    int sid = 0;
    std::string name, host;
    int port = 0;
    std::string push_host;
    int push_port = 0;
    int open = 0;
    int gateway = 0;  // other than 0: it stands behind one
    int pass = 0;     // other than 0: its gateway wants a line before the first message
};

struct FileInfo {
    std::string hash;
    int size = 0;
};

struct UpdateInfo {
    std::string version, minimum, download;
    int download_size = 0;
    int pack480 = 0, pack640 = 0;  // nothing needs them so far
    std::string cdnroot;
    std::map<int, ServerInfo> servers;
    std::vector<int> sids;
    std::map<std::string, FileInfo> files;
    FileInfo install;
};

// The account.
struct Tnews {
    int type = 0;
    std::string title, content;
    bool popup = false;
};

struct tagAuthInfo {
    std::string oid, session, hash, nickname, paytoken, pf, pfkey;
    int uid = 0;
    int is_new = 0;
    std::vector<int> sid;
    std::string via, token;
    std::uint32_t timestamp = 0;
    Tnews news;
    // Typed at the test login and held in memory only.
    std::string username, password;

    // Before each login at the channel. The payment fields, the via id and the list of servers stay.
    void clear();
};
using AuthInfo = tagAuthInfo;

// The login variables.

// The clan land, and a scene of the scripts: whether it is closed, and how many other players it shows at most, on an
// ordinary phone and on a small one.
struct CrowdRestrict {
    int disable = 0, high = 20, low = 10;
};
using LandRestrict = CrowdRestrict;
using FangXianRestrict = CrowdRestrict;

struct ActMenuInfo {
    std::string file;
    int layer = 0, w = 0, h = 0, x = 0, y = 0;
    std::string type;
    int subid = 0;
};

struct ActInfo {
    int id = 0;
    int type = 0;
    std::string icon, name;
    Json::Value data;
    int level = 0;
};

// The player's membership of a platform, by these types; 0 without one.
constexpr int vipOfPortal = 1, vipOfOtherPlatform = 2;
struct VipInfo {
    int type = 0, level = 0, year = 0, usegamevip = 0;
    std::string name, vipname;
    int discount = 0, openpackage = 0;
};

struct LoginVars {
    int uid = 0;
    int sid = 0;
    std::string client_ip;
    int server_status = 0;
    std::string server_tips;
    LandRestrict land;
    FangXianRestrict fangxian;
    // Other than 0 switches the feature off.
    int arena = 0, weeklyArena = 0, abyss = 0, balancedArena = 0, expedition = 0, voyage = 0;
    int triggerGift = 0, giftPass = 0, trade = 0, mortify = 0, onlineGift = 0;
    std::map<int, ActMenuInfo> act_home;
    std::vector<ActInfo> acts;
    std::map<std::uint16_t, int> promotion;  // for scripts: a value for each id
    VipInfo vip;
    Json::Value item_config, product_config;
    int home = 0, bbs = 0;  // nothing needs them so far
    int voice = 0;          // 1 switches voice messages on
    std::string voice_url;
    int huangong = 0, fuwen = 0;  // 1 switches inheritance and runes on
};

struct ClanMemoInfo {
    int Id = 0;
    std::string name, time, msgInfo;
};

// One for the life of the process.
struct Account {
    ClientInfo clientInfo;
    UpdateInfo updateInfo;
    AuthInfo authInfo;
    LoginVars loginVars;

    std::string privacyPolicyTitle, privacyPolicyContent;
    int privacyPolicyType = 0;  // a longText::Kind

    // By activity: other than 0 when it has something new, which a red dot shows.
    std::map<std::uint32_t, std::uint32_t> activityRed;

    int clanMemoAllID = 0;  // of the whole memo board; the next request for it hands this back
    std::vector<ClanMemoInfo> clanMemoInfoes;

    // The server's clock when it last told the time, and the device's clock at that moment.
    std::time_t serverStartTime = 0, serverTimeSetAt = 0;
    void setServerStartTime(std::uint32_t seconds);
    // The device's clock until the server has told the time.
    std::time_t getServerTime() const;
};
Account& account();
// A request to the web service in the name of the account: the action, and who asks.
Pair accountRequest(const std::string& action);
