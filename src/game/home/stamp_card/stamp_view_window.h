#pragma once

#include <vector>

#include "game/home/stamp_card/stamp_card.h"
#include "game/popups/touch_area.h"

namespace Popup {

// One of the nine boxes of the stamp page: a visitor's face with its count of stamps, or a lock until it has come.
class StampCharaWindow {
public:
    explicit StampCharaWindow(engine::SceneObject* box) : m_SceneObject(box) {}

    void SetChara(BaitBowlData::eCHARA eChara);  // as it is saved; NONE hides the box
    void SetSelect(bool is_selected) const;

    void RegistInput();
    void Release() { m_InputCheck.Remove(); }
    bool IsTapped() const { return is_open_ && m_InputCheck.IsRelease(); }

    BaitBowlData::eCHARA Chara() const { return m_eChara; }
    int StampNum() const { return m_StampNum; }

private:
    engine::Ref<engine::SceneObject> m_SceneObject;
    TouchArea m_InputCheck;
    BaitBowlData::eCHARA m_eChara = BaitBowlData::eCHARA::NONE;
    int m_StampNum = 0;
    bool is_open_ = false;
};

// The stamp page of the bowl's window: all visitors on two pages of boxes, and the card of the one who was tapped.
class StampViewWindow final : public engine::Tracked {
public:
    explicit StampViewWindow(const engine::SceneObject& baseObj);

    void Update();  // while the page is shown
    void Release();

private:
    void RegistInput();
    void TurnPage(int step);
    void ReqOpenPage(int page);
    void SelectEvent(const StampCharaWindow& selected);

    std::vector<StampCharaWindow> m_WindowList;
    const StampCard card_;
    const engine::Ref<engine::SceneObject> m_ArrowLObj;
    const engine::Ref<engine::SceneObject> m_ArrowRObj;
    TouchArea m_InputCheckArrowL;
    TouchArea m_InputCheckArrowR;
    int m_NowPage = 0;
};

}  // namespace Popup
