-- What the marks of the discipline earn.
LuaHelper:sharedLuaHelper():execFile("DisciplineCommon.lua")
DisciplineReward = {}

function DisciplineReward:init(page)
    local marks = page:getArgInt("marks")
    Discipline.show(page, "修行积分：" .. marks, function(row, item, count, needed)
        Discipline.item(row, item, count, marks >= needed and "已达成" or "需要积分 " .. needed)
    end)
end

function DisciplineReward:onSocketMsg(id, packet)
    Discipline.read(packet)
end
