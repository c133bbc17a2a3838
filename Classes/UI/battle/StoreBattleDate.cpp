/*
 * Keeps battle records in memory under their report ids and hands them out again, either to the
 * web service or to the parsers. Records come in through a model slot, get their id put in front
 * and stay in battles_. Both ways of playing cut the first four bytes off before they parse.
 */
#include "UI/battle/StoreBattleDate.h"

#include <fstream>
#include <iostream>

#include "base/Log.h"
#include "core/Account.h"
#include "core/CommonUI.h"
#include "core/HttpConnect.h"
#include "core/Network.h"
#include "core/Packet.h"
#include "core/Pair.h"
#include "core/SceneBase.h"
#include "logic/BattleDataParser.h"
#include "logic/DataManager.h"
#include "logic/ModelSlots.h"
#include "logic/records/Battle.h"

static const Fill addBattleData(slots::addBattleData, [](std::uint32_t reportId, std::string_view record) {
    StoreBattleDate::getInstance()->addBattleData(reportId, record);
});

// A battle is kept as its id and then the record, a megabyte at most.
constexpr std::size_t idSize = 4;
// The id counts towards the limit, so the longest record that is kept has 1048576 - 4 = 1048572
// bytes.
constexpr std::size_t mostBytes = 1 << 20;

StoreBattleDate* StoreBattleDate::getInstance() {
    // Never deleted, so it stays valid for callers that run while the program shuts down.
    static auto* const store = new StoreBattleDate;
    return store;
}

void StoreBattleDate::addBattleData(std::uint32_t reportId, std::string_view record) {
    if (record.size() > mostBytes - idSize) return logLine("battle %u is too long to be kept", reportId);
    Buffer data;
    data.push(reportId);
    write(reportId, data.data() + std::string(record));
}

void StoreBattleDate::write(std::uint32_t reportId, std::string data) {
    // A second record with the same id replaces the first.
    battles_[reportId] = std::move(data);
}

void StoreBattleDate::postData(std::uint32_t reportId) {
    const auto battle = battles_.find(reportId);
    if (battle == battles_.end()) return;
    Pair query, form, extra;
    query.set("a", "PostLastBattleData");
    query.set("uid", int(model().getAuthInfo().uid));
    query.set("sid", int(model().getLoginVars().sid));
    query.set("reportId", int(reportId));
    form.set("BattleData", battle->second);
    Network::sharedNetwork()->requestCommand(CommandType_PostLastBattleData, query, form, extra);
}

// ---- Playing battles again, during development

void StoreBattleDate::read(const std::string& data) {
    // substr throws when it starts behind the end, so shorter data has to be turned away first.
    // Exactly four bytes pass and give the parser an empty record.
    if (data.size() < idSize) return logLine("a stored battle of %d bytes is none", int(data.size()));
    Packet record(data.substr(idSize));
    Battle battle;
    if (!BattleDataParser::parseBattleData(&record, battle)) return logLine("a stored battle is cut short");
    battle.expGot = 0;  // it was gained when the battle was fought
    CommonUI::sharedCommonUI()->showBattleDlg(battle);
}

void StoreBattleDate::readFile(const std::string& path) {
    std::ifstream file(path, std::ios::binary);
    if (!file) {
        std::cerr << "无法打开文件: " << path << std::endl;
        return;
    }
    std::string data;
    // The last block is usually short: read then fails, but gcount still tells what came. A file
    // of 5000 bytes gives 4096, then 904, then nothing, which ends the loop.
    for (char block[4096]; file.read(block, sizeof block) || file.gcount();)
        data.append(block, std::size_t(file.gcount()));
    // Reaching the end sets the fail bit as well, so only the bad bit tells of a real error.
    if (file.bad()) {
        std::cerr << "读取文件失败: " << path << std::endl;
        return;
    }
    if (data.size() < idSize) return logLine("%s holds no battle", path.c_str());
    Packet body(data.substr(idSize));
    Pair event;
    parser_.parse(&body, &event);
}

void StoreBattleDate::test() {
    if (!battles_.empty()) read(battles_.begin()->second);
}
