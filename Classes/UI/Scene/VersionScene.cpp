/*
 * Asks the web service for the current version as soon as the scene is built, then waits for the
 * matching event. A result of 0 leads through two checks, for an expired client and for a package
 * to unpack, and either one can end the path. Only then does the file update start and the welcome
 * scene take over. Any other result ends in a fatal dialog.
 */
#include "UI/Scene/StartupScene.h"
#include "UI/system/Notices.h"
#include "base/Log.h"
#include "core/Account.h"
#include "core/CommonUI.h"
#include "core/HttpConnect.h"
#include "core/Lang.h"
#include "core/Network.h"
#include "logic/GameLogic.h"
#include "platform/Client.h"
#include "platform/UpdateLogic.h"

// Asks the web service which version is current, and where this client has to go from here.
class VersionScene : public StartupScene {
public:
    // Registered here, before init() sends the request, so that the answer finds its listener.
    VersionScene() : StartupScene(SceneType_Version) { registerEvent(EventType_Version); }

    void init() override {
        buildLook({.text = getStatus(), .align = Align::Left, .width = 240, .fitsScreen = true});
        showDots(getStatus);

        Pair fields;
        fields.set("a", "version");
        fields.set("height", account().clientInfo.height);
        fields.set("lang", Client::getLang());
        addClientFields(fields,
                        {"platform_id", "channel_id", "version", "device", "via", "screen", "model", "package"});
        Network::sharedNetwork()->requestCommand(CommandType_Version, fields);
    }

    void onEventFired(EventType, IPair* payload) override {
        if (payload->getInt("result") == 0)
            start();
        else
            CommonUI::sharedCommonUI()->showFatalDlg(CommonUI::NoVersion, "");
    }

private:
    static std::string getStatus() { return Lang::sharedLang()->convertTaiwanWord("正在连接服务器"); }

    void start() {
        GameLogic& logic = *GameLogic::sharedGameLogic();
        if (logic.isVersionExpired()) {
            logLine("ClientExpiredDlg::create");
            ClientExpiredDlg::create(this);
            return;
        }
        // The files of a new package are unpacked first, and then the start-up begins anew.
        if (logic.checkClientPacket()) return;
        // WelcomeScene doesn't start the update, it only polls its progress twice a second, so the
        // update has to be set going here.
        UpdateLogic::sharedUpdateLogic()->start();
        CommonUI::sharedCommonUI()->enterScene(SceneType_Welcome);
    }
};
static const SceneEntry<VersionScene> entry(SceneType_Version);
