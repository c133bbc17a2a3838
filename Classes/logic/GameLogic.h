#pragma once
#include <cstdint>
#include <list>
#include <map>
#include <string>

#include "base/Geometry.h"
#include "base/Ref.h"

class IPacket;
class Pair;
class Sprite;
struct AttributeInfo;
struct Battle;
struct ChatStruct;
struct Equipment;
struct Preferences;

// The rules the client applies by itself, and the small questions that screens, messages and scripts ask. An empty
// function has its callers, and nothing to do.
class GameLogic : public Ref {
public:
    static GameLogic* sharedGameLogic();

    // -- Start-up and connection
    // Starts or restarts the client: everything is reset and the permission scene entered.
    void start();
    // The same for downloading the whole client.
    void startDownload();
    void resume() {}
    // Called on every frame; sends the heartbeat every ten seconds while connected.
    void keepAlive(float dt);
    float m_fKeepAlive = 0;
    bool isVersionExpired();
    // -1, 0 or 1: up to four numbers between dots are compared in order.
    static int compareVersions(const std::string& a, const std::string& b);
    // Whether the unpacked copy differs from the package; the unpack scene is then entered.
    bool checkClientPacket();
    // The unpacked copy's version and its kind of resources; empty and 0 without a copy.
    void getLocalVerAndRes(std::string& version, int& res);
    void writeLocalVer(int) {}
    int getResHeight();
    int getSubChannelId();
    void setLoadingOK() { loadingOk_ = true; }

    // -- Battles
    void reqBattleData(std::uint32_t reportId);
    // The answers are gathered instead of shown, and announced one by one.
    void reqBatchedBattleData(std::list<std::uint32_t> reportIds);
    std::map<std::uint32_t, Battle> getBatchedBattleData();
    // Takes a gathered report out; empty when it has not arrived.
    Battle getBattleData(std::uint32_t reportId);
    bool parseBattleData(IPacket* body);
    void switchAB(Battle& battle);
    // Shows the battle just read, or keeps it until the running one is over.
    void processBattle(bool queueWhenOpen);
    bool processNextBattle();
    void forgetNextBattles();
    // Tells the screens whether there is a world boss now, and renews its banner.
    void processWorldBoss();
    // Whose result offers no replay: a later part of a long battle.
    void setHiddenReplay(int reportId) { hiddenReplays_[reportId] = true; }
    bool getHiddenReplay(int reportId) { return hiddenReplays_.count(reportId) != 0; }
    void enterBossScene();
    void leaveBossScene();

    // -- Power
    void refreshFighterPower(std::uint16_t fighterId);
    static int getPower(const AttributeInfo& attributes);
    // Scripts call this on every frame.
    void checkFighterPower(float dt);
    float m_fCheckFighterPower = 0;
    void startCaculateFighterPower(std::uint16_t, bool) {}

    // -- Which screen objects exist. Each answers for its own name while the question is delivered.
    bool hasUIObject(const std::string& name);
    void setTempQueryBoolData(const std::string& name, bool value) { queryAnswers_[name] = value; }
    bool getTempQueryBoolData(const std::string& name);

    // -- Items and equipment. An instance id names one piece of equipment, an item id a kind of item.
    int getItemNum(int itemId);
    // Pictures. A missing file is queued for download and a placeholder answered.
    std::string getItemFile(int itemId);
    std::string getHeadFile(int headId);
    std::string getEqFile(int instanceId);
    Equipment getEquipmentByItemId(int instanceId);
    int getEqIdByItemId(int instanceId);
    // The fighter who wears it, or 0.
    int isItemEquiped(int instanceId);
    std::string getEquipmentPart(std::uint8_t part);
    std::string getExtraAttributeName(std::uint8_t type);
    // In the normal shop: -1 and 255 when it does not offer the item.
    int getPriceByItemId(int itemId);
    int getShopTypeByItemId(int itemId);
    // Level of a gem of the first set, 0 for anything else. GemRules knows both sets.
    int isJewlItem(int itemId);
    // What the tutorial points at; 0 when there is none.
    int getFirstOrangeEquipItemId();
    int getFirstGuideEquipItemId();
    int getFirstTrumpItemId();

    // -- Characters
    // From the back the player's own side is seen in battles.
    std::string getModelID(int figureId, bool fromBack);
    int getMyFighterId();
    int getMyCareer();
    int getMyFlyID();
    int getPlayerLevel();  // 0 without a character, where getUserLevel() is 1
    static int getFighterBasicStar(float potential);
    // Badges of platform members; null when there is nothing to show.
    Sprite* getDiamondIcon();
    Sprite* getPlatformVipIconByFlag(std::uint8_t flag);

    // -- Texts
    // Expands the codes in square brackets of a server text.
    std::string parseSystemInfo(const std::string& text);
    std::string getInforStringByCode(const std::string& code);
    // Lines for the marquee.
    void addUserMsgData(const std::string& text);
    void processGmData();
    void addLevelupHelpText(int level);
    // Takes the player's own server off a name. ServerName does the rest about names.
    static std::string filterUserNameOfServer(const std::string& name);
    // For scripts: the owner, the fighter and the middle of ServerName::BattleName, in this order.
    static bool splitBattlePlayerName(const std::string& name, std::string& thirdPart, std::string& firstPart,
                                      std::string& secondPart, bool cutOwn);
    void initDirtyWords();
    bool hasDirtyWord(const std::string& text);
    std::string getCleanWord(const std::string& text);
    std::string getMoneySymbol(const std::string& code);

    // -- Requests to the web service of the activities
    void sendActRequest(const std::string& api);
    void sendActRequest(const std::string& api, const Pair& fields);
    void sendActRequestByUrl(const std::string& url);
    int getActId(const std::string& api);

    // -- Small rules
    int getVipLevelByVipValue(std::uint32_t value);
    // Of the monthly card.
    int getYueKa98LeftDay();
    bool isInCountryWar();
    // True when the line is new.
    bool checkChatMsgRepeated(ChatStruct& line);
    // Whether the player has cleared the dungeon alone.
    bool checkCopyProgress(int copyId);
    bool getIsPracticing();
    int getUnreadMailNum();
    std::uint64_t getLevelupNeedExp();
    // For developers: asks for that experience by a command in the chat.
    void addExpToLevelup();
    // 0 while walking, 1 sent, 2 already there, 3 while idling.
    int moveTo(int locationId);
    void attackNpc(int npcId, bool showPending);
    bool isLowResPhone();

    // -- Files of this device
    std::string getPreferenceFileName();
    void loadPreferences();
    void writePreferences(Preferences preferences);
    // Changes one and writes them all: writePreference(&Preferences::isPush, 0). Scripts know those below.
    void writePreference(std::int32_t Preferences::*setting, int value);
    void writePreferencesPush(int value);
    void writePreferencesMusic(int value);
    void writePreferencesAct(int time);
    void writePreferencesLoginBonus(int value);
    void writePreferencesCopy(int copyId, int value);
    std::string getUUID();
    void loadPrivacyPolicyState();
    void writeAgreeementState();
    // A number that scripts keep from one start to the next.
    int readBugUID();
    void writeBugUID(int value);

    // -- Choices
    int getDefaultServerId();
    int getLastServerId();
    // Scripts may hide tabs.
    bool getIsShowTabByLua(const std::string& key);

    // -- Kept for others
    void setBtnPackRect(Rect rect) { btnPackRect_ = rect; }
    Rect getBtnPackRect() { return btnPackRect_; }
    // The window in pixels.
    void setScreenSize(Size size) { screenSize_ = size; }
    Size getScreenSize() { return screenSize_; }

private:
    GameLogic() = default;

    std::map<int, bool> hiddenReplays_;
    std::map<std::string, bool> queryAnswers_;
    std::list<std::string> dirtyWords_;
    // A power refresh is due, once loading is over.
    bool refreshPower_ = true;
    bool loadingOk_ = false;
    Rect btnPackRect_;
    Size screenSize_;
};
