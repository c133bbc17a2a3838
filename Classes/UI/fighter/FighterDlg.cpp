/*
 * Runs the fighter dialog, where a list chooses the fighter, a strip of tabs chooses the aspect,
 * and createPage makes one page out of both. What the player chooses rebuilds the page at once.
 * Several of the server's answers only set pageDirty_, which a timer looks at every 0.2 seconds.
 * The selection, the soul's subpage and the choice between pills and attributes live in the
 * dialog, not in the pages, so they survive a rebuild.
 */
#include "UI/fighter/FighterDlg.h"

#include "UI/common/base/SoundLogic.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/PlayFrames.h"
#include "UI/fighter/FighterAttributePage.h"
#include "UI/fighter/FighterEquipmentPage.h"
#include "UI/fighter/FighterHunHaiPage.h"
#include "UI/fighter/FighterInheritPage.h"
#include "UI/fighter/FighterPillsPage.h"
#include "UI/fighter/FighterPotentialPage.h"
#include "UI/fighter/FighterRequests.h"
#include "UI/fighter/FighterTalentPage.h"
#include "UI/fighter/SoulChoosePage.h"
#include "UI/fighter/SoulEnhancePage.h"
#include "UI/fighter/SoulInforPage.h"
#include "UI/fighter/SoulSkillPage.h"
#include "base/Log.h"
#include "core/Account.h"
#include "core/Openers.h"
#include "logic/DataManager.h"
#include "logic/rules/FighterRules.h"
#include "logic/rules/ShopRules.h"

static const Opens<&FighterDlg::create> entry(openers::fighterDlg);

namespace {

constexpr int usualPriority = Level::feature.priority;

// 0 stands for nobody, when the player has no fighters.
int firstFighter() {
    return model().getFighters().empty() ? 0 : model().getFighters().begin()->first;
}

// Results 11 to 16 share one text. A result that is in neither the map nor that range, such as 7,
// is passed over in silence.
void tellInheritance(int result) {
    static const std::map<int, std::string> texts{{0, "换功成功"},
                                                  {1, "将领不存在"},
                                                  {2, "将领不能为主将"},
                                                  {3, format("将领不能小于%d级", FighterRules::inheritLevel)},
                                                  {4, "继承散仙等级不能超过主将等级"},
                                                  {5, "潜力或资质降低,请留出一个背包格子接收可能卸下的被动法宝"},
                                                  {6, "散仙都必须开启元神"},
                                                  {10, "传功需要的仙石不足"}};
    if (texts.contains(result)) notice(texts.at(result));
    if (result >= 11 && result <= 16) notice("请将装备卸载才能进行换功");
}

}  // namespace

// The z is that of a feature in every case, and only the priority is the caller's. A fighter of 0
// leaves the choice to initFighters.
FighterDlg::FighterDlg(Node* parent, int priority, int tab, int fighterId, bool bagFromEnd)
    : Dialog(parent, Level{.z = Level::feature.z, .priority = priority}),
      tab_(tab),
      fighterId_(fighterId),
      bagFromEnd_(bagFromEnd) {}

FighterDlg* FighterDlg::create(Node* parent, int tab, bool equipmentFlag) {
    // Of the three ways to open the dialog, this one alone turns slidesIn on.
    FighterDlg* dialog = createWithFighterId(parent, tab, 0, equipmentFlag);
    dialog->slidesIn = true;
    return dialog;
}

FighterDlg* FighterDlg::createWithFighterId(Node* parent, int tab, int fighterId, bool equipmentFlag) {
    auto* dialog = autoreleased(new FighterDlg(parent, usualPriority, tab, fighterId, equipmentFlag));
    dialog->init();
    return dialog;
}

FighterDlg* FighterDlg::createForExpedition(Node* parent, int priority, int tab) {
    auto* dialog = autoreleased(new FighterDlg(parent, priority, tab, 0, /*bagFromEnd*/ false));
    dialog->init();
    return dialog;
}

// --- Layout

void FighterDlg::init() {
    // Each of these types has its case in onEventFired. A new one must be added in both places,
    // since the default there drops it without a word.
    for (EventType type :
         {EventType_FighterInfo, EventType_PlayerRename, EventType_ChangeEquipment, EventType_PackInfoChange,
          EventType_Potencial, EventType_Fighter_Dismiss, EventType_StoreBuy, EventType_EquipSound,
          EventType_FighterInherit, EventType_SoulSystem_Infor, EventType_SoulSystem_Open, EventType_SoulSystem_Levelup,
          EventType_SoulSystem_Enhance, EventType_SoulSystem_Skill_Equip, EventType_SoulSystem_Skill_Update})
        registerEvent(type);
    // The list's place and the talent lock are kept by the page classes and not by this dialog, so
    // they are cleared before the first page is built.
    FighterListPage::forgetPlace();
    FighterTalentPage::resetLastLock();

    const auto frame =
        DialogFrame::full(this, {.titlePicture = "common/title/fighter.png", .closeButtonOnBackground = true});
    GuideSteps::create(this)->add({504, 1004, 2604, 3004, 3112, 3414, 3816}, frame.closeButton);
    // The order matters: the list settles fighterId_, the tabs need it to decide about the soul
    // and may correct tab_, and the page depends on both.
    initFighters();
    refreshTab();
    refreshPage();
    schedule("dirty", 0.2f, [this](float) { checkPageDirty(); });
}

void FighterDlg::initFighters() {
    if (list_) list_->close();
    // Must come before the list is made, which receives the id as its selection. The id is
    // narrowed to 16 bits there, so it has to fit.
    if (!fighterId_) fighterId_ = firstFighter();
    list_ = FighterListPage::create(this, this, std::uint16_t(fighterId_));
}

void FighterDlg::refreshTab() {
    std::map<int, std::string> titles{
        {Equipment, "装备"}, {Attributes, "属性"}, {Talents, "天赋"}, {Washing, "洗练"}, {HunHai, "魂海"}};
    if (model().getLoginVars().huangong == 1) titles[Inherit] = "换功";
    // The soul has a tab only from soulLevel on. If it was open and the new fighter is below that
    // level, the equipment takes over, since the strip would otherwise be told to mark a tab that
    // it lacks.
    if (const Fighter* fighter = model().findFighter(fighterId_)) {
        if (fighter->level >= FighterRules::soulLevel)
            titles[Soul] = "元神";
        else if (tab_ == Soul)
            tab_ = Equipment;
    }
    // The skill and enhancement pages belong to the fighter shown before, so a new strip starts
    // again from the soul's main page.
    soulPage_ = SoulPage::Infor;
    if (strip_) strip_->close();
    strip_ = TabListPage::create(this, this, titles, tab_);
}

void FighterDlg::refreshPage() {
    // Cleared before the page is built, so that a change reported during the building raises it
    // again and is not lost.
    pageDirty_ = false;
    if (page_) page_->close();
    // The inheritance page needs the whole width.
    if (tab_ == Inherit && list_) std::exchange(list_, nullptr)->close();
    // Any other tab brings the list back, with the fighter who was selected before the inheritance
    // page took its place.
    if (tab_ != Inherit && !list_) initFighters();
    page_ = createPage();
    // The sound event only sets the flag, and the next rebuild plays the sound. Reading it clears
    // it, so later rebuilds stay quiet.
    if (std::exchange(equipSound_, false)) SoundLogic::sharedSoundLogic()->playEffect("equip");
}

Page* FighterDlg::createPage() {
    switch (tab_) {
        case Equipment:
            return FighterEquipmentPage::create(this, fighterId_, bagFromEnd_);
        case Attributes:
            // The flag is not reset by a change of tab, so a player who left from the pills finds
            // them again when he returns.
            if (showsPills_) return FighterPillsPage::create(this, this, fighterId_);
            return FighterAttributePage::create(this, this, fighterId_);
        case Talents:
            return FighterTalentPage::create(this, fighterId_);
        case Washing:
            return FighterPotentialPage::create(this, fighterId_);
        case HunHai:
            return FighterHunHaiPage::create(this, fighterId_);
        case Soul:
            return createSoulPage();
        case Inherit:
            return FighterInheritPage::create(this);
        // No page is a valid outcome, and refreshPage tests page_ before closing it.
        default:
            return nullptr;
    }
}

Page* FighterDlg::createSoulPage() {
    const auto found = model().getSoulInforMap().find(std::uint16_t(fighterId_));
    // Without a record of the soul the page stays empty. The soul's message marks the page dirty,
    // and the timer then tries again.
    if (found == model().getSoulInforMap().end()) return nullptr;
    const SoulInfor& soul = found->second;
    // A soul without a class gets the page for choosing one, whatever soulPage_ says.
    if (!soul._class) return SoulChoosePage::create(this, fighterId_);
    if (soulPage_ == SoulPage::Skill) return SoulSkillPage::create(this, fighterId_, soulSkillRow_, this);
    if (soulPage_ == SoulPage::Enhance) return SoulEnhancePage::create(this, fighterId_, soul, this);
    return SoulInforPage::create(this, fighterId_, soul, this);
}

// One action may report both changed equipment and a changed bag. Both only raise the flag, so a
// single rebuild serves them when they fall between two ticks.
void FighterDlg::checkPageDirty() {
    if (pageDirty_) refreshPage();
}

// --- What the player chooses

void FighterDlg::onFighterListPageFighterChanged(unsigned short fighterId) {
    fighterId_ = fighterId;
    FighterTalentPage::resetLastLock();
    // Comes before the page, because it may move tab_ away from the soul and resets the soul's
    // subpage.
    refreshTab();
    refreshPage();
}

void FighterDlg::onTabListPageChanged(int key) {
    // The strip is kept here, and soulPage_ with it, so coming back to the soul shows the subpage
    // that was left.
    tab_ = key;
    FighterTalentPage::resetLastLock();
    refreshPage();
}

void FighterDlg::onFighterAttributePageShowPills() {
    showsPills_ = true;
    refreshPage();
}

void FighterDlg::onFighterPillsPageShowAttribute() {
    showsPills_ = false;
    refreshPage();
}

void FighterDlg::showSoulPage(SoulPage page) {
    soulPage_ = page;
    refreshPage();
}

void FighterDlg::onBtnSoulSkillPageOpen(int row) {
    // Stored first, because showSoulPage builds the page at once and hands it this row.
    soulSkillRow_ = row;
    showSoulPage(SoulPage::Skill);
}

void FighterDlg::onBtnSoulEnhancePageOpen() {
    showSoulPage(SoulPage::Enhance);
}

void FighterDlg::onBtnSoulSkillPageReturnClick() {
    showSoulPage(SoulPage::Infor);
}

void FighterDlg::onBtnSoulEnhancePageReturnClick() {
    showSoulPage(SoulPage::Infor);
}

// --- What the server answers

void FighterDlg::onEventFired(EventType type, IPair* payload) {
    // Read for every type alike, so an event must bring a payload even where the result is not
    // used.
    const int result = payload->getInt("result");
    switch (type) {
        case EventType_FighterInfo:
        case EventType_PlayerRename:
            return refreshPage();
        case EventType_Potencial:
            return onWashed(payload->getInt("type"), result);
        case EventType_Fighter_Dismiss:
            // A refused dismissal changes nothing here, and the selection stays.
            if (result == 0) onDismissed();
            return;
        case EventType_FighterInherit:
            return tellInheritance(result);
        case EventType_EquipSound:
            equipSound_ = true;
            return;
        case EventType_StoreBuy:
            // Both outcomes of a purchase go on to mark the page dirty; a failure first names the
            // currency that ran short.
            if (result != 0) notice(ShopRules::currencyName(payload->getInt("type")) + "不够");
            [[fallthrough]];
        case EventType_ChangeEquipment:
        case EventType_PackInfoChange:
        case EventType_SoulSystem_Infor:
            pageDirty_ = true;
            return;
        case EventType_SoulSystem_Open:
        case EventType_SoulSystem_Levelup:
        case EventType_SoulSystem_Enhance:
        case EventType_SoulSystem_Skill_Equip:
        case EventType_SoulSystem_Skill_Update:
            return onSoulChanged(type, *payload);
        default:
            return;
    }
}

void FighterDlg::onWashed(int mode, int result) {
    // The page is renewed after a refusal too. The sparkle needs more: the washing page must be
    // open, the result 0, and the mode one of those from Aptitude to PotentialSafe.
    pageDirty_ = true;
    auto* page = dynamic_cast<FighterPotentialPage*>(page_.get());
    if (!page || result != 0 || mode < FighterRules::Aptitude || mode > FighterRules::PotentialSafe) return;
    Sprite* sparkle = playFrames({"zzz/sparkle/sparkle2.plist", "sparkle2_%04d.png", 9}, {.removeAtEnd = true});
    // Hung on the dialog and not on the page, which the timer is about to replace and which would
    // take the sparkle with it. The page's point is therefore converted to the dialog's
    // coordinates.
    addChild(sparkle, 10);
    sparkle->setPosition(convertToNode(page->getSuccessActionPoint(mode)));
}

// The model has dropped him by now. The selection begins anew, whoever was shown.
void FighterDlg::onDismissed() {
    // 0 makes initFighters pick the first one left. The usual path of a selection then renews tabs
    // and page; with nobody left the id stays 0.
    fighterId_ = 0;
    initFighters();
    onFighterListPageFighterChanged(std::uint16_t(fighterId_));
}

// The soul itself has been asked for and comes as a message of its own.
void FighterDlg::onSoulChanged(EventType type, const IPair& payload) {
    const int result = payload.getInt("result"), gain = payload.getInt("exp");
    if (type == EventType_SoulSystem_Levelup && result == 0) notice("升级成功！！！");
    // The sign is told by the word and the number is given without it: -30 reads as a loss of 30.
    if (type == EventType_SoulSystem_Enhance)
        notice(format("吞噬完成,成功%d次,失败%d次,%s%lld元神强度", payload.getInt("success"), payload.getInt("failure"),
                      gain < 0 ? "减少" : "获得", std::llabs(gain)));
    // Success and failure both lead back to the soul's main page. Only the choice is stored here;
    // the soul's own message then causes the rebuild.
    if (type == EventType_SoulSystem_Skill_Equip) {
        if (result == 1) notice("装备技能失败，与现有技能冲突");
        soulPage_ = SoulPage::Infor;
    }
    // It names nobody.
    if (type == EventType_SoulSystem_Skill_Update) fighter::requestSoul(fighterId_);
}
