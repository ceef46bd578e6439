#pragma once

#include <cstddef>
#include <cstdint>
#include <functional>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <type_traits>

namespace engine {

struct EnumName {
    std::string_view name;
    std::int32_t value;
};

// What is known of an enum type at run time. One constant object stands for each type, so types are
// compared by address. `full_name` is what saves and tags store, "Page.PageDefine.ePageID" for instance.
struct EnumType {
    std::string_view full_name;
    std::span<const EnumName> names;

    // The first name listed for the value; empty when there is none.
    std::string_view NameOf(std::int32_t value) const;
    std::optional<std::int32_t> ValueOf(std::string_view name) const;
};

template <class E>
concept Enum = std::is_enum_v<E>;

// An enum whose names are needed at run time declares, beside itself and in its own namespace,
//     const engine::EnumType& EnumTypeOf(eKind);
// and defines it in its source file over a constant table. Every other enum gets a nameless type.
template <Enum E>
inline constexpr EnumType kNamelessEnum{};

template <Enum E>
const EnumType& TypeOf() {
    if constexpr (requires(E value) { EnumTypeOf(value); }) {
        return EnumTypeOf(E{});
    } else {
        return kNamelessEnum<E>;
    }
}

template <Enum E>
std::string_view NameOf(E value) {
    return TypeOf<E>().NameOf(static_cast<std::int32_t>(value));
}

template <Enum E>
std::optional<E> ValueOf(std::string_view name) {
    const auto value = TypeOf<E>().ValueOf(name);
    return value ? std::optional<E>(static_cast<E>(*value)) : std::nullopt;
}

// "Any enum value" as a key or in a list. A plain integer is a type of its own: the integer 0 is not the
// first value of any enum.
class EnumKey {
public:
    constexpr EnumKey() = default;
    template <Enum E>
    EnumKey(E value) : type_(&TypeOf<E>()), value_(static_cast<std::int32_t>(value)) {}
    constexpr EnumKey(std::int32_t value) : type_(&kInteger), value_(value) {}
    constexpr EnumKey(const EnumType& type, std::int32_t value) : type_(&type), value_(value) {}

    const EnumType* type() const { return type_; }
    std::int32_t value() const { return value_; }
    bool IsNone() const { return type_ == nullptr; }

    template <Enum E>
    bool Is() const {
        return type_ == &TypeOf<E>();
    }
    // The value when the key is of this enum.
    template <Enum E>
    std::optional<E> As() const {
        return Is<E>() ? std::optional<E>(static_cast<E>(value_)) : std::nullopt;
    }

    // "Full.Type.Name.VALUE" for logs and tags; the number when the value has no name.
    std::string ToString() const;

    friend bool operator==(const EnumKey&, const EnumKey&) = default;

private:
    static constexpr EnumType kInteger{"int", {}};

    const EnumType* type_ = nullptr;
    std::int32_t value_ = 0;
};

}  // namespace engine

template <>
struct std::hash<engine::EnumKey> {
    std::size_t operator()(const engine::EnumKey& key) const noexcept {
        return std::hash<const void*>()(key.type()) * 31 + static_cast<std::size_t>(key.value());
    }
};
