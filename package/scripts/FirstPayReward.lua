-- What the first top-up brings.
LuaHelper:sharedLuaHelper():execFile("PageKit.lua")
FirstPayReward = {}

local toDialog, wantsToPay = 701, 101

function FirstPayReward:init(page)
    PageKit.place(page, 440, 256, 50, 44)
    PageKit.text(page, "首次充值任意金额，即得以下好礼", 300, 38, 90, 14)
    local y = 56
    PageKit.items(page, {{2600, 1}, {503, 10}, {5002, 3}, {56, 5}}, y)
    PageKit.button(page, "去充值", "FirstPayReward:pay", 50, 16)
end

-- The dialog closes, with this page, and the shop opens on its top-up tab.
function FirstPayReward:pay()
    local pair = Pair:new_local()
    pair:setLuaInt("id", wantsToPay)
    EventManager:sharedEventManager():fire(toDialog, pair)
end
