-- Every information window that a script can open. Ids from 30000 on are running numbers: pieces in the bag of "tao".
-- The headers of the windows list their layouts.
LuaHelper:sharedLuaHelper():execFile("PageKit.lua")
ItemGallery = {}

local ui = UIAdapter:sharedUIAdapter()

local function item(id, layout)
    local withFlaunt = true
    return function(scene) ItemInforItemView:createWithPackItemPageLua(scene, id, layout, withFlaunt) end
end

local function equipment(id, layout)
    return function(scene) ItemInforEquipmentView:createWithLua(scene, id, layout) end
end

local function byItemId(id)
    return function(scene) TipsAdapter:showItemInfoWithItemId(scene, id) end
end

-- The piece last shown in chat; a sword until somebody has shown one.
local function strangersPiece(scene)
    local piece = DataManager:sharedDataManager():getFlauntEquipment()
    if piece.eqId == 0 then piece.eqId, piece.enhanceLevel = 2200, 3 end
    TipsAdapter:showItemInfoWithEquipmentInfo(scene, piece)
end

local shelves = {
    {"杂物",
        {"只看不动", item(502, 0)}, {"随手可用", item(19, 1)}, {"力量宝石", item(5002, 2)},
        {"合成材料", item(502, 3)}, {"待解元神", item(8401, 4)}, {"符文材料", item(502, 5)}},
    {"兵器",
        {"太虚剑", equipment(30901, 0)}, {"身上的剑", equipment(30901, 1)}, {"待穿的剑", equipment(30901, 2)},
        {"包里的剑", equipment(30901, 4)}, {"青锋剑", equipment(2200, 100)}, {"别人的剑", strangersPiece}},
    {"宝物",
        {"诛仙剑阵", function(scene) ItemInforTrumpView:createWithLua(scene, 30902) end},
        {"轩辕剑", function(scene) TipsAdapter:showItemInfoWithRunningNumber(scene, 30903) end},
        {"九霄雷鼓", function(scene) ItemInforTrumpView:createWithEqId(scene, 1590, 2) end},
        {"白狐面具", byItemId(1600)}},
    {"典籍",
        {"御剑诀", byItemId(1200)}, {"龙象功", byItemId(21001)},
        {"御剑大成", function(scene) ItemInforSkillView:createWithPackItemPageLua(scene, 109) end},
        {"龙象二层", function(scene) ItemInforCittaView:createWithPackItemPageLua(scene, 21102) end},
        {"全之魂", function(scene) ItemInforSoulSkillView:createWithLua(scene, 8501, 0) end}},
}

function ItemGallery:init(page)
    PageKit.place(page, 440, 256, 50, 44)
    for row, shelf in ipairs(shelves) do
        local y = 116 - 24 * row
        PageKit.text(page, shelf[1], 100, 15, y, 14)
        for place = 2, #shelf do
            local button = ui:createCommonButton(shelf[place][1], "ItemGallery:open")
            page:addChild(button, 1, 10 * row + place)
            ui:setPosition(button, 15.8 * place - 21, y - 10)
            page:addBtnToTouchList(button)
        end
    end
end

function ItemGallery:open(button)
    local tag = button:getTag()
    shelves[math.floor(tag / 10)][tag % 10][2](CommonUI:sharedCommonUI():getCurrentScene())
end
