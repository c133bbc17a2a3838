/*
 * Lets the player choose how many of one depot item to hand out and to whom, then sends the
 * request and closes. The item is copied from the model when the dialog is created, so the name
 * and the highest count stay as they were then. The member list is a drop-down that shares its
 * open or shut state with its shade and the send button through toggleMembers().
 */
#include "UI/clan/DepotAllocDlg.h"

#include "UI/clan/ClanLook.h"
#include "UI/clan/ClanRequests.h"
#include "UI/common/kit/CountStepper.h"
#include "UI/common/kit/DialogFrame.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "logic/DataManager.h"

using clan::centred, clan::leftAligned, clan::outlined;

DepotAllocDlg* DepotAllocDlg::create(Node* parent, int itemId) {
    const auto& items = model().getClanDepotItemList().Items;
    // An item no longer in the depot gives a default record instead of a failed lookup.
    const auto held = items.find(itemId);
    auto* dialog = autoreleased(new DepotAllocDlg(parent, held == items.end() ? ClanDepotItem() : held->second));
    dialog->init();
    return dialog;
}

void DepotAllocDlg::init() {
    DialogFrame::ruled(this, tables().getItemConfig()->getItemInfo(item_.itemID).name);

    putText(this, "数量选择", {11, 58}, outlined(leftAligned(12)));
    putPicture(this, "copy/num_input.png", {54.7f, 58});
    count_ = CountStepper::create(this, {.highest = [held = item_.itemNum] { return int(held); }});
    count_->addCutButton(39.7f, 58);
    count_->showIn(putText(this, "", {54.7f, 58}, outlined(centred(14))));
    count_->addAddButton(70, 58);
    count_->addMaxButton(85.2f, 58);

    putText(this, "人物选择", {11, 39.5f}, outlined(leftAligned(12)));
    clan::putFieldFrame(this, {34.7f, 39.5f}, /*scaleX*/ 1.48f);
    memberName_ = putText(this, "", {54.3f, 39.5f}, outlined(centred(14)));
    putPictureButton(this, "common/min.png", {this, &DepotAllocDlg::toggleMembers}, {85.2f, 39.5f});
    send_ = putButton(this, "奖  励", {this, &DepotAllocDlg::handOut}, {50, 11.9f});
    // Must come after send_ is set, because putMembers() ends in toggleMembers(), which uses the
    // button.
    putMembers();
}

// The list hangs from the name's field, over the button and out of the dialog. That it stays open after a choice came
// with the game.
void DepotAllocDlg::putMembers() {
    constexpr float rowHeight = 21.5f;
    const std::vector<ClanMateInfo> mates(model().getClanMates().begin(), model().getClanMates().end());
    // Six members need 129 units and fit whole; seven would need 150.5, so the height stops at 130
    // and the list scrolls.
    const Size size(89, std::min(rowHeight * float(mates.size()), 130.f));
    // The corner is the lower left one, in percent of the dialog. Taking the list's own height
    // from 33 keeps its top edge at 33 however many members there are: a list half as tall as the
    // dialog starts at 33 - 50 = -17, below the dialog's edge.
    const Point corner(35.86f, 33 - 100 * ui().getSize(size.height) / getContentSize().height);

    shade_ = put(this, ui().createColorLayer(Colour::black, size.width, size.height), corner, 3);
    shade_->setOpacity(200);
    members_ = clan::putList(this, size, rowHeight, corner);
    members_->setZ(4);
    members_->setBounce(false);
    clan::showRows(members_, mates, [](Node* row, const ClanMateInfo& mate) {
        putText(row, mate.name, {50, 50}, centred(12));
        clan::putRule(row, "copy/line2.png", {50, 0}, 84);
    });
    // The handler keeps its own copy of the members, so an index still means the row that was
    // drawn even if the model's list changes meanwhile.
    members_->onTap = {this, [this, mates](int index) {
                           memberId_ = mates[std::size_t(index)].uId;
                           memberName_->setString(mates[std::size_t(index)].name);
                       }};
    // The new list is visible, so this first toggle hides it and its shade.
    toggleMembers();
}

void DepotAllocDlg::toggleMembers() {
    const bool open = !members_->isVisible();
    members_->setVisible(open);
    shade_->setVisible(open);
    // The open list lies over the button, so the button is disabled until the list is shut.
    send_->setDisable(open);
}

void DepotAllocDlg::handOut() {
    clan::requestHandOut(memberId_, item_.itemID, count_->getCount());
    close();
}
