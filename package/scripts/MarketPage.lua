-- The market: eight things a day, each of them once.
LuaHelper:sharedLuaHelper():execFile("PageKit.lua")
MarketPage = {}

-- Request 85: a wish and a number. A look with 1 comes from here, one with 0 from the main screen's button.
local look, buy = 1, 2
-- The event that its answer, message 244, fires.
local arrival = 243
-- By the numbers that an offer has for them.
local currencies = {"仙石", "礼券", "银币"}

local function ask(wish, number)
    local body = Buffer:new_local()
    body:pushUInt8(wish)
    body:pushUInt8(number)
    MsgCenter:sharedMsgCenter():send(85, body, false)  -- without a waiting indicator
end

function MarketPage:init(page)
    self.page = page
    self.onSale = {}
    PageKit.place(page, 440, 256, 50, 44)
    PageKit.text(page, "每日换新，每样只有一份", 300, 36, 94)
    page:registerSocket(244)
    self:showGoods()
    ask(look, 1)
end

function MarketPage:offers()
    return LuaMarketDlgDataSender:getMarketSalesItemsDataString()
end

function MarketPage:showGoods()
    local goods = {}
    self.shown = self:offers()
    for slot, fields in ipairs(PageKit.records(self.shown)) do
        local id, count, currency, price, sold = unpack(fields)
        -- What is sold while the page is open stays where it was.
        if sold == 0 or self.onSale[slot] == id then
            self.onSale[slot] = id
            table.insert(goods, {id = id, count = count, price = currencies[currency] .. " " .. price, tag = slot,
                sold = sold ~= 0})
        end
    end
    PageKit.goods(self.page, goods, "MarketPage:askToBuy")
end

function MarketPage:askToBuy(button)
    local slot = button:getTag()
    PageKit.askForPrice(slot, function()
        ask(buy, slot - 1)
        local untilSpinner = 0.5
        CommonUI:sharedCommonUI():showPending(arrival, untilSpinner)
    end)
end

-- The offers, or one of them that is sold; whether the purchase went well, the server says in a message of its own. A
-- list without a change stays, for a button that is built anew under a finger loses its press.
function MarketPage:onSocketMsg(id, packet)
    if self:offers() ~= self.shown then self:showGoods() end
end
