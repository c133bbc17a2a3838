/*
 * Passes the dialog's name to notBuilt() and returns the result, whatever the arguments.
 */
#include "UI/copy/CopyPayChoiceDlg.h"

#include "UI/common/base/NotBuilt.h"

CopyPayChoiceDlg* CopyPayChoiceDlg::create(Node*, int, int) {
    return notBuilt("CopyPayChoiceDlg");
}
