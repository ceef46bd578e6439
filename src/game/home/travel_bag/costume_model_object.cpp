/*
 * Loads costume models on request and shows one of them at a time. A request stays in requestList,
 * which keeps a costume from being requested twice and tells Release what to unload. Show can be
 * called at each update: it changes the model only when the wanted one differs and has arrived,
 * and otherwise just turns the present one.
 */
#include "game/home/travel_bag/costume_model_object.h"

#include "catalogue/rsrc_template.h"
#include "game/characters/cast/home_characters.h"
#include "game/unlocks/costume_catalog.h"
#include "middle/resource/resource_manager.h"

namespace Home::TravelBag {

namespace ResourceManager = kvatMiddle::ResourceManager;

namespace {

constexpr float kScale = 2.2f;
constexpr float kBlendTime = 0.2f;

kvatRsrc::RsrcTemplate::eID ModelOf(CostumeModelObject::eCostumeID costume) {
    return Costume::CostumeCatalog::GetCostumeModelData(costume).prfModelID;
}

}  // namespace

CostumeModelObject::CostumeModelObject(HierarchyObject::HierarchyObjectGroup& group) : HierObjGrp(&group) {}
CostumeModelObject::~CostumeModelObject() = default;

void CostumeModelObject::RequestLoadCostume(eCostumeID costume_id) {
    if (auto& request = requestList.at(static_cast<std::size_t>(costume_id)); !request) {
        request = ResourceManager::ReqLoadResource(ModelOf(costume_id));
    }
}

engine::Task<> CostumeModelObject::_WaitCostumeLoadComplete() {
    // One pass over the slots: a request made meanwhile for a slot already passed isn't waited
    // for.
    for (auto& request : requestList) {
        if (request) {
            co_await *request;
        }
    }
}

void CostumeModelObject::Show(eCostumeID costume_id, float angleY) {
    const bool is_worn = ctrlCharaModel && ctrlCharaModel->m_NowCostume == costume_id;
    if (!is_worn && ResourceManager::GetLoadedResource(ModelOf(costume_id)) != nullptr) {
        Dress(costume_id);
    }
    // Empty until the first costume has loaded.
    if (dispModel) {
        dispModel->transform().SetEulerAngles({0.0f, angleY, 0.0f});
    }
}

void CostumeModelObject::Dress(eCostumeID costume_id) {
    HierObjGrp->DestroySceneObject(dispModel.get());
    // A new object has none of the old one's settings, so position, scale and idle motion are set
    // each time.
    dispModel = HierObjGrp->CreateSceneObject(ModelOf(costume_id));
    ctrlCharaModel = HomeCharaHmnBlackControl::_TemplateInitSetting(dispModel.get());
    ctrlCharaModel->_ReqChangeCostume(costume_id);
    ctrlCharaModel->SetPostion(kPosition, false, true);
    dispModel->transform().SetLocalScale(engine::Vector3::kOne * kScale);
    ctrlCharaModel->_ReqChangeAnimClipPack(HomeCharaHmnBlackControl::eAcpHomeHmnBlackID::Travel_Idle, kBlendTime);
}

std::optional<CostumeModelObject::eCostumeID> CostumeModelObject::Worn() const {
    // What she has on, not what was asked for last; the two differ while a load runs.
    return ctrlCharaModel ? std::optional(ctrlCharaModel->m_NowCostume) : std::nullopt;
}

void CostumeModelObject::MotionUpdate() {
    if (ctrlCharaModel) {
        ctrlCharaModel->m_MdlMtnCtrl->_MotionUpdate();
    }
}

void CostumeModelObject::Release() {
    // The figure goes before the models it was made from are unloaded.
    HierObjGrp->DestroySceneObject(dispModel.get());
    for (std::size_t costume = 0; costume < requestList.size(); ++costume) {
        if (requestList[costume]) {
            ResourceManager::UnloadResource(ModelOf(static_cast<eCostumeID>(costume)));
            requestList[costume].reset();
        }
    }
}

}  // namespace Home::TravelBag
