/*
 * Fills a panel with fixed text and asks the server for nothing. A closed tournament gets one
 * centred line; the other ids get a list with one row for each line.
 */
#include "UI/tournament/GSTextPanel.h"

#include "UI/common/kit/CutLine.h"
#include "UI/common/kit/RowList.h"

GSTextPanel* GSTextPanel::create(Node* parent, GSPanelID id) {
    auto* panel = autoreleased(new GSTextPanel(parent, id));
    if (id == GSPanel_Closed)
        putText(panel, "跨服战维护中，请稍后再来...", {50, 50}, {.size = 14, .colour = UIAdapter::light});
    else
        panel->addLines(id == GSPanel_Rule ? tournament::ruleLines() : tournament::awardLines());
    return panel;
}

void GSTextPanel::addLines(tournament::Lines lines) {
    auto* list = RowList::create(this, {.size = getContentSize(), .cell = ui().getSize(0, 14)});
    // The span is copied, not its texts. That is enough, since the lines are static arrays.
    list->setRows(int(lines.size()), [lines](Node* row, int index) {
        shrinkToWidth(putText(row, lines[index], {0, 50}, {.colour = UIAdapter::light, .align = Align::Left}),
                      row->getContentSize().width);
    });
}
