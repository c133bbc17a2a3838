-- The exercises of the day or of the week, each with the way to where it is done.
LuaHelper:sharedLuaHelper():execFile("DisciplineCommon.lua")
DisciplineDayPage = {}

local weekly = 2
-- By the page the client knows which dialog to open, and on which tab.
local exercises = {
    {name = "强化装备", page = 11}, {name = "商城寻宝", page = 31}, {name = "整理行囊", page = 50},
    {name = "打坐修炼", page = 100}, {name = "指点散仙", page = 71}, {name = "酒馆访友", page = 90},
    {name = "研习技能", page = 111}, {name = "熔炼神器", page = 121},
}

function DisciplineDayPage:init(page)
    local heading = page:getArgInt("type") == weekly and "本周功课，贵在坚持" or "今日功课，不可荒废"
    Discipline.show(page, heading, function(row, id, done, asked)
        local exercise = exercises[id]
        if not exercise then return end
        PageKit.text(row, exercise.name, 140, 22, 50)
        PageKit.text(row, done .. "/" .. asked, 60, 56, 50)
        local button = UIAdapter:sharedUIAdapter():createCommonButton("前 往", "DisciplineDayPage:go")
        button:setTag(exercise.page)
        row:addChild(button, 1)
        UIAdapter:sharedUIAdapter():setPosition(button, 88, 50)
        page:addBtnToTouchList(button)
    end)
end

function DisciplineDayPage:go(button)
    Discipline.jump(button:getTag())
end

function DisciplineDayPage:onSocketMsg(id, packet)
    Discipline.read(packet)
end
