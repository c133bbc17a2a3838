#include "UI/common/dialogs/ConfirmDlg.h"

#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/widgets/TextButton.h"
#include "core/LuaHelper.h"
#include "core/Openers.h"

using Text = const std::string&;
using Runs = const std::vector<MultiColorInforText>&;

static const OpenerEntry plain("ConfirmDlg", [](Node* parent, Text title, Text text, Callback yes, Callback no,
                                                const Pair& values, Text yesText, Text noText, bool closeButton) {
    return ConfirmDlg::create(parent, title, text, yes, no, values, yesText, noText, closeButton);
});
static const OpenerEntry coloured("ConfirmDlg", [](Node* parent, Text title, Text text, Callback yes, Callback no,
                                                   Runs runs, const Pair& values, Text yesText, Text noText,
                                                   bool closeButton) {
    return ConfirmDlg::create(parent, title, text, yes, no, runs, values, yesText, noText, closeButton);
});
static const OpenerEntry scripted("ConfirmDlg", &ConfirmDlg::createByLua);

ConfirmDlg* ConfirmDlg::create(Node* parent, Text title, Text text, Callback yes, Callback no, const Pair& values,
                               Text yesText, Text noText, bool closeButton) {
    auto* dialog = autoreleased(new ConfirmDlg(parent, -133));
    dialog->yes_ = std::move(yes);
    dialog->no_ = std::move(no);
    dialog->values_ = values;
    dialog->initPlain(title, text, yesText, noText, closeButton);
    return dialog;
}

ConfirmDlg* ConfirmDlg::create(Node* parent, Text title, Text text, Callback yes, Callback no, Runs runs,
                               const Pair& values, Text yesText, Text noText, bool closeButton) {
    auto* dialog = autoreleased(new ConfirmDlg(parent, -133));
    dialog->yes_ = std::move(yes);
    dialog->no_ = std::move(no);
    dialog->values_ = values;
    dialog->initCommon(title, yesText, noText, closeButton);

    UIAdapter* ui = UIAdapter::sharedUIAdapter();
    // Its lines may be one character longer than that.
    auto* label = MultiColorLabel::createWithMultiColor(text, ui->getSize(12), Colour::white, runs, ui->getSize(180));
    dialog->addChild(label);
    ui->setLayerPosition(label, 50, 70);
    return dialog;
}

ConfirmDlg* ConfirmDlg::createByLua(Node* parent, Text title, Text text, Text function, int priority) {
    auto* dialog = autoreleased(new ConfirmDlg(parent, priority));
    auto answer = [function](int value) -> Callback {
        if (function.empty()) return {};
        return [function, value] { LuaHelper::sharedLuaHelper()->execWithLuaValue(function.c_str(), value); };
    };
    dialog->yes_ = answer(1);
    dialog->no_ = answer(0);
    dialog->initPlain(title, text, "", "", false);
    return dialog;
}

SpriteButton* ConfirmDlg::initCommon(Text title, Text yesText, Text noText, bool closeButton) {
    DialogFrame::small(this, {.title = title, .closeButton = closeButton});
    UIAdapter* ui = UIAdapter::sharedUIAdapter();
    auto addButton = [&](Text text, const char* usual, float x, void (ConfirmDlg::*press)()) {
        auto* button = ui->createCommonButton(text.empty() ? usual : text, {this, press});
        addChild(button);
        ui->setPosition(button, x, 15);
        addToTouchList(button);
        return button;
    };
    addButton(noText, "取 消", 68, &ConfirmDlg::onBtnNoClick);
    return addButton(yesText, "确 定", 32, &ConfirmDlg::onBtnYesClick);
}

void ConfirmDlg::initPlain(Text title, Text text, Text yesText, Text noText, bool closeButton) {
    SpriteButton* yes = initCommon(title, yesText, noText, closeButton);
    GuideSteps::create(this)->add({4004, 4024}, yes);

    UIAdapter* ui = UIAdapter::sharedUIAdapter();
    Label* label = ui->createTextLabel_Lang(text, 192, 60, 12, Align::Left);
    label->setColour(UIAdapter::light);
    addChild(label);
    ui->setPosition(label, 50, 60);
}

void ConfirmDlg::onBtnYesClick() {
    yes_(values_);
    close();
}

void ConfirmDlg::onBtnNoClick() {
    no_(values_);
    close();
}
