#pragma once

#include <optional>

#include "game/field/map/field_map.h"

namespace FldStg::Old {

// The overview shows only the stop at which the train stands.
class FldStgFieldMapControlOld final : public Common::FieldMap::FldStgFieldMapControl {
public:
    enum class ePattern {
        A,  // the evening town
        B,  // the train at the park
        C,  // the train at the maze
        D,  // the train alone
    };

    explicit FldStgFieldMapControlOld(FldStgMapControl* map);

    void UpdateMap(ePattern pattern);

private:
    void LocalLoadedAfterSetting() override { ShowOnly(std::nullopt); }
    void ShowOnly(std::optional<ePattern> pattern) const;
};

using MapPattern = FldStgFieldMapControlOld::ePattern;

}  // namespace FldStg::Old
