#pragma once

#include <vector>

#include "game/worlds/red/common/carrying.h"
#include "game/worlds/red/red_types.h"

namespace FldStg::Red::Lettuce {

// The colour of a leaf, a cube or the centre piece.
class Dye {
public:
    explicit Dye(engine::SceneObject& object) : _object(&object) {}

    ColorCode NowColor() const { return _now; }
    void Set(ColorCode color);
    void ShowOnTheWayTo(ColorCode color, float share) const;

private:
    engine::Ref<engine::SceneObject> _object;
    ColorCode _now = ColorCode::Grn;
};

// Ten leaves, each with a hole. A cube that is set into one gives its colour to that leaf, and to all of the leaf's
// colour that hang together with it. All red, with four cubes at most, opens the gate; then all green ripens the
// lettuce. The sign beside the field shows this. When the cubes have run out, the field begins anew.
class FSCW_GimickColorChangeCtrl final : public ResettableGimmick, public IFldStgCtrlWorkInput {
public:
    using ResettableGimmick::ResettableGimmick;

private:
    class Cube;
    class Leaf;

    void InitializeSetting() override;
    void _ReqActiveRelease() override;
    void UpdatePuzzle() override;
    eValidateResult Validate() override;
    bool IsActive() override;
    bool IsEnable() override;
    void PutBack() override;

    void ReadRecord();
    void WriteRecord() const;
    void CheckGoal();
    Task<> Colour(LeafID start);
    void CreateNextSameColorLeafs(LeafID leaf, std::vector<LeafID>& list) const;
    Task<> OpenGate();
    Task<> Ripen();
    void DisableAllActionObject() const;
    void HideLooseCubes() const;

    Leaf& At(LeafID leaf) const;
    bool AreAll(ColorCode color) const;
    int UsedCubes() const;

    std::vector<engine::Ref<Cube>> _cubeCtrls;
    std::vector<engine::Ref<Leaf>> _leafCtrls;  // by LeafID
    std::optional<Dye> _baseCtrl;               // the centre piece
};

}  // namespace FldStg::Red::Lettuce
