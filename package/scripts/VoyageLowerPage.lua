-- The lower half of the voyage: who can be sent.
LuaHelper:sharedLuaHelper():execFile("PageKit.lua")
VoyageLowerPage = {}

local voyageEvent, aboutCancel, aboutFighters = 260, 4, 7

function VoyageLowerPage:init(page)
    local lines = 4
    PageKit.place(page, 440, 110, 50, 24)
    PageKit.text(page, "可派遣的弟子", 160, 22, 84)
    self.names = PageKit.paragraph(page, "", 400, lines, 50, 36)
    page:registerEvent(voyageEvent)
    page:registerSocket(59)
    self:ask()
end

function VoyageLowerPage:ask()
    local question = Buffer:new_local()
    question:pushUInt8(aboutFighters)
    MsgCenter:sharedMsgCenter():send(59, question, false)  -- without a waiting indicator
end

function VoyageLowerPage:onEvent(event, pair)
    if pair:getLuaInt("repType") == aboutFighters then
        self.names:setString((pair:getLuaString("AllName"):gsub(",", "、")))
    end
end

-- Whoever comes home early can be sent again.
function VoyageLowerPage:onSocketMsg(id, packet)
    if packet:readUInt8() == aboutCancel then self:ask() end
end
