#pragma once

#include <array>
#include <cstdint>
#include <span>
#include <string_view>

#include "catalogue/ids.h"
#include "game/field/objects/field_object_collider.h"

namespace Character::FootSE {

// The step sounds of one kind of floor, which is known by the name of its colliders' objects.
struct CharaHmnFooSEparam {
    std::span<const kvatRsrc::RsrcWav::eID> _wavIDs;
    std::string_view _floorColiderName;
};

// Plays the steps of one human, as the floor under it wants them.
class CharaHmnFooSEControl {
public:
    void SetPrms(std::span<const CharaHmnFooSEparam> prms);  // a constant table
    void SetDefTargetPrmIdx(int idx) { _defTargetPrmIdx = idx; }
    // One step on the first of these that has sounds, else on the usual floor.
    void ReqPlay(std::span<const engine::Ref<FieldObjectCollider>> fiedlColiderList);

private:
    const CharaHmnFooSEparam& FloorUnder(std::span<const engine::Ref<FieldObjectCollider>> colliders) const;

    std::span<const CharaHmnFooSEparam> _prms;
    std::array<int, 2> _befPlayIdx = {-1, -1};  // the last sounds, the newest first: they aren't repeated
    int _defTargetPrmIdx = 0;
    std::int64_t _lastStep = -1;  // the frame
};

}  // namespace Character::FootSE
