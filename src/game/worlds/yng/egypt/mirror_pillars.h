#pragma once

#include <optional>

#include "game/works/base/anim_class.h"
#include "game/works/base/gimmick.h"
#include "game/worlds/yng/egypt/beam.h"

namespace FldStg::Yng::Egypt {

// Eight mirrors, each turned by a quarter at a touch, and the sphinx's beam between them. When it reaches the target on
// the pyramid's gate, that opens.
class FSCW_GimickLeserManagerCtrl final : public Common::Gimmick {
public:
    using Gimmick::Gimmick;

    // While a stone button moves a pillar.
    void LeserManualHide();
    void LeserManualActive();

private:
    struct MirrorPillar {
        engine::Ref<FldStgActionObject> object;
        Common::AnimClass mirror;
        int placed = 0;  // quarters by which the scene has turned it
        int step = 0;    // and the player
    };

    Task<> LoadAsync() override;
    void InitializeSetting() override;
    void ControlUpdate() override;

    Task<> Turn(Pillar pillar);
    Task<> Shine();
    void Trace();
    void ShowBeam(bool shown, std::optional<Pillar> from = {}) const;
    std::optional<Pillar> After(std::optional<Pillar> pillar) const;
    void SetFinish();

    MirrorPillar m_pillerList[kPillarCount];
    Beam m_beam;           // empty while the sphinx is dark
    bool m_isDue = false;  // a pillar has been moved

    // Of the last turn: the beam is heard when it has got further, or elsewhere.
    std::optional<Pillar> m_targetPillerKind;
    std::optional<Pillar> m_nextPillerKind;
    std::size_t m_prevLeserCount = 0;
};

// The sphinx's own beam, and the light on it.
void ShowSphinxBeam(bool shown);

}  // namespace FldStg::Yng::Egypt
