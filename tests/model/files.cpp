/*
 * Checks what the client keeps in files between runs, namely preferences, device id and consent,
 * by writing through GameLogic, changing or damaging the state and loading it again. Further tests
 * cover the choice of a server, tabs switched by script and the local version. The fixture gives
 * each test a GameFiles folder and a model set up by init; login picks the account and server
 * whose preferences are then loaded into the shared record.
 */
#include <gtest/gtest.h>

#include <map>
#include <vector>

#include "core/Account.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/ModelSlots.h"
#include "logic/records/System.h"
#include "script/ScriptHost.h"
#include "tests/model/GameFiles.h"

namespace {

int idsMade = 0;
// Each call gives another id, so a lost file shows as a changed id. The angle brackets and quotes
// have to be escaped to come through the XML file intact.
const Fill makeId(slots::getDeviceUUID, [] { return "<device \"" + std::to_string(++idsMade) + "\">"; });

struct model_files : testing::Test {
    // The members are built before this body runs, so the folder is in place when init is called.
    model_files() { model.init(); }
    void login(int uid, int sid) {
        model.getLoginVars().uid = uid;
        model.getLoginVars().sid = sid;
        rules.loadPreferences();
    }
    GameFiles folder;
    DataManager& model = *DataManager::sharedDataManager();
    GameLogic& rules = *GameLogic::sharedGameLogic();
    Preferences& kept = model.getPreferences();
};

}  // namespace

TEST_F(model_files, PreferencesBelongToOneAccountOnOneServer) {
    login(12, 3);
    rules.writePreferencesMusic(0);
    rules.writePreferencesLoginBonus(-5);
    rules.writePreferencesCopy(7, 1);
    rules.writePreferencesCopy(50, 1);

    login(12, 4);
    EXPECT_EQ(kept.isMusic, 1);
    EXPECT_EQ(kept.copy[7], 0);
    // Clears the flags in memory, so that the 1 expected for copy 7 has to come from the file.
    kept.copy.clear();
    login(12, 3);
    EXPECT_EQ(kept.isMusic, 0);
    EXPECT_EQ(kept.nextLoginBonusShow, -5);
    EXPECT_EQ(kept.copy[7], 1);
    EXPECT_EQ(kept.copy.count(50), 0u) << "only seven flags have a place in the file";

    // Before the login there is nobody to keep them for.
    login(12, 0);
    rules.writePreferencesPush(0);
    // Server 0 means no login: there is no file name, the write goes nowhere, and the next login
    // still finds push at 1.
    EXPECT_EQ(rules.getPreferenceFileName(), "");
    login(12, 3);
    EXPECT_EQ(kept.isPush, 1);
}

TEST_F(model_files, DamagedPreferencesGiveTheDefaultsAndAreReplaced) {
    for (const char* damaged : {"", "<root><preferences isMusic=\"0\"", "<root/>", "<root><preferences isMusic=''/>"}) {
        folder.write("preferences_12_3.xml", damaged);
        login(12, 3);
        // Both settings default to 1, hence the sum of 2.
        EXPECT_EQ(kept.isMusic + kept.isPush, 2) << damaged;
        // Writing must replace the damaged file as a whole, or the next login would give the
        // default 1 again.
        rules.writePreferencesPush(0);
        login(12, 3);
        EXPECT_EQ(kept.isPush, 0) << damaged;
    }
    folder.write("preferences_12_3.xml", "<root>\n  <preferences isMusic='0'/>\n</root>");
    login(12, 3);
    EXPECT_EQ(kept.isMusic, 0);
    EXPECT_EQ(kept.isPush, 1);
}

TEST_F(model_files, DeviceKeepsItsIdentityUntilTheFileIsLost) {
    const std::string id = rules.getUUID();
    EXPECT_EQ(rules.getUUID(), id);
    // The counter runs for the whole program, so 1 holds as long as no earlier test has asked for
    // an id.
    EXPECT_EQ(idsMade, 1);
    for (const char* damaged : {"<root><uuid uuid=\"abc", "<root><uuid uuid=''/></root>"}) {
        folder.write("uuid.xml", damaged);
        const std::string next = rules.getUUID();
        EXPECT_NE(next, id);
        EXPECT_EQ(rules.getUUID(), next);
    }
}

TEST_F(model_files, ConsentIsKeptForEveryAccount) {
    auto& policies = model.privacyPolicies();
    policies = {{5, {5, 1, 0}}, {9, {9, 1, 1}}};
    rules.writeAgreeementState();
    policies = {{2, {2, 1, 1}}, {5, {5, 0, 0}}};
    rules.loadPrivacyPolicyState();
    // Loading merges: account 2 stays from memory, 9 comes from the file, and for 5 the file's
    // values win over the 0, 0 in memory.
    ASSERT_EQ(policies.size(), 3u);
    EXPECT_EQ(policies[5].uatarget, 1);
    EXPECT_EQ(policies[5].patarget, 0);
    EXPECT_EQ(policies[9].patarget, 1);
}

TEST_F(model_files, LoginProposesTheAccountsServerElseTheNewest) {
    struct Case {
        std::vector<int> played, known;
        int last, proposed;
    };
    // In the first case 7 is not a known server, so 5 is taken. In the second nothing played is
    // known, so last is 0 and the highest id, 9, is proposed. A played 0 counts as no server even
    // if it is listed.
    for (const Case& c : {Case{{7, 5}, {5, 9}, 5, 5}, {{4}, {5, 9}, 0, 9}, {{}, {}, 0, 0}, {{0, 5}, {0, 5, 9}, 0, 9}}) {
        model.getAuthInfo().sid = c.played;
        model.getUpdateInfo().servers.clear();
        for (int id : c.known) model.getUpdateInfo().servers[id];
        EXPECT_EQ(rules.getLastServerId(), c.last);
        EXPECT_EQ(rules.getDefaultServerId(), c.proposed);
    }
}

TEST_F(model_files, OnlyAPlainNoOfTheScriptsHidesATab) {
    ScriptHost::get().start();
    // In Lua 0 is true and a missing key is nil, so "Odd" and "Unknown" stay visible; just the
    // plain false hides.
    ScriptHost::get().runText("UISwitch = { Hidden = false, Shown = true, Odd = 0 }");
    EXPECT_FALSE(rules.getIsShowTabByLua("Hidden"));
    for (const char* key : {"Shown", "Odd", "Unknown"}) EXPECT_TRUE(rules.getIsShowTabByLua(key)) << key;
}

TEST_F(model_files, ThePackagesOwnManifestIsNoUnpackedCopy) {
    const std::string package = files::getWritableDirectory();
    files::setPackageDirectory(package);
    files::write(package + "Resources/client.xml", "<client version='1.2.3'/>");
    files::setWritableDirectory("");
    // Starts as "?" so that the empty result proves the call has overwritten it.
    std::string version = "?";
    int res = 0;
    rules.getLocalVerAndRes(version, res);
    EXPECT_EQ(version, "");
}
