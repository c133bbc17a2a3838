#pragma once
#include <cstdint>

#include "scene/Node.h"

class PracticingDlg;
class TextButton;

// One card of the practising dialog. It follows the player's presses; the server's answers tell nothing.
class FighterTitle : public Node {
public:
    // Both join the dialog, which places them.
    static FighterTitle* create(PracticingDlg* dialog, std::uint16_t fighterId, bool practising);
    static FighterTitle* createForNoBody(PracticingDlg* dialog);

    TextButton* getButton() const { return button_; }

private:
    explicit FighterTitle(PracticingDlg* dialog);
    void onButtonClicked();

    std::uint16_t fighterId_ = 0;
    TextButton* button_ = nullptr;
    // Shown while he practises.
    Node* pattern_ = nullptr;
};
