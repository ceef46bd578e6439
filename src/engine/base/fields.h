#pragma once

#include <array>
#include <concepts>
#include <cstdint>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/base/enum_key.h"
#include "engine/base/maths.h"

// Saved records and components with scene-set values list their members once:
//
//     void ClockData::Fields(engine::FieldVisitor& visit) {
//         StageData::Fields(visit);                  // the base record first
//         visit("m_Status", m_Status);
//         visit("m_List", m_List);
//     }
//
// Saving, stand-in layouts and the tests' `expect` all use that list.

namespace engine {

class FieldVisitor;
class SceneObject;
template <class T>
class Ref;

template <class T>
concept Record = requires(T& record, FieldVisitor& visit) {
    record.Fields(visit);
};

class FieldVisitor {
public:
    virtual ~FieldVisitor() = default;

    template <class T>
    void operator()(std::string_view name, T& value) {
        if (EnterMember(name)) {
            Visit(value);
            LeaveMember();
        }
    }

protected:
    // Answers false to pass the member over.
    virtual bool EnterMember(std::string_view name) = 0;
    virtual void LeaveMember() = 0;

    virtual void OnBool(bool& value) = 0;
    virtual void OnInteger(std::int64_t& value) = 0;
    virtual void OnFloat(float& value) = 0;
    virtual void OnDouble(double& value) = 0;
    virtual void OnText(std::string& value) = 0;
    virtual void OnEnum(const EnumType& type, std::int32_t& value) = 0;
    // A reference to an object by its path in a layout; not saved.
    virtual void OnObject(Ref<SceneObject>& value) = 0;
    virtual void EnterRecord() = 0;
    virtual void LeaveRecord() = 0;
    // Given the present size, answers how many elements will be visited. A reader answers the text's size; a
    // list grows or shrinks to it, an array keeps its own.
    virtual std::size_t EnterList(std::size_t size) = 0;
    virtual void EnterElement(std::size_t index) = 0;
    virtual void LeaveList() = 0;

private:
    template <class T>
    void Visit(T& value) {
        if constexpr (std::same_as<T, bool>) {
            OnBool(value);
        } else if constexpr (std::is_enum_v<T>) {
            auto number = static_cast<std::int32_t>(value);
            OnEnum(TypeOf<T>(), number);
            value = static_cast<T>(number);
        } else if constexpr (std::integral<T>) {
            auto number = static_cast<std::int64_t>(value);
            OnInteger(number);
            value = std::in_range<T>(number) ? static_cast<T>(number) : value;
        } else if constexpr (std::same_as<T, float>) {
            OnFloat(value);
        } else if constexpr (std::same_as<T, double>) {
            OnDouble(value);
        } else if constexpr (std::same_as<T, std::string>) {
            OnText(value);
        } else if constexpr (std::same_as<T, Ref<SceneObject>>) {
            OnObject(value);
        } else if constexpr (Record<T>) {
            EnterRecord();
            value.Fields(*this);
            LeaveRecord();
        } else {
            VisitMaths(value);
        }
    }

    template <class T>
    void Visit(std::vector<T>& list) {
        list.resize(EnterList(list.size()));
        for (std::size_t i = 0; i < list.size(); ++i) {
            EnterElement(i);
            if constexpr (std::same_as<T, bool>) {
                bool value = list[i];
                OnBool(value);
                list[i] = value;
            } else {
                Visit(list[i]);
            }
        }
        LeaveList();
    }

    template <class T, std::size_t N>
    void Visit(std::array<T, N>& array) {
        const std::size_t size = EnterList(N);
        for (std::size_t i = 0; i < N && i < size; ++i) {
            EnterElement(i);
            Visit(array[i]);
        }
        LeaveList();
    }

    void VisitMaths(Vector2& v);
    void VisitMaths(Vector3& v);
    void VisitMaths(Quaternion& q);
    void VisitMaths(Color& c);
};

}  // namespace engine
