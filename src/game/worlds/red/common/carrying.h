#pragma once

#include <utility>

#include "game/field/area/input_puzzles.h"
#include "game/menu/panels/stage_panels.h"
#include "game/works/machines/carried_object.h"
#include "game/works/works.h"

// What the three puzzles of carrying have in common: tomatoes on stands, blocks for mice, cubes in leaves.

namespace FldStg::Red {

// Something that the girl picks up when it lies loose. While a Holder has it, it is reached only through that.
class Carried : public CarriedObject {
public:
    using CarriedObject::CarriedObject;

    bool IsInHands() const;
    bool IsLoose() const { return !m_ActObjPlace || IsInHands(); }  // no holder has it

    void Reset();                               // to where the scene has it, out of a holder or her hands
    void DropAt(const engine::Vector3& local);  // the same, to another place below its first parent

private:
    bool IsOffered() const override { return !m_ActObjPlace; }
};

// Takes what the girl carries, and gives it back at the next touch.
class Holder : public FldStgActionObjectPlace {
public:
    using FldStgActionObjectPlace::FldStgActionObjectPlace;

    Carried* Held() const { return static_cast<Carried*>(m_PassedActionObject.get()); }

    void ForcePassedEvent(Carried& thing);  // without the girl, a sound or a put; it has to be empty
    void Lock() { _SetApproachCtrlMode(eApproachCtrlMODE::SensorOff); }

    // Each is true once.
    bool CheckIsPut() { return std::exchange(m_isPut, false); }
    bool CheckIsRelease() { return std::exchange(m_isRelease, false); }

protected:
    virtual bool Accepts(const FldStgActionObjectBring& /*thing*/) const { return true; }
    virtual bool IsHigh() const { return true; }
    virtual void Seat(FldStgActionObjectBring& thing) = 0;  // gives it its pose
    virtual void OnHandingOver() {}
    virtual void OnTakingBack() {}

private:
    void ControlUpdate() override;
    void _PassedEvent(FldStgActionObjectBring* thing) override;

    bool m_isPut = false;
    bool m_isRelease = false;

    friend class Carried;
};

// A work whose things the menu's reset button puts back, behind a fade.
class ResettableGimmick : public Gimmick, public PanelUI::IPanelInputReset {
public:
    using Gimmick::Gimmick;

    void PushRESET() override { m_isResetWanted = m_isResetWanted || !IsInScript(); }

protected:
    virtual void PutBack() = 0;     // in the dark; the girl and her cat follow
    virtual void UpdatePuzzle() {}  // each frame without a reset or a script

private:
    void ControlUpdate() final;
    Task<> Reset();

    bool m_isResetWanted = false;
};

// Of a work that its area checks.
bool IsClearMarkShown(const FldStgFloatingControl& area, const IFldStgCtrlWorkInput* work);

}  // namespace FldStg::Red
