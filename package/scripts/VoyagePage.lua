-- The upper half of the voyage: how far the player has come, and which ships are out.
-- Questions and answers are message 59; the first byte says what it is about. The client reads the answers into an event
-- of numbers and texts, which has no name of its own.
LuaHelper:sharedLuaHelper():execFile("PageKit.lua")
VoyagePage = {}

local voyageEvent, aboutSlots, aboutStart = 260, 1, 3

function VoyagePage:init(page)
    local lines = 5
    PageKit.place(page, 440, 128, 50, 64)
    self.level = PageKit.text(page, "远航等级 --", 160, 22, 86)
    self.explored = PageKit.text(page, "已探索 --", 160, 70, 86)
    self.ships = PageKit.paragraph(page, "船队正在归来……", 400, lines, 50, 38)
    page:registerEvent(voyageEvent)
    page:registerSocket(59)
    local question = Buffer:new_local()
    question:pushUInt8(aboutSlots)
    MsgCenter:sharedMsgCenter():send(59, question, false)  -- without a waiting indicator
end

function VoyagePage:onEvent(event, pair)
    if pair:getLuaInt("repType") ~= aboutSlots then return end
    self.level:setString("远航等级 " .. pair:getLuaInt("voyageLevel"))
    self.explored:setString("已探索 " .. pair:getLuaInt("exploredCount"))
    local lines = {}
    for _, ship in ipairs(PageKit.records(pair:getLuaString("onGoingExplores"))) do
        table.insert(lines, "第" .. ship[1] .. "艘船正在海上")
    end
    self.ships:setString(#lines > 0 and table.concat(lines, "\n") or "所有船只都在港口。")
end

-- Nothing on the two sample pages starts a voyage or breaks one off, but they know the answers.
function VoyagePage:onSocketMsg(id, packet)
    if packet:readUInt8() == aboutStart then
        PageKit.notice(packet:readUInt8() == 1 and "扬帆起航！" or "现在不能出航")
    end
end
