#include "game/home/girl/main_chara_controller.h"

#include "catalogue/rsrc_fbx.h"
#include "catalogue/rsrc_template.h"
#include "engine/base/random.h"
#include "game/characters/cast/home_characters.h"
#include "game/home/home_resources.h"
#include "game/save/save_data_manager.h"
#include "game/save/unlock_sections.h"
#include "game/unlocks/costume_catalog.h"

namespace Home::MainChara {

using engine::SceneObject;
using Template = kvatRsrc::RsrcTemplate::eID;

namespace {

constexpr float kBlendTime = 0.2f;

// clang-format off
// What she does next: never the same again.
constexpr Chances LotData_Motion[] = {
//  idle  page  sleep kick  look
    {20,  20,   20,   20,   20},  // at first
    { 0,  25,   25,   25,   25},  // after sitting idle
    {25,   0,   25,   25,   25},  // after turning a page
    {25,  25,    0,   25,   25},  // after sleeping
    {25,  25,   25,    0,   25},  // after kicking her legs
    {25,  25,   25,   25,    0},  // after looking at the album
};
// How often she does it.
constexpr Chances LotData_Count[] = {
//   1x   2x   3x   4x   5x
    { 34, 33,  33,   0,   0},  // sitting idle
    {100,  0,   0,   0,   0},  // turning a page
    {  0, 25,  25,  25,  25},  // sleeping
    {  0, 25,  25,  25,  25},  // kicking her legs
    { 34, 33,  33,   0,   0},  // looking at the album
};
// clang-format on

HomeCharaHmnBlackControl::eCostumeID WornCostume() {
    return SaveData::SaveDataManager::GetCostumeControl().nowCostume;
}

Template WornModel() {
    return Costume::CostumeCatalog::GetCostumeModelData(WornCostume()).prfModelID;
}

}  // namespace

int DrawLot(std::span<const Chances> table, int row) {
    int lot = engine::random::Range(0, 100);
    if (row < 0 || row >= std::ssize(table)) {
        return 0;
    }
    const Chances& chances = table[static_cast<std::size_t>(row)];
    for (int column = 0; column < std::ssize(chances); ++column) {
        lot -= chances[column];
        if (lot < 0) {
            return column;
        }
    }
    return 0;
}

void MainCharaController::SetupResourceList() {
    using File = kvatRsrc::RsrcFbx::eID;
    LoadWithHome({Template::prf0101objchair, Template::prf0101objhomabm, File::mot1010chrbhtidldef,
                  File::mot1010chrbhtidlchair, File::mot1010chrbhtidlchairread, File::mot1010chrbhtidlchairslpa,
                  File::mot1010chrbhtidlchairslpb, File::mot1010chrbhtactchairbata, File::mot1010chrbhtactchairmkr,
                  WornModel()});
}

void MainCharaController::CreateHierarchy(HierarchyObject::HierarchyObjectGroup& group) {
    SceneObject& placeholder =
        group.CreateSceneObject(Template::prf0101objchair)->GetInTree<scr_CharaHumanGirlSettings>()->object();
    ctrlCharaModel =
        HomeCharaHmnBlackControl::_TemplateInitSetting(group.CreateSceneObject(WornModel(), placeholder.Parent()));
    ctrlCharaModel->_ReqChangeCostume(WornCostume());
    engine::DestroyNow(&placeholder);
    group.CreateSceneObject(Template::prf0101objhomabm, ctrlCharaModel->m_CharaHumanSettings->m_Atach_loc_rot.get());

    const int first = DrawLot(LotData_Motion, 0);
    ChangeAction(static_cast<eHomeAction>(first), false, DrawLot(LotData_Count, first) + 1);
}

void MainCharaController::DispModelAfterUpdate() {
    if (ctrlCharaModel) {
        ctrlCharaModel->m_MdlMtnCtrl->_MotionUpdate();
    }
}

void MainCharaController::ChangeAction(eHomeAction action, bool sleeps_deeply, int loop) {
    using enum HomeCharaHmnBlackControl::eAcpHomeHmnBlackID;
    CharaAcpID pack = Chair_Idle;
    CharaAcpID intro;
    switch (action) {
        case eHomeAction::CHAIR_IDLE:
            break;
        case eHomeAction::CHAIR_TURN_PAGE:
            pack = Chair_TurnPage;
            break;
        case eHomeAction::CHAIR_SLEEP:
            pack = sleeps_deeply ? Chair_SleepB : Chair_SleepA;
            break;
        case eHomeAction::CHAIR_BATABATA:
            intro = Chair_BatabataIN;
            pack = Chair_BatabataLP;
            break;
        case eHomeAction::CHAIR_LOOK_ALBUM:
            pack = Chair_LookAlbum;
            break;
    }
    ctrlCharaModel->_ReqChangeAnimClipPack(pack, kBlendTime, intro, kBlendTime,
                                           engine::Bind(this, &MainCharaController::AnimClipExecEventHandler));
    actionNow = action;
    loopCount = loop;
}

void MainCharaController::AnimClipExecEventHandler(SceneObject*, scr_ModelMotionController::eLayerLIST,
                                                   ClipPackPlayer::eUpdateRES result, ClipPackPlayer::eTermINFO, bool) {
    if (!IsTermOver(result) || --loopCount > 0) {
        return;
    }
    const int next = DrawLot(LotData_Motion, static_cast<int>(actionNow) + 1);
    const int loop = DrawLot(LotData_Count, next) + 1;
    const auto action = static_cast<eHomeAction>(next);
    ChangeAction(action, action == eHomeAction::CHAIR_SLEEP && engine::random::Range(0, 2) == 1, loop);
}

}  // namespace Home::MainChara
