-- The skill dialog's fifth tab: how far the chosen fighter has come.
LuaHelper:sharedLuaHelper():execFile("PageKit.lua")
SkillExtentReached = {}

local realms = {"初窥门径", "略有小成", "登堂入室", "炉火纯青", "出神入化"}
local levelsPerRealm = 20

function SkillExtentReached:init(page)
    PageKit.place(page, 400, 288, 58, 45.5)
    local id = page:getArgInt("fighterId")
    local fighter = DataManager:sharedDataManager():getFighterInfoById(id)
    if not fighter then return end

    local realm = math.min(math.floor(fighter.level / levelsPerRealm) + 1, #realms)
    PageKit.text(page, "当前境界：" .. realms[realm], 320, 50, 80, 16)
    PageKit.text(page, "等级：" .. fighter.level, 320, 50, 66)
    PageKit.text(page, "修为：" .. fighter.practiceExp .. "/" .. fighter.practiceExpMax, 320, 50, 57)
    PageKit.text(page, "元神力：" .. fighter.soul .. "/" .. fighter.soulMax, 320, 50, 48)
    local ahead = "已无境界可破。"
    if realm < #realms then ahead = "修到" .. realm * levelsPerRealm .. "级，便是" .. realms[realm + 1] .. "。" end
    PageKit.text(page, ahead, 320, 50, 34)
end
