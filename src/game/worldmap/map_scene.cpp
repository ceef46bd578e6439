/*
 * Builds the map from the lists in its state and shows, hides and scrolls what is on it.
 * RegistLoadResources names the resources under a tag; once they are loaded, CreateObjects makes
 * the objects that the other methods act on. Backgrounds and icons hang below the root, so a
 * scroll of the root carries them along. Bubbles are tied to icons, and what they show depends on
 * the events already seen.
 */
#include "game/worldmap/map_scene.h"

#include <utility>

#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/base/log.h"
#include "engine/picture/sprite_renderer.h"
#include "game/system/objects/hierarchy_object_group.h"
#include "game/system/sound/sound_manager.h"
#include "game/unlocks/achievement_manager.h"
#include "middle/resource/resource_manager.h"

namespace WorldMap {

using HierarchyObject::HierarchyObjectGroup;
using kvatMiddle::ResourceManager::GetLoadedResource;
using kvatMiddle::ResourceManager::RegistCollectResource;
using Sheet = kvatRsrc::RsrcPng::eID;
using Sound = kvatRsrc::RsrcWav::eID;
using Sprite = kvatRsrc::RsrcSprite::eID;
using Template = kvatRsrc::RsrcTemplate::eID;
using enum EventCode;

namespace {

constexpr float BGNightZPos = -0.9f;
constexpr float RootObjReqMoveLerpSec = 0.15f;

}  // namespace

void MapScene::RegistLoadResources(engine::EnumKey tag) const {
    const engine::EnumKey town[] = {
        Template::prf1000combg,  Template::prf02bgdaytime,  Template::prf02bgnight,  Sheet::spr02bgdaytime0700,
        Sheet::spr02bgnight0700, Sheet::spr02bgdaytime0800, Sound::snd02bgmfield00,  Sound::snd02bgmfield01,
        Sound::snd02envfield00,  Sound::snd02envfield01,    Sound::snd1000envbird00, Sound::snd1000seemopop,
    };
    RegistCollectResource(town, tag);
    // The same list and the same template lookup as in CreateIcons, so each icon made there has
    // been registered here.
    for (const MapIcon& icon : state.Events().IconList) {
        RegistCollectResource(WorldMapEventData::GetIconTemplate(icon.icon), tag);
    }
    EventSpeechBubbleController::RegistLoadResources(tag);
    Album::AlbumControl::RegistLoadResources(tag);
    HomeIconController::RegistLoadResources(tag);
    ToHomeSpeechBubbleController::RegistLoadResources(tag);
}

void MapScene::CreateObjects(HierarchyObjectGroup& hierGrp) {
    // The order matters: the root is the parent of the backgrounds and icons, and the bubbles are
    // handed the icons and the home icon.
    root.CreateObject(hierGrp);
    CreateBackgrounds(hierGrp);
    CreateIcons(hierGrp);
    CreateBubbles(hierGrp);
    album.SettingAfterResourceLoad(hierGrp);
}

void MapScene::CreateBackgrounds(HierarchyObjectGroup& hierGrp) {
    _sprRenBGDay = hierGrp.CreateSceneObject(Template::prf02bgdaytime, root.Obj())->Get<engine::SpriteRenderer>();
    _sprRenBGNight = hierGrp.CreateSceneObject(Template::prf02bgnight, root.Obj())->Get<engine::SpriteRenderer>();
    // In the past the town was smaller.
    if (state.IsIn({BefStgYng})) {
        _sprRenBGDay->sprite = GetLoadedResource(Sprite::spr02bgdaytime07);
        _sprRenBGNight->sprite = GetLoadedResource(Sprite::spr02bgnight07);
    }
    if (state.IsIn({BefStgAdu})) {
        // Only the day changes here; the night keeps the sprite of its template.
        _sprRenBGDay->sprite = GetLoadedResource(Sprite::spr02bgdaytime08);
    }
}

void MapScene::CreateIcons(HierarchyObjectGroup& hierGrp) {
    const WorldMapStageEventPrm& events = state.Events();
    for (const MapIcon& icon : events.IconList) {
        engine::SceneObject* object =
            hierGrp.CreateSceneObject(WorldMapEventData::GetIconTemplate(icon.icon), root.Obj());
        object->transform().SetPosition(icon.position);
        icons.AddIcon({icon.icon, object});
        // The player's icon has to be in the list as well. Without it StartUp isn't called, and
        // centring, scrolling and visiting have no object to work on. The controller keeps a view
        // of this list, so the list must stay in place for the whole visit.
        if (icon.icon == events.PlayCharIconCode) {
            _playIconCtrl.StartUp(object, events.IconList);
        }
    }
    _homeIconCtrl.CreateObject(hierGrp, root.Obj());
}

void MapScene::CreateBubbles(HierarchyObjectGroup& hierGrp) {
    const WorldMapStageEventPrm& events = state.Events();
    required_bubbles.CreateSceneObjects(events.RequireEventCodeList, icons, hierGrp);
    optional_bubbles.CreateSceneObjects(events.OptionalEventCodeList, icons, hierGrp);
    niboshi_bubbles.CreateSceneObjects(events.NiboshiEventCodeList, icons, hierGrp);

    to_home_bubble.CreateObject(hierGrp, _homeIconCtrl);
    // The bubble is created in any case and merely disabled in the tutorial, before the red stage
    // and in the past, so later calls to show or hide it still have an object.
    const bool has_home = !state.IsIn({BefTutrial, BefStgRed}) && !state.IsInThePast();
    to_home_bubble.SetEnable(has_home);
    engine::log::Write(has_home ? "EnableHomeIcon" : "DisableHomeIcon");
}

void MapScene::ShowDay() {
    _sprRenBGDay->object().SetActive(true);
}

void MapScene::ShowNight() {
    _sprRenBGNight->object().SetActive(true);
}

void MapScene::ShowNightOverAll(float alpha) {
    ShowNight();
    engine::Transform& night = _sprRenBGNight->object().transform();
    // Only the depth changes, not the place in the plane. White leaves the sprite's colours as
    // they are, and `alpha` sets how strongly the night covers what lies behind. Depth and colour
    // stay until they are set again.
    night.SetPosition({night.Position().x, night.Position().y, BGNightZPos});
    _sprRenBGNight->color = {1.0f, 1.0f, 1.0f, alpha};
}

void MapScene::HideBackgrounds() {
    _sprRenBGDay->object().SetActive(false);
    _sprRenBGNight->object().SetActive(false);
}

const engine::SpriteRenderer& MapScene::Background() const {
    // The day wins when both are active, as when the night falls over it. With neither active, the
    // night is returned.
    return _sprRenBGDay->object().IsActiveSelf() ? *_sprRenBGDay : *_sprRenBGNight;
}

void MapScene::ShowBubbles() {
    for (const OptionalEventCode code : state.Events().OptionalEventCodeList) {
        // An optional event that plays once loses its bubble when it has been seen. This is
        // checked at each showing, so an event played during this visit is caught too. Each listed
        // code needs an entry, as the result of GetEvent is used unchecked.
        if (WorldMapEventData::GetEvent(code)->_PlayCntType == WorldMapEventPrm::PlayCntType::OneTime &&
            Achievement::AchievementManager::IsUnlocked(code)) {
            optional_bubbles.SetEnable(code, false);
        }
    }
    // In the past this holds whether or not the introduction has been viewed.
    const bool knows_of_fish = state._isViewedNiboshiEntMov || state.IsInThePast();
    to_home_bubble.ReqShow();
    required_bubbles.ShowBubbles(knows_of_fish);
    optional_bubbles.ShowBubbles(knows_of_fish);
    niboshi_bubbles.ShowBubbles(knows_of_fish);
    if (std::exchange(_isPlaySpchBblInSE, false)) {
        SoundManager::PlaySE(Sound::snd1000seemopop);
    }
}

void MapScene::HideBubbles() {
    to_home_bubble.ReqHide();
    required_bubbles.HideBubbles();
    optional_bubbles.HideBubbles();
    niboshi_bubbles.HideBubbles();
}

void MapScene::ShowAlbumButtons() {
    // A stage in progress after the end hides both buttons. Otherwise the chapter decides: 0
    // albums show none, 1 shows the first button and 2 show both.
    const bool is_after_the_end_in_a_stage = state.IsIn({AllStgClrPart2}) && state.IsStageInProgress();
    const int albums = is_after_the_end_in_a_stage ? 0 : state.NowChapter().albums;
    album.SetActiveButton(albums >= 1, albums >= 2);
}

void MapScene::CentrePlayerIcon() {
    root.ReqMoveTo(_playIconCtrl.GetPos(), RootObjController::ReqMoveType::Imm);
}

void MapScene::ScrollToPlayerIcon(float seconds) {
    root.ReqMoveTo(_playIconCtrl.GetPos(), RootObjController::ReqMoveType::Lerp, seconds);
}

void MapScene::Visit(EventIconCode icon) {
    // The icon has to jump first, because the scroll reads its position; the other way round, the
    // map would go to where it stood before.
    _playIconCtrl.ReqMov(icon);
    ScrollToPlayerIcon(RootObjReqMoveLerpSec);
}

}  // namespace WorldMap
