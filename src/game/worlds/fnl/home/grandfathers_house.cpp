#include "game/worlds/fnl/home/grandfathers_house.h"

#include "catalogue/rsrc_anim.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Fnl::Home {

namespace {

enum class Part { Base, GrandFather };
constexpr Slot kParts[] = {Slot(Part::Base, prf0331quegfabase), Slot(Part::GrandFather, prf0331quegfachr).Animated()};

}  // namespace

ZoomGrandFathersHouse::ZoomGrandFathersHouse() : AreaCloseUp(kParts, {ani0331quegfachr, snd0331segfagasa}) {}

void ZoomGrandFathersHouse::ContentLocalStart() {
    _isAboutToRummage = !Record().isEvent13;
    The(Part::GrandFather).Show(_isAboutToRummage);
}

void ZoomGrandFathersHouse::ContentRunning() {
    if (std::exchange(_isAboutToRummage, false)) {
        The(Part::GrandFather).LoopClip(ani0331quegfachr);
        Sound(snd0331segfagasa);
    }
}

}  // namespace FldStg::Fnl::Home
