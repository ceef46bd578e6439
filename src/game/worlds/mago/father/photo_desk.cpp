#include "game/worlds/mago/father/photo_desk.h"

#include <algorithm>

#include "engine/base/lists.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Mago::Father {

enum class ZoomPhotoCtrl::Part { Base, RedPhoto, WblPhoto, YelPhoto, GrePhoto };

namespace {

using Part = ZoomPhotoCtrl::Part;
using enum ZoomPhotoCtrl::Part;

constexpr Slot kParts[] = {
    Slot(Base, prf0306quephobase),
    Slot(RedPhoto, prf0306quephoimgred).Touched(),
    Slot(WblPhoto, prf0306quephoimgwbl).Touched(),
    Slot(YelPhoto, prf0306quephoimgyel).Touched(),
    Slot(GrePhoto, prf0306quephoimggre).Touched(),
};

struct PhotoInfo {
    Part photo;
    engine::Vector3 position;
    float angle;
};
constexpr PhotoInfo kStarts[] = {
    {RedPhoto, {-2.835f, 1.466f, 0.5f}, 20.0f},
    {WblPhoto, {-2.41f, -1.923f, 0.5f}, -12.0f},
    {YelPhoto, {2.242f, -1.962f, 0.5f}, 21.0f},
    {GrePhoto, {2.578f, 1.525f, 0.5f}, -20.0f},
};

constexpr engine::Vector3 kPile[] = {
    {0.0f, 0.537f, 0.4f}, {0.16f, 0.374f, 0.3f}, {0.325f, 0.213f, 0.2f}, {0.483f, 0.053f, 0.1f}};
// The answer. Clue: the rugs in photo_desk.svg. Hint: ST5_PIECE_B_1_0_ANSWER.
constexpr Part kLikeTheCarpet[] = {WblPhoto, RedPhoto, YelPhoto, GrePhoto};
// The answer. Clue: the lens in camera.svg. Hint: ST5_PIECE_B_3_0_ANSWER.
constexpr Part kLikeTheLens[] = {GrePhoto, WblPhoto, RedPhoto, YelPhoto};

}  // namespace

ZoomPhotoCtrl::ZoomPhotoCtrl() : AreaCloseUp(kParts, {snd0306sephoput}) {}

void ZoomPhotoCtrl::ContentInit() {
    for (const PhotoInfo& start : kStarts) {
        The(start.photo).SetTouchable(true);
        PutBack(start.photo);
    }
}

// Of the photos under the finger, the one on top is meant.
void ZoomPhotoCtrl::ContentRunning() {
    std::optional<Part> nearest;
    for (const PhotoInfo& each : kStarts) {
        const Prop& photo = The(each.photo);
        if (photo.flags()->_isRelease && (!nearest || photo.Place().z <= The(*nearest).Place().z)) {
            nearest = each.photo;
        }
    }
    if (nearest) {
        Tap(*nearest);
    }
}

void ZoomPhotoCtrl::Tap(Part photo) {
    Sound(snd0306sephoput);
    if (!engine::Contains(m_selectObjectList, photo)) {
        PutOnPile(photo);
    } else if (photo == m_selectObjectList.back()) {
        m_selectObjectList.pop_back();
        PutBack(photo);
    }
}

void ZoomPhotoCtrl::PutBack(Part photo) {
    const PhotoInfo& start = *engine::FindIn(kStarts, photo, &PhotoInfo::photo);
    The(photo).MoveTo(start.position);
    The(photo).SetAngle(start.angle);
}

void ZoomPhotoCtrl::PutOnPile(Part photo) {
    The(photo).MoveTo(kPile[m_selectObjectList.size()]);
    The(photo).SetAngle(0.0f);
    m_selectObjectList.push_back(photo);
    if (std::ranges::equal(m_selectObjectList, kLikeTheCarpet)) {
        Record().isSetupPhoto_Carpet = true;
    } else if (std::ranges::equal(m_selectObjectList, kLikeTheLens) && Record().cameraState > CameraState::SetItem) {
        Record().isSetupPhoto_Camera = true;
    }
}

}  // namespace FldStg::Mago::Father
