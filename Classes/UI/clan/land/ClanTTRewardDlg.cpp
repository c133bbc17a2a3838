/*
 * Lists the awards held in the model's turntable record and lets the player claim them together.
 * init() builds the frame and the row list, which calls drawAward() for its cells; claim() sends
 * one request and closes.
 */
#include "UI/clan/land/ClanTTRewardDlg.h"

#include "UI/clan/ClanLook.h"
#include "UI/clan/land/LandRequests.h"
#include "UI/common/kit/OpenItemInfo.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Clan.h"

void ClanTTRewardDlg::init() {
    put(this, ui().createColorLayer({0, 38, 60}, 313, 163), {17.4f, 24.4f});
    put(this, ui().createFrameLayer(315, 165, /*style*/ 3), {17.2f, 24.2f});
    clan::drawFrame(this, {92, 117, 295, 100});
    putText(this, "聚仙阵奖励", {50, 71}, clan::outlined(clan::centred(15)));
    putPictureButton(this, "common/btn_close.png", {this, [this] { close(); }}, {79.8f, 71});
    putButton(this, "领取奖励", {this, &ClanTTRewardDlg::claim}, {50, 31});

    awards_ = RowList::create(this, {.size = ui().getSize(290, 94), .cell = ui().getSize(60, 94), .strip = true});
    ui().setPosition(awards_, 19.8f, 37.2f);
    // The awards are read here once and the dialog listens to no event, so the record must be
    // filled before it opens. awards_ has to be set by now, because drawAward() puts its buttons
    // through it.
    clan::showRows(awards_, model().getClanTurnTable().TurnTableAwards,
                   [this](Node* cell, const TurnTableAward& award) { drawAward(cell, award); });
}

void ClanTTRewardDlg::drawAward(Node* cell, const TurnTableAward& award) {
    const int item = award.item_id;
    Node* card = put(cell, ui().createColorLayer(Colour::black, 55, 78), {8.33f, 10});
    Sprite* frame = clan::putFramed(card, GameLogic::sharedGameLogic()->getItemFile(item), {50, 67}).frame;
    // The id is copied into the handler, since `award` is just a reference lent for drawing. The
    // details open in the dialog's parent, not inside the dialog.
    const Press showInfo(this, [this, item] { openItemInfo(getParent(), item); });
    awards_->putControl(frame, SpriteButton::buttonWithColor(showInfo, frame->getContentSize()), {50, 50});
    putText(card, format("%s x %u", tables().getItemConfig()->getItemInfo(item).name.c_str(), award.item_num),
            {50, 19.2f}, {.size = 9, .colour = UIAdapter::light, .width = 47.5f, .outline = true});
}

void ClanTTRewardDlg::claim() {
    clanLand::requestReward();
    // Closes at once, without waiting for the server's answer.
    close();
}
