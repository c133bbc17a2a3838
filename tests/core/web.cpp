/*
 * Sends real requests to a local server and checks what it received, what the client stored and
 * which events it fired. Each test sets up a Web with its server and folder, states how a path is
 * to be answered, starts a request, and waits for the event or the condition that ends it. The
 * first tests concern requests and their order, the middle ones downloads to disk, and the last
 * ones how answers fill the account. Limits such as patience and mostOnDisk are shared settings,
 * so a test that changes one puts it back.
 */
#include <json/json.h>

#include <mutex>

#include "base/Log.h"
#include "core/DataReportingLogic.h"
#include "core/Digest.h"
#include "core/DownloadLogic.h"
#include "core/FileTransfers.h"
#include "tests/core/Web.h"

namespace {
// Bytes that look random but are the same on every run, so hashes and resumed parts can be
// compared. The unsigned state wraps, and each byte is taken from its bits 16 to 23: the first
// state is 1103527590, shifted 16838, of which the low byte 198 remains. A shorter noise is the
// beginning of a longer one.
std::string noise(int size) {
    std::string bytes;
    for (unsigned i = 0, state = 1; int(i) < size; ++i) bytes += char((state = state * 1103515245 + 12345) >> 16);
    return bytes;
}
}  // namespace

TEST(core_web, RequestsSayWhatTheServiceExpectsAndTheLogDoesNot) {
    static std::mutex mutex;
    static std::string log;
    // The reader captures nothing and uses the static variables above; the mutex guards the text
    // against lines logged from several threads.
    setLogReader([](const std::string& line) {
        const std::lock_guard lock(mutex);
        log += line + "\n";
    });
    Web web;
    slots::addClientFields.fill([](Pair& fields) { fields.set("version", "1.0"); });
    account().authInfo.uid = 7;
    // A space, a slash and a character outside ASCII each need encoding in the address.
    account().authInfo.token = "se cret/中";
    // Larger than a signed 32-bit number can hold, so a narrower type on the way would change it
    // in the query.
    account().authInfo.timestamp = 4000000000;
    web.server.on("/api", {"{}"});
    // Waits until exactly this many requests have arrived since the start and returns the newest,
    // so the numbers must rise by one with each request sent. A request too many upsets the counts
    // that follow.
    auto sent = [&](std::size_t count) {
        EXPECT_TRUE(web.until([&] { return web.server.getRequests().size() == count; }));
        return web.server.getRequests().back();
    };

    // However often the client restarted, each new level is reported once.
    auto* reporting = DataReportingLogic::sharedDataReportingLogic();
    reporting->Initialize();
    reporting->Initialize();
    EventManager::sharedEventManager()->fire(EventType_Levelup);
    const auto report = sent(1);
    EXPECT_EQ(report.method, "GET");
    EXPECT_EQ(report.query,
              "a=dataReporting&event=LevelUp&oid=&session_id=&sid=0&timestamp=4000000000&"
              "token=se+cret%2F%E4%B8%AD&uid=7&version=1.0");

    Pair get, post, extra;
    post.set("token", "secret");
    auto* network = Network::sharedNetwork();
    network->requestCommand(CommandType_Plain, get, post, extra);
    const auto form = sent(2);
    EXPECT_EQ(form.query, "");
    EXPECT_EQ(form.body, "token=secret");
    EXPECT_EQ(form.contentType, "application/x-www-form-urlencoded");
    // A body handed over as text is sent instead of the post fields, and the content type changes
    // with it.
    network->requestCommand(CommandType_Plain, get, post, extra, R"({"token":"secret"})");
    const auto json = sent(3);
    EXPECT_EQ(json.body, R"({"token":"secret"})");
    EXPECT_EQ(json.contentType, "application/json;charset=UTF-8");

    bool answered = false;
    const std::string clip = noise(100000);
    network->requestUrl(Web::address + "/api?token=secret", clip,
                        [&](bool done, const std::string& answer) { answered = done && answer == "{}"; });
    EXPECT_EQ(sent(4).body, clip);
    EXPECT_TRUE(web.until([&] { return answered; }));
    // Addresses of local files are not fetched: done comes back false and turns answered, true
    // until now, to false.
    network->requestUrl("file:///etc/hostname", "", [&](bool done, const std::string&) { answered = done; });
    EXPECT_TRUE(web.until([&] { return !answered; }));

    // Detached before the log is searched, so that no new line is added meanwhile.
    setLogReader(nullptr);
    // Shows that the requests were logged at all; without this the next check would also pass on
    // an empty log.
    EXPECT_NE(log.find("dataReporting"), std::string::npos);
    // The shorter word matches both tokens, "secret" as well as "se cret", and also the encoded
    // "se+cret".
    EXPECT_EQ(log.find("cret"), std::string::npos) << log;
}

TEST(core_web, AnswersCompleteOnePerFrameInTheOrderOfTheirRequests) {
    struct Ask : CommandConnect {
        Ask(std::string* order, char name) : order(order), name(name) { setEntireURL((Web::address + "/api").c_str()); }
        void process() override { *order += name; }
        std::string* order;
        char name;
    };
    Web web;
    web.server.on("/api", {"{}"});
    std::string order;
    auto* first = new Ask(&order, '1');
    auto* second = new Ask(&order, '2');
    auto* network = Network::sharedNetwork();
    network->execute(first);
    network->execute(second);
    // Waits up to about five seconds for both answers without calling update. Only when both are
    // ready can the next lines show that one update completes just one of them, and the earlier
    // request first.
    for (int i = 0;
         i < 5000 && (first->getStatus() == HttpConnect::Pending || second->getStatus() == HttpConnect::Pending); ++i)
        usleep(1000);
    network->update(0);
    EXPECT_EQ(order, "1");
    network->update(0);
    EXPECT_EQ(order, "12");
}

TEST(core_web, LargeFilesResumeAndHoldNothingWrong) {
    Web web;
    web.listen({EventType_DataFinish});
    const std::string package = noise(3 << 20), hash = Md5Util::getDataHash(package);
    const std::string file = web.folder.path + "install.zip";
    const int size = int(package.size());
    // Such a size has to be listed.
    const std::int64_t usual = HttpConnect::mostOnDisk.exchange(size / 2);
    auto fetch = [&](const std::string& expected) {
        Network::sharedNetwork()->requestData(file, Web::address + "/install.zip", size, expected);
        return web.next().getInt("result");
    };

    web.server.on("/install.zip", {"<html>sorry</html>", 404});
    EXPECT_EQ(fetch(hash), 1);
    // The page that came with the 404 must not be stored as the beginning of the package.
    EXPECT_EQ(getFileLength(file), 0);
    // The answer breaks off after 1 << 20 bytes. These stay on disk, and the next attempt
    // continues from there.
    web.server.on("/install.zip", {package, 200, "", 1 << 20});
    EXPECT_EQ(fetch(hash), 1);
    EXPECT_EQ(getFileLength(file), 1 << 20);
    // Moved meanwhile
    web.server.on("/install.zip", {"", 302, "/moved.zip"});
    web.server.on("/moved.zip", {package});
    EXPECT_EQ(fetch(hash), 0);
    // The range is also sent to the address the redirect leads to, and it starts at the 1048576
    // bytes already present.
    EXPECT_EQ(web.server.getRequests().back().range, "bytes=1048576-");
    EXPECT_EQ(Md5Util::getFileHash(file), hash);

    const std::size_t asked = web.server.getRequests().size();
    // The complete file matches the hash, so success is reported without asking the server.
    EXPECT_EQ(fetch(hash), 0);
    EXPECT_EQ(web.server.getRequests().size(), asked);
    // A newer package in place of the old one, and then one that is not what was promised
    web.server.on("/install.zip", {std::string(size, 'x')});
    // The size is the same and only the hash differs, so the hash decides that the old file is not
    // the wanted one.
    EXPECT_EQ(fetch(Md5Util::getDataHash(std::string(size, 'x'))), 0);
    EXPECT_EQ(fetch(hash), 1);
    // A full download with the wrong hash is deleted; otherwise the next attempt would build on
    // it.
    EXPECT_FALSE(isFileExist(file));

    // Without its size in the list it is too large.
    Network::sharedNetwork()->requestData(file, Web::address + "/install.zip", 0, "");
    EXPECT_EQ(web.next().getInt("result"), 1);
    EXPECT_FALSE(isFileExist(file));
    HttpConnect::mostOnDisk = usual;

    // What is there already counts from the first moment.
    ASSERT_TRUE(files::write(file, "half"));
    web.listen({EventType_DataProgress});
    // Four of eight bytes are on disk, and the first update already reports them.
    DataConnect(file, "", 8, "").update(1);
    EXPECT_EQ(web.events.back().second.getInt("cur"), 4);
}

TEST(core_web, ALineThatFallsSilentIsGivenUpAndASlowOneIsNot) {
    Web web;
    web.listen({EventType_File, EventType_DataFinish});
    // One second instead of the usual thirty keeps the test short. It is put back at the end.
    HttpConnect::patience = 1;
    const std::string package = noise(20000), file = web.folder.path + "install.zip";
    const auto fetch = [&](HttpServer::Answer answer) {
        web.server.on("/install.zip", answer);
        Network::sharedNetwork()->requestData(file, Web::address + "/install.zip", int(package.size()),
                                              Md5Util::getDataHash(package));
        return web.next().getInt("result");
    };
    // One byte arrives and then nothing more, while the line stays open. The attempt fails, but
    // the byte is kept for resuming.
    EXPECT_EQ(fetch({.body = package, .breakOff = 1, .silent = true}), 1);
    EXPECT_EQ(getFileLength(file), 1);
    // Bytes that keep coming, however slowly, do not exhaust the patience.
    EXPECT_EQ(fetch({.body = package, .slow = 3000}), 0);

    // Nothing at all, not even the beginning of an answer.
    web.server.on("/files/", [](const HttpServer::Request&) -> HttpServer::Answer {
        // Four seconds exceed the patience of one, so the client gives up before the answer
        // starts.
        sleep(4);
        return {"late"};
    });
    Network::sharedNetwork()->requestFile("a.txt", "", "");
    EXPECT_EQ(web.next().getInt("result"), 1);
    HttpConnect::patience = 30;
}

TEST(core_web, ResourceFilesLandWholeOrNotAtAll) {
    Web web;
    web.listen({EventType_File});
    const std::string table = "<table>" + std::string(5000, ' ') + "</table>", packed = gzip(table);
    // The hash is that of the unpacked table, although the server sends it packed.
    const std::string hash = Md5Util::getDataHash(table), root = files::getWritableDirectory();
    const std::string picture = "\xff\xd8\xff\xe0 a picture", loginPage = "\n<!DOCTYPE HTML><title>WLAN</title>";
    // A file named plain stands where the case plain/f.jpg would need a folder.
    ASSERT_TRUE(files::write(root + "plain", "a file"));

    // An empty expected text means that the download has to fail and leave no file.
    struct Case {
        std::string name, body, hash, expected;
    };
    // Packed data is unpacked for a.xml but stored as it came for d.tex. Refused are a cut stream,
    // a wrong hash, a path outside the folder, and a web page in place of a resource, even after a
    // line break; the table in 3.png is no such page and passes. Scripts need a hash: scripts/h
    // and i.lua have none and fail, while scripts/j.lua is accepted with the right one.
    for (const Case& each : std::vector<Case>{{"a.xml", packed, hash, table},
                                              {"b.xml", table, "", table},
                                              {"c.xml", packed.substr(0, packed.size() - 9), "", ""},
                                              {"d.tex", packed, "", packed},
                                              {"e.jpg", table, "0123", ""},
                                              {"plain/f.jpg", picture, "", ""},
                                              {"../g.jpg", picture, "", ""},
                                              {"scene/1.jpg", picture, "", picture},
                                              {"scene/2.jpg", loginPage, "", ""},
                                              {"scene/3.png", table, "", table},
                                              {"zzz/4.plist", loginPage, "", ""},
                                              {"scripts/h", table, "", ""},
                                              {"i.lua", table, "", ""},
                                              {"scripts/j.lua", table, hash, table}}) {
        web.server.on("/files/", {each.body});
        Network::sharedNetwork()->requestFile(each.name, root + each.name, each.hash);
        const Pair result = web.next();
        EXPECT_EQ(result.getString("filename"), each.name);
        EXPECT_EQ(result.getInt("result"), each.expected.empty() ? 1 : 0) << each.name;
        if (result.getInt("result") == 0) {
            // The length counts the bytes as stored, after unpacking.
            EXPECT_EQ(result.getInt("length"), int(each.expected.size())) << each.name;
        }
        // The hash of a missing file is empty, so one comparison covers both the right content and
        // the absence of a file.
        EXPECT_EQ(Md5Util::getFileHash(root + each.name),
                  each.expected.empty() ? "" : Md5Util::getDataHash(each.expected))
            << each.name;
    }
}

TEST(core_web, MissingFilesAreFetchedUntilTheyAreThere) {
    static int restarts = 0;
    slots::startGame.fill([] { ++restarts; });
    slots::writeLocalVer.fill([](int) {});
    // Four bytes, just the size listed for the files below.
    const std::string picture = "GIF8";
    Web web;
    web.listen({EventType_File});
    account().clientInfo.files = {{"scene/1.jpg", {1, "", 1}},
                                  {"scene/2.jpg", {4, "", 2}},
                                  {"scripts/a.lua", {4, Md5Util::getDataHash(picture), 2}},
                                  {"../../x", {4, "", 2}}};
    auto* logic = DownloadLogic::sharedDownloadLogic();
    logic->verify(1);
    // 8 is 4 + 4 for scene/2.jpg and scripts/a.lua. The entry leading out of the folder is not
    // counted, nor is scene/1.jpg.
    EXPECT_EQ(logic->getMaxLength(), 8);
    EXPECT_TRUE(logic->getIsCityNeedToLoad(2));
    EXPECT_FALSE(logic->getIsCityNeedToLoad(1));

    logic->start();
    // The server has no answer for the files yet, so the first attempt fails. The download goes on
    // by itself once the answer is set.
    EXPECT_EQ(web.next().getInt("result"), 1);
    web.server.on("/files/", {picture});
    EXPECT_TRUE(web.until([] { return restarts == 1; }));
    // One failure and two files: nothing is fetched twice, and the restart comes only after both
    // are there.
    EXPECT_EQ(web.events.size(), 3u);
    EXPECT_TRUE(isFileExist(files::getWritableDirectory() + "Resources/640/scripts/a.lua"));
    EXPECT_FALSE(logic->getIsCityNeedToLoad(2));

    // On demand, once each
    for (const char* name : {"item/1.jpg", "item/1.jpg", "../../x"}) logic->downloadFile(name);
    for (int i = 0; i < 8; ++i) logic->update(0.3f);
    // Three events from before and two new ones: the repeated item/1.jpg is asked for once.
    EXPECT_TRUE(web.until([&] { return web.events.size() == 5; }));
    // The comparison yields 1, a failure, for the path leading out of the folder and 0 for the
    // item.
    for (std::size_t i : {3, 4})
        EXPECT_EQ(web.events[i].second.getInt("result"), web.events[i].second.getString("filename") == "../../x");
}

TEST(core_web, VersionAnswersListTheOpenServers) {
    Web web;
    web.listen({EventType_Version});
    const std::string client = R"(<client version="2.0" minimum="1" cdnroot="http://files/" pack640="x"/>)";
    const std::string install = R"(<install><p height="480" size="1"/><p height="640" size="9" hash="ab"/></install>)";
    const std::string servers =
        R"(<server><s sid="5" open="1"/><s sid="5" open="3" name="b"/><s sid="5" open="2"/><s sid="2" open="2"/></server>)";
    const std::string list =
        R"(<files><f name="a" hash_640="cd" size_640="3"/><f name="b" hash_480="1" size_480="3"/></files>)";
    EXPECT_EQ(web.answer(CommandType_Version, "<x>" + client + install + servers + list + "</x>").getInt("result"), 0);
    const UpdateInfo& info = account().updateInfo;
    // Server 5 occurs three times but is listed once, in the order of first appearance, and keeps
    // the name from its second line.
    EXPECT_EQ(info.sids, (std::vector<int>{5, 2}));
    EXPECT_EQ(info.servers.at(5).name, "b");
    // File b has only a hash and size for 480, so it is left out; likewise the install package is
    // the one for 640.
    EXPECT_EQ(info.files.size(), 1u);
    EXPECT_EQ(info.files.at("a").size, 3);
    EXPECT_EQ(info.install.size, 9);

    for (const std::string& incomplete : {client + install, client + servers, install + servers})
        EXPECT_EQ(web.answer(CommandType_Version, "<x>" + incomplete + "</x>").getInt("result"), 1);
    // An answer with parts missing fails without touching the servers known so far, whereas text
    // that is no complete XML, as below, empties them.
    EXPECT_EQ(info.servers.size(), 2u);
    EXPECT_EQ(web.answer(CommandType_Version, "<x>").getInt("result"), 1);
    EXPECT_TRUE(info.servers.empty());
}

TEST(core_web, TheAccountHoldsWhatTheServiceSays) {
    Web web;
    web.listen({EventType_Auth, EventType_Vars, EventType_ActResult, EventType_ActRed, EventType_ClanMemo});
    const AuthInfo& auth = account().authInfo;
    auto login = [&](const std::string& result) {
        return web.answer(CommandType_Auth, R"({"errno":0,"result":)" + result + "}").getInt("ret");
    };
    // A uid given as text is refused. In the next answer the number 5 is accepted as oid and kept
    // as text.
    EXPECT_EQ(login(R"({"uid":"7","oid":5,"token":"t","timestamp":3,"sid":[4,2],"nickname":"N","news":{"popup":1}})"),
              1);
    EXPECT_EQ(login(R"({"uid":7,"oid":5,"token":"t","timestamp":3,"sid":[4,2],"nickname":"N","news":{"popup":1}})"), 0);
    EXPECT_EQ(auth.oid, "5");
    EXPECT_EQ(auth.via, "via");
    EXPECT_EQ(auth.sid, (std::vector<int>{4, 2}));
    EXPECT_TRUE(auth.news.popup);
    EXPECT_EQ(login(R"({"uid":0,"oid":"6","token":"u","timestamp":3})"), 1);
    // A refused login clears the uid but leaves the earlier token in place.
    EXPECT_EQ(auth.uid, 0);
    EXPECT_EQ(auth.token, "t");
    EXPECT_EQ(web.answer(CommandType_Auth, R"({"errno":7})").getInt("ret"), 7);

    const LoginVars& vars = account().loginVars;
    web.answer(CommandType_Login, R"({"errno":0,"result":{"uid":7,"server_status":1,"abyss":{"disable":1},
        "arena":{"disable":1},"land":{"high":3},"act_home":[{"file":"f","subid":9}],"act_list":[{"id":3,"data":[1]}],
        "promotion":[[70000,5]],"vip":{"type":2,"level":4,"usegamevip":1},"pay":{"item_config":{"a":1}}}})");
    EXPECT_EQ(vars.uid, 7);
    EXPECT_EQ(vars.land.high, 3);
    EXPECT_EQ(vars.land.low, 0);
    // The entries of act_home are numbered from 1.
    EXPECT_EQ(vars.act_home.at(1).subid, 9);
    // The key is kept in 16 bits: 70000 - 65536 = 4464.
    EXPECT_EQ(vars.promotion.at(4464), 5);
    EXPECT_EQ(vars.vip.level, 4);

    for (auto [api, result] : {std::pair("wheel", 0), std::pair("other", 1)}) {
        Pair extra;
        extra.set("api", api);
        const Pair heard = web.answer(CommandType_Act, R"({"errno":0,"result":{"spins":2}})", extra);
        EXPECT_EQ(heard.getInt("result"), result);
        // The name travels with the request and comes back in the event, so a listener can tell
        // which call was answered, even when it failed.
        EXPECT_EQ(heard.getString("api"), api);
    }
    EXPECT_EQ(vars.acts.at(0).data["spins"], 2);

    web.answer(CommandType_Login, R"({"errno":7})");
    // A failed login puts the variables back to their defaults: land.high is 20 again and not the
    // 3 from the last good answer.
    EXPECT_EQ(vars.uid, 0);
    EXPECT_EQ(vars.server_status, 2);
    EXPECT_EQ(vars.land.high, 20);
    EXPECT_EQ(vars.arena, 0);
    EXPECT_EQ(vars.abyss, 1);

    EXPECT_EQ(web.answer(CommandType_ActRed, R"({"errno":0,"result":[{"id":1,"status":1},{"id":1,"status":2},5]})")
                  .getInt("result"),
              0);
    // For a repeated id the last status counts, and the bare 5 in the list is skipped without
    // failing the answer.
    EXPECT_EQ(account().activityRed.at(1), 2u);
    web.answer(CommandType_ClanMemo, R"({"errno":0,"result":{"id":4,"list":[{"id":1,"n":"A","t":"now","m":"hi"}]}})");
    EXPECT_EQ(account().clanMemoInfoes.at(0).msgInfo, "hi");
    web.answer(CommandType_ClanMemo, "");
    // An empty answer leaves the memos as they were.
    EXPECT_EQ(account().clanMemoAllID, 4);
}
