/*
 * Gives people of the worlds their animations and the assets to load for them. Animations() ties
 * ids to body clips, faces and play modes, and Resources() names files and faces. The list is of
 * use before the stage loads, the table after it, when MakeCharacter checks it and hands it to the
 * new component. Both return spans on static arrays, which therefore stay valid after the call.
 * Three classes do more: one copies its own template, one picks its pose while standing, and the
 * mother queues her assets and is set up here.
 */
#include "game/characters/cast/world_people.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_animclip.h"
#include "catalogue/rsrc_fbx.h"
#include "catalogue/rsrc_template.h"

using Clip = kvatRsrc::RsrcAnimclip::eID;
using Face = kvatRsrc::RsrcAnim::eID;
using File = kvatRsrc::RsrcFbx::eID;
using Template = kvatRsrc::RsrcTemplate::eID;
using eAcp = scr_CharaBaseControl::eAcpCharaBaseID;
using eMode = AnimClipPackSetInfo::eAnimPlayMODE;

namespace {

constexpr eMode kLoop = eMode::Loop;

// Walking and running are mixed by the speed, and keep step.
AnimClipPackSetInfo Walk(Clip walk, Clip run) {
    // The walk comes first, the run second. One loaded clip of the two satisfies CheckClips, and
    // no list below names the file of the shared run clip, mot1010chrbhtactrun, so a person can be
    // made without it.
    return {eAcp::WalkRun, {walk, run}, kLoop, AnimClipPackSetInfo::eSyncTimeMode::Max};
}

}  // namespace

CastAnimations scr_CharaHmnRedControl::Animations() {
    static const AnimClipPackSetInfo table[] = {
        {eAcp::Idle, Clip::mot1010chrredidldef_chrredidldef, Face::ani1010chrredcomdeffac, kLoop},
        Walk(Clip::mot1010chrredactwalk_chrredactwalk, Clip::mot1010chrbhtactrun_chrbhtactrun),
    };
    return table;
}

CastResources scr_CharaHmnRedControl::Resources() {
    // Body clips are listed by their file, which is the first half of the clip's id:
    // mot1010chrredidldef for mot1010chrredidldef_chrredidldef. A face is an asset by itself and
    // goes in under its own id.
    static const engine::EnumKey list[] = {File::mot1010chrredidldef, File::mot1010chrredactwalk,
                                           Face::ani1010chrredcomdeffac};
    return list;
}

CastAnimations scr_CharaHmnWblControl::Animations() {
    // No row names a face, so Resources lists body files only; a face added here has to go into
    // that list too.
    static const AnimClipPackSetInfo table[] = {
        {eAcp::Idle, Clip::mot1010chrwblidldef_chrwblidldef, kLoop},
        Walk(Clip::mot1010chrwblactwalk_chrwblactwalk, Clip::mot1010chrbhtactrun_chrbhtactrun),
    };
    return table;
}

CastResources scr_CharaHmnWblControl::Resources() {
    static const engine::EnumKey list[] = {File::mot1010chrwblidldef, File::mot1010chrwblactwalk};
    return list;
}

CastAnimations scr_CharaHmnYelControl::Animations() {
    // IdleBirdCage has a file of its own, mot1010chryelidltri. Its row has a single clip, so
    // CheckClips reports it if that file isn't loaded.
    static const AnimClipPackSetInfo table[] = {
        {eAcp::Idle, Clip::mot1010chryelidldef_chryelidldef, kLoop},
        Walk(Clip::mot1010chryelactwalkdef_chryelactwalkdef, Clip::mot1010chrbhtactrun_chrbhtactrun),
        {eAcpHumanYellowID::IdleBirdCage, Clip::mot1010chryelidltri_chryelidltri, kLoop},
    };
    return table;
}

CastResources scr_CharaHmnYelControl::Resources() {
    static const engine::EnumKey list[] = {File::mot1010chryelidldef, File::mot1010chryelidltri,
                                           File::mot1010chryelactwalkdef};
    return list;
}

CastAnimations scr_CharaHmnGrnControl::Animations() {
    // IdleLeverUp keeps the face of Idle, so a change between the two moves the body only.
    static const AnimClipPackSetInfo table[] = {
        {eAcp::Idle, Clip::mot1010chrgreidldef_chrgreidldef, Face::ani1010chrgrecomdeffac, kLoop},
        Walk(Clip::mot1010chrgreactwalk_chrgreactwalk, Clip::mot1010chrbhtactrun_chrbhtactrun),
        {eAcpHumanGreenID::IdleLeverUp, Clip::mot1010chrgreactlev_chrgreactlevup2lp, Face::ani1010chrgrecomdeffac,
         kLoop},
    };
    return table;
}

CastResources scr_CharaHmnGrnControl::Resources() {
    // The lever's clip is chrgreactlevup2lp, but its file is mot1010chrgreactlev: the list follows
    // the first half of the clip's id.
    static const engine::EnumKey list[] = {File::mot1010chrgreidldef, File::mot1010chrgreactlev,
                                           File::mot1010chrgreactwalk, Face::ani1010chrgrecomdeffac};
    return list;
}

CastAnimations scr_CharaHmnBluControl::Animations() {
    // Only Idle names a face. The four poses after the walk have a body file each, so a fifth
    // would need a row here and a file in Resources.
    static const AnimClipPackSetInfo table[] = {
        {eAcp::Idle, Clip::mot1010chrbluidldef_chrbluidldef, Face::ani1010chrblucomdeffac, kLoop},
        Walk(Clip::mot1010chrbluactwalkdef_chrbluactwalkdef, Clip::mot1010chrbhtactrun_chrbhtactrun),
        {eAcpHumanBlueID::IdleForest, Clip::mot1010chrbluactdigdow_chrbluactdigdowlp, kLoop},
        {eAcpHumanBlueID::IdleCenterBef, Clip::mot1010chrbluactkofsgk_chrbluactkofsgklp, kLoop},
        {eAcpHumanBlueID::IdleCenterAft, Clip::mot1010chrbluactatft_chrbluactatftlp, kLoop},
        {eAcpHumanBlueID::IdleForest2, Clip::mot1010chrbluactkofcnt_chrbluactkofcntlp, kLoop},
    };
    return table;
}

CastResources scr_CharaHmnBluControl::Resources() {
    static const engine::EnumKey list[] = {File::mot1010chrbluidldef,    File::mot1010chrbluactwalkdef,
                                           File::mot1010chrbluactdigdow, File::mot1010chrbluactkofsgk,
                                           File::mot1010chrbluactatft,   File::mot1010chrbluactkofcnt,
                                           Face::ani1010chrblucomdeffac};
    return list;
}

CastAnimations scr_CharaHmnCldControl::Animations() {
    // Smile is the body of Idle under another face, and Hands wears that same face. IyaIya and
    // Hands use TermEnd where the other rows loop.
    static const AnimClipPackSetInfo table[] = {
        {eAcp::Idle, Clip::mot1010chrgf0idldef_chrgf0idldef, Face::ani1010chrblucomdeffac, kLoop},
        Walk(Clip::mot1010chrbluactwalkdef_chrbluactwalkdef, Clip::mot1010chrbhtactrun_chrbhtactrun),
        {eAcpHumanCldID::IyaIya, Clip::mot1010chrgf0actfuru_chrgf0actfuru, Face::ani1010chrbhtcomfusfac,
         eMode::TermEnd},
        {eAcpHumanCldID::Smile, Clip::mot1010chrgf0idldef_chrgf0idldef, Face::ani1010chrgf0comsmifac, kLoop},
        {eAcpHumanCldID::Hands, Clip::mot1010chrgf0actwts_chrgf0actwtslp, Face::ani1010chrgf0comsmifac, eMode::TermEnd},
    };
    return table;
}

CastResources scr_CharaHmnCldControl::Resources() {
    // mot1010chrgf0idldef serves Idle and Smile, and ani1010chrgf0comsmifac serves Smile and
    // Hands, so each is listed once.
    static const engine::EnumKey list[] = {File::mot1010chrgf0idldef,    File::mot1010chrbhtactpgiya,
                                           File::mot1010chrgf0actfuru,   File::mot1010chrgf0actwts,
                                           Face::ani1010chrblucomdeffac, Face::ani1010chrgf0comsmifac};
    return list;
}

CastAnimations scr_CharaHmnYngGfControl::Animations() {
    // The ids are this class's own: there is no row for eAcp::Idle or eAcp::WalkRun.
    static const AnimClipPackSetInfo table[] = {
        {eAcpHumanYngGfID::Idle, Clip::mot1010chrgf2idldef_chrgf2idldef, Face::ani1010chrgf0comsmifac, kLoop},
        {eAcpHumanYngGfID::Kmr, Clip::mot1010chrgf2actkmr_chrgf2actkmr, Face::ani1010chrgf2comsadfac, kLoop},
    };
    return table;
}

CastResources scr_CharaHmnYngGfControl::Resources() {
    // scr_CharaHmnCldControl lists the smiling face as well. Naming it here keeps this class from
    // depending on that one being in the same stage.
    static const engine::EnumKey list[] = {File::mot1010chrgf2idldef, File::mot1010chrgf2actkmr,
                                           Face::ani1010chrgf0comsmifac, Face::ani1010chrgf2comsadfac};
    return list;
}

CastAnimations scr_CharaHmnYngGmControl::Animations() {
    // Standing is all there is: the table has no walk.
    static const AnimClipPackSetInfo table[] = {
        {eAcp::Idle, Clip::mot1010chrgm2idldef_chrgm2idldef, Face::ani1010chrgm2comdeffac, kLoop},
    };
    return table;
}

CastResources scr_CharaHmnYngGmControl::Resources() {
    static const engine::EnumKey list[] = {File::mot1010chrgm2idldef, Face::ani1010chrgm2comdeffac};
    return list;
}

CastAnimations scr_CharaHmnOldGfControl::Animations() {
    // eAcpHumanOldGfID::Idle and eAcp::Idle are two ids for one clip. Walk gets the same clip
    // twice, so however the speed mixes the two, it stays a walk.
    static const AnimClipPackSetInfo table[] = {
        {eAcpHumanOldGfID::Idle, Clip::mot1010chrbluidldef_chrbluidldef, kLoop},
        {eAcpHumanOldGfID::Sit, Clip::mot1010chrgf3idlsit_chrgf3idlsit, kLoop},
        {eAcp::Idle, Clip::mot1010chrbluidldef_chrbluidldef, kLoop},
        Walk(Clip::mot1010chrgf3actwalk_chrgf3actwalk, Clip::mot1010chrgf3actwalk_chrgf3actwalk),
    };
    return table;
}

CastResources scr_CharaHmnOldGfControl::Resources() {
    // The template is listed because _Instantiate copies it; no other list in this file has one.
    static const engine::EnumKey list[] = {Template::prf1010chrgf3, File::mot1010chrbluidldef,
                                           File::mot1010chrgf3idlsit, File::mot1010chrgf3actwalk,
                                           Face::ani1010chrgf0comsmifac};
    return list;
}

scr_CharaHmnOldGfControl* scr_CharaHmnOldGfControl::_Instantiate() {
    // Gives none when the template isn't loaded. A missing clip is only reported, and the
    // character is made all the same.
    return MakeCharacter<scr_CharaHmnOldGfControl>(Template::prf1010chrgf3, 1.6f, 0.25f, Animations());
}

CastAnimations scr_CharaHmnOldGmControl::Animations() {
    // Walk is a single clip under this class's own id, with no run to mix in, so it doesn't go
    // through the Walk helper.
    static const AnimClipPackSetInfo table[] = {
        {eAcpHumanOldGmID::Idle, Clip::mot1010chrgm3idldef_chrgm3idldef, kLoop},
        {eAcpHumanOldGmID::Sit, Clip::mot1010chrgm3idlsit_chrgm3idlsit, kLoop},
        {eAcpHumanOldGmID::Walk, Clip::mot1010chrgm3actwalk_chrgm3actwalk, kLoop},
    };
    return table;
}

CastResources scr_CharaHmnOldGmControl::Resources() {
    static const engine::EnumKey list[] = {File::mot1010chrgm3idldef, File::mot1010chrgm3idlsit,
                                           File::mot1010chrgm3actwalk, Face::ani1010chrgf0comsmifac};
    return list;
}

// Two faces each: the eyes and the mouth.
CastAnimations scr_CharaAlianControl::Animations() {
    // IdleAtft and IdleAtftRot have one face, ani0326chraliatafac, in place of a pair. IdleFnl is
    // the body of IdleAtft with other eyes and mouth. Idle and IdleDef are the same under two ids,
    // so change both rows together.
    static const AnimClipPackSetInfo table[] = {
        {eAcp::Idle, Clip::mot1010chraliidldef_chraliidldef, Face::ani1010chralicomeyedeffac,
         Face::ani1010chralicommoudeffac, kLoop},
        Walk(Clip::mot1010chrbluactwalkdef_chrbluactwalkdef, Clip::mot1010chrbhtactrun_chrbhtactrun),
        {eAcpAlianID::IdleDef, Clip::mot1010chraliidldef_chraliidldef, Face::ani1010chralicomeyedeffac,
         Face::ani1010chralicommoudeffac, kLoop},
        {eAcpAlianID::IdleAtft, Clip::mot1010chraliactatft_chraliactatftlp, Face::ani0326chraliatafac, kLoop},
        {eAcpAlianID::IdleAtftRot, Clip::mot1010chraliactatftrot_chraliactatftrotlp, Face::ani0326chraliatafac, kLoop},
        {eAcpAlianID::IdleSad, Clip::mot1010chraliactsad_chraliactsadlp, Face::ani1010chralicomeyesadfac,
         Face::ani1010chralicommousadfac, kLoop},
        {eAcpAlianID::IdleFnl, Clip::mot1010chraliactatft_chraliactatftlp, Face::ani1010chralicomeyeclofac,
         Face::ani1010chralicommouatafac, kLoop},
    };
    return table;
}

CastResources scr_CharaAlianControl::Resources() {
    // Four body files serve the six rows beside the walk: mot1010chraliidldef is for Idle and
    // IdleDef, mot1010chraliactatft for IdleAtft and IdleFnl. The seven faces are three pairs and
    // the single one.
    static const engine::EnumKey list[] = {
        File::mot1010chraliidldef,       File::mot1010chraliactatft,      File::mot1010chraliactatftrot,
        File::mot1010chraliactsad,       Face::ani1010chralicomeyedeffac, Face::ani1010chralicommoudeffac,
        Face::ani1010chralicomeyeclofac, Face::ani1010chralicommouatafac, Face::ani1010chralicomeyesadfac,
        Face::ani1010chralicommousadfac, Face::ani0326chraliatafac};
    return list;
}

CastAnimations scr_CharaHmnAlianControl::Animations() {
    // Standing and walking use clips of scr_CharaHmnBluControl, the two poses use clips of
    // scr_CharaAlianControl, here without a face. Resources therefore lists files of both.
    static const AnimClipPackSetInfo table[] = {
        {eAcp::Idle, Clip::mot1010chrbluidldef_chrbluidldef, Face::ani1010chrblucomdeffac, kLoop},
        Walk(Clip::mot1010chrbluactwalkdef_chrbluactwalkdef, Clip::mot1010chrbhtactrun_chrbhtactrun),
        {eAcpHumanAlianID::FirstIdle, Clip::mot1010chraliactatft_chraliactatftlp, kLoop},
        {eAcpHumanAlianID::RotIdle, Clip::mot1010chraliactatftrot_chraliactatftrotlp, kLoop},
    };
    return table;
}

CastResources scr_CharaHmnAlianControl::Resources() {
    static const engine::EnumKey list[] = {File::mot1010chrbluidldef, File::mot1010chrbluactwalkdef,
                                           File::mot1010chraliactatft, File::mot1010chraliactatftrot,
                                           Face::ani1010chrblucomdeffac};
    return list;
}

void scr_CharaHmnAlianControl::_CharaMoveCtrlAnimUpdate() {
    // Holds again at each update while the character stands, so the request goes through
    // SelectUnlessPlaying. During an action or a move nothing is asked for here. RotIdle isn't
    // either, so whoever wants it must reckon with FirstIdle being asked for again.
    if (!m_IsActionNow() && m_GetNowCharaMoveCtrlStatus() == eCharaMoveCtrlStatus::Idle) {
        SelectUnlessPlaying(eAcpHumanAlianID::FirstIdle, 0.2f);
    }
}

namespace Character::Human {

void scr_CharaHmnMotherControl::ReqAddResources(FldStgMapControl* mapCtrl) {
    // Has to be queued before the stage loads, or CheckClips reports the idle clip when the mother
    // is set up.
    static const engine::EnumKey list[] = {File::mot1010chrmomidldef, Face::ani1010chrmomcomsmifac};
    AddResources(mapCtrl, list);
}

// Takes an object that the caller has found, and unlike BeginSetUpInScene leaves its active state
// alone. It must not be null, as MakeCharacter dereferences it.
scr_CharaHmnMotherControl* scr_CharaHmnMotherControl::_TemplateInitSetting(engine::SceneObject* object) {
    static const AnimClipPackSetInfo table[] = {
        {eAcp::Idle, Clip::mot1010chrmomidldef_chrmomidldef, Face::ani1010chrmomcomsmifac, kLoop}};
    scr_CharaBaseControl::_TemplateInitSetting(object, 1.7f, 0.3f);
    return MakeCharacter<scr_CharaHmnMotherControl>(object, table);
}

}  // namespace Character::Human
