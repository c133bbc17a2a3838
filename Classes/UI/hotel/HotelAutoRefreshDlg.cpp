#include "UI/hotel/HotelAutoRefreshDlg.h"

#include "UI/common/base/NotBuilt.h"

HotelAutoRefreshDlg* HotelAutoRefreshDlg::create(Node*, Callback, Pair&) {
    return notBuilt("HotelAutoRefreshDlg");
}
