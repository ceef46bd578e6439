/*
 * Runs the last room, from the film to the end of the stage. On a first visit the room is covered
 * until the film starts, and the door rises after it; touching the black cat then gives the four
 * pieces, and opening the door reports the map as cleared. The three gimmicks are joined by saved
 * progress and by shared timelines: the cat's finished state restores the risen door, and the door
 * names the cat's last timeline as the one before its own. The area loads the film, its music and
 * the cat's control.
 */
#include "game/worlds/fnl/final/final.h"

#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "catalogue/rsrc_webm.h"
#include "engine/ui/graphic.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/characters/cast/cats.h"
#include "game/items/item_inventory_manager.h"
#include "game/screens/movie/movie_manager.h"
#include "game/services/ads/ads_manager.h"
#include "game/system/layers.h"
#include "game/system/sound/sound_manager.h"
#include "game/works/exits/exit_door.h"
#include "game/worlds/fnl/common/area.h"

namespace FldStg::Fnl::Final {

namespace {

using Character::Cat::scr_CharaCatBlkControl;
namespace Movies = Movie::MovieManager;

constexpr ObjectID kBlackCat = scn_03_31_fnl_fnl_prf_10_11_cat_blk;
constexpr TimelineID kDoorRises = scn_03_31_fnl_fnl_tl_03_31_que_fnl_05_03_app_dor;
constexpr TimelineID kCatSteps = scn_03_31_fnl_fnl_tl_03_31_que_fnl_06_01_getpiece_1;
constexpr Movie::VideoID kFilm = Movie::VideoID::vid0331evepicture;
constexpr SoundID kFilmMusic = snd0331bgmevepicture;

// The film, and the door that rises after it. When the film's music is over the room stays silent.
class FSCW_GimickFirstInEvent final : public Gimmick {
public:
    using Gimmick::Gimmick;

private:
    // A reference into the saved progress, so assigning to IsSeen() changes the record itself.
    static bool& IsSeen() { return Progress()._Final.isFirstEvent; }

    static void Cover(bool is_covered) {
        ObjectOf(scn_03_31_fnl_fnl_prf_10_00_com_pnl_fade).Get<engine::ui::Image>()->color.a = is_covered ? 1.0f : 0.0f;
    }

    // A room already seen gets its risen door back at once. Otherwise the panel stays opaque until
    // ShowFilm lifts it.
    void InitializeSetting() override { IsSeen() ? Restore(kDoorRises) : Cover(true); }

    void _LocalStartUpSetting() override {
        if (!IsSeen()) {
            Movies::ReqPrepare(kFilm);
        }
    }

    void ControlUpdate() override {
        // Updates keep coming, but the exchange lets only the first one start Perform.
        if (!std::exchange(m_hasBegun, true)) {
            Run(Perform());
        }
    }

    void _ReqActiveRelease() override {
        // Leaving before the event is finished stops the film prepared or playing here. Once it is
        // seen, ShowFilm has already stopped it.
        if (!IsSeen()) {
            Movies::ReqStop(kFilm);
        }
    }

    Task<> Perform() {
        if (!IsSeen()) {
            co_await ShowFilm();
            co_await PlayInPlace(kDoorRises);
            // Noted after both film and door, so a visit broken off earlier shows the film again.
            IsSeen() = true;
            _ReqFieldCtrlEventFinsh();
        }
        // Later visits come straight here. If the film's music is not playing, the loop ends at
        // once and whatever other music there is stops.
        while (SoundManager::IsPlay(kFilmMusic)) {
            co_await NextUpdate();
        }
        SoundManager::StopBGM();
    }

    Task<> ShowFilm() {
        // Zero means not ready yet; any other status lets the film begin.
        while (Movies::GetPreparedStatus(kFilm) == 0) {
            co_await NextUpdate();
        }
        co_await WaitForEvent();
        Ads::AdsManager::SuspendBanner();
        map().SetItemSelectorVisible(false);
        // Started on its own rather than awaited, so this task can go on to the music, the cover
        // and the test for a skip.
        engine::Start(Movies::ReqPlay(kFilm, engine::Bind(this, &FSCW_GimickFirstInEvent::MoviePlayCallBack),
                                      Movies::LoopType::None, true, Layer::k2D));
        SoundManager::StopBGM();
        SoundManager::SetVolumeBGM(SoundManager::GetDefBgmVol());
        SoundManager::PlayBGM(kFilmMusic, false, nullptr);
        // Playback gets one update's head start before the cover is lifted.
        co_await NextUpdate();

        Cover(false);
        // The film's end, an error and a skip all leave by this loop, so the banner and item
        // selector put away above come back in each case.
        while (!m_isMovieEnd && !Movies::IsReqSkip(kFilm)) {
            co_await NextUpdate();
        }
        Movies::ReqStop(kFilm);
        Ads::AdsManager::ResumeBanner();
        map().SetItemSelectorVisible(true);
    }

    void MoviePlayCallBack(Movie::MoviePlayer*, Movie::MoviePlayer::Event event, Movie::MoviePlayWork*) {
        using enum Movie::MoviePlayer::Event;
        // Once true it stays true, whatever events follow. An error counts as the end, or a film
        // that fails would hold her in the waiting loop.
        m_isMovieEnd = m_isMovieEnd || event == ReachLoopPoint || event == ErrorReceived;
    }

    bool m_hasBegun = false;
    bool m_isMovieEnd = false;
};

class FSCW_GimmickAccessBlackCat final : public TouchGimmick {
public:
    explicit FSCW_GimmickAccessBlackCat(FldStgFloatingControl* area)
        : TouchGimmick(area, {.objId = kBlackCat, .done = Progress()._Final.pieceABCDGet}) {}

private:
    void InitializeSetting() override {
        TouchGimmick::InitializeSetting();
        LetWaysLeadClose(*m_obj());
    }
    void ShowAsDone() override { Restore(kCatSteps, kDoorRises); }

    Task<> Perform() override {
        using enum eItemID;
        co_await Play(scn_03_31_fnl_fnl_tl_03_31_que_fnl_06_01_getpiece_0);
        // The pieces are handed over one at a time, each waiting for the item bar before the next
        // is requested.
        for (const eItemID piece : {Fnl_PIECE_A, Fnl_PIECE_B, Fnl_PIECE_C, Fnl_PIECE_D}) {
            Item::ItemInventoryManager::RequestItemAdd(piece);
            co_await WaitForItemBar();
        }
        // Noted before the last timeline: if the game is left while it plays, the pieces are not
        // given twice, and ShowAsDone restores the end of the movement.
        NoteAsDone();
        co_await Play(kCatSteps);
    }
};

// Open, it ends the stage: also when it is found open, because the game was left before the ending had been seen.
class FSCW_GimickDoorFinalCtrl final : public FSCW_GimickDoorCommonCtrl {
public:
    using FSCW_GimickDoorCommonCtrl::FSCW_GimickDoorCommonCtrl;

private:
    void ControlUpdate() override {
        FSCW_GimickDoorCommonCtrl::ControlUpdate();
        const bool has_started = area().m_FieldCtrlMode() != FldStgFloatingControl::eFieldCtrlMODE::StartUp;
        // The order of the tests matters. For a door found open, has_started is false during
        // StartUp and the exchange is not reached; the first update after that reports the clear,
        // and m_isReported stops any repeat.
        if (m_CtrlStatus() == eCtrlSTATUS::Solved && has_started && !std::exchange(m_isReported, true)) {
            map()._SetMapClear();
        }
    }

    bool m_isReported = false;
};

}  // namespace

FldStgFloating_Final::FldStgFloating_Final(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingControl(map, row) {
    m_LoadScnID = scn0331fnlfnl;
    // The way back to the album room has a starting point here but no warp object.
    m_AreaPointParamsList = {Way(scn_03_31_fnl_fnl_prf_03_31_ApStart_Girl_A, kNoObject, Area::AlbumD, Point::A)};
    m_ZoomNazotokiList = {stFnlDoor};
    m_bgPrefID = prf0331bgfield03;
    m_IsOnFieldMap = false;
}

void FldStgFloating_Final::_LocalSettingBeforeResourceLoad() {
    AddWork<FSCW_GimickFirstInEvent>();
    AddWork<FSCW_GimmickAccessBlackCat>();
    AddWork<FSCW_GimickDoorFinalCtrl>({.prfDoor = scn_03_31_fnl_fnl_prf_03_31_act_dor_door,
                                       .zoomContentDoor = stFnlDoor,
                                       .tlDoorOpen = scn_03_31_fnl_fnl_tl_03_31_que_fnl_07_01_allclear,
                                       .prevTl = kCatSteps,
                                       .progress = &Progress()._Door});
}

void FldStgFloating_Final::_LocalRegistCollectResources() {
    // Requested on every visit, whether or not the film has been seen.
    ReqAddLoadResource({kFilm, kFilmMusic});
    scr_CharaCatBlkControl::ReqAddResources(&map());
}

void FldStgFloating_Final::_LocalLoadedAfterSetting() {
    _ChrCatBlkCtrl = scr_CharaCatBlkControl::HierTemplateInitSetting(kBlackCat);
    // The map's list receives the pointer from get(), while the area's member keeps the handle
    // itself.
    map().m_CharaBaseControls.emplace_back(_ChrCatBlkCtrl.get());
}

void FldStgFloating_Final::_LocalStartUpSettingTop() {
    AsFnl(map()).ReqChangeControlTargetCharaGf();
    // The item selector is asked to reopen only while the first event is still to come.
    if (!Progress()._Final.isFirstEvent) {
        AsFnl(map()).RequestItemSelector_ReOpen();
    }
}

void FldStgFloating_Final::_LocalStartUpSetting() {
    // Relies on _LocalLoadedAfterSetting having filled the cat's control first.
    _ChrCatBlkCtrl->m_AcpId_OrderIdle = scr_CharaCatBlkControl::eAcpCatBlkID::EgyIdle;
}

}  // namespace FldStg::Fnl::Final
