/*
 * Loads the goods when the list is first asked for and keeps them in file order for later searches
 * by id.
 */
#include "config/HotelQiYuanConfig.h"

#include "config/ConfigManager.h"

const std::vector<QiYuanItem>& HotelQiYuanConfig::getQiYuanItemList() {
    // Emptiness doubles as "not loaded yet", so a table without rows is read again at each call.
    if (goods_.empty())
        for (Row row : file_) goods_.push_back({row.integer("id"), row.integer("itemId"), row.integer("price")});
    return goods_;
}

const QiYuanItem& HotelQiYuanConfig::getQiYuanItem(int id) const {
    // Static, because the caller gets a reference that must outlive this call.
    static const QiYuanItem none;
    for (const QiYuanItem& item : goods_)  // empty until the list has been asked for
        if (item.id == id) return item;
    return none;
}

HotelQiYuanConfig* ConfigManager::getHotelQiYuanConfig(std::string cacheKey) {
    return cached<HotelQiYuanConfig>(cacheKey, "getHotelQiYuanConfig");
}
