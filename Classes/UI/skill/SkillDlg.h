#pragma once
#include "UI/common/base/Dialog.h"
#include "UI/common/widgets/TabListPage.h"
#include "UI/fighter/FighterListPage.h"
#include "UI/skill/SkillPageDelegates.h"

// Skills and what feeds them. It keeps the player's choice of fighter, tab, acupoint and mind art, and builds the page
// anew whenever that or the fighter changes.
class SkillDlg : public Dialog,
                 public FighterListPageDelegate,
                 public TabListPageDelegate,
                 public SkillAcupointPageDelegate,
                 public SkillDetailPageDelegate,
                 public SkillCittaSwitchPageDelegate,
                 public EventHandler {
public:
    enum Tab { Skills = 1, MindArts, Acupoints, Runes, Realm };

    static SkillDlg* create(Node* parent, int tab) { return built(new SkillDlg(parent, tab)); }

    void onFighterListPageFighterChanged(unsigned short fighterId) override;
    void onTabListPageChanged(int key) override;
    void onBtnSkillAcupointClick(int acupoint) override;
    void onBtnCittaSwitchClick(int kind, int cittaId) override;
    void onBtnReturnClick() override;
    void onBtnCittaChoose(int cittaId) override;
    void onBtnCittaUpdateConfirm(int fighterId, int cittaId) override;
    void onEventFired(EventType type, IPair* payload) override;

private:
    SkillDlg(Node* parent, int tab);
    void init() override;
    void createTabs();
    void refreshPage();
    Page* createPage();
    Page* createRealmPage();
    void calculateFighterNextAcupoint();
    void onFighterChanged(const IPair& change);
    void checkPageDirty();
    void celebrateUpgrade();
    void onAcuAnimationOne();
    void onAcuAnimationTwo();
    void playSparkle(int sheet, int frames, Point place, bool removeAtEnd = true);

    template <class P>
    P* pageAs() const {
        return dynamic_cast<P*>(page_.get());
    }

    int tab_, fighterId_ = 0, acupoint_ = 1;
    // The mind arts' tab shows the selection page.
    bool selecting_ = false;
    int cittaKind_ = 0, cittaId_ = 0;
    // A change waits for the next tick, and the last one was an art's new layer.
    bool pageDirty_ = false, upgraded_ = false;
    int ticksToNextUpgrade_ = 0;
    WeakPtr<Page> page_;
};
