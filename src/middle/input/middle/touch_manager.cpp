/*
 * Keeps one entry per current touch and pairs entries with finger codes, at most one entry to a
 * code. TouchManagerUpdate() matches the entries to the ids of the lower layer, and GetId() and
 * SetId() hand out codes among them. An entry keeps its index while its touch lives, because
 * searches run in index order.
 */
#include "middle/input/middle/touch_manager.h"

#include <algorithm>

#include "engine/base/lists.h"
#include "engine/base/run_static.h"
#include "middle/input/lower/input_lower_master.h"

namespace kvatMiddle::Input::Middle {

using Code::eKVATTOUCHCODE;

TouchManager& TouchManager::GetInstance() {
    static engine::RunStatic<TouchManager> s_instance;
    return *s_instance;
}

void TouchManager::TouchManagerUpdate() {
    const std::vector<int> ids = Low::InputLowerMaster::GetTouchId();
    // Ended touches go first so that their places can be reused below: with touches 5 and 6 in
    // places 0 and 1, if 5 ends and 8 begins, 8 takes place 0 and is found before 6.
    for (std::size_t i = 0; i < idSet.size(); ++i) {
        if (idSet[i] && !engine::Contains(ids, idSet[i]->id)) {
            idSet[i].reset();
            free_places_.push_back(i);
        }
    }
    for (const int id : ids) {
        if (Find(id) != nullptr) {
            continue;
        }
        if (free_places_.empty()) {
            free_places_.push_back(idSet.size());
            idSet.emplace_back();
        }
        idSet[free_places_.back()] = Entry{id, eKVATTOUCHCODE::NONE};
        free_places_.pop_back();
    }
}

int TouchManager::GetId(eKVATTOUCHCODE code, bool isSet) {
    // NONE marks a touch without a code, so a search for it would return a free touch as the
    // owner.
    if (code == eKVATTOUCHCODE::NONE) {
        return -1;
    }
    if (const Entry* owner = Find(code)) {
        return owner->id;
    }
    Entry* free = Find(eKVATTOUCHCODE::NONE);
    if (free == nullptr) {
        return -1;
    }
    if (isSet) {
        free->code = code;
    }
    return free->id;
}

void TouchManager::SetId(eKVATTOUCHCODE code, int id) {
    Entry* entry = Find(id);
    if (code == eKVATTOUCHCODE::NONE || entry == nullptr || entry->code != eKVATTOUCHCODE::NONE) {
        return;
    }
    if (Entry* owner = Find(code)) {
        owner->code = eKVATTOUCHCODE::NONE;
    }
    entry->code = code;
}

// The pointer leads into idSet, so it must not be kept across TouchManagerUpdate(), which may move
// or clear entries.
TouchManager::Entry* TouchManager::Find(int id) {
    const auto found = std::ranges::find_if(idSet, [id](const auto& entry) { return entry && entry->id == id; });
    return found != idSet.end() ? &**found : nullptr;
}

TouchManager::Entry* TouchManager::Find(eKVATTOUCHCODE code) {
    const auto found = std::ranges::find_if(idSet, [code](const auto& entry) { return entry && entry->code == code; });
    return found != idSet.end() ? &**found : nullptr;
}

}  // namespace kvatMiddle::Input::Middle
