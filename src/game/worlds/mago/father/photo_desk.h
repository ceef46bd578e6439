#pragma once

#include <vector>

#include "game/worlds/mago/mago_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Mago::Father {

// Four photos that a tap lays on a pile, and takes off it again. Piled like the rugs of the room their letters spell
// the journal's word; piled like the rings of the lens their signs are the camera's answer. Only the hint book notices.
class ZoomPhotoCtrl final : public Zoom::AreaCloseUp<&FldStgMapProgressControlMago::_Father> {
public:
    enum class Part;

    ZoomPhotoCtrl();

private:
    void ContentInit() override;
    void ContentRunning() override;

    void Tap(Part photo);
    void PutBack(Part photo);
    void PutOnPile(Part photo);

    std::vector<Part> m_selectObjectList;  // the pile, from the bottom
};

}  // namespace FldStg::Mago::Father
