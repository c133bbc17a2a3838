-- The search for immortals, outside its hours.
LuaHelper:sharedLuaHelper():execFile("PageKit.lua")
FangXianScene = {}

function FangXianScene:init(scene)
    local panel = LuaPanel:createByLua(scene, "FangXianScene")
    PageKit.window(panel, 300, 160)
    PageKit.scenery(panel, "arena/background.jpg")
    PageKit.text(panel, "云海访仙", 76, 50, 80, 18)
    PageKit.text(panel, "仙人云游未归，请少侠改日再来", 172, 50, 52)
    PageKit.button(panel, "返 回", "FangXianScene:leave", 50, 20)
end

function FangXianScene:leave()
    CommonUI:sharedCommonUI():enterScene(SceneType_Home)
end
