/*
 * Runs the stage's memo: a sheet to draw on with pens and erasers, and a finder that takes a photo
 * to lie with it. MemoUpdate works by m_eState: the sheet, the finder, or the slide of the tabs
 * between pen and eraser, during which no input is read. The desk supplies buttons and pictures,
 * the drawing holds the strokes, and m_memoInfo keeps the chosen tools. LoadedAfterSetting has to
 * run before MemoOpen. Closing is two steps: the sheet raises m_isFinish, and whoever polls
 * CheckIsFinish calls MemoClose.
 */
#include "game/field/memo/fld_stg_memo_control.h"

#include <cmath>

#include "catalogue/rsrc_wav.h"
#include "engine/physics2d/collider2d.h"
#include "engine/picture/picture.h"
#include "engine/run/clock.h"
#include "engine/ui/create.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/field/fld_stg_map_control.h"
#include "game/field/memo/memo_desk.h"
#include "game/field/memo/memo_drawing.h"
#include "game/field/memo/screen_shot_control.h"
#include "game/popups/popup_window_manager.h"
#include "game/system/analytics/analytics_base.h"
#include "game/system/cameras/fld_stg_camera_view_control.h"
#include "game/system/effects/screen_effect_manager.h"
#include "game/system/objects/hierarchy_object_group.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "game/system/sound/sound_manager.h"
#include "middle/input/range_converter.h"

namespace FldStg::Common::Memo {

namespace {

using namespace engine;
using Analytics::AnalyticsBase::AnalyticsEvent;
using Analytics::AnalyticsBase::AnalyticsID;
using Popup::PopupWindowManager::eKIND;
using Popup::PopupWindowManager::eRESULT;
using Sound = kvatRsrc::RsrcWav::eID;
using Item = eCtrlItem;

constexpr int kDrawingOrder = 1;
constexpr int kFlashFrames = 15;
constexpr float kPulseSeconds = 0.6666667f;  // of the shutter button

// By eWidth and ePenColor.
constexpr int kPenRadius[] = {12, 4};
constexpr int kEraserRadius[] = {20, 10};
constexpr AnalyticsID kWidthEvents[] = {AnalyticsID::draw_bold, AnalyticsID::draw_sharp};
constexpr AnalyticsID kColorEvents[] = {AnalyticsID::draw_black, AnalyticsID::draw_red, AnalyticsID::draw_blue,
                                        AnalyticsID::draw_yellow, AnalyticsID::draw_green};

// The buttons that share the switching sound. CLOSE has its own, and ALLDEL isn't given one here.
constexpr Item kClickingItems[] = {Item::PENTAB, Item::COLTAB, Item::DELTAB, Item::CAMERA, Item::MEMO, Item::SCREEN};

MemoDrawing::Brush BrushOf(const MemoInfo& info) {
    // Erasing is drawing with a fully transparent colour, so both go through the same Draw.
    if (info.m_eDrawMode == eDrawMode::DEL) {
        return {{0.0f, 0.0f, 0.0f, 0.0f}, kEraserRadius[static_cast<int>(info.m_eDelType)]};
    }
    return {ColorOf(info.m_ePenColor), kPenRadius[static_cast<int>(info.m_ePenType)]};
}

// The drawing keeps the size that the screen had at first; the window may have got another since.
Pixel PixelUnder(Vector2 finger, const Texture& drawing) {
    // The finger comes as a part of the whole screen, bars included. With a screen 1000 wide, a
    // bar of 100, a picture shown 800 wide and a drawing of 400, a finger at 0.5 is at 500, less
    // 100 is 400, times 400/800 is pixel 200.
    const Letterbox box = Letterbox::OfScreen();
    const auto along = [](float part, int screen, int offset, int shown, int drawn) {
        const float pixel = part * static_cast<float>(screen) - static_cast<float>(offset);
        return ToInt(pixel * (static_cast<float>(drawn) / static_cast<float>(shown)));
    };
    return {along(finger.x, picture::ScreenWidth(), box.offset.x, box.size.x, drawing.width()),
            along(finger.y, picture::ScreenHeight(), box.offset.y, box.size.y, drawing.height())};
}

bool IsAnswer(eRESULT result) {
    return result == eRESULT::OK || result == eRESULT::CANCEL;
}

}  // namespace

FldStgMemoControl::FldStgMemoControl(FldStgMapControl* map_control)
    : m_parentMapCtrl(map_control), m_memoInfo(std::make_unique<MemoInfo>()) {}

FldStgMemoControl::~FldStgMemoControl() = default;

void FldStgMemoControl::ResourceLoad() {
    for (const EnumKey id : MemoDesk::Resources()) {
        m_parentMapCtrl->ReqAddLoadResource(id);
    }
    m_parentMapCtrl->ReqAddLoadResource(Sound::snd1000secomsnapshot);
}

void FldStgMemoControl::LoadedAfterSetting() {
    auto* group = HierarchyObject::HierarchyObjectManager::CreateGroup("Memo", Page::PageDefine::Page::Stage);
    m_root = &group->object();
    m_root->transform().SetLocalPosition({0.0f, 0.0f, -0.1f});
    // MakeDrawing measures the desk's frame, so the desk must exist by then, and the root is
    // switched off only after everything is built.
    m_desk = std::make_unique<MemoDesk>(*group);
    m_scrShotCtrl = group->CreateSceneObject("ScreenShotCtrl")->Add<ScreenShotControl>();
    MakeDrawing();
    m_root->SetActive(false);
}

void FldStgMemoControl::MakeDrawing() {
    const SceneObject& frame = m_desk->Object(Item::CANVAS_IN);
    const Rect area = kvatMiddle::Input::RangeConverter::WorldToPixel(
        frame.transform().Position(), frame.Get<BoxCollider2D>()->size(),
        m_parentMapCtrl->m_FldStgCamViewCtrl->cam2D.get());
    const Letterbox box = Letterbox::OfScreen();
    // The drawing covers the picture without the bars, so their offset comes off. A frame at 150
    // with a bar of 100 and a width of 600 goes from 50 to 650.
    const Vector2 corner{area.x - static_cast<float>(box.offset.x), area.y - static_cast<float>(box.offset.y)};
    m_drawing = std::make_unique<MemoDrawing>(box.size, Pixel{ToInt(corner.x), ToInt(corner.y)},
                                              Pixel{ToInt(corner.x + area.width), ToInt(corner.y + area.height)});

    SceneObject& canvas = m_desk->Object(Item::CANVAS_OUT);
    ui::MakeCanvas(canvas, kDrawingOrder);
    auto* image = SceneObject::Create("RawImage", &canvas, Keep::Local)->Add<ui::RawImage>();
    image->rect().SetSize(canvas.Get<ui::CanvasScaler>()->reference);
    image->texture = m_drawing->texture();
    // The image lies over the sheet and would otherwise take the presses meant for it.
    image->takes_pointer = false;
}

void FldStgMemoControl::MemoOpen() {
    // The tools used are counted afresh for each opening.
    m_used.clear();
    MemoStateChange(eCtrlState::MEMO);
}

bool FldStgMemoControl::CheckIsFinish() {
    // Reading the flag clears it, so one press of CLOSE is answered once.
    return std::exchange(m_isFinish, false);
}

void FldStgMemoControl::MemoClose() {
    const auto report = [this](AnalyticsID event) {
        // However many strokes were made, a tool is reported once per opening, and one that wasn't
        // used isn't reported.
        if (m_used.contains(event)) {
            AnalyticsEvent(event);
        }
    };
    report(AnalyticsID::paint);
    std::ranges::for_each(kWidthEvents, report);
    std::ranges::for_each(kColorEvents, report);
    MemoStateChange(eCtrlState::CLOSE);
}

void FldStgMemoControl::MemoCleanUp() {
    // The desk and the drawing go before the objects under the root that they work with.
    m_desk.reset();
    m_drawing.reset();
    m_spr.reset();
    DestroyNow(m_root.get());
    m_eState = eCtrlState::CLOSE;
}

void FldStgMemoControl::MemoStateChange(eCtrlState state) {
    m_eState = state;
    m_root->SetActive(state != eCtrlState::CLOSE);
    if (state == eCtrlState::SHOT) {
        m_desk->ShowFinder();
    } else if (state == eCtrlState::MEMO) {
        m_desk->ShowSheet();
        // Shows the current tools at once instead of at the next update.
        UIUpdate();
    }
}

void FldStgMemoControl::MemoUpdate() {
    switch (m_eState) {
        case eCtrlState::CLOSE:
            return;
        case eCtrlState::MEMO:
            WorkOnSheet();
            break;
        case eCtrlState::SHOT:
            AimCamera();
            break;
        case eCtrlState::MEMO_PEN:
        case eCtrlState::MEMO_DEL:
            SlideTabs();
            break;
    }
    UIUpdate();
}

void FldStgMemoControl::UIUpdate() {
    if (m_eState == eCtrlState::SHOT) {
        // The button is larger in the second half of each pulse: at 0.2 seconds its scale is 1.0,
        // at 0.5 it is 1.1.
        const float scale = m_shotBtnCounter > kPulseSeconds / 2.0f ? 1.1f : 1.0f;
        m_desk->Object(Item::SS_SHOT).transform().SetLocalScale({scale, scale, scale});
    } else if (m_eState == eCtrlState::MEMO) {
        m_desk->ShowChoices(*m_memoInfo);
    }
    m_desk->ShowPresses();
}

void FldStgMemoControl::WorkOnSheet() {
    // Asked first: a button that is hidden below has no release any more.
    const bool clicks = std::ranges::any_of(kClickingItems, [this](Item item) { return m_desk->IsReleased(item); });
    // From here on the state may change, to a slide or the finder, yet the rest of the sheet's
    // work is still done in this update.
    ChooseTool();
    AskToEraseAll();
    if (m_desk->IsReleased(Item::CAMERA)) {
        MemoStateChange(eCtrlState::SHOT);
    }
    AskToOverwrite();
    if (m_desk->IsReleased(Item::MEMO)) {
        m_memoInfo->m_eFilmMode = eFilmMode::OFF;
    }
    if (m_desk->IsReleased(Item::SCREEN)) {
        m_memoInfo->m_eFilmMode = eFilmMode::ON;
    }
    if (m_desk->IsReleased(Item::CLOSE)) {
        SoundManager::PlaySE(Sound::snd1000secomcancel);
        // Just a sign to the one who opened the memo; the state stays MEMO until MemoClose.
        m_isFinish = true;
    }
    DrawUnderFinger();
    // The finder therefore begins its pulse with the button at normal size.
    m_shotBtnCounter = 0.0f;
    if (clicks) {
        SoundManager::PlaySE(Sound::snd1000secomswitching);
    }
}

// A tab that is pushed in comes out; one that is out shows its next choice.
void FldStgMemoControl::ChooseTool() {
    MemoInfo& info = *m_memoInfo;
    const bool pen = m_desk->IsReleased(Item::PENTAB);
    const bool color = m_desk->IsReleased(Item::COLTAB);
    const bool eraser = m_desk->IsReleased(Item::DELTAB);
    // With the pen out, PENTAB steps to the next width and DELTAB starts the slide to the eraser.
    // The first press on a tab that is in changes no width or colour, so the player gets back the
    // choice made before.
    if (info.m_eDrawMode == eDrawMode::PEN) {
        info.m_ePenType = pen ? Next(info.m_ePenType) : info.m_ePenType;
        info.m_ePenColor = color ? Next(info.m_ePenColor) : info.m_ePenColor;
        m_eState = eraser ? eCtrlState::MEMO_DEL : m_eState;
    } else {
        info.m_eDelType = eraser ? Next(info.m_eDelType) : info.m_eDelType;
        m_eState = pen || color ? eCtrlState::MEMO_PEN : m_eState;
    }
}

void FldStgMemoControl::SlideTabs() {
    const eDrawMode mode = m_eState == eCtrlState::MEMO_PEN ? eDrawMode::PEN : eDrawMode::DEL;
    if (m_desk->SlideTabs(mode)) {
        // The mode changes only when the slide is over; until then m_eDrawMode still names the old
        // tool.
        m_memoInfo->m_eDrawMode = mode;
        m_eState = eCtrlState::MEMO;
    }
}

void FldStgMemoControl::AskToEraseAll() {
    if (m_desk->IsReleased(Item::ALLDEL)) {
        Popup::PopupWindowManager::Show(eKIND::MEMO_CLEAR);
        // Marks that the question is open. It is asked for its result at each update, starting
        // with this one, until OK or CANCEL comes; CANCEL leaves the drawing as it is.
        m_isReset = true;
    }
    if (!m_isReset) {
        return;
    }
    const eRESULT result = Popup::PopupWindowManager::GetResult(eKIND::MEMO_CLEAR);
    if (result == eRESULT::OK) {
        m_drawing->DrawReset();
    }
    m_isReset = !IsAnswer(result);
}

void FldStgMemoControl::AskToOverwrite() {
    if (!m_isFlmChg) {
        return;
    }
    const eRESULT result = Popup::PopupWindowManager::GetResult(eKIND::MEMO_OVERWRITE);
    // The new photo is on the film already while the question is shown, so OK has nothing to do
    // and CANCEL puts the old sprite back.
    if (result == eRESULT::CANCEL) {
        m_desk->Film().sprite = m_spr;
    }
    if (IsAnswer(result)) {
        // After either answer the old photo is no longer needed here.
        m_spr.reset();
        m_isFlmChg = false;
    }
}

void FldStgMemoControl::DrawUnderFinger() {
    const std::optional<Vector2> finger = m_desk->PressPosition(Item::CANVAS_IN);
    if (!finger) {
        // Without this the next press would continue the last stroke from where the finger was
        // lifted.
        m_drawing->EndStroke();
        return;
    }
    const MemoInfo& info = *m_memoInfo;
    m_drawing->Draw(PixelUnder(*finger, *m_drawing->texture()), BrushOf(info));
    m_used.insert(AnalyticsID::paint);
    // Erasing counts as paint but has no event for width or colour.
    if (info.m_eDrawMode == eDrawMode::PEN) {
        m_used.insert(kWidthEvents[static_cast<int>(info.m_ePenType)]);
        m_used.insert(kColorEvents[static_cast<int>(info.m_ePenColor)]);
    }
}

void FldStgMemoControl::AimCamera() {
    if (m_desk->IsReleased(Item::SS_SHOT)) {
        SoundManager::PlaySE(Sound::snd1000secomsnapshot);
        // The finder's parts and the screen effects are hidden before the shot so that they don't
        // get into the photo. OnSnapshotTaken shows the effects again.
        m_desk->ShowFinderParts(false);
        Game::Common::ScreenEffectManager::SetVisible(false);
        // Kept before the shot replaces it, for a player who then declines to overwrite.
        m_spr = m_desk->Film().sprite;
        m_scrShotCtrl->ScreenShot(&m_desk->Film(), Bind(this, &FldStgMemoControl::OnSnapshotTaken), kFlashFrames);
        AnalyticsEvent(AnalyticsID::screenshot);
    } else if (m_desk->IsReleased(Item::SS_BACK)) {
        SoundManager::PlaySE(Sound::snd1000secomback);
        MemoStateChange(eCtrlState::MEMO);
    }
    // The remainder keeps the counter within one pulse: 0.65 plus a frame of 0.05 gives 0.70,
    // which becomes about 0.03.
    m_shotBtnCounter = std::fmod(m_shotBtnCounter + clock::FrameTime(), kPulseSeconds);
}

void FldStgMemoControl::OnSnapshotTaken() {
    Game::Common::ScreenEffectManager::SetVisible(true);
    // Looked at before the mode is set to ON below, since NONE is what tells a first photo from a
    // later one. With OFF as with ON the question is asked.
    if (m_memoInfo->m_eFilmMode != eFilmMode::NONE) {
        Popup::PopupWindowManager::Show(eKIND::MEMO_OVERWRITE);
        m_isFlmChg = true;
    }
    m_memoInfo->m_eFilmMode = eFilmMode::ON;
    // The sheet returns at once, and the question is answered there, in AskToOverwrite.
    MemoStateChange(eCtrlState::MEMO);
}

}  // namespace FldStg::Common::Memo
