/*
 * Keeps a counted Life beside each object that is referred to, so that a Ref can still ask it
 * after the object is gone. Retire expires the object at once but leaves the deletion to the last
 * Pin if there is one. CopyScope gives each announced original a twin Life, which copied Refs and
 * the copied object take over while the scope lives.
 */
#include "engine/base/tracked.h"

#include <cxxabi.h>

#include <cstdlib>
#include <memory>

#include "engine/base/log.h"

namespace engine {

Tracked::Tracked(const Tracked& other) {
    // While a tree is copied, references into the copy may exist before the copy itself does.
    if (other.life_ != nullptr && other.life_->twin != nullptr) {
        life_ = other.life_->twin;
        life_->object = this;
        AddReference(life_);
    }
}

Tracked::~Tracked() {
    Expire();
    if (life_ != nullptr) {
        if (life_->pins > 0) {
            ReportError("An object was freed while one of its tasks is suspended; make it with Make().");
        }
        DropReference(life_);
    }
}

void Tracked::Expire() {
    expired_ = true;
    if (life_ != nullptr) {
        life_->object = nullptr;
    }
}

Life& Tracked::life() const {
    if (life_ == nullptr) {
        life_ = new Life;
        // An object that expired before its first reference still gets a Life, which pins can use
        // but which reads as none.
        life_->object = expired_ ? nullptr : const_cast<Tracked*>(this);
        AddReference(life_);
    }
    return *life_;
}

void Retire(Tracked* object) {
    object->Expire();
    // IsReferredTo comes first because life() would create a Life just to look.
    if (object->IsReferredTo() && object->life().pins > 0) {
        object->life().retired = object;
    } else {
        delete object;
    }
}

Pin::Pin(const Tracked* object) {
    if (object != nullptr) {
        life_ = &object->life();
        AddReference(life_);
        ++life_->pins;
    }
}

Pin::~Pin() {
    if (life_ == nullptr) {
        return;
    }
    // The count is down before the delete, so ~Tracked reports nothing, and this pin's own
    // reference keeps the Life until after it.
    if (--life_->pins == 0) {
        delete std::exchange(life_->retired, nullptr);
    }
    DropReference(life_);
}

void CopyScope::Announce(const Tracked& original, void* copy) {
    Life& life = original.life();
    // The start of the whole object, as Tracked may be a base further in: with the original at
    // 1000 and the copy at 5000, a Ref to 1016 moves to 5016.
    auto* const start = static_cast<const char*>(dynamic_cast<const void*>(&original));
    life.twin = new Life;
    life.twin_offset = static_cast<char*>(copy) - start;
    AddReference(life.twin);
    originals_.push_back(&life);
}

CopyScope::~CopyScope() {
    for (Life* life : originals_) {
        DropReference(std::exchange(life->twin, nullptr));
    }
}

std::string ReadableTypeName(const std::type_info& type) {
    int status = 0;
    const std::unique_ptr<char, void (*)(void*)> name(abi::__cxa_demangle(type.name(), nullptr, nullptr, &status),
                                                      std::free);
    return name ? name.get() : type.name();
}

void ThrowNone(const std::type_info& type) {
    throw NoneError("Used after its end or never set: " + ReadableTypeName(type));
}

}  // namespace engine
