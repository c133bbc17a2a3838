-- The knock-out contest, between two seasons.
LuaHelper:sharedLuaHelper():execFile("PageKit.lua")
GSKnockoutMain = {}

function GSKnockoutMain:init(dialog)
    self.dialog = dialog
    dialog:setCloseByTouchOut()
    PageKit.window(dialog, 300, 160)
    local titleWidth, lineWidth = 58, 210
    PageKit.text(dialog, "淘汰赛", titleWidth, 50, 80, 18)
    PageKit.text(dialog, "本届淘汰赛尚未开始，请少侠静候佳音", lineWidth, 50, 52)
    PageKit.button(dialog, "返 回", "GSKnockoutMain:close", 50, 20)
end

function GSKnockoutMain:close()
    self.dialog:removeFromParent()
end
