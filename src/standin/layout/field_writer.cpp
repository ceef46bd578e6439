/*
 * Carries settings, which are text, into the fields a component shows to its visitor. A stack of
 * places follows the visit: entering a member or an element pushes its path and its text, if there
 * is one, and the value callbacks read the top. A record or list is either written as one value,
 * split into parts that are dealt out in order, or piece by piece under dotted paths. Fields
 * without a setting keep what they hold.
 */
#include "standin/layout/field_writer.h"

#include <fmt/format.h>

#include <algorithm>
#include <charconv>
#include <stdexcept>

namespace standin {

namespace {

// Trims spaces and drops empty parts, so "1,,2" gives two parts and a run of spaces counts as one
// separator.
std::vector<std::string> Split(std::string_view text, char separator) {
    std::vector<std::string> parts;
    while (!text.empty()) {
        const std::size_t end = std::min(text.find(separator), text.size());
        std::string_view part = text.substr(0, end);
        while (part.starts_with(' ')) {
            part.remove_prefix(1);
        }
        while (part.ends_with(' ')) {
            part.remove_suffix(1);
        }
        if (!part.empty()) {
            parts.emplace_back(part);
        }
        text.remove_prefix(std::min(end + 1, text.size()));
    }
    return parts;
}

template <class T>
T Number(const std::string& text) {
    T value{};
    const char* end = text.data() + text.size();
    const auto [at, error] = std::from_chars(text.data(), end, value);
    // The whole text has to be used up: "1.5" read as an integer stops at the dot and is refused,
    // as is a number too large for its type.
    if (error != std::errc() || at != end) {
        throw std::runtime_error("'" + text + "' is no number");
    }
    return value;
}

}  // namespace

std::optional<std::string> FieldWriter::Take(const std::string& path) {
    // Marks the first setting of that name. A second one of the same name stays unused, which
    // RefuseUnused can then report.
    for (Setting& setting : settings_) {
        if (setting.name == path) {
            setting.is_used = true;
            return setting.value;
        }
    }
    return std::nullopt;
}

bool FieldWriter::EnterMember(std::string_view name) {
    // Inside a record written as one value the members go by order, not by name. With "1 0" for
    // three members, the third finds no part left and keeps its value.
    if (!places_.empty() && !places_.back().parts.empty()) {
        Place& record = places_.back();
        if (record.next_part == record.parts.size()) {
            return false;
        }
        // The push may move the stack's contents, so record mustn't be used after it.
        places_.push_back({record.path, record.parts[record.next_part++]});
        return true;
    }
    std::string path = places_.empty() ? std::string(name) : places_.back().path + "." + std::string(name);
    std::optional<std::string> value = Take(path);
    const std::string inside = path + ".";
    // Lets a member in without a value of its own if some setting lies inside it: "style.size"
    // opens "style". The dot in the prefix keeps "styles" from doing the same.
    if (!value && std::ranges::none_of(settings_, [&](const Setting& s) { return s.name.starts_with(inside); })) {
        return false;
    }
    places_.push_back({std::move(path), std::move(value)});
    return true;
}

// Needs an open place. Null means that the field stays as it is.
const std::string* FieldWriter::Value() const {
    return places_.back().value ? &*places_.back().value : nullptr;
}

void FieldWriter::OnBool(bool& value) {
    if (const std::string* text = Value()) {
        if (*text != "yes" && *text != "no") {
            throw std::runtime_error("'" + *text + "' is neither yes nor no");
        }
        value = *text == "yes";
    }
}

void FieldWriter::OnInteger(std::int64_t& value) {
    if (const std::string* text = Value()) {
        value = Number<std::int64_t>(*text);
    }
}

void FieldWriter::OnFloat(float& value) {
    if (const std::string* text = Value()) {
        value = Number<float>(*text);
    }
}

void FieldWriter::OnDouble(double& value) {
    if (const std::string* text = Value()) {
        value = Number<double>(*text);
    }
}

void FieldWriter::OnText(std::string& value) {
    if (const std::string* text = Value()) {
        value = *text;
    }
}

void FieldWriter::OnEnum(const engine::EnumType& type, std::int32_t& value) {
    const std::string* text = Value();
    if (text == nullptr) {
        return;
    }
    const std::optional<std::int32_t> named = type.ValueOf(*text);
    // A name comes first; text that is no name of the enum has to be a whole number.
    value = named ? *named : Number<std::int32_t>(*text);
}

void FieldWriter::OnObject(engine::Ref<engine::SceneObject>& value) {
    if (const std::string* path = Value()) {
        // Without a finder no path can be resolved, and the setting is refused.
        engine::SceneObject* found = find_ ? find_(*path) : nullptr;
        if (found == nullptr) {
            throw std::runtime_error("there is no object '" + *path + "'");
        }
        value = found;
    }
}

void FieldWriter::EnterRecord() {
    if (places_.empty() || !places_.back().value) {
        return;
    }
    Place& place = places_.back();
    if (place.value->starts_with('#')) {
        const engine::Color color = engine::Color::FromText(*place.value);
        // Goes back through text so that colours and words share one way in. The shortest form
        // that fmt writes reads back as the same float.
        for (const float part : {color.r, color.g, color.b, color.a}) {
            place.parts.push_back(fmt::format("{}", part));
        }
    } else {
        place.parts = Split(*place.value, ' ');
    }
}

std::size_t FieldWriter::EnterList(std::size_t size) {
    Place& place = places_.back();
    if (place.value) {
        const std::string_view text = *place.value;
        if (!text.starts_with('[') || !text.ends_with(']')) {
            throw std::runtime_error("'" + *place.value + "' is no list in brackets");
        }
        // Commas part the elements here and spaces the words of a record, so "[1 0, 2 0]" is a
        // list of two vectors.
        place.parts = Split(text.substr(1, text.size() - 2), ',');
        return place.parts.size();
    }
    // Dotted settings can make the list longer but not shorter: with 2 elements, "points.4.x" asks
    // for 5.
    for (const Setting& setting : settings_) {
        if (setting.name.starts_with(place.path + ".")) {
            const std::string index = setting.name.substr(place.path.size() + 1);
            size = std::max(size, Number<std::size_t>(index.substr(0, index.find('.'))) + 1);
        }
    }
    return size;
}

void FieldWriter::EnterElement(std::size_t index) {
    // Nothing is called when an element ends, so the one before is still on top and goes first;
    // LeaveList removes the last.
    if (places_.back().is_element) {
        places_.pop_back();
    }
    const Place& list = places_.back();
    std::string path = fmt::format("{}.{}", list.path, index);
    // The place is pushed even without a value, since its path is what finds "points.0.x" later.
    std::optional<std::string> value = index < list.parts.size() ? list.parts[index] : Take(path);
    places_.push_back({.path = std::move(path), .value = std::move(value), .is_element = true});
}

void FieldWriter::LeaveList() {
    if (places_.back().is_element) {
        places_.pop_back();
    }
}

}  // namespace standin
