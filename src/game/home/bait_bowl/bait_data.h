#pragma once

#include "game/popups/touch_area.h"

namespace Popup {

// The button of one colour of fish in the bowl's window. A selected fish lies in the bowl, and is missing in the count.
class BaitData {
public:
    BaitData(engine::SceneObject& button, engine::SceneObject& fish_in_bowl, int num);

    void Update();
    void Release();

    bool HasFish() const { return m_Num > 0; }
    bool IsSelect() const { return m_IsSelect; }
    void SetSelect(bool isSelect);  // never without a fish
    void SetEnableInputCheck(bool flag) { m_IsInputCheck = flag; }

private:
    void Toggle();
    void SetDrawNum(int num) const;

    engine::Ref<engine::SceneObject> m_ImageOn;
    engine::Ref<engine::SceneObject> m_ImageOff;
    engine::Ref<engine::SceneObject> m_CountObj;
    engine::Ref<engine::SceneObject> m_BtnNumPosObj;
    engine::Ref<engine::SceneObject> m_BawlImage;
    TouchArea m_InputCheckOn;
    TouchArea m_InputCheckOff;
    int m_Num;
    bool m_IsSelect = false;
    bool m_IsInputCheck = true;
};

}  // namespace Popup
