/*
 * Shows the basic widgets in four dialogs: buttons, edit boxes, lists and counters. The table at
 * the end hands each opener to the widget stage, which calls it with its own scene on a press.
 * Each opener makes a SampleDlg and places widgets by percent, with putControl for what can be
 * pressed and put for the rest; the lists are the exception and are placed in the dialog's own
 * units. Most presses answer with a notice, so that one sees they arrived.
 */
#include "UI/common/kit/Badges.h"
#include "UI/common/kit/CountStepper.h"
#include "UI/common/kit/Countdown.h"
#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/RowList.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/AsyncImageButton.h"
#include "UI/common/widgets/EditBox2.h"
#include "UI/common/widgets/StrokeLabel.h"
#include "UI/common/widgets/TabButton.h"
#include "app/stage/SampleDlg.h"
#include "app/stage/WidgetStage.h"
#include "base/Log.h"
#include "draw/NineSlice.h"
#include "input/TextField.h"

namespace {

// Returns the label so that a stepper or a countdown can go on writing to it.
Label* say(SampleDlg* dialog, const std::string& text, float x, float y) {
    Label* label = dialog->put(ui().createSimpleLabel(text, 10), x, y);
    label->setColour(UIAdapter::light);
    return label;
}

void showButtons(Node* scene) {
    auto* dialog = SampleDlg::create(scene, "按 钮");
    // One answer for all the buttons here. The cast gives null for anything but a TextButton, so
    // picture buttons, like text buttons without text, are reported as 图片, while the first style
    // reports 按了样式0.
    auto pressed = [](Node* button) {
        auto* text = dynamic_cast<TextButton*>(button);
        notice("按了" + (text && !text->getText().empty() ? text->getText() : "图片"));
    };
    // A column for each style, the usable button above the disabled one. Columns stand at 14, 32,
    // 50, 68 and 86 percent; a sixth would land at 104, outside the dialog.
    for (int style = 0; style < eButtonStyleMaxCount; ++style) {
        auto look = eButtonImageStyle(style);
        float x = 14 + 18 * float(style);
        dialog->putControl(ui().createFlexibleTextButton(format("样式%d", style), pressed, 60, look), x, 80);
        dialog->putControl(ui().createFlexibleTextButton("禁用", pressed, asWideAsText, look), x, 68)->setDisable(true);
    }
    dialog->putControl(ui().createFlexibleTextButton("按文字定宽", pressed, asWideAsText, eButtonStyle0), 16, 54);
    dialog->putControl(ui().createColorTextButton("色块", pressed, 60, 24, {120, 40, 40}), 36, 54);
    dialog->putControl(SpriteButton::buttonWithSingleFile(pressed, "common/add.png"), 50, 54);
    dialog->putControl(SpriteButton::buttonWithSingleFileAsync(pressed, "common/item_bk5.png", {64, 64}), 62, 54);
    dialog->putControl(AsyncImageButton::create("common/item_bk2.png", pressed), 76, 54);
    dialog->putControl(AsyncImageButton::createWithSize("common/item_bk2.png", pressed, {100, 50}), 90, 54);

    // The cast is unchecked, so this may be given to TabButtons only.
    Press choose = [](Node* tab) { static_cast<TabButton*>(tab)->setSelect(true); };
    for (int key = 1; key <= 3; ++key) {
        auto* tab = dialog->putControl(TabButton::create(choose, format("标签%d", key), key), 14 + 18 * float(key), 34);
        if (key == 1) tab->setSelect(true);
        if (key == 3) tab->updateState();  // lights its red dot
    }
    RedDot::create(dialog->putControl(ui().createCommonButton("红点", pressed), 50, 18), {.x = 92, .y = 85})
        ->setVisible(true);
}

void showEditBoxes(Node* scene) {
    auto* dialog = SampleDlg::create(scene, "输 入 框");
    struct {
        const char* hint;
        int mode, flag, length;
    } boxes[] = {
        {"点这里输入", EditBox2InputModeAny, EditBox2InputFlagCapAll, 30},
        {"密码", EditBox2InputModeAny, EditBox2InputFlagPassword, 12},
        {"三位数字", EditBox2InputModeNumeric, EditBox2InputFlagCapAll, 3},
    };
    // Three boxes go to 75, 55 and 35. The loop leaves y at 15, which is where the filled box
    // goes.
    float y = 75;
    for (const auto& kind : boxes) {
        auto* box = dialog->putControl(ui().createEditBox({200, 26}), 50, y);
        box->setPlaceholder(kind.hint);
        box->setInputMode(kind.mode);
        box->setInputFlag(kind.flag);
        box->setMaxLength(kind.length);
        y -= 20;
    }
    auto* filled =
        dialog->putControl(ui().createEditBoxWithBackground({200, 26}, "friend/searchFriendEditBox.png"), 50, y);
    filled->setText("一段很长很长很长很长很长很长很长很长很长的文字，后面看不见");
}

// Three uses of RowList: a plain column, a grid and a sideways strip. Each time setRows gets the
// number of rows and a function that fills an empty row for a given index, counted from 0.
void showLists(Node* scene) {
    auto* dialog = SampleDlg::create(scene, "列 表");
    Size size = dialog->getContentSize();

    auto* rows = RowList::create(dialog, {.size = {380, 444}, .cell = {0, 60}, .gap = 4, .bar = true});
    rows->setPosition(30, 66);
    // Finds the label by the tag 1 that the filling function below gives it. Neither the lookup
    // nor the cast is checked, so each row needs a Label under that tag.
    rows->onMark = [](Node* row, bool selected) {
        static_cast<Label*>(row->getChildByTag(1))->setColour(selected ? Colour::yellow : UIAdapter::light);
    };
    rows->setRows(20, [rows](Node* row, int index) {
        ui().drawFrame(row, 3);
        Label* text = ui().createSimpleLabel(format("第%d行", index + 1), 12);
        row->addChild(text, 1, 1);
        ui().setPosition(text, 25, 50);
        // index is copied, because the press comes long after the filling function has returned.
        auto* button = ui().createCommonButton("领 取", [index] { notice(format("领取%d", index + 1)); });
        row->addChild(button, 1);
        ui().setPosition(button, 75, 50);
        // These buttons are made known to the list, not put on the dialog's touch list with
        // putControl.
        rows->addButton(button);
    });
    rows->onTap = [](int index) { notice(format("选中第%d行", index + 1)); };

    auto* grid = RowList::create(dialog, {.size = {440, 220}, .cell = {110, 110}, .columns = 4});
    // Counted back from the dialog's width, so that grid and strip keep their distance from the
    // right edge.
    grid->setPosition(size.width - 480, 290);
    grid->setRows(6, [](Node* row, int index) {
        // Even cells show item 2200, odd ones 502. Counts run 0, 11, 22 up to 55, which includes a
        // cell with none, and only the last two are bound.
        auto* cell = ItemCell::create(index % 2 ? 502 : 2200, {.size = 96, .count = index * 11, .bound = index > 3});
        row->addChild(cell);
        ui().setPosition(cell, 50, 50);
    });
    auto* strip = RowList::create(dialog, {.size = {440, 110}, .cell = {110, 0}, .strip = true});
    strip->setPosition(size.width - 480, 120);
    strip->setRows(8, [strip](Node* row, int index) {
        // The first cell gets item id 0, the other seven a real id.
        auto* cell = ItemCell::create(index ? 1529 : 0,
                                      {.size = 96, .count = 1, .bound = true, .boundPlace = DockType_CornerTR});
        row->addChild(cell);
        ui().setPosition(cell, 50, 50);
        strip->addButton(cell);
    });
}

void showCounts(Node* scene) {
    auto* dialog = SampleDlg::create(scene, "数 量");
    // Makes the three buttons of one stepper at height y and leaves open where the number appears.
    // The callers settle that with showIn: a label, an edit box and a bare text field.
    auto addStepper = [dialog](float y) {
        auto* stepper = CountStepper::create(dialog, {.highest = [] { return 99; }, .digits = 5});
        stepper->addCutButton(30, y);
        stepper->addAddButton(58, y);
        stepper->addMaxButton(68, y);
        return stepper;
    };
    addStepper(75)->showIn(say(dialog, "1", 44, 75));
    addStepper(60)->showIn(dialog->putControl(ui().createEditBox({70, 24}), 44, 60));
    // Made ahead of its button, whose press needs it to open the keyboard. It gets its parent only
    // below, as a child of that button, and so is placed within the button and not by percents of
    // the dialog.
    auto* field = ui().createTextField("1", 70, 14, 14);
    addStepper(45)->showIn(field);
    dialog
        ->putControl(SpriteButton::buttonWithFiles([field] { field->attachKeyboard(); }, "common/num_input.png"), 44,
                     45)
        ->addChild(field, 2);

    // Empty until the countdown writes the remaining time into it; after 10 seconds the notice
    // follows.
    Label* rest = say(dialog, "", 50, 25);
    Countdown::create(dialog, 10, {rest, [rest](int seconds) { rest->setString(ui().getTime(seconds)); }},
                      [] { notice("时间到"); });
}

// They register themselves with the widget stage.
const StageButton samples[] = {
    {"按钮", showButtons},
    {"输入框", showEditBoxes},
    {"列表", showLists},
    {"数量", showCounts},
};

}  // namespace
