-- One time-limited gift. The dialog says which by its arguments; a tap beside it brings up the next.
LuaHelper:sharedLuaHelper():execFile("PageKit.lua")
TimeLimitGiftDlg = {}

local ui = UIAdapter:sharedUIAdapter()
local price, buyKind, boughtTag = 88, 4, 1
-- By gift, as last told: of two dialogs that lie over each other, the lower one has missed a purchase.
local bought = {}
-- Scripts cannot read TimeLimitGiftConfig.xml, from which the server hands out the same items.
local packs = {
    [10] = {name = "炼器礼包", items = {{503, 5}, {515, 2}}},
    [20] = {name = "洗髓礼包", items = {{506, 3}, {508, 3}}},
    [30] = {name = "宝石礼包", items = {{5002, 2}, {513, 1}}},
}

-- Each second by the clock, since the device may have slept.
local function countDown(label, seconds)
    local clock = TimeUtil:sharedTimeUtil()
    local over = clock:getRawServerTime() + seconds
    local show = Call:create(function()
        label:setString("剩余 " .. ui:getTime(math.max(0, over - clock:getRawServerTime())))
    end)
    label:runMotion(RepeatForever:create(Sequence:create{show, Delay:create(1)}))
end

function TimeLimitGiftDlg:init(dialog)
    local pack = packs[dialog:getArgInt("GiftId")] or {name = "神秘礼包", items = {}}
    self.dialog = dialog
    PageKit.window(dialog, 260, 200)
    PageKit.text(dialog, pack.name, 220, 50, 89, 14)
    local y = 62
    PageKit.items(dialog, pack.items, y)
    countDown(PageKit.text(dialog, "", 110, 29, 31), dialog:getArgInt("LastTime"))
    PageKit.text(dialog, "仙石 " .. price, 110, 29, 15)
    PageKit.text(dialog, "", 90, 77, 31):setTag(boughtTag)
    PageKit.button(dialog, "购 买", "TimeLimitGiftDlg:buy", 71, 15)
    dialog:registerSocket(38)
    bought[dialog:getArgInt("GiftId")] = dialog:getArgInt("buyCount")
    self:showBought()
end

function TimeLimitGiftDlg:showBought()
    local text = "已购 " .. self.dialog:getArgInt("buyCount") .. "/" .. self.dialog:getArgInt("buyCountLimit")
    tolua.cast(self.dialog:getChildByTag(boughtTag), "StrokeLabel"):setString(text)
end

function TimeLimitGiftDlg:buy(button)
    -- A second push may have laid another offer over this one meanwhile.
    local dialog = tolua.cast(button:getParent(), "LuaDlg")
    self.dialog = dialog
    if dialog:getArgInt("buyCount") >= dialog:getArgInt("buyCountLimit") then return PageKit.notice("已经买完了") end
    if DataManager:sharedDataManager():getUser().gold < price then return PageKit.notice("仙石不够") end
    local body = Buffer:new_local()
    body:pushUInt8(buyKind)
    body:pushUInt32(dialog:getArgInt("GiftId"))
    MsgCenter:sharedMsgCenter():send(38, body, false)  -- the waiting indicator comes next
    CommonUI:sharedCommonUI():showTimeoutPending(0.5)  -- or a double tap would buy two
end

-- A purchase is answered by the renewed list, kind 3.
function TimeLimitGiftDlg:onSocketMsg(id, packet)
    if packet:readUInt8() ~= 3 then return end
    for _ = 1, math.min(packet:readUInt32(), packet:getLength()) do
        local gift, _, count, _left = packet:readUInt32(), packet:readUInt8(), packet:readUInt8(), packet:readUInt32()
        if gift == self.dialog:getArgInt("GiftId") then
            self.dialog:setArgInt("buyCount", count)
            self:showBought()
            if count > (bought[gift] or count) then PageKit.notice("购买成功") end
            bought[gift] = count
        end
    end
end
