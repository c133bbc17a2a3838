-- What the pages of the discipline share. Message 43 begins with its kind: 1 to 4 bring the rows of a tab, three 16-bit
-- numbers each, and 8 the marks, which earn rewards. The dialog hears of both, and builds the page anew for new rows.
LuaHelper:sharedLuaHelper():execFile("PageKit.lua")
Discipline = {}

local message, toDialog = 43, 4005
local lastList, marks, jump = 4, 8, 20

local function tell(kind, key, value)
    local pair = Pair:new_local()
    pair:setLuaInt("type", kind)
    if key then pair:setLuaInt(key, value) end
    EventManager:sharedEventManager():fire(toDialog, pair)
end

function Discipline.read(packet)
    local kind = packet:readUInt8()
    if kind == marks then
        tell(marks, "marks", packet:readUInt16())
    elseif kind >= 1 and kind <= lastList then
        Discipline.rows = {}
        for index = 1, packet:readUInt8() do
            Discipline.rows[index] = {packet:readUInt16(), packet:readUInt16(), packet:readUInt16()}
        end
        tell(kind)
        Discipline.rows = nil
    end
end

function Discipline.jump(pageId)
    tell(jump, "jumpPageId", pageId)
end

-- `fill` gets each framed row with its three numbers. A page that was not built for an answer has none yet.
function Discipline.show(page, heading, fill)
    PageKit.place(page, 440, 256, 50, 44)
    page:registerSocket(message)
    PageKit.text(page, Discipline.rows and heading or "正在查阅功课……", 400, 50, 93)
    for index, numbers in ipairs(Discipline.rows or {}) do
        local row = PageKit.row(page, 412, 44)
        UIAdapter:sharedUIAdapter():setLayerPosition(row, 50, 95 - 19 * index)
        fill(row, unpack(numbers))
    end
end

function Discipline.item(row, id, count, condition)
    local icon = PageKit.icon(id, 36)
    row:addChild(icon, 1)
    UIAdapter:sharedUIAdapter():setPosition(icon, 7, 50)
    PageKit.text(row, PageKit.itemName(id) .. " x" .. count, 160, 34, 50)
    PageKit.text(row, condition, 120, 82, 50)
end
