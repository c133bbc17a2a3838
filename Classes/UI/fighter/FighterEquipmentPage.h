#pragma once
#include <map>

#include "UI/common/widgets/FightingPlayer.h"
#include "UI/fighter/FighterPage.h"
#include "logic/rules/WearRules.h"

class GuideSteps;
class ItemInfor;
class RowList;
struct ItemActions;

// A fighter amid what he wears, and beside him what he could wear of the bag.
class FighterEquipmentPage : public FighterPage, public FightingPlayerDelegate {
public:
    // With the flag the bag's list opens at its bottom, where the piece lies that the tutorial has him wear.
    static FighterEquipmentPage* create(Dialog* dialog, int fighterId, bool equipmentFlag) {
        return make<FighterEquipmentPage>(dialog, fighterId, equipmentFlag);
    }
    FighterEquipmentPage(Dialog* dialog, const Fighter& fighter, bool bagFromEnd)
        : FighterPage(dialog, fighter), bagFromEnd_(bagFromEnd) {}
    void init() override;
    void onActionNextId(int id) override;

private:
    using Piece = WearRules::Piece;

    void addHeader();
    void addFigure();
    void addSlots();
    void addBag();
    void addGuideSteps(Node* equipAll);
    const Equipment* wornIn(int slot) const;

    void onBtnShapeShiftClick();
    void onBtnTakeoffClick(int slot, Node* cell);
    void onBtnWearClick(const Piece& piece);
    void onBtnEquipAllClick();
    ItemActions actions(std::function<void()> main, bool showsFlaunt);
    void flyToSlotAnim(int slot, const Piece& piece);

    bool bagFromEnd_;
    std::vector<Piece> pieces_;
    std::map<std::uint32_t, Node*> bagCells_;
    Node* panel_ = nullptr;
    RowList* list_ = nullptr;
    FightingPlayer* figure_ = nullptr;
    // Until the answer, which brings a new page.
    bool changing_ = false;
};
