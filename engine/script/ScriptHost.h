#pragma once
#include <string>

#include "base/Ref.h"

struct lua_State;

// The Lua state that runs the package's scripts. Every call is protected: an error is logged with the name of what was
// called and goes no further.
class ScriptHost {
public:
    static ScriptHost& get();

    // Creates the state, opens the standard libraries, all classes that scripts know, and what the program adds.
    void start();
    bool isRunning() const { return state_ != nullptr; }
    lua_State* getState() const { return state_; }

    // True when it ran to its end.
    bool runText(const std::string& text, const std::string& name = "text");
    bool runFile(const std::string& name);

    // Calls the function below its arguments on the stack. False after an error, with nothing left of the call.
    bool call(int arguments, int results, const std::string& name);
    // Back to the height at the start of the current call. A bound function that calls scripts in its turn thereby
    // keeps its own arguments.
    void clearStack();

    void pushNil();
    void pushInteger(int value);
    void pushText(const std::string& text);
    // Under its real class; the type is one that scripts know of it. Null gives nil.
    void pushObject(Ref* object, const char* type);

    // Additions of the program; called once at the start, in the order of adding, after all classes.
    using Opening = int (*)(lua_State*);
    static void addOpening(Opening opening);

    // Lives while program code runs that a script has called.
    class Frame {
    public:
        Frame();
        ~Frame();
        Frame(const Frame&) = delete;

    private:
        int outer_;
    };

private:
    lua_State* state_ = nullptr;
    int base_ = 0;
};
