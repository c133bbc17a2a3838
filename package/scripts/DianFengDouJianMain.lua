-- The peak duel, between two seasons.
LuaHelper:sharedLuaHelper():execFile("PageKit.lua")
DianFengDouJianMain = {}

function DianFengDouJianMain:init(panel)
    PageKit.window(panel, 300, 160)
    PageKit.scenery(panel, "arena/background.jpg")
    PageKit.text(panel, "巅峰斗剑", 76, 50, 80, 18)
    PageKit.text(panel, "本届斗剑尚未开始，请少侠静候佳音", 200, 50, 52)
    PageKit.button(panel, "返 回", "DianFengDouJianMain:leave", 50, 20)
end

function DianFengDouJianMain:leave()
    CommonUI:sharedCommonUI():enterScene(SceneType_Home)
end
