/*
 * Reads its type once, on construction, cut to eight bits, and opens the matching dialog in init;
 * any type but 0 or 1 leaves the scene without a dialog.
 */
#include "UI/arena/ArenaPractiseDlg.h"
#include "UI/arena/ArenaRivalDlg.h"
#include "UI/common/base/GameScene.h"

// Holds the trials or the duel ranking, whichever "type" names.
class ArenaScene : public GameScene {
public:
    explicit ArenaScene(const Pair& pair) : GameScene(SceneType_Arena), type_(std::uint8_t(pair.getInt("type"))) {}

    void init() override {
        if (type_ == Trials) ArenaPractiseDlg::create(this);
        if (type_ == Ranking) ArenaRivalDlg::create(this);
    }

private:
    enum { Trials, Ranking };

    std::uint8_t type_;
};
static const SceneEntry<ArenaScene> entry(SceneType_Arena);
