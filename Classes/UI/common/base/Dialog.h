#pragma once
#include "UI/common/base/ResPreloader.h"
#include "UI/common/base/TouchHost.h"

// How high a window stands: its z over the scene, and its priority for touches.
struct Level {
    int z, priority;
    static const Level feature, popUp, secondPopUp, thirdPopUp, dungeon, insideDungeon, team, message, itemWindow,
        overlay, question, chat, overChat, failure;
};
inline constexpr Level Level::feature{98, -131};       // opened from the main screen
inline constexpr Level Level::popUp{100, -132};        // over one of those
inline constexpr Level Level::secondPopUp{100, -133};  // over that
inline constexpr Level Level::thirdPopUp{100, -134};
inline constexpr Level Level::dungeon{100, -150};        // its entrance
inline constexpr Level Level::insideDungeon{100, -151};  // over that
inline constexpr Level Level::team{100, -152};           // over both
inline constexpr Level Level::message{100, -187};
inline constexpr Level Level::itemWindow{100, -188};
inline constexpr Level Level::overlay{120, -208};  // battles, stories and waiting indicators
inline constexpr Level Level::question{121, -208};
inline constexpr Level Level::chat{125, -213};      // over battles, which have a button for it
inline constexpr Level Level::overChat{140, -228};  // what the chat opens stands over the chat
inline constexpr Level Level::failure{150, -248};   // over everything: the game cannot go on

// The base of every modal window. It adds itself to its parent, in the middle of the window, and claims every touch
// that reaches it. A timer shows it a moment later.
// The base's constructor runs before the subclass exists, so nothing it calls may rely on an override.
class Dialog : public TouchHost {
public:
    // Without parent and touches, for scripts.
    Dialog() = default;
    Dialog(Node* parent, Level level, bool sound = true, bool slidesIn = false);

    // A touch that begins outside the dialog's box, as drawn, closes it and reaches nobody.
    bool closeByTouchOut = false;
    // Comes in from the left, unless the tutorial points at something.
    bool slidesIn = false;

    bool onTouchBegan(Touch& touch) override;
    void onExit() override;

protected:
    // Another scheduler drops that timer. Who takes one, to keep real time during fast battles, calls this.
    void appear();
    // A waiting indicator, which comes and goes by itself, puts nothing new under the finger.
    bool restsUnderFinger_ = true;

    ResPreloader preloader_;

private:
    bool sound_ = false;
};
