/*
 * Shows the time left and the number of players signed up, with a button for joining. Each
 * "signup_info" leads to refresh(), which rebuilds the button and the countdown from the shared
 * data. A successful "signup_op" only asks for that state again, so the display changes in one
 * place.
 */
#include "UI/tournament/GSSignupPanel.h"

#include <algorithm>
#include <climits>

#include "UI/common/kit/Countdown.h"
#include "UI/tournament/TournamentRequests.h"
#include "base/Log.h"
#include "core/TimeUtil.h"

void GSSignupPanel::init() {
    addFrame();
    putPicture(this, "gsb/signup_bg.png", {50, 68.6f});
    time_ = putText(this, "报名剩余时间:00:00:00", {50, 35.9f}, {.colour = UIAdapter::light});
    count_ = putText(this, "报名人数:0", {50, 29.2f}, {.colour = UIAdapter::light});
    tournament::requestSignupState();
}

void GSSignupPanel::onEventFired(EventType, IPair* payload) {
    const std::string type = payload->getString("type");
    if (type == "signup_info") return refresh();
    if (type != "signup_op") return;
    const int result = payload->getInt("result");
    noticeResult(result, {"报名成功", "等级不够", "已经报名"});
    if (result == 0) tournament::requestSignupState();
}

void GSSignupPanel::refresh() {
    count_->setString(format("报名人数:%u", data().signupCount));
    // Rebuilt, not altered, because the control may turn from a button into a line of text.
    removeChild(control_);
    control_ = addSignupControl();
    removeChild(countdown_);
    // The seconds are unsigned and the countdown takes an int. Without the cap, 3000000000 would
    // turn negative.
    countdown_ = Countdown::create(this, int(std::min<std::uint32_t>(data().signupSeconds, INT_MAX)),
                                   {this, &GSSignupPanel::showTime}, {this, &GSSignupPanel::onTimeIsUp});
}

Node* GSSignupPanel::addSignupControl() {
    const Point place(50, 15);
    const bool signedUp = data().signedUp;
    // Someone who has signed up gets the disabled button in every phase; the text is for those who
    // missed the time.
    if (!signedUp && data().m_state1 != GSBData::Signup)
        return putText(this, "报名已截止，您没有报名", place, {.size = 14, .colour = UIAdapter::light});
    SpriteButton* button = putPictureButton(this, signedUp ? "gsb/btn_signup2.png" : "gsb/btn_signup1.png",
                                            tournament::requestSignup, place);
    button->setDisable(signedUp);
    return button;
}

void GSSignupPanel::showTime(int seconds) {
    // Written back on each call, so the shared data holds the time that is left, not the one the
    // server sent.
    data().signupSeconds = std::uint32_t(seconds);
    time_->setString("报名剩余时间:" + TimeUtil::sharedTimeUtil()->getFormatTimeBySeconds(seconds));
}

void GSSignupPanel::onTimeIsUp() {
    // A countdown that ends in another phase asks for nothing.
    if (data().m_state1 != GSBData::Signup) return;
    // Not at once: a server that is still in this phase leads here again with each answer.
    countdown_->scheduleOnce("ask", 1, [](float) { tournament::requestState(); });
}
