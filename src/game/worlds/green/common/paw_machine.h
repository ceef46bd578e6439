#pragma once

#include "game/save/stages/green_stage_data.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Green {

enum class PawMachineKind { Left, Center, Right };  // at the painted wall, the altars and the monkeys

// Two slots and a switch. The rim of each slot has the colour of the paw button that it wants; with both in place the
// switch lights up. Paws can be taken out again: once it is solved, only at the altars, whose two are needed elsewhere.
class ZoomPawMachine final : public Zoom::CloseUp, public Zoom::IZoomContentSaveData {
public:
    explicit ZoomPawMachine(PawMachineKind kind);

private:
    void ContentInit() override;
    void ContentLocalStart() override;
    void ContentRunning() override;
    void AcceptItems() override;
    void OfferItems() override;
    void AccessSaveData_Read() override;
    void AccessSaveData_Write() override { SavedPaws() = m_paws; }

    void ShowPaws() const;
    void ShowSwitch() const;
    bool HoldsAnswer() const;
    bool KeepsPaws() const;
    engine::Task<> ChangeLamp(PawMachineState next);
    engine::Task<> SwitchOn();
    PawMachineState& State() const;
    SaveData::FldStgGrnGimickPawMachine& SavedPaws() const;

    PawMachineKind m_kind;
    SaveData::FldStgGrnGimickPawMachine m_paws;
    bool m_isPush = false;
};

}  // namespace FldStg::Green
