#pragma once
#include "UI/common/base/Dialog.h"

// The keys of the compose dialog's tabs.
enum eComposeType {
    eComposeType_BaoShi,
    eComposeType_XingShiHeLian,
    eComposeType_XingShiJingLian,
    eComposeType_XinFa,
    eComposeType_ZhenFa,
    eComposeType_FaBao,
    eComposeType_HunPo,
    eComposeType_YuanShen,
    eComposeType_ShenQi,
};

// Makes gems and other items out of lesser ones.
class ComposeDlg : public Dialog {
public:
    static ComposeDlg* create(Node* parent, eComposeType tab);
};
