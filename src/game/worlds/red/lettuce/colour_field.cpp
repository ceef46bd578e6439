#include "game/worlds/red/lettuce/colour_field.h"

#include <algorithm>

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_wav.h"
#include "engine/base/lists.h"
#include "engine/picture/mesh_renderer.h"
#include "game/save/stages/red_stage_data.h"
#include "game/system/tween.h"
#include "game/worlds/red/red_map_control.h"

namespace FldStg::Red::Lettuce {

using namespace kvatRsrc::Names;
using engine::Task;
using Goal = FldStgProgressCtrl_Lettuce::ColorChangeStatus;

namespace {

// By ColorCode.
constexpr engine::Color MaterialColor[] = {
    {0.5137255f, 1.0f, 0.42745098f, 1.0f},
    {0.85882354f, 0.29411766f, 0.18039216f, 1.0f},
    {1.0f, 0.69803923f, 0.07058824f, 1.0f},
};

// In the order of their saved numbers.
constexpr struct {
    ObjectID object;
    ColorCode color;
    std::optional<LeafID> starts_in = {};
} CubePrms[] = {
    {scn_03_02_red_ltu_prf_03_02_act_ltu_cube_0_a, ColorCode::Red},
    {scn_03_02_red_ltu_prf_03_02_act_ltu_cube_0_b, ColorCode::Red},
    {scn_03_02_red_ltu_prf_03_02_act_ltu_cube_1_a, ColorCode::Org},
    {scn_03_02_red_ltu_prf_03_02_act_ltu_cube_1_b, ColorCode::Org},
    {scn_03_02_red_ltu_prf_03_02_act_ltu_cube_2_a, ColorCode::Grn},
    {scn_03_02_red_ltu_prf_03_02_act_ltu_cube_0_c, ColorCode::Red, LeafID::A},
    {scn_03_02_red_ltu_prf_03_02_act_ltu_cube_1_c, ColorCode::Org, LeafID::E},
};
constexpr int kCubes = std::size(CubePrms);
constexpr int kNoCube = -1;

// By LeafID. F reaches E, but E not F.
constexpr struct {
    ObjectID hole, leaf;
    std::string_view NextLeafs;
} LeafPrms[] = {
    {scn_03_02_red_ltu_prf_03_02_que_ltu_hole_a, scn_03_02_red_ltu_prf_03_02_act_ltu_hole_a, "BEFH"},
    {scn_03_02_red_ltu_prf_03_02_que_ltu_hole_b, scn_03_02_red_ltu_prf_03_02_act_ltu_hole_b, "AFG"},
    {scn_03_02_red_ltu_prf_03_02_que_ltu_hole_c, scn_03_02_red_ltu_prf_03_02_act_ltu_hole_c, "DFH"},
    {scn_03_02_red_ltu_prf_03_02_que_ltu_hole_d, scn_03_02_red_ltu_prf_03_02_act_ltu_hole_d, "CFH"},
    {scn_03_02_red_ltu_prf_03_02_que_ltu_hole_e, scn_03_02_red_ltu_prf_03_02_act_ltu_hole_e, "AHI"},
    {scn_03_02_red_ltu_prf_03_02_que_ltu_hole_f, scn_03_02_red_ltu_prf_03_02_act_ltu_hole_f, "ABCDEGHJ"},
    {scn_03_02_red_ltu_prf_03_02_que_ltu_hole_g, scn_03_02_red_ltu_prf_03_02_act_ltu_hole_g, "BFJ"},
    {scn_03_02_red_ltu_prf_03_02_que_ltu_hole_h, scn_03_02_red_ltu_prf_03_02_act_ltu_hole_h, "ACDEFIJ"},
    {scn_03_02_red_ltu_prf_03_02_que_ltu_hole_i, scn_03_02_red_ltu_prf_03_02_act_ltu_hole_i, "EHJ"},
    {scn_03_02_red_ltu_prf_03_02_que_ltu_hole_j, scn_03_02_red_ltu_prf_03_02_act_ltu_hole_j, "FGHI"},
};
constexpr LeafID kNextToCentre[] = {LeafID::C, LeafID::D};

constexpr TimelineID kGateOpens = scn_03_02_red_ltu_tl_03_02_que_ltu_13_03_lever;
constexpr TimelineID kLettuceRises = scn_03_02_red_ltu_tl_03_02_que_ltu_13_01_clear;
constexpr ObjectID kWall = scn_03_02_red_ltu_prf_03_02_col_ltu_post;

constexpr float COLOR_CHAGE_SEC = 1.0f;
constexpr float AllGrnFadeSec = 0.5f;
constexpr float AllGrnWaitSec = 0.2f;
constexpr float kAllGreenFadeInSeconds = 1.0f;

FldStgProgressCtrl_Lettuce& Field() {
    return Progress()._Lettuce;
}

void NoteLettuceAsReady() {
    Milestone(Field()._LettuceStatus, FldStgProgressCtrl_Lettuce::LettuceStatus::Ready).Reach();
}

bool IsSound(const SaveData::FldStgRedGimickLettuce& record) {
    const auto is_color = [](ColorCode color) { return color >= ColorCode::Grn && color <= ColorCode::Org; };
    const auto is_cube = [](int cube) { return cube >= kNoCube && cube < kCubes; };
    return std::ranges::all_of(record._LeafAttachCubeIDList, is_cube) &&
           std::ranges::all_of(record._LeafColors, is_color) && is_color(record._BaseColor);
}

}  // namespace

// --- Its things

void Dye::Set(ColorCode color) {
    _now = color;
    ShowOnTheWayTo(color, 1.0f);
}

void Dye::ShowOnTheWayTo(ColorCode color, float share) const {
    const engine::Color mixed =
        Lerp(MaterialColor[static_cast<int>(_now)], MaterialColor[static_cast<int>(color)], share);
    for (engine::MeshRenderer* renderer : _object->GetAllInTree<engine::MeshRenderer>()) {
        renderer->OwnMaterial()->color = mixed;
    }
}

class FSCW_GimickColorChangeCtrl::Cube final : public Carried {
public:
    Cube(FldStgCtrlWork* work, engine::SceneObject* object) : Carried(work, object, snd1000seitmmovem), dye(*object) {
        m_ApproachMovePointType = eMovePointTYPE::CtrlCharaLine;
    }

    Dye dye;
};

// Its hole keeps a cube until the field is reset.
class FSCW_GimickColorChangeCtrl::Leaf final : public Holder {
public:
    Leaf(FldStgCtrlWork* work, engine::SceneObject* hole, engine::SceneObject* leaf) : Holder(work, hole), dye(*leaf) {
        m_ApproachMovePointType = eMovePointTYPE::CtrlCharaLine;
    }

    Cube* cube() const { return static_cast<Cube*>(Held()); }

    void SetColor(ColorCode color) {
        dye.Set(color);
        if (cube() != nullptr) {
            cube()->dye.Set(color);
        }
    }

    Dye dye;

private:
    bool IsHigh() const override { return false; }
    void Seat(FldStgActionObjectBring& thing) override {
        thing.m_AtachSceneObject->transform().SetLocalRotation({});
        _SetApproachCtrlMode(eApproachCtrlMODE::VisualOnly);
    }
};

FSCW_GimickColorChangeCtrl::Leaf& FSCW_GimickColorChangeCtrl::At(LeafID leaf) const {
    return *_leafCtrls[static_cast<std::size_t>(leaf)];
}

bool FSCW_GimickColorChangeCtrl::AreAll(ColorCode color) const {
    return std::ranges::all_of(_leafCtrls, [&](const auto& leaf) { return leaf->dye.NowColor() == color; });
}

int FSCW_GimickColorChangeCtrl::UsedCubes() const {
    return static_cast<int>(std::ranges::count_if(_cubeCtrls, [](const auto& cube) { return !cube->IsLoose(); }));
}

// --- Coming and going

void FSCW_GimickColorChangeCtrl::InitializeSetting() {
    for (const auto& row : CubePrms) {
        _cubeCtrls.emplace_back(AddActionObject<Cube>(row.object));
    }
    for (const auto& row : LeafPrms) {
        _leafCtrls.emplace_back(AddActionObject<Leaf>(row.hole, &ObjectOf(row.leaf)));
    }
    _baseCtrl.emplace(ObjectOf(scn_03_02_red_ltu_prf_03_02_act_ltu_cntrpce));
    PutBack();
    ReadRecord();

    if (Field()._ColorChangeStatus >= Goal::AllRed) {
        Restore(kGateOpens);
        SetShown(kWall, false);
    }
    if (Field().IsAllGreen()) {
        for (const auto& leaf : _leafCtrls) {
            leaf->SetColor(ColorCode::Grn);
        }
        _baseCtrl->Set(ColorCode::Grn);
        Restore(kLettuceRises);
        DisableAllActionObject();
        HideLooseCubes();
        NoteLettuceAsReady();
    }
}

void FSCW_GimickColorChangeCtrl::ReadRecord() {
    SaveData::FldStgRedGimickLettuce& record = Saved()._FldStgRedGimickLettuce;
    if (!IsSound(record)) {
        record = {};
    }
    for (std::size_t i = 0; i < _leafCtrls.size(); ++i) {
        Leaf& leaf = *_leafCtrls[i];
        const int cube = record._LeafAttachCubeIDList[i];
        if (cube != kNoCube && leaf.cube() == nullptr && _cubeCtrls[cube]->IsLoose()) {
            leaf.ForcePassedEvent(*_cubeCtrls[cube]);
        }
        leaf.SetColor(record._LeafColors[i]);
    }
    _baseCtrl->Set(record._BaseColor);
}

void FSCW_GimickColorChangeCtrl::WriteRecord() const {
    SaveData::FldStgRedGimickLettuce& record = Saved()._FldStgRedGimickLettuce;
    for (std::size_t i = 0; i < _leafCtrls.size(); ++i) {
        const auto cube = std::ranges::find(_cubeCtrls, _leafCtrls[i]->cube(), &engine::Ref<Cube>::get);
        record._LeafAttachCubeIDList[i] =
            cube == _cubeCtrls.end() ? kNoCube : static_cast<int>(cube - _cubeCtrls.begin());
        record._LeafColors[i] = _leafCtrls[i]->dye.NowColor();
    }
    record._BaseColor = _baseCtrl->NowColor();
}

void FSCW_GimickColorChangeCtrl::_ReqActiveRelease() {
    if (Field()._ColorChangeStatus != Goal::Unsolved) {
        WriteRecord();
    }
    for (const auto& cube : _cubeCtrls) {
        if (cube->IsLoose() && !Field().IsAllGreen()) {
            cube->Reset();
        }
    }
}

// --- The puzzle

void FSCW_GimickColorChangeCtrl::UpdatePuzzle() {
    for (std::size_t i = 0; i < _leafCtrls.size(); ++i) {
        if (_leafCtrls[i]->CheckIsPut()) {
            return RunEvent(&FSCW_GimickColorChangeCtrl::Colour, static_cast<LeafID>(i));
        }
    }
    if (Progress()._Bread.IsAcrossBrige()) {
        CheckGoal();
    }
}

void FSCW_GimickColorChangeCtrl::CheckGoal() {
    if (Field()._ColorChangeStatus == Goal::Unsolved) {
        const eValidateResult result = area().ReqCheckCtrlWorkInputStatus(this);
        if (result == eValidateResult::Success) {
            RunEvent(&FSCW_GimickColorChangeCtrl::OpenGate);
        } else if (result == eValidateResult::Failure) {
            PushRESET();
        }
    } else if (Field().IsAllRed() && AreAll(ColorCode::Grn)) {
        RunEvent(&FSCW_GimickColorChangeCtrl::Ripen);
    } else if (Field().IsAllRed() && UsedCubes() == kCubes) {
        PushRESET();  // the gate stays open
    }
}

IFldStgCtrlWorkInput::eValidateResult FSCW_GimickColorChangeCtrl::Validate() {
    if (AreAll(ColorCode::Red)) {
        return eValidateResult::Success;
    }
    return UsedCubes() >= kCubes - 1 ? eValidateResult::Failure : eValidateResult::None;
}

Task<> FSCW_GimickColorChangeCtrl::Colour(LeafID start) {
    PlaySound(snd0302seltublkset);
    const ColorCode color = At(start).cube()->dye.NowColor();
    std::vector<LeafID> flood;
    CreateNextSameColorLeafs(start, flood);

    std::vector<Dye*> dyes;
    for (const LeafID id : flood) {
        dyes.push_back(&At(id).dye);
        if (At(id).cube() != nullptr) {
            dyes.push_back(&At(id).cube()->dye);
        }
        if (engine::Contains(kNextToCentre, id) && At(id).dye.NowColor() == _baseCtrl->NowColor()) {
            dyes.push_back(&*_baseCtrl);
        }
    }
    std::erase_if(dyes, [&](const Dye* dye) { return dye->NowColor() == color; });
    for (Tween change(COLOR_CHAGE_SEC); !change.IsOver() && !dyes.empty(); change.Step()) {
        for (const Dye* dye : dyes) {
            dye->ShowOnTheWayTo(color, change.Rate());
        }
        co_await NextUpdate();
    }
    for (Dye* dye : dyes) {
        dye->Set(color);
    }
}

void FSCW_GimickColorChangeCtrl::CreateNextSameColorLeafs(LeafID leaf, std::vector<LeafID>& list) const {
    list.push_back(leaf);
    for (const char letter : LeafPrms[static_cast<int>(leaf)].NextLeafs) {
        const auto next = static_cast<LeafID>(letter - 'A');
        if (At(next).dye.NowColor() == At(leaf).dye.NowColor() && !engine::Contains(list, next)) {
            CreateNextSameColorLeafs(next, list);
        }
    }
}

Task<> FSCW_GimickColorChangeCtrl::OpenGate() {
    Field()._ColorChangeStatus = Goal::AllRed;
    while (IsClearMarkShown(area(), this)) {
        co_await NextUpdate();
    }
    co_await Play(kGateOpens);
    SetShown(kWall, false);
}

Task<> FSCW_GimickColorChangeCtrl::Ripen() {
    Field()._ColorChangeStatus = Goal::AllGreen;
    DisableAllActionObject();
    co_await FadeOut(AllGrnFadeSec);
    co_await Wait(AllGrnWaitSec);
    KickFadeIn(kAllGreenFadeInSeconds);
    HideLooseCubes();
    co_await Play(kLettuceRises);
    NoteLettuceAsReady();
}

void FSCW_GimickColorChangeCtrl::DisableAllActionObject() const {
    for (const auto& cube : _cubeCtrls) {
        cube->_SetApproachCtrlMode(eApproachCtrlMODE::VisualOnly);
    }
    for (const auto& leaf : _leafCtrls) {
        leaf->Lock();
    }
}

void FSCW_GimickColorChangeCtrl::HideLooseCubes() const {
    for (const auto& cube : _cubeCtrls) {
        cube->m_AtachSceneObject->SetActive(!cube->IsLoose());
    }
}

// --- The reset

bool FSCW_GimickColorChangeCtrl::IsActive() {
    return Progress()._Bread.IsAcrossBrige() && Field()._ColorChangeStatus == Goal::Unsolved;
}

bool FSCW_GimickColorChangeCtrl::IsEnable() {
    return IsActive() && !IsInScript() &&
           std::ranges::any_of(_cubeCtrls, [](const auto& cube) { return cube->m_isPickUp1st; });
}

void FSCW_GimickColorChangeCtrl::PutBack() {
    for (int i = 0; i < kCubes; ++i) {
        _cubeCtrls[i]->Reset();
        _cubeCtrls[i]->m_AtachSceneObject->SetActive(true);
        _cubeCtrls[i]->dye.Set(CubePrms[i].color);
    }
    for (std::size_t i = 0; i < _leafCtrls.size(); ++i) {
        _leafCtrls[i]->_SetApproachCtrlMode(eApproachCtrlMODE::Active);
        _leafCtrls[i]->dye.Set(kLeafColors[i]);
    }
    for (int i = 0; i < kCubes; ++i) {
        if (CubePrms[i].starts_in) {
            At(*CubePrms[i].starts_in).ForcePassedEvent(*_cubeCtrls[i]);
        }
    }
    _baseCtrl->Set(kBaseColor);
}

}  // namespace FldStg::Red::Lettuce
