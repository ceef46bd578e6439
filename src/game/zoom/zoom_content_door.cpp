#include "game/zoom/zoom_content_door.h"

#include "catalogue/rsrc_wav.h"
#include "engine/animation/animator.h"
#include "engine/picture/mesh_renderer.h"
#include "engine/scene/scene_object.h"
#include "middle/resource/resource_manager.h"

namespace Zoom {

using FldStgDefine::DOOR_PIECE_NUM;
using kvatMiddle::ResourceManager::GetLoadedResource;

namespace {

constexpr SoundID kCompleteSound = SoundID::snd1000seclearpiece;
constexpr float kSettingSeconds = 0.3f;

}  // namespace

ZoomContentDoorCommon::ZoomContentDoorCommon(const QueDoorData* data)
    : CloseUp({}, {kCompleteSound, data->mat}), queDoorData(*data) {
    AddSlot(Slot(Part::Door, data->prfBase).Optional().AtDepth(kUsualDepth));
    for (int idx = 0; idx < DOOR_PIECE_NUM; ++idx) {
        AddSlot(Slot(idx, data->pieces[idx].picture).AtDepth(kUsualDepth - 1.0f).Tapped().Outlined());
    }
    AddSlot(Slot(Part::Complete, data->prfClear).Optional().AtDepth(kUsualDepth - 2.0f).Hidden());
    if (data->bgObjID) {
        AddSlot(Slot(Part::Background, *data->bgObjID).Optional().AtDepth(kUsualDepth + 1.0f));
    }
}

void ZoomContentDoorCommon::SetObjInit() {
    for (int idx = 0; idx < DOOR_PIECE_NUM; ++idx) {
        SetQueStatus(idx, false);
    }
    The(Part::Complete).Hide();
}

void ZoomContentDoorCommon::SetObjSuccess() {
    for (int idx = 0; idx < DOOR_PIECE_NUM; ++idx) {
        SetQueStatus(idx, true);
    }
}

void ZoomContentDoorCommon::SetQueStatus(int idx, bool value) {
    The(idx).SetDrawn(value);
    if (engine::SceneObject* in_field = GetLoadedResource(queDoorData.pieces[idx].in_field)) {
        in_field->SetActive(value);
    }
}

bool ZoomContentDoorCommon::IsCompletePiece() const {
    for (int idx = 0; idx < DOOR_PIECE_NUM; ++idx) {
        if (!IsSet(idx)) {
            return false;
        }
    }
    return true;
}

void ZoomContentDoorCommon::AcceptItems() {
    if (Noticed() == nullptr) {
        return;
    }
    for (int idx = 0; idx < DOOR_PIECE_NUM; ++idx) {
        if (!IsSet(idx) && Use(queDoorData.pieces[idx].item)) {
            return Play(SetPiece(idx));
        }
    }
}

engine::Task<> ZoomContentDoorCommon::SetPiece(int idx) {
    SetQueStatus(idx, true);
    co_await engine::Seconds(kSettingSeconds);
}

eValidateResult ZoomContentDoorCommon::Validate() {
    return IsCompletePiece() ? eValidateResult::Success : eValidateResult::None;
}

void ZoomContentDoorCommon::ContentFinishAction() {
    if (controlStep == 0) {
        Sound(kCompleteSound);
        The(Part::Complete).Show();
        SetMaterialCompletePiece();
        return ControlStepNext();
    }
    const auto* effect = The(Part::Complete).object().Get<engine::Animator>();
    if (effect == nullptr || effect->NormalizedTime() >= 1.0f) {
        SetZoomContentStatus(eZoomContentStatus::FinishWait);
    }
}

void ZoomContentDoorCommon::SetMaterialCompletePiece() const {
    for (const QueDoorData::Piece& piece : queDoorData.pieces) {
        const engine::SceneObject* in_field = GetLoadedResource(piece.in_field);
        if (auto* mesh = in_field != nullptr ? in_field->Get<engine::MeshRenderer>() : nullptr) {
            mesh->SetMaterial(GetLoadedResource(queDoorData.mat));
        }
    }
}

void ZoomContentDoorCommon::AccessSaveData_Init() {
    const SaveData::FldStgZoomContentData* record = queDoorData.record(*_SaveData);
    if (record == nullptr) {
        return;
    }
    for (int idx = 0; idx < DOOR_PIECE_NUM; ++idx) {
        SetQueStatus(idx, record->_StatusPieces[idx]);
    }
    if (IsCompletePiece()) {
        SetMaterialCompletePiece();
    }
}

void ZoomContentDoorCommon::AccessSaveData_Write() {
    if (SaveData::FldStgZoomContentData* record = queDoorData.record(*_SaveData)) {
        for (int idx = 0; idx < DOOR_PIECE_NUM; ++idx) {
            record->_StatusPieces[idx] = IsSet(idx);
        }
    }
}

}  // namespace Zoom
