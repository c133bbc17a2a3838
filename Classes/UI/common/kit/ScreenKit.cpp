#include "UI/common/kit/ScreenKit.h"

#include "UI/common/base/UIAdapter.h"
#include "UI/common/dialogs/ChoiceDlg.h"
#include "core/CommonUI.h"

void put(Node* parent, Node* node, Point place, int z) {
    if (!node) return;
    parent->addChild(node, z);
    UIAdapter::sharedUIAdapter()->setPosition(node, place.x, place.y);
}

void notice(const std::string& text) {
    CommonUI::sharedCommonUI()->playTextAction(text.c_str(), Colour::yellow, 14, 50, 100);
}

Node* ask(const std::string& text, Callback yes, const Pair& values) {
    if (!CommonUI::sharedCommonUI()->getCurrentScene()) return nullptr;
    return ChoiceDlg::createForChoice(text, [yes, values = Pair(values)]() mutable { yes(values); });
}

Node* ask(const Question& question) {
    const Question& q = question;
    Pair values = q.values;
    CommonUI* ui = CommonUI::sharedCommonUI();
    if (q.runs.empty())
        return ui->showConfirmDlgWithTwoButton(q.title, q.text, q.yes, q.no, values, q.yesText, q.noText,
                                               q.closeButton);
    return ui->showConfirmDlgWithTwoButton(q.title, q.text, q.yes, q.no, q.runs, values, q.yesText, q.noText,
                                           q.closeButton);
}
