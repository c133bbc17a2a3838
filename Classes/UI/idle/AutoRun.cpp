#include "UI/idle/AutoRun.h"

#include "UI/common/dialogs/ChoiceDlg.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/idle/AutoFightPanel.h"
#include "UI/idle/CopyAutoFightPanel.h"
#include "UI/idle/FormationAutoFightPanel.h"
#include "UI/idle/IdleRequests.h"
#include "UI/idle/PayChoiceDlg.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/CopyConfig.h"
#include "config/FormMapConfig.h"
#include "core/CommonUI.h"
#include "core/SceneBase.h"
#include "logic/Bag.h"
#include "logic/DataManager.h"
#include "logic/records/Copy.h"
#include "logic/records/Idle.h"
#include "logic/records/Player.h"

namespace {
// Until the first report the record says that the run has begun where the player stands; its last report, the end of
// the run before, would close the window of a home scene that is built meanwhile.
void beginDungeon(int map) {
    const CurrentCopyInfo& place = model().getCurrentCopyInfo();
    model().getCopyAutoFightInfo() = {.copyID = std::uint8_t(map), .floorID = place.floorId, .npcID = place.npcId};
    // The page that sent the player here comes back after the run, not at once.
    if (Pair* page = model().getActPair(); page->getInt("result")) page->set("result", 2);
}

void beginFormation(int map) {
    model().getFormationAutoFightInfo() = {.fID = std::uint8_t(map)};
}

struct Kind {
    int (*map)();  // the one that the player is on
    int (*fullPrice)(int map);
    PayChoiceDlg* (*offerPayments)(Node* parent, int silver, int gold);
    void (*begin)(int map);
    void (*openWindow)(Node* scene, int mode);
};

// clang-format off
const Kind& kindOf(AutoRun run) {
    static constexpr Kind kinds[] = {
        {[] { return int(model().getCurrentCopyInfo().copyId); },
         [](int map) { return tables().getCopyConfig()->GetCopyInfoById(map).autocost; },
         CopyPayChoiceDlg::create,
         beginDungeon,
         [](Node* scene, int mode) { CopyAutoFightPanel::create(scene, mode); }},
        {[] { return int(model().getFormationInfo().formationID); },
         [](int map) { return tables().getFormMapConfig()->GetFormMapInfById(map).autocost; },
         FormationPayChoiceDlg::create,
         beginFormation,
         [](Node* scene, int mode) { FormationAutoFightPanel::create(scene, mode); }}};
    return kinds[int(run)];
}
// clang-format on

void begin(AutoRun run, int payment) {
    const Kind& kind = kindOf(run);
    const int map = kind.map();
    kind.begin(map);
    // The last one's window would come back beside the new one.
    model().getIsCopyHooking() = model().getIsFormationing() = false;
    CommonUI* ui = CommonUI::sharedCommonUI();
    ui->enterScene(SceneType_Home);
    kind.openWindow(ui->getCurrentScene(), AutoRunPanel::NewRun);
    idle::requestRun(run, map, payment);
}
}  // namespace

void startHook(Node* scene, const NpcObject& monster) {
    // Running, as far as a home scene built before the first report can tell.
    HookInfo& hook = model().getHookInfo();
    hook = {.npcId = monster.Id, .time = 1, .max = hook.max};
    idle::requestHook(monster.Id);
    AutoFightPanel::create(scene, monster);
}

void offerAutoRun(AutoRun run, Node* parent) {
    const Kind& kind = kindOf(run);
    const int silver = AutoRunRules::silverPrice(run, kind.fullPrice(kind.map()), model().getUser().vipLevel);
    if (silver)
        kind.offerPayments(parent, silver, AutoRunRules::runPrice);
    else
        startAutoRun(run);
}

void startAutoRun(AutoRun run, int payment) {
    using namespace AutoRunRules;
    const int slots = Bag::freeSlots();
    if (slots < slotsNeeded)
        ChoiceDlg::createForPrompt(format("您的背包空间不足, 无法进行自动战斗, 最少需要留出%d个空位", slotsNeeded));
    else if (slots < slotsAdvised)
        ask(format("您的背包空间不足, 可能会自动停止战斗, 推荐至少留出%d个空位, 确定继续吗?", slotsAdvised),
            [run, payment] { begin(run, payment); });
    else
        begin(run, payment);
}

void resumeAutoRun(Node* scene) {
    // The hook may have ended while the player was elsewhere.
    if (!model().getHookInfo().time) model().getIsHooking() = false;
    if (model().getIsHooking())
        AutoFightPanel::create(scene, NpcObject::fromMonster(model().getHookInfo().npcId));
    else if (model().getIsCopyHooking())
        CopyAutoFightPanel::create(scene, AutoRunPanel::GoesOn);
    else if (model().getIsFormationing())
        FormationAutoFightPanel::create(scene, AutoRunPanel::GoesOn);
}
