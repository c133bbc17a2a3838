-- The page of an activity that has nothing but words. They come with the activity's data: {"title": …, "content": …}
LuaHelper:sharedLuaHelper():execFile("PageKit.lua")
ActivityPage = {}

function ActivityPage:init(page)
    local titleSize, lines = 14, 13
    PageKit.place(page, 440, 256, 50, 44)
    PageKit.text(page, PageKit.field(page, "title", "仙缘未至"), 300, 38, 93, titleSize)
    PageKit.paragraph(page, PageKit.field(page, "content", "活动筹备中，敬请期待。"), 400, lines, 50, 44)
end
