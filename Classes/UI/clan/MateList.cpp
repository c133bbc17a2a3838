/*
 * Shows the clan's members in a selectable list and puts the caller's buttons into the selected
 * row. reload() copies the members from the model into mates_ and gives each row its index as a
 * tag; onMark then uses the tag to find the member and draws the row. The heads and the list are
 * children of the screen, while this node holds the data and handles the taps.
 */
#include "UI/clan/MateList.h"

#include "UI/clan/ClanLook.h"
#include "UI/clan/ClanTexts.h"
#include "UI/common/kit/CutLine.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "time/WallClock.h"

// The values are those of ClanMateInfo::flag, with which they are compared.
enum Presence { Offline, Online };

MateList* MateList::create(TouchHost* screen, float headsY, ButtonsFor buttonsFor) {
    auto* self = autoreleased(new MateList);
    screen->addChild(self);
    self->buttonsFor_ = std::move(buttonsFor);

    putText(screen, "成员", {7.5f, headsY}, clan::leftAligned(14));
    putText(screen, "职位", {32.8f, headsY}, clan::leftAligned(14));
    putText(screen, "等级", {55, headsY}, clan::leftAligned(14));
    putText(screen, "最后在线", {83, headsY}, clan::centred(14));
    self->list_ = clan::putList(screen, {459, 206}, 42, {2.18f, 15.17f});
    self->list_->onMark = [self](Node* row, bool selected) {
        self->drawRow(row, self->mates_[std::size_t(row->getTag())], selected);
    };
    self->list_->onTap = {self, &MateList::onRowTapped};
    return self;
}

void MateList::reload() {
    // Deselects while mates_ still holds the old members, because onMark looks them up by a row's
    // tag.
    list_->select(lastSelected_ = -1);
    mates_.clear();
    // Two passes put those online first and keep the model's order within each group. A mate with
    // another flag is left out.
    for (int presence : {Online, Offline})
        for (const ClanMateInfo& mate : model().getClanMates())
            if (mate.flag == presence) mates_.push_back(mate);
    list_->setRows(int(mates_.size()), [](Node* row, int index) { row->setTag(index); });
}

void MateList::onRowTapped(int index) {
    // Puts the earlier selection back; -1 means that there was none.
    if (ignoresOwnRow_ && mates_[std::size_t(index)].uId == model().ownPlayerId()) return list_->select(lastSelected_);
    // The buttons are in its lower half, which may be out of sight.
    list_->showRow(lastSelected_ = index);
}

void MateList::drawRow(Node* row, const ClanMateInfo& mate, bool selected) {
    const Buttons buttons = selected && mate.uId != model().ownPlayerId() ? buttonsFor_(mate) : Buttons();
    const Colour colour = selected ? clan::yellow : mate.flag == Online ? clan::green : clan::grey;
    // Buttons take the lower half, at 29.7, so the texts move up from the middle to 75.
    const float y = buttons.empty() ? 50 : 75;

    // A row is drawn again whenever its mark changes, so the old content has to go first.
    row->removeAllChildren();
    putPicture(row, "copy/line5.png", {50, 0});
    if (selected) put(row, ui().createFrameLayer(450, 42, /*style*/ 4), {1, 0});
    put(row, GameLogic::sharedGameLogic()->getPlatformVipIconByFlag(mate.platform), {2.4f, y});
    put(row, cutLine(mate.name, ui().getSize(118), ui().getSize(14), colour), {5.33f, y}, 2);
    putText(row, mate.posS, {31.69f, y}, clan::leftAligned(14, colour));
    putText(row, std::to_string(mate.level), {57, y}, clan::leftAligned(14, colour));
    putText(row, mate.flag == Online ? "在线" : clan::lastOnlineText(mate.time, wallClock::seconds()), {83, y},
            clan::centred(14, colour));
    for (std::size_t i = 0; i < buttons.size(); ++i)
        list_->putButton(row, buttons[i].text, buttons[i].press, {10 + 17.5f * float(i), 29.7f});
}
