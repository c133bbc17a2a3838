-- Runs once the player's account is known, and again whenever the scripts are reloaded.
--
-- A module is a global table. The client calls its functions by name, "common_mod:onEvent" for instance, and hands them
-- the table first. Everything a module wants later it asks for here: timers from the scheduler, events and messages
-- from LuaMsgMgr. Asking again after a reload renews the request and never doubles it.
common_mod = {}

-- Every frame: the client waits for this call with the refresh of the fighters' power that follows the loading.
function common_mod:update(dt)
    GameLogic:sharedGameLogic():checkFighterPower(dt)
end

-- Event numbers are constants. What the event tells lies in a Pair, which is gone when this function has returned: take
-- the values out, do not keep the Pair.
function common_mod:onEvent(event, pair)
    if event == EventType_Levelup then
        self.level = DataManager:sharedDataManager():getUserLevel()
    elseif event == EventType_BatchDecompose then
        CommonUI:sharedCommonUI():playLuaTextAction("分解完成")
    end
end

FrameLoop:get():getScheduler():scheduleLua("common_mod", "update", 0, false, false)  -- on each frame, not paused
LuaMsgMgr:sharedLuaMsgMgr():register_event(EventType_Levelup, "common_mod")
LuaMsgMgr:sharedLuaMsgMgr():register_event(EventType_BatchDecompose, "common_mod")
