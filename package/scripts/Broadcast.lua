-- What is told along the roads: the latest notice of the game masters, or else the rumours. Whoever listens in spreads
-- the next one, which crosses the top of the window; all of them would hide the purse for a minute.
LuaHelper:sharedLuaHelper():execFile("PageKit.lua")
Broadcast = {}

local rumours = {
    "青云客栈新到一批百年佳酿，来者有份。",
    "昆仑战场今夜点将，两派弟子早做准备。",
    "云渡口的船家说，东海之上又见仙山。",
}
local spread = 0

function Broadcast:init(page)
    local titleSize, lines = 14, 13
    PageKit.place(page, 440, 256, 50, 44)
    PageKit.text(page, "江湖传闻", 160, 22, 93, titleSize)
    local news = DataManager:sharedDataManager():getGmData().notify_msg
    PageKit.paragraph(page, news ~= "" and news or table.concat(rumours, "\n"), 400, lines, 50, 44)
    spread = spread % #rumours + 1
    GameLogic:sharedGameLogic():addUserMsgData(rumours[spread])
end
