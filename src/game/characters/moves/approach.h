#pragma once

#include "engine/base/callback.h"
#include "game/field/approach/fld_stg_action_object.h"

class scr_CharaBaseControl;

namespace Character {

// Somebody is sent to a thing or a place: walks there, turns as it is wanted there, waits for a partner, and tells that
// it is done. Its character steps it while its move mode is that of an approach. Who gets stuck is put at the end of
// the way.
class Approach {
public:
    using eWho = FldStgActionObject::eApproachPointTARGET;
    using FinishHandler = engine::Callback<void(scr_CharaBaseControl*)>;
    enum class ePace { Auto, Walk, Run };

    explicit Approach(scr_CharaBaseControl& character) : m_Character(character) {}

    // Both also lead one elsewhere who is on its way.
    void SendTo(FldStgActionObject* thing, eWho who, bool is_cut);
    void SendTo(const engine::Vector3& position, const engine::Quaternion& rotation, FinishHandler on_end);
    void Begin();                                                         // and forgets the partner
    void WaitFor(scr_CharaBaseControl* partner) { m_Partner = partner; }  // at the end

    void BeforeMove();
    bool AfterMove();  // true when all is done and told

    static int PlacementsOfStuck();  // a growing number shows a broken surface

    ePace m_Pace = ePace::Auto;

private:
    // All steps behind the walk may pass in one frame.
    enum class eStep { Walk, Turn, WaitForPartner, Finished };

    bool IsThere(const engine::Vector3& place) const;
    void Arrive();
    void Turn();
    void Tell(bool needed_no_walk);

    scr_CharaBaseControl& m_Character;
    eStep m_Step = eStep::Walk;
    bool m_IsWalking = false;    // it was sent on its way
    bool m_NeedsNoWalk = false;  // there already, or only to turn

    bool m_IsToThing = true;
    bool m_IsCut = false;  // it counts as done where the character stands
    engine::Ref<FldStgActionObject> m_Thing;
    eWho m_Who = eWho::ControlChara;
    engine::Ref<FiledObjectApproachPointBase> m_PlaceBeforeThing;
    engine::Vector3 m_Position;
    engine::Quaternion m_Rotation;
    FinishHandler m_OnEnd;
    engine::Ref<scr_CharaBaseControl> m_Partner;
};

}  // namespace Character
