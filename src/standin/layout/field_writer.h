#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/fields.h"
#include "engine/scene/scene_object.h"

namespace standin {

// A value of a component as text. The name may reach into records and lists: "style.size", "points.0.x".
struct Setting {
    std::string name;
    std::string value;
    int line = 0;  // of the layout
    bool is_used = false;
};

// Writes settings into a component's fields. Vectors and colours are words ("1 0 0.5", "#FFCC00"), lists stand in
// brackets ("[1, 2, 3]"), enums are written as their names, objects as paths. Throws for a value that doesn't fit.
class FieldWriter final : public engine::FieldVisitor {
public:
    using FindObject = std::function<engine::SceneObject*(std::string_view path)>;

    explicit FieldWriter(std::vector<Setting>& settings, FindObject find = nullptr)
        : settings_(settings), find_(std::move(find)) {}

protected:
    bool EnterMember(std::string_view name) override;
    void LeaveMember() override { places_.pop_back(); }
    void OnBool(bool& value) override;
    void OnInteger(std::int64_t& value) override;
    void OnFloat(float& value) override;
    void OnDouble(double& value) override;
    void OnText(std::string& value) override;
    void OnEnum(const engine::EnumType& type, std::int32_t& value) override;
    void OnObject(engine::Ref<engine::SceneObject>& value) override;
    void EnterRecord() override;
    void LeaveRecord() override {}
    std::size_t EnterList(std::size_t size) override;
    void EnterElement(std::size_t index) override;
    void LeaveList() override;

private:
    struct Place {
        std::string path;
        std::optional<std::string> value;
        std::vector<std::string> parts = {};  // of a record or list that is written as one value
        std::size_t next_part = 0;
        bool is_element = false;
    };

    std::optional<std::string> Take(const std::string& path);
    const std::string* Value() const;

    std::vector<Setting>& settings_;
    FindObject find_;
    std::vector<Place> places_;
};

}  // namespace standin
