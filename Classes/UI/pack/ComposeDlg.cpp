#include "UI/pack/ComposeDlg.h"

#include "UI/common/base/NotBuilt.h"

ComposeDlg* ComposeDlg::create(Node*, eComposeType) {
    return notBuilt("ComposeDlg");
}
