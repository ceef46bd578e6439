#pragma once

#include <cstddef>
#include <functional>
#include <stdexcept>
#include <string>
#include <type_traits>
#include <typeinfo>
#include <utility>
#include <vector>

// Lifetime of objects that others refer to: Tracked objects, their owners and the checked references to them.

namespace engine {

class Tracked;

// The part of a tracked object that outlives it: references ask it whether the object still lives.
struct Life {
    Tracked* object = nullptr;   // none from the moment of destruction on
    Tracked* retired = nullptr;  // destroyed while pinned: the last pin frees it
    int references = 0;          // the object itself, every Ref and every Pin
    int pins = 0;                // running hooks and suspended tasks that still need the memory

    // Set only while a tree is copied, on everything inside it (see CopyScope).
    Life* twin = nullptr;
    std::ptrdiff_t twin_offset = 0;
};

// Base of every object that is kept in a Ref, or whose tasks and callbacks must end with it.
class Tracked {
public:
    Tracked() = default;
    Tracked(const Tracked& other);
    Tracked& operator=(const Tracked&) { return *this; }
    virtual ~Tracked();

    // From here on every Ref to the object reads as none.
    void Expire();
    bool IsExpired() const { return expired_; }

    Life& life() const;
    bool IsReferredTo() const { return life_ != nullptr; }

private:
    mutable Life* life_ = nullptr;  // made with the first reference
    bool expired_ = false;
};

inline void AddReference(Life* life) {
    ++life->references;
}
inline void DropReference(Life* life) {
    if (--life->references == 0) {
        delete life;
    }
}

// Ends an owned object: every Ref becomes none now, its memory goes as soon as nothing pins it.
void Retire(Tracked* object);

// The name of a type for messages to developers; never stored, never shown to players.
std::string ReadableTypeName(const std::type_info& type);

[[noreturn]] void ThrowNone(const std::type_info& type);

// What dereferencing an empty or dead reference throws.
class NoneError : public std::logic_error {
public:
    using std::logic_error::logic_error;
};

// A checked reference. Reads as none once its target is destroyed; -> on none throws and names the type.
template <class T>
class Ref {
public:
    constexpr Ref() = default;
    constexpr Ref(std::nullptr_t) {}
    template <class U>
    requires std::is_convertible_v<U*, T*> Ref(U* object) : object_(object) {
        if (object != nullptr) {
            const Tracked* tracked = object;
            if (tracked->IsExpired()) {
                object_ = nullptr;
                return;
            }
            life_ = &tracked->life();
            AddReference(life_);
        }
    }
    Ref(const Ref& other) : object_(other.object_), life_(other.life_) { Keep(); }
    template <class U>
    requires(std::is_convertible_v<U*, T*> && !std::is_same_v<U, T>) Ref(const Ref<U>& other) : Ref(other.get()) {}
    Ref(Ref&& other) noexcept
        : object_(std::exchange(other.object_, nullptr)), life_(std::exchange(other.life_, nullptr)) {}
    Ref& operator=(Ref other) noexcept {
        std::swap(object_, other.object_);
        std::swap(life_, other.life_);
        return *this;
    }
    ~Ref() {
        if (life_ != nullptr) {
            DropReference(life_);
        }
    }

    T* get() const { return life_ != nullptr && life_->object != nullptr ? object_ : nullptr; }
    T* operator->() const { return &**this; }
    T& operator*() const {
        T* object = get();
        if (object == nullptr) {
            ThrowNone(typeid(Ref));
        }
        return *object;
    }
    explicit operator bool() const { return get() != nullptr; }

    // By identity; all dead and empty references are equal.
    friend bool operator==(const Ref& a, const Ref& b) { return a.get() == b.get(); }
    friend bool operator==(const Ref& a, const T* b) { return a.get() == b; }
    friend bool operator==(const Ref& a, std::nullptr_t) { return a.get() == nullptr; }

private:
    void Keep() {
        if (life_ == nullptr) {
            return;
        }
        if (life_->twin != nullptr) {  // a tree is being copied: point into the copy
            using Bytes = std::conditional_t<std::is_const_v<T>, const char*, char*>;
            object_ = reinterpret_cast<T*>(reinterpret_cast<Bytes>(object_) + life_->twin_offset);
            life_ = life_->twin;
        }
        AddReference(life_);
    }

    T* object_ = nullptr;
    Life* life_ = nullptr;
};

// The one owner of a tracked object.
template <class T>
class Owned {
public:
    constexpr Owned() = default;
    constexpr Owned(std::nullptr_t) {}
    explicit Owned(T* object) : object_(object) {}
    Owned(Owned&& other) noexcept : object_(std::exchange(other.object_, nullptr)) {}
    template <class U>
    requires std::is_convertible_v<U*, T*> Owned(Owned<U>&& other)
    noexcept : object_(other.Release()) {}
    Owned& operator=(Owned other) noexcept {
        std::swap(object_, other.object_);
        return *this;
    }
    ~Owned() { Reset(); }

    void Reset() {
        if (T* object = std::exchange(object_, nullptr)) {
            Retire(object);
        }
    }
    T* Release() { return std::exchange(object_, nullptr); }

    T* get() const { return object_; }
    T* operator->() const { return &**this; }
    T& operator*() const {
        if (object_ == nullptr) {
            ThrowNone(typeid(Owned));
        }
        return *object_;
    }
    explicit operator bool() const { return object_ != nullptr; }
    friend bool operator==(const Owned& a, const T* b) { return a.object_ == b; }

private:
    T* object_ = nullptr;
};

// Keeps the memory of an object while one of its hooks runs or one of its tasks is suspended.
class Pin {
public:
    Pin() = default;
    explicit Pin(const Tracked* object);
    Pin(Pin&& other) noexcept : life_(std::exchange(other.life_, nullptr)) {}
    Pin& operator=(Pin other) noexcept {
        std::swap(life_, other.life_);
        return *this;
    }
    ~Pin();

private:
    Life* life_ = nullptr;
};

// Copies a group of objects so that references between them point into the copy, without anybody listing
// them: every copy's memory is announced first, then all are copy-constructed in place.
class CopyScope {
public:
    CopyScope() = default;
    CopyScope(const CopyScope&) = delete;
    CopyScope& operator=(const CopyScope&) = delete;
    ~CopyScope();

    // `copy` is the memory at which the copy of `original` will be constructed.
    void Announce(const Tracked& original, void* copy);

private:
    std::vector<Life*> originals_;
};

// Constructs, then calls Init() where the class has one: constructors call nothing virtual.
template <class T, class... Args>
Owned<T> Make(Args&&... args) {
    Owned<T> object(new T(std::forward<Args>(args)...));
    if constexpr (requires { object->Init(); }) {
        object->Init();
    }
    return object;
}

}  // namespace engine

template <class T>
struct std::hash<engine::Ref<T>> {
    std::size_t operator()(const engine::Ref<T>& ref) const noexcept { return std::hash<T*>()(ref.get()); }
};
