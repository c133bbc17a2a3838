#pragma once
#include <vector>

#include "config/Config.h"
#include "config/TableReader.h"

// What the tavern gives for wish points (祈愿).
struct QiYuanItem {
    int id = 0;
    int itemId = 0;
    int price = 0;
};

class HotelQiYuanConfig : public Config {
public:
    const std::vector<QiYuanItem>& getQiYuanItemList();
    // Finds goods only after the list has been asked for; id 0 when there is none.
    const QiYuanItem& getQiYuanItem(int id) const;

private:
    TableReader file_{"config/hotelQiYuan.xml"};
    std::vector<QiYuanItem> goods_;
};
