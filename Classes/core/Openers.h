#pragma once
#include <string>
#include <utility>
#include <vector>

#include "base/Geometry.h"
#include "core/Callback.h"
#include "core/EventType.h"
#include "core/Slot.h"

class Node;
struct Battle;
struct ChatStruct;
struct Equipment;
struct MultiColorInforText;

// The dialogs, overlays, indicators and panels that the layers below the screens open, with the arguments of their
// create:
//   if (Node* dialog = openers::shopDlg(scene, tab)) …
// Each registers itself in its own source:
//   static const Opens<&ShopDlg::create> opener(openers::shopDlg);
//   static const Fill opener(openers::topLog, [](Node* parent, const std::string& text) -> Node* { … });
// One that nobody has registered logs its name once and gives null. So does a null parent, without the line.
template <class... Args>
class Opener : public Slot<Node*(Node*, Args...)> {
public:
    using Slot<Node*(Node*, Args...)>::Slot;
    Node* operator()(Node* parent, Args... args) {
        return parent ? Slot<Node*(Node*, Args...)>::operator()(parent, std::forward<Args>(args)...) : nullptr;
    }
};

template <auto create>
struct Opens {
    template <class... Args>
    explicit Opens(Slot<Node*(Args...)>& opener) {
        opener.fill([](Args... args) -> Node* { return create(std::forward<Args>(args)...); });
    }
};

namespace openers {

using Text = const std::string&;
using Runs = const std::vector<MultiColorInforText>&;

// Over every scene
inline constinit Opener<> newbieDlg{"NewbieDlg"};
inline constinit Opener<> gmPanel{"GmPanel"};
inline constinit Opener<> touchPanel{"TouchPanel"};
inline constinit Opener<> addItemNode{"AddItemNode"};
inline constinit Opener<> worldBossPanel{"WorldBossPanel"};
inline constinit Opener<> countryDlg{"CountryDlg"};
inline constinit Opener<Text, Colour, float, float, int> textAction{"TextAction"};
inline constinit Opener<Text> topLog{"TopLog"};
inline constinit Opener<int> newbieStoryDlg{"NewbieStoryDlg"};
inline constinit Opener<int> animationEffectScene{"AnimationEffectScene"};
inline constinit Opener<Battle&, bool> battleDlg{"BattleDlg"};

// The caller places these itself.
inline constinit Slot<Node*(Text, bool)> roseFx{"RoseFx"};
inline constinit Slot<Node*(Text, bool)> qiXiFx{"QiXiFx"};
inline constinit Slot<Node*(int, int)> powerSprite{"PowerSprite"};
inline constinit Slot<Node*(const char*, const char*)> luaScene{"LuaScene"};

// Waiting, questions and messages
inline constinit Opener<EventType, float, bool> pendingDlg{"PendingDlg"};
inline constinit Opener<float> pendingDlgWithoutEvent{"PendingDlg"};
inline constinit Opener<float> timeoutPendingDlg{"TimeoutPendingDlg"};
inline constinit Opener<Text> msgDlg{"MsgDlg"};
inline constinit Opener<Text, Text, float, float, float> extendedMsgDlg{"ExtendedMsgDlg"};
inline constinit Opener<Text, Callback, const Pair&> msgTypeOneDlg{"MsgTypeOneDlg"};
inline constinit Opener<Text, Text, Callback, Callback, const Pair&, Text, Text, bool> confirmDlg{"ConfirmDlg"};
inline constinit Opener<Text, Text, Callback, Callback, Runs, const Pair&, Text, Text, bool> colouredConfirmDlg{
    "ConfirmDlg"};
inline constinit Opener<Text, Text, Text, int> scriptConfirmDlg{"ConfirmDlg"};
inline constinit Opener<int, Text> fatalDlg{"FatalDlg"};
inline constinit Opener<int> disconnectDlg{"DisconnectDlg"};
inline constinit Opener<int, bool> resourceDlg{"ResourceDlg"};

// What an item is: by its id or as it stands, with or without the buttons of a chat
inline constinit Opener<int, bool> itemInforItemView{"ItemInforItemView"};
inline constinit Opener<int, bool> itemInforEquipmentViewById{"ItemInforEquipmentView"};
inline constinit Opener<const Equipment&, bool> itemInforEquipmentView{"ItemInforEquipmentView"};
inline constinit Opener<const Equipment&, bool> itemInforTrumpView{"ItemInforTrumpView"};
inline constinit Opener<int, bool> itemInforSkillView{"ItemInforSkillView"};
inline constinit Opener<int, bool> itemInforCittaView{"ItemInforCittaView"};

// Main dialogs, most with the tab to begin with
inline constinit Opener<> clanDlg{"ClanDlg"};
inline constinit Opener<int> dailyDlg{"DailyDlg"};
inline constinit Opener<> danDingMainDlg{"DanDingMainDlg"};
inline constinit Opener<int, bool> fighterDlg{"FighterDlg"};
inline constinit Opener<int> friendMainDlg{"FriendMainDlg"};
inline constinit Opener<> hotelDlg{"HotelDlg"};
inline constinit Opener<> payRewardDlg{"PayRewardDlg"};
inline constinit Opener<int> ranklistMainDlg{"RanklistMainDlg"};
inline constinit Opener<int> shopDlg{"ShopDlg"};
inline constinit Opener<int> skillDlg{"SkillDlg"};
inline constinit Opener<> taskDlg{"TaskDlg"};
inline constinit Opener<int> upgradeDlg{"UpgradeDlg"};

// Pop-ups
inline constinit Opener<Callback, Pair&> arenaBattleReportDlg{"ArenaBattleReportDlg"};
inline constinit Opener<Pair&> chatFlauntDlg{"ChatFlauntDlg"};
inline constinit Opener<ChatStruct&, Callback> chatPlayerDlg{"ChatPlayerDlg"};
inline constinit Opener<Callback, Pair&> hotelAutoRefreshDlg{"HotelAutoRefreshDlg"};
inline constinit Opener<const Pair&, Callback, Callback, Callback> itemHandleDlg{"ItemHandleDlg"};
inline constinit Opener<Callback, Pair&> shopBuyTipDlg{"ShopBuyTipDlg"};
inline constinit Opener<> timeLimitGiftFactor{"TimeLimitGiftFactor"};
inline constinit Opener<> tradeSellDlg{"TradeSellDlg"};
inline constinit Opener<Callback, int, int> tradeSellItemLaunchDlg{"TradeSellItemLaunchDlg"};
inline constinit Opener<Callback, Pair&> upgradeAutoEnhanceDlg{"UpgradeAutoEnhanceDlg"};
inline constinit Opener<Callback, Pair&> upgradeJewlleryDlg{"UpgradeJewlleryDlg"};
inline constinit Opener<Callback, Pair&> upgradeJewlUnembedDlg{"UpgradeJewlUnembedDlg"};
inline constinit Opener<Callback, Pair&> upgradeJewlUpgardeDlg{"UpgradeJewlUpgardeDlg"};

}  // namespace openers
