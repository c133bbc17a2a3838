-- Run by tolua++, the binding generator, before it reads a fragment. A fragment names headers; the list api.txt says
-- which of their classes and records scripts know, with which functions and fields. This writes those classes for the
-- generator: signatures come from the headers, fields from the list. Globals that nothing here sets, such as flags,
-- _basic and classFunction, are the generator's own.
--
-- Lines written by hand in a fragment win, name by name: for a choice among overloads, or for a function that only a
-- base declares. A fragment may also ask for a record whose header is not ours: "struct tm;".
--
-- Lines of the list:
--   class Name Base: static functions; members | fields      "send*2" stands for two overloads
--   record Name: field type, …  plain data; an "opaque" field holds a handle
--   handle Type …     types without a class that scripts get from one function and hand to another
--   enum Type …       types whose values are numbers in scripts
--   function name …, const name value      what scripts know outside all classes
--   nullable name Class::name …      functions that take nil for an object, in every class or in that one
-- Any other function takes nil only where its parameter has a default or is called "unused". Elsewhere nil, like an
-- object that has died, is an error of the script.

local source, output_file, depfile = _extra_parameters.source, flags.o, _extra_parameters.depfile

local function stop(...)
    io.stderr:write(table.concat({...}), "\n")
    os.exit(1)
end

local function read_file(name)
    local file = io.open(name, "rb")
    if not file then return nil end
    local text = file:read("*a")
    file:close()
    return text
end

-- Nothing that changes from one run to the next, so that the compiler's cache finds it again.
function date() return "each build" end

---------------------------------------------------------------------------------------------------- the list

local enums, functions, constants, entries, listed_classes = {}, {}, {}, {}, {}
local script_types, takes_nil = {}, {}

local function read_list(text)
    for line in text:gmatch("[^\n]+") do
        local kind, rest = line:match("^(%l+) (.*)")
        if kind == "enum" then
            for name in rest:gmatch("%S+") do enums[name], _basic[name] = true, "number" end
        elseif kind == "handle" then
            for name in rest:gmatch("%S+") do script_types[name] = true end
        elseif kind == "nullable" then
            for name in rest:gmatch("%S+") do takes_nil[name] = true end
        elseif kind == "function" then
            for name, count in rest:gmatch("([%w_]+)%*?(%d*)") do functions[name] = tonumber(count) or 1 end
        elseif kind == "const" then
            local name, value = rest:match("^([%w_]+) (%d+)")
            constants[name] = value
        elseif kind == "class" then
            local name, base, names = rest:match("^([%w_]+) ?([%w_]*):(.*)")
            local entry = {name = name, base = base, names = {}, fields = {}}
            local calls, fields = names:match("([^|]*)|?(.*)")
            for at, call, count in calls:gmatch("()([%w_]+)%*?(%d*)") do
                table.insert(entry.names, {call, tonumber(count) or 1, static = calls:find(";", at) ~= nil})
            end
            for field, kind in fields:gmatch("([%w_]+):(%w+)") do table.insert(entry.fields, {field, kind}) end
            table.insert(entries, entry)
            listed_classes[name], script_types[name] = true, true
        elseif kind == "record" then
            local name, fields = rest:match("^([%w_]+): (.*)")
            local entry = {name = name, base = "", record = true, names = {}, fields = {}}
            for field, kind in fields:gmatch("([%w_]+) ([^,]+)") do table.insert(entry.fields, {field, kind}) end
            table.insert(entries, entry)
            script_types[name] = true
        end
    end
end

---------------------------------------------------------------------------------------------------- headers as text

-- Without comments, preprocessor lines and attributes.
local function clean(text)
    local out, at = {}, 1
    while true do
        local start = text:find("[\"'/]", at)
        if not start then break end
        local stop_at
        local two = text:sub(start, start + 1)
        table.insert(out, text:sub(at, start - 1))
        if two == "//" then
            stop_at = text:find("\n", start, true) or #text + 1
        elseif two == "/*" then
            stop_at = select(2, text:find("*/", start, true)) + 1
        else
            local quote = text:sub(start, start)
            stop_at = start + 1
            if quote ~= "/" and not (quote == "'" and text:sub(start - 1, start - 1):find("%w")) then
                while text:sub(stop_at, stop_at) ~= quote do
                    stop_at = stop_at + (text:sub(stop_at, stop_at) == "\\" and 2 or 1)
                end
                stop_at = stop_at + 1
            end
            table.insert(out, text:sub(start, stop_at - 1))
        end
        at = stop_at
    end
    table.insert(out, text:sub(at))
    text = "\n" .. table.concat(out)
    text = text:gsub("\\\n", " "):gsub("\n%s*#[^\n]*", "\n"):gsub("%[%[.-%]%]", "")
    return text
end

-- The declarations of a class body or a file, each with its access.
local function declarations(text, access)
    local found, at = {}, 1
    while true do
        at = text:find("[^%s;}]", at)
        if not at then return found end
        local label, after = text:match("^(%l+)%s*:()", at)
        if (label == "public" or label == "private" or label == "protected") and text:sub(after, after) ~= ":" then
            access, at = label, after
        else
            local from, round, last = at, false, nil
            while not last do
                local mark = text:find("[;{(]", from)
                if not mark then return found end
                local char = text:sub(mark, mark)
                if char == ";" then
                    last, from = mark - 1, mark + 1
                elseif char == "(" then
                    round, from = true, select(2, text:find("%b()", mark)) + 1
                else
                    local before = text:sub(at, mark - 1)
                    from = select(2, text:find("%b{}", mark)) + 1
                    -- Braces behind "=", or behind a member in a constructor's list, hold a value and not the body.
                    local initialises = before:find("=%s*$") or (before:find("%)%s*:[^:]") and before:find("[%w_]$"))
                    if (round and not initialises) or before:find("^namespace") or before:find('^extern%s+"') then
                        last = mark - 1
                    end
                end
            end
            table.insert(found, {text = text:sub(at, last), access = access})
            at = from
        end
    end
end

-- "static int f(int a = 0) const" as {result, name, "int a = 0", static}, or nil when it is no function.
local function as_function(text)
    if text:find("^template") or text:find("^friend") or text:find("^using") or text:find("^typedef") then return nil end
    local before, name, arguments = text:match("^([^()]-)([%w_~]+)%s*(%b())")
    if not name or before:find("=") then return nil end
    local static
    before = " " .. before .. " "
    for _, word in ipairs{"static", "virtual", "inline", "explicit", "constexpr"} do
        local count
        before, count = before:gsub("%f[%w_]" .. word .. "%f[^%w_]", " ")
        static = static or (word == "static" and count > 0)
    end
    return {result = before, name = name, arguments = arguments:sub(2, -2), static = static}
end

-- The parts of a list at its outermost commas.
local function split(text)
    local parts, depth, from = {}, 0, 1
    for at = 1, #text do
        local char = text:sub(at, at)
        if char:find("[<({]") then depth = depth + 1 end
        if char:find("[>)}]") then depth = depth - 1 end
        if char == "," and depth == 0 then
            table.insert(parts, text:sub(from, at - 1))
            from = at + 1
        end
    end
    if text:sub(from):find("%S") then table.insert(parts, text:sub(from)) end
    return parts
end

local headers = {}  -- as {name, text}
local used_files = {}

local function read_header(name)
    for _, root in ipairs{"/engine/", "/Classes/", "/"} do
        local text = read_file(source .. root .. name)
        if text then
            table.insert(used_files, source .. root .. name)
            table.insert(headers, {name = name, text = clean(text)})
            return
        end
    end
    stop("No header ", name)
end

-- The body of a class and its header; records may be known under another name.
local function find_class(name)
    for _, header in ipairs(headers) do
        local real = header.text:match("%f[%w_]using%s+" .. name .. "%s*=%s*([%w_]+)%s*;") or name
        for _, keyword in ipairs{"class", "struct"} do
            local bases, start = header.text:match("%f[%w_]" .. keyword .. "%s+" .. real .. "%f[^%w_]([^;{}()]*)(){")
            if start then
                return header.text:match("%b{}", start):sub(2, -2), header, keyword == "class" and "private" or "public",
                    bases
            end
        end
    end
end

---------------------------------------------------------------------------------------------------- types

local numbers = {
    int8 = "int8_t", int16 = "int16_t", int32 = "int", uint8 = "uint8_t", uint16 = "uint16_t", uint32 = "unsigned int",
    uint64 = "unsigned long", float = "float",
}
for _, name in ipairs{"int8_t", "int16_t", "int32_t", "int64_t", "uint8_t", "uint16_t"} do _basic[name] = "number" end
-- Two kinds of arguments that script/ScriptBinding.h reads: "nocallback" for a callback, where a script can only give
-- nil, and "list" for a vector of objects, which it gives as a table.
_basic.Callback = "nocallback"

-- Names for types that the generator cannot read, defined in the generated file.
local aliases, alias_lines = {}, {}
local function alias(type)
    type = type:gsub("%s+", " "):gsub(" ?([<>,*&]) ?", "%1"):gsub("^ ", ""):gsub(" $", "")
    if not type:find("[<:]") then return type end
    local name = type:gsub("std::", ""):gsub("u?int32_t", {int32_t = "int", uint32_t = "unsigned"}):gsub("%*", "Ptr"):gsub("[^%w]+", "_"):gsub("_$", "")
    if not aliases[name] then
        aliases[name] = true
        table.insert(alias_lines, "$using " .. name .. " = " .. type .. ";\n")
        if type:find("^std::vector<[%w_]+%*>$") then _basic[name] = "list" end
    end
    return name
end

-- A type of C++ in the generator's words: type, and "*", "&" or "".
local function translate(text, scope)
    text = " " .. text .. " "
    text = text:gsub("%f[%w_:]([%a_][%w_:]*)", function(word) return scope[word] end)
    local constant
    text, constant = text:gsub("%f[%w_]const%f[^%w_]", " ")
    text = text:gsub("%f[%w_]struct%f[^%w_]", " "):gsub("%f[%w_]class%f[^%w_]", " ")
    local pointers = text:match("[%s*&]*$"):gsub("%s", "")
    text = text:match("^%s*(.-)[%s*&]*$")
    local plain = text:gsub("^std::", "")
    if plain == "string_view" then plain = "string" end
    if plain == "string" then
        if constant > 0 then pointers = "" end
        return "std::string", pointers
    end
    if plain == "char" and pointers == "*" then return "const char", "*" end
    if plain == "uint32_t" or plain == "size_t" then plain = "unsigned" end
    if plain == "uint64_t" then return "uint64", pointers end
    if plain == "time_t" or plain == "tm" then return plain, pointers end
    if isbasic(plain) then
        if constant > 0 then pointers = "" end
        return plain, pointers
    end
    if isbasic(text) then return text, pointers end
    text = alias(text)
    return text, pointers
end

local function is_value(type, pointers)
    return pointers ~= "*" and not isbasic(type)
end

-- The generator's lines for one function. An argument with a default that is an object makes a second, shorter one.
local function write_function(call, scope, class, header)
    local arguments, lines = {}, {}
    local head = class
    if call.name ~= class then
        local result, pointers = translate(call.result, scope)
        if isbasic(result) and pointers == "&" then pointers = "" end
        head = (call.static and "static " or "") .. result .. pointers .. " " .. call.name
    end
    for index, text in ipairs(split(call.arguments)) do
        local declared, default = text:match("^(.-)%s*=%s*(.*)$")
        declared = declared or text
        local type, name = declared:match("^(.*[%s*&>])([%a_][%w_]*)%s*$")
        -- Without a name the last word is the type.
        if not type or not type:find("[%w_]") or type:find("^%s*const%s*$") or _basic[name] then
            type, name = declared, "argument" .. index
        end
        local type, pointers = translate(type, scope)
        if type == "IPair" then type = "Pair" end  -- the only one that scripts know
        local is_known = isbasic(type) or script_types[type] or (default and pointers == "*")
        if not is_known or pointers:find("[*&].*[*&]") or (pointers == "*" and isbasic(type) == "number" and type ~= "const char") then
            stop(header.name, ": ", class, "::", call.name, " takes a ", declared, ", which scripts cannot have")
        end
        if default and (is_value(type, pointers) or default:find("^{")) then
            table.insert(lines, head .. "(" .. table.concat(arguments, ", ") .. ")")
            default = nil
        end
        if default then
            default = default:gsub("%s+$", ""):gsub("^nullptr$", "0")
            default = default:gsub("^([%a_][%w_:]*)", function(word)
                local owner, value = word:match("^(.*)::([%w_]+)$")
                if owner then return (scope[owner] or owner) .. "::" .. value end
                return scope[word]
            end)
        end
        table.insert(arguments, type .. pointers .. " " .. name .. (default and " = " .. default or ""))
    end
    table.insert(lines, head .. "(" .. table.concat(arguments, ", ") .. ")")
    return "\t" .. table.concat(lines, ";\n\t") .. ";\n"
end

---------------------------------------------------------------------------------------------------- classes

-- What a class calls by short names: its own aliases and its enumerations from the list.
local function scope_of(class, members)
    local scope = {}
    for _, member in ipairs(members) do
        local name, type = member.text:match("^using%s+([%w_]+)%s*=%s*(.*)$")
        if name then scope[name] = type end
        local enum = member.text:match("^enum%s+class%s+([%w_]+)") or member.text:match("^enum%s+([%w_]+)")
        if enum and enums[class .. "::" .. enum] then scope[enum] = class .. "::" .. enum end
    end
    return scope
end

local function field_type(members, name)
    for _, member in ipairs(members) do
        local text = member.text:gsub("%b{}", ""):gsub("=[^,]*", "")
        local parts = split(text)
        for _, part in ipairs(parts) do
            if part:match("([%w_]+)%s*$") == name and not text:find("%(") then
                return parts[1]:match("^(.*[%s>*&])[%w_]+%s*$")
            end
        end
    end
end

local function write_field(class, members, header, name, kind)
    local field = class .. "::" .. name
    local function check(type)
        table.insert(alias_lines, "$static_assert(scriptFieldIs<decltype(" .. field .. "), " .. type .. ">(), \"" .. field ..
            " is no " .. kind .. "\");\n")
    end
    if members and not field_type(members, name) then
        stop(header.name, ": ", class, " has no field ", name)
    end
    if numbers[kind] then
        check(kind == "float" and "float" or "std::" .. kind .. "_t")
        return "\t" .. numbers[kind] .. " " .. name .. ";\n"
    elseif kind == "text" then
        check("std::string")
        return "\tstd::string " .. name .. ";\n"
    elseif kind == "flag" then
        check("bool")
        return "\tbool " .. name .. ";\n"
    elseif kind:find("^opaque") then
        local type = ({["opaque uint64"] = "uint64", ["opaque uint32"] = "uint32_t", ["opaque time"] = "time_t"})[kind]
        check(type)
        return "\t" .. type .. " " .. name .. ";\n"
    elseif kind:find("^array") then
        local size, type = kind:match("^array of (%d+) (%w+)$")
        return "\t" .. numbers[type] .. " " .. name .. "[" .. size .. "];\n"
    elseif kind:find("^[%w_]+$") then
        check(kind)
        return "\t" .. kind .. " " .. name .. ";\n"
    end
    return "\t" .. alias(field_type(members, name)) .. " " .. name .. ";\n"
end

-- By name, with all overloads.
local function public_functions(members)
    local calls = {}
    for _, member in ipairs(members) do
        local call = member.access == "public" and not member.text:find("=%s*delete%s*$") and as_function(member.text)
        if call then
            calls[call.name] = calls[call.name] or {}
            table.insert(calls[call.name], call)
        end
    end
    return calls
end

-- The listed class that a class derives from, as far as the headers of this fragment tell.
local function listed_base(bases)
    for base in (bases or ""):gmatch("public%s+([%w_]+)") do
        if listed_classes[base] then return base end
        local found = listed_base(select(4, find_class(base)))
        if found then return found end
    end
end

local function write_class(entry, by_hand)
    local class = entry.name
    local body, header, access, bases = find_class(class)
    if not body and not (entry.record and by_hand) then return nil end
    -- Scripts get an object under the longest chain of bases that fits it.
    local base = not entry.record and listed_base(bases)
    if base and base ~= entry.base then
        stop(header.name, ": ", class, " derives from ", base, ", not from ", entry.base == "" and "nothing" or entry.base)
    end
    local members = body and declarations(body, access)
    local lines = {"class " .. class .. (entry.base ~= "" and " : public " .. entry.base or "") .. "\n{\n"}

    local manual = {}
    for line in (by_hand or ""):gmatch("[^;]+;") do
        local name = line:match("@%s*([%w_]+)") or line:match("([%w_~]+)%s*%(")
        if name then manual[name] = true end  -- an enumeration has none
        table.insert(lines, "\t" .. line:gsub("^%s+", "") .. "\n")
    end

    local scope = members and scope_of(class, members)
    local calls = public_functions(members or {})
    -- What it shares with other classes through a base that scripts do not know.
    for base in (bases or ""):gmatch("public%s+([%w_]+)") do
        local shared, _, shared_access = find_class(base)
        if shared and not listed_classes[base] then
            for name, found in pairs(public_functions(declarations(shared, shared_access))) do
                calls[name] = calls[name] or found
            end
        end
    end
    for _, listed in ipairs(entry.names) do
        local name, count = listed[1], listed[2]
        if name == "new" then
            -- The first constructors, or the one that needs no declaration. The generator adds new_local by
            -- itself: it makes an object that Lua collects.
            local constructors = calls[class] or {{result = "", name = class, arguments = ""}}
            for index = 1, manual[class] and 0 or count do
                table.insert(lines, write_function(constructors[index], scope, class, header))
            end
        elseif name == "delete" then
            table.insert(lines, "\t~" .. class .. "();\n")
        elseif name ~= "new_local" and not manual[name] then
            local found = calls[name] or {}
            if #found ~= count then
                stop(header.name, ": scripts expect ", count, " public function(s) ", class, "::", name, ", there are ",
                    #found)
            end
            for _, call in ipairs(found) do
                if (call.static or false) ~= listed.static then
                    stop(header.name, ": scripts expect ", class, "::", name, listed.static and " to be" or " not to be",
                        " static")
                end
                table.insert(lines, write_function(call, scope, class, header))
            end
        end
    end
    for _, field in ipairs(entry.fields) do
        table.insert(lines, write_field(class, members, header, field[1], field[2]))
    end
    table.insert(lines, "};\n")
    return table.concat(lines)
end

---------------------------------------------------------------------------------------------------- hooks

local written = {}

-- The generator would let nil, and a dead object, through to every pointer.
local current
local write_code, check_type = classFunction.supcode, classDeclaration.outchecktype

function classFunction:supcode(...)
    current = self
    write_code(self, ...)
    current = nil
end

function classDeclaration:outchecktype(index)
    local check = check_type(self, index)
    if not current or self.ptr ~= "*" or isbasic(self.type) or self.def ~= "" or self.name == "unused" then return check end
    if takes_nil[current.lname] or takes_nil[(current:inclass() or "") .. "::" .. current.lname] then return check end
    return "(tolua_isvaluenil(tolua_S," .. index .. ",&tolua_err) || " .. check .. ")"
end

-- A class that a header of this fragment defines goes out by what it is in C++, whether it is listed or not.
local defined = {}
function get_push_function(type)
    if defined[type] == nil then defined[type] = find_class((type:gsub("^const%s+", ""))) ~= nil end
    return defined[type] and "scriptPushAs<" .. type .. ">" or "tolua_pushusertype"
end

function preprocess_hook(package)
    read_list(read_file(source .. "/Classes/script/api.txt"))
    local code = "\n" .. package.code:gsub("//[^\n]*", "") .. "\n"
    for name in code:gmatch('\n%$#include "([^"]+)"') do read_header(name) end

    local by_hand = {}
    code = code:gsub("\nclass%s+([%w_]+)[^\n]*%s*(%b{});?", function(name, body)
        by_hand[name] = body:sub(2, -2)
        return ""
    end)
    code = code:gsub("\nstruct%s+([%w_]+);", function(name)
        by_hand[name] = ""
        return ""
    end)

    local out = {}
    for _, header in ipairs(headers) do
        for _, member in ipairs(declarations(header.text, "public")) do
            local call = as_function(member.text)
            if call and functions[call.name] then table.insert(out, write_function(call, {}, "", header)) end
            -- Scripts and program must mean the same by a constant.
            for name in (member.text:match("^enum%s+[%w_]+[^{]*(%b{})") or ""):gmatch("[%a_][%w_]*") do
                if constants[name] then
                    table.insert(alias_lines, "$static_assert(" .. name .. " == " .. constants[name] .. ");\n")
                end
            end
        end
    end
    for _, entry in ipairs(entries) do
        local text = write_class(entry, by_hand[entry.name])
        if text then
            table.insert(out, text)
            table.insert(written, entry)
            by_hand[entry.name] = nil
        end
    end
    local left = next(by_hand)
    if left then stop("No header of this fragment defines ", left, ", or the list does not name it") end
    package.code = '\n$#include "script/ScriptBinding.h"\n' .. code .. table.concat(alias_lines) .. table.concat(out) ..
        "\n"
    if _extra_parameters.show then io.stderr:write(package.code) end
end

function post_output_hook(package)
    output("\n")
    for _, entry in ipairs(written) do
        local name, base = entry.name, entry.base
        output("static const ScriptClass<" .. name .. (base ~= "" and ", " .. base or "") .. "> class_" .. name .. '("' ..
            name .. '", "' .. base .. '");\n')
    end
    output("static const ScriptFragment fragment(tolua_" .. package.name .. "_open);\n")

    local file = io.open(depfile, "w")
    file:write(output_file, ":")
    for _, name in ipairs(used_files) do file:write(" \\\n ", name) end
    file:write("\n")
    file:close()
end
