-- The second tab of the compose dialog. This package has no star stones, so it only lists the gems in the bag.
LuaHelper:sharedLuaHelper():execFile("PageKit.lua")
XingShiHeLian = {}

-- The first stacks whose item type lies between `first` and `last`, in three columns.
function XingShiHeLian.list(page, heading, first, last)
    PageKit.place(page, 440, 256, 50, 44)
    PageKit.text(page, heading, 400, 50, 93, 14)
    local config = ConfigManager:sharedConfigManager():getItemConfig()
    -- No dialog, whatever its name: it hands out the bag's stacks, the next one at each call.
    local bag = ComposeLuaDlg:new_local()
    local shown = 0
    for index = 1, bag:getPacketItemSize() do
        local stack = bag:getPacketItem(index)
        local item = config:getItemInfo(stack.itemId)
        if item.type >= first and item.type <= last and shown < 30 then
            local line = item.name .. " ×" .. (stack.bindingNum + stack.unbindingNum)
            PageKit.text(page, line, 130, 19.5 + 31 * (shown % 3), 82 - 8 * math.floor(shown / 3))
            shown = shown + 1
        end
    end
end

function XingShiHeLian:init(page)
    self.list(page, "可供合炼的宝石", 60, 79)
end
