/*
 * Builds three small dialogs for the exchange between two fighters: a picker, a preview of both
 * talent lists and a help text. Each create takes its frame from the same helper, fills it and
 * returns the dialog; the structs themselves hold no state. Only the picker reports back, by
 * calling its handler with the chosen id.
 */
#include "UI/fighter/FighterInheritDlgs.h"

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/RowList.h"
#include "UI/common/widgets/FighterFaceSprite.h"
#include "UI/fighter/FighterPotentialPage.h"
#include "UI/fighter/FighterTexts.h"
#include "base/Log.h"
#include "logic/DataManager.h"
#include "logic/FighterLook.h"
#include "logic/GameLogic.h"
#include "logic/records/Fighter.h"
#include "logic/rules/FighterRules.h"

using namespace fighter;

// All three dialogs get their level and frame here, so a change to either applies to them
// together.
static Dialog* framed(Node* parent, Size size, const char* title) {
    auto* dialog = autoreleased(new Dialog(parent, Level::thirdPopUp));
    DialogFrame::small(dialog, {.size = size, .title = title});
    return dialog;
}

Dialog* FighterInheritSelectFighterDlg::create(Node* parent, std::array<int, 2> chosen, Handler<int> select) {
    Dialog* dialog = framed(parent, {290, 180}, "选择散仙");
    ui().drawFrameInRect(dialog, ui().getSize(8, 32, 274, 115));
    // The level in this text is the constant that the filter below uses, so the two cannot drift
    // apart.
    putText(dialog, format("仅能选择%d级以上的散仙", FighterRules::inheritLevel), {3, 10}, {.align = Align::Left});

    // Taken once when the dialog opens. Characters, fighters below the level and those already on
    // a side are left out; an empty side is a 0 in chosen. If nobody remains, the text is shown
    // over a strip without cells.
    std::vector<std::pair<int, int>> candidates;  // id and level
    for (const auto& [id, fighter] : model().getFighters())
        if (!FighterRules::isCharacter(id) && fighter.level >= FighterRules::inheritLevel &&
            !std::ranges::count(chosen, id))
            candidates.push_back({id, fighter.level});
    if (candidates.empty()) putText(dialog, "暂无满足条件散仙", {50, 50}, {.size = 14});

    auto* strip = RowList::create(
        dialog, {.size = ui().getSize(254, 95), .cell = ui().getSize(65, 95), .strip = true, .gap = ui().getSize(4)});
    strip->setPosition(ui().getSize(18), ui().getSize(42));
    // The candidates are copied into the handler, as the local list is gone when a tap comes. The
    // index of the tapped cell is the index in that list, so both must keep the same order.
    strip->onTap = {dialog, [=](int index) {
                        select(candidates[std::size_t(index)].first);
                        dialog->close();
                    }};
    // This callback has its own copy of the list for the same reason.
    strip->setRows(int(candidates.size()), [candidates](Node* cell, int index) {
        const auto [id, level] = candidates[std::size_t(index)];
        putPicture(cell, "fighter/inherit/preview_frame.png", {50, 50});
        put(cell, FighterFaceSprite::create(GameLogic::sharedGameLogic()->getHeadFile(id), "common/item_bk5.png"),
            {50, 66})
            ->setFaceScale(0.9f);
        putText(cell, FighterLook::fighterName(id), {50, 28});
        putText(cell, format("Lv.%d", level), {50, 12});
    });
    return dialog;
}

Dialog* FighterInheritPreviewDlg::create(Node* parent, const Fighter& left, const Fighter& right) {
    Dialog* dialog = framed(parent, {275, 150}, "天赋预览");
    putPicture(dialog, "copy/line4.png", {50, 80});
    Sprite* board = putPicture(dialog, "fighter/inherit/preview_bk.jpg", {50, 43});
    // Left and right differ only in the column, a quarter and three quarters across the board.
    // Both fighters are read while the dialog is built, so it does not follow later changes.
    for (auto [fighter, x] : {std::pair{&left, 25.f}, {&right, 75.f}}) {
        putText(board, FighterLook::fighterName(fighter->id), {x, 81.5f}, {.colour = beige});
        // An empty talent has type 0 and writes nothing, but still takes its line, so the talents
        // of both sides stay level. The lines lie at 58.2, 38.2 and 18.2; if the second is empty,
        // the third is still at 18.2.
        for (float y = 58.2f; const FighterRules::Talent talent : FighterRules::talents(*fighter)) {
            if (talent.type)
                putText(board, FighterPotentialPage::getPotNameByType(talent.type) + talentBonus(talent.value), {x, y},
                        {.colour = beige});
            y -= 20;
        }
    }
    return dialog;
}

Dialog* FighterInheritHelpDlg::create(Node* parent) {
    Dialog* dialog = framed(parent, {260, 160}, "换 功");
    putPicture(dialog, "copy/line4.png", {50, 80});
    const TextLook look{.colour = beige, .width = 234, .align = Align::Left};
    putText(dialog, "1、换功可以将一名散仙（非主将）的经验，资质，潜力，仙丹，元神等能力与另一名散仙（非主将）互换",
            {50, 58}, look);
    // Takes the required level from the rules, as the picker does.
    putText(dialog, format("2、进行换功的散仙等级至少需要达到%d级", FighterRules::inheritLevel), {50, 32}, look);
    return dialog;
}
