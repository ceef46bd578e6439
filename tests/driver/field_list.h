#pragma once

#include "engine/base/fields.h"
#include "tests/driver/values.h"

namespace driver {

// Writes down all fields that it visits, as "member.part" and text, and may change one of them on its way.
class FieldList : public engine::FieldVisitor {
public:
    FieldList() = default;
    FieldList(std::string changed, std::string new_text)
        : changed_(std::move(changed)), new_text_(std::move(new_text)) {}

    Values values;

protected:
    std::string Path() const;  // of the field that is being visited

    bool EnterMember(std::string_view name) override;
    void LeaveMember() override { path_.pop_back(); }

    void OnBool(bool& value) override;
    void OnInteger(std::int64_t& value) override;
    void OnFloat(float& value) override;
    void OnDouble(double& value) override;
    void OnText(std::string& value) override;
    void OnEnum(const engine::EnumType& type, std::int32_t& value) override;
    void OnObject(engine::Ref<engine::SceneObject>& value) override;
    void EnterRecord() override {}
    void LeaveRecord() override {}
    std::size_t EnterList(std::size_t size) override;
    void EnterElement(std::size_t index) override;
    void LeaveList() override { path_.pop_back(); }

private:
    bool Note(std::string text);  // true: this is the one to change

    std::vector<std::string> path_;
    std::string changed_;
    std::string new_text_;
};

}  // namespace driver
