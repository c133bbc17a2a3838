#pragma once
#include <functional>
#include <string>
#include <type_traits>
#include <typeinfo>
#include <utility>
#include <vector>

#include "core/Callback.h"

class Node;

// Any dialog, overlay, indicator or panel by its class name, with the arguments of its create:
//   if (Node* dialog = open("ClanDlg", scene, 3)) …
// A name that nobody registered, or arguments that fit none of its forms, log one line and give null. So does a null
// parent, without the line.
//
// The class registers itself in its own source, once for each form of its create:
//   static const OpenerEntry clanDlg("ClanDlg", &ClanDlg::create);
//   static const OpenerEntry topLog("TopLog", [](Node* parent, const std::string& text) { return … });
// Numbers, enumerations and booleans convert into each other, texts of all kinds likewise, nodes to what they really
// are, and functions to a Callback. Everything else must have the very type, by value or by reference.

// An argument on its way. It lives for the duration of the call.
class OpenArgument {
public:
    template <class T>
    OpenArgument(const T& value) {
        if constexpr (std::is_null_pointer_v<T>) {
            kind_ = Null;
        } else if constexpr (std::is_floating_point_v<T>) {
            kind_ = Real;
            real_ = double(value);
            whole_ = (long long)(value);
        } else if constexpr (std::is_arithmetic_v<T> || std::is_enum_v<T>) {
            kind_ = Whole;
            whole_ = (long long)(value);
            real_ = double(whole_);
        } else if constexpr (std::is_convertible_v<const T&, const char*>) {
            kind_ = Text;
            const char* text = value;
            text_ = text ? text : "";
        } else if constexpr (std::is_convertible_v<const T&, std::string>) {
            kind_ = Text;
            text_ = value;
        } else if constexpr (std::is_pointer_v<T>) {
            using Object = std::remove_cv_t<std::remove_pointer_t<T>>;
            kind_ = value ? Pointer : Null;
            type_ = &typeid(Object*);
            object_ = const_cast<Object*>(value);
            if constexpr (std::is_convertible_v<Object*, Ref*>) ref_ = const_cast<Object*>(value);
        } else {
            kind_ = Object;
            type_ = &typeid(T*);
            object_ = const_cast<T*>(&value);
            if constexpr (std::is_same_v<T, Callback>)
                callback_ = value;
            else if constexpr (std::is_constructible_v<Callback, T>)
                callback_ = Callback(value);
            isFunction_ = std::is_constructible_v<Callback, T>;
        }
    }

    // A record of which the caller knows the name only.
    template <class T>
    static OpenArgument record(const T& value) {
        OpenArgument argument(nullptr);
        argument.kind_ = Object;
        argument.type_ = &typeid(T*);
        argument.object_ = const_cast<T*>(&value);
        return argument;
    }

    // How well it fits a parameter: 0 not at all, 2 without conversion.
    template <class Parameter>
    int fits() const {
        using T = std::remove_cvref_t<Parameter>;
        if constexpr (std::is_floating_point_v<T>)
            return kind_ == Real ? 2 : kind_ == Whole;
        else if constexpr (std::is_arithmetic_v<T> || std::is_enum_v<T>)
            return kind_ == Whole ? 2 : kind_ == Real;
        else if constexpr (std::is_same_v<T, std::string> || std::is_same_v<T, const char*>)
            return kind_ == Text ? 2 : 0;
        else if constexpr (std::is_pointer_v<T>)
            return kind_ == Null ? 1 : kind_ == Pointer && pointer<std::remove_pointer_t<T>>() ? 2 : 0;
        else if constexpr (std::is_same_v<T, Callback>)
            return kind_ == Null || isFunction_ ? 2 : 0;
        else
            return kind_ == Object && *type_ == typeid(T*) ? 2 : 0;
    }

    template <class Parameter>
    decltype(auto) as() {
        using T = std::remove_cvref_t<Parameter>;
        if constexpr (std::is_floating_point_v<T>)
            return T(real_);
        else if constexpr (std::is_arithmetic_v<T> || std::is_enum_v<T>)
            return T(whole_);
        else if constexpr (std::is_same_v<T, std::string>)
            return (text_);
        else if constexpr (std::is_same_v<T, const char*>)
            return text_.c_str();
        else if constexpr (std::is_pointer_v<T>)
            return pointer<std::remove_pointer_t<T>>();
        else if constexpr (std::is_same_v<T, Callback>)
            return (callback_);
        else
            return *static_cast<T*>(object_);
    }

private:
    enum Kind { Null, Whole, Real, Text, Pointer, Object };

    template <class T>
    T* pointer() const {
        using Plain = std::remove_cv_t<T>;
        if (kind_ == Pointer && *type_ == typeid(Plain*)) return static_cast<Plain*>(object_);
        if constexpr (std::is_polymorphic_v<Plain>) return dynamic_cast<Plain*>(ref_);
        return nullptr;
    }

    Kind kind_ = Null;
    long long whole_ = 0;
    double real_ = 0;
    std::string text_;
    const std::type_info* type_ = nullptr;
    void* object_ = nullptr;
    Ref* ref_ = nullptr;
    Callback callback_;
    bool isFunction_ = false;
};

namespace openers {

using Arguments = std::vector<OpenArgument>;

struct Form {
    // 0 when the arguments do not fit, more for the better fit.
    std::function<int(const Arguments&)> fits;
    std::function<Node*(Arguments&)> create;
};

void add(const std::string& name, Form form);
bool has(const std::string& name);
Node* open(const std::string& name, Arguments arguments);

template <class Result, class... Parameters, std::size_t... i>
Form form(std::function<Result(Parameters...)> create, std::index_sequence<i...>) {
    return {[](const Arguments& in) {
                if (in.size() != sizeof...(Parameters)) return 0;
                const int fit[] = {1, in[i].template fits<Parameters>()...};
                int sum = 0;
                for (int one : fit) {
                    if (!one) return 0;
                    sum += one;
                }
                return sum;
            },
            [create](Arguments& in) -> Node* {
                if constexpr (std::is_void_v<Result>) {
                    create(in[i].template as<Parameters>()...);
                    return nullptr;
                } else {
                    return create(in[i].template as<Parameters>()...);
                }
            }};
}

template <class Result, class... Parameters>
Form form(std::function<Result(Parameters...)> create) {
    return form(std::move(create), std::index_sequence_for<Parameters...>());
}

}  // namespace openers

struct OpenerEntry {
    template <class F>
    OpenerEntry(const char* name, F create) {
        openers::add(name, openers::form(std::function(std::move(create))));
    }
};

template <class Parent, class... Args>
Node* open(const std::string& name, Parent* parent, const Args&... arguments) {
    if (!parent) return nullptr;
    return openers::open(name, {OpenArgument(parent), OpenArgument(arguments)...});
}
