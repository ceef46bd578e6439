#include "tests/driver/field_list.h"

#include <fmt/format.h>

#include "engine/scene/scene_object.h"

namespace driver {

using namespace engine;

bool FieldList::EnterMember(std::string_view name) {
    path_.emplace_back(name);
    return true;
}

std::size_t FieldList::EnterList(std::size_t size) {
    path_.emplace_back();
    return size;
}

void FieldList::EnterElement(std::size_t index) {
    path_.back() = fmt::to_string(index);
}

std::string FieldList::Path() const {
    return fmt::format("{}", fmt::join(path_, "."));
}

bool FieldList::Note(std::string text) {
    values.emplace_back(Path(), std::move(text));
    return values.back().first == changed_;
}

void FieldList::OnBool(bool& value) {
    if (Note(value ? "true" : "false")) {
        if (new_text_ != "true" && new_text_ != "false") {
            throw std::runtime_error("It can be true or false.");
        }
        value = new_text_ == "true";
    }
}

void FieldList::OnInteger(std::int64_t& value) {
    if (Note(fmt::to_string(value))) {
        value = std::stoll(new_text_);
    }
}

void FieldList::OnFloat(float& value) {
    if (Note(fmt::to_string(value))) {
        value = std::stof(new_text_);
    }
}

void FieldList::OnDouble(double& value) {
    if (Note(fmt::to_string(value))) {
        value = std::stod(new_text_);
    }
}

void FieldList::OnText(std::string& value) {
    if (Note(value)) {
        value = new_text_;
    }
}

// Enums that have no names are read and written as numbers.
void FieldList::OnEnum(const EnumType& type, std::int32_t& value) {
    const std::string_view name = type.NameOf(value);
    if (Note(name.empty() ? fmt::to_string(value) : std::string(name))) {
        const std::optional<std::int32_t> named = type.ValueOf(new_text_);
        value = named ? *named : std::stoi(new_text_);
    }
}

void FieldList::OnObject(Ref<SceneObject>& value) {
    Note(value ? value->name() : "none");
}

}  // namespace driver
