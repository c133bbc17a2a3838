/*
 * Builds a small pop-up around a count stepper and hands the chosen number to the caller's
 * callback. The upper limit is read from the caller's Pair once, at creation.
 */
#include "UI/shenqi/SelectCountDlg.h"

#include "UI/common/kit/CountStepper.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ScreenKit.h"

SelectCountDlg* SelectCountDlg::create(Node* parent, Pair& limits, Callback answer) {
    auto* dialog = autoreleased(new SelectCountDlg(parent));
    dialog->build(limits.getInt("maxCount"), std::move(answer));
    return dialog;
}

void SelectCountDlg::build(int highest, Callback answer) {
    DialogFrame::small(this);
    putText(this, "选择数量", {50, 85}, {.size = 14, .colour = UIAdapter::light});
    putText(this, "数 量", {20, 52}, {.size = 14});

    CountStepper* count = CountStepper::create(this, {.highest = [highest] { return highest; }});
    // Put before the number at the same place, so that the number is drawn over it.
    putPicture(this, "common/num_input.png", {52.5f, 52});
    count->showIn(putText(this, "", {52.5f, 52}, {.size = 14}));
    count->addCutButton(38, 52);
    count->addAddButton(66, 52);
    count->addMaxButton(82, 52);

    // Reads the count at the press, and answers before it closes the dialog. Cancelling closes it
    // without calling the answer.
    const auto confirm = [this, count, answer] {
        Pair choice;
        choice.set("count", count->getCount());
        answer(choice);
        close();
    };
    putButton(this, "确定", {this, confirm}, {30, 20});
    putButton(this, "取消", {this, &Dialog::close}, {70, 20});
}
