#include "game/menu/panels/stage_panels.h"

#include <algorithm>
#include <string>

#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/base/run_static.h"
#include "game/field/stage_types.h"
#include "game/system/objects/create_object.h"
#include "game/system/objects/show_part.h"
#include "game/system/sound/sound_manager.h"
#include "middle/resource/resource_manager.h"

namespace PanelUI {

using engine::Color;
using engine::Ref;
using engine::SceneObject;
using Sprite = kvatRsrc::RsrcSprite::eID;
using kvatRsrc::RsrcPng::eID::spr1000com00;
using kvatRsrc::RsrcPng::eID::spr1001act00;
using kvatRsrc::RsrcWav::eID::snd1000seselitem;
using kvatRsrc::RsrcWav::eID::snd1000seusehourglass;
using enum kvatRsrc::RsrcTemplate::eID;
using enum IconObject2D::eType;

namespace {

constexpr IconDefine kStageIcons[] = {
    {prf1001actbtnmap, Sprite::spr1001actmap, Sprite::spr1001actmap, Press},
    {prf1001actbtnmemo, Sprite::spr1001actmemo, Sprite::spr1001actmemo, Press},
    {prf1001actbtnreset, Sprite::spr1001btnresetoff, Sprite::spr1001btnreseton, Press},
};
constexpr IconDefine kMapIcons[] = {
    {prf1001actbtnmap, Sprite::NONE, Sprite::NONE, Press},
    {prf1001actbtnnum, Sprite::spr1001actnumoff, Sprite::spr1001actnumon, Toggle},
};
constexpr IconDefine kTutorialIcons[] = {
    {prf1001actbtnskiptut, Sprite::spr1000combtnskiptut, Sprite::spr1000combtnskiptut, Press},
};

constexpr engine::Vector2 kFirstBox{-4.6f, -2.56f};
constexpr float kBoxDistance = 0.5f;
const Color kFoundBox = Color::FromText("#A5A5A5");

// A sound for each of the first two buttons.
void PlaySelect(std::uint32_t pushed) {
    for (const int icon : {0, 1}) {
        if ((pushed & Bit(icon)) != 0) {
            SoundManager::PlaySE(snd1000seselitem);
        }
    }
}

}  // namespace

PanelControl2D_Stage::PanelControl2D_Stage()
    : PanelControl2D(kStageIcons,
                     {prf1001actbtnmap, prf1001actbtnmemo, prf1001actbtnreset, spr1001act00, spr1000com00}) {}

PanelControl2D_Stage& PanelControl2D_Stage::GetInstance() {
    static engine::RunStatic<PanelControl2D_Stage> s_instance;
    return *s_instance;
}

std::uint32_t PanelControl2D_Stage::GetPanelInputData() {
    const std::uint32_t pushed = PanelControl2D::GetPanelInputData();
    PlaySelect(pushed);
    return pushed;
}

void PanelControl2D_Stage::RegistInterface(const std::vector<engine::Tracked*>& gimmicks) {
    interfaceInputResetList.clear();
    std::ranges::copy_if(gimmicks, std::back_inserter(interfaceInputResetList),
                         [](engine::Tracked* gimmick) { return dynamic_cast<IPanelInputReset*>(gimmick) != nullptr; });
}

void PanelControl2D_Stage::UpdateIcons() {
    DispIcons &= ~Bit(Reset);
    EnableIcons &= ~Bit(Reset);
    for (const Ref<engine::Tracked>& gimmick : interfaceInputResetList) {
        if (auto* reset = dynamic_cast<IPanelInputReset*>(gimmick.get())) {
            DispIcons |= reset->IsActive() ? Bit(Reset) : 0;
            EnableIcons |= reset->IsEnable() ? Bit(Reset) : 0;
        }
    }
}

void PanelControl2D_Stage::PushRESET() {
    SoundManager::PlaySE(snd1000seusehourglass);
    for (std::size_t i = 0; i < interfaceInputResetList.size(); ++i) {
        if (auto* reset = dynamic_cast<IPanelInputReset*>(interfaceInputResetList[i].get())) {
            reset->PushRESET();
        }
    }
}

PanelControl2D_Map::PanelControl2D_Map()
    : PanelControl2D(kMapIcons, {prf1001actbtnmap, prf1001actbtnnum, prf1001actimgbox, spr1001act00}) {}

PanelControl2D_Map& PanelControl2D_Map::GetInstance() {
    static engine::RunStatic<PanelControl2D_Map> s_instance;
    return *s_instance;
}

void PanelControl2D_Map::Create() {
    if (Root() != nullptr) {
        return;
    }
    PanelControl2D::Create();
    InitializeOnFldMapStart();
    const SceneObject* original = kvatMiddle::ResourceManager::GetLoadedResource(prf1001actimgbox);
    for (int i = 0; i < FldStgDefine::ADS_BOX_NUM_MAX && original != nullptr; ++i) {
        SceneObject* box = HierarchyObject::CopyTemplate(original, Root());
        box->SetName(original->name() + "_" + std::to_string(i + 1));
        const float depth = box->transform().Position().z;
        box->transform().SetPosition({kFirstBox.x + kBoxDistance * static_cast<float>(i), kFirstBox.y, depth});
        box->SetLayerInTree(Layer());
        box->SetActive(false);
        objTreasureBox.emplace_back(box);
        for (auto* renderer : box->GetAllInTree<engine::SpriteRenderer>()) {
            boxPictures.push_back({renderer, renderer->color.a});
        }
    }
}

void PanelControl2D_Map::CleanUp() {
    objTreasureBox.clear();
    boxPictures.clear();
    PanelControl2D::CleanUp();
}

void PanelControl2D_Map::Open(eControlType type) {
    for (const Ref<SceneObject>& box : objTreasureBox) {
        box->SetActive(false);
    }
    PanelControl2D::Open(type);
}

void PanelControl2D_Map::Open(const std::vector<bool>& disp_icons) {
    Open();
    for (std::size_t i = 0; i < std::min(disp_icons.size(), objTreasureBox.size()); ++i) {
        SceneObject& box = *objTreasureBox[i];
        box.SetActive(true);
        if (auto* picture = box.Get<engine::SpriteRenderer>()) {
            picture->color = disp_icons[i] ? kFoundBox : Color::kWhite;
        }
        HierarchyObject::ShowPart(box, "check", disp_icons[i]);
    }
}

void PanelControl2D_Map::ViewUpdate(float alpha) {
    PanelControl2D::ViewUpdate(alpha);
    for (const BoxPicture& picture : boxPictures) {
        picture.renderer->color.a = picture.orgAlpha * alpha;
    }
}

void PanelControl2D_Map::InitializeOnFldMapStart() {
    for (const engine::Owned<IconObject2D>& icon : ctrlIcons) {
        if (icon->spriteControl) {
            icon->spriteControl->isOn = true;
        }
    }
}

std::uint32_t PanelControl2D_Map::GetPanelInputData() {
    const std::uint32_t pushed = PanelControl2D::GetPanelInputData();
    PlaySelect(pushed);
    return pushed;
}

PanelControl2D_Tutrial::PanelControl2D_Tutrial()
    : PanelControl2D(kTutorialIcons, {prf1001actbtnskiptut, spr1000com00}) {}

PanelControl2D_Tutrial& PanelControl2D_Tutrial::GetInstance() {
    static engine::RunStatic<PanelControl2D_Tutrial> s_instance;
    return *s_instance;
}

engine::Task<> CreatePanelsAsync() {
    const std::array<PanelControl2D*, 3> panels = {&PanelControl2D_Stage::GetInstance(),
                                                   &PanelControl2D_Map::GetInstance(),
                                                   &PanelControl2D_Tutrial::GetInstance()};
    for (PanelControl2D* panel : panels) {
        co_await panel->SetupAsync();
        panel->Create();
    }
}

}  // namespace PanelUI
