#pragma once

struct Animate;
struct Call;
struct lua_State;

// The motions that scripts make from values of their own, given by their places on the stack. A value of another kind
// throws, which the binding turns into an error of the script.

// From a table of frame names. Frames that no sheet has are left out.
Animate* scriptAnimate(lua_State* state, int frameNames, float delay, int times);
// From a function, which gets the node.
Call* scriptCall(lua_State* state, int function);
