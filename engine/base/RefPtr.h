#pragma once
#include <type_traits>
#include <utility>

#include "base/Ref.h"

// The counted part of an object that is reached through an interface.
template <class T>
Ref* refOf(T* object) {
    if constexpr (std::is_convertible_v<T*, Ref*>)
        return object;
    else
        return dynamic_cast<Ref*>(object);
}

// Owns an object. Both pointers work as members of a class whose header only forward-declares T.
template <class T>
class RefPtr {
public:
    RefPtr() = default;
    RefPtr(std::nullptr_t) {}
    RefPtr(T* object) : object_(object), ref_(object ? refOf(object) : nullptr) {
        if (ref_) ref_->retain();
    }
    RefPtr(const RefPtr& other) : object_(other.object_), ref_(other.ref_) {
        if (ref_) ref_->retain();
    }
    RefPtr(RefPtr&& other) noexcept : object_(other.object_), ref_(other.ref_) {
        other.object_ = nullptr;
        other.ref_ = nullptr;
    }
    RefPtr& operator=(RefPtr other) noexcept {
        std::swap(object_, other.object_);
        std::swap(ref_, other.ref_);
        return *this;
    }
    ~RefPtr() {
        if (ref_) ref_->release();
    }

    // Takes over the count of a new object instead of adding one.
    static RefPtr adopt(T* fresh) {
        RefPtr pointer(fresh);
        if (pointer.ref_) pointer.ref_->release();
        return pointer;
    }

    T* get() const { return object_; }
    T* operator->() const { return object_; }
    T& operator*() const { return *object_; }
    operator T*() const { return object_; }

private:
    T* object_ = nullptr;
    Ref* ref_ = nullptr;
};

// Turns null when the object dies. For delegates, senders, openers: whoever may be gone when it is needed.
template <class T>
class WeakPtr {
public:
    WeakPtr() = default;
    WeakPtr(std::nullptr_t) {}
    WeakPtr(T* object) : object_(object) {
        if (Ref* ref = object ? refOf(object) : nullptr) {
            cell_ = ref->weakCell();
            ++cell_->holders;
        }
    }
    WeakPtr(const WeakPtr& other) : object_(other.object_), cell_(other.cell_) {
        if (cell_) ++cell_->holders;
    }
    WeakPtr& operator=(WeakPtr other) noexcept {
        std::swap(object_, other.object_);
        std::swap(cell_, other.cell_);
        return *this;
    }
    ~WeakPtr() { Ref::WeakCell::letGo(cell_); }

    T* get() const { return cell_ && cell_->alive ? object_ : nullptr; }
    T* operator->() const { return get(); }
    operator T*() const { return get(); }

private:
    T* object_ = nullptr;
    Ref::WeakCell* cell_ = nullptr;
};
