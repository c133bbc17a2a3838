/*
 * Answers the request "openTextDialog" with a dialog in the stage's scene and later hands what was
 * typed to EditBox2::answer. The handler registers itself while the program's statics are built,
 * and a new request first takes down a dialog that is still open. Typed text goes through
 * onTextFieldInsert, which lets it in, refuses it or, on a line break, closes the dialog and
 * answers. Escape closes it without an answer from here.
 */
#include "app/TextDialog.h"

#include <algorithm>
#include <climits>
#include <cstring>

#include "UI/common/base/UIAdapter.h"
#include "UI/common/widgets/EditBox2.h"
#include "input/Touches.h"
#include "java/JavaBridge.h"
#include "scene/Scene.h"
#include "scene/Stage.h"

namespace {
constexpr int z = 100000;
constexpr float width = 560, height = 150, fontSize = 28;

// The characters of an input mode; every mode takes a Return.
const char* charactersOf(int mode) {
    switch (mode) {
        case EditBox2InputModeNumeric:
            return "-0123456789";
        case EditBox2InputModeDecimal:
            return "-.0123456789";
        case EditBox2InputModePhone:
            return "+-*#() 0123456789";
        default:
            return nullptr;
    }
}

// An argument that is missing or of another type counts as an empty text or 0.
template <class T>
T argument(const javaBridge::Arguments& all, size_t i) {
    const T* value = i < all.size() ? std::get_if<T>(&all[i]) : nullptr;
    return value ? *value : T();
}
}  // namespace

static const bool answers = [] {
    javaBridge::answer(EditBox2::deviceClass, "openTextDialog", [](const javaBridge::Arguments& all) {
        TextDialog::open({.title = argument<std::string>(all, 0),
                          .text = argument<std::string>(all, 1),
                          .mode = argument<int>(all, 2),
                          .password = argument<int>(all, 3) == EditBox2InputFlagPassword,
                          // 4 is the look of the phone's Return key.
                          .maxLength = argument<int>(all, 5)});
        return javaBridge::Value();
    });
    return true;
}();

void TextDialog::open(const Request& request) {
    // Weak, since the dialog also removes itself, on Return and on Escape.
    static WeakPtr<TextDialog> current;
    if (current) current->removeFromParent();
    Scene* scene = Stage::get().getScene();
    if (!scene) return;
    auto* dialog = autoreleased(new TextDialog(request));
    current = dialog;
    scene->addChild(dialog, z);
    dialog->field_->attachKeyboard();
}

TextDialog::TextDialog(const Request& request) : request_(request) {
    UIAdapter* ui = UIAdapter::sharedUIAdapter();
    addChild(ColourLayer::create({0, 0, 0, 160}));
    auto* panel = ColourLayer::create({40, 48, 56}, {width, height});
    addChild(panel);
    ui->setLayerPosition(panel, 50, 65);
    auto* title = Label::create(request.title, ui->getFontName(), 22);
    panel->addChild(title);
    title->setPosition(width / 2, height - 28);
    auto* keys = Label::create("回车确定，Esc取消", ui->getFontName(), 14);
    panel->addChild(keys);
    keys->setPosition(width / 2, 12);
    auto* line = ColourLayer::create({16, 20, 24}, {width - 40, 52});
    line->setClipping(true);
    panel->addChild(line);
    line->setPosition(20, 24);
    field_ = TextField::create("", ui->getFontName(), fontSize);
    field_->setAnchor({0, 0.5f});
    field_->setPassword(request.password);
    field_->setString(request.text);
    field_->setDelegate(this);
    line->addChild(field_);
    // Places the field before the first frame; the scheduled updates then follow the text as it
    // grows.
    update(0);
    scheduleUpdate();
    touches::add(this, INT_MIN, /*swallows*/ true);
    keys::add(this);
}

// The end of the text stays in sight.
void TextDialog::update(float) {
    // The line is 520 wide. A text of 300 starts at min(10, 210) = 10; one of 600 starts at
    // min(10, -90) = -90, so that it ends at 510 and its beginning is clipped.
    Size line = field_->getParent()->getContentSize();
    field_->setPosition(std::min(10.0f, line.width - 10 - field_->getContentSize().width), line.height / 2);
}

bool TextDialog::onTextFieldInsert(TextField* field, const std::string& text) {
    if (text == "\n") {
        // Copied first, because the removal may destroy the dialog together with its field; no
        // member may be used after it.
        std::string typed = field->getString();
        removeFromParent();
        EditBox2::answer(typed);
        return true;
    }
    const char* allowed = charactersOf(request_.mode);
    // A negative length sets no limit. With 5, the sixth character is refused, as the field
    // already holds five.
    bool full = request_.maxLength >= 0 && field->getCharCount() >= request_.maxLength;
    return full || (allowed && !std::strstr(allowed, text.c_str()));
}

bool TextDialog::onTouchBegan(Touch&) {
    field_->attachKeyboard();
    return true;
}
