#include "engine/base/enum_key.h"

#include "engine/base/lists.h"

namespace engine {

std::string_view EnumType::NameOf(std::int32_t value) const {
    // Generated tables list their values from 0 upward without gaps, so the value is mostly the index.
    const auto index = static_cast<std::size_t>(value);
    if (value >= 0 && index < names.size() && names[index].value == value) {
        return names[index].name;
    }
    const EnumName* const entry = FindIn(names, value, &EnumName::value);
    return entry != nullptr ? entry->name : std::string_view();
}

std::optional<std::int32_t> EnumType::ValueOf(std::string_view name) const {
    const EnumName* const entry = FindIn(names, name, &EnumName::name);
    return entry != nullptr ? std::optional(entry->value) : std::nullopt;
}

std::string EnumKey::ToString() const {
    if (type_ == nullptr) {
        return "none";
    }
    const std::string_view name = type_->NameOf(value_);
    std::string text(type_->full_name.empty() ? "enum" : type_->full_name);
    text += '.';
    text += name.empty() ? std::to_string(value_) : std::string(name);
    return text;
}

}  // namespace engine
