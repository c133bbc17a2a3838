#include "UI/hotel/HotelDlg.h"

#include "UI/common/base/NotBuilt.h"

HotelDlg* HotelDlg::create(Node*) {
    return notBuilt("HotelDlg");
}
