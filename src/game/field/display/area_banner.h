#pragma once

#include "game/field/area/area_types.h"
#include "game/system/animation/object_animation_controller.h"

namespace FldStg::Common {

// The banner with the world's and the area's number: for a while when the girl enters, and as long as the menu is open.
class FldStgFloatingNameCtrl final : public engine::Tracked {
public:
    enum class Type { ChangeFloating, Menu };

    explicit FldStgFloatingNameCtrl(FldStgMapControl* map);

    void ResourceLoad();
    void LoadedAfterSetting();
    void GameUpdate();

    void ReqShow(Type type, FloatingID floatingID);  // nothing for an area without a number
    void ReqHide();
    bool IsShow() const { return _ctrlStatus != CtrlStatus::NotActive; }

private:
    enum class CtrlStatus { NotActive, In, Idle, WaitEnd, End };

    void Appear(int floatingNo);
    void Play(kvatRsrc::RsrcAnim::eID animation);
    void OnAnimation(engine::SceneObject* object, ObjectAnimationController::eLayerLIST layer,
                     ClipPackPlayer::eUpdateRES result, ClipPackPlayer::eTermINFO term);
    void SetNumber(std::string_view name, int number);
    void SetSortOrder();
    void Clear();

    const engine::Ref<FldStgMapControl> _parMapCtrl;
    engine::Ref<engine::SceneObject> _objName;
    engine::Ref<ObjectAnimationController> _nameAnimCtrl;
    CtrlStatus _ctrlStatus = CtrlStatus::NotActive;
    Type _type = Type::ChangeFloating;
    int _floatingNo = -1;
    float _workTime = 0.0f;  // until it goes by itself
};

}  // namespace FldStg::Common
