#pragma once

#include <string>
#include <string_view>

#include "engine/base/fields.h"

// Records as JSON text in one line: members in the order of their Fields, enums as integers, floats as short as
// they read back unchanged. Records with doubles are refused.

namespace engine {

// Any record, without its type.
class AnyRecord {
public:
    template <Record T>
    AnyRecord(T& record)
        : record_(&record), fields_([](void* self, FieldVisitor& visit) { static_cast<T*>(self)->Fields(visit); }) {}

    void Fields(FieldVisitor& visit) const { fields_(record_, visit); }

private:
    void* record_;
    void (*fields_)(void*, FieldVisitor&);
};

std::string ToJson(AnyRecord record);

enum class JsonResult { Read, Empty, Invalid };

// Overwrites the members that the text mentions; all others, and those whose text is of another kind, keep
// their values. An empty or invalid text changes nothing.
JsonResult FromJson(std::string_view text, AnyRecord record);
// For texts that may leave nothing out: false when a member is missing or of another kind.
bool FromWholeJson(std::string_view text, AnyRecord record);

}  // namespace engine
