#include "game/home/stamp_album/stamp_album_detail.h"

#include <algorithm>

#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "game/home/stamp_album/album_parts.h"
#include "game/home/stamp_album/stamp_table.h"
#include "game/system/analytics/analytics_base.h"
#include "game/system/sound/sound_manager.h"
#include "middle/resource/resource_manager.h"

namespace Home::StampAlbum {

using engine::SceneObject;
using engine::SpriteRenderer;
using engine::Vector3;
using kvatMiddle::ResourceManager::GetLoadedResource;
using Template = kvatRsrc::RsrcTemplate::eID;
namespace GameInputManager = Game::Common::GameInputManager;

namespace {

constexpr int kColumns = 3;
constexpr int kPerPage = 9;
constexpr int ICON_MAX = 2 * kPerPage;
constexpr int kMaxPage = StampData::kCount / ICON_MAX;

constexpr engine::Vector2 kStampSize{2.2f, 2.6f};  // before the scale of their objects
constexpr engine::Vector2 kZoomSize{2.3f, 2.7f};
constexpr Vector3 kLeftComplete{-1.861f, 1.858f, -2.0f};
constexpr Vector3 kRightComplete{1.861f, 1.858f, -2.0f};
constexpr auto kZoomSound = kvatRsrc::RsrcWav::eID::snd0105sepstsel;

Vector3 PlaceOfSlot(int slot) {
    const float left_column = slot < kPerPage ? -2.861f : 0.861f;
    const int line = slot % kPerPage / kColumns;
    return {left_column + static_cast<float>(slot % kColumns), 0.92f - 1.19f * static_cast<float>(line), -0.2f};
}

}  // namespace

void StampAlbumDetail::SettingBeforeResourceLoad(Page::PageID page) {
    using Png = kvatRsrc::RsrcPng::eID;
    const engine::EnumKey resources[] = {
        Template::prf0105pstbokopn,
        Template::prf0105pstimgpstlst,
        Template::prf0105pstimgpstzom,
        Template::prf0105pstbtnarrL,
        Template::prf0105pstbtnarrR,
        Template::prf0105pstcount,
        Template::prf0105pstimgcomp,
        Template::prf0105psticnnew,
        Png::spr1000imgpstA00,
        Png::spr1000imgpstB00,
        Png::spr1000imgpstC00,
        Png::spr1000imgpstD00,
        kZoomSound,
    };
    kvatMiddle::ResourceManager::RegistCollectResource(resources, page);
}

StampAlbumDetail::StampAlbumDetail(HierarchyObject::HierarchyObjectGroup& group, SaveData::StampAlbumData states)
    : m_StateList(std::move(states)), m_TopObject(group.CreateSceneObject("detail")) {
    const auto add = [&](Template id) { return group.CreateSceneObject(id, m_TopObject.get()); };
    add(Template::prf0105pstbokopn);
    m_ZoomObject = add(Template::prf0105pstimgpstzom);
    m_ZoomObject->SetActive(false);
    m_ArrowRObject.SetObject(add(Template::prf0105pstbtnarrR));
    m_ArrowLObject.SetObject(add(Template::prf0105pstbtnarrL));
    m_CompLObject = add(Template::prf0105pstimgcomp);
    m_CompLObject->transform().SetPosition(kLeftComplete);
    m_CompRObject = add(Template::prf0105pstimgcomp);
    m_CompRObject->transform().SetPosition(kRightComplete);
    for (int i = 0; i < ICON_MAX; ++i) {
        StampObjData& slot = m_StampList.emplace_back();
        slot.m_BaseObj = add(Template::prf0105pstimgpstlst);
        slot.m_BaseObj->transform().SetPosition(PlaceOfSlot(i));
        slot.m_NewObj = group.CreateSceneObject(Template::prf0105psticnnew, slot.m_BaseObj.get());
    }
    page_counter_ = add(Template::prf0105pstcount);
}

void StampAlbumDetail::RegistInput() {
    m_InputCheckDetail = RegistBox(*m_ZoomObject, kZoomSize, {}, true);
    m_ArrowLObject.RegistInputCheck();
    m_ArrowRObject.RegistInputCheck();
    for (StampObjData& slot : m_StampList) {
        slot.m_InputCheck = RegistBox(*slot.m_BaseObj, kStampSize);
    }
}

void StampAlbumDetail::RemoveInput() {
    GameInputManager::RemoveInputData(m_InputCheckDetail.get());
    m_ArrowLObject.RemoveInputCheck();
    m_ArrowRObject.RemoveInputCheck();
    for (const StampObjData& slot : m_StampList) {
        GameInputManager::RemoveInputData(slot.m_InputCheck.get());
    }
}

void StampAlbumDetail::SetVisible(bool is_visible) {
    m_TopObject->SetActive(is_visible);
    if (is_visible) {
        SetPage();
    }
}

void StampAlbumDetail::GameUpdate() {
    if (!m_ZoomObject->IsActiveSelf()) {
        Browse();
    } else if (GameInputManager::IsRelease(m_InputCheckDetail.get())) {
        m_ZoomObject->SetActive(false);
    }
}

void StampAlbumDetail::Browse() {
    m_ArrowLObject.GameUpdate(true);
    m_ArrowRObject.GameUpdate(true);
    if (m_ArrowLObject._IsRelease) {
        TurnPage(-1);
    } else if (m_ArrowRObject._IsRelease) {
        TurnPage(+1);
    } else if (const StampObjData* tapped = engine::FindIn(m_StampList, true, &StampObjData::IsRelease)) {
        ShowDetailWindow(*tapped);
    }
}

void StampAlbumDetail::TurnPage(int step) {
    m_NowPage = std::clamp(m_NowPage + step, 0, kMaxPage - 1);
    SetPage();
}

void StampAlbumDetail::SetPage() {
    ShowCount(*page_counter_, m_NowPage + 1, kMaxPage);
    for (int i = 0; i < ICON_MAX; ++i) {
        const StampData& stamp = Stamps()[m_NowPage * ICON_MAX + i];
        const StampData::eSTATE state = m_StateList.GetStatus(stamp.m_eID);
        m_StampList[i].Show(stamp, state);
        if (state == StampData::eSTATE::NEW) {
            m_StateList.SetStatus(stamp.m_eID, StampData::eSTATE::OPEN);
        }
    }
    const std::span slots(m_StampList);
    m_CompLObject->SetActive(std::ranges::all_of(slots.first(kPerPage), &StampObjData::is_collected));
    m_CompRObject->SetActive(std::ranges::all_of(slots.last(kPerPage), &StampObjData::is_collected));
    m_ArrowLObject.SetActive(m_NowPage > 0);
    m_ArrowRObject.SetActive(m_NowPage < kMaxPage - 1);
}

void StampAlbumDetail::ShowDetailWindow(const StampObjData& slot) {
    Analytics::AnalyticsBase::AnalyticsEvent(Analytics::AnalyticsBase::AnalyticsID::extend_stamp);
    slot.m_NewObj->SetActive(false);
    m_ZoomObject->Get<SpriteRenderer>()->sprite = GetLoadedResource(slot.m_StampData->m_eSpriteID);
    m_ZoomObject->SetActive(true);
    SoundManager::PlaySE(kZoomSound);
}

void StampAlbumDetail::StampObjData::Show(const StampData& stamp, StampData::eSTATE state) {
    m_StampData = &stamp;
    is_collected = StampData::IsCollected(state);
    m_BaseObj->SetActive(true);
    if (auto* picture = m_BaseObj->Get<SpriteRenderer>()) {
        picture->sprite = is_collected ? GetLoadedResource(stamp.m_eSpriteID) : nullptr;
    }
    m_NewObj->SetActive(state == StampData::eSTATE::NEW);

    NumberFont::LergeNumberObject number(true);
    number.FindRenderers(*m_BaseObj, {"spr_10_00_fnt_R", "spr_10_00_fnt_L"});
    number.SetNumber(static_cast<int>(stamp.m_eID) + 1);
}

bool StampAlbumDetail::StampObjData::IsRelease() const {
    return is_collected && GameInputManager::IsRelease(m_InputCheck.get());
}

}  // namespace Home::StampAlbum
