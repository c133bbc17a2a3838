// Neither a full page nor a spiteful line makes the chat or the inbox lose a frame, and their memory stays level.
#include <malloc.h>

#include <algorithm>

#include "Benchmark.h"
#include "UI/chat/ChatDlg.h"
#include "UI/mail/MailDlg.h"
#include "app/Window.h"
#include "base/Log.h"
#include "devserver/messages/HostileLines.h"
#include "files/Files.h"
#include "logic/ChatMarkup.h"
#include "logic/DataManager.h"
#include "logic/records/Mail.h"
#include "scene/Scene.h"
#include "scene/Stage.h"
#include "time/FrameLoop.h"
#include "time/Scheduler.h"
#include "tools/Folders.h"

namespace {

constexpr double frame = 16;

Scene* openStage() {
    if (!Window::open({1136, 640})) return nullptr;
    files::setPackageDirectory(buildFolder() + "/package/");
    files::setResourceDirectory("Resources/640/");
    auto* scene = Scene::create();
    Stage::get().showScene(scene);
    return scene;
}

// Without drawing.
void pass(float seconds) {
    FrameLoop::get().getScheduler()->update(seconds);
    releasePool::drain();
}

// Unlike kilobytesLeftBy, which first runs as often as it then measures, it takes a shorter warm-up.
double growthInKilobytes(int warmUp, int runs, const std::function<void()>& run) {
    for (int i = 0; i < warmUp; ++i) run();
    const auto before = double(mallinfo2().uordblks);
    for (int i = 0; i < runs; ++i) run();
    return (double(mallinfo2().uordblks) - before) / 1024;
}

void fillPage(const std::string& text) {
    for (int i = 0; i < 16; ++i) model().addChatLine({.name = "道友", .msg = text});
}

const Benchmark chat("chat", [] {
    Scene* scene = openStage();
    if (!scene) return;
    const std::vector<std::string> hostile = devserver::hostileLines();
    const auto worst = [&](const std::function<double(const std::string&)>& time) {
        double most = 0;
        for (const std::string& text : hostile) most = std::max(most, time(text));
        return most;
    };
    const auto open = [scene] {
        ChatDlg::create(scene)->close();
        pass(0);
    };
    // The dialog looks for new lines every 0.2 seconds.
    const auto hear = [](const std::string& text) {
        model().addChatLine({.name = "道友", .msg = text});
        EventManager::sharedEventManager()->fire(EventType_Chat);
        pass(0.21f);
    };

    report("chat: reading the worst line",
           worst([](const std::string& text) { return medianTime(20, [&] { ChatMarkup::read(text); }); }), 2);
    // About as long as one can type, every second character a face.
    std::string full;
    for (int i = 0; i < 49; ++i) full += i % 2 ? "!07" : "道";
    fillPage(full);
    report("chat: opening on 16 full lines", medianTime(20, open), frame);
    report("chat: growth over 200 openings", growthInKilobytes(5, 200, open), 64, "KB");
    report("chat: opening on 16 of the worst lines", worst([&](const std::string& text) {
               fillPage(text);
               return medianTime(5, open);
           }),
           100);

    ChatDlg::create(scene);
    report("chat: taking in the worst line",
           worst([&](const std::string& text) { return medianTime(40, [&] { hear(text); }); }), frame);
    std::size_t next = 0;
    // In whole rounds, so that the history holds the same lines before and after. It is full long before the 60th.
    const int round = int(hostile.size());
    report("chat: growth over 10,000 hostile lines",
           growthInKilobytes(60 * round, 10'000 / round * round, [&] { hear(hostile[next++ % hostile.size()]); }), 256,
           "KB");
});

const Benchmark inbox("mail", [] {
    Scene* scene = openStage();
    if (!scene) return;
    MailDlg* dialog = MailDlg::create(scene);
    for (int id = 1; id <= 250; ++id) {
        model().getMails().push_back(id);
        model().getMailLists()[id] = {.sender = "道友", .title = format("第%d封信", id)};
        model().getMailContents()[id] = {};
    }
    const auto time = [](const std::function<void()>& act) { return medianTime(20, [&] { act(), pass(0); }); };
    report("mail: building the list of 250", time([dialog] { dialog->onCallBackReturnMailList(); }), frame);
    dialog->onCallBackSelectAll();
    report("mail: a tick in it", time([dialog] { dialog->onCallBackSelectMail(200); }), frame);
});

}  // namespace
