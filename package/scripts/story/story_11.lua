-- A thought on the way, and on it goes.
-- AnimationEffectCreator.h explains the numbers.
story_11 = {}

local backgroundLayer, actionLayer = 97001, 97002

function story_11:init(player)
    local story = AnimationEffectCreator:sharedAnmationEffectCreator()
    local window = Stage:get():getSize()

    local ground = story:getCityMap(1)
    player:getChildByTag(backgroundLayer):addChild(ground)
    ground:setPosition(window.width / 2, window.height / 2)

    local hero = story:createActor(1)
    player:getChildByTag(actionLayer):addChild(hero:getActor())
    -- A bubble opens where its speaker is when it is announced, so he stands above his place for that.
    hero:getActor():setPosition(window.width * 0.5, window.height * 0.66)
    local withPictureOfMap, unused = 99, 0
    story:setBubbleConfig(hero, withPictureOfMap, unused)
    hero:getActor():setPosition(window.width * 0.5, window.height * 0.42)

    story:addBackActionToArray(hero, story:openBubble())
    story:addBackActionToArray(hero, story:actorIdle(4, "se"))
    story:addBackActionToArray(hero, story:goBack(1))
    story:playAllAction()
end
