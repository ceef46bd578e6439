#include "game/gacha/gacha_front.h"

#include <algorithm>

#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "engine/physics2d/collider2d.h"
#include "game/system/number_font.h"
#include "game/system/objects/show_part.h"
#include "middle/resource/resource_manager.h"

namespace Gacha {

using engine::SceneObject;
using GachaMachine::Payment;
using Game::Common::ButtonControl;
using kvatMiddle::ResourceManager::RegistCollectResource;
using Png = kvatRsrc::RsrcPng::eID;
using Sprite = kvatRsrc::RsrcSprite::eID;
using Template = kvatRsrc::RsrcTemplate::eID;

namespace {

constexpr auto kPriority = Game::Common::InputCheckData::ePRIORITY::GACHA_HOME_BTN;
constexpr std::string_view kSoldOutSign = "sold_out";

struct SeriesLook {
    Template banner;
    Png texture;
    Sprite machine;
};
// By HousingType.
constexpr SeriesLook kSeries[] = {
    {Template::prf1002gcyhombnr00, Png::spr1002gcyhombasedef00, Sprite::spr1002gcyhombasedef01},
    {Template::prf1002gcyhombnr01, Png::spr1002gcyhombasedef00, Sprite::spr1002gcyhombasedef02},
    {Template::prf1002gcyhombnr02, Png::spr1002gcy200, Sprite::spr1002gcyhombasedef03},
    {Template::prf1002gcyhombnr03, Png::spr1002gcyhombasefed00, Sprite::spr1002gcyhombasefed01},
    {Template::prf1002gcyhombnr04, Png::spr1002gcy200, Sprite::spr1002gcyhombasefed02},
};
// By Payment.
constexpr Template kPayButtons[] = {Template::prf1002gcyhombtnusecoin, Template::prf1002gcyhombtnusecm};

engine::Owned<ButtonControl> MakeButton(SceneObject* object) {
    auto button = engine::Make<ButtonControl>(kPriority);
    button->SetObject(object);
    return button;
}

template <class Choice>
std::optional<Choice> Tapped(const std::vector<engine::Owned<ButtonControl>>& buttons) {
    const auto found = std::ranges::find_if(buttons, &ButtonControl::_IsRelease);
    return found != buttons.end() ? std::optional(static_cast<Choice>(found - buttons.begin())) : std::nullopt;
}

}  // namespace

void GachaFront::RegistLoadResources(engine::EnumKey tag) {
    RegistCollectResource(std::array{Template::prf1002gcyhombg, Template::prf1002gcyhombase,
                                     Template::prf1002gcyhombnrsel, Template::prf1000combtnback},
                          tag);
    RegistCollectResource(kPayButtons, tag);
    for (const SeriesLook& series : kSeries) {
        RegistCollectResource(series.banner, tag);
        RegistCollectResource(series.texture, tag);
    }
}

GachaFront::GachaFront(HierarchyObject::HierarchyObjectGroup& group) : back_(kPriority) {
    group.CreateSceneObject(Template::prf1002gcyhombg);
    machine_ = group.CreateSceneObject(Template::prf1002gcyhombase);
    selection_ = group.CreateSceneObject(Template::prf1002gcyhombnrsel);
    back_.SetObject(group.CreateSceneObject(Template::prf1000combtnback));
    for (const SeriesLook& series : kSeries) {
        banners_.push_back(MakeButton(group.CreateSceneObject(series.banner)));
    }
    for (const Template button : kPayButtons) {
        pay_buttons_.push_back(MakeButton(group.CreateSceneObject(button)));
    }
}

void GachaFront::RegistInput() {
    back_.RegistInputCheck();
    std::ranges::for_each(banners_, &ButtonControl::RegistInputCheck);
    std::ranges::for_each(pay_buttons_, &ButtonControl::RegistInputCheck);
}

void GachaFront::RemoveInput() {
    back_.RemoveInputCheck();
    std::ranges::for_each(banners_, &ButtonControl::RemoveInputCheck);
    std::ranges::for_each(pay_buttons_, &ButtonControl::RemoveInputCheck);
}

void GachaFront::GameUpdate() {
    const auto update = [](const Button& button) { button->GameUpdate(true); };
    back_.GameUpdate(true);
    std::ranges::for_each(banners_, update);
    std::ranges::for_each(pay_buttons_, update);
}

void GachaFront::Show(HousingType series) {
    const auto chosen = static_cast<std::size_t>(series);
    const bool is_sold_out = GachaMachine::IsSoldOut(series);
    machine_->Get<engine::SpriteRenderer>()->sprite =
        kvatMiddle::ResourceManager::GetLoadedResource(kSeries[chosen].machine);
    HierarchyObject::ShowPart(*machine_, kSoldOutSign, is_sold_out);
    selection_->transform().SetPosition(
        {banners_[chosen]->_Obj->transform().Position().xy(), selection_->transform().Position().z});

    for (std::size_t i = 0; i < banners_.size(); ++i) {
        HierarchyObject::ShowPart(*banners_[i]->_Obj, kSoldOutSign,
                                  GachaMachine::IsSoldOut(static_cast<HousingType>(i)));
    }
    for (std::size_t i = 0; i < pay_buttons_.size(); ++i) {
        const SceneObject& button = *pay_buttons_[i]->_Obj;
        const int funds = GachaMachine::Funds(static_cast<Payment>(i));
        NumberFont::LergeNumberObject number(false);
        number.FindRenderers(button, {"ones", "tens", "hundreds"});
        number.SetNumber(funds);
        HierarchyObject::ShowPart(button, "locked", funds == 0 || is_sold_out);
    }
}

std::optional<HousingType> GachaFront::TappedSeries() const {
    return Tapped<HousingType>(banners_);
}

std::optional<Payment> GachaFront::TappedPayment() const {
    return Tapped<Payment>(pay_buttons_);
}

engine::Collider2D* GachaFront::MedalButtonArea() const {
    return pay_buttons_[static_cast<std::size_t>(Payment::Medal)]->_Obj->Get<engine::Collider2D>();
}

}  // namespace Gacha
