/*
 * Turns a model that the caller has made into a character of the home. Each _TemplateInitSetting
 * keeps a table that ties ids to body clips and, for the alien, to faces, and passes it with the
 * model to MakeHomeCharacter. That helper adds the body and the player, then the class's component
 * with its table, and last sets the external mode. Nothing is queued for loading here, and without
 * a stage no missing clip is reported, so the clips have to be loaded by whoever plays them.
 */
#include "game/characters/cast/home_characters.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_animclip.h"
#include "game/characters/cast/make_character.h"

using Clip = kvatRsrc::RsrcAnimclip::eID;
using Face = kvatRsrc::RsrcAnim::eID;

namespace {

// A row that names no play mode takes the default of AnimClipPackSetInfo.
constexpr auto kLoop = AnimClipPackSetInfo::eAnimPlayMODE::Loop;

// One body fits all: nobody walks at home.
constexpr float kHeight = 1.6f;
constexpr float kRadius = 0.25f;

// The model must not be null: it is handed on untested, and MakeCharacter dereferences it. The
// result is the component added to that model, not a new object.
template <class T>
T* MakeHomeCharacter(engine::SceneObject* model, CastAnimations animations) {
    // Goes before MakeCharacter, as in a stage, where the body is also set up before the component
    // is added.
    scr_CharaBaseControl::AddBodyAndPlayer(model, kHeight, kRadius);
    T* character = MakeCharacter<T>(model, animations);
    // MakeCharacter leaves the mode alone, so it has to be set here for each character of the
    // home.
    character->_SetExternalMode(scr_CharaBaseControl::eExternalMODE::ETC);
    return character;
}

}  // namespace

HomeCharaHmnBlackControl* HomeCharaHmnBlackControl::_TemplateInitSetting(SceneObject* model) {
    using enum eAcpHomeHmnBlackID;
    // The rests loop; Chair_TurnPage and Chair_BatabataIN don't. Chair_BatabataIN and
    // Chair_BatabataLP are two clips of one file, as the first half of their clip ids shows, so
    // loading that file serves both.
    static const AnimClipPackSetInfo table[] = {
        {eAcpCharaBaseID::Idle, Clip::mot1010chrbhtidldef_chrbhtidldef, kLoop},
        {Chair_Idle, Clip::mot1010chrbhtidlchair_chrbhtidlchair, kLoop},
        {Chair_TurnPage, Clip::mot1010chrbhtactchairmkr_chrbhtactchairmkr},
        {Chair_SleepA, Clip::mot1010chrbhtidlchairslpa_chrbhtidlchairslpa, kLoop},
        {Chair_SleepB, Clip::mot1010chrbhtidlchairslpb_chrbhtidlchairslpb, kLoop},
        {Chair_BatabataIN, Clip::mot1010chrbhtactchairbata_chrbhtactchairbatain},
        {Chair_BatabataLP, Clip::mot1010chrbhtactchairbata_chrbhtactchairbatalp, kLoop},
        {Chair_LookAlbum, Clip::mot1010chrbhtidlchairread_chrbhtidlchairread, kLoop},
        {Travel_Idle, Clip::mot1010chrbhtidlbag_chrbhtidlbag, kLoop},
    };
    return MakeHomeCharacter<HomeCharaHmnBlackControl>(model, table);
}

HomeCatBaseControl* HomeCatBaseControl::_TemplateInitSetting(SceneObject* model) {
    using enum eAcpHomeCatBaseID;
    // DEF_IDLE repeats the clip of the shared Idle, so either id shows the same rest. Those two
    // and the other four IDLE rows loop, the 30 moves don't. Each id from 35 to 69 has its row, so
    // a new id before END needs one too.
    static const AnimClipPackSetInfo table[] = {
        {eAcpCatBaseID::Idle, Clip::mot1011catcomidldef_catcomidldef, kLoop},
        {DEF_IDLE, Clip::mot1011catcomidldef_catcomidldef, kLoop},
        {DEF_BARK, Clip::mot1011catcomidlbark_catcomidlbark},
        {DEF_NOBI, Clip::mot1011catcomidlnobi_catcomidlnobi},
        {DEF_AIM, Clip::mot1011catcomidlaim_catcomidlaim},
        {DEF_CATCH, Clip::mot1011catcomidlcatch_catcomidlcatch},
        {DEF_ONEDARI, Clip::mot1011catcomidldefonedari_catcomidldefonedari},
        {DEF_FUMI, Clip::mot1011catcomidldeffumi_catcomidldeffumi},
        {EGYPT_IDLE, Clip::mot1011catcomidlegy_catcomidlegylp, kLoop},
        {EGYPT_LICK, Clip::mot1011catcomidlegyname_catcomidlegyname},
        {EGYPT_LOOK, Clip::mot1011catcomidlegylkad_catcomidlegylkad},
        {EGYPT_MEOW, Clip::mot1011catcomidlegybark_catcomidlegybark},
        {EGYPT_GROOMING, Clip::mot1011catcomidlegygrm_catcomidlegygrm},
        {EGYPT_SWING, Clip::mot1011catcomidlegyshake_catcomidlegyshake},
        {EGYPT_LOOK_AWAY, Clip::mot1011catcomidlegylaway_catcomidlegylaway},
        {KOUBAKO_IDLE, Clip::mot1011catcomidlkbk_catcomidlkbklp, kLoop},
        {KOUBAKO_LOOK_AWAY, Clip::mot1011catcomidlkbklaway_catcomidlkbklaway},
        {KOUBAKO_UTOUTO, Clip::mot1011catcomidlkbkuto_catcomidlkbkuto},
        {KOUBAKO_TAIL, Clip::mot1011catcomidlkbktail_catcomidlkbktail},
        {KOUBAKO_KYORO, Clip::mot1011catcomidlkbkkyoro_catcomidlkbkkyoro},
        {KOUBAKO_SNIFF, Clip::mot1011catcomidlkbksniff_catcomidlkbksniff},
        {KOUBAKO_CATCH, Clip::mot1011catcomidlkbktatch_catcomidlkbktatch},
        {ROT_R_IDLE, Clip::mot1011catcomidldwnR_catcomidldwnRlp, kLoop},
        {ROT_R_TAIL, Clip::mot1011catcomidldwnRtail_catcomidldwnRtail},
        {ROT_R_FACEUP, Clip::mot1011catcomidldwnRlaway_catcomidldwnRlaway},
        {ROT_R_CATCH, Clip::mot1011catcomidldwnRcatch_catcomidldwnRcatch},
        {ROT_R_GROOMING, Clip::mot1011catcomidldwnRgrm_catcomidldwnRgrm},
        {ROT_R_NOBI, Clip::mot1011catcomidldwnRnobi_catcomidldwnRnobi},
        {ROT_R_JITA, Clip::mot1011catcomidldwnRjita_catcomidldwnRjita},
        {SPHINX_IDLE, Clip::mot1011catcomidlsph_catcomidlsphlp, kLoop},
        {SPHINX_STRECH, Clip::mot1011catcomidlsphnobi_catcomidlsphnobi},
        {SPHINX_TAIL, Clip::mot1011catcomidlsphtail_catcomidlsphtail},
        {SPHINX_NAME, Clip::mot1011catcomidlsphname_catcomidlsphname},
        {SPHINX_SCRBOD, Clip::mot1011catcomidlpgsphscrbod_catcomidlpgsphscrbod},
        {SPHINX_SCRRUG, Clip::mot1011catcomidlpgsphscrrug_catcomidlpgsphscrrug},
        {SPHINX_SLEEP, Clip::mot1011catcomidlpgsphsleep_catcomidlpgsphsleep},
    };
    return MakeHomeCharacter<HomeCatBaseControl>(model, table);
}

HomeCharaAlianControl* HomeCharaAlianControl::_TemplateInitSetting(SceneObject* model) {
    using enum eAcpHomeAlianBaseID;
    // Idle is the alien's own id here, brought in by using enum, and not eAcpCharaBaseID::Idle.
    // Idle and Smile share a body clip and differ only in the face.
    static const AnimClipPackSetInfo table[] = {
        {Idle, Clip::mot1010chraliidldef_chraliidldef, Face::ani1010chralicomeyedefsetfac, kLoop},
        {Sad, Clip::mot1010chraliactsad_chraliactsadlp, Face::ani1010chralicomeyesadfac, kLoop},
        {Surprise, Clip::mot1010chraliactodrkpg_chraliactodrkpg, Face::ani1010chralicomeyeodrkfac, kLoop},
        {Smile, Clip::mot1010chraliidldef_chraliidldef, Face::ani1010chralicomeyeupsmifac, kLoop},
        {Glad, Clip::mot1010chraliacthappypg_chraliacthappypg, Face::ani1010chralicomeyehappyfac, kLoop},
    };
    return MakeHomeCharacter<HomeCharaAlianControl>(model, table);
}
