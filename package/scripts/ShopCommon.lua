-- A counter of the shop that sells at fixed prices. The dialog says which one by the argument "type", its tab's id.
LuaHelper:sharedLuaHelper():execFile("PageKit.lua")
ShopCommon = {}

function ShopCommon:init(page)
    self.page = page
    self.counter = page:getArgInt("type")
    -- The market has a single counter and names none.
    if self.counter == 0 then self.counter = 2 end
    PageKit.place(page, 440, 256, 50, 44)
    self.money = PageKit.text(page, "", 300, 36, 94)
    page:registerEvent(EventType_StoreList)
    page:registerEvent(EventType_UserInfo)
    page:registerSocket(221)
    self:showMoney()
    self:showGoods()
end

function ShopCommon:showMoney()
    local user = DataManager:sharedDataManager():getUser()
    self.money:setString("仙石 " .. user.gold .. "    礼券 " .. user.coupon)
end

function ShopCommon:showGoods()
    local goods = {}
    -- The text of counter n is asked for by n + 1.
    local text = LuaShopDlgDataSender:convertShopItemNormalToLongString(self.counter + 1)
    for _, fields in ipairs(PageKit.records(text)) do
        table.insert(goods, {id = fields[1], price = fields[2]})
    end
    PageKit.goods(self.page, goods, "ShopCommon:askToBuy")
end

function ShopCommon:askToBuy(button)
    local item = ConfigManager:sharedConfigManager():getItemConfig():getItemInfo(button:getTag())
    CommonUI:sharedCommonUI():showLuaConfirmDlg("购 买", "确定购买" .. item.name .. "？", "ShopCommon:buy", item.id)
end

function ShopCommon:buy(item)
    PageKit.buy(self.counter, item)
end

function ShopCommon:onEvent(event, pair)
    if event == EventType_StoreList then self:showGoods() end
    if event == EventType_UserInfo then self:showMoney() end
end

function ShopCommon:onSocketMsg(id, packet)
    PageKit.tellPurchase(packet)
end
