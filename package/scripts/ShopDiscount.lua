-- The shop's first counter: few pieces, cheaper for a while.
LuaHelper:sharedLuaHelper():execFile("PageKit.lua")
ShopDiscount = {}

local counter = 1

function ShopDiscount:init(page)
    self.page = page
    self.onSale = {}
    PageKit.place(page, 440, 256, 50, 44)
    PageKit.text(page, "数量有限，先到先得", 300, 36, 94)
    page:registerEvent(EventType_StoreList)
    page:registerEvent(EventType_StoreDislimit)
    page:registerSocket(221)  -- what comes of a purchase
    self:showGoods()
end

function ShopDiscount:showGoods()
    local goods = {}
    for _, fields in ipairs(PageKit.records(LuaShopDlgDataSender:convertShopItemDiscountToLongString())) do
        local id, price, group, count, seconds, reduced = unpack(fields)
        -- What is sold out while the page is open stays where it was.
        if count ~= 0 or self.onSale[id] then
            self.onSale[id] = true
            table.insert(goods, {id = id, price = "仙石 " .. reduced, left = count, sold = count == 0})
        end
    end
    PageKit.goods(self.page, goods, "ShopDiscount:askToBuy")
end

function ShopDiscount:askToBuy(button)
    PageKit.askToBuy(counter, button:getTag())
end

function ShopDiscount:onEvent(event, pair)
    self:showGoods()
end

function ShopDiscount:onSocketMsg(id, packet)
    PageKit.tellPurchase(packet, "仙石")
end
