-- What the pages of this package share. A page runs this file first, which costs nothing the second time:
--     LuaHelper:sharedLuaHelper():execFile("PageKit.lua")
-- Lengths are design units: the window is 320 of them high. Places are percents of the parent.
PageKit = {}

local ui = UIAdapter:sharedUIAdapter()
local left = 0
local light, yellow = Colour(248, 230, 175), Colour(255, 215, 0)

-- Gives the page its place in the dialog. What it covers, the dialog's own buttons do not hear: leave the title free.
function PageKit.place(page, width, height, x, y)
    page:setContentSize(ui:getSize(width, height))
    ui:setLayerPosition(page, x, y)
    local frameStyle = 1
    ui:drawFrame(page, frameStyle)
end

-- For a screen with nothing behind it: a background of its own, in the middle.
function PageKit.window(screen, width, height)
    screen:setContentSize(ui:getSize(width, height))
    ui:setLayerPosition(screen, 50, 50)
    local withTitle, opacity = false, 242
    ui:drawCommonDlg(screen, withTitle, opacity)
end

-- The view behind a screen that is alone in its scene.
function PageKit.scenery(screen, picture)
    local view = Sprite:create(picture)
    screen:addChild(view, -10)
    ui:setPosition(view, 50, 50)
end

-- A text out of the data of the page's activity, or the other one when there is none.
function PageKit.field(page, name, otherwise)
    -- Decoding stops at the closing quotation mark.
    local rest = page:getArgString("json_data"):match('"' .. name .. '"%s*:%s*"(.*)')
    return rest and decodeJsonString(rest) or otherwise
end

-- A line of text, as wide as `width`, with its middle at x and y.
function PageKit.text(parent, text, width, x, y, size)
    local label = ui:createStrokeLabel(text, width, 14, size or 12, left, light)
    parent:addChild(label, 2)
    ui:setPosition(label, x, y)
    return label
end

-- Several lines, broken where the width ends.
function PageKit.paragraph(parent, text, width, lines, x, y)
    local unused = false
    local label = ui:createTextLabel(text, width, 16 * lines, 12, left, unused, lines)
    label:setColour(light)
    parent:addChild(label, 2)
    ui:setPosition(label, x, y)
    return label
end

-- `handler` names the function that gets the button pressed.
function PageKit.button(screen, text, handler, x, y)
    local button = ui:createCommonButton(text, handler)
    screen:addChild(button, 1)
    ui:setPosition(button, x, y)
    screen:addBtnToTouchList(button)
end

-- A framed line, for the caller to place.
function PageKit.row(parent, width, height)
    local frameStyle = 3
    local row = ui:createFrameLayer(width, height, frameStyle)
    parent:addChild(row)
    return row
end

function PageKit.itemName(id)
    return ConfigManager:sharedConfigManager():getItemConfig():getItemInfo(id).name
end

-- A picture as large as `size`, for the caller to place. Nothing reads the nil.
function PageKit.icon(itemId, size)
    return ui:CreateActionSprite(itemId, nil, ui:getSize(size, size))
end

-- Items side by side with their names below: {{503, 5}, {515, 2}} is five of the one and two of the other.
function PageKit.items(parent, items, y)
    local centre = 1
    for index, item in ipairs(items) do
        local icon = PageKit.icon(item[1], 44)
        parent:addChild(icon, 1)
        ui:setPosition(icon, 100 * (index - 0.5) / #items, y)
        local name = ui:createStrokeLabel(PageKit.itemName(item[1]) .. "x" .. item[2], 104, 14, 11, centre, light)
        parent:addChild(name, 2)
        name:setPosition(icon:getPositionX(), icon:getPositionY() - ui:getSize(32))
    end
end

function PageKit.notice(text)
    CommonUI:sharedCommonUI():playLuaTextAction(text)
end

-- Lists that the client hands over as text: "101,20;102,35" is {{101, 20}, {102, 35}}.
function PageKit.records(text)
    local records = {}
    for record in text:gmatch("[^;|]+") do
        local fields = {}
        for number in record:gmatch("-?%d+") do table.insert(fields, tonumber(number)) end
        table.insert(records, fields)
    end
    return records
end

local function nameOf(good)
    return PageKit.itemName(good.id) .. (good.count and " x" .. good.count or "")
end

-- Goods with their prices as texts, in a list that scrolls. `buy` names the function that gets the button pressed; the
-- button's tag is the item, or the `tag` of the good. One that is `sold` keeps its place, and so does the list that is
-- shown anew: no other good comes under a thumb.
function PageKit.goods(page, goods, buy)
    local listTag, rowHeight, vertical = 1, 44, 1
    local view = ui:getSize(420, 210)
    local content = ui:getSize(420, math.max(rowHeight * #goods, 210))
    local offset = Point(0, view.height - content.height)
    local former = tolua.cast(page:getChildByTag(listTag), "ScrollViewPage")
    if former and #PageKit.goodsShown == #goods then offset = former:getContentOffset() end
    page:removeChildByTag(listTag)
    PageKit.goodsShown = goods
    local list = ScrollViewPage:create(page, view, content)
    list:setDirection(vertical)
    page:addChild(list, 1, listTag)
    list:setPosition(ui:getSize(10), ui:getSize(6))
    page:addLayerToTouchList(list)
    for index, good in ipairs(goods) do
        local row = PageKit.row(list:GetScrollView():getContainer(), 412, rowHeight - 4)
        row:setPosition(ui:getSize(4), content.height - ui:getSize(rowHeight) * index)
        local icon = PageKit.icon(good.id, 34)
        row:addChild(icon, 1)
        ui:setPosition(icon, 6, 50)
        PageKit.text(row, nameOf(good), 140, 30, 50)
        local price = PageKit.text(row, good.price .. (good.left and "  剩余 " .. good.left or ""), 120, 62, 50)
        price:setColor(yellow)
        if good.sold then
            PageKit.text(row, "已售出", 50, 87, 50)
        else
            local button = ui:createCommonButton("购 买", buy)
            button:setTag(good.tag or good.id)
            row:addChild(button, 1)
            ui:setPosition(button, 86, 50)
            list:addBtnToTouchList(button)
        end
    end
    list:setContentOffset(offset)
end

local function goodOf(tag)
    for _, good in ipairs(PageKit.goodsShown) do
        if (good.tag or good.id) == tag then return good end
    end
end

-- Whether to buy the good with that tag, for the price that its list shows. `buy` sends the request.
function PageKit.askForPrice(tag, buy)
    local questionPriority = -208  -- that of the client's own questions: in front of every dialog
    local good = goodOf(tag)
    PageKit.asked = {tag = tag, good = good, buy = buy}
    local text = "确定购买" .. nameOf(good) .. "？\n价格：" .. good.price
    CommonUI:sharedCommonUI():showLuaConfirmDlg("购 买", text, "PageKit:onAnswer", questionPriority)
end

-- Meanwhile the good may be gone, as at midnight, or have another price.
function PageKit:onAnswer(yes)
    if yes ~= 1 then return end
    local asked, good = self.asked, goodOf(self.asked.tag)
    if not good or good.sold or good.id ~= asked.good.id then return PageKit.notice("此物已不再出售") end
    if good.price ~= asked.good.price then return PageKit.askForPrice(asked.tag, asked.buy) end
    asked.buy()
end

-- One piece from a counter of the shop, after a question. The answer is message 221.
function PageKit.askToBuy(counter, item)
    PageKit.askForPrice(item, function()
        local body = Buffer:new_local()
        body:pushUInt8(counter)
        body:pushUInt16(item)
        body:pushUInt16(1)
        MsgCenter:sharedMsgCenter():send(221, body, false)  -- the waiting indicator comes next
        local untilSpinner = 0.5
        CommonUI:sharedCommonUI():showPending(EventType_StoreBuy, untilSpinner)
    end)
end

function PageKit.tellPurchase(packet, currency)
    local result = packet:readUInt8()
    PageKit.notice(result == 0 and "购买成功" or result == 2 and "背包已满" or currency .. "不够")
end
