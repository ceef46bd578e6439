#include "engine/storage/json.h"

#include <nlohmann/json.hpp>
#include <stdexcept>
#include <utility>
#include <vector>

namespace engine {

namespace {

// Members keep their order, and floats are kept as floats, so that they read back unchanged.
using Json =
    nlohmann::basic_json<nlohmann::ordered_map, std::vector, std::string, bool, std::int64_t, std::uint64_t, float>;

// Far more than any record has. Copying a value that is nested without end would overflow the stack.
constexpr int kDeepest = 64;

bool IsTooDeep(std::string_view text) {
    int depth = 0;
    bool is_in_quotes = false;
    for (std::size_t i = 0; i < text.size() && depth <= kDeepest; ++i) {
        if (text[i] == '"') {
            is_in_quotes = !is_in_quotes;
        } else if (is_in_quotes) {
            i += text[i] == '\\' ? 1 : 0;
        } else {
            depth += (text[i] == '[' || text[i] == '{') - (text[i] == ']' || text[i] == '}');
        }
    }
    return depth > kDeepest;
}

Json Parse(std::string_view text) {
    return IsTooDeep(text) ? Json() : Json::parse(text, nullptr, false);
}

[[noreturn]] void RefuseDouble() {
    throw std::logic_error("JSON text keeps single precision: a record with a double would lose digits.");
}

class JsonWriter : public FieldVisitor {
public:
    explicit JsonWriter(Json& root) { path_.push_back(&root); }

protected:
    bool EnterMember(std::string_view name) override {
        path_.push_back(&(*path_.back())[std::string(name)]);
        return true;
    }
    void LeaveMember() override { path_.pop_back(); }

    void OnBool(bool& value) override { *path_.back() = value; }
    void OnInteger(std::int64_t& value) override { *path_.back() = value; }
    void OnFloat(float& value) override { *path_.back() = value; }
    void OnDouble(double&) override { RefuseDouble(); }
    void OnText(std::string& value) override { *path_.back() = value; }
    void OnEnum(const EnumType&, std::int32_t& value) override { *path_.back() = value; }
    void OnObject(Ref<SceneObject>&) override {}

    void EnterRecord() override { *path_.back() = Json::object(); }
    void LeaveRecord() override {}

    std::size_t EnterList(std::size_t size) override {
        *path_.back() = Json::array();
        path_.push_back(nullptr);  // stands for the element
        return size;
    }
    void EnterElement(std::size_t) override {
        Json& list = *path_[path_.size() - 2];
        path_.back() = &list.emplace_back();
    }
    void LeaveList() override { path_.pop_back(); }

private:
    std::vector<Json*> path_;
};

class JsonReader : public FieldVisitor {
public:
    explicit JsonReader(const Json& root) { path_.push_back(&root); }

    bool FoundAll() const { return found_all_; }

protected:
    bool EnterMember(std::string_view name) override {
        const Json& record = *path_.back();
        const auto member = record.find(name);  // the end, too, where this is no record
        if (!Found(member != record.end())) {
            return false;
        }
        path_.push_back(&*member);
        return true;
    }
    void LeaveMember() override { path_.pop_back(); }

    void OnBool(bool& value) override {
        if (Found(path_.back()->is_boolean())) {
            value = path_.back()->get<bool>();
        }
    }
    void OnInteger(std::int64_t& value) override {
        const Json& number = *path_.back();
        if (number.is_number_unsigned() && !std::in_range<std::int64_t>(number.get<std::uint64_t>())) {
            return;
        }
        if (Found(number.is_number_integer())) {
            value = number.get<std::int64_t>();
        }
    }
    void OnFloat(float& value) override {
        if (Found(path_.back()->is_number())) {
            value = path_.back()->get<float>();
        }
    }
    void OnDouble(double&) override { RefuseDouble(); }
    void OnText(std::string& value) override {
        if (Found(path_.back()->is_string())) {
            value = path_.back()->get<std::string>();
        }
    }
    void OnEnum(const EnumType&, std::int32_t& value) override {
        std::int64_t number = value;
        OnInteger(number);
        value = std::in_range<std::int32_t>(number) ? static_cast<std::int32_t>(number) : value;
    }
    void OnObject(Ref<SceneObject>&) override {}

    void EnterRecord() override {}
    void LeaveRecord() override {}

    std::size_t EnterList(std::size_t size) override {
        const Json& list = *path_.back();
        path_.push_back(nullptr);  // stands for the element
        return Found(list.is_array()) ? list.size() : size;
    }
    void EnterElement(std::size_t index) override {
        const Json& list = *path_[path_.size() - 2];
        static const Json kNothing;
        path_.back() = list.is_array() ? &list[index] : &kNothing;
    }
    void LeaveList() override { path_.pop_back(); }

private:
    bool Found(bool is_there) {
        found_all_ = found_all_ && is_there;
        return is_there;
    }

    std::vector<const Json*> path_;
    bool found_all_ = true;
};

}  // namespace

std::string ToJson(AnyRecord record) {
    Json root = Json::object();
    JsonWriter writer(root);
    record.Fields(writer);
    return root.dump(-1, ' ', false, Json::error_handler_t::replace);
}

JsonResult FromJson(std::string_view text, AnyRecord record) {
    if (text.find_first_not_of(" \t\r\n") == std::string_view::npos) {
        return JsonResult::Empty;
    }
    const Json root = Parse(text);
    if (!root.is_object()) {
        return JsonResult::Invalid;
    }
    JsonReader reader(root);
    record.Fields(reader);
    return JsonResult::Read;
}

bool FromWholeJson(std::string_view text, AnyRecord record) {
    const Json root = Parse(text);
    JsonReader reader(root);
    record.Fields(reader);
    return reader.FoundAll();
}

}  // namespace engine
