/*
 * Runs the client without a display for one test at a time. The constructor redirects floating
 * texts into a string, loads the configuration, resets shared records, shows an empty scene and
 * then listens to all events in EVENT_TYPES. After that receive() pushes a reply through the
 * dispatcher, onEventFired() notes what it sets off, and heard() and texts() hand out the notes
 * and clear them.
 */
#include "tests/messages/Bench.h"

#include "config/ConfigManager.h"
#include "core/CommonUI.h"
#include "core/MsgCenter.h"
#include "core/Openers.h"
#include "core/SceneBase.h"
#include "files/Files.h"
#include "logic/records/Clan.h"
#include "logic/records/Copy.h"
#include "logic/records/Player.h"
#include "logic/records/Practice.h"
#include "logic/records/Skill.h"
#include "scene/Stage.h"
#include "tools/Folders.h"

namespace {

struct EmptyScene : SceneBase {
    explicit EmptyScene(SceneType type) : SceneBase(type) {}
    void init() override {}
};

std::string shownTexts;

}  // namespace

Bench::Bench(SceneType scene) {
    // No node is made, the text is just kept; a line break goes between two texts, not before the
    // first.
    openers::textAction.fill([](Node*, openers::Text text, Colour, float, float, int) -> Node* {
        shownTexts += shownTexts.empty() ? "" : "\n";
        shownTexts += text;
        return nullptr;
    });
    files::setPackageDirectory(buildFolder() + "/package/");
    ConfigManager::sharedConfigManager()->init();
    model.init();
    // Outlives a restart.
    model.getUser() = User();
    model.getClanSelfInfo() = ClanSelfInfo();
    model.getPracticeInfos() = PracticeInfos();
    model.getCurrentCopyProgressInfo() = CurrentCopyProgressInfo();
    model.fuwenInfos().clear();

    auto* stage = new EmptyScene(scene);
    stage->autorelease();
    CommonUI::sharedCommonUI()->switchToScene(stage);
    // Drops texts left over from the start or an earlier test, since they are collected in a
    // variable that benches share.
    texts();
// Registering comes last, so the events of the start are not noted.
#define REGISTER(number, name, known) registerEvent(EventType_##name);
    EVENT_TYPES(REGISTER)
#undef REGISTER
}

Bench::~Bench() {
    Stage::get().showScene(nullptr);
    releasePool::drain();
}

void Bench::receive(const Reply& reply) {
    MsgCenter::sharedMsgCenter()->processPacketData(reply.id, reply.body.data(), int(reply.body.size()));
}

void Bench::onEventFired(EventType event, IPair* payload) {
    heard_ += (heard_.empty() ? "" : " ") + std::to_string(event);
    // Copied, so that a test can still read it after the event is over.
    payloads_[event] = *static_cast<Pair*>(payload);
}

std::string Bench::heard() {
    return std::exchange(heard_, "");
}

std::string Bench::texts() {
    // One appears every half second.
    for (int i = 0; i < 20; ++i) CommonUI::sharedCommonUI()->update(1);
    return std::exchange(shownTexts, "");
}
