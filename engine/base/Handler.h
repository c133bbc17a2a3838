#pragma once
#include <functional>
#include <type_traits>

#include "base/RefPtr.h"

// What is called when something happens: a press, the end of a motion, an answer.
//   Handler<Node*> press{this, &ShopPage::onBtnBuyClick};      a dead page is not called
//   Handler<Node*> press{this, [this](Node*) { … }};           likewise
//   Handler<> done{[id] { … }};                                no target: always called
// The function may leave out all arguments. The target is held until the call has returned.
template <class... Args>
class Handler {
public:
    Handler() = default;
    Handler(std::nullptr_t) {}

    template <class F, std::enable_if_t<std::is_invocable_v<F, Args...> || std::is_invocable_v<F>, int> = 0>
    Handler(F function) : call_(wrap(std::move(function))) {}

    template <class T, class F>
    Handler(T* target, F function) : target_(refOf(target)), bound_(true) {
        if constexpr (std::is_member_function_pointer_v<F>) {
            call_ = [target, function](Args... args) {
                if constexpr (std::is_invocable_v<F, T*, Args...>)
                    (target->*function)(args...);
                else
                    (target->*function)();
            };
        } else {
            call_ = wrap(std::move(function));
        }
    }

    explicit operator bool() const { return call_ && (!bound_ || target_); }

    // A copy of the function runs, so a handler may replace or destroy itself.
    void operator()(Args... args) const {
        RefPtr<Ref> hold(target_.get());
        if (!*this) return;
        auto call = call_;
        call(args...);
    }

private:
    template <class F>
    static std::function<void(Args...)> wrap(F function) {
        if constexpr (std::is_invocable_v<F, Args...>)
            return function;
        else
            return [function](Args...) mutable { function(); };
    }

    std::function<void(Args...)> call_;
    WeakPtr<Ref> target_;
    bool bound_ = false;
};
