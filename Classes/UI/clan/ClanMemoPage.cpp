/*
 * Shows the clan's message board, sends new messages and lets managers delete old ones. Rows are
 * drawn from memos_, a copy of the model's list that the board's event replaces as a whole.
 * Posting leaves the copy alone, while deleting takes the row out before the server has answered.
 * The keyboard lift hangs from the dialog and not from the page, so the page has to remove it on
 * leaving.
 */
#include "UI/clan/ClanMemoPage.h"

#include "UI/clan/ClanRequests.h"
#include "UI/clan/MyTextField.h"
#include "UI/common/base/Palette.h"
#include "UI/common/kit/CutLine.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Clan.h"
#include "logic/rules/ClanRules.h"

constexpr const char* hint = "最多可输入40个中文字....";
// 40 Chinese characters, as the hint says, at 3 bytes each in UTF-8. Plain Latin letters take one
// byte, so 120 of them fit.
constexpr int longestMemo = 120;  // bytes

void ClanMemoPage::init() {
    clan::drawFrame(this, {3, 30, 472, 258});
    list_ = clan::putList(this, {459, 255}, /*rowHeight*/ 61, {2.3f, 11.89f});

    Sprite* backdrop = putPicture(this, "task/createFrame1.png", {0.5f, 1.3f});
    backdrop->setAnchor({0, 0});
    backdrop->setScaleX(1.08f);
    field_ = put(this, MyTextField::create(399, 18, 12, Align::Left), {1.7f, 2.6f});
    // The hint is real text in the field. Typing, posting and the closing of the keyboard
    // therefore compare with it, and it must not be sent as a message.
    field_->setString(hint);
    field_->setColour(clan::grey);
    field_->setMaxLen(longestMemo);
    clan::typeOnTap(this, backdrop, {this, &ClanMemoPage::startTyping});
    putButton(this, "发布留言", {this, &ClanMemoPage::post}, {92.4f, 5.5f}, asWideAsText);

    lift_ = clan::liftForKeyboard(
        dialog(),
        {.tabletLowKeyboard = 289, .tabletHighKeyboard = 342, .phoneLowKeyboard = 324, .phoneHighKeyboard = 396});
    // The lift can outlive the field, hence the weak pointer. Typed text changes from green to the
    // usual colour when the keyboard closes.
    lift_->onClosed = [field = WeakPtr<MyTextField>(field_)] {
        if (field && field->getString() != hint) field->setColour(UIAdapter::light);
    };
    clan::requestMemos();
}

// The field closes the keyboard as it goes, and the lift must still hear that.
void ClanMemoPage::onExit() {
    ClanPage::onExit();
    // The pointer is already null if the lift was destroyed before the page left.
    if (lift_) lift_->removeFromParent();
}

void ClanMemoPage::onEventFired(EventType, IPair*) {
    memos_ = model().getClanMemoInfoes();
    showMemos();
}

void ClanMemoPage::showMemos() {
    clan::showRows(list_, memos_, [this](Node* row, const ClanMemoInfo& memo) { drawMemo(row, memo); });
}

void ClanMemoPage::drawMemo(Node* row, const ClanMemoInfo& memo) {
    put(row, ui().createFrameLayer(459, 56, /*style*/ 2), {0, 0});
    Label* author = put(row, cutLine(memo.name, ui().getSize(160), ui().getSize(12), palette::orange), {2.94f, 72});
    author->setOutline(true);
    Label* time = putText(row, memo.time, {15.5f, 72}, clan::outlined(clan::leftAligned(12, palette::orange)));
    // The time keeps its column unless the author's name reaches into it. Where 8 design units are
    // 8 points, a name ending at 90 moves a time from 70 to 98.
    time->setPositionX(std::max(time->getPositionX(), author->getBoundingBox().right() + ui().getSize(8)));
    clan::putParagraph(row, memo.msgInfo, {46.3f, 55.7f}, {398, 30})->setOutline(true);
    if (ClanRules::isManager(model().getClanSelfInfo().pos))
        list_->putButton(row, "删 除", {this, [this, id = memo.Id] { askToDelete(id); }}, {94, 48}, asWideAsText);
}

void ClanMemoPage::startTyping() {
    if (field_->getString() == hint) field_->setString("");
    field_->attachKeyboard();
    field_->setColour(clan::green);
}

void ClanMemoPage::post() {
    const std::string text = field_->getString();
    // An empty text and one of blanks alone both give npos and are refused. A text such as " a"
    // passes, blank included.
    if (text == hint || text.find_first_not_of(' ') == std::string::npos) return clan::prompt("请先输入留言信息 !");
    if (GameLogic::sharedGameLogic()->hasDirtyWord(text))
        return clan::prompt("您输入的帮派留言中含有敏感信息，请重新输入 !");
    clan::requestWriteMemo(text);
    // Reached only after both checks, so a refused text stays in the field. The new message gets
    // its row when the board's event brings it.
    field_->setString("");
}

// The row goes at once. The model waits for the answer, which brings the row back if the deletion has failed.
void ClanMemoPage::askToDelete(int memoId) {
    ask("您确定要删除这封帮派留言吗 ?", [memoId, page = WeakPtr<ClanMemoPage>(this)] {
        clan::requestDeleteMemo(memoId);
        // The request is sent even if the page has gone meanwhile. Only the redrawing needs a page
        // that is alive and still has a parent.
        if (!page || !page->getParent()) return;
        std::erase_if(page->memos_, [memoId](const ClanMemoInfo& memo) { return memo.Id == memoId; });
        page->showMemos();
    });
}
