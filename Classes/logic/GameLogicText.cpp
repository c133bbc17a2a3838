/*
 * Resolves codes in system text, queues hints for the notice panel, and takes player names apart.
 * parseSystemInfo finds the bracketed codes and getInforStringByCode resolves each one, through
 * nameOf for table entries and through ServerName for players. Hints run from addLevelupHelpText
 * through addUserMsgData, which stores them in the model's GmData, to processGmData, which sees to
 * the panel.
 */
#include <map>
#include <vector>

#include "config/ConfigManager.h"
#include "config/FighterConfig.h"
#include "config/ItemConfig.h"
#include "config/ListText.h"
#include "config/MapConfig.h"
#include "config/TaskConfig.h"
#include "core/CommonUI.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/ServerName.h"
#include "logic/records/Panels.h"

namespace {

// Names may hold codes themselves, and one could name itself.
constexpr int mostReplacements = 64;

const std::map<int, const char*> levelupHelp{
    {10, "恭喜您升到10级！努力达到20级就能开启升级奖励宝箱并能招募第三位散仙了哦！"},
    {20, "恭喜您升到20级！可以开启20级升级奖励啦！努力达到30级就能开启升级奖励宝箱并能招募第四位散仙了哦！"},
    {30, "恭喜您升到30级！可以开启30级升级奖励啦！努力达到40级就能开启升级奖励宝箱并能招募第四位散仙了哦！"},
    {32, "恭喜您升到32级！挂机可以方便的获得经验，就算离线也会有哦！"},
    {35, "恭喜您升到35级！努力达到40级就能开启升级奖励宝箱并能招募第五位散仙了哦！"},
    {38, "恭喜您升到38级！加油哦，马上就能达到40级啦！"},
    {40, "恭喜您升到40级！可以开启40级升级奖励啦！现在可以挑战七重锁云阵啦！等级达到45级后就能挑战青岩魔宫副本喽！"},
    {45, "恭喜您升到45级！您可以尝试挑战青岩魔宫副本和四象元灵阵喽！等级达到50级后就能挑战奇门遁甲阵喽！"},
};

// What "[4:502]" stands for in a text of the server: an item's name.
std::string nameOf(int kind, int id) {
    switch (kind) {
        case 1:
            return tables().getFighterConfig()->getFighterInfo(id).name;
        case 2:
            return tables().getMapConfig()->getBuildingInfo(id).name;
        case 4:
            return tables().getItemConfig()->getItemInfo(id).name;
        case 5:
            return tables().getTaskConfig()->GetTaskInfoById(id).name;
        default:
            // An unknown kind yields nothing, so its code vanishes from the text.
            return "";
    }
}

}  // namespace

std::string GameLogic::parseSystemInfo(const std::string& text) {
    std::string result = text;
    for (int replaced = 0; replaced < mostReplacements; ++replaced) {
        // The search restarts at the front each time, so codes inside an inserted name are
        // resolved too. In "[4:502]" open is 0 and close is 6, which hands on "4:502". A bracket
        // without its partner ends the loop and stays in the text, as do codes left after the
        // limit.
        const std::size_t open = result.find('[');
        const std::size_t close = open == std::string::npos ? open : result.find(']', open);
        if (close == std::string::npos) break;
        result.replace(open, close + 1 - open, getInforStringByCode(result.substr(open + 1, close - open - 1)));
    }
    return result;
}

std::string GameLogic::getInforStringByCode(const std::string& code) {
    const std::vector<std::string> parts = ListText::pieces(code, ":");
    if (parts.size() == 2) return nameOf(ListText::integer(parts[0]), ListText::integer(parts[1]));
    if (parts.size() != 3) return "";
    // "[e:0:some text]" is that text; "[p:0:Bob]" is a player, whose name may carry the mark of his server.
    if (parts[0] == "e" || parts[0] == "t" || parts[0] == "l") return parts[2];
    if (parts[0] == "f" || parts[0] == "p") return ServerName::shown(parts[2]);
    return "";
}

void GameLogic::addUserMsgData(const std::string& text) {
    if (text.empty()) return;
    // The hint goes into the list first, so it is there already when the panel is created.
    model().getGmData().user_msg.push_back(text);
    processGmData();
}

void GameLogic::processGmData() {
    if (!hasUIObject("GmPanel")) CommonUI::sharedCommonUI()->createGmPanel();
}

void GameLogic::addLevelupHelpText(int level) {
    // Only an exact level has a hint: 32 queues one, 33 none.
    if (const auto help = levelupHelp.find(level); help != levelupHelp.end()) addUserMsgData(help->second);
}

std::string GameLogic::filterUserNameOfServer(const std::string& name) {
    return ServerName::withoutOwnServer(name, ServerName::ownServer());
}

// The outputs come third, first, second, and all are strings, so the compiler won't notice a swap.
// They are overwritten even when the result is false.
bool GameLogic::splitBattlePlayerName(const std::string& name, std::string& thirdPart, std::string& firstPart,
                                      std::string& secondPart, bool cutOwn) {
    const ServerName::BattleName parts = ServerName::splitBattleName(name, cutOwn);
    thirdPart = parts.owner;
    firstPart = parts.fighter;
    secondPart = parts.middle;
    return parts.inParts;
}
