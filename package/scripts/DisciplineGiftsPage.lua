-- The gifts that wait along the way.
LuaHelper:sharedLuaHelper():execFile("DisciplineCommon.lua")
DisciplineGiftsPage = {}

function DisciplineGiftsPage:init(page)
    Discipline.show(page, "修为每进一步，师门都有馈赠", function(row, item, count, level)
        Discipline.item(row, item, count, level .. "级时随信送达")
    end)
end

function DisciplineGiftsPage:onSocketMsg(id, packet)
    Discipline.read(packet)
end
