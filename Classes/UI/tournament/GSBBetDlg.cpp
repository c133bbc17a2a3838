/*
 * Shows one match of the tournament with its two players, and lets the player back one of them
 * while bets are open. create unpacks the match and checks both players before init builds the two
 * sides and the column of games between them. A bet is sent by a support button and takes effect
 * on screen when the bet_op event confirms it. Player data, supporters included, lives in the
 * shared GSBData, which this dialog both reads and updates.
 */
#include "UI/tournament/GSBBetDlg.h"

#include "UI/common/kit/CutLine.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/tournament/TournamentRequests.h"
#include "base/Log.h"
#include "config/ScreenTables.h"
#include "logic/GameLogic.h"
#include "logic/ServerName.h"
#include "logic/records/Tournament.h"

using namespace tournament;

namespace {
GSBData& data() {
    return *GSBData::getInstance();
}

std::string supportersText(const GSPlayer& player) {
    return format("支持数:%d", player.supports);
}
}  // namespace

GSBBetDlg* GSBBetDlg::create(Node* parent, std::uint32_t packed) {
    const Match match = Match::unpack(packed);
    // Both players have to be known here, because addSide dereferences the result of findPlayer
    // without a test of its own.
    if (!findPlayer(data(), match.division, match.left) || !findPlayer(data(), match.division, match.right))
        return nullptr;
    auto* dialog = autoreleased(new GSBBetDlg(parent, match));
    dialog->init();
    return dialog;
}

void GSBBetDlg::init() {
    closeByTouchOut = true;
    DialogFrame::small(this, {.size = {315, 220}, .title = "对 阵 情 况"});
    putPicture(this, "gsb/vsbg.jpg", {50, 50});
    putText(this, "使用龙魂支持一方，若其获胜，则可获得更多龙魂", {50, 6}, {.size = 11, .colour = UIAdapter::light});
    // The left side has to stay first in the match: the win and loss pictures of addGames rely on
    // the same left and right.
    sides_ = {addSide(match_.left, true), addSide(match_.right, false)};
    addGames();
    registerEvent(EventType_GlobalServerBattle);
}

GSBBetDlg::Side GSBBetDlg::addSide(int position, bool left) {
    const GSPlayer& player = *findPlayer(data(), match_.division, position);
    const float middle = left ? 19.5f : 80.6f, edge = left ? 4 : 66;
    Side side{.position = position};

    putPicture(this, "copy/headframe3.png", {middle, 72.3f});
    Sprite* face = putPicture(this, GameLogic::sharedGameLogic()->getHeadFile(player.head), {middle, 72.3f});
    side.flower = putPicture(face, "gsb/flower.png", left ? Point(95, 95) : Point(80, 80), 10);
    side.flower->setVisible(data().isPlayerBetedByPosition(match_.division, position));
    if (isBeaten(player)) putPicture(face, "gsb/beat.png", {50, 50}, 11);

    TextLook look{.size = 11, .colour = UIAdapter::light, .outline = true};
    // The name is centred under the face and shrunk to fit; the lines after it switch the same
    // look to left alignment and start from edge.
    shrinkToWidth(putText(this, ServerName::shown(player.name), {middle, 55.9f}, look), ui().getSize(98));
    look.align = Align::Left;
    putText(this, format("等级:%d级", player.level), {edge, 48.8f}, look);
    putText(this, format("战斗力:%u", player.power), {edge, 41.7f}, look);
    side.supporters = putText(this, supportersText(player), {edge, 34.6f}, look);

    // Outside the betting phase support stays null, which showBet has to test for.
    if (match_.kind != OpenForBets) return side;
    // Position and division are copied into the handler, while the phase is read from the shared
    // data at the tap.
    const auto back = [position, division = match_.division] {
        requestBet(/*phase*/ data().m_state1, division, position);
    };
    side.support = putButton(this, "支 持", back, {left ? 19.8f : 80.9f, 21});
    // One bet blocks both sides, whichever player or match it was placed on.
    side.support->setDisable(hasBet(data()));
    return side;
}

void GSBBetDlg::addGames() {
    const auto& matches = data().groupReports[listOf(match_.division)];
    // While bets are open an empty record stands in, so that no reports are looked up and the
    // slots show just their numbers.
    const GSTaoTaiData played = match_.kind == OpenForBets ? GSTaoTaiData() : ScreenTables::at(matches, match_.number);
    Node* column = put(this, Node::create(), {35.3f, 11});
    column->setContentSize(ui().getSize(92, 136));
    const int games = gamesOfRound(data().currentRound);
    for (int game = 0; game < games; ++game) {
        // Spreads the slots evenly with half a step at each end: five games stand at 90, 70, 50,
        // 30 and 10 percent.
        Node* slot = putPicture(column, "gsb/vsitem1.png", {50, 100 - 100 * (float(game) + 0.5f) / float(games)});
        // Games without a report, for instance those left over when a match was decided early, get
        // their number instead of a result.
        if (game >= std::ssize(played.reportIds)) {
            putText(slot, format("第 %s 战", ScreenTables::at(ScreenTables::betNumerals, game)), {50, 50},
                    {.colour = UIAdapter::light});
            continue;
        }
        // Bit n of the mask is set when the right player won game n, and the shift binds tighter
        // than the &. A mask of 5, binary 101, gives games 0 and 2 to the right and the others to
        // the left.
        const bool rightWon = played.mask >> game & 1;
        putPicture(slot, rightWon ? "gsb/lost.png" : "gsb/win.png", {15, 50});
        putPicture(slot, rightWon ? "gsb/win.png" : "gsb/lost.png", {85, 50});
        const auto watch = [id = played.reportIds[game]] { requestBattle(id); };
        auto* button = putControl(this, slot, TextButton::create(watch, "战报", 40, eButtonStyle1), {50, 50});
        // Seven of them would reach into each other, and a tap would ask for two battles.
        const float room = column->getContentSize().height / float(games);
        // Shrinks a button that is taller than its share of the column and never enlarges one: a
        // share of 20 and a height of 40 give 0.5.
        button->setScale(std::min(1.f, room / button->getContentSize().height));
    }
}

void GSBBetDlg::onEventFired(EventType, IPair* payload) {
    // The event type is shared by several tournament answers, so the payload's own type sorts out
    // those about bets.
    if (payload->getString("type") != "bet_op") return;
    switch (payload->getInt("result")) {
        case 0:
            return showBet(payload->getInt("position"));
        case 2:
            return notice("已经投注");
        case 3:
            return notice("龙魂不够");
    }
}

void GSBBetDlg::showBet(int position) {
    // Comes before the search for the player: a confirmed bet ends the betting here even if it
    // went to someone outside this match.
    for (const Side& side : sides_)
        if (side.support) side.support->setDisable(true);
    if (!findPlayer(data(), match_.division, position)) return;
    // A reference into the shared data, so the new count outlives this dialog. It is raised
    // locally by one; the server's own total is not read here.
    GSPlayer& player = data().groupPlayers[listOf(match_.division)][position];
    ++player.supports;
    for (const Side& side : sides_) {
        if (side.position != position) continue;
        side.flower->setVisible(true);
        side.supporters->setString(supportersText(player));
    }
}
