#pragma once
#include "UI/common/base/Dialog.h"
#include "UI/common/widgets/TabListPage.h"
#include "UI/fighter/FighterListPage.h"
#include "UI/fighter/FighterPageDelegates.h"

// The fighters of the party: gear, pills, washing, soul and inheritance. It keeps the player's choice of fighter and
// tab, and builds the page anew whenever that or the model changes.
class FighterDlg : public Dialog,
                   public FighterListPageDelegate,
                   public TabListPageDelegate,
                   public FighterAttributePageDelegate,
                   public FighterPillsPageDelegate,
                   public SoulInforPageDelegate,
                   public SoulSkillPageDelegate,
                   public SoulEnhancePageDelegate,
                   public EventHandler {
public:
    // Scripts open the dialog by these numbers.
    enum Tab { Equipment = 1, Attributes, Talents, Washing, HunHai, Soul, Inherit = 15 };

    // With the flag the bag's pieces are listed from their end, where the tutorial's one lies.
    static FighterDlg* create(Node* parent, int tab, bool equipmentFlag);
    static FighterDlg* createWithFighterId(Node* parent, int tab, int fighterId, bool equipmentFlag);
    static FighterDlg* createForExpedition(Node* parent, int priority, int tab);

    void onFighterListPageFighterChanged(unsigned short fighterId) override;
    void onTabListPageChanged(int key) override;
    void onFighterAttributePageShowPills() override;
    void onFighterPillsPageShowAttribute() override;
    void onBtnSoulSkillPageOpen(int row) override;
    void onBtnSoulEnhancePageOpen() override;
    void onBtnSoulSkillPageReturnClick() override;
    void onBtnSoulEnhancePageReturnClick() override;
    void onEventFired(EventType type, IPair* payload) override;

private:
    enum class SoulPage { Infor, Skill, Enhance };

    FighterDlg(Node* parent, int priority, int tab, int fighterId, bool bagFromEnd);
    void init() override;
    void initFighters();
    void refreshTab();
    void refreshPage();
    Page* createPage();
    Page* createSoulPage();
    void showSoulPage(SoulPage page);
    void checkPageDirty();
    void onWashed(int mode, int result);
    void onDismissed();
    void onSoulChanged(EventType type, const IPair& payload);

    int tab_, fighterId_;
    bool bagFromEnd_;
    bool showsPills_ = false;
    SoulPage soulPage_ = SoulPage::Infor;
    int soulSkillRow_ = 0;
    // One answer comes as several messages; the page is built once for all of them.
    bool pageDirty_ = false, equipSound_ = false;
    WeakPtr<Page> list_, strip_, page_;
};
