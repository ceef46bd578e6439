#include "game/worlds/green/gate/centre_machine.h"

#include <algorithm>

#include "engine/base/lists.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/save/stages/green_stage_data.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Green::Gate {

// clang-format off
enum Zoom_GimmickCenterMachine::Part : int {
    // The ornaments, as they lie on the panel.
    RD_FLO,    LE_SQU,    LB_STR,
    LD_TRI_02, LF_KRF,    RB_TRI_01,
    RF_STR,    LA_FLO,    RA_SQU,
    LC_TRI_01, RC_TRI_02, RE_KRF,
    Base, ArrowL, ArrowR, ElephantL, ElephantR, Panel, Head, Body,
    FirstCell,  // one for each ornament
};
// clang-format on

namespace {

using Machine = Zoom_GimmickCenterMachine;
using Part = Machine::Part;
using enum Machine::Part;
using Saved = SaveData::FldStgGrnGimickGate;

constexpr float kDepth = Zoom::CloseUp::kUsualDepth;
constexpr float kElephantDepth = kDepth + 0.9f;

constexpr Slot kParts[] = {
    Slot(Base, prf0305queelebase).At(0.0f, 0.0f, kDepth + 1.0f),
    Slot(ArrowL, prf0305queelearrL).At(0.026f, 0.007f, kDepth + 0.2f).Touched(),
    Slot(ArrowR, prf0305queelearrR).At(2.667f, 0.007f, kDepth + 0.2f).Touched().Hidden(),
    Slot(ElephantL, prf0305queeleeleL).At(-1.4f, -0.45f, kElephantDepth),
    Slot(ElephantR, prf0305queeleeleR).At(1.4f, -0.45f, kElephantDepth),
    Slot(Panel, prf0305queelepnl).At(-1.54f, 0.0f, kDepth + 0.5f),
    Slot(Head, prf0305queelecolhead).At(1.4f, 0.7f).Tapped(),
    Slot(Body, prf0305queelecolbody).At(1.4f, -0.6f).Tapped(),
};

struct Pose {
    float x, y, degrees;
};
struct Ornament {
    Part part;
    Zoom::PrefabID from;
    std::string_view cell;
    float panelScale, wornScale;
    Pose worn[2];  // on the left and on the right elephant
};

// clang-format off
constexpr Ornament kOrnaments[] = {
    {RD_FLO,    prf0305queeleprtRDflo,   "cell_1A", 1.0f,  0.66f, {{-1.55f,  -0.481f,   0}, {1.568f, -0.49f,    0}}},
    {LE_SQU,    prf0305queeleprtLEsqu,   "cell_1B", 0.55f, 1.0f,  {{-1.686f, -0.467f,   0}, {1.55f,  -0.289f, -94}}},
    {LB_STR,    prf0305queeleprtLBstr,   "cell_1C", 0.55f, 1.0f,  {{-1.527f, -0.314f, -20}, {1.578f, -0.344f, -72}}},
    {LD_TRI_02, prf0305queeleprtLDtri02, "cell_2A", 0.8f,  1.0f,  {{-1.627f, -0.113f,   0}, {1.664f, -0.113f,  16}}},
    {LF_KRF,    prf0305queeleprtLFkrf,   "cell_2B", 0.85f, 1.0f,  {{-1.271f,  0.995f,   0}, {1.271f,  0.995f,   0}}},
    {RB_TRI_01, prf0305queeleprtRBtri01, "cell_2C", 1.0f,  1.0f,  {{-1.906f, -0.26f,    0}, {1.936f, -0.257f,   0}}},
    {RF_STR,    prf0305queeleprtRFstr,   "cell_3A", 0.55f, 1.0f,  {{-1.547f, -0.356f,  72}, {1.543f, -0.33f,   20}}},
    {LA_FLO,    prf0305queeleprtLAflo,   "cell_3B", 1.0f,  0.66f, {{-1.55f,  -0.481f,   0}, {1.568f, -0.49f,    0}}},
    {RA_SQU,    prf0305queeleprtRAsqu,   "cell_3C", 0.55f, 1.0f,  {{-1.516f, -0.278f,  94}, {1.706f, -0.487f,   0}}},
    {LC_TRI_01, prf0305queeleprtLCtri01, "cell_4A", 1.0f,  1.0f,  {{-1.906f, -0.26f,    0}, {1.936f, -0.257f,   0}}},
    {RC_TRI_02, prf0305queeleprtRCtri02, "cell_4B", 0.8f,  1.0f,  {{-1.669f, -0.123f, -16}, {1.64f,  -0.117f,   0}}},
    {RE_KRF,    prf0305queeleprtREkrf,   "cell_4C", 0.85f, 1.0f,  {{-1.271f,  1.03f,    0}, {1.271f,  1.03f,    0}}},
};

constexpr struct { Part part; eItemID item; bool Saved::* isInserted; } kMissing[] = {
    {LA_FLO,    eItemID::Grn_ELEPARTS_LA, &Saved::m_isUsePartLA},
    {LB_STR,    eItemID::Grn_ELEPARTS_LB, &Saved::m_isUsePartLB},
    {RA_SQU,    eItemID::Grn_ELEPARTS_RA, &Saved::m_isUsePartRA},
    {RB_TRI_01, eItemID::Grn_ELEPARTS_RB, &Saved::m_isUsePartRB},
    {RC_TRI_02, eItemID::Grn_ELEPARTS_RC, &Saved::m_isUsePartRC},
};
// clang-format on

// The answer. Clue: the gate in elephants.svg. Hint: spr0305hntimgDans03 to 05, ST4_PIECE_D_1_6_ANSWER.
std::array<Machine::Dress, 2> Answer() {
    return {{
        {.head = {LF_KRF}, .body = {LE_SQU, LC_TRI_01, LD_TRI_02, LB_STR, LA_FLO}},
        {.head = {RE_KRF}, .body = {RF_STR, RA_SQU, RD_FLO, RC_TRI_02, RB_TRI_01}},
    }};
}

constexpr float kColumnX[] = {-2.408f, -1.542f, -0.676f};
constexpr float kRowY[] = {1.297f, 0.433f, -0.431f, -1.295f};
constexpr float kSlideWay = 2.8f;
constexpr float kSlideSeconds = 0.5f;
constexpr float kFadeSeconds = 1.0f;

int CellOf(Part ornament) {
    return FirstCell + static_cast<int>(ornament);
}

bool IsForTheHead(Part ornament) {
    return ornament == LF_KRF || ornament == RE_KRF;
}

Saved& SavedIn(SaveData::FldStgData& stage) {
    return dynamic_cast<SaveData::FldStgDataGreen&>(stage)._FldStgGrnGimickGate;
}

}  // namespace

// At first each wears the other's headdress.
Machine::Zoom_GimmickCenterMachine()
    : CloseUp(kParts, {snd0305seeleslide, snd1000secompzlgrab, snd0305seeleprtfit, snd1000secomsendpage}),
      m_dress{{{.head = {RE_KRF}, .body = {}}, {.head = {LF_KRF}, .body = {}}}} {
    for (const Ornament& each : kOrnaments) {
        const float x = kColumnX[each.part % 3];
        const float y = kRowY[each.part / 3];
        AddSlot(Slot(each.part, each.from).At(x, y, kDepth + 0.1f));
        AddSlot(Slot(CellOf(each.part), prf0305queeleprtRDflo).At(x, y).Named(each.cell).Tapped());
    }
}

void Machine::ContentInit() {
    for (const Ornament& each : kOrnaments) {
        The(CellOf(each.part)).SetDrawn(false);
    }
    for (const auto& missing : kMissing) {
        The(missing.part).Hide();
    }
    ElephantUpdate();
}

void Machine::AccessSaveData_Read() {
    for (const auto& missing : kMissing) {
        if (SavedIn(*_SaveData).*missing.isInserted) {
            The(missing.part).Show();
        }
    }
}

void Machine::AccessSaveData_Write() {
    for (const auto& missing : kMissing) {
        SavedIn(*_SaveData).*missing.isInserted |= The(missing.part).IsShown();
    }
}

void Machine::ContentRunning() {
    if (IsPlayingAside()) {
        return;
    }
    const ButtonLook arrow{.tint = engine::Color::FromText("#808080"), .release_sound = snd1000secomsendpage};
    if (The(m_front == Right ? ArrowL : ArrowR).ActAsButton(arrow)) {
        PlayAside(Slide());
    }
    Dress& dress = m_dress[m_front];
    if (The(Head).IsTapped()) {
        TakeOffLast(dress.head);
    } else if (The(Body).IsTapped()) {
        TakeOffLast(dress.body);
    }
    m_isPartHit = false;
    for (const Ornament& each : kOrnaments) {
        if (The(CellOf(each.part)).IsTapped() && IsPartFree(each.part)) {
            (IsForTheHead(each.part) ? dress.head : dress.body).push_back(each.part);
            m_isPartHit = true;
            Sound(snd0305seeleprtfit);
            ElephantUpdate();
        }
    }
}

void Machine::TakeOffLast(std::vector<Part>& worn) {
    if (!worn.empty()) {
        worn.pop_back();
        Sound(snd1000secompzlgrab);
        ElephantUpdate();
    }
}

// Used on any empty cell, an ornament goes into its own.
void Machine::AcceptItems() {
    const auto is_empty_and_tapped = [this](const Ornament& each) {
        return The(CellOf(each.part)).IsTapped() && !IsPartFree(each.part);
    };
    if (m_isPartHit || std::ranges::none_of(kOrnaments, is_empty_and_tapped)) {
        return;
    }
    for (const auto& missing : kMissing) {
        if (!The(missing.part).IsShown() && Use(missing.item, Spend::No)) {
            The(missing.part).Show();
            Sound(snd0305seeleprtfit);
            return;
        }
    }
}

bool Machine::IsPartFree(Part part) const {
    const auto wears_it = [part](const Dress& dress) {
        return engine::Contains(dress.head, part) || engine::Contains(dress.body, part);
    };
    return The(part).IsShown() && std::ranges::none_of(m_dress, wears_it);
}

void Machine::ElephantUpdate() const {
    for (const Ornament& each : kOrnaments) {
        The(each.part).GoHome();
        The(each.part).SetAngle(0.0f);
        The(each.part).SetScale(each.panelScale);
    }
    for (const eSETTYPE side : {Left, Right}) {
        Prop& elephant = The(side == Left ? ElephantL : ElephantR);
        elephant.MoveTo(elephant.Home().x + m_shift, elephant.Home().y);
        for (const std::vector<Part>& worn : {m_dress[side].head, m_dress[side].body}) {
            float depth = kElephantDepth;
            for (const Part part : worn) {
                const Pose& pose = kOrnaments[part].worn[side];
                depth -= 0.01f;
                The(part).MoveTo({pose.x + m_shift, pose.y, depth});
                The(part).SetAngle(pose.degrees);
                The(part).SetScale(kOrnaments[part].wornScale);
            }
        }
    }
}

Task<> Machine::Slide() {
    Sound(snd0305seeleslide);
    const float from = m_shift;
    const float to = m_front == Right ? kSlideWay : 0.0f;
    for (Tween slide(kSlideSeconds); !slide.IsOver();) {
        if (m_isClearing) {  // the window is ending, and steps nothing aside
            co_await engine::NextFrame();
        } else {
            co_await NextFrameAside();
        }
        slide.Step();
        m_shift = engine::Lerp(from, to, slide.Rate());
        ElephantUpdate();
    }
    m_front = m_front == Right ? Left : Right;
    The(ArrowL).Show(m_front == Right && !m_isClearing);
    The(ArrowR).Show(m_front == Left && !m_isClearing);
}

eValidateResult Machine::Validate() {
    return m_dress == Answer() ? eValidateResult::Success : eValidateResult::Failure;
}

// The clear mark waits until both elephants can be seen.
Zoom::eReadyStep Machine::SuccessActionReady() {
    if (!std::exchange(m_isClearing, true)) {
        Play(ClearThePanelAway());
    }
    return IsPlaying() ? Zoom::eReadyStep::ReadyUp : Zoom::eReadyStep::ReadyOn;
}

Task<> Machine::ClearThePanelAway() {
    for (Tween fade(kFadeSeconds); !fade.IsOver(); fade.Step()) {
        for (const Part part : {Panel, ArrowL, ArrowR}) {
            The(part).SetTint({1.0f, 1.0f, 1.0f, 1.0f - fade.Rate()});
        }
        co_await engine::NextFrame();
    }
    Hide({Panel, ArrowL, ArrowR});
    if (m_front == Left) {
        co_await Slide();
    }
}

}  // namespace FldStg::Green::Gate
