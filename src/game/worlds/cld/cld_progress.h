#pragma once

#include "engine/base/fields.h"
#include "enums/ids.h"
#include "game/save/stages/stage_record.h"
#include "game/works/door_progress.h"

// The saved progress of the stage. Member names and enum values are the stored format.

namespace FldStg::Cld {

using Common::FldStgMapProgressControl;
using Common::GimickDoor::FldStgProgressCtrl_DoorCommon;

// States of close-ups.
enum class BirdState { Init, BirdWait, HandAnim, Bikkuri, BirdMove, FeedMove, GetItem, Finish };
enum class TakePictureState { Default, Gramophone, OpenDrawer, ChengeEye, Clear, ClearGramophone, Finish };
enum class GramophoneState { Default, GetItem, Finish };
enum class FlowerState { Off, OnAnim, On, PushBtn, WaitCan, Watering, GetItem, Finish };
enum class TableAState { Wait, UseDriver, GetCake, Finish };
enum class TableBState { Wait, AnimNotPour, UseScrew, GetCap, OpenBottle, AnimPourBef, AnimPourAft, Finish };
enum class BoxState { NoSetButton, SetButton, Finish };
enum class CandleState { GetStick, PutParts, CandleSet, AllCandleSet, AllIgnition, Finish };
enum class PencilState { Nazotoki, FallCdlAnim, FallCdlGetWait, FallCdlGot, Finish };
enum class ToyState { Nazotoki, OpenDoor, GetItem, Finish };
enum class HanoiState { SetStick, Nazotoki, OpenDrawer, GetItem, Finish };

struct FldStgProgressCtrl_Photo {
    enum class StageState { None, FirstEventEnd, Event4End, Event6End, Event7End, Finish };

    StageState stageState{};
    BirdState birdState{};
    TakePictureState takePicState{};
    GramophoneState gramophoneState{};
    Item::ItemCatalog::eItemID flower1{};
    Item::ItemCatalog::eItemID flower2{};
    Item::ItemCatalog::eItemID flower3{};
    Item::ItemCatalog::eItemID flower4{};
    Item::ItemCatalog::eItemID flower5{};
    Item::ItemCatalog::eItemID flower6{};
    bool isMoyaEat = false;
    bool isEscape = false;
    bool isSetButton = false;
    bool isFirstTalk = false;
    bool isGetWaterCan = false;
    bool isPicNoFirstOpen = false;
    bool isSetHandle = false;
    bool isSetParts = false;
    bool isSetRecord = false;
    bool isSetCake = false;
    bool isHintGramophone = false;
    bool isHintFlower = false;
    bool isHintCake = false;

    void Fields(engine::FieldVisitor& visit) {
        visit("stageState", stageState);
        visit("birdState", birdState);
        visit("takePicState", takePicState);
        visit("gramophoneState", gramophoneState);
        visit("flower1", flower1);
        visit("flower2", flower2);
        visit("flower3", flower3);
        visit("flower4", flower4);
        visit("flower5", flower5);
        visit("flower6", flower6);
        visit("isMoyaEat", isMoyaEat);
        visit("isEscape", isEscape);
        visit("isSetButton", isSetButton);
        visit("isFirstTalk", isFirstTalk);
        visit("isGetWaterCan", isGetWaterCan);
        visit("isPicNoFirstOpen", isPicNoFirstOpen);
        visit("isSetHandle", isSetHandle);
        visit("isSetParts", isSetParts);
        visit("isSetRecord", isSetRecord);
        visit("isSetCake", isSetCake);
        visit("isHintGramophone", isHintGramophone);
        visit("isHintFlower", isHintFlower);
        visit("isHintCake", isHintCake);
    }
};

struct FldStgProgressCtrl_Flower {
    FlowerState flowerState{};
    bool isGetPieceD = false;
    bool isGetFlowerWhi = false;
    bool isGetFlowerRed = false;
    bool isGetFlowerOra = false;
    bool isGetFlowerBlu = false;
    bool isGetWcan = false;
    bool isGetButton = false;
    bool isEndEvent3 = false;
    bool isEndEvent5 = false;
    bool isUsePnael = false;

    void Fields(engine::FieldVisitor& visit) {
        visit("flowerState", flowerState);
        visit("isGetPieceD", isGetPieceD);
        visit("isGetFlowerWhi", isGetFlowerWhi);
        visit("isGetFlowerRed", isGetFlowerRed);
        visit("isGetFlowerOra", isGetFlowerOra);
        visit("isGetFlowerBlu", isGetFlowerBlu);
        visit("isGetWcan", isGetWcan);
        visit("isGetButton", isGetButton);
        visit("isEndEvent3", isEndEvent3);
        visit("isEndEvent5", isEndEvent5);
        visit("isUsePnael", isUsePnael);
    }
};

struct FldStgProgressCtrl_Cook {
    TableAState m_tableAstate{};
    TableBState m_tableBstate{};
    BoxState m_boxState{};
    CandleState m_candleState{};
    bool isGetDriver = false;
    bool isGetFire = false;
    bool isGetYelBell = false;
    bool isSetFire_L = false;
    bool isSetFire_C = false;
    bool isSetFire_R = false;
    bool isTouchMouse = false;
    bool isMoyaEat = false;
    bool isGetGrape = false;

    void Fields(engine::FieldVisitor& visit) {
        visit("m_tableAstate", m_tableAstate);
        visit("m_tableBstate", m_tableBstate);
        visit("m_boxState", m_boxState);
        visit("m_candleState", m_candleState);
        visit("isGetDriver", isGetDriver);
        visit("isGetFire", isGetFire);
        visit("isGetYelBell", isGetYelBell);
        visit("isSetFire_L", isSetFire_L);
        visit("isSetFire_C", isSetFire_C);
        visit("isSetFire_R", isSetFire_R);
        visit("isTouchMouse", isTouchMouse);
        visit("isMoyaEat", isMoyaEat);
        visit("isGetGrape", isGetGrape);
    }
};

struct FldStgProgressCtrl_Child {
    PencilState pencilState{};
    ToyState toyState{};
    HanoiState hanoiState{};
    bool isGetCScrew = false;
    bool isGetHandle = false;
    bool isGetGreBell = false;
    bool isPlaceStickCenter = false;
    bool isPlaceStickRight = false;
    bool isMoyaEat = false;
    bool isGetStickB = false;

    void Fields(engine::FieldVisitor& visit) {
        visit("pencilState", pencilState);
        visit("toyState", toyState);
        visit("hanoiState", hanoiState);
        visit("isGetCScrew", isGetCScrew);
        visit("isGetHandle", isGetHandle);
        visit("isGetGreBell", isGetGreBell);
        visit("isPlaceStickCenter", isPlaceStickCenter);
        visit("isPlaceStickRight", isPlaceStickRight);
        visit("isMoyaEat", isMoyaEat);
        visit("isGetStickB", isGetStickB);
    }
};

struct FldStgProgressCtrl_Ad01 {
    bool isGetPrt = false;

    void Fields(engine::FieldVisitor& visit) { visit("isGetPrt", isGetPrt); }
};

struct FldStgProgressCtrl_Ad02 {
    bool isGetRedBell = false;

    void Fields(engine::FieldVisitor& visit) { visit("isGetRedBell", isGetRedBell); }
};

struct FldStgProgressCtrl_Entrance {
    bool isFirstEvent = false;

    void Fields(engine::FieldVisitor& visit) { visit("isFirstEvent", isFirstEvent); }
};

// What the player has achieved in this world, by area.
struct FldStgMapProgressControlCld : FldStgMapProgressControl {
    FldStgProgressCtrl_DoorCommon _Door;
    FldStgProgressCtrl_Photo _Photo;
    FldStgProgressCtrl_Flower _Flower;
    FldStgProgressCtrl_Cook _Cook;
    FldStgProgressCtrl_Child _Child;
    FldStgProgressCtrl_Ad01 _Ad01;
    FldStgProgressCtrl_Ad02 _Ad02;
    FldStgProgressCtrl_Entrance _Entrance;

    void Fields(engine::FieldVisitor& visit) {
        visit("_Door", _Door);
        visit("_Photo", _Photo);
        visit("_Flower", _Flower);
        visit("_Cook", _Cook);
        visit("_Child", _Child);
        visit("_Ad01", _Ad01);
        visit("_Ad02", _Ad02);
        visit("_Entrance", _Entrance);
    }
};

}  // namespace FldStg::Cld
