/*
 * Draws two columns of extra attributes side by side, for looking only: it changes no piece and
 * sends nothing. create builds the frame, the title and both columns at once from lists it is
 * handed, and drawEqInfoLayer serves for either column.
 */
#include "UI/upgrade/UpgradeInheritPreviewDialog.h"

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ScreenKit.h"
#include "base/Log.h"
#include "logic/records/Item.h"
#include "logic/rules/InheritRules.h"
#include "logic/rules/PurifyRules.h"

// Sizes in design units; `inset` is its distance from the top.
static void addTitleBar(Node* parent, const std::string& title, Size size, float inset, float fontSize) {
    Layer* bar = ui().createColorLayer({80, 150, 200, 150}, size.width, size.height);
    parent->addChild(bar, 1);
    const Size room = parent->getContentSize(), own = bar->getContentSize();
    // The two sizes are already scaled and only the inset still has to be. In design units, a bar
    // 112 by 20 in a column 120 by 120 with inset 5 lands at x 4, y 95.
    bar->setPosition((room.width - own.width) / 2, room.height - own.height - ui().getSize(inset));
    putText(bar, title, {50, 50}, {.size = fontSize, .colour = UIAdapter::light});
}

UpgradeInheritPreviewDialog* UpgradeInheritPreviewDialog::create(Node* parent, const std::list<ExProp>& source,
                                                                 const std::list<ExProp>& target) {
    auto* dialog = autoreleased(new UpgradeInheritPreviewDialog(parent));
    DialogFrame::small(dialog, {.size = {320, 200}});
    addTitleBar(dialog, "附加属性预览", {276, 30}, 0, 14);
    dialog->drawEqInfoLayer(source, "原始装备", 27);
    dialog->drawEqInfoLayer(target, "继承装备", 73);
    return dialog;
}

void UpgradeInheritPreviewDialog::drawEqInfoLayer(const std::list<ExProp>& attributes, const std::string& title,
                                                  float x) {
    Layer* column = ui().createFrameLayer(120, 120);
    addChild(column, 1);
    ui().setLayerPosition(column, x, 50);
    addTitleBar(column, title, {112, 20}, 5, 12);
    // Heights are percentages of the column. The lines fall at 62, 45.3, 28.6 and 11.9, so four
    // attributes fit; a fifth would lie below the edge.
    float y = 62;
    for (const auto& [type, value] : attributes) {
        putText(column, PurifyRules::name(type) + format("%.1f", InheritRules::shownValue(type, value)), {10, y},
                {.size = 10, .colour = UIAdapter::light, .align = Align::Left});
        y -= 16.7f;
    }
}
