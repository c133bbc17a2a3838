-- A page that hands the program whatever a script can get hold of. tools/shake-scripts puts it into a package and sets
-- `seed`. It works from a timer, from events, from the init of dialogs and from the buttons in them.
math.randomseed(seed)
io.stdout:setvbuf("line")
shaker = {}
local classes, signatures, objects = {}, {}, {}
local calls, past = 0, 0

local function any(list) return list[math.random(#list)] end

local numbers = {0, 1, -1, 0.5, 2, 3, 7, 100, 501, 1001, 65536, 2 ^ 31 - 1, 2 ^ 31, -2 ^ 31, 2 ^ 32, 2 ^ 53, 2 ^ 63,
    2 ^ 64, 1e30, -1e30, 1e300, 1 / 0, -1 / 0, 0 / 0}
local texts = {"", "甲", "shaker:work", "common/btn_close.png", "zzz/login.plist", "PageKit.lua", "../../x",
    "%s%n", "\255\192", "-1", "{}", "Ann.S7", ("x"):rep(5000), ("甲\n"):rep(300)}

-- By the names that the binding's errors have for it. Objects are those of earlier calls, dead or alive.
local function value(kind)
    if kind == "any" then kind = any{"number", "string", "boolean", "function", "table", "object", "nil"} end
    if kind == "number" then return math.random(3) == 1 and math.random(0, 300) or any(numbers) end
    if kind == "string" then return any(texts) end
    if kind == "boolean" then return math.random(2) == 1 end
    if kind == "function" then return function() shaker:work() end end
    if kind == "table" then return {value("object"), value("object"), value("string")} end
    if kind == "nil" or math.random(20) == 1 then return nil end
    for _ = 1, #objects > 0 and 30 or 0 do
        local object = any(objects)
        if (kind == "object" or tolua.cast(object, kind)) then return object end
    end
end

local function keep(object)
    if type(object) == "userdata" then objects[#objects < 500 and #objects + 1 or math.random(500)] = object end
end

-- What a function wants it says in its errors, one argument at a time.
-- "argument #2 is 'table'; 'number' expected": the first of them is no number. With '[no object]' it was one too many.
-- A static function has a 'self', too: its class.
local function call(class, name)
    local key = class.name .. ":" .. name
    local wanted = signatures[key] or {}
    signatures[key] = wanted
    for _ = 1, 20 do
        local self, arguments, count = wanted.static and class.table or value(class.name), {}, #wanted
        for place = 1, count do arguments[place] = value(math.random(30) == 1 and "any" or wanted[place]) end
        -- Without an object only what is still unknown is called: it may be a static function.
        if not self and next(wanted) then return end
        calls = calls + 1
        local results = {pcall(class.table[name], self, unpack(arguments, 1, count))}
        local message = not results[1] and tostring(results[2]) or ""
        -- Called without an object: it is no static function, and waits until there is one.
        if message:find("^invalid 'self'") then return end
        local place, kind = message:match("argument #(%d+) is '.-'; '(.-)' expected")
        if not place then
            past = past + 1
            for i = 2, #results do keep(results[i]) end
            return
        end
        place = tonumber(place) - 1
        if place == 0 then
            if wanted.static then return end
            wanted.static = true
        elseif kind == "[no object]" then
            wanted[place] = nil
        else
            for i = count + 1, place do wanted[i] = "any" end
            -- 'value' only says that nil or a dead object will not do.
            if kind ~= "value" then wanted[place] = kind end
        end
    end
end

local function field(class)
    local object, name = value(class.name), class.fields[1] and any(class.fields)
    if not object or not name then return end
    local done, found = pcall(function() return object[name] end)
    if done then keep(found) end
    calls = calls + 1
    if pcall(function() object[name] = value(type(found)) end) then past = past + 1 end
end

local depth = 0
function shaker:work()
    if depth > 3 then return end
    depth = depth + 1
    for _ = 1, 10 do
        local class = any(classes)
        if #class.functions == 0 or math.random(8) == 1 then field(class) else call(class, any(class.functions)) end
    end
    depth = depth - 1
end

-- A module of its own: the timers of a screen's module end with the screen.
shakerClock = {ticks = 0}
function shakerClock:tick()
    local scene = CommonUI:sharedCommonUI():getCurrentScene()
    if self.ticks == 0 and scene:getSceneType() ~= SceneType_Home then return end
    self.ticks = self.ticks + 1
    shaker:work()
    keep(scene)
    if math.random(100) == 1 then LuaDlg:createByCpp(scene, "shaker") end
    if self.ticks % 100 > 0 then return end
    print("calls", calls, "past the argument check", past)
    -- Or its windows would soon lie there by the hundred.
    CommonUI:sharedCommonUI():enterScene(SceneType_Home)
end

function shaker:init(screen)
    keep(screen)
    for event = 101, 110 do screen:registerEvent(event) end  -- frequent ones
    for i = 1, 3 do
        local button = TextButton:create("甲", "shaker:work", 0, eButtonStyle0)
        screen:addChild(button)
        button:setPosition(math.random(900), math.random(600))
        screen:addBtnToTouchList(button)
    end
    self:work()
end

function shaker:onEvent() self:work() end
function shaker:onSocketMsg() self:work() end

for name, class in pairs(_G) do
    if type(class) == "table" and name:find("^%u") and rawget(class, "__newindex") then
        local entry = {name = name, table = class, functions = {}, fields = {}}
        for member, function_ in pairs(class) do
            if type(function_) == "function" and member:find("^%a") then table.insert(entry.functions, member) end
        end
        for member in pairs(rawget(class, ".get") or {}) do table.insert(entry.fields, member) end
        table.sort(entry.functions)
        table.sort(entry.fields)
        if #entry.functions + #entry.fields > 0 then table.insert(classes, entry) end
    end
end
table.sort(classes, function(a, b) return a.name < b.name end)
print(#classes, "classes")
-- On each frame, not paused; the last argument changes nothing.
FrameLoop:get():getScheduler():scheduleLua("shakerClock", "tick", 0, false, false)
