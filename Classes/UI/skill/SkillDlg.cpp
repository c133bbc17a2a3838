/*
 * Keeps the player's choices and shows one page at a time, built from them. Choices made on the
 * lists and pages arrive through the delegate methods, which store them and call refreshPage() at
 * once; an upgrade is sent to the server instead. News of a fighter only marks the page as dirty,
 * and a repeating tick rebuilds it once no touch is under way. News of runes goes straight to the
 * rune page, if that is the one on show.
 */
#include "UI/skill/SkillDlg.h"

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/PlayFrames.h"
#include "UI/common/script/LuaContainers.h"
#include "UI/skill/SkillAcupointPage.h"
#include "UI/skill/SkillCittaSwitchPage.h"
#include "UI/skill/SkillDetailPage.h"
#include "UI/skill/SkillFuWenPage.h"
#include "UI/skill/SkillRequests.h"
#include "UI/skill/SkillSummaryPage.h"
#include "base/Log.h"
#include "core/Account.h"
#include "core/Openers.h"
#include "input/Touches.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "scene/Motions.h"

static const Opens<&SkillDlg::create> entry(openers::skillDlg);

namespace {
constexpr float tickSeconds = 0.5f;
constexpr int ticksBetweenUpgrades = 4;
// The "field" and "flag" of a fighter's change.
constexpr int equippedArts = 44, learnedArts = 45, newLayer = 3;
}  // namespace

SkillDlg::SkillDlg(Node* parent, int tab)
    : Dialog(parent, Level::feature, /*sound*/ true, /*slidesIn*/ true), tab_(tab) {}

// --- Layout

void SkillDlg::init() {
    registerEvent(EventType_ChangeEquipment);
    registerEvent(EventType_SkillStrengthen);
    schedule("dirty", tickSeconds, [this](float) { checkPageDirty(); });

    const auto frame =
        DialogFrame::full(this, {.titlePicture = "common/title/skill.png", .closeButtonOnBackground = true});
    GuideSteps::create(this)->add({2309, 2409}, frame.closeButton);
    // With an empty party fighterId_ stays 0, and refreshPage() then shows no page. The id is set
    // before the fighter list is created, because the list takes it as an argument.
    if (!model().getFighters().empty()) fighterId_ = model().getFighters().begin()->first;
    FighterListPage::forgetPlace();
    FighterListPage::create(this, this, std::uint16_t(fighterId_));
    createTabs();
    refreshPage();
}

void SkillDlg::createTabs() {
    // The map is sorted by key, so the optional Runes (4) and Realm (5) come after the three fixed
    // tabs.
    std::map<int, std::string> titles{{Skills, "技能"}, {MindArts, "心法"}, {Acupoints, "经脉"}};
    if (model().getLoginVars().fuwen >= 1) titles[Runes] = "符文";
    if (GameLogic::sharedGameLogic()->getIsShowTabByLua("SkillExtentReached")) titles[Realm] = "境界";
    TabListPage::create(this, this, titles, tab_);
}

void SkillDlg::refreshPage() {
    // The page closed here may be the very one whose handler made the call, so the delegate
    // methods store their values first and refresh last.
    if (page_) page_->close();
    page_ = fighterId_ ? createPage() : nullptr;
}

Page* SkillDlg::createPage() {
    switch (tab_) {
        case Skills:
            return SkillSummaryPage::create(this, fighterId_);
        case MindArts:
            // selecting_ outlives a change of tab or fighter: coming back to the mind arts shows
            // the selection again until onBtnReturnClick() clears it.
            if (selecting_) return SkillCittaSwitchPage::create(this, this, fighterId_, cittaKind_, cittaId_);
            return SkillDetailPage::create(this, this, fighterId_);
        case Acupoints:
            return SkillAcupointPage::create(this, this, fighterId_, acupoint_);
        case Runes:
            return SkillFuWenPage::create(this, fighterId_);
        case Realm:
            return createRealmPage();
        default:
            return nullptr;
    }
}

Page* SkillDlg::createRealmPage() {
    LuaPage* page = LuaPage::create(this);
    page->setArgInt("fighterId", fighterId_);
    page->initByLua("SkillExtentReached.lua", "SkillExtentReached");
    return page;
}

// --- What the player chooses

void SkillDlg::calculateFighterNextAcupoint() {
    const Fighter* fighter = model().findFighter(fighterId_);
    if (!fighter) return;
    // A result beyond the last acupoint is no valid choice, so the earlier acupoint_ is kept.
    if (const int open = SkillRules::firstOpenAcupoint(*fighter); open <= SkillRules::acupoints) acupoint_ = open;
}

void SkillDlg::onFighterListPageFighterChanged(unsigned short fighterId) {
    fighterId_ = fighterId;
    // Passing the unchanged tab through the tab handler drops the former fighter's mind art and
    // picks the new one's acupoint before the page is built.
    onTabListPageChanged(tab_);
}

void SkillDlg::onTabListPageChanged(int key) {
    tab_ = key;
    cittaId_ = 0;
    calculateFighterNextAcupoint();
    refreshPage();
}

void SkillDlg::onBtnSkillAcupointClick(int acupoint) {
    acupoint_ = acupoint;
    refreshPage();
}

void SkillDlg::onBtnCittaSwitchClick(int kind, int cittaId) {
    selecting_ = true;
    cittaKind_ = kind;
    if (cittaId) cittaId_ = cittaId;
    refreshPage();
}

void SkillDlg::onBtnReturnClick() {
    selecting_ = false;
    refreshPage();
}

void SkillDlg::onBtnCittaChoose(int cittaId) {
    cittaId_ = cittaId;
    refreshPage();
}

void SkillDlg::onBtnCittaUpdateConfirm(int fighterId, int cittaId) {
    // Four ticks of 0.5 s give a pause of 1.5 to 2 s, since the first tick may follow at once.
    // Taps within it are dropped without a notice.
    if (ticksToNextUpgrade_ > 0) return;
    ticksToNextUpgrade_ = ticksBetweenUpgrades;
    skill::requestUpgrade(fighterId, cittaId);
}

// --- What the server answers

void SkillDlg::onEventFired(EventType type, IPair* payload) {
    if (type == EventType_ChangeEquipment) return onFighterChanged(*payload);
    if (auto* runes = pageAs<SkillFuWenPage>()) runes->onMsg(*payload);
}

void SkillDlg::onFighterChanged(const IPair& change) {
    // Under an open information window the page stays as it is, until the next change.
    if (GameLogic::sharedGameLogic()->hasUIObject("ItemInforView")) return;
    const int field = change.getInt("field");
    const bool raised = change.getInt("flag") == newLayer;
    // Field 45 with flag 3 selects the art and sets upgraded_; field 44 with flag 3 selects it
    // only; any other flag leaves the selection alone.
    if (raised && (field == equippedArts || field == learnedArts)) cittaId_ = change.getInt("cittaId");
    upgraded_ = raised && field == learnedArts;
    calculateFighterNextAcupoint();
    pageDirty_ = true;
}

void SkillDlg::checkPageDirty() {
    // Counted before the early returns below, so neither a held finger nor the Realm tab prolongs
    // the pause between upgrades.
    if (ticksToNextUpgrade_ > 0) --ticksToNextUpgrade_;
    // A page that is built anew under the finger swallows its press.
    if (touches::areUnderWay()) return;
    // The script's page looks after itself.
    if (!std::exchange(pageDirty_, false) || tab_ == Realm) return;
    // A motion starts on a later frame, so these two find the new page.
    if (pageAs<SkillAcupointPage>())
        runMotion(Sequence::create({Call::create({this, &SkillDlg::onAcuAnimationOne}), Delay::create(0.2f),
                                    Call::create({this, &SkillDlg::onAcuAnimationTwo})}));
    // Comes before refreshPage() because the sparkle takes its place from the page still on show.
    // It is a child of the dialog, so it outlives that page.
    if (upgraded_ && tab_ == MindArts) celebrateUpgrade();
    refreshPage();
}

void SkillDlg::celebrateUpgrade() {
    notice("升级成功");
    if (auto* page = pageAs<SkillDetailPage>())
        playSparkle(3, 15, page->getPosition() + page->getTouchPoint() + Point(-ui().getSize(2.5f), ui().getSize(10)));
    else  // its last frame stays, as the game always had it
        playSparkle(3, 15, {getContentSize().width * 0.235f, getContentSize().height * 0.72f}, /*removeAtEnd*/ false);
}

void SkillDlg::onAcuAnimationOne() {
    if (auto* page = pageAs<SkillAcupointPage>()) playSparkle(6, 8, page->getPosition() + page->getLastPoint());
}

void SkillDlg::onAcuAnimationTwo() {
    // This runs 0.2 s after the first sparkle. If the player has left the acupoints by then, the
    // cast yields null and nothing plays.
    if (auto* page = pageAs<SkillAcupointPage>()) playSparkle(7, 9, page->getPosition() + page->getLevelMarkPoint());
}

void SkillDlg::playSparkle(int sheet, int frames, Point place, bool removeAtEnd) {
    // The doubled percent sign survives the first formatting: sheet 3 gives "sparkle3_%04d.png", a
    // pattern still open for the frame number.
    Sprite* sparkle =
        playFrames({format("zzz/sparkle/sparkle%d.plist", sheet), format("sparkle%d_%%04d.png", sheet), frames},
                   {.removeAtEnd = removeAtEnd});
    addChild(sparkle, 100);
    sparkle->setPosition(place);
}
