#pragma once
#include <cstdint>
#include <list>
#include <map>
#include <string>
#include <vector>

#include "base/Geometry.h"
#include "base/RefPtr.h"
#include "core/Callback.h"
#include "core/EventType.h"
#include "core/IntervalManager.h"
#include "core/SceneType.h"

class Node;
class SceneBase;
struct Battle;
struct ChatStruct;
struct MultiColorInforText;

// Switches scenes by their number, and opens over the current one what any screen, parser or script may ask for.
// The openers return what they opened, null without a scene.
class CommonUI : public IntervalHandler {
public:
    static CommonUI* sharedCommonUI();

    // Scenes. The new one is current at once; the old one lives to the end of the frame.
    SceneBase* getCurrentScene() const { return scene_; }
    SceneBase* createScene(SceneType type, const Pair& pair);
    void enterScene(SceneType type) { enterScene(type, Pair()); }
    void enterScene(SceneType type, const Pair& pair);
    // A scene that scripts build: the opener "LuaScene", without a parent.
    void enterLuaScene(const char* file, const char* module);
    void switchToScene(SceneBase* scene);
    // What most scenes get on top: the tutorial, messages that cross the window, an effect under the finger, and the
    // icons of gained items.
    void updateNewbie();
    void createGmPanel();
    void createTouchPanel();
    void updateAddItemNode();
    // Runs the script that may play an effect as this scene opens.
    void hasSceneEffectPlay();
    void showNewbieStoryDlg(int storyId);
    void update(float dt) override;

    // Questions and messages
    using Text = const std::string&;
    using Runs = const std::vector<MultiColorInforText>&;
    Node* showTopLog(Text text);
    Node* showMsgDlg(Text text);
    Node* showExtendedMsgDlg(Text text, Text caption, float width, float height, float fontSize);
    Node* showConfirmDlg(Text title, Text message, Callback yes, Pair& pair, Text yesText, Text noText,
                         bool closeButton);
    // Some words of the message in colours of their own.
    Node* showConfirmDlg(Text title, Text message, Callback yes, Runs runs, Pair& pair, Text yesText, Text noText,
                         bool closeButton);
    Node* showConfirmDlgWithTwoButton(Text title, Text message, Callback yes, Callback no, Pair& pair, Text yesText,
                                      Text noText, bool closeButton);
    Node* showConfirmDlgWithTwoButton(Text title, Text message, Callback yes, Callback no, Runs runs, Pair& pair,
                                      Text yesText, Text noText, bool closeButton);
    Node* showLuaConfirmDlg(Text title, Text message, Text function, int priority);
    Node* showMsgDlgTypeOne(Text itemPicture, Callback callback, Pair& pair);

    // Dialogs of single features. Some have an argument without use, which came with the game.
    Node* showItemHandleDlg(Pair& pair, Callback first, Callback second, Callback third);
    Node* showUpgradeJewlDlg(std::uint8_t kind, Callback callback, Pair& pair);
    Node* showUpgradeAutoEnhanceDlg(Callback callback, Pair& pair);
    Node* showUpgradeJewlUpgradeDlg(Callback callback, Pair& pair);
    Node* showUpgradeJewlUnembedDlg(Callback callback, Pair& pair);
    Node* showShopButTipDlg(Callback callback, Pair& pair);
    Node* showChatFlauntDlg(Pair& pair);
    Node* showChatPlayerDlg(ChatStruct& player, Callback callback);
    Node* showHotelAutoRefreshDlg(Callback callback, Pair& pair);
    Node* showArenaBattleReportDlg(Callback callback, Pair& pair);
    Node* showTradeSaleListDlg();
    Node* showTradeSellLaunchDlg(Callback callback, int itemId, int maxCount, bool isEquipment);
    Node* showBattleDlg(Battle& battle);
    // Files of the game are missing. The player may do without the rest, or needs them all.
    enum ResourceMode { RestIsMissing = 1, AllAreNeeded = 2 };
    Node* showResourceDlg(int mode, bool enterHomeOnPostpone);
    // The start cannot go on. The player sees the text, or the code if there is none: the channel's own, or one of
    // these.
    enum FatalCode { NoAuthentication = 1, NoPermission = 2, NoUpdate = 10, NoVersion, NoSdk, NoLogin, NoInstall };
    Node* showFatalDlg(int code, Text text);
    Node* showTimeLimitGiftDlg(Pair& pair);

    // Floating texts, one every half second. Their value came with the game and means nothing.
    void playTextAction(const char* text, Colour colour, float size, float value, int z);
    void playLuaTextAction(const char* text) { playTextAction(text, {255, 255, 0}, 14, 50, 100); }
    // The animation "levelup", "taskaccept" or "taskdone" over the scene.
    void playCommonAction(const std::string& name);

    // Other services
    // Lets the icon of a gained item fly to the bag's button.
    void addItem(int itemId);
    // Sends the player to a building.
    void track(int id);
    bool getisTracking() const { return tracking_; }
    void setisTracking(bool tracking) { tracking_ = tracking; }
    // Lets a menu's new button fly to its place.
    void playMenuOpenAction(const std::string& name);
    void setNewbieDlgVisible(int visible);
    Node* playPowerAnimation(int oldPower, int newPower);
    void addSubNode(Node* parent, Node* child, float x, float y);
    // Stacks lines downwards: the caller keeps the offset from line to line.
    void drawSingleLine(Text text, Node* parent, float* offset, float size, float top, float x, float gap,
                        Colour colour);
    void updateWorldBossPanel();
    void playLuaSceneEffect(const char* file);
    // These two came with the game and do nothing. Scripts may call the first.
    void showItemInfo(int, int, int, int) {}
    void changeDialog(Node*) {}

    // Waiting indicators. These two block the screen until the event comes, and show a spinner after the delay in
    // seconds. The first gives up after 15 seconds, as if the connection were lost.
    Node* showPending(EventType event, float delay);
    Node* showPendingWithoutExpired(EventType event, float delay);
    // These only block it for a time. The first blocks the chat too; the second counts real time, however fast battles
    // play.
    Node* showPendingWithoutEvent(float seconds);
    Node* showTimeoutPending(float seconds);
    // The one that belongs to a request, on the home scene.
    void showSmartPending(std::uint8_t id);

private:
    CommonUI();
    void playHomeMusic();
    void askForCamp();
    void initSmartPendingEvents();
    void updateTextAction(float dt);
    void updateAddItem(float dt);

    struct TextEntry {
        std::string text;
        Colour colour;
        float size, value;
        int z;
    };

    WeakPtr<SceneBase> scene_;
    std::list<TextEntry> texts_;
    float textTimer_ = 0;
    std::map<std::uint8_t, EventType> smartPendings_;
    std::list<int> items_;
    float itemTimer_ = 0;
    bool tracking_ = false;
};
