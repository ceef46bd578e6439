#include "game/worlds/yng/stairs/mouse_riddle.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_wav.h"
#include "engine/particles/particle_system.h"
#include "engine/picture/sprite_renderer.h"
#include "game/characters/bubbles/scr_speech_bubble_manager.h"
#include "game/worlds/yng/yng_area.h"
#include "game/zoom/kit/create_random_num.h"
#include "middle/resource/resource_manager.h"

namespace FldStg::Yng::Stairs {

namespace {

using SpriteID = kvatRsrc::RsrcSprite::eID;

enum Mouse { Child, Mother, Father };
enum Colour { Blue, Green, Red };
enum Direction { Up, Down };
constexpr Mouse kFamily[] = {Child, Mother, Father};
constexpr SpriteID kArrowPictures[] = {spr0328emoarrblu, spr0328emoarrgre, spr0328emoarrred};  // they point up
constexpr SpriteID kCirclePictures[] = {spr0328emocirblu, spr0328emocirgre, spr0328emocirred};

struct Arrow {
    Colour colour;
    Direction direction;
};
constexpr struct Arrows {
    Arrow left, right;
} kCombinations[][3] = {
    // child                     mother                       father
    {{{Red, Up}, {Green, Down}}, {{Blue, Up}, {Green, Down}}, {{Red, Up}, {Blue, Down}}},
    {{{Red, Down}, {Green, Up}}, {{Blue, Down}, {Green, Up}}, {{Red, Down}, {Blue, Up}}},
    {{{Red, Up}, {Blue, Down}}, {{Red, Up}, {Green, Down}}, {{Blue, Down}, {Red, Up}}},
    {{{Red, Down}, {Blue, Up}}, {{Red, Down}, {Green, Up}}, {{Blue, Up}, {Red, Down}}},
};

// From the second floor to the fifth.
constexpr struct Question {
    Mouse mouse;
    Colour circle;
} kQuestions[] = {{Child, Red}, {Father, Blue}, {Mother, Green}, {Father, Red}};

constexpr struct {
    ObjectID bubble, left, right;
} kBelow[] = {
    {scn_03_28_yng_stp_prf_10_00_emo_blnTC_kid_1f, scn_03_28_yng_stp_prf_03_28_emo_arr_L_kid_1f,
     scn_03_28_yng_stp_prf_03_28_emo_arr_R_kid_1f},
    {scn_03_28_yng_stp_prf_10_00_emo_blnTC_mom_1f, scn_03_28_yng_stp_prf_03_28_emo_arr_L_mom_1f,
     scn_03_28_yng_stp_prf_03_28_emo_arr_R_mom_1f},
    {scn_03_28_yng_stp_prf_10_00_emo_blnTC_pap_1f, scn_03_28_yng_stp_prf_03_28_emo_arr_L_pap_1f,
     scn_03_28_yng_stp_prf_03_28_emo_arr_R_pap_1f},
};
constexpr struct {
    ObjectID mouse, bubble, circle;
} kAbove[] = {
    {scn_03_28_yng_stp_prf_03_28_obj_mou_kid_2f, scn_03_28_yng_stp_prf_10_00_emo_blnTC_kid_2f,
     scn_03_28_yng_stp_prf_03_28_emo_cir_kid_2f},
    {scn_03_28_yng_stp_prf_03_28_obj_mou_mom_2f, scn_03_28_yng_stp_prf_10_00_emo_blnTC_mom_2f,
     scn_03_28_yng_stp_prf_03_28_emo_cir_mom_2f},
    {scn_03_28_yng_stp_prf_03_28_obj_mou_pap_2f, scn_03_28_yng_stp_prf_10_00_emo_blnTC_pap_2f,
     scn_03_28_yng_stp_prf_03_28_emo_cir_pap_2f},
};

constexpr ObjectID kCloudBelow = scn_03_28_yng_stp_prf_03_28_eff_cloud_1;
constexpr ObjectID kCloudBetween = scn_03_28_yng_stp_prf_03_28_eff_cloud_2;
constexpr ObjectID kCloudOnTop = scn_03_28_yng_stp_prf_03_28_eff_cloud_3;

constexpr Point kGroundFloor = Point::A;
constexpr Point kNextFloor = Point::C;
constexpr Point kTop = Point::E;
constexpr Point kDownstairs = Point::C;  // the two warps of the floors between
constexpr Point kUpstairs = Point::D;

void ShowSign(ObjectID sign, SpriteID picture, Direction direction = Up) {
    FldStgCtrlWork::SetShown(sign, true);
    auto* renderer = FldStgCtrlWork::ObjectOf(sign).GetInTree<engine::SpriteRenderer>();
    renderer->sprite = kvatMiddle::ResourceManager::GetLoadedResource(picture);
    renderer->flip_y = direction == Down;
}

engine::ParticleSystem& Cloud(ObjectID cloud) {
    return *FldStgCtrlWork::ObjectOf(cloud).Get<engine::ParticleSystem>();
}

// As if it had been drifting for long.
void ShowCloud(ObjectID cloud, ObjectID instead_of) {
    FldStgCtrlWork::SetShown(instead_of, false);
    FldStgCtrlWork::SetShown(cloud, true);
    Cloud(cloud).Simulate(Cloud(cloud).duration + Cloud(cloud).lifetime);
    Cloud(cloud).Play();
}

}  // namespace

engine::Task<> FSCW_GimickStairs::LoadAsync() {
    ReqAddLoadResource({kvatRsrc::RsrcPng::eID::spr0328questp00, ani1000emoblnTCspr, snd0328secloudlifted});
    return {};
}

void FSCW_GimickStairs::InitializeSetting() {
    for (const Mouse mouse : kFamily) {
        map().m_SpeechBubbleManager->SetPriorityClass(&ObjectOf(kBelow[mouse].bubble));
        map().m_SpeechBubbleManager->SetPriorityClass(&ObjectOf(kAbove[mouse].bubble));
        m_arrowBubbles[mouse].SetObject(ObjectOf(kBelow[mouse].bubble));
        m_circleBubbles[mouse].SetObject(ObjectOf(kAbove[mouse].bubble));
    }
    SetShown(kCloudOnTop, false);
    ChooseArrows();
    m_isReplay = !Progress()._Stairs.isClearStairs;
}

void FSCW_GimickStairs::_LocalStartUpSetting() {
    if (IsArrivingAt(eFloatingID::Stairs, kGroundFloor)) {
        ReachGroundFloor();
    } else if (IsArrivingAt(eFloatingID::Stairs, kDownstairs) || IsArrivingAt(eFloatingID::Stairs, kUpstairs)) {
        ReachNextFloor();
    } else if (IsArrivingAt(eFloatingID::Stairs, kTop)) {
        ReachTop();
    } else if (m_isReplay) {
        PutGirlAt(area(), scn_03_28_yng_stp_prf_03_28_ApStart_Girl_A);
        ReachGroundFloor();
    }
    m_isReplay = false;
}

// Never the same twice.
void FSCW_GimickStairs::ChooseArrows() {
    m_randomNum = CreateRandomNum::GetRandomNum(0, static_cast<int>(std::size(kCombinations)), m_randomNum);
}

void FSCW_GimickStairs::ReachGroundFloor() {
    m_asked = 0;
    ChooseArrows();
    for (const Mouse mouse : kFamily) {
        const auto& [left, right] = kCombinations[m_randomNum][mouse];
        ShowSign(kBelow[mouse].left, kArrowPictures[left.colour], left.direction);
        ShowSign(kBelow[mouse].right, kArrowPictures[right.colour], right.direction);
        m_arrowBubbles[mouse].Loop(ani1000emoblnTCspr);
    }
    ShowCloud(kCloudBelow, kCloudBetween);
}

// The fifth floor leads only to the top or to the ground, so there is a question left whenever she comes here.
void FSCW_GimickStairs::ReachNextFloor() {
    const auto& [asker, circle] = kQuestions[m_asked++];
    for (const Mouse mouse : kFamily) {
        SetShown(kAbove[mouse].mouse, mouse == asker);
    }
    ShowSign(kAbove[asker].circle, kCirclePictures[circle]);
    m_circleBubbles[asker].Loop(ani1000emoblnTCspr);
    ShowCloud(kCloudBetween, kCloudBelow);

    const auto& [left, right] = kCombinations[m_randomNum][asker];
    const Direction answer = (left.colour == circle ? left : right).direction;
    const Point onward = m_asked < std::ssize(kQuestions) ? kNextFloor : kTop;
    area().ReSettingWarpPointPrm(kUpstairs, eFloatingID::Stairs, answer == Up ? onward : kGroundFloor);
    area().ReSettingWarpPointPrm(kDownstairs, eFloatingID::Stairs, answer == Down ? onward : kGroundFloor);
}

void FSCW_GimickStairs::ReachTop() {
    m_isAtTop = !Progress()._Stairs.isClearStairs;
    SetShown(kCloudOnTop, m_isAtTop);
}

void FSCW_GimickStairs::ControlUpdate() {
    if (m_isAtTop && area().ReqCheckCtrlWorkInputStatus(this) == eValidateResult::Success) {
        m_isAtTop = false;
        Run(LiftCloud());
    }
}

IFldStgCtrlWorkInput::eValidateResult FSCW_GimickStairs::Validate() {
    return m_isAtTop && _ReqFieldCtrlEventStart() ? eValidateResult::Success : eValidateResult::None;
}

engine::Task<> FSCW_GimickStairs::LiftCloud() {
    PlaySound(snd0328secloudlifted);
    while (Cloud(kCloudOnTop).Time() < Cloud(kCloudOnTop).duration) {
        co_await NextUpdate();
    }
    SetShown(kCloudOnTop, false);
    co_await Play(scn_03_28_yng_stp_tl_03_28_que_stp_09_01_event);
    _ReqFieldCtrlEventFinsh();
    Progress()._Stairs.isClearStairs = true;
}

}  // namespace FldStg::Yng::Stairs
