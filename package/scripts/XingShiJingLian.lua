-- The third tab of the compose dialog: the same list as on the second, of the materials, whose item types are 50 to 59.
LuaHelper:sharedLuaHelper():execFile("XingShiHeLian.lua")
XingShiJingLian = {}

function XingShiJingLian:init(page)
    XingShiHeLian.list(page, "可供精炼的材料", 50, 59)
end
