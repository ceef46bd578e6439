#include "game/worlds/blue/ship/lever_socket.h"

#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_sprite.h"
#include "engine/base/lists.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/worlds/blue/blue_records.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Blue {

namespace {

enum class Part { Base, Housing, Lever };

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0326quelevbase).Tapped(),
    Slot(Part::Housing, "housing").Under(Part::Base).Optional(),
    Slot(Part::Lever, prf0326quelevitm).Tapped().Hidden(),
};

struct Lever {
    LeverColor color;
    eItemID item;
    SpriteID unlit, lit;
    eLeverMachine solves;
    std::string_view machine_color;
};
constexpr Lever kLevers[] = {
    {LeverColor::A_Pink, eItemID::Blu_LEVER_A, spr0326quelevitmAoff, spr0326quelevitmAon, eLeverMachine::Left2F,
     "#F496B8"},
    {LeverColor::B_Orange, eItemID::Blu_LEVER_B, spr0326quelevitmBoff, spr0326quelevitmBon, eLeverMachine::Left1F,
     "#F4943E"},
    {LeverColor::C_Green, eItemID::Blu_LEVER_C, spr0326quelevitmCoff, spr0326quelevitmCon, eLeverMachine::Right2F,
     "#58B260"},
};

constexpr float WAIT_TIME = 0.75f;

// None while the socket is empty.
const Lever* LeverOf(eLeverMachine machine) {
    return engine::FindIn(kLevers, LeverIn(machine), &Lever::color);
}

}  // namespace

LeverColor& LeverIn(eLeverMachine machine) {
    switch (machine) {
        case eLeverMachine::Left2F:
            return Saved()._Left._leverColor2F;
        case eLeverMachine::Left1F:
            return Saved()._Left._leverColor1F;
        case eLeverMachine::Right2F:
            return Saved()._Right._leverColor1F;  // stored under this name, though it is upstairs
    }
}

ZoomLeverMachineCommon::ZoomLeverMachineCommon(eLeverMachine machine)
    : CloseUp(kParts, {kvatRsrc::RsrcPng::eID::spr0326quecom00, snd0305seeleopen, snd0326selevlightup}),
      m_eMachineKind(machine) {}

void ZoomLeverMachineCommon::ContentLocalStart() {
    CloseUp::ContentLocalStart();
    const std::string_view color = engine::FindIn(kLevers, m_eMachineKind, &Lever::solves)->machine_color;
    The(Part::Housing).SetTint(engine::Color::FromText(color));
    SetLever(LeverIn(m_eMachineKind));
}

void ZoomLeverMachineCommon::SetLever(LeverColor color) {
    LeverIn(m_eMachineKind) = color;
    const Lever* lever = LeverOf(m_eMachineKind);
    The(Part::Lever).Show(lever != nullptr);
    if (lever != nullptr) {
        The(Part::Lever).SetPicture(lever->unlit);
    }
}

void ZoomLeverMachineCommon::AcceptItems() {
    for (const Lever& lever : kLevers) {
        if (LeverOf(m_eMachineKind) == nullptr && UseOn(Part::Base, lever.item)) {
            SetLever(lever.color);
            Sound(snd0305seeleopen);
        }
    }
}

void ZoomLeverMachineCommon::OfferItems() {
    const Lever* lever = LeverOf(m_eMachineKind);
    if (lever != nullptr && lever->solves != m_eMachineKind && Take(Part::Lever, lever->item)) {
        SetLever(LeverColor::None);
    }
}

eValidateResult ZoomLeverMachineCommon::Validate() {
    const Lever* lever = LeverOf(m_eMachineKind);
    if (m_eState != eState::Play || lever == nullptr || lever->solves != m_eMachineKind) {
        return eValidateResult::None;
    }
    m_eState = eState::LightWaiting;
    return eValidateResult::SuccessContinue;
}

void ZoomLeverMachineCommon::ContentRunning() {
    if (m_eState == eState::LightWaiting) {
        m_eState = eState::Finish;
        Play(LightUp());
    }
}

Task<> ZoomLeverMachineCommon::LightUp() {
    co_await Seconds(WAIT_TIME);
    The(Part::Lever).SetPicture(LeverOf(m_eMachineKind)->lit);
    Sound(snd0326selevlightup);
    co_await Seconds(WAIT_TIME);
    ContentFinish(eZoomContentResult::Success);
    SetZoomContentStatus(eZoomContentStatus::FinishWait);
}

}  // namespace FldStg::Blue
