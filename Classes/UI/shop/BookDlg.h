#pragma once
#include "UI/common/base/Dialog.h"

// The book merchant's shelf.
class BookDlg : public Dialog {
public:
    static BookDlg* create(Node* parent);
};
