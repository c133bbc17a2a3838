/*
 * Builds no dialog: create ignores its parent and returns the result of notBuilt.
 */
#include "UI/task/AutoFightChoiceDlg.h"

#include "UI/common/base/NotBuilt.h"

AutoFightChoiceDlg* AutoFightChoiceDlg::create(Node*) {
    return notBuilt("AutoFightChoiceDlg");
}
