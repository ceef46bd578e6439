#include "game/worlds/mago/living/toys/music_box.h"

#include <algorithm>
#include <cmath>

#include "catalogue/rsrc_sprite.h"
#include "engine/run/clock.h"
#include "engine/scene/scene_object.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/system/sound/sound_manager.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Mago::Living {

namespace {

using engine::Color;
using engine::Quaternion;
using engine::Vector3;
using Puzzle = FldStgProgressCtrl_Living::GimmickState;

// clang-format off
enum Part {
    CardA, CardB, CardC, CardD, CardE, SCORE_SEL_0, SCORE_SEL_1, SCORE_SEL_2, SCORE_SEL_3, SCORE_IDL_IN,
    BASE, BOX_B, BOX_T, BOX_TOP, DOLL_MGO, DOLL_MOM, HDL, DRAWER, PHO_D,
};
// clang-format on

constexpr Part kCards[] = {CardA, CardB, CardC, CardD, CardE};
constexpr SpriteID kScores[] = {spr0306quembxscoreA, spr0306quembxscoreB, spr0306quembxscoreC, spr0306quembxscoreD,
                                spr0306quembxscoreE};
constexpr Zoom::SoundID kPhrases[] = {snd0306sestereombxscoreA, snd0306sestereombxscoreB, snd0306sestereombxscoreC,
                                      snd0306sestereombxscoreD, snd0306sestereombxscoreE};

constexpr Slot Card(Part part, std::string_view name, float x) {
    return Slot(part, prf0306quembxscoreidl).Named(name).At(x, -1.5f, 2.5f).Dial(kScores).Tapped();
}
constexpr Slot Chosen(Part part, float y) {
    return Slot(part, prf0306quembxscoresel).At(-2.622f, y, 2.5f).Dial(kScores);
}

constexpr Slot kParts[] = {
    Slot(BASE, prf0306quembxbase).At(0.0f, 0.0f, 4.5f),
    Slot(BOX_B, prf0306quembxboxB).At(0.0f, -0.776f, 4.1f),
    Slot(BOX_T, prf0306quembxboxT).At(0.0f, 0.287f, 3.9f),
    Slot(BOX_TOP, prf0306quembxboxtop).At(0.0f, 0.36f, 3.0f),
    Slot(DOLL_MGO, prf0306quembxdollmgo),
    Slot(DOLL_MOM, prf0306quembxdollmom),
    Slot(HDL, prf0306quembxhdl).At(1.211f, 0.208f, 4.0f),
    Card(CardA, "card_A", -0.225f),
    Card(CardB, "card_B", -2.157f),
    Card(CardC, "card_C", -1.191f),
    Card(CardD, "card_D", 0.741f),
    Card(CardE, "card_E", 1.717f),
    Chosen(SCORE_SEL_0, 1.563f),
    Chosen(SCORE_SEL_1, 1.0f),
    Chosen(SCORE_SEL_2, 0.436f),
    Chosen(SCORE_SEL_3, -0.128f),
    Slot(SCORE_IDL_IN, prf0306quembxscoreidl).At(0.0f, -0.83f, 3.95f).Dial(kScores).Hidden(),
    Slot(DRAWER, prf0306quembxdrawer).At(0.0f, -1.487f, 4.05f).Hidden(),
    Slot(PHO_D, prf0306quembxphoD).At(0.0f, -1.42f, 4.0f).Tapped().Hidden(),
};

// The answer. Clue: alarm_clock.cpp. Hint: spr0306hntimgCans03, ST5_PIECE_C_1_7_ANSWER.
constexpr int m_clearSelect[] = {CardA, CardB, CardC, CardD};
constexpr int m_selectMax = 4;
constexpr int m_pushMax = 10;
constexpr float kCardScale = 1.15f;
constexpr Color kDim{0.7f, 0.7f, 0.7f, 1.0f};

constexpr Vector3 kLidTilt{50.0f, 0.0f, 0.0f};
constexpr float kMagoRadius = 0.46f;
constexpr float kMotherRadius = 0.88f;

constexpr float m_wait = 1.5f;  // of a card
constexpr float kLastQuarter = 0.75f;
constexpr float m_inScoreBefPosY = -3.0f;
constexpr float m_inScoreAftPosY = 0.0f;
constexpr float kMusicFadeSec = 1.0f;

constexpr Color Faded(float left) {
    return {left, left, left, left};
}

}  // namespace

Zoom_GimmickMusicBox::Zoom_GimmickMusicBox() : AreaCloseUp(kParts, {snd0306sembxscrsel, snd0306sembxdrwopn}) {
    Need({std::begin(kPhrases), std::end(kPhrases)});
}

void Zoom_GimmickMusicBox::ContentInit() {
    The(BOX_TOP).object().transform().SetLocalEulerAngles(kLidTilt);
    for (const Part card : kCards) {
        The(card).ShowFace(card);
        The(card).SetScale(kCardScale);
    }
    SetObjInit();
}

void Zoom_GimmickMusicBox::ContentLocalStart() {
    if (Record().IsMusicBoxClear()) {
        SetObjSuccess();
    }
}

void Zoom_GimmickMusicBox::SetObjInit() {
    for (const Part card : kCards) {
        The(card).Show();
        The(card).SetTint(Faded(1.0f));
    }
    m_select.clear();
    m_pushFrame = {};
    SetDallPosition(kFirstPose);
    SetSelSprite();
    m_state = eSTATE::SELECT;
}

void Zoom_GimmickMusicBox::SetObjSuccess() {
    Hide({CardA, CardB, CardC, CardD, CardE});
    The(DRAWER).Show();
    The(PHO_D).Show(!Record().IsGetPhotoD());
    Sound(snd0306sembxdrwopn);
    SetDallPosition(kCardPoses[CardD]);
    m_state = eSTATE::OPEN;
}

void Zoom_GimmickMusicBox::ContentRunning() {
    if (m_state != eSTATE::SELECT) {
        return;
    }
    for (const Part card : kCards) {
        if (The(card).IsTapped() && m_select.size() < m_selectMax) {
            m_select.push_back(card);
            m_pushFrame[card] = m_pushMax;
            Sound(snd0306sembxscrsel);
            SetSelSprite();
        }
        The(card).SetTint(m_pushFrame[card] > 0 ? kDim : Faded(1.0f));
        m_pushFrame[card] = std::max(m_pushFrame[card] - 1, 0);
    }
}

void Zoom_GimmickMusicBox::SetSelSprite() {
    for (int i = 0; i < m_selectMax; ++i) {
        Prop& slot = The(SCORE_SEL_0 + i);
        slot.Show(i < std::ssize(m_select));
        if (slot.IsShown()) {
            slot.ShowFace(m_select[i]);
            slot.SetTint(Faded(1.0f));
        }
    }
}

// They stand upright, before their places on the tilted lid.
void Zoom_GimmickMusicBox::SetDallPosition(DancePose pose) {
    const auto place = [this](Part doll, float angle, float radius) {
        const Quaternion pivot = Quaternion::Euler(kLidTilt) * Quaternion::Euler(0.0f, 0.0f, angle);
        The(doll).MoveTo(The(BOX_TOP).Place() + pivot * Vector3{0.0f, radius, 0.0f} - Vector3{0.0f, 0.0f, 1.0f});
    };
    place(DOLL_MGO, pose.mago, kMagoRadius);
    place(DOLL_MOM, pose.mother, kMotherRadius);
}

eValidateResult Zoom_GimmickMusicBox::Validate() {
    return std::ranges::equal(m_select, m_clearSelect) ? eValidateResult::SuccessContinue : eValidateResult::Failure;
}

// A frame of the tune. It begins with a silent bar, in which the first card comes.
Zoom::eReadyStep Zoom_GimmickMusicBox::ValidateAction(eSTATE afterwards) {
    if (m_count == 0 && m_time == 0.0f) {
        SoundManager::SetVolumeBGM(0.0f, kMusicFadeSec);
    }
    m_time += engine::clock::FrameTime();
    const float rate = engine::Clamp01(m_time / m_wait);
    m_count == 0 ? FadeCardsOnTable(rate) : TurnHandleAndDolls(rate);
    FeedCard(rate);
    if (m_time < m_wait) {
        return Zoom::eReadyStep::ReadyUp;
    }
    m_time = 0.0f;
    if (m_count < std::ssize(m_select)) {
        Sound(kPhrases[m_select[m_count++]]);
        return Zoom::eReadyStep::ReadyUp;
    }
    SoundManager::SetVolumeBGM(SoundManager::GetDefBgmVol(), kMusicFadeSec);
    m_count = 0;
    m_state = afterwards;
    return Zoom::eReadyStep::ReadyOn;
}

void Zoom_GimmickMusicBox::FadeCardsOnTable(float rate) {
    const float left = engine::Clamp01(1.0f - rate * 4.0f);
    for (const Part card : kCards) {
        The(card).SetTint(Faded(left));
        The(card).Show(left > 0.0f);
    }
}

void Zoom_GimmickMusicBox::TurnHandleAndDolls(float rate) {
    The(HDL).object().transform().SetLocalEulerAngles({360.0f * rate, 0.0f, 0.0f});
    const DancePose from = m_count == 1 ? kFirstPose : kCardPoses[m_select[m_count - 2]];
    SetDallPosition(Between(from, kCardPoses[m_select[m_count - 1]], rate));
}

// The card that sounds slides into the box. In the last quarter the next leaves its slot, and rises from below.
void Zoom_GimmickMusicBox::FeedCard(float rate) {
    Prop& card = The(SCORE_IDL_IN);
    if (rate < kLastQuarter) {
        card.Show(m_count > 0);
        card.MoveTo(0.0f, std::lerp(card.Home().y, m_inScoreAftPosY, rate / kLastQuarter));
        return;
    }
    card.Show(m_count < std::ssize(m_select));
    if (card.IsShown()) {
        const float risen = (rate - kLastQuarter) / (1.0f - kLastQuarter);
        card.ShowFace(m_select[m_count]);
        card.MoveTo(0.0f, std::lerp(m_inScoreBefPosY, card.Home().y, risen));
        The(SCORE_SEL_0 + m_count).SetTint(Faded(1.0f - risen));
        The(SCORE_SEL_0 + m_count).Show(risen < 1.0f);
    }
}

bool Zoom_GimmickMusicBox::IsEndActionSuccess() {
    Record().musicBoxState = Puzzle::Clear;
    SetObjSuccess();
    return true;
}

Zoom::eSelfReset Zoom_GimmickMusicBox::CheckSelfReset() {
    return m_state == eSTATE::RESET ? Zoom::eSelfReset::Exec : Zoom::eSelfReset::None;
}

void Zoom_GimmickMusicBox::OfferItems() {
    if (Take(PHO_D, eItemID::Mgo_PHOTO_D)) {
        Record().musicBoxState = Puzzle::GetPhoto;
    }
}

}  // namespace FldStg::Mago::Living
