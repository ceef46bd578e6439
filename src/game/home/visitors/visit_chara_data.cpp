#include "game/home/visitors/visit_chara_data.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_fbx.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/base/lists.h"
#include "engine/base/random.h"
#include "game/home/home_resources.h"
#include "game/system/sound/sound_manager.h"

namespace Home::VisitChara {

using engine::SceneObject;
using HierarchyObject::HierarchyObjectGroup;
using Popup::BaitBowlData::eCHARA;
using Anim = kvatRsrc::RsrcAnim::eID;
using Template = kvatRsrc::RsrcTemplate::eID;
using Wav = kvatRsrc::RsrcWav::eID;

namespace {

struct Friendship {
    int most_stamps;
    eANIM idle;
    eANIM action;
};
constexpr Friendship kFriendships[] = {
    {1, eANIM::IDLE0, eANIM::ACT0},
    {5, eANIM::IDLE1, eANIM::ACT1},
    {8, eANIM::IDLE2, eANIM::ACT2},
    {11, eANIM::IDLE3, eANIM::ACT3},
};

const Friendship& FriendshipAt(int stamps) {
    for (const Friendship& friendship : kFriendships) {
        if (stamps <= friendship.most_stamps) {
            return friendship;
        }
    }
    return kFriendships[0];
}

struct CrySEPrm {
    enum class Mode { Random, BaseOnAct };

    eCHARA visitor;
    std::vector<Wav> _SEList;
    Mode _Mode = Mode::Random;  // BaseOnAct: a sound for each level of actions
};
const CrySEPrm CharCrySEPrms[] = {
    {eCHARA::CAT_RED, {Wav::snd1000sekitred00}},
    {eCHARA::CAT_YERROW, {Wav::snd1000sekityel00}},
    {eCHARA::CAT_BLUE, {Wav::snd1000sekitblu00}},
    {eCHARA::DOG,
     {Wav::snd1000sedogbark, Wav::snd1000sedogbark, Wav::snd1000sedog3, Wav::snd1000sedog3},
     CrySEPrm::Mode::BaseOnAct},
    {eCHARA::CAT_PURPLE, {Wav::snd1000sekitpur00}},
    {eCHARA::CAT_GREEN, {Wav::snd1000sekitgre00}},
    {eCHARA::RAT, {Wav::snd1000semoucry, Wav::snd1000semoucrylng, Wav::snd1000semoucrysrt}},
    {eCHARA::CAT_WHITE, {Wav::snd1000sekitblk00}},
    {eCHARA::BEAR, {Wav::snd0101sehombea}},
    {eCHARA::FOX, {Wav::snd0101sehomfox}},
    {eCHARA::CAT_WATERBLUE, {Wav::snd1000sekitwbl00}},
    {eCHARA::SQUIRREL, {Wav::snd1000sesqucall}},
    {eCHARA::OWL, {Wav::snd0101sehomowl}},
    {eCHARA::FROG, {Wav::snd1000sefrgcroakown}},
    {eCHARA::ALIAN, {Wav::snd0101sehomali}},
};

constexpr std::string_view kHeartHolder = "emo";

}  // namespace

// The cats' clips are always there.
void VisitCharaData::SetLoadResource() {
    using File = kvatRsrc::RsrcFbx::eID;
    LoadWithHome(
        {Template::prf0101homlocstp3d, Template::prf0101emomhrt, Anim::ani0101emomhrt, Anim::ani0101emomhrtidl});
    LoadWithHome({File::mot1010chraliidldef, File::mot1010chraliactsad, File::mot1010chraliactodrkpg,
                  File::mot1010chraliacthappypg, Anim::ani1010chralicomeyedefsetfac, Anim::ani1010chralicomeyesadfac,
                  Anim::ani1010chralicomeyeodrkfac, Anim::ani1010chralicomeyehappyfac,
                  Anim::ani1010chralicomeyeupsmifac});
    for (const Popup::RecipeData& recipe : Popup::BaitBowlData::Recipes()) {
        LoadWithHome({recipe.m_SpriteTemplate});
        for (const Popup::ActionAnimData& anim : recipe.m_AnimList) {
            if (anim.m_eAnim != Anim::NONE) {
                LoadWithHome({anim.m_eAnim});
            }
        }
    }
    for (const CrySEPrm& cry : CharCrySEPrms) {
        for (const Wav sound : cry._SEList) {
            LoadWithHome({sound});
        }
    }
}

VisitCharaData::VisitCharaData(const Popup::RecipeData& recipe, int stamps) : recipe_(recipe), m_StampNum(stamps) {}

void VisitCharaData::CreateChara(HierarchyObjectGroup& group, SceneObject& spot_object, ePOS spot) {
    SceneObject* ground = &spot_object;
    if (VisitorFigure::NeedsStand(recipe_)) {
        ground = Keep(group.CreateSceneObject(Template::prf0101homlocstp3d, &spot_object));
    }
    SceneObject* model = Keep(group.CreateSceneObject(recipe_.m_SpriteTemplate, ground));
    m_EmoObj = FindHeartHolder(group, spot_object, *model);
    SceneObject* heart = Keep(group.CreateSceneObject(Template::prf0101emomhrt, m_EmoObj.get()));
    m_AnimCtrl = ObjectAnimationController::TakeOver(*heart);
    heart->SetActive(false);

    figure_ = VisitorFigure::Create(recipe_, model, spot, engine::Bind(this, &VisitCharaData::Rest));
    Rest();
}

// The model's own, or one made for it.
SceneObject* VisitCharaData::FindHeartHolder(HierarchyObjectGroup& group, SceneObject& spot_object,
                                             const SceneObject& model) {
    if (SceneObject* own = model.FindChild(kHeartHolder)) {
        return own;
    }
    SceneObject* holder = Keep(group.CreateSceneObject(std::string(kHeartHolder), &spot_object));
    holder->transform().SetLocalPosition({});
    holder->transform().SetLocalEulerAngles({-10.0f, -160.0f, 0.0f});
    return holder;
}

SceneObject* VisitCharaData::Keep(SceneObject* object) {
    m_CreateObjList.emplace_back(object);
    return object;
}

void VisitCharaData::Destroy(HierarchyObjectGroup& group) {
    for (; !m_CreateObjList.empty(); m_CreateObjList.pop_back()) {
        group.DestroyImmediateSceneObject(m_CreateObjList.back().get());
    }
}

void VisitCharaData::Rest() {
    m_eNowAnim = FriendshipAt(m_StampNum).idle;
    figure_->Rest(m_eNowAnim);
}

void VisitCharaData::Act(int stamps) {
    m_StampNum = stamps + 1;
    if (stamps > Popup::BaitBowlData::STAMP_MAX) {
        return ReqCry(eANIM::ACT0);
    }
    m_eNowAnim = FriendshipAt(stamps).action;
    ReqCry(figure_->Act(m_eNowAnim));
}

void VisitCharaData::ReqCry(eANIM level) const {
    const CrySEPrm* cry = engine::FindIn(CharCrySEPrms, Chara(), &CrySEPrm::visitor);
    if (cry == nullptr) {
        return;
    }
    const int index = cry->_Mode == CrySEPrm::Mode::BaseOnAct
                          ? static_cast<int>(level) - static_cast<int>(eANIM::ACT0)
                          : engine::random::Range(0, static_cast<int>(cry->_SEList.size()));
    SoundManager::PlaySE(cry->_SEList[index]);
}

void VisitCharaData::ShowHeart() {
    if (const std::optional<engine::Vector3> place = figure_->HeartPlace()) {
        m_EmoObj->transform().SetLocalPosition(*place);
    }
    m_AnimCtrl->object().SetActive(true);
    m_AnimCtrl->_ChangeSetAnimtion(Anim::ani0101emomhrtidl, nullptr, ClipPackPlayer::eAnimPlayMODE::Loop, false);
    m_IsHaveHeart = true;
}

void VisitCharaData::BurstHeart() {
    m_AnimCtrl->_ChangeSetAnimtion(Anim::ani0101emomhrt, engine::Bind(this, &VisitCharaData::AnimEndCallback),
                                   ClipPackPlayer::eAnimPlayMODE::TermEnd, false);
    m_IsHaveHeart = false;
    m_IsAnimEnd = false;
}

void VisitCharaData::AnimEndCallback(SceneObject*, ObjectAnimationController::eLayerLIST,
                                     ClipPackPlayer::eUpdateRES result, ClipPackPlayer::eTermINFO) {
    m_IsAnimEnd |= result == ClipPackPlayer::eUpdateRES::EXEC_END;
}

}  // namespace Home::VisitChara
