-- The stage in the first city: the player meets a traveller.
--
-- The player of stories hands over its layers. All actors start together, each with his own list; who has nothing to do
-- meanwhile idles. Animations are those of the actor made last, so everybody's list is written before the next one is
-- made.
-- AnimationEffectCreator.h explains the numbers.
story_24 = {}

local backgroundLayer, actionLayer = 97001, 97002

function story_24:init(player)
    local story = AnimationEffectCreator:sharedAnmationEffectCreator()
    local ui = UIAdapter:sharedUIAdapter()
    local window = Stage:get():getSize()
    local function at(x, y) return Point(window.width * x / 100, window.height * y / 100) end

    local ground = story:getCityMap(0)
    player:getChildByTag(backgroundLayer):addChild(ground)
    ground:setPosition(at(50, 50))

    local hero = story:createActor(1)
    player:getChildByTag(actionLayer):addChild(hero:getActor(), 2)
    hero:getActor():setPosition(at(12, 28))
    local function heroDoes(action) story:addBackActionToArray(hero, action) end

    heroDoes(story:actorMove(3, at(38, 42), "ne"))
    -- The large heads of the six characters are 9001 to 9006, in the order of their figures, the fly ids 0 to 5.
    local portrait = 9001 + GameLogic:sharedGameLogic():getMyFlyID()
    story:setDlgConfig("久闻此地戏台之名，今日一见，果然热闹。敢问前辈，可知往昆仑山的路？", 3, portrait, "", "ne", 20)
    heroDoes(story:openDlg())
    heroDoes(story:actorIdle(4, "ne"))
    heroDoes(story:animationSceneMove(2, -window.width * 0.12, 2, 1, story:actorIdle(2, "ne")))
    local words = ui:createSimpleLabel("昆仑之路，始于足下。", 18)
    words:setColour(Colour(255, 235, 170))
    words:setOutline(true)
    story:setSubtitleConfig(words, 0.2, at(50, 66))
    heroDoes(story:animationSubtitleScene(story:actorIdle(3, "ne")))
    heroDoes(story:goBack(1))

    -- A figure of the battles, whose sheets look the other way: with "ne" he comes towards us.
    local traveller = story:createActor(9999)
    player:getChildByTag(actionLayer):addChild(traveller:getActor(), 1)
    -- His bubble, which like all of them holds no words, will open where he is now: over the place to which he walks.
    traveller:getActor():setPosition(at(62, 72))
    local empty, unused = 1, 0
    story:setBubbleConfig(traveller, empty, unused)
    traveller:getActor():setPosition(at(88, 64))
    for _, action in ipairs{
        story:actorMove(3, at(62, 48), "ne"),
        story:actorIdle(5, "ne"),
        story:openBubble(),
        story:actorIdle(12, "ne"),
    } do
        story:addBackActionToArray(traveller, action)
    end

    story:playAllAction()
end
