/*
 * Draws the player's card from the model in one go; its pieces are not updated in place. The
 * events registered in the constructor all end in a request to late_, whose callback is rebuild():
 * the old card closes and a fresh one is created under the same parent, taking over its order.
 * init() makes card_ first, because the show methods after it put their pieces on it. The dialogs
 * opened by the buttons are given the card's parent, so they do not hang on a card that may be
 * replaced.
 */
#include "UI/panels/ProfilePanel.h"

#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/DrawnPieces.h"
#include "UI/common/kit/PlayFrames.h"
#include "UI/common/kit/RedPointManager.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/ProgressBars.h"
#include "UI/common/widgets/SpriteButton.h"
#include "UI/common/widgets/StrokeLabel.h"
#include "UI/mail/MailDlg.h"
#include "UI/panels/LateRefresh.h"
#include "UI/panels/NumberBadge.h"
#include "UI/rank/RanklistMainDlg.h"
#include "UI/shop/PayRewardDlg.h"
#include "UI/shop/ShopDlg.h"
#include "base/Log.h"
#include "config/BuffConfig.h"
#include "config/ConfigManager.h"
#include "config/LevelConfig.h"
#include "draw/Sprite.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Fighter.h"
#include "logic/records/Player.h"

namespace {
constexpr int lastShownBuff = 150;  // mere countdowns follow, see CountdownId.h

const User& user() {
    return model().getUser();
}
}  // namespace

// Below 100000 the number is written in full; from there on it is cut to whole ten thousands, not
// rounded: 99999 stays "99999", while 199999 becomes "19万".
std::string ProfilePanel::getBigChineseNum(std::uint32_t number) {
    return number < 100000 ? format("%u", number) : format("%u万", number / 10000);
}

ProfilePanel::ProfilePanel(Node* parent) : Panel(parent), late_(LateRefresh::create(this, [this] { rebuild(); })) {
    setBlockAll(false);
    // Experience comes as a change of the fighter, like gear.
    for (EventType type : {EventType_UserInfoChange, EventType_CampSelect, EventType_FighterInfo, EventType_Levelup,
                           EventType_MailList, EventType_MailIDList, EventType_NewMailReceived, EventType_ActRed,
                           EventType_PanelBtnRedCount, EventType_PlayerRename, EventType_ChangeEquipment})
        registerEvent(type);
}

// Neither the type nor the payload matters, as the new card reads everything from the model again.
void ProfilePanel::onEventFired(EventType, IPair*) {
    late_->ask();
}

void ProfilePanel::rebuild() {
    // Read before close(), which takes the panel away from its parent. The old object is still
    // needed after that, for takeOrderOf() is given it.
    Node* parent = getParent();
    close();
    create(parent)->takeOrderOf(this);
}

void ProfilePanel::init() {
    setContentSize(ui().getSize(232, 102));
    ui().dock(this, ui().getNotachRect().x, 0, DockType_CornerTL);
    // The show methods place their pieces in percents of this picture, so it must exist before the
    // first of them runs.
    addChild(card_ = Sprite::create("home/profile/background_v2.png"));
    ui().dock(card_, 0, 0, DockType_CornerTL);

    showPlayer();
    showExperience();
    showMoney();
    showButtons();
    showBuffs();
    showPayReward();
}

void ProfilePanel::showPlayer() {
    // A player who has not yet chosen a camp gets no emblem.
    if (user().country != noCamp) putPicture(card_, format("home/profile/country_%d.png", user().country), {7, 85}, 11);

    Sprite* plate = putPicture(card_, "home/profile/level_v2.png", {25, 63.5f}, 11);
    Label* level = ui().createTextLabel(model().getUserLevel(), 30, 10, 9);
    level->setColour(UIAdapter::light);
    put(plate, level, {50, 48}, 12);

    putPicture(card_, "home/profile/head_bk.png", {12.8f, 54}, 4);
    // The portrait lies at 2, below its frame at 4. Without a main fighter the frame stays empty.
    if (const Fighter* character = model().getMajorFigher())
        putPicture(card_, format("home/profile/%d.png", character->id), {12.8f, 54}, 2);

    // If there is no picture for this level, the plaque behind it is left out as well.
    if (Sprite* badge = Sprite::tryCreate(format("home/profile/vip%u.png", user().vipLevel))) {
        Sprite* plaque = putPicture(card_, "home/profile/vipbk.png", {13, 12}, 10);
        put(plaque, badge, {50, 50});
    }
    put(card_, ui().createStrokeLabel(user().name, 110, 11, 11, Align::Centre, UIAdapter::light), {39, 38.5f});
    // The badge of a member of his account's platform, if he is one.
    put(card_, GameLogic::sharedGameLogic()->getDiamondIcon(), {22, 38}, 4);
}

void ProfilePanel::showExperience() {
    const Fighter* character = model().getMajorFigher();
    if (!character) return;
    const LevelConfig* levels = tables().getLevelConfig();
    // The fighter's experience is a running total, so what the earlier levels took is subtracted
    // first. With 1300 in total, 1000 for the levels before and 600 for this one, the bar shows
    // 300 of 600. The doubles keep the difference signed should the total be the smaller.
    const float share = barShare(double(character->exp) - double(levels->getSumExpByLevel(character->level - 1)),
                                 double(levels->getExpByLevel(character->level)));
    Sprite* bar = Sprite::create("home/profile/exp_v2.png");
    bar->setAnchor({0, 0});
    // A full bar is 160 design units wide, whatever the size of the picture. The anchor in the
    // lower left corner makes it grow to the right only.
    bar->setScaleX(share * ui().getSize(160) / bar->getContentSize().width);
    bar->setPosition(ui().getSize(64), ui().getSize(35));
    card_->addChild(bar, 3);
}

void ProfilePanel::showMoney() {
    struct {
        const char* icon;
        std::uint32_t amount;
        float iconX, amountX;
    } const money[] = {{"icon/tael.png", user().tael, 25, 44},
                       {"icon/coupon.png", user().coupon, 52, 71},
                       {"icon/gold.png", user().gold, 75, 94}};
    for (const auto& kind : money) {
        putPicture(card_, kind.icon, {kind.iconX, 83});
        put(card_,
            ui().createStrokeLabel_Lang(getBigChineseNum(kind.amount), 72, 12, 12, Align::Left, UIAdapter::light),
            {kind.amountX, 83});
    }
}

void ProfilePanel::putButton(const char* picture, std::function<void()> opens, float x, float y) {
    putControl(this, card_, SpriteButton::buttonWithSingleFile(Press(this, std::move(opens)), picture), {x, y}, 0);
}

void ProfilePanel::showButtons() {
    const int unread = GameLogic::sharedGameLogic()->getUnreadMailNum();
    putButton(
        "home/profile/pay.png", [this] { ShopDlg::create(getParent(), ShopDlg::topUpTab); }, 64.2f, 38.5f);
    putButton(
        unread >= 1 ? "home/profile/newmail.png" : "home/profile/mail.png", [this] { MailDlg::create(getParent()); },
        30, 5);
    putButton(
        "home/profile/rank.png", [this] { RanklistMainDlg::create(getParent(), RanklistMainDlg::LevelTab); }, 43, 5);
    // The count stops at 9 to fit the small button: 12 unread mails show as 9.
    if (unread >= 1) put(card_, ui().createStrokeLabel(std::min(unread, 9), 20, 10, 10), {30, 5});
}

void ProfilePanel::showBuffs() {
    constexpr int columns = 3;
    int shown = 0;
    for (const auto& [id, seconds] : model().getUserBuffList()) {
        // Leaving the loop at the first higher id relies on the list being sorted by rising id.
        if (id > lastShownBuff) break;
        const std::string picture = tables().getBuffConfig()->getBuffInfo(id).imgsrc;
        // A buff without a picture is passed over before shown is raised, so it leaves no gap in
        // the grid.
        if (picture.empty()) continue;
        // Three to a row: the first stands at 78, 39, the third at 92, 39, and the fourth begins
        // the next row at 78, 14.
        const float x = 78 + 7 * float(shown % columns), y = 39 - 25 * float(shown / columns);
        Sprite* frame = putPicture(card_, "home/profile/icon-buff.png", {x, y});
        Sprite* icon = Sprite::create(picture);
        fitInto(icon, frame->getContentSize());
        put(card_, icon, {x, y});
        ++shown;
    }
}

// What the first payment brings.
void ProfilePanel::showPayReward() {
    auto* button =
        SpriteButton::buttonWithSingleFile(Press(this, [this] { PayRewardDlg::create(getParent()); }),
                                           user().vipLevel ? "home/profile/pay_2.png" : "home/profile/pay_1.png");
    addChild(button, 5);
    ui().dock(button, 2, -3, DockType_CornerBL);
    addToTouchList(RedPointManager::getInstance()->decoratePanelBtn(this, button, "payReward"));
    // The same name, "payReward", is used for the decoration above and for the count here; the two
    // have to agree.
    NumberBadge::create(button, {.z = 40})
        ->show(RedPointManager::getInstance()->searchPanelBtnRedCount(getKey(), "payReward"));
    // Only a player at level 0 gets the glow. It copies the button's position, so it must come
    // after the docking, and lies at 2, beneath the button at 5.
    if (user().vipLevel) return;
    Sprite* glow = playFrames({"zzz/menulight.plist", "menulight_%04d.png", 11}, {.times = forever});
    glow->setPosition(button->getPosition());
    addChild(glow, 2);
}
