/*
 * Builds and marks the rows of a friends list. A row is as large as the selection frame picture,
 * which draw() adds to it under a tag; mark() only shows or hides that picture, so it needs a row
 * that draw() has filled.
 */
#include "UI/friend/FriendListItem.h"

#include "UI/common/kit/CutLine.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/FighterFaceSprite.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Friend.h"

constexpr const char* selectionFrame = "friend/friendSelectedFrame.png";
constexpr int selectionTag = 1;

Size FriendListItem::size() {
    return Sprite::create(selectionFrame)->getContentSize();
}

Node* FriendListItem::portrait(const CTRelationInfo& person) {
    const int head = model().getFaceFileByGenderAndCareer(person.sex, person.userClass);
    return FighterFaceSprite::create(GameLogic::sharedGameLogic()->getHeadFile(head), "common/item_bk2.png");
}

void FriendListItem::draw(Node* row, const CTRelationInfo& person) {
    put(row, portrait(person), {12, 50});
    putPicture(row, "friend/spliteLine.png", {50, 2});
    putPicture(row, selectionFrame, {50, 50}, 2)->setTag(selectionTag);

    // From one place to another, in percents.
    const auto line = [row](const std::string& text, float from, float to, float y, Colour colour = UIAdapter::light) {
        // From 23.5 to 40 is 16.5 percent of the row: in one 400 wide the text is cut at 66.
        put(row, cutLine(text, row->getContentSize().width * (to - from) / 100, ui().getSize(12), colour), {from, y});
    };
    line("Lv." + std::to_string(person.level), 23.5f, 40, 80);
    line(person.userName, 40.5f, 72, 80, nameColour);
    // Someone without a clan gets no empty brackets.
    if (!person.clan.empty()) line("<" + person.clan + ">", 73, 99, 80);
    line("斗剑排行榜:" + std::to_string(person.rank), 23.5f, 99, 50);
    line("个性签名:" + person.sign, 23.5f, 99, 20);
}

void FriendListItem::mark(Node* row, bool selected) {
    row->getChildByTag(selectionTag)->setVisible(selected);
}
