-- The page of an activity that has nothing but words. They come with the activity's data: {"title": …, "content": …}
LuaHelper:sharedLuaHelper():execFile("PageKit.lua")
ActivityPage = {}

function ActivityPage:init(page)
    PageKit.place(page, 440, 256, 50, 44)
    PageKit.text(page, PageKit.field(page, "title", "仙缘未至"), 300, 38, 93, 14)
    PageKit.paragraph(page, PageKit.field(page, "content", "活动筹备中，敬请期待。"), 400, 13, 50, 44)
end
