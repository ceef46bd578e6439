#include "game/works/exits/zoom_content_blockade_door.h"

#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"

namespace FldStg::Entrance {

namespace {

using Zoom::PrefabID;
using Zoom::Slot;

enum class Part { Base, LampL, LampC, LampR, Key, ButtonL, ButtonC, ButtonR };
enum class KeyLook { Off, On };

constexpr Zoom::SpriteID kKeyLooks[] = {Zoom::SpriteID::spr0390qued11keyoff, Zoom::SpriteID::spr0390qued11keyon};
constexpr Zoom::SoundID kKeySound = Zoom::SoundID::snd0390sestereod11keyon;

constexpr Slot kParts[] = {
    Slot(Part::Base, PrefabID::prf0390qued11base),
    Slot(Part::LampL, PrefabID::prf0390qued11lmpL).Hidden(),
    Slot(Part::LampC, PrefabID::prf0390qued11lmpC).Hidden(),
    Slot(Part::LampR, PrefabID::prf0390qued11lmpR).Hidden(),
    Slot(Part::Key, PrefabID::prf0390qued11key).Touched().Dial(kKeyLooks),
    Slot(Part::ButtonL, PrefabID::prf0390qued11btnL).Hidden(),
    Slot(Part::ButtonC, PrefabID::prf0390qued11btnC).Hidden(),
    Slot(Part::ButtonR, PrefabID::prf0390qued11btnR).Hidden(),
};

}  // namespace

ZoomContentBlockadeDoor::ZoomContentBlockadeDoor() : CloseUp(kParts, {kKeySound}, kAsInTemplate) {}

void ZoomContentBlockadeDoor::ContentLocalStart() {
    CloseUp::ContentLocalStart();
    const auto* lamps = dynamic_cast<const ProgressParam*>(paramBase.get());
    if (lamps == nullptr) {
        return;
    }
    Show({Part::LampL, Part::ButtonL}, lamps->isClearST7);
    Show({Part::LampC, Part::ButtonC}, lamps->isClearST8);
    Show({Part::LampR, Part::ButtonR}, lamps->isClearST10);
    const bool all_lit = lamps->isClearST7 && lamps->isClearST8 && lamps->isClearST10;
    The(Part::Key).ShowFace(all_lit ? KeyLook::On : KeyLook::Off);
    m_state = all_lit ? eState::AllLmp : eState::Wait;
}

void ZoomContentBlockadeDoor::ContentRunning() {
    if (m_state >= eState::Clear) {
        return;
    }
    if (The(Part::Key).ActAsButton({.scale = 0.95f, .release_sound = kKeySound}) && m_state == eState::AllLmp) {
        m_state = eState::Clear;
    }
}

Zoom::eValidateResult ZoomContentBlockadeDoor::Validate() {
    if (m_state != eState::Clear) {
        return Zoom::eValidateResult::None;
    }
    m_state = eState::Finish;
    return Zoom::eValidateResult::SuccessSilent;
}

}  // namespace FldStg::Entrance
