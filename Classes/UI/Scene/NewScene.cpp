/*
 * Builds the screen for making a character: six animated figures on one background, of which one
 * is shown, with areas to press for type and sex and a box for the name. The choice lives in
 * role_, and refreshUI brings the figures, portraits, icons and ring into line with it. chooseType
 * and chooseSex call refreshUI first and start their motions afterwards, while a timer lets the
 * chosen figure bob. Sending checks the name and passes it on with role_; the event handler here
 * deals with refusals.
 */
#include <algorithm>
#include <array>
#include <cmath>

#include "UI/common/base/GameScene.h"
#include "UI/common/base/SoundLogic.h"
#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/PlayFrames.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/EditBox2.h"
#include "UI/common/widgets/SpriteButton.h"
#include "UI/system/SystemRequests.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/NameConfig.h"
#include "core/Account.h"
#include "core/Network.h"
#include "draw/Sprite.h"
#include "logic/GameLogic.h"
#include "logic/rules/NameRules.h"
#include "platform/Client.h"
#include "scene/Motions.h"

namespace {

// roles has to stay twice roleTypes, as role / 2 indexes the type arrays and role % 2 the sexes:
// role 5 is type 2 with sex 1.
constexpr int roleTypes = 3, roles = 6;
// In percent of the panels.
constexpr std::array<Point, roleTypes> typePlaces{{{53, 82}, {79, 50}, {48.5f, 15}}};
// Used in full for the portraits; the areas to press take the x from here but sit at a height of
// 50.
constexpr std::array<Point, 2> sexPlaces{{{23, 70}, {68, 70}}};
// Indexed by role and measured on the background, not on a panel: 50 across a width of 1000 gives
// 500.
constexpr std::array<Point, roles> figurePlaces{{{50, 33}, {41, 33}, {50, 30}, {50, 30}, {50, 37}, {50, 30}}};

}  // namespace

// Where a player without a character on the server makes one. A role is its type times two plus its sex. The login flow
// leaves this scene when the server has accepted one.
class NewScene : public GameScene {
public:
    NewScene() : GameScene(SceneType_New) { registerEvent(EventType_NewCharacter); }

    void init() override {
        reportLoaded();
        background_ = Sprite::create("new/background.jpg");
        addChild(background_);
        ui().setPosition(background_, 50, 50);
        for (int role = 0; role < roles; ++role) addFigure(role);
        addTypePanel();
        addSexPanel();
        addNamePanel();
        auto* send = SpriteButton::buttonWithSingleFile({this, &NewScene::onBtnSendClick}, "new/send.png");
        addChild(send, 4);
        ui().dock(send, 23, 20, DockType_CornerBR);

        // Shortened by the pieces that splitString yields, not by bytes, so the length is measured
        // as it is in onBtnSendClick.
        const std::vector<std::string> nickname = ui().splitString(account().authInfo.nickname);
        std::string start;
        for (std::size_t i = 0; i < std::min(nickname.size(), NameRules::longest); ++i) start += nickname[i];
        // Without a nickname one is proposed for role_, which is still 0 here, so for sex 0.
        if (start.empty())
            proposeName();
        else
            name_->setText(start);
        // Touches every figure, portrait, type picture and the ring, so it has to come after the
        // panels are built. It also sets baseHeight_, from which floatFigure starts.
        refreshUI(0);
        schedule("float", 0.1f, [this](float dt) { floatFigure(dt); });
        // The player's settings, and with them the switch, are read only later, as the game loads.
        SoundLogic::sharedSoundLogic()->playSceneMusic(/*respectSwitch*/ false);
    }

    // The answer to a name that was accepted is the login itself.
    void onEventFired(EventType, IPair* payload) override {
        // A result of 0 shows nothing, 1 says that the name is taken, and any other value that it
        // cannot be used.
        if (const int result = payload->getInt("result")) notice(result == 1 ? "角色名已被使用" : "角色名无法使用");
    }

private:
    // Tells the web service's statistics that a player has come this far.
    void reportLoaded() {
        const LoginVars& vars = account().loginVars;
        Pair fields;
        fields.set("a", "udp");
        fields.set("platform_id", Client::getPlatformId());
        fields.set("uid", vars.uid);
        fields.set("sid", vars.sid);
        // The server wants these two as they are.
        fields.set("p1", "load");
        fields.set("p2", 10);
        Network::sharedNetwork()->requestCommand(fields);
    }

    // -- The screen

    void addFigure(int role) {
        // The role is filled in first and "%d.png" is appended unformatted, so role 2 gives
        // "selectrole2_%d.png" with the place for the frame number still open.
        const FrameRange frames{.sheet = format("zzz/new/selectrole%d.plist", role),
                                .format = format("selectrole%d_", role) + "%d.png",
                                .last = 100,
                                .first = 0,
                                .stopsAtGapFrom = 0};
        figures_[std::size_t(role)] = playFrames(frames, {.frameTime = 0.2f, .times = forever});
        background_->addChild(figures_[std::size_t(role)]);
    }

    void addTypePanel() {
        Sprite* panel = Sprite::create("new/type_bk.png");
        addChild(panel, 2);
        ui().dock(panel, 0, 0, DockType_Left);
        for (int i = 0; i < roleTypes; ++i) {
            const Point place = typePlaces[std::size_t(i)];
            putPicture(panel, "new/type_icon_bk.png", place);
            // In the member order of TypeLook. The files count from 1 while types count from 0,
            // and the description hangs on the scene, not on the panel. The bright icon covers the
            // same place as the dim one; refreshUI shows one of the two.
            types_[std::size_t(i)] = {putPicture(this, format("new/version2/text_%d.png", i + 1), {22, 63}),
                                      putPicture(panel, format("new/type_%d.png", i + 1), place, 10),
                                      putPicture(panel, format("new/type_b_%d.png", i + 1), place)};
            addArea(panel, place, 4.5f, {this, [this, i] { chooseType(i); }});
        }
        ring_ = putPicture(panel, "new/type_icon_bk_s.png", typePlaces[0], 5);
    }

    void addSexPanel() {
        Sprite* panel = Sprite::create("new/select_bk.png");
        addChild(panel, 10);
        ui().dock(panel, 0, 108.5f, DockType_CornerBR);
        for (int sex = 0; sex < 2; ++sex)
            addArea(panel, {sexPlaces[std::size_t(sex)].x, 50}, 7.3f, {this, [this, sex] { chooseSex(sex); }});
        // Each of the two places holds the portraits of three roles, one for each type. refreshUI
        // leaves one picture visible at each: the bright one of the chosen role and the dim one of
        // its counterpart.
        for (int role = 0; role < roles; ++role)
            portraits_[std::size_t(role)] = {
                putPicture(panel, format("new/select_%d.png", role), sexPlaces[std::size_t(role % 2)]),
                putPicture(panel, format("new/select_b_%d.png", role), sexPlaces[std::size_t(role % 2)])};
    }

    // An invisible button, as large as what it stands for.
    void addArea(Node* parent, Point place, float scale, Press press) {
        auto* area = SpriteButton::buttonWithSingleFile(std::move(press), emptyPicture);
        // The base is a square of 16, so a scale of 4.5 makes it 72 across and 7.3 about 117.
        area->setContentSize({16, 16});
        parent->addChild(area);
        ui().setPosition(area, place.x, place.y);
        area->setScale(scale);
    }

    void addNamePanel() {
        putPicture(this, "new/name_bk.png", {48, 13});
        Sprite* frame = putPicture(this, "new/input.png", {48.5f, 12.5f}, 4);
        name_ = ui().createEditBox({110, 20});
        name_->setFont(ui().getFontName(), int(ui().getSize(16)));
        name_->setFontColor(Colour::yellow);
        name_->setMaxLength(10);  // a name that is still too long is refused on sending
        name_->setInputMode(EditBox2InputModeSingleLine);
        frame->addChild(name_, 5);
        ui().setPosition(name_, 52.5f, 52);

        auto* dice = SpriteButton::buttonWithSingleFile({this, &NewScene::proposeName}, "new/dice.png");
        frame->addChild(dice);
        ui().setPosition(dice, 86, 54);
        Label* hint = ui().createTextLabel("(仅接受中文,英文字母和.!?&%*#@|_-等字符)", 320, 13, 13);
        hint->setColour({225, 10, 13});
        frame->addChild(hint, 45);
        ui().setPosition(hint, 50, 3);
    }

    // -- The choice

    Point getFigurePlace(int role) const {
        const Size size = background_->getContentSize();
        const Point percent = figurePlaces[std::size_t(role)];
        return {size.width * percent.x / 100, size.height * percent.y / 100};
    }

    // The frames of a figure go on; what moved or faded it would hide or shift the one just chosen.
    void endSlide(int role) {
        for (RefPtr<Motion>& slide : slides_[std::size_t(role)]) {
            if (slide) figures_[std::size_t(role)]->stopMotion(slide);
            slide = nullptr;
        }
    }

    // Makes the role the current one and puts the screen at rest: slides ended, figures opaque and
    // at their places, the chosen one visible. Motions have to be started after this call, since
    // it stops those begun through slide.
    void refreshUI(int role) {
        role_ = role;
        for (int i = 0; i < roles; ++i) {
            Sprite* figure = figures_[std::size_t(i)];
            endSlide(i);
            figure->setVisible(i == role);
            figure->setPosition(getFigurePlace(i));
            figure->setOpacity(255);
            portraits_[std::size_t(i)].bright->setVisible(i == role);
            // Flipping the lowest bit keeps the type and changes the sex: 4 becomes 5, and 5
            // becomes 4.
            portraits_[std::size_t(i)].dim->setVisible(i == (role ^ 1));
        }
        for (int i = 0; i < roleTypes; ++i) {
            const bool chosen = i == role / 2;
            types_[std::size_t(i)].description->setVisible(chosen);
            types_[std::size_t(i)].bright->setVisible(chosen);
            types_[std::size_t(i)].dim->setVisible(!chosen);
        }
        const Point place = typePlaces[std::size_t(role / 2)];
        ui().setPosition(ring_, place.x, place.y);
        baseHeight_ = getFigurePlace(role).y;
    }

    // The old figure slides out to one side while the new one comes in from the other.
    void chooseType(int type) {
        // The sex is kept: with role 1, choosing type 2 gives 2 * 2 + 1 = 5.
        const int old = role_, now = type * 2 + role_ % 2;
        if (now == old) return;
        // Towards a higher type the way is negative. The old figure then leaves to the left, while
        // the new one is set the same distance to the right and ends exactly on its place.
        const Point way(ui().getSize(type > old / 2 ? -590 : 590), 0);
        refreshUI(now);
        // refreshUI has just hidden the old figure, which must be seen while it leaves; the
        // sequence hides it again at its end.
        figures_[std::size_t(old)]->setVisible(true);
        slide(old, Sequence::create({Ease::backIn(MoveBy::create(0.4f, way)), FadeOut::create(0.2f), Hide::create()}));

        Sprite* figure = figures_[std::size_t(now)];
        figure->setPosition(figure->getPosition() - way);
        // Both sequences wait 0.3 seconds, so moving and fading in go together and begin just
        // before the old figure's 0.4 seconds of movement are over.
        slide(now, Sequence::create({Delay::create(0.3f), Ease::backOut(MoveBy::create(0.4f, way))}));
        slide(now, Sequence::create({Delay::create(0.3f), FadeIn::create(0.4f)}));
    }

    void chooseSex(int sex) {
        if (sex == role_ % 2) return;
        // This changes role_, so the lines below already act on the new figure.
        refreshUI(role_ ^ 1);
        // refreshUI left the figure opaque, so the fade has to be given its starting point.
        figures_[std::size_t(role_)]->setOpacity(0);
        slide(role_, FadeIn::create(1.5f));
    }

    // Keeps what it starts, so that endSlide can stop these motions alone.
    void slide(int role, Motion* motion) {
        slides_[std::size_t(role)].push_back(figures_[std::size_t(role)]->runMotion(motion));
    }

    // Sets only the height, which leaves the sideways movement of chooseType undisturbed. The
    // absolute sine lifts the figure by 0 to 5.5 above baseHeight_; at 0.8 radians a second one
    // bounce takes about 3.9 seconds. Taking off a whole turn keeps the angle small without a
    // jump.
    void floatFigure(float dt) {
        constexpr float turn = 6.283185f;
        angle_ += dt * 0.8f;
        if (angle_ > turn) angle_ -= turn;
        figures_[std::size_t(role_)]->setPositionY(baseHeight_ + std::abs(std::sin(angle_)) * 5.5f);
    }

    // -- The name

    void proposeName() { name_->setText(tables().getNameConfig()->getFullName(role_ % 2)); }

    void onBtnSendClick() {
        std::string name = name_->getText();
        // Drops spaces anywhere in the name, so "a b" becomes "ab" and a name of spaces alone
        // counts as empty.
        std::erase(name, ' ');
        if (name.empty() || GameLogic::sharedGameLogic()->hasDirtyWord(name)) {
            name_->setText("");
            // The box has been cleared by now, but name is a separate copy and still tells which
            // of the two cases it was.
            return notice(name.empty() ? "请输入角色名" : "角色名无法使用");
        }
        // A name that is too long stays in the box, so the player can shorten it.
        if (ui().splitString(name).size() > NameRules::longest)
            return notice(format("角色名最多%zu个字", NameRules::longest));
        character::requestNew(name, role_);
    }

    struct TypeLook {
        RefPtr<Sprite> description, bright, dim;
    };
    struct Portrait {
        RefPtr<Sprite> bright, dim;
    };

    RefPtr<Sprite> background_, ring_;
    RefPtr<EditBox2> name_;
    std::array<RefPtr<Sprite>, roles> figures_;
    // By role, the motions begun by slide; the endless frames are not among them.
    std::array<std::vector<RefPtr<Motion>>, roles> slides_;
    std::array<TypeLook, roleTypes> types_;
    std::array<Portrait, roles> portraits_;
    int role_ = 0;
    float baseHeight_ = 0, angle_ = 0;
};
static const SceneEntry<NewScene> entry(SceneType_New);
