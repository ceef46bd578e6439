#include "game/worlds/green/shadow_pict/shadow_picture.h"

#include "catalogue/rsrc_anim.h"
#include "engine/run/clock.h"
#include "game/field/timeline/own_timeline.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Green::ShadowPict {

namespace {

constexpr int kPanels = 8;

enum class Part { Base, PanelBase, Audience };
// Each figure has these parts, and eight of each of the last three.
constexpr int kTheme = 0, kPicture = 1, kPanel = 10, kMark = 20, kShape = 30;

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0305quesdwbase),
    Slot(Part::PanelBase, prf0305quesdwpnlbase),
    Slot(Part::Audience, prf0305quesdwchr),
};

const engine::Color kSelected = engine::Color::FromBytes(240, 202, 119);
const engine::Color kNotSelected = engine::Color::FromBytes(113, 82, 53);
constexpr float kLookSeconds = 1.5f;

int FirstPartOf(ShadowKind kind) {
    return 100 * static_cast<int>(kind);
}

// The mark is as large as it was made, whatever the scale of its panel.
void KeepOwnSize(const Prop& mark, const Prop& panel) {
    const engine::Vector3 scale = panel.object().transform().Scale();
    engine::Transform& transform = mark.object().transform();
    transform.SetLocalScale(engine::Scale(transform.LocalScale(), {1.0f / scale.x, 1.0f / scale.y, 1.0f / scale.z}));
}

}  // namespace

struct ZoomShadowPictureCtrl::Figure {
    struct Panel {
        Zoom::PrefabID from;
        std::string_view shape;  // in the picture
        bool belongs = false;
    };

    ShadowKind kind;
    Zoom::PrefabID theme, picture;
    Zoom::AnimID appears, themeSucceeds, succeeds, misses;
    Panel panels[kPanels];
};

namespace {

// The answer. Clue: shadows.svg. Hint: spr0305hntimgCans09 to 11, ST4_PIECE_C_6_0_ANSWER.
// clang-format off
constexpr ZoomShadowPictureCtrl::Figure kFigures[] = {
    {ShadowKind::Snake, prf0305quesdwsnktheme, prf0305quesdwsnk,
     ani0305quesdwsnkin, ani0305quesdwsnkthesuc, ani0305quesdwsnksuc, ani0305quesdwsnkmiss, {
        {prf0305quesdwsnksnkApnl, "prf_03_05_que_sdw_snk_snk_A"},
        {prf0305quesdwsnksnkBpnl, "prf_03_05_que_sdw_snk_snk_B"},
        {prf0305quesdwsnksnkCpnl, "prf_03_05_que_sdw_snk_snk_C", true},
        {prf0305quesdwsnksnkDpnl, "prf_03_05_que_sdw_snk_snk_D"},
        {prf0305quesdwsnkpotApnl, "prf_03_05_que_sdw_snk_pot_A", true},
        {prf0305quesdwsnkpotBpnl, "prf_03_05_que_sdw_snk_pot_B"},
        {prf0305quesdwsnkpotCpnl, "prf_03_05_que_sdw_snk_pot_C"},
        {prf0305quesdwsnkpotDpnl, "prf_03_05_que_sdw_snk_pot_D"}}},
    {ShadowKind::Bird, prf0305quesdwbrdtheme, prf0305quesdwbrd,
     ani0305quesdwbrdin, ani0305quesdwbrdthesuc, ani0305quesdwbrdsuc, ani0305quesdwbrdmiss, {
        {prf0305quesdwbrdtoppnlA, "prf_03_05_que_sdw_brd_top_A", true},
        {prf0305quesdwbrdtoppnlB, "prf_03_05_que_sdw_brd_top_B"},
        {prf0305quesdwbrdwngpnlA, "prf_03_05_que_sdw_brd_wng_A"},
        {prf0305quesdwbrdwngpnlB, "prf_03_05_que_sdw_brd_wng_B"},
        {prf0305quesdwbrdwngpnlC, "prf_03_05_que_sdw_brd_wng_C", true},
        {prf0305quesdwbrdbtmpnlA, "prf_03_05_que_sdw_brd_btm_A"},
        {prf0305quesdwbrdbtmpnlB, "prf_03_05_que_sdw_brd_btm_B"},
        {prf0305quesdwbrdbtmpnlC, "prf_03_05_que_sdw_brd_btm_C", true}}},
    {ShadowKind::Camel, prf0305quesdwcmltheme, prf0305quesdwcml,
     ani0305quesdwcmlin, ani0305quesdwcmlthesuc, ani0305quesdwcmlsuc, ani0305quesdwcmlmiss, {
        {prf0305quesdwcmlcmlpnlA, "prf_03_05_que_sdw_cml_cml_A", true},
        {prf0305quesdwcmlcmlpnlB, "prf_03_05_que_sdw_cml_cml_B"},
        {prf0305quesdwcmlhmnpnlA, "prf_03_05_que_sdw_cml_hmn_A"},
        {prf0305quesdwcmlhmnpnlB, "prf_03_05_que_sdw_cml_hmn_B"},
        {prf0305quesdwcmlhmnpnlC, "prf_03_05_que_sdw_cml_hmn_C", true},
        {prf0305quesdwcmlsdlpnlA, "prf_03_05_que_sdw_cml_sdl_A"},
        {prf0305quesdwcmlsdlpnlB, "prf_03_05_que_sdw_cml_sdl_B"},
        {prf0305quesdwcmlsdlpnlC, "prf_03_05_que_sdw_cml_sdl_C", true}}},
};
// clang-format on

}  // namespace

ZoomShadowPictureCtrl::ZoomShadowPictureCtrl()
    : AreaCloseUp(kParts,
                  {ani0305quesdwcomthein, snd0305sesdwstart, snd0305sesdwdel, snd0305sesdwsel, snd0305sestereochrque}) {
    for (const Figure& each : kFigures) {
        const int first = FirstPartOf(each.kind);
        Need({each.appears, each.themeSucceeds, each.succeeds, each.misses});
        AddSlot(Slot(first + kTheme, each.theme).Animated());
        AddSlot(Slot(first + kPicture, each.picture).Animated().Hidden());
        for (int i = 0; i < kPanels; ++i) {
            AddSlot(Slot(first + kPanel + i, each.panels[i].from).Tapped());
            AddSlot(Slot(first + kMark + i, prf0305quesdwpnlsel).Under(first + kPanel + i));
            AddSlot(Slot(first + kShape + i, each.panels[i].shape).Under(first + kPicture));
        }
    }
}

void ZoomShadowPictureCtrl::ContentInit() {
    for (const Figure& each : kFigures) {
        for (int i = 0; i < kPanels; ++i) {
            const int first = FirstPartOf(each.kind);
            KeepOwnSize(The(first + kMark + i), The(first + kPanel + i));
        }
    }
    const ShadowKind saved = Record().shadowPicturSdwKind;
    ChangePictureKind(saved == ShadowKind::Bird || saved == ShadowKind::Camel ? saved : ShadowKind::Snake);
}

void ZoomShadowPictureCtrl::ChangePictureKind(ShadowKind kind) {
    m_nowSdwKind = kind;
    for (const Figure& each : kFigures) {
        const int first = FirstPartOf(each.kind);
        The(first + kTheme).Show(each.kind == kind);
        The(first + kPicture).Hide();
        for (int i = 0; i < kPanels; ++i) {
            The(first + kPanel + i).Show(each.kind == kind);
        }
    }
    BeginAnew();
    m_state = State::IntroAnim;
}

void ZoomShadowPictureCtrl::BeginAnew() {
    Of(kPicture).Hide();
    for (int i = 0; i < kPanels; ++i) {
        Select(i, false);
    }
    m_state = State::Zoom;
}

void ZoomShadowPictureCtrl::ContentRunning() {
    switch (m_state) {
        case State::IntroAnim:
            Play(Introduce());
            break;
        case State::Zoom:
            ChoosePanels();
            break;
        case State::MissAnim:
            Play(Miss());
            break;
        case State::SucAnim:
            Play(Cheer());
            break;
    }
}

void ZoomShadowPictureCtrl::ChoosePanels() {
    for (int i = 0; i < kPanels; ++i) {
        if (Of(kPanel + i).IsTapped()) {
            Select(i, !IsSelected(i));
            Sound(snd0305sesdwsel);
            m_isActive = true;
        }
    }
}

// Its shape is in the picture at once, but that stays hidden until OK.
void ZoomShadowPictureCtrl::Select(int panel, bool is_selected) const {
    Of(kPanel + panel).SetTint(is_selected ? kSelected : kNotSelected);
    Of(kMark + panel).Show(is_selected);
    Of(kShape + panel).Show(is_selected);
}

bool ZoomShadowPictureCtrl::IsSelected(int panel) const {
    return Of(kMark + panel).IsShown();
}

void ZoomShadowPictureCtrl::PushOK() {
    m_isActive = false;
    Of(kPicture).Show();
    Sound(snd0305sesdwstart);
}

eValidateResult ZoomShadowPictureCtrl::Validate() {
    Of(kPicture).StartClip(figure().appears);
    m_secondsToLook = kLookSeconds;
    for (int i = 0; i < kPanels; ++i) {
        if (IsSelected(i) != figure().panels[i].belongs) {
            m_state = State::MissAnim;
            return eValidateResult::Failure;
        }
    }
    m_state = State::SucAnim;
    isCompleted = m_nowSdwKind == ShadowKind::Camel;
    return isCompleted ? eValidateResult::SuccessContinue : eValidateResult::SuccessContinueInput;
}

// The audience sees the shadow before it is judged.
Zoom::eReadyStep ZoomShadowPictureCtrl::LetThemLook() {
    m_secondsToLook -= engine::clock::FrameTime();
    return m_secondsToLook <= 0.0f ? Zoom::eReadyStep::ReadyOn : Zoom::eReadyStep::ReadyUp;
}

Task<> ZoomShadowPictureCtrl::Introduce() {
    Sound(snd0305sesdwstart);
    co_await Of(kTheme).Animate(ani0305quesdwcomthein);
    BeginAnew();
}

Task<> ZoomShadowPictureCtrl::Miss() {
    Sound(snd0305sesdwdel);
    co_await Of(kPicture).Animate(figure().misses);
    BeginAnew();
}

Task<> ZoomShadowPictureCtrl::Cheer() {
    Sound(snd0305sestereochrque);
    Of(kTheme).StartClip(figure().themeSucceeds);
    Of(kPicture).StartClip(figure().succeeds);
    co_await Zoom::PlayOwnTimeline(The(Part::Audience), "tl_03_05_que_sde_20_01_cheer_tl");
    while (!Of(kTheme).IsClipOver() && !Of(kPicture).IsClipOver()) {
        co_await engine::NextFrame();
    }
    if (!isCompleted) {
        ChangePictureKind(m_nowSdwKind == ShadowKind::Snake ? ShadowKind::Bird : ShadowKind::Camel);
        co_return;
    }
    m_nowSdwKind = ShadowKind::None;
    co_await Seconds(kLookSeconds);
    SetZoomContentStatus(eZoomContentStatus::FinishWait);
    ZoomContentResult = eZoomContentResult::Success;
}

const ZoomShadowPictureCtrl::Figure& ZoomShadowPictureCtrl::figure() const {
    return kFigures[static_cast<int>(m_nowSdwKind) - static_cast<int>(ShadowKind::Snake)];
}

Prop& ZoomShadowPictureCtrl::Of(int part) const {
    return The(FirstPartOf(m_nowSdwKind) + part);
}

}  // namespace FldStg::Green::ShadowPict
