-- The cards of what is shown off in the chat. Equipment and fighter are those of the link that was opened last.
LuaHelper:sharedLuaHelper():execFile("PageKit.lua")
ChatCards = {}

local ui = UIAdapter:sharedUIAdapter()

function ChatCards:init(page)
    PageKit.place(page, 440, 256, 50, 44)
    PageKit.text(page, "先在聊天里点开一件装备或一位散仙，再来这里看名片。", 400, 50, 80)
    for place, kind in ipairs({"物品名片", "装备名片", "散仙名片"}) do
        local button = ui:createCommonButton(kind, "ChatCards:open")
        page:addChild(button, 1, place - 1)
        ui:setPosition(button, 25 * place, 50)
        page:addBtnToTouchList(button)
    end
end

function ChatCards:open(button)
    local card = Pair:new_local()
    card:setLuaInt("type", button:getTag())
    -- The client keeps neither the sender of a link nor an item that is no equipment: these are examples.
    card:setLuaString("userName", "道友02")
    card:setLuaInt("userGender", 1)
    card:setLuaInt("id", 502)
    card:setLuaInt("binding", 1)
    CommonUI:sharedCommonUI():showChatFlauntDlg(card)
end
