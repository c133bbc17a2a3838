#pragma once
#include "UI/common/base/Dialog.h"

// What there is to do each day.
class DailyDlg : public Dialog {
public:
    // Tabs: 1 routine, 2 liveliness, 3 dungeons, 4 formation maps, 5 star palace.
    static DailyDlg* create(Node* parent, int tab);
};
