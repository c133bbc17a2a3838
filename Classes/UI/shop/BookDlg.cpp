#include "UI/shop/BookDlg.h"

#include "UI/common/base/NotBuilt.h"

BookDlg* BookDlg::create(Node*) {
    return notBuilt("BookDlg");
}
