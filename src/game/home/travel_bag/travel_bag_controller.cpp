/*
 * Runs the page on which the player tries costumes on. A tap only sets selectedIcon; the next
 * ViewUpdate moves the selection there, makes it nowCostume and requests its model, and Show puts
 * it on in the first update that finds it loaded. Buttons and swipes change one angle, which Show
 * applies as well. Setup loads the costume worn at the start and builds the icons before the
 * counter that counts them. Closing waits for running loads, saves what the girl really has on and
 * which costumes were seen, and only then releases the models.
 */
#include "game/home/travel_bag/travel_bag_controller.h"

#include <algorithm>

#include "catalogue/rsrc_fbx.h"
#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/base/lists.h"
#include "engine/physics2d/collider2d.h"
#include "engine/ui/scroll_view.h"
#include "game/save/save_data_manager.h"
#include "game/save/unlock_sections.h"
#include "game/system/analytics/analytics_base.h"
#include "game/system/cameras/ortho_camera_controller.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/number_font.h"
#include "game/system/sound/sound_manager.h"
#include "game/unlocks/achievement_manager.h"
#include "game/unlocks/costume_catalog.h"

namespace Home::TravelBag {

using engine::SceneObject;
using engine::Vector3;
using File = kvatRsrc::RsrcFbx::eID;
using Png = kvatRsrc::RsrcPng::eID;
using Template = kvatRsrc::RsrcTemplate::eID;
using Wav = kvatRsrc::RsrcWav::eID;
namespace GameInputManager = Game::Common::GameInputManager;
namespace SaveDataManager = SaveData::SaveDataManager;

namespace {

constexpr auto kPriority = GameInputManager::ePRIORITY::TRAVELBAG;
constexpr float kFacingThePlayer = 180.0f;
constexpr float kDegreesPerStep = 5.0f;   // while a button is held
constexpr float kDegreesPerUnit = 40.0f;  // of a swipe
constexpr Vector3 kSwipeAreaPosition{-1.91f, -0.45f, 0.0f};
constexpr Vector3 kSwipeAreaSize{4.65f, 3.57f, 1.0f};
constexpr float kTurnButtonDepth = CostumeModelObject::kPosition.z - 5.0f;

// The sprites of the counter, in the order of its tree.
enum CounterPart { kOwnedTens, kOwnedOnes, kSlash, kListedTens, kListedOnes };

// A costume without achievement data isn't listed, nor is one of the Shop or NotRelease category.
bool IsListed(eCostumeID costume) {
    const auto* info = Costume::CostumeCatalog::GetCostumeAchievementInfo(costume);
    return info != nullptr && info->unlockCategory != Achievement::eUnlockCategory::Shop &&
           info->unlockCategory != Achievement::eUnlockCategory::NotRelease;
}

SceneObject* InFrontOfTheGirl(SceneObject* button) {
    button->transform().SetLocalPosition({button->transform().LocalPosition().xy(), kTurnButtonDepth});
    return button;
}

}  // namespace

TravelBagController::TravelBagController(PageID page)
    : PageContorller(page), btnHome(kPriority), btnRotL(kPriority), btnRotR(kPriority), swipe_area_(kPriority) {}

// --- Opening the bag ------------------------------------------------------------------------------------------------

void TravelBagController::SettingBeforeResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& /*setUpPrm*/) {
    dispCharaModel = engine::Make<CostumeModelObject>(HierObjGrp());
    // All three are equal, so the first ViewUpdate sees no change. startCostume keeps this value,
    // for the analytics and as a fallback on saving.
    startCostume = nowCostume = selectedIcon = SaveDataManager::GetCostumeControl().nowCostume;
    RegistCollectResources({Template::prf0103bagbg, Template::prf0103bagcount, Template::prf0103bagicnrotL,
                            Template::prf0103bagicnrotR, Template::prf0103combtnback, Template::prf0103bagcvs,
                            Template::prf0103bagsmn, Template::prf0103bagicn, File::mot1010chrbhtidldef,
                            File::mot1010chrbhtidlbag, Png::spr0103bag00, Png::spr0103bag01, Png::spr1000shp00,
                            Png::spr1000shp200});
    SetUpFlatCamera();
}

engine::Task<> TravelBagController::SetupAsync(PageID /*prevPage*/, PageSetupPrmPtr /*setUpPrm*/) {
    dispCharaModel->RequestLoadCostume(nowCostume);
    return dispCharaModel->_WaitCostumeLoadComplete();
}

void TravelBagController::SettingAfterResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& /*setUpPrm*/) {
    CreateIcons();
    CreateBackground();
    CreateButtons();
    // Done here, as ViewUpdate marks icons only when the costume changes.
    IconOf(nowCostume).SetSelected(true);
    rotationModel_AngleY = kFacingThePlayer;
    ViewUpdate();
}

void TravelBagController::CreateIcons() {
    SceneObject* canvas = HierObjGrp().CreateSceneObject(Template::prf0103bagcvs);
    SceneObject& grid =
        HierObjGrp().CreateSceneObject(Template::prf0103bagsmn, canvas)->GetInTree<engine::ui::GridLayout>()->object();
    // Goes by rising id, since IconOf uses the id as the index. A costume left out would shift the
    // icons after it by one place.
    for (int id = 0; id < Game::Common::GameDefine::CostumeMax; ++id) {
        if (const auto costume = static_cast<eCostumeID>(id); IsListed(costume)) {
            // The callback is bound to the page and gets the costume as its argument, so it
            // doesn't depend on where the icon lies when the vector grows.
            listCostumeIcon.emplace_back(*HierObjGrp().CreateSceneObject(Template::prf0103bagicn, &grid), costume,
                                         engine::Bind(this, &TravelBagController::CallbackTouchEvent));
        }
    }
}

void TravelBagController::CreateBackground() {
    SceneObject* background = HierObjGrp().CreateSceneObject(Template::prf0103bagbg);
    const auto parts =
        HierObjGrp().CreateSceneObject(Template::prf0103bagcount, background)->GetAllInTree<engine::SpriteRenderer>();
    NumberFont::CmnNumberObject number;
    number.SetRenderers(std::array{parts.at(kOwnedOnes), parts.at(kOwnedTens)});
    // Both numbers come from the icon list, so CreateIcons must have run.
    number.SetNumber(static_cast<int>(std::ranges::count_if(listCostumeIcon, &CostumeIconObject::IsOwned)));
    number.SetRenderers(std::array{parts.at(kListedOnes), parts.at(kListedTens)});
    number.SetNumber(static_cast<int>(listCostumeIcon.size()));
}

void TravelBagController::CreateButtons() {
    btnHome.SetObject(HierObjGrp().CreateSceneObject(Template::prf0103combtnback));
    btnRotL.SetObject(InFrontOfTheGirl(HierObjGrp().CreateSceneObject(Template::prf0103bagicnrotL)));
    btnRotR.SetObject(InFrontOfTheGirl(HierObjGrp().CreateSceneObject(Template::prf0103bagicnrotR)));

    SceneObject* area = HierObjGrp().CreateSceneObject("SwipeArea");
    area->transform().SetPosition(kSwipeAreaPosition);
    area->transform().SetLocalScale(kSwipeAreaSize);
    area->Add<engine::BoxCollider2D>();
    swipe_area_.SetObject(area);
}

void TravelBagController::CallOnStartStatusUpdate() {
    // Drops what is left of an earlier swipe, so that it can't turn her now.
    swipe_ = {};
    // These four are taken off again in CallOnEndStatusUpdate; a new button needs a line in both.
    btnHome.RegistInputCheck();
    btnRotL.RegistInputCheck();
    btnRotR.RegistInputCheck();
    swipe_area_.RegistInputCheck();
}

// --- Trying on ------------------------------------------------------------------------------------------------------

void TravelBagController::CallbackTouchEvent(eCostumeID costume) {
    if (!IconOf(costume).IsOwned()) {
        return SoundManager::PlaySE(Wav::snd1000secomcancel);
    }
    // Of several taps before the next update only the last counts, and only its model is
    // requested.
    selectedIcon = costume;
    SoundManager::PlaySE(Wav::snd1000secomselclo);
}

void TravelBagController::GameUpdate(Status pageStatus) {
    if (pageStatus != Status::Update) {
        return;
    }
    btnHome.GameUpdate(true);
    if (btnHome._IsRelease) {
        SendAnalytics();
        ReqNextPage(PageID::Home, ChangeType::Loading);
    }
    rotationModel_AngleY += TurnOfThisFrame();
    ViewUpdate();
}

float TravelBagController::TurnOfThisFrame() {
    // The right button goes before the left, and either before the swipe, which isn't stepped
    // while a button is held. At 5 degrees an update, half a turn takes 36 updates.
    if (GameInputManager::IsPress(btnRotR._InputCheck.get())) {
        return -kDegreesPerStep;
    }
    if (GameInputManager::IsPress(btnRotL._InputCheck.get())) {
        return kDegreesPerStep;
    }
    return kDegreesPerUnit * swipe_.Step(GameInputManager::IsTrigger(swipe_area_._InputCheck.get()));
}

void TravelBagController::ViewUpdate() {
    if (selectedIcon != nowCostume) {
        // The old icon must be unmarked before nowCostume changes, or it would keep its cover.
        IconOf(nowCostume).SetSelected(false);
        nowCostume = selectedIcon;
        IconOf(nowCostume).SetSelected(true);
        dispCharaModel->RequestLoadCostume(nowCostume);
    }
    // Called without a change of costume too, so that a model that finishes loading later is still
    // put on.
    dispCharaModel->Show(nowCostume, rotationModel_AngleY);
}

void TravelBagController::AfterGameUpdate(Status /*pageStatus*/) {
    dispCharaModel->MotionUpdate();
}

CostumeIconObject& TravelBagController::IconOf(eCostumeID costume) {
    return listCostumeIcon.at(static_cast<std::size_t>(costume));  // every costume is listed
}

// --- Closing it -----------------------------------------------------------------------------------------------------

// The last costume has no event.
void TravelBagController::SendAnalytics() const {
    using Analytics::AnalyticsBase::AnalyticsID;
    // Costume 0 gives setcostume_1 and costume 21 gives setcostume_22, so these events must follow
    // each other without a gap.
    const auto event =
        static_cast<AnalyticsID>(static_cast<int>(AnalyticsID::setcostume_1) + static_cast<int>(nowCostume));
    // Nothing is sent if the player ends on the costume worn at the start.
    if (nowCostume != startCostume && event <= AnalyticsID::setcostume_22) {
        Analytics::AnalyticsBase::AnalyticsEvent(event);
    }
}

void TravelBagController::CallOnEndStatusUpdate() {
    btnHome.RemoveInputCheck();
    btnRotL.RemoveInputCheck();
    btnRotR.RemoveInputCheck();
    swipe_area_.RemoveInputCheck();
}

engine::Task<> TravelBagController::BeforeCleaUpAsync() {
    // Release needs all loads to have ended, and the costume chosen last gets its chance to be
    // worn.
    return dispCharaModel->_WaitCostumeLoadComplete();
}

void TravelBagController::CleanUp() {
    OrthoCamera::OrthoCameraController::Release();
    // Reads the icons' badges and the model, so it comes before both are let go.
    SaveData_Write();
    SaveDataManager::Save();
    dispCharaModel->Release();
    dispCharaModel = nullptr;
    listCostumeIcon.clear();
}

// One that can't be loaded stays in the bag, or she would have no body at home. A costume stays new until it has been
// tried on.
void TravelBagController::SaveData_Write() const {
    dispCharaModel->Show(nowCostume, rotationModel_AngleY);  // its load may have ended just now
    // If 5 was chosen but couldn't be loaded while she had 2 on, 2 is saved. If no model was ever
    // shown, the costume from the start stays.
    SaveDataManager::SetCostumeControl({dispCharaModel->Worn().value_or(startCostume)});
    std::vector<eCostumeID> seen;
    for (const CostumeIconObject& icon : listCostumeIcon) {
        // The badge is gone if the costume was selected during this visit or wasn't new when the
        // bag was opened.
        if (icon.IsOwned() && !icon.IsNew()) {
            seen.push_back(icon.Costume());
        }
    }
    Achievement::AchievementManager::SetOpenStatus(seen, Achievement::eOpenStatus::OPEN);
}

}  // namespace Home::TravelBag
