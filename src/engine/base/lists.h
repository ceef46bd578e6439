#pragma once

#include <algorithm>
#include <functional>

// Looks things up in lists and tables: by their value, or by a member of their elements.

namespace engine {

// The first element that matches, none when there is none:
//
//   if (const EffectData* effect = engine::FindIn(kEffects, type, &EffectData::type)) ...
template <class List, class Value, class Member = std::identity>
auto* FindIn(List&& list, const Value& value, Member member = {}) {
    const auto found = std::ranges::find(list, value, member);
    return found != std::ranges::end(list) ? &*found : nullptr;
}

template <class List, class Value, class Member = std::identity>
bool Contains(const List& list, const Value& value, Member member = {}) {
    return std::ranges::find(list, value, member) != std::ranges::end(list);
}

}  // namespace engine
