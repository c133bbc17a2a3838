#pragma once
#include <string>

// What the shop's scripts need of the client: its lists as text, the pay channels, and three values that outlive a
// page. Scripts rely on every oddity here.
class LuaShopDlgDataSender {
public:
    // The list of store type `tab` - 1, which counts as present from then on: "item,price;item,price".
    static std::string convertShopItemNormalToLongString(int tab);
    // Likewise: "item,price item,count;…".
    static std::string convertShopItemExchangeToLongString(int tab);
    // "item,price,group,left,seconds,reduced price;" with a semicolon behind the last record too.
    static std::string convertShopItemDiscountToLongString();
    // Whether store type `type` has goods. Discounts and exchanges answer 1 before their list has come, and discounts
    // 0 ever after.
    static int isShopDataExit(int type);
    static std::string getPayChannelsJsonString();

    // Whether a page that is rebuilt scrolls its list back to the offset.
    static int getOffsetFlag();
    static void setOffsetFlag(int restores);
    static float getOffsetY();
    static void setOffsetY(float offset);
    // Whether the page may ask the server for its list. Opening the shop allows it, the rest is up to the scripts.
    static int getSendFlag();
    static void setSendFlag(int maySend);
};
