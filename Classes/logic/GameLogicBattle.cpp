/*
 * Takes a battle from the server's reply to the screen. parseBattleData fills the one battle in
 * the model, and processBattle then sends a copy one of three ways: into the entry waiting in
 * batchedBattles, into battleQueue while another screen is in the way, or straight to the battle
 * dialogue. Both containers belong to the file, not to an object. Whether a screen is open is
 * found out by an event that its owner answers.
 */
#include "core/CommonUI.h"
#include "core/EventManager.h"
#include "core/Pair.h"
#include "core/SendRequest.h"
#include "logic/BattleDataParser.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Battle.h"

// Here, so that the header does without the records of a battle.
static std::map<std::uint32_t, Battle> batchedBattles;
static std::list<Battle> battleQueue;

std::map<std::uint32_t, Battle> GameLogic::getBatchedBattleData() {
    return batchedBattles;
}

void GameLogic::reqBattleData(std::uint32_t reportId) {
    if (!reportId) return;
    sendRequest(111, u32(reportId));
}

void GameLogic::reqBatchedBattleData(std::list<std::uint32_t> reportIds) {
    for (std::uint32_t reportId : reportIds) {
        if (!reportId) continue;
        // The empty entry marks the report as batched: processBattle looks for it and fills it
        // instead of opening a dialogue. It has to be there before the reply.
        batchedBattles[reportId] = Battle();
        reqBattleData(reportId);
    }
}

Battle GameLogic::getBattleData(std::uint32_t reportId) {
    // Taking a battle out ends its wait. A second call gets an empty Battle, and so does one made
    // before the reply, which processBattle would then treat like a single report.
    const auto taken = batchedBattles.extract(reportId);
    return taken ? taken.mapped() : Battle();
}

bool GameLogic::parseBattleData(IPacket* body) {
    return BattleDataParser::parseBattleData(body, model().getBattle());
}

void GameLogic::switchAB(Battle& battle) {
    BattleDataParser::switchAB(battle);
}

void GameLogic::processBattle(bool queueWhenOpen) {
    // Opening a screen delivers events, and one of them may bring the next battle.
    Battle battle = model().getBattle();
    if (const auto batched = batchedBattles.find(battle.reportId); batched != batchedBattles.end()) {
        batched->second = battle;
        Pair payload;
        payload.set("reportId", int(battle.reportId));
        EventManager::sharedEventManager()->fire(EventType_BatchedBattleData, payload);
        return;
    }
    // A story would hide it.
    if ((queueWhenOpen && hasUIObject("BattleDlg")) || hasUIObject("AnimationEffectScene")) {
        battleQueue.push_back(std::move(battle));
        return;
    }
    CommonUI::sharedCommonUI()->showBattleDlg(battle);
    // Whatever still waits there waits for a screen that is gone.
    battleQueue.clear();
}

bool GameLogic::processNextBattle() {
    if (battleQueue.empty()) return false;
    // Off the queue before it is shown, since showing it may bring events that change the queue.
    Battle battle = std::move(battleQueue.front());
    battleQueue.pop_front();
    CommonUI::sharedCommonUI()->showBattleDlg(battle);
    return true;
}

void GameLogic::forgetNextBattles() {
    battleQueue.clear();
}

void GameLogic::processWorldBoss() {
    Pair payload;
    payload.set("showBoss", int(model().isWorldBossAvailable()));
    EventManager::sharedEventManager()->fire(EventType_WorldBossProcess, payload);
    if (hasUIObject("WorldBossPanel"))
        EventManager::sharedEventManager()->fire(EventType_WorldBossData);
    else
        CommonUI::sharedCommonUI()->updateWorldBossPanel();
}

// The answer starts as false, so that a name nobody claims reads as closed and no earlier true
// survives.
bool GameLogic::hasUIObject(const std::string& name) {
    // Whoever has this name says so before the event returns.
    setTempQueryBoolData(name, false);
    Pair payload;
    payload.set("object", name);
    EventManager::sharedEventManager()->fire(EventType_QueryUIObject, payload);
    return getTempQueryBoolData(name);
}

bool GameLogic::getTempQueryBoolData(const std::string& name) {
    const auto answer = queryAnswers_.find(name);
    return answer != queryAnswers_.end() && answer->second;
}
