-- A counter of the shop that sells at fixed prices. The dialog says which by the argument "type", its tab's id: tab n
-- sells store type n - 1.
LuaHelper:sharedLuaHelper():execFile("PageKit.lua")
ShopCommon = {}

-- By store type: what it is called, and where the player keeps it. The others exchange items for items.
local currencies = {
    [2] = {name = "仙石", purse = "gold"},
    [4] = {name = "礼券", purse = "coupon"},
    [5] = {name = "银币", purse = "tael"},
    [6] = {name = "荣誉", purse = "achievement"},
    [7] = {name = "声望", purse = "prestige"},
    [11] = {name = "龙魂", purse = "moneyArena"},
}

function ShopCommon:init(page)
    self.page = page
    self.tab = page:getArgInt("type")
    self.currency = currencies[self.tab - 1]
    PageKit.place(page, 440, 256, 50, 44)
    self.money = PageKit.text(page, "以物易物", 300, 36, 94)
    page:registerEvent(EventType_StoreList)
    page:registerEvent(EventType_UserInfo)
    page:registerEvent(EventType_UserInfoChange)
    page:registerSocket(221)
    self:showMoney()
    self:showGoods()
end

function ShopCommon:showMoney()
    if not self.currency then return end
    self.money:setString("现有" .. self.currency.name .. " " .. DataManager:sharedDataManager():getUser()[self.currency.purse])
end

function ShopCommon:showGoods()
    local goods = {}
    if self.currency then
        for _, fields in ipairs(PageKit.records(LuaShopDlgDataSender:convertShopItemNormalToLongString(self.tab))) do
            table.insert(goods, {id = fields[1], price = self.currency.name .. " " .. fields[2]})
        end
    else
        for _, fields in ipairs(PageKit.records(LuaShopDlgDataSender:convertShopItemExchangeToLongString(self.tab))) do
            table.insert(goods, {id = fields[1], price = PageKit.itemName(fields[2]) .. " " .. fields[3]})
        end
    end
    PageKit.goods(self.page, goods, "ShopCommon:askToBuy")
end

function ShopCommon:askToBuy(button)
    PageKit.askToBuy(self.tab - 1, button:getTag())
end

function ShopCommon:onEvent(event, pair)
    if event == EventType_StoreList then self:showGoods() else self:showMoney() end
end

function ShopCommon:onSocketMsg(id, packet)
    PageKit.tellPurchase(packet, self.currency and self.currency.name or "材料")
end
