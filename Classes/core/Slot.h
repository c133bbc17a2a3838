#pragma once
#include "base/Complain.h"

// A named place for one function that a lower layer wants from above.
//   lower layer, in a header:   inline constinit Slot<int(const std::string&)> getActId{"GameLogic::getActId"};
//   higher layer, in a source:  static const Fill getActId(slots::getActId, [](const std::string& name) { … });
// An empty slot logs its name once and answers 0, empty or null. Slots are ready before any source file starts, so the
// order of filling does not matter; the last one wins.
template <class Signature>
class Slot;

template <class Result, class... Args>
class Slot<Result(Args...)> {
public:
    using Function = Result (*)(Args...);

    constexpr explicit Slot(const char* name) : name_(name) {}
    Slot(const Slot&) = delete;
    Slot& operator=(const Slot&) = delete;

    void fill(Function function) { function_ = function; }
    explicit operator bool() const { return function_; }

    Result operator()(Args... args) {
        if (function_) return function_(static_cast<Args&&>(args)...);
        if (!missed_) complain("nothing stands in for %s yet", name_);
        missed_ = true;
        return Result();
    }

private:
    const char* name_;
    Function function_ = nullptr;
    bool missed_ = false;
};

struct Fill {
    template <class Signature, class F>
    Fill(Slot<Signature>& slot, F function) {
        slot.fill(function);
    }
};
