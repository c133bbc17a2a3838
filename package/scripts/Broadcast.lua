-- What is told along the roads: the latest notice of the game masters.
LuaHelper:sharedLuaHelper():execFile("PageKit.lua")
Broadcast = {}

function Broadcast:init(page)
    PageKit.place(page, 440, 256, 50, 44)
    PageKit.text(page, "江湖传闻", 160, 22, 93, 14)
    local news = DataManager:sharedDataManager():getGmData().notify_msg
    PageKit.paragraph(page, news ~= "" and news or "江湖风平浪静，暂无传闻。", 400, 13, 50, 44)
end
