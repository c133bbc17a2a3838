-- The expedition: its points one after the other, and the ways to prepare for the next.
LuaHelper:sharedLuaHelper():execFile("PageKit.lua")
ExpeditionPage = {}

local message, expeditionEvent = 58, 256
local aboutState, aboutFight = 1, 3
local names = {"落霞谷", "寒鸦渡", "断云岭", "归墟台"}
local listTag = 1

function ExpeditionPage:init(page)
    self.page = page
    local ui = UIAdapter:sharedUIAdapter()
    PageKit.place(page, 480, 320, 50, 50)
    local background = ui:createBkCommon(true)  -- with the bar behind the title
    page:addChild(background, -1)
    ui:setPosition(background, 50, 50)
    PageKit.text(page, "远征", 40, 51, 95, 16)
    PageKit.button(page, "布 阵", "ExpeditionPage:onLineUp", 25, 9)
    PageKit.button(page, "散 仙", "ExpeditionPage:onFighters", 50, 9)
    PageKit.button(page, "离 开", "ExpeditionPage:onLeave", 75, 9)
    page:registerEvent(expeditionEvent)
    self:ask()
end

function ExpeditionPage:ask()
    local question = Buffer:new_local()
    question:pushUInt8(aboutState)
    MsgCenter:sharedMsgCenter():send(message, question, false)  -- without a waiting indicator
end

function ExpeditionPage:onEvent(event, pair)
    local about = pair:getLuaInt("repType")
    if about == aboutState then self:showPoints() end
    if about == aboutFight then self:ask() end
end

-- Only the first point that still stands can be attacked.
function ExpeditionPage:showPoints()
    local ui = UIAdapter:sharedUIAdapter()
    self.page:removeChildByTag(listTag)
    local list = ui:createLayer(480, 320)
    self.page:addChild(list, 1, listTag)
    self.target = nil
    for index, point in ipairs(PageKit.records(LuaExpeditionDataSender:getExpeditionMapData())) do
        local id, done = point[1], point[2] ~= 0
        local row = PageKit.row(list, 420, 48)
        ui:setLayerPosition(row, 50, 96 - 17 * index)
        PageKit.text(row, "第" .. id .. "关  " .. (names[id] or ""), 200, 30, 50, 14)
        if done or self.target then
            PageKit.text(row, done and "已攻克" or "未开启", 40, 86, 50)
        else
            self.target = id
            local button = ui:createCommonButton("挑 战", "ExpeditionPage:onAttack")
            row:addChild(button, 1)
            ui:setPosition(button, 86, 50)
            self.page:addBtnToTouchList(button)
        end
    end
end

function ExpeditionPage:scene()
    return self.page:getParent():getParent()
end

-- The last argument says whether the line-up has the button that begins the fight.
function ExpeditionPage:onAttack()
    ExpeditionMonsterFormDlg:create(self:scene(), self.target, true)
end

function ExpeditionPage:onLineUp()
    ExpeditionMonsterFormDlg:create(self:scene(), 0, false)
end

function ExpeditionPage:onFighters()
    -- With a stronger priority the dialog would take the touches of its own questions.
    local usualPriority, gearTab = -131, 1
    FighterDlg:createForExpedition(self:scene(), usualPriority, gearTab)
end

function ExpeditionPage:onLeave()
    self.page:getParent():removeFromParent()
end
