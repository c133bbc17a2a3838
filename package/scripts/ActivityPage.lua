-- The page of an activity that has nothing but words. They come with the activity's data: {"title": …, "content": …}
LuaHelper:sharedLuaHelper():execFile("PageKit.lua")
ActivityPage = {}

-- A text out of the data, or the other one when there is none.
local function field(data, name, otherwise)
    local rest = data:match('"' .. name .. '"%s*:%s*"(.*)')
    return rest and decodeJsonString(rest) or otherwise
end

function ActivityPage:init(page)
    local data = page:getArgString("json_data")
    PageKit.place(page, 440, 256, 50, 44)
    PageKit.text(page, field(data, "title", "仙缘未至"), 300, 38, 93, 14)
    PageKit.paragraph(page, field(data, "content", "活动筹备中，敬请期待。"), 400, 13, 50, 44)
end
