#include "UI/pack/PackDlg.h"

#include "UI/common/base/NotBuilt.h"

PackDlg* PackDlg::create(Node*) {
    return notBuilt("PackDlg");
}
