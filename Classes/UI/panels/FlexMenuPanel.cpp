/*
 * Runs the corner menu around one central step, refreshUI(): it makes missing buttons, merges the
 * script pages in, places everything, renews the guide steps and starts the motions. Folding and
 * several events lead there. The map places_ is rebuilt by each layout and tells the later steps
 * which buttons are shown and where they belong. A newly opened feature waits in pending_ until
 * its button has such a place, then flies there while the tutorial dialog is hidden.
 */
#include "UI/panels/FlexMenuPanel.h"

#include <algorithm>

#include "UI/common/kit/Badges.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/script/LuaMarketDlg.h"
#include "UI/fighter/FighterDlg.h"
#include "UI/form/FormDlg.h"
#include "UI/form/LuaExpeditionDlg.h"
#include "UI/pack/ComposeDlg.h"
#include "UI/pack/PackDlg.h"
#include "UI/panels/ButtonLines.h"
#include "UI/panels/ChatPanel.h"
#include "UI/practice/PracticeOpener.h"
#include "UI/practice/PracticeRequests.h"
#include "UI/shenqi/ShenQiMainDlg.h"
#include "UI/skill/SkillDlg.h"
#include "UI/system/SystemDlg.h"
#include "UI/task/TaskDlg.h"
#include "UI/trade/TradeRequests.h"
#include "UI/travel/TrackTo.h"
#include "UI/upgrade/UpgradeDlg.h"
#include "core/CommonUI.h"
#include "core/Pair.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/NewbieLogic.h"
#include "logic/records/Arena.h"
#include "logic/records/Fighter.h"
#include "logic/records/Item.h"
#include "logic/records/ItemKinds.h"
#include "logic/records/NpcObject.h"
#include "logic/rules/ActivityRules.h"
#include "logic/rules/UpgradeRules.h"
#include "scene/Motions.h"

namespace {
// In design units: a cell, and the menu button's corner.
constexpr float cell = 42, cornerWidth = 44, cornerHeight = 46;
// Pages of the column want an activity of this type at least; the others have a tab in the activity centre.
constexpr int columnActivity = 4;

// The equipment that the guide is about, worn or in the bag; 0 when it is gone.
int guideEquipment() {
    constexpr int guideEqId = 4997;
    for (const auto& fighter : model().getFighters())
        if (const Equipment* worn = model().findWorn(fighter.first, WornSlot::Weapon); worn && worn->eqId == guideEqId)
            return int(worn->itemId);
    // Reached only when no fighter wears the piece as a weapon, so a worn one wins over one in the
    // bag.
    for (const auto& [id, piece] : model().getEquipments())
        if (piece.eqId == guideEqId) return int(piece.itemId);
    return 0;
}
}  // namespace

FlexMenuPanel::FlexMenuPanel(Node* parent) : FeatureButtonPanel(parent, "home/flexmenu/") {
    using Newbie = NewbieLogic;
    // The order of both lists is the order on screen, and the last entry ends up nearest to the
    // menu button. An empty test means that the button is there from the start.
    row_ = {
        {"fighter", when(&Newbie::isFighterMenuOpen), folds<FighterDlg>(FighterDlg::Equipment, /*bagFromEnd*/ false)},
        {"pack", when(&Newbie::isPackMenuOpen), folds<PackDlg>()},
        {"upgrade", when(&Newbie::isUpgradeMenuOpen), folds<UpgradeDlg>(UpgradeRules::Enhance)},
        {"compose", when(&Newbie::isComposeMenuOpen), folds<ComposeDlg>(eComposeType_BaoShi)},
        {"shenqi", when(&Newbie::isShenqiMenuOpen), folds<ShenQiMainDlg>(ShenQiMainDlg::Smelt)},
        {"skill", when(&Newbie::isSkillMenuOpen), folds<SkillDlg>(SkillDlg::Skills)},
        {"form", when(&Newbie::isFormMenuOpen), folds<FormDlg>(/*tutorial*/ false)},
        {"pvp", when(&Newbie::isPvpLadderMenuOpen), foldsAndEntersArena(1)},
        {"market", when(&Newbie::isMarketMenuOpen), folds<LuaMarketDlg>()},
        {"system", {}, folds<SystemDlg>()},
    };
    // Unlike their neighbours, "hook" and "expedition" leave the menu unfolded when they are
    // tapped.
    column_ = {
        {"lilian", when(&Newbie::isPvpLilianMenuOpen), foldsAndEntersArena(0)},
        {"task", {}, folds<TaskDlg>()},
        {"hook", when(&Newbie::isHookMenuOpen), Press(this, &FlexMenuPanel::onBtnHookClick)},
        {"practice", when(&Newbie::isPracticeMenuOpen),
         Press(this,
               [this] {
                   expand(false, true);
                   requestPractice();
               })},
        {"expedition", when(&Newbie::isExpeditionMenuOpen), opens<LuaExpeditionDlg>()},
    };
    for (EventType type : {EventType_OpenID, EventType_Expand, EventType_MenuOpen, EventType_Market,
                           EventType_PracticeInfo, EventType_PracticeOccupy})
        registerEvent(type);
}

void FlexMenuPanel::init() {
    // The slots are counted before the size is set, because the size and foldPoint() follow from
    // them. Two row pages and one column page give 12 and 6 slots, so 44 + 42 * 12 = 548 by 46 +
    // 42 * 6 = 298 design units. Column pages that get no button because of their activity type
    // are counted as well.
    for (const ScriptPage& page : scriptPages(PinnedRow, InColumn)) {
        if (page.type == PinnedRow || page.type == PinnedColumn) pinned_.insert(page.key);
        ++(page.type <= InRow ? rowSlots_ : columnSlots_);
    }
    setContentSize(ui().getSize(cornerWidth + cell * float(rowSlots_), cornerHeight + cell * float(columnSlots_)));
    ui().dock(this, ui().getNotachRect().x, 0, DockType_CornerBR);

    const auto turn = [this] { expand(!unfolded_, true); };
    menu_ = SpriteButton::buttonWithFiles(Press(this, turn), "home/flexmenu/menu_n.png", "home/flexmenu/menu_s.png");
    // Above the feature buttons, which have z 0, so they slide out from behind it and back.
    addChild(menu_, 3);
    addToTouchList(menu_);
    menu_->setPosition(foldPoint().x, ui().getSize(cornerHeight) / 2);
    menuDot_ = RedDot::create(menu_);
    // Where gained things fly to while there is no bag button: out of the window, which came with the game.
    Rect bag = ui().getWorldRect(menu_);
    bag.x -= ui().getSize(40);
    bag.y -= ui().getSize(80);
    GameLogic::sharedGameLogic()->setBtnPackRect(bag);
    // Must come last: it sets the visibility of menuDot_, which has to exist, and it replaces the
    // bag rectangle from above if there is a bag button.
    refreshUI(false);
}

// The point into which buttons fold. With 10 row slots the panel is 464 design units wide, which
// gives x = 464 - 22 = 442 and y = 21.
Point FlexMenuPanel::foldPoint() const {
    return {getContentSize().width - ui().getSize(cornerWidth) / 2, ui().getSize(cell) / 2};
}

// A new button starts hidden at the fold point. As refreshUI() notes the positions of visible
// buttons only, it then takes this one for appearing and lets it slide out from here.
TouchDelegate* FlexMenuPanel::prepare(SpriteButton* button, const std::string&) {
    button->setVisible(false);
    button->setDisable(true);
    button->setPosition(foldPoint());
    return button;
}

void FlexMenuPanel::expand(bool unfolded, bool animated) {
    // Without a change there is no refresh, so a pinned button tapped in the folded menu restarts
    // no motions.
    if (unfolded == unfolded_) return;
    unfolded_ = unfolded;
    refreshUI(animated);
}

void FlexMenuPanel::openPage(int id) {
    expand(false, true);
    FeatureButtonPanel::openPage(id);
}

Press FlexMenuPanel::foldsAndEntersArena(int type) {
    return Press(this, [this, type] {
        expand(false, true);
        Pair pair;
        pair.set("type", type);
        CommonUI::sharedCommonUI()->enterScene(SceneType_Arena, pair);
    });
}

void FlexMenuPanel::onBtnHookClick() {
    if (!isHeldByIdling())
        trackTo(getParent(), NpcObject::fromMonster(std::uint32_t(ActivityRules::hookMonster())).location);
}

void FlexMenuPanel::refreshUI(bool animated) {
    Keys row = show(row_), column = show(column_);
    // Dots hang on buttons, so this needs the ones that show() has just made.
    refreshDots();
    for (const ScriptPage& page : scriptPages(PinnedRow, InRow)) insert(row, page);
    for (const ScriptPage& page : scriptPages(PinnedColumn, InColumn))
        if (page.activityType >= columnActivity) insert(column, page);

    // All buttons go to their places at once, for the tutorial takes note of these; then each starts from where it was.
    std::map<std::string, Point> before;
    // Read before place() overwrites the positions. A button caught in the middle of a slide is
    // noted where it is now and goes on from there without a jump.
    for (const Keys* keys : {&row, &column})
        for (const std::string& key : *keys)
            if (getButton(key)->isVisible()) before[key] = getButton(key)->getPosition();
    place(row, column);
    // Has to stand between place() and moveButton(), since the latter puts the buttons back to
    // their starting points.
    addGuideSteps();
    if (SpriteButton* pack = getButton("pack")) GameLogic::sharedGameLogic()->setBtnPackRect(ui().getWorldRect(pack));

    for (const Keys* keys : {&row, &column}) {
        for (const std::string& key : *keys) {
            const auto was = before.find(key);
            moveButton(key, was == before.end() ? foldPoint() : was->second, was == before.end(), animated);
        }
    }
    // The menu button repeats any lit dot, because folding hides the buttons that are not pinned
    // together with theirs.
    menuDot_->setVisible(isDotShown());
}

void FlexMenuPanel::place(const Keys& row, const Keys& column) {
    const float u = ui().getSize(cell);
    // Grows with each cell that is given away: the row, laid out second, is told of the column's
    // cells, and the chat finally gets the complete list.
    std::vector<Rect> taken{takenBy::topBar(), takenBy::chatButton()};
    // They close up towards the menu button, the last one next to it.
    const auto closeUp = [&](Keys keys, const ButtonLine& line) {
        // Those that the next step drops stay at the fold point, which is then the target of their
        // slide when the menu closes.
        for (const std::string& key : keys) getButton(key)->setPosition(foldPoint());
        // Works on a copy of the keys, so the caller's lists stay whole and the buttons that go
        // away can still be moved.
        std::erase_if(keys, [this](const std::string& key) { return !unfolded_ && !pinned_.count(key); });
        // Points are dealt out from the back of the list. If nothing is in the way, a column of
        // "lilian", "task" and "hook" puts "hook" at y = 46 + 21 = 67, "task" at 109 and "lilian"
        // at 151 design units.
        for (Point at : lineUp(this, keys.size(), line, taken)) {
            getButton(keys.back())->setPosition(places_[keys.back()] = at);
            // A place is the centre of its cell, so half a cell is taken off to get the corner of
            // the rectangle, in stage coordinates.
            taken.emplace_back(convertToWorld(at) - Point(u / 2, u / 2), Size(u, u));
            keys.pop_back();
        }
    };
    // An entry left from the unfolded menu would make a folded button count as shown.
    places_.clear();
    closeUp(column,
            {.first = {foldPoint().x, ui().getSize(cornerHeight) + u / 2}, .step = {0, u}, .nextLine = {-u, 0}});
    closeUp(row, {.first = {u * float(rowSlots_) - u / 2, u / 2}, .step = {-u, 0}, .nextLine = {0, u}});

    if (!getParent()) return;
    for (const auto& sibling : getParent()->getChildren())
        if (auto* chat = dynamic_cast<ChatPanel*>(sibling.get())) chat->giveWayTo(taken);
}

// Expects the button at its target already. One with an entry in places_ slides there from its old
// position or from the fold point; one without slides to the fold point and hides; one that was
// hidden and stays so is left alone.
void FlexMenuPanel::moveButton(const std::string& key, Point from, bool appears, bool animated) {
    SpriteButton* button = getButton(key);
    const bool stays = places_.count(key);
    // This also drops the calls queued behind a motion. A flight that is cut short would never
    // report its end, so the next step does that in its place and the tutorial comes back.
    button->stopAllMotions();
    if (button == flying_) onMenuOpenEndded();
    if (!stays && appears) return;  // hidden as before

    const Point to = button->getPosition();
    button->setVisible(stays || animated);
    // On its way a button can be seen but not tapped. The call at the end of the slide enables one
    // that stays; one that leaves remains disabled.
    button->setDisable(!stays || animated);
    if (!animated) return;
    button->setPosition(from);
    if (stays)
        button->runMotion(Sequence::create({Ease::backOut(MoveTo::create(0.5f, to)),
                                            Call::create({button, [button] { button->setDisable(false); }})}));
    else
        button->runMotion(Sequence::create({MoveTo::create(0.2f, to), Hide::create()}));
}

void FlexMenuPanel::refreshDots() {
    const ArenaInfoStruct& arena = model().getArenaInfoStruct();
    addDot("pvp");
    // While an award waits for the player. That the wait for his next duel shows it, too, came with the game.
    showDot("pvp", arena.arenaBaseInfo.time || arena.arenaBaseInfo.silver);
    addDot("lilian");
    // While he has stamina for the trials.
    showDot("lilian", arena.arenaNewFightInfo.athlPhy);
    if (!getButton("market")) return;
    // Lit when the dot is made; later refreshes keep its state, which the market event changes.
    // The request for news goes out at every refresh, folding and unfolding included.
    if (addDot("market")) showDot("market", true);
    trade::requestNews();
}

// Repeated at every refresh, because getButton() gives null for a feature that is not open yet and
// a later round passes the real button. An action that wants the ordinary tap as well calls
// press() itself.
void FlexMenuPanel::addGuideSteps() {
    GuideSteps* steps = guide();
    SpriteButton* fighter = getButton("fighter");
    steps->add({501, 601, 706, 901, 2701, 3001, 3106, 3406, 3806, 4201}, fighter);
    // With the bag's pieces from their end, where the step's own lies.
    steps->add({1001}, fighter, [this] { folds<FighterDlg>(FighterDlg::Equipment, /*bagFromEnd*/ true)(nullptr); });
    // The call of folds() only builds a Press; the (nullptr) behind it fires that at once, so the
    // step folds the menu as a tap would.
    steps->add({2601}, fighter, [this] { folds<FighterDlg>(FighterDlg::Washing, /*bagFromEnd*/ false)(nullptr); });

    SpriteButton* pack = getButton("pack");
    steps->add({701}, pack);
    for (auto [step, giftBox] : {std::pair(3101, 19), {3401, 20}, {3801, 21}})
        steps->add({step}, pack, [pack, giftBox = giftBox] {
            // Opens the bag first, then answers whether the step's gift box is in it: step 3101
            // needs at least one of item 19, step 3401 one of item 20.
            pack->press();
            return GameLogic::sharedGameLogic()->getItemNum(giftBox) >= 1;
        });

    SpriteButton* upgrade = getButton("upgrade");
    steps->add({1801, 3201, 3301}, upgrade);
    // Without the item the step falls back on the plain tap, which opens the same tab with no
    // piece chosen.
    steps->add({1201}, upgrade, [this, upgrade] {
        if (!openUpgrade(UpgradeRules::Enhance, GameLogic::sharedGameLogic()->getFirstGuideEquipItemId()))
            upgrade->press();
    });
    steps->add({1401}, upgrade, [this, upgrade] {
        if (!openUpgrade(UpgradeRules::Enhance, GameLogic::sharedGameLogic()->getFirstTrumpItemId())) upgrade->press();
    });
    // These two choose the first enhancing material. That the purify lesson does, too, came with the game.
    steps->add({2901}, upgrade, [this] { return openUpgrade(UpgradeRules::Purify, guideEquipment(), true); });
    steps->add({3501}, upgrade, [this] { return openUpgrade(UpgradeRules::Enhance, guideEquipment(), true); });
    // Like the two steps above, this has no fallback: if the piece is gone, guideEquipment() gives
    // 0, nothing opens, and the step gets false.
    steps->add({3701}, upgrade, [this] { return openUpgrade(UpgradeRules::Gems, guideEquipment()); });

    steps->add({2301}, getButton("skill"));
    steps->add({2405, 4001}, getButton("skill"), [this] { folds<SkillDlg>(SkillDlg::Acupoints)(nullptr); });
    steps->add({806}, getButton("form"), [this] {
        expand(false, true);
        FormDlg::create(getParent(), /*tutorial*/ true);
    });
    steps->add({1101}, getButton("pvp"));
    steps->add({1701}, getButton("lilian"));
    steps->add({2401}, getButton("practice"), requestPractice);
}

bool FlexMenuPanel::openUpgrade(int tab, int item, bool guided) {
    if (!item) return false;
    if (guided)
        UpgradeDlg::createWithGuide(getParent(), tab, item, /*firstMaterial*/ true);
    else
        UpgradeDlg::createWithItemId(getParent(), tab, item);
    return true;
}

// One request can wait at a time; a new one replaces it. If the button has no place yet, the
// request stays until an opened feature or an unfolding tries again.
void FlexMenuPanel::doMenuOpenAction(Point from, const std::string& name) {
    pending_ = {from, name};
    redoMenuOpenAction();
}

void FlexMenuPanel::redoMenuOpenAction() {
    // Only shown buttons have a place, so a feature that is not pinned waits here while the menu
    // is folded.
    const auto place = places_.find(pending_.name);
    if (place == places_.end()) return;
    SpriteButton* button = getButton(pending_.name);
    CommonUI::sharedCommonUI()->setNewbieDlgVisible(0);
    flying_ = button;
    button->stopAllMotions();
    // Stopping the motions may have dropped the call that was to enable the button after its
    // slide, so it is enabled by hand.
    button->setDisable(false);
    // The starting point comes in stage coordinates, while positions are relative to this panel.
    button->setPosition(convertToNode(pending_.from));
    button->runMotion(
        Sequence::create({MoveTo::create(1, place->second), Call::create({this, &FlexMenuPanel::onMenuOpenEndded})}));
    // Otherwise the next event that retries would send the same button flying again.
    pending_ = {};
}

// A tutorial that stayed hidden would go on swallowing all touches.
void FlexMenuPanel::onMenuOpenEndded() {
    flying_ = nullptr;
    CommonUI::sharedCommonUI()->setNewbieDlgVisible(1);
}

void FlexMenuPanel::onEventFired(EventType type, IPair* payload) {
    switch (type) {
        case EventType_OpenID:
            // Comes before the retry, because it makes the new button and its place. It runs
            // without motion, so the buttons stand still when the flight begins.
            refreshUI(false);
            redoMenuOpenAction();
            break;
        case EventType_Expand:
            // Does nothing if the menu is unfolded already; the waiting flight is tried in both
            // cases.
            expand(true, false);
            redoMenuOpenAction();
            break;
        case EventType_MenuOpen:
            doMenuOpenAction(Point(float(payload->getInt("x")), float(payload->getInt("y"))),
                             payload->getString("name"));
            break;
        case EventType_Market:
            // The offers, and how often they were refreshed. That the dot goes out above two came with the game.
            if (payload->getInt("resultType") == 1) showDot("market", payload->getInt("refreshCount") <= 2);
            break;
        case EventType_PracticeInfo:
        case EventType_PracticeOccupy:
            showPractice(getParent(), type);
            break;
        default:
            break;
    }
}
