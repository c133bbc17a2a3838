/*
 * Gives the tournament's panels their common size and the pieces that their charts are built from:
 * faces with marks, and the button of a match. What the pieces show is read from the shared data.
 */
#include "UI/tournament/GSPanelBase.h"

#include "UI/common/widgets/FighterFaceSprite.h"
#include "UI/tournament/GSBBetDlg.h"
#include "config/ScreenTables.h"
#include "logic/GameLogic.h"

GSPanelBase::GSPanelBase(Node* parent, GSPanelID id) : Panel(parent), id_(id) {
    setContentSize(ui().getSize(342, 238));
    // The choice lives in the shared data, not in the panel, so without this it would carry over
    // from the panel before.
    data().shownGroup = tournament::Sky;
}

Node* GSPanelBase::addFrame() {
    Layer* frame = ui().createFrameLayer(327, 232, /*style*/ 6);
    addChild(frame);
    ui().setLayerPosition(frame, 50, 50);
    return frame;
}

Node* GSPanelBase::putFace(Node* chart, const std::string& picture, Point place) {
    return put(chart, FighterFaceSprite::create(picture, "common/item_bk5.png"), place, 10);
}

Node* GSPanelBase::putPlayer(Node* chart, int division, int index, Point place) {
    // The pointer is not checked. Callers must first know that findPlayer() finds this player, as
    // they do after getting a Match from the rules.
    const GSPlayer& player = *tournament::findPlayer(data(), division, index);
    Node* face = putFace(chart, GameLogic::sharedGameLogic()->getHeadFile(player.head), place);
    // Places on a face count from its middle.
    if (tournament::isBeaten(player)) putPicture(face, "gsb/beat.png", {0, 0}, 10);
    if (data().isPlayerBetedByPosition(division, index)) putPicture(face, "gsb/flower.png", {50, 50}, 10);
    return face;
}

void GSPanelBase::putMatchButton(Node* chart, const tournament::Match& match, Point place) {
    // The match is a reference that may be gone by the time of the press, so its packed value is
    // kept instead.
    const Press open(this, [this, packed = match.packed()] { GSBBetDlg::create(getParent(), packed); });
    // Kinds count from 1 and pictures from 0: OpenForBets takes picture 0. A match of kind NoMatch
    // must not come here.
    const char* picture = ScreenTables::at(ScreenTables::m_uiBtnImages, match.kind - 1);
    putControl(this, chart, SpriteButton::buttonWithSingleFile(open, picture), place, 10);
}
