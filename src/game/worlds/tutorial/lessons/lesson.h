#pragma once

#include "game/field/map/tutorial_steps.h"
#include "game/works/works.h"
#include "game/worlds/tutorial/lessons/curtain.h"

namespace FldStg::Tutrial {

// A work that teaches one thing, as a script that begins when the girl first enters its area. It stands beside the
// ordinary works that it points at, which know nothing of it:
//
//     Task<> BellLesson::Teach() {
//         co_await WaitForEvent();
//         co_await ShowPopup(PopupKind::...);
//         co_await HaveIconTapped(kBellGuide, m_bell->m_obj());
//     }
//
// A guide is shown inside a field event, and ends that event when its hole is there.
class Lesson : public Gimmick {
public:
    Lesson(FldStgFloatingControl* area, std::vector<Guide> guides) : Gimmick(area), m_guides(std::move(guides)) {}

protected:
    using Step = FldStgTutrialCtrl::TutrilaStep;

    // While she takes an item, for an InputMask: the menus at the top of the screen.
    static constexpr engine::Rect kMenuBand{0.0f, 0.78f, 1.0f, 1.0f};

    virtual bool IsLearnt() const = 0;  // asked once, before it begins
    virtual Task<> Teach() = 0;

    Task<> LoadAsync() override;

    void Reach(Step step) const;
    Task<> Until(Milestone condition);
    Task<> LeadTo(ObjectID spot);

    // Whole guides.
    Task<> HaveFloorTapped(Guide guide, ObjectID spot);  // until she moves
    Task<> HaveIconTapped(Guide guide, FldStgActionObject* thing);

    // Their parts. The girl who is held can't walk out of an icon's reach.
    Task<> PointAt(Guide guide, Curtain::Aim aim);
    Task<> PointAtIcon(Guide guide, FldStgActionObject* thing);  // and holds her
    void EndGuide();
    void HoldGirl(bool is_held) const;
    void LockMenus() const;
    void FreeMenus() const;

    std::optional<Curtain> m_curtain;

private:
    void ControlUpdate() final;

    std::vector<Guide> m_guides;
    bool m_hasBegun = false;
};

}  // namespace FldStg::Tutrial
