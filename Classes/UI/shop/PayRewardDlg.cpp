#include "UI/shop/PayRewardDlg.h"

#include "UI/common/base/NotBuilt.h"

PayRewardDlg* PayRewardDlg::create(Node*) {
    return notBuilt("PayRewardDlg");
}
