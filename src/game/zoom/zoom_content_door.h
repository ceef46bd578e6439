#pragma once

#include <array>
#include <optional>

#include "game/save/stages/fld_stg_data.h"
#include "game/zoom/kit/close_up.h"

namespace Zoom {

// What makes a world's door its own.
struct QueDoorData {
    struct Piece {
        eItemID item;
        PrefabID picture;                         // in the close-up
        kvatRsrc::RsrcHieTemplate::eID in_field;  // on the door in the area
    };

    PrefabID prfBase;
    PrefabID prfClear;                     // shown over the pieces once all are set
    std::optional<PrefabID> bgObjID = {};  // behind it, where the way out is a picture frame
    std::array<Piece, FldStgDefine::DOOR_PIECE_NUM> pieces;
    kvatRsrc::RsrcMat::eID mat;  // of the pieces in the field, once all are set
    SaveData::FldStgZoomContentData* (*record)(SaveData::FldStgData& stage);
};

// For QueDoorData::record: `DoorRecordIn<&FldStgDataRed::_Door>`. None in the record of another world.
template <auto Member>
SaveData::FldStgZoomContentData* DoorRecordIn(SaveData::FldStgData& stage) {
    return []<class World, class Kept>(SaveData::FldStgData& any, Kept World::*member) {
        auto* world = dynamic_cast<World*>(&any);
        if constexpr (std::is_same_v<Kept, SaveData::FldStgZoomContentData>) {
            return world != nullptr ? &(world->*member) : nullptr;
        } else {
            return world != nullptr ? &(world->*member)._DoorZoomContentWork : nullptr;
        }
    }(stage, Member);
}

// A world's way out. The player chooses a door piece in the item bar and taps any of the four hollows: the piece goes
// into its own. With the fourth the door is solved. A world needs only its data:
//
//     Zoom::Content<Zoom::ZoomContentDoorCommon, &kDoor>(eZoomContentID::stRed_Door)
class ZoomContentDoorCommon : public CloseUp, public IZoomContentInput, public IZoomContentSaveData {
public:
    explicit ZoomContentDoorCommon(const QueDoorData* data);

    void ContentInit() override { SetObjInit(); }
    void SetObjInit() override;
    void SetObjSuccess() override;
    eValidateResult Validate() override;

    void AccessSaveData_Init() override;
    void AccessSaveData_Write() override;

    bool IsCompletePiece() const;

protected:
    void AcceptItems() override;
    void ContentFinishAction() override;

private:
    // The hollows are the parts 0 to 3.
    enum class Part { Door = FldStgDefine::DOOR_PIECE_NUM, Complete, Background };

    bool IsSet(int idx) const { return The(idx).IsDrawn(); }
    void SetQueStatus(int idx, bool value);
    engine::Task<> SetPiece(int idx);
    void SetMaterialCompletePiece() const;

    QueDoorData queDoorData;
};

}  // namespace Zoom
