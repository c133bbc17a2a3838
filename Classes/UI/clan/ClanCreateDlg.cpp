/*
 * Shows the form for a new clan, with a name, a declaration and, where there are groups, a chat
 * group. The button checks the texts against the clan rules and sends them only if nothing is
 * refused. The result comes by event: a failure gives a prompt and leaves the form open, while the
 * arrival of the player's clan replaces the form with the clan's dialog. Closing the form leads
 * back to the list of clans.
 */
#include "UI/clan/ClanCreateDlg.h"

#include "UI/clan/ClanDlg.h"
#include "UI/clan/ClanListDlg.h"
#include "UI/clan/ClanLook.h"
#include "UI/clan/ClanRequests.h"
#include "UI/common/kit/DialogFrame.h"
#include "base/Log.h"
#include "input/TextField.h"
#include "logic/rules/ClanRules.h"

void ClanCreateDlg::init() {
    registerEvent(EventType_ClanCreate);
    registerEvent(EventType_ClanSelfArrived);
    DialogFrame::full(this, {.titlePicture = clan::emblem,
                             .title = "创 建 帮 派",
                             .closeByTouchOut = false,
                             .close = {this, &ClanCreateDlg::backToList}});
    name_ = putField("帮派名称 （最多可输入5个中文字符）", "task/createFrame1.png", 81.5f);
    // Without groups chatGroup_ stays null; found() then sends an empty text for it.
    if (clan::hasGroups()) chatGroup_ = putField("帮派群组", "task/createFrame1.png", 66.5f);
    declaration_ = putField("帮派宣言", "task/createFrame2.png", 51.5f, 4);
    putText(this,
            format("创建人等级必须达到%d级，创建需消耗%u银币", ClanRules::foundingLevel, ClanRules::foundingPrice),
            {50, 22}, clan::centred(10, clan::green));
    putButton(this, "创建帮派", {this, &ClanCreateDlg::found}, {50, 14});
    liftForKeyboard();
}

// Frame and field hang from that height.
TextField* ClanCreateDlg::putField(const char* caption, const char* picture, float y, int lines) {
    putText(this, caption, {12, y + 2.2f}, clan::leftAligned(12));
    Sprite* frame = putPicture(this, picture, {11, y});
    frame->setAnchor({0, 1});
    TextField* field =
        put(this, ui().createTextField("", 362, 0, 15, Align::Left, /*unused*/ false, lines), {13, y - 0.8f});
    field->setAnchor({0, 1});
    // The whole frame takes the tap for its field. focused_ is set before the keyboard is
    // attached, because the lift chooses its heights by it.
    clan::typeOnTap(this, frame, {this, [this, field] {
                                      focused_ = field;
                                      field->attachKeyboard();
                                      field->setColour(clan::green);
                                  }});
    return field;
}

void ClanCreateDlg::liftForKeyboard() {
    // The lower the field, the further the form has to rise. For a high keyboard on a phone that
    // is 0 for the name, 40 for the chat group and 245 for the declaration.
    KeyboardLift* lift = clan::liftForKeyboard(this, [this]() -> clan::Raises {
        if (focused_ == declaration_)
            return {
                .tabletLowKeyboard = 135, .tabletHighKeyboard = 190, .phoneLowKeyboard = 170, .phoneHighKeyboard = 245};
        return {.phoneHighKeyboard = focused_ == name_ ? 0.f : 40.f};
    });
    // Weak pointers, as the keyboard may close after the fields have gone. The test below also
    // skips a chat group that was never made.
    lift->onClosed = [fields = std::array<WeakPtr<TextField>, 3>{name_, chatGroup_, declaration_}] {
        for (const auto& field : fields)
            if (field) field->setColour(UIAdapter::light);
    };
}

void ClanCreateDlg::found() {
    const std::string chatGroup = chatGroup_ ? chatGroup_->getString() : "";
    // Null means that nothing is refused; otherwise the result is the text to show, and nothing is
    // sent.
    if (const char* refusal = ClanRules::refusalOfFounding(name_->getString(), chatGroup, declaration_->getString()))
        return clan::prompt(refusal);
    clan::requestFound(name_->getString(), chatGroup, declaration_->getString());
}

void ClanCreateDlg::backToList() {
    // Comes before close(), as the list goes under the parent that is read from this dialog.
    ClanListDlg::create(getParent());
    close();
}

void ClanCreateDlg::onEventFired(EventType type, IPair* payload) {
    if (type == EventType_ClanSelfArrived) return ClanDlg::replaceIfMember(this);
    // Failure n takes entry n - 1: 1 is a name already in use, 6 the general failure. Zero shows
    // nothing. The cast turns a negative number into a huge one, which the size check then keeps
    // out of the array.
    constexpr std::array failures{"创建帮派失败，帮派名已被使用。",       "创建帮派失败，帮派名包含敏感字符。",
                                  "创建帮派失败，您的银币不足。",         "创建帮派失败，您的等级不足。",
                                  "创建帮派失败，您当前还没有选择阵营。", "创建帮派失败"};
    // After a success the new clan arrives. The empty prompt for any other number came with the game.
    if (const auto result = std::size_t(payload->getInt("flag")))
        clan::prompt(result <= failures.size() ? failures[result - 1] : "");
}
