#include "engine/base/enum_key.h"

namespace engine {

std::string_view EnumType::NameOf(std::int32_t value) const {
    // Generated tables list their values from 0 upward without gaps, so the value is mostly the index.
    const auto index = static_cast<std::size_t>(value);
    if (value >= 0 && index < names.size() && names[index].value == value) {
        return names[index].name;
    }
    for (const EnumName& entry : names) {
        if (entry.value == value) {
            return entry.name;
        }
    }
    return {};
}

std::optional<std::int32_t> EnumType::ValueOf(std::string_view name) const {
    for (const EnumName& entry : names) {
        if (entry.name == name) {
            return entry.value;
        }
    }
    return std::nullopt;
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
