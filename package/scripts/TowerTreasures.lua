-- What guards of the lock-evil tower may find. The dialog around this page is empty, so the way out is here.
LuaHelper:sharedLuaHelper():execFile("PageKit.lua")
TowerTreasures = {}

function TowerTreasures:init(page)
    self.dialog = page:getParent()
    PageKit.window(page, 340, 200)
    PageKit.text(page, "塔中秘宝", 68, 50, 88, 16)
    PageKit.text(page, PageKit.field(page, "content", "秘宝尚未现世"), 200, 50, 77)
    PageKit.text(page, "各层不同，以塔中所示为准", 200, 50, 69)
    local y = 48
    -- Those of some layers, each with its count.
    PageKit.items(page, {{502, 5}, {466, 4}, {503, 5}}, y)
    PageKit.button(page, "关 闭", "TowerTreasures:close", 50, 13)
end

function TowerTreasures:close()
    self.dialog:removeFromParent()
end
