/*
 * Start-up, heartbeat and version checks of the client. Both ways of starting clear the loading
 * state, stop the music and reset the shared singletons through one helper before they enter their
 * scene. The version checks compare the package with the minimum from the update record, and with
 * the client.xml of the unpacked copy.
 */
#include "logic/GameLogic.h"

#include <filesystem>

#include <array>
#include <cstdlib>

#include "base/Log.h"
#include "base/Numbers.h"
#include "config/ConfigManager.h"
#include "core/Account.h"
#include "core/CommonUI.h"
#include "core/DataReportingLogic.h"
#include "core/Lang.h"
#include "core/MsgCenter.h"
#include "core/Network.h"
#include "core/XmlParser.h"
#include "files/Files.h"
#include "logic/DataManager.h"
#include "logic/ModelSlots.h"
#include "logic/NewbieLogic.h"

namespace {

constexpr float heartbeatInterval = 10;

// What a start has in common with the start of a whole download.
void resetClient() {
    Network::sharedNetwork()->init();
    model().init();
    tables().init();
    NewbieLogic::sharedNewbieLogic()->init();
    slots::initUpdate();
    MsgCenter::sharedMsgCenter()->init();
}

// Components that are missing, and those from a stray dot on, count as those of version 1.
std::array<int, 4> versionNumbers(std::string rest) {
    // The defaults stand for whatever is not read: "2.5" gives 2, 5, 0, 0 and an empty text 1, 0,
    // 0, 0.
    std::array<int, 4> numbers{1, 0, 0, 0};
    for (int& number : numbers) {
        const std::size_t dot = rest.find('.');
        if (rest.empty() || dot == 0 || dot + 1 == rest.size()) break;
        number = saturated(std::strtol(rest.c_str(), nullptr, 10));
        if (dot == std::string::npos) break;
        rest.erase(0, dot + 1);
    }
    return numbers;
}

}  // namespace

GameLogic* GameLogic::sharedGameLogic() {
    static auto* const logic = new GameLogic;
    return logic;
}

void GameLogic::start() {
    // The refresh is marked as due again, but loading counts as unfinished until setLoadingOK() is
    // called.
    refreshPower_ = true;
    loadingOk_ = false;
    slots::stopMusic();
    Lang::sharedLang()->init();
    resetClient();
    DataReportingLogic::sharedDataReportingLogic()->Initialize();
    slots::initRedPoints();
    CommonUI::sharedCommonUI()->enterScene(SceneType_Permission);
}

void GameLogic::startDownload() {
    refreshPower_ = true;
    loadingOk_ = false;
    slots::stopMusic();
    resetClient();
    CommonUI::sharedCommonUI()->enterScene(SceneType_Download);
}

void GameLogic::keepAlive(float dt) {
    // Time without a connection is not counted; what had gathered before stays.
    if (Network::sharedNetwork()->getConnectStatus() != Network::Connected) return;
    m_fKeepAlive += dt;
    if (m_fKeepAlive < heartbeatInterval) return;
    // Starts again from zero instead of subtracting the interval, so a frame of 35 seconds sends
    // one heartbeat, not three.
    m_fKeepAlive = 0;
    MsgCenter::sharedMsgCenter()->sendHeartMsg();
}

int GameLogic::compareVersions(const std::string& a, const std::string& b) {
    const auto left = versionNumbers(a), right = versionNumbers(b);
    // Arrays compare number by number, so "1.10" is above "1.9", and "1.2" equals "1.2.0".
    return left < right ? -1 : left > right;
}

bool GameLogic::isVersionExpired() {
    const std::string version = slots::getVersion();
    const std::string& required = model().getUpdateInfo().minimum;
    logLine("isVersionExpired: package %s required %s", version.c_str(), required.c_str());
    // An equal version is not expired. An empty minimum counts as 1.0.0.0.
    return compareVersions(version, required) < 0;
}

void GameLogic::getLocalVerAndRes(std::string& version, int& res) {
    // A relative name would be searched for, and found in the package.
    const auto path = std::filesystem::absolute(files::getWritableDirectory() + "Resources/client.xml");
    const XmlDocument copy = XMLParser::parserXmlFile(path);
    version = copy.root().text("version");
    res = version.empty() ? 0 : copy.root().integer("res");
}

bool GameLogic::checkClientPacket() {
    std::string version;
    int res = 0;
    getLocalVerAndRes(version, res);
    // Compared as text, unlike isVersionExpired(): "1.0" and "1.0.0" differ here. Without a copy
    // the version is empty, which differs from any package version that is set, so unpacking
    // starts.
    if (version == model().getClientInfo().version) return false;
    CommonUI::sharedCommonUI()->enterScene(SceneType_Packet);
    return true;
}

int GameLogic::getResHeight() {
    return model().getClientInfo().height;
}

int GameLogic::getSubChannelId() {
    return model().getClientInfo().id;
}
