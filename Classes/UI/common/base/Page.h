#pragma once
#include "UI/common/base/ResPreloader.h"
#include "UI/common/base/TouchHost.h"

class Dialog;

// A part of a dialog: the content of a tab, a side list. It gets the touches inside its box before its dialog does, and
// keeps them, unless it is hidden. It starts with size 0, so it hears nothing until it has been given a size.
//   setContentSize(ui().getSize(300, 240));
//   ui().setLayerPosition(this, 60, 45);
class Page : public TouchHost {
public:
    // Without parent and touches, for scripts.
    Page();
    // Served `priorityOffset` steps before the dialog.
    explicit Page(Dialog* dialog, int z = 0, int priorityOffset = 1);
    // For the touch rectangle, when the dialog is drawn at another scale.
    virtual void setPageScale(float scale) { pageScale_ = scale; }

    bool onTouchBegan(Touch& touch) override;

protected:
    ResPreloader preloader_;

private:
    float pageScale_ = 1;
};

// A page without content of its own, for controls that a dialog places freely.
class EmptyPage : public Page {
public:
    static EmptyPage* create(Dialog* dialog);
    void touchEnable(TouchDelegate* control) { addToTouchList(control); }

private:
    using Page::Page;
};
