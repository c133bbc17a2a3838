#pragma once
#include <deque>

#include "base/Log.h"
#include "core/Account.h"
#include "logic/DataManager.h"
#include "logic/NewbieLogic.h"
#include "logic/records/Fighter.h"
#include "logic/records/Player.h"
#include "tests/common/DialogTest.h"
#include "tests/core/Connection.h"

// A scene for panels, a player without anything, and a server that takes down what he sends.
class PanelTest : public DialogTest {
protected:
    PanelTest() {
        // Some panels lead to the home map; its own panels and requests would only be in the way.
        scenes::add(SceneType_Home, [](const Pair&) -> SceneBase* { return new PlainHome; });
        model.init();
        model.getUser() = User();
        model.getUser().guide1 = 1;  // no longer a newcomer
        model.getActs().clear();
        guide.init();
        setLevel(1);
    }
    void SetUp() override {
        connection.open();
        // Where an earlier test has used the platform's login, it greets each new connection.
        sent();
    }

    void setLevel(int level) {
        Fighter& character = model.getFighters()[1];
        character.id = 1;
        character.level = std::uint8_t(level);
        guide.calculateOpenId();
    }

    std::string sent() { return connection.sent(); }
    static std::string hex(const std::string& bytes) { return Connection::hex(bytes); }

    // A thumb that taps there five times a second, on a line that answers each request a quarter of a second later.
    // The ids of the requests that went out.
    std::vector<int> tapFast(Point place, int taps, const std::function<void(int id)>& answer) {
        constexpr int pause = 20, delay = 25;  // in frames of a hundredth of a second
        std::vector<int> ids;
        std::deque<std::pair<int, int>> underWay;
        for (int now = 0; now < pause * taps; ++now, frame(0.01f)) {
            if (now % pause == 0) quickTap(place);
            connection.network->update(0);
            for (const GameLink::Request& request : connection.server.poll(1)) {
                if (request.id == 0) continue;
                underWay.emplace_back(now + delay, request.id);
                ids.push_back(request.id);
            }
            for (; !underWay.empty() && underWay.front().first <= now; underWay.pop_front())
                answer(underWay.front().second);
        }
        return ids;
    }

    // The middle of what shows a picture, or far away.
    static Point at(const std::string& picture) {
        Node* node = find(picture);
        return node ? node->getWorldBox().centre() : Point(-1000, -1000);
    }
    static void fire(EventType type, std::initializer_list<std::pair<const char*, int>> values = {}) {
        Pair payload;
        for (auto [key, value] : values) payload.set(key, value);
        EventManager::sharedEventManager()->fire(type, payload);
    }

    DataManager& model = *DataManager::sharedDataManager();
    User& user = model.getUser();
    NewbieLogic& guide = *NewbieLogic::sharedNewbieLogic();
    Connection connection;

private:
    struct PlainHome : GameScene {
        PlainHome() : GameScene(SceneType_Home) {}
        void init() override {}
    };
};
