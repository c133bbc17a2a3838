/*
 * Plays one story over a full-window picture, its lines taken by number from 1 upwards. Frames
 * drive updateText(), which lets the current line grow by a letter, and taps drive onTextClick(),
 * which completes it or moves on. Both work on shown_, the part of the line already on screen:
 * once it equals the content, the line is done. After the last line the picture fades and
 * onEndded() closes the dialog.
 */
#include "UI/common/guide/NewbieStoryDlg.h"

#include "UI/common/base/Palette.h"
#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/PlayFrames.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/StrokeLabel.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "core/CommonUI.h"
#include "core/Openers.h"
#include "core/TimeSchedule.h"
#include "draw/Sprite.h"
#include "logic/DataManager.h"
#include "logic/records/Player.h"
#include "scene/Motions.h"
#include "scene/Stage.h"

static const Opens<&NewbieStoryDlg::create> newbieStoryDlg(openers::newbieStoryDlg);

// Seconds from one letter to the next.
constexpr float pace = 0.1f;
constexpr Colour speaker = palette::green, player = palette::blue;

void NewbieStoryDlg::init() {
    lines_ = tables().getStoryConfig()->getStoryTexts(storyId_);
    setContentSize(Stage::get().getSize());
    setPosition(0, 0);
    picture_ = Sprite::tryCreate(format("story/%d.jpg", storyId_));
    // A story without a picture of its own borrows that of story 1, so picture_ is there for the
    // fade at the end.
    if (!picture_) picture_ = Sprite::create("story/1.jpg");
    put(this, picture_, {50, 50}, 1);
    textPanel_ = Sprite::create("newbie/cg/text.png");
    addChild(textPanel_, 2);
    ui().dock(textPanel_, 0, 20, DockType_Bottom);

    content_ = ui().createTextLabel_Lang(" ", 360, 80, 14, Align::Left, /*unused*/ false, /*lines*/ 4);
    content_->setColour(UIAdapter::light);
    put(textPanel_, content_, {50, 30});
    name_ = ui().createStrokeLabel_Lang(" ", 140, 20, 14, Align::Left);
    textPanel_->addChild(name_);
    ui().dock(name_, 20, 12, DockType_CornerTL);
    clickHint_ =
        playFrames({.sheet = "zzz/cgclick.plist", .format = "cgclick_%04d.png", .last = 7}, {.times = forever});
    put(textPanel_, clickHint_, {90, 20});
    clickHint_->setVisible(false);
    setName();

    setScheduler(realTime());
    appear();
    scheduleUpdate();
}

void NewbieStoryDlg::setName() {
    const std::string& name = lines_[line_].name;
    // A line without a name is spoken by the player, under his own name and in his own colour.
    name_->setColour(name.empty() ? player : speaker);
    name_->setString((name.empty() ? model().getUser().name : name) + "：");
}

void NewbieStoryDlg::update(float dt) {
    elapsed_ += dt;
    if (elapsed_ < pace) return;
    // The remainder is dropped, so a slow frame of 0.35 seconds still brings one letter, not
    // three.
    elapsed_ = 0;
    updateText();
}

void NewbieStoryDlg::updateText() {
    if (finished_) return;
    const std::string& content = lines_[line_].content;
    if (shown_ == content) return clickHint_->setVisible(true);
    std::string text;
    for (const std::string& letter : ui().splitString(content)) {
        text += letter;
        // Sizes are in bytes but grow by whole letters. With letters of 3 bytes and one shown, the
        // sum goes 3, then 6, which exceeds 3: two letters stand.
        if (text.size() > shown_.size()) break;
    }
    shown_ = text;
    content_->setString(shown_);
}

void NewbieStoryDlg::onTouchEnded(Touch&) {
    onTextClick();
}

void NewbieStoryDlg::onTextClick() {
    if (finished_) return;
    const std::string& content = lines_[line_].content;
    if (shown_ != content) {
        shown_ = content;
        content_->setString(shown_);
    } else if (lines_.count(line_ + 1)) {
        ++line_;
        shown_.clear();
        clickHint_->setVisible(false);
        setName();
    } else {
        // Set before the fade, which lasts two seconds: a tap in that time would otherwise start a
        // second one and close twice.
        finished_ = true;
        textPanel_->setVisible(false);
        picture_->runMotion(Sequence::create({FadeOut::create(2), Call::create({this, &NewbieStoryDlg::onEndded})}));
    }
}

void NewbieStoryDlg::onEndded() {
    close();
    // That story opens the lesson about enhancing.
    if (storyId_ == 3) CommonUI::sharedCommonUI()->playMenuOpenAction("upgrade");
}
