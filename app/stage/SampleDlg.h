#pragma once
#include <string>

#include "UI/common/base/Dialog.h"
#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/DialogFrame.h"

// A dialog that shows one sort of widget on the widget stage.
class SampleDlg : public Dialog {
public:
    static SampleDlg* create(Node* scene, const std::string& title) {
        auto* dialog = autoreleased(new SampleDlg(scene));
        DialogFrame::full(dialog, {.title = title});
        return dialog;
    }

    // At percents of the dialog.
    template <class T>
    T* put(T* node, float x, float y) {
        if (!node->getParent()) addChild(node, 1);
        UIAdapter::sharedUIAdapter()->setPosition(node, x, y);
        return node;
    }
    // The same for what can be pressed.
    template <class T>
    T* putControl(T* control, float x, float y) {
        addToTouchList(control);
        return put(control, x, y);
    }

private:
    explicit SampleDlg(Node* scene) : Dialog(scene, Level::feature) {}
};
