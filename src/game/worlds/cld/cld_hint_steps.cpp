#include "game/hints/hint_manager.h"
#include "game/worlds/cld/cld_map_control.h"

namespace FldStg::Cld {

void FldStgMapControlCld::UpdateHintStep() {
    using enum Hint::eHINT;
    using StageState = FldStgProgressCtrl_Photo::StageState;
    const FldStgMapProgressControlCld& world = Progress();
    const FldStgProgressCtrl_Photo& photo = world._Photo;
    const FldStgProgressCtrl_Flower& flower = world._Flower;
    const FldStgProgressCtrl_Cook& cook = world._Cook;
    const FldStgProgressCtrl_Child& child = world._Child;
    Hint::HintManager::SetSteps({
        {ST7_PIECE_A_1_0, photo.stageState > StageState::None},
        {ST7_PIECE_A_2_1, photo.isHintCake || photo.isSetCake},
        {ST7_PIECE_A_2_2, child.isGetCScrew},
        {ST7_PIECE_A_2_3, cook.m_tableBstate > TableBState::GetCap},
        {ST7_PIECE_A_2_4, world._Ad02.isGetRedBell},
        {ST7_PIECE_A_2_5, cook.isMoyaEat},
        {ST7_PIECE_A_2_6, cook.m_boxState > BoxState::NoSetButton},
        {ST7_PIECE_A_2_7, child.pencilState > PencilState::FallCdlAnim},
        {ST7_PIECE_A_2_8, cook.m_boxState > BoxState::SetButton},
        {ST7_PIECE_A_2_9, cook.isGetDriver},
        {ST7_PIECE_A_2_10, cook.m_tableAstate > TableAState::Wait},
        {ST7_PIECE_A_2_11, cook.m_tableAstate > TableAState::UseDriver},
        {ST7_PIECE_A_2_12, photo.isSetCake},
        {ST7_PIECE_A_2_13, photo.isHintGramophone || photo.gramophoneState > GramophoneState::Default},
        {ST7_PIECE_A_2_14, cook.isGetGrape},
        {ST7_PIECE_A_2_15, flower.isEndEvent3},
        {ST7_PIECE_A_2_16, flower.isGetButton},
        {ST7_PIECE_A_2_17, photo.isMoyaEat},
        {ST7_PIECE_A_2_18, photo.isSetButton},
        {ST7_PIECE_A_2_19, photo.birdState > BirdState::Init},
        {ST7_PIECE_A_2_20, photo.birdState > BirdState::GetItem},
        {ST7_PIECE_A_2_21, cook.m_candleState > CandleState::GetStick},
        {ST7_PIECE_A_2_22, world._Ad01.isGetPrt},
        {ST7_PIECE_A_2_23, child.pencilState > PencilState::FallCdlGetWait},
        {ST7_PIECE_A_2_24, cook.isGetFire},
        {ST7_PIECE_A_2_25, cook.m_candleState > CandleState::PutParts},
        {ST7_PIECE_A_2_26, cook.isSetFire_L && cook.isSetFire_R},
        {ST7_PIECE_A_2_27, cook.m_candleState > CandleState::AllCandleSet},
        {ST7_PIECE_A_2_28, child.isMoyaEat},
        {ST7_PIECE_A_2_29, child.isGetStickB},
        {ST7_PIECE_A_2_30, child.isPlaceStickCenter && child.isPlaceStickRight},
        {ST7_PIECE_A_2_31, child.hanoiState > HanoiState::OpenDrawer},
        {ST7_PIECE_A_2_32, child.hanoiState > HanoiState::GetItem},
        {ST7_PIECE_A_2_33, cook.m_tableBstate > TableBState::AnimPourAft},
        {ST7_PIECE_A_2_34, child.toyState > ToyState::OpenDoor},
        {ST7_PIECE_A_2_35, child.isGetHandle},
        {ST7_PIECE_A_2_36, photo.gramophoneState > GramophoneState::Default},
        {ST7_PIECE_A_2_37, photo.isHintFlower || photo.takePicState > TakePictureState::OpenDrawer},
        {ST7_PIECE_A_2_38, flower.isGetFlowerBlu},
        {ST7_PIECE_A_2_39, cook.isGetYelBell},
        {ST7_PIECE_A_2_40, flower.isGetWcan},
        {ST7_PIECE_A_2_41, photo.isGetWaterCan},
        {ST7_PIECE_A_2_42, flower.isUsePnael},
        {ST7_PIECE_A_2_43, flower.flowerState > FlowerState::On},
        {ST7_PIECE_A_2_44, flower.flowerState > FlowerState::Watering},
        {ST7_PIECE_A_2_45, flower.isGetFlowerWhi},
        {ST7_PIECE_A_2_46, child.isGetGreBell},
        {ST7_PIECE_A_2_47, flower.isGetFlowerRed},
        {ST7_PIECE_A_2_48, flower.isEndEvent5},
        {ST7_PIECE_A_2_49, flower.isGetFlowerOra},
        {ST7_PIECE_A_2_50, photo.takePicState > TakePictureState::OpenDrawer},
        {ST7_PIECE_A_3_0, photo.stageState > StageState::Event4End},
        {ST7_PIECE_A_4_0, photo.stageState > StageState::Event6End},
        {ST7_PIECE_B_1_0, cook.m_tableAstate > TableAState::GetCake},
        {ST7_PIECE_C_1_0, photo.gramophoneState > GramophoneState::GetItem},
        {ST7_PIECE_D_1_0, flower.isGetPieceD},
    });
}

}  // namespace FldStg::Cld
