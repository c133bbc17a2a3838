-- The shop's top-up tab. It lists what the login announced, [{"gold": 60, "money": 6}, …]; paying is the channel's affair.
LuaHelper:sharedLuaHelper():execFile("PageKit.lua")
ShopTopUp = {}

function ShopTopUp:init(page)
    PageKit.place(page, 440, 256, 50, 44)
    local y = 78
    for channel in LuaShopDlgDataSender:getPayChannelsJsonString():gmatch("%b{}") do
        local gold, money = channel:match('"gold"%s*:%s*(%d+)'), channel:match('"money"%s*:%s*(%d+)')
        if gold and money and y > 0 then
            local row = PageKit.row(page, 412, 36)
            UIAdapter:sharedUIAdapter():setLayerPosition(row, 50, y)
            PageKit.text(row, gold .. " 仙石", 140, 24, 50)
            PageKit.text(row, money .. " 元", 80, 84, 50)
            y = y - 17
        end
    end
    PageKit.text(page, y == 78 and "暂未开放充值" or "一元可得十枚仙石，请在渠道应用内支付", 300, 36, 94)
end
