#include "UI/practice/RewardDlg.h"

#include "UI/common/base/NotBuilt.h"

RewardDlg* RewardDlg::create(Node*) {
    return notBuilt("RewardDlg");
}
