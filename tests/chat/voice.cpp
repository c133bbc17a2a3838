/*
 * Records, uploads, fetches and plays voice clips against a local web server that the fixture
 * starts with. Holding the button records, releasing it uploads, and the key in the server's
 * answer becomes a chat line; a clip is fetched by its id when it is toggled. The manager reports
 * its progress as events, which the fixture collects and the tests compare or wait for. The
 * manager is shared by all tests, so the setup stops its playback and lets the pause pass.
 */
#include <filesystem>

#include "UI/chat/AudioChatManager.h"
#include "logic/records/Pack.h"
#include "tests/chat/ChatTest.h"
#include "tests/core/Web.h"

namespace {
// Needed after a recording that was uploaded; the tests begin again at once after one that was too
// short or cancelled.
constexpr float pauseBetweenRecordings = 5.1f;

// Holds the record button of a player with a charm for the camp's channel.
struct chat_voice : ChatTest {
    void SetUp() override {
        ChatTest::SetUp();
        model.getLoginVars().voice = 1;
        model.getLoginVars().voice_url = web.address + "/?uid=1";
        model.getItems()[142] = {142, 0, 1};
        web.server.on("put_chat_log", {R"({"errno":0,"result":5001})"});
        voice.stopPlaying();
        pass(pauseBetweenRecordings);
        chat = openChat();
        chooseTab(2);
        press("chat/voice.png");
        // Listening starts last, so that the events of the setup are not among those compared.
        web.listen({EventType_AudioChat});
    }
    void hold(float seconds) {
        // The place is stored because release() must work even when the dialog and its button are
        // gone.
        button = at("按住 说话");
        while (touches::isResting(button)) frame();
        touches::began(1, button);
        pass(seconds);
    }
    void release() { touches::ended(1, button); }

    // Until the service has answered.
    void settle() {
        // Refused clips give no state to wait for here, so a fixed number of rounds has to do.
        int rounds = 0;
        web.until([&] { return ++rounds > 200; });
    }
    std::string states() {
        std::string all;
        // Takes the events out, so the next call tells only what came after.
        for (const auto& [type, news] : std::exchange(web.events, {}))
            if (news.getString("state") != "sv") all += news.getString("state") + " ";
        return all;
    }
    bool awaitState(const std::string& state) {
        // Looks at the latest event alone and leaves it in place, so a test can still read its
        // other values. A new recording reports start, which keeps an equal state of the round
        // before from being taken for the new one.
        return web.until([&] { return !web.events.empty() && web.events.back().second.getString("state") == state; });
    }

    Web web;
    AudioChatManager& voice = *AudioChatManager::sharedAudioChatManager();
    ChatDlg* chat = nullptr;
    Point button;
};
}  // namespace

TEST_F(chat_voice, TheLineGoesWhereTheRecordingBeganAndCostsItsCharm) {
    hold(3.5f);
    release();
    chooseTab(4);
    ASSERT_TRUE(awaitState("got_key"));
    // The tab was changed before the answer came, yet the line keeps its first channel. 3.5
    // seconds are given as 3, and 8e00 is item 142, the charm.
    EXPECT_EQ(sent(), "32:010a00" + hex("|&0|5001|3") + " 195:8e0000000001000000000000 ");
    EXPECT_EQ(web.server.getRequests().at(0).body, "#!AMR recorded on a desktop");
}

TEST_F(chat_voice, ARecordingHasMoreThanTwoSecondsAndAtMostFifteen) {
    hold(1.9f);
    release();
    EXPECT_EQ(states(), "start too_short ");
    hold(15.2f);
    release();
    ASSERT_TRUE(awaitState("got_key"));
    EXPECT_EQ(web.events.back().second.getInt("time"), 15);
    // One request for two recordings: the short one was not uploaded.
    EXPECT_EQ(web.server.getRequests().size(), 1u);
}

TEST_F(chat_voice, ALostFingerOrButtonCancels) {
    hold(3);
    touches::cancelAll();
    EXPECT_EQ(states(), "start cancel ");
    EXPECT_FALSE(find("chat/mic.png"));
    hold(3);
    // Closing the dialog cancels by itself, and the late release adds no further state.
    chat->close();
    release();
    EXPECT_EQ(states(), "start cancel ");
}

TEST_F(chat_voice, AFailedUploadPostsNothing) {
    // A missing errno counts as a failure, and errno 0 without a result still gives no key to
    // post.
    for (auto [reply, state] : {std::pair("<html>", "json_error"),
                                {R"({"errno":1,"result":5})", "errno_not_0"},
                                {R"({"result":5})", "errno_not_0"},
                                {R"({"errno":0})", "no_key"}}) {
        web.server.on("put_chat_log", {reply});
        hold(2.5f);
        release();
        EXPECT_TRUE(awaitState(state)) << reply;
        pass(pauseBetweenRecordings);
    }
    EXPECT_EQ(sent().find("32:"), std::string::npos);
}

TEST_F(chat_voice, OnlyARealClipIsStored) {
    // Clip 4 has the right content but status 404, while 1 to 3 come with status 200 and the wrong
    // content. Both must be right.
    web.server.on("get_chat_log", [](const HttpServer::Request& request) -> HttpServer::Answer {
        const std::string id = request.fields.at("id");
        const std::map<std::string, std::string> refusals{
            {"1", ""}, {"2", R"({"errno":4})"}, {"3", "<html><body>WLAN</body></html>"}};
        const auto refusal = refusals.find(id);
        return {refusal == refusals.end() ? "#!AMR" : refusal->second, id == "4" ? 404 : 200};
    });
    for (int id : {-1, 0, 1, 2, 3, 4}) voice.toggle(id);
    // Six toggles make four requests, since -1 and 0 are not asked for. Their arrival at the
    // server does not yet mean that the client has handled the answers.
    ASSERT_TRUE(web.until([&] { return web.server.getRequests().size() == 4; }));
    settle();
    voice.toggle(5);
    ASSERT_TRUE(awaitState("fetch_record"));

    std::string stored;
    for (const auto& file : std::filesystem::directory_iterator(files::getWritableDirectory() + "AudioChat"))
        stored += file.path().filename().string();
    EXPECT_EQ(stored, "5.3gp");
    EXPECT_TRUE(voice.isPlaying());
    EXPECT_EQ(voice.getCurrentPlayingVoiceID(), 5);
}
