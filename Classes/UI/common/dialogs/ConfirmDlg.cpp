/*
 * Asks a question with a yes and a no and answers through a callback for each. The static objects
 * fill openers while the program starts, so that other code can open the dialog without naming
 * this class. Every way in ends in the one constructor, which keeps its own copy of the question,
 * since the callbacks and their values are needed only at the press.
 */
#include "UI/common/dialogs/ConfirmDlg.h"

#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/TextButton.h"
#include "core/LuaHelper.h"
#include "core/Openers.h"

using Text = const std::string&;
using Runs = const std::vector<MultiColorInforText>&;

// For CommonUI, which cannot name a Question.
static const Fill plain(
    openers::confirmDlg,
    [](Node* parent, Text title, Text text, Callback yes, Callback no, const Pair& values, Text yesText, Text noText,
       bool closeButton) -> Node* {
        // The empty braces are the coloured runs. Having none makes the constructor choose the
        // plain label.
        return ConfirmDlg::create(parent, {title, text, yes, no, values, yesText, noText, {}, closeButton});
    });
static const Fill coloured(
    openers::colouredConfirmDlg,
    [](Node* parent, Text title, Text text, Callback yes, Callback no, Runs runs, const Pair& values, Text yesText,
       Text noText, bool closeButton) -> Node* {
        return ConfirmDlg::create(parent, {title, text, yes, no, values, yesText, noText, runs, closeButton});
    });
static const Opens<&ConfirmDlg::createByLua> scripted(openers::scriptConfirmDlg);

ConfirmDlg* ConfirmDlg::create(Node* parent, const Question& question) {
    return autoreleased(new ConfirmDlg(parent, Level::secondPopUp.priority, question));
}

ConfirmDlg* ConfirmDlg::createByLua(Node* parent, Text title, Text text, Text function, int priority) {
    // The name is captured as a copy, because the caller's string may be gone by the time of the
    // press. An empty name gives an empty callback.
    auto answer = [function](int value) -> Callback {
        if (function.empty()) return {};
        return [function, value] { LuaHelper::sharedLuaHelper()->execWithLuaValue(function.c_str(), value); };
    };
    return autoreleased(new ConfirmDlg(parent, priority, {title, text, answer(1), answer(0)}));
}

// Only the priority is open to the caller; the drawing order is that of a second pop-up in any
// case.
ConfirmDlg::ConfirmDlg(Node* parent, int priority, const Question& question)
    : Dialog(parent, Level{.z = Level::secondPopUp.z, .priority = priority}), question_(question) {
    DialogFrame::small(this, {.title = question.title, .closeButton = question.closeButton});
    auto addButton = [&](Text text, const char* usual, float x, void (ConfirmDlg::*press)()) {
        auto* button = putButton(this, text.empty() ? usual : text, {this, press}, {x, 15});
        return button;
    };
    addButton(question.noText, "取 消", 68, &ConfirmDlg::onBtnNoClick);
    // Kept because the guide below points at this button.
    TextButton* yes = addButton(question.yesText, "确 定", 32, &ConfirmDlg::onBtnYesClick);

    constexpr float textWidth = 192;
    if (question.runs.empty()) {
        Label* label = ui().createTextLabel_Lang(question.text, textWidth, 60, 12, Align::Left);
        label->setColour(UIAdapter::light);
        put(this, label, {50, 60});
        // Guide steps belong to plain questions only; coloured ones get none.
        GuideSteps::create(this)->add({4004, 4024}, yes);
    } else {
        auto* label = MultiColorLabel::createWithMultiColor(question.text, ui().getSize(12), Colour::white,
                                                            question.runs, ui().getSize(textWidth));
        addChild(label);
        // This label is placed by its corner, unlike the plain one, so it needs setLayerPosition
        // to be centred.
        ui().setLayerPosition(label, 50, 70);
    }
}

void ConfirmDlg::onBtnYesClick() {
    // The callback runs before close(), as question_ is part of the dialog and may go with it.
    question_.yes(question_.values);
    close();
}

void ConfirmDlg::onBtnNoClick() {
    question_.no(question_.values);
    close();
}
