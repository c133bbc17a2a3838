/*
 * Once a second this panel works out what is worth doing on the clan land and shows it as a
 * picture with a line of text. findHint reads the data and picks one hint, onCheckDirect compares
 * it with the one on show, and a change goes on to onChangeDirect, which swaps picture and text. A
 * tap passes the building of the current hint to the scene.
 */
#include "UI/panels/LandDirectPanel.h"

#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/PlayFrames.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/SpriteButton.h"
#include "UI/common/widgets/StrokeLabel.h"
#include "base/Log.h"
#include "draw/Sprite.h"
#include "logic/DataManager.h"
#include "logic/records/Clan.h"
#include "logic/records/CountdownId.h"

namespace {
constexpr int stones = 3;

// Indexed by Hint, so the rows must keep the order of that enum. The empty row belongs to None,
// which findHint does not return.
struct {
    const char *picture, *text;
    BuildingType place;
} constexpr hints[] = {
    {},
    {"clanLand/ld3.jpg", "聚仙阵可以领奖了，请前往领奖。", BuildingType_Array},
    {"clanLand/ld2.jpg", "您的镇守CD时间结束，聚仙阵可以镇守了，请去聚灵。", BuildingType_Array},
    {"clanLand/ld1.jpg", "您的龙魂石冷却时间结束，龙魂石可以点击了，请去参悟。", BuildingType_Stone},
    {"clanLand/ld4.jpg", "累了吗，可以在帮派领地里逛逛休息一下。", BuildingType_Anywhere},
};
}  // namespace

void LandDirectPanel::init() {
    setContentSize(ui().getSize(46, 46));
    ui().dock(this, 2, 43, DockType_CornerTR);

    auto* button =
        SpriteButton::buttonWithSingleFile(Press(this, &LandDirectPanel::onButtonClicked), "task/taskPanel.png");
    addChild(button_ = button);
    addToTouchList(button);
    ui().setPosition(button, 50, 50);

    title_ = Sprite::create("clanLand/landtitle.png");
    title_->setAnchor({1, 0.5f});
    put(this, title_, {0, 47});
    text_ = ui().createStrokeLabel_Lang("", 122, 39, 11, Align::Left, UIAdapter::light, /*unused*/ false, /*lines*/ 3);
    text_->setAnchor({0, 0.5f});
    put(title_, text_, {5, 50});

    // Title and text must exist by now: hint_ is still None, so this first check counts as a
    // change and fills both.
    onCheckDirect();
    schedule("check", 1, [this](float) { onCheckDirect(); });

    Sprite* frame = playFrames({"zzz/taskpanel.plist", "taskpanel_%04d.png", 6}, {.frameTime = 0.2f, .times = forever});
    put(this, frame, {50, 49});
}

LandDirectPanel::Hint LandDirectPanel::findHint() {
    const auto& buffs = model().getUserBuffList();
    const ClanTurnTable& array = model().getClanTurnTable();
    const bool isRewardTime = buffs.count(Countdown_ArrayReward) != 0;
    // An award time equal to the beginning still counts as not taken: 200 and 200 lead to
    // TakeAward, 201 and 200 do not.
    if (isRewardTime && array.last_award_time <= array.award_begin_time) return TakeAward;
    // The countdowns of the stones have consecutive ids, so stone 2 is looked up at
    // Countdown_FirstOwnStone + 2. A stone without an entry of the player's own is passed over.
    for (int stone = 0; stone < stones; ++stone)
        if (model().getClanStone().selfStoneInfoes.count(stone) && !buffs.count(Countdown_FirstOwnStone + stone))
            return VisitStone;
    return buffs.count(Countdown_GuardRest) || isRewardTime ? Stroll : TakeSeat;
}

void LandDirectPanel::onCheckDirect() {
    const Hint hint = findHint();
    if (hint != hint_) onChangeDirect(hint);
}

void LandDirectPanel::onChangeDirect(Hint hint) {
    hint_ = hint;
    if (picture_) button_->removeChild(picture_);
    picture_ = Sprite::create(hints[hint].picture);
    picture_->setScale(0.9f);
    button_->addChild(picture_);
    title_->setVisible(true);
    text_->setString(hints[hint].text);
}

void LandDirectPanel::onButtonClicked() {
    // hint_ stays Stroll, so the checks see no change and the text stays away until another hint
    // comes up.
    if (hint_ == Stroll) {
        title_->setVisible(false);
        text_->setString("");
    }
    if (land_) land_->onMoveToBuilding(hints[hint_].place);
}
