/*
 * Works out, once at construction, where an id's asset lies. Both constructors store the id and
 * its class and leave the rest to Resolve, which picks the catalogue by comparing type pointers
 * and reads the address and the engine kind from it.
 */
#include "middle/resource/resource_handle.h"

#include "catalogue/dev_asset.h"
#include "catalogue/dev_mat.h"
#include "catalogue/dev_scene.h"
#include "catalogue/dev_template.h"
#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_animclip.h"
#include "catalogue/rsrc_asset.h"
#include "catalogue/rsrc_fbx.h"
#include "catalogue/rsrc_mat.h"
#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "catalogue/rsrc_webm.h"

namespace kvatMiddle {

namespace {

// Ids of all other classes lead nowhere, even where their catalogue lists an address.
constexpr const kvatRsrc::Catalogue* kLoadable[] = {
    &kvatRsrc::RsrcFbx::kClass,   &kvatRsrc::RsrcAnim::kClass,     &kvatRsrc::RsrcPng::kClass,
    &kvatRsrc::RsrcMat::kClass,   &kvatRsrc::DevMat::kClass,       &kvatRsrc::RsrcWav::kClass,
    &kvatRsrc::RsrcWebm::kClass,  &kvatRsrc::RsrcTemplate::kClass, &kvatRsrc::DevTemplate::kClass,
    &kvatRsrc::RsrcAsset::kClass, &kvatRsrc::DevAsset::kClass,     &kvatRsrc::RsrcScene::kClass,
    &kvatRsrc::DevScene::kClass,
};

}  // namespace

ResourceHandle::ResourceHandle(engine::EnumKey id_) : id(id_), type(id_.type()) {
    Resolve(id_.value());
}

// The id made from a bare number doesn't carry the class, so the class is kept in type, and
// Resolve must go by that.
ResourceHandle::ResourceHandle(const LoadRequest& request) : id(request.id), type(request.type) {
    Resolve(request.id);
}

void ResourceHandle::Resolve(std::int32_t number) {
    if (type == &kvatRsrc::RsrcSprite::kClass.ids || type == &kvatRsrc::RsrcAnimclip::kClass.ids) {
        // Leaves the address unset, which callers can tell from the "" below.
        return;
    }
    address = "";
    // A new catalogue class needs an entry in kLoadable, or its ids keep the "" and the kind None.
    for (const kvatRsrc::Catalogue* catalogue : kLoadable) {
        if (type == &catalogue->ids) {
            address = catalogue->GetGuid(number);
            type_engine = catalogue->GetType(number);
        }
    }
}

}  // namespace kvatMiddle
