#include "game/characters/foot_se_control.h"

#include <utility>

#include "engine/base/lists.h"
#include "engine/base/random.h"
#include "engine/run/clock.h"
#include "game/system/sound/sound_manager.h"

namespace Character::FootSE {

void CharaHmnFooSEControl::SetPrms(std::span<const CharaHmnFooSEparam> prms) {
    _prms = prms;
    _befPlayIdx = {-1, -1};
    _defTargetPrmIdx = 0;
}

const CharaHmnFooSEparam& CharaHmnFooSEControl::FloorUnder(
    std::span<const engine::Ref<FieldObjectCollider>> colliders) const {
    for (const engine::Ref<FieldObjectCollider>& collider : colliders) {
        if (dynamic_cast<FieldObjectColliderMapFloor*>(collider.get()) == nullptr) {
            continue;
        }
        if (const auto* found = engine::FindIn(_prms, collider->ObjectName(), &CharaHmnFooSEparam::_floorColiderName)) {
            return *found;
        }
    }
    return _prms[_defTargetPrmIdx];
}

void CharaHmnFooSEControl::ReqPlay(std::span<const engine::Ref<FieldObjectCollider>> fiedlColiderList) {
    // Where the clips of walking and running are mixed, both tell of the same step.
    const bool is_told_again = std::exchange(_lastStep, engine::clock::FrameCount()) == engine::clock::FrameCount();
    if (_prms.empty() || is_told_again) {
        return;
    }
    const auto sounds = FloorUnder(fiedlColiderList)._wavIDs;
    const int count = static_cast<int>(sounds.size());
    int index = engine::random::Range(0, count);
    for (int i = 0; i < count && engine::Contains(_befPlayIdx, index); ++i) {
        index = (index + 1) % count;
    }
    kvatMiddle::SoundPlayer::Param step;
    step.m_eID = sounds[index];
    step.m_ReverbZone = 1.0f;
    SoundManager::PlaySE(step);
    _befPlayIdx = {index, _befPlayIdx[0]};
}

}  // namespace Character::FootSE
