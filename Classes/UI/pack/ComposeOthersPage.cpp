/*
 * Shows the recipe of a chosen item and requests its making. The recipe is worked out once, in
 * build, from the kind, the result and the binding rule; the ring of materials, the limits of the
 * count buttons and the request all read it from recipe_. Another choice goes to the dialog, which
 * builds a new page and so a new recipe.
 */
#include "UI/pack/ComposeOthersPage.h"

#include "UI/common/base/Palette.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/pack/ComposeDlg.h"
#include "UI/pack/FramedItem.h"
#include "UI/pack/PackRequests.h"
#include "base/Log.h"
#include "logic/Bag.h"

using namespace ComposeRules;

// A recipe may have more materials than these; they count all the same.
constexpr Point materialSlots[] = {{71.7f, 86.9f}, {82.8f, 89.3f}, {88.5f, 75.6f}, {88.5f, 60.9f}, {82.8f, 47.2f},
                                   {71.7f, 45.2f}, {60.7f, 47.2f}, {55, 60.9f},    {55, 75.6f},    {60.7f, 89.3f}};

ComposeOthersPage* ComposeOthersPage::create(ComposeDlg* dialog, eComposeType kind, const ComposeChoice& choice) {
    auto* page = autoreleased(new ComposeOthersPage(dialog, choice));
    // The kind is needed just while the page is built, so it is passed on here and not stored.
    page->build(kind);
    return page;
}

void ComposeOthersPage::build(eComposeType kind) {
    DropDownBox::Entries types;
    // The value of an entry is its row, taken from the size before the entry is added: 0, 1, 2.
    // The dialog gets it back as the type.
    for (const std::string& title : typeTitles(kind)) types.push_back({int(types.size()), title});
    addTypes(types, palette::yellow, /*canChoose*/ kind != eComposeType_ZhenFa);

    // The highest id stands on top. Souls and spirits, each the material of its next level, say how many the bag holds.
    std::vector<Row> rows;
    for (int result : results(kind, choice_.type))
        rows.insert(rows.begin(),
                    Row{.itemId = result, .pictureOf = result, .number = goesByLevel(kind) ? Bag::count(result) : -1});
    addResults(rows);

    // Set even without a chosen result, because the count buttons and the request read it in
    // either case.
    recipe_ = recipe(kind, choice_.result, choice_.binding);
    if (choice_.result) showRecipe();
    addBottom({{BoundFirst, "优先使用绑定材料"}, {BoundOnly, "仅使用绑定材料"}, {FreeOnly, "仅使用非绑定材料"}});
}

void ComposeOthersPage::showRecipe() {
    put(this, framedItem(choice_.result, "common/item_bk6.png"), {71.7f, 65.8f});
    for (int i = 0; i < int(std::size(materialSlots)); ++i) {
        const bool isNamed = i < int(recipe_.materials.size());
        // Empty frames fill the ring up to recipe_.frames: 3 materials and 5 frames give three
        // items, two empty frames and then the end. Materials beyond the number of frames are
        // still drawn while there are slots.
        if (!isNamed && i >= recipe_.frames) break;
        Node* slot = isNamed ? framedItem(recipe_.materials[i].itemId) : Sprite::create("common/item_bk5.png");
        put(this, slot, materialSlots[i])->setScale(materialScale);
        if (!isNamed) continue;
        // The need grows with the count: 5 owned, 2 needed and a count of 4 read "5/8", in green,
        // as 5 is enough for one. The 1LL makes the product a long long, which the format expects
        // and which keeps it from overflowing an int.
        const auto [itemId, owned, need] = recipe_.materials[i];
        putPicture(slot, "compose/count.png", {50, 17});
        // Green once the bag has enough for one, whatever the count.
        putText(slot, format("%d/%lld", owned, 1LL * choice_.count * need), {92, 17},
                {.size = 13, .colour = owned < need ? Colour::white : Colour{0, 255, 0}, .align = Align::Right});
    }
}

void ComposeOthersPage::onBtnAdd() {
    if (choice_.count < recipe_.most) dialog_->chooseCount(choice_.count + 1);
}

void ComposeOthersPage::onBtnMax() {
    // With nothing to make, or the count already at its maximum, the tap is dropped and the page
    // is not rebuilt.
    if (recipe_.most != 0 && recipe_.most != choice_.count) dialog_->chooseCount(recipe_.most);
}

void ComposeOthersPage::onBtnComfirm() {
    // The count starts at 1, so this also catches a bag with too little for a single item.
    if (choice_.count > recipe_.most) return notice("合成所需材料不足");
    pack::requestCompose(recipe_.firstMaterial, choice_.binding, choice_.count);
}
