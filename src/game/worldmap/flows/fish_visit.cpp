#include "game/worldmap/flows/fish_visit.h"

#include "catalogue/rsrc_wav.h"
#include "catalogue/rsrc_webm.h"
#include "engine/base/random.h"
#include "middle/resource/resource_manager.h"

namespace WorldMap {

namespace {

using Fish = FishVisit::Fish;
using Popup::BaitBowlData::eFISH;
using Popup::PopupWindowManager::eKIND;
using Sound = Movie::SoundID;
using Video = Movie::VideoID;
using enum NiboshiEventCode;

// White ones come last, and only in the later chapters.
constexpr Fish kFish[] = {
    {eFISH::RED, eKIND::GET_FOOD_RED, Video::vid101302frepurrB1red, Video::vid101302frepur10A1red},
    {eFISH::YELLOW, eKIND::GET_FOOD_YERROW, Video::vid101302frepurrB1yel, Video::vid101302frepur10A1yel},
    {eFISH::BLUE, eKIND::GET_FOOD_BLUE, Video::vid101302frepurrB1blu, Video::vid101302frepur10A1blu},
    {eFISH::WHITE, eKIND::GET_FOOD_WHITE, Video::vid101302frepur10A1whi, Video::vid101302frepur10A1whi},
};

FishVisit Introduction() {
    return {PurpleLady_BefViewEntMov, {Video::vid101302evepurrA}, {Sound::snd1013sestereo02pureverA, true}};
}

FishVisit InThePast(const Fish* fish) {
    if (fish == nullptr) {
        return {DummyEsaPast_GetEsaMiss, {Video::vid101302freesa8Agase}};
    }
    return {DummyEsaPast_GetEsaSucc, {Video::vid101302freesa8Asuc}, {}, fish};
}

FishVisit AtTheLady(const Fish* fish) {
    if (fish == nullptr) {
        return {PurpleLady_GetEsaMiss,
                {Video::vid101302frepurrB0in, Video::vid101302frepurrB1gase, Video::vid101302frepurrB2gase},
                {Sound::snd1013sestereo02purrBgase}};
    }
    return {PurpleLady_GetEsaSucc,
            {Video::vid101302frepurrB0in, fish->video, Video::vid101302frepurrB2suc},
            {Sound::snd1013sestereo02purrBsuc},
            fish};
}

FishVisit AtTheLadyYearsLater(const Fish* fish) {
    if (fish == nullptr) {
        return {PurpleLady_GetEsaMiss_Aft10,
                {Video::vid101302frepur10A0in, Video::vid101302frepur10A1gase, Video::vid101302frepur10A2gase},
                {Sound::snd1013sestereo02pur10Agase}};
    }
    return {PurpleLady_GetEsaSucc_Aft10,
            {Video::vid101302frepur10A0in, fish->later_video, Video::vid101302frepur10A2suc},
            {Sound::snd1013sestereo02pur10Asuc},
            fish};
}

void RegistResourcesOf(const FishVisit& visit, engine::EnumKey tag) {
    kvatMiddle::ResourceManager::RegistCollectResource(visit.videos, tag);
    if (visit.sound._wavID != Movie::kNoSound) {
        kvatMiddle::ResourceManager::RegistCollectResource(visit.sound._wavID, tag);
    }
}

}  // namespace

void FishVisit::RegistLoadResources(engine::EnumKey tag) {
    RegistResourcesOf(Introduction(), tag);
    for (const auto visit : {InThePast, AtTheLady, AtTheLadyYearsLater}) {
        RegistResourcesOf(visit(nullptr), tag);
        for (const Fish& fish : kFish) {
            RegistResourcesOf(visit(&fish), tag);
        }
    }
}

FishVisit FishVisit::Draw(const WorldState& state) {
    const bool is_late = state.HasReached(EventCode::BefStgCld);
    if (!state._isViewedNiboshiEntMov && !is_late) {
        return Introduction();
    }
    const Fish* fish = state.IsFishLeft() ? &kFish[engine::random::Range(0, is_late ? 4 : 3)] : nullptr;
    if (state.IsInThePast()) {
        return InThePast(fish);
    }
    return state.HasReached(EventCode::BefStgOld) ? AtTheLadyYearsLater(fish) : AtTheLady(fish);
}

}  // namespace WorldMap
