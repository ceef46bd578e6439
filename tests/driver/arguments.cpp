#include "tests/driver/arguments.h"

#include <algorithm>
#include <charconv>
#include <cmath>

#include "tests/driver/driver.h"
#include "tests/driver/things.h"
#include "tests/driver/values.h"

namespace driver {

using namespace engine;

namespace {

bool Compare(const std::string& left, const std::string& sign, const std::string& right) {
    if (sign == "has" || sign == "lacks") {
        return (left.find(right) != std::string::npos) == (sign == "has");
    }
    const std::optional<float> a = ToNumber(left);
    const std::optional<float> b = ToNumber(right);
    const bool equal = a && b ? std::abs(*a - *b) < 0.001f : left == right;
    if (sign == "=" || sign == "!=") {
        return equal == (sign == "=");
    }
    if (!a || !b || (sign != "<" && sign != ">")) {
        throw Failure("These can't be compared: " + left + " " + sign + " " + right);
    }
    return !equal && (*a < *b) == (sign == "<");
}

}  // namespace

std::optional<float> ToNumber(const std::string& text) {
    float number = 0.0f;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    return error == std::errc() && end == text.data() + text.size() ? std::optional(number) : std::nullopt;
}

int ToCount(const std::string& text) {
    const std::optional<float> number = ToNumber(text);
    if (!number || *number < 1.0f) {
        throw Failure("This is no number of steps: " + text);
    }
    return ToInt(*number);
}

std::string TakeOption(Arguments& arguments, std::string_view word) {
    if (arguments.size() < 2 || arguments[arguments.size() - 2] != word) {
        return "";
    }
    std::string value = arguments.back();
    arguments.resize(arguments.size() - 2);
    return value;
}

void Expect(const Arguments& arguments, std::size_t count, const char* form) {
    if (arguments.size() != count) {
        throw Failure(std::string("It is written like this: ") + form);
    }
}

Vector2 ToPoint(const std::string& target) {
    const std::size_t comma = std::min(target.find(','), target.size() - 1);
    const std::optional<float> x = ToNumber(target.substr(0, comma));
    const std::optional<float> y = ToNumber(target.substr(comma + 1));
    if (x && y) {
        return {*x, *y};
    }
    const SceneObject* object = FindObject(target);
    if (object == nullptr || !object->IsActiveInScene()) {
        throw Failure("It isn't shown: " + target + "\n" + WhatIsThere());
    }
    const Vector2 point = PointOnScreen(*object);
    if (!IsOnScreen(point)) {
        throw Failure("It lies outside the screen: " + target);
    }
    return point;
}

bool Holds(const Arguments& condition) {
    if (condition.size() == 3) {
        const std::optional<std::string> value = ReadValue(condition[0]);
        return value && Compare(*value, condition[1], condition[2]);
    }
    const bool negated = condition.size() == 2 && condition[0] == "no";
    Expect(condition, negated ? 2 : 1, "OBJECT, or: no OBJECT, or: VALUE = TEXT");
    const SceneObject* object = FindObject(condition.back());
    return (object != nullptr && object->IsActiveInScene()) != negated;
}

}  // namespace driver
