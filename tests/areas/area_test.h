#pragma once

#include <filesystem>
#include <optional>

#include "catalogue/rsrc_scene.h"
#include "engine/assets/assets.h"
#include "engine/scene/scene.h"
#include "game/boot/components.h"
#include "game/characters/cast/cats.h"
#include "game/characters/cast/girl.h"
#include "game/system/layers.h"
#include "game/system/pages/page_define.h"
#include "middle/resource/resource_manager.h"
#include "standin/standin.h"
#include "tests/game/characters/character_test.h"
#include "tests/standin_check/loaded_area.h"

// The girl and her cat in an area of the game.
class AreaTest : public CharacterTest {
protected:
    using Girl = scr_CharaHmnBlackControl;
    using Cat = Character::Cat::scr_CharaCatRedControl;

    void Load(kvatRsrc::RsrcScene::eID scene, const std::filesystem::path& data = "data/standin") {
        namespace ResourceManager = kvatMiddle::ResourceManager;
        DestroyNow(engine::world::FindActiveObject("box"));  // the scene brings its own ground
        DestroyNow(engine::world::FindActiveObject("surface"));
        RegisterGameComponents();
        engine::assets::SetSource(standin::MakeStandinSource(data));
        ResourceManager::Initialize();
        map->ReqAddLoadResource(scene);
        Girl::ReqAddResources(map.get(), Girl::eCostumeID::_01_Def);
        Cat::ReqAddResources(map.get());
        Start(ResourceManager::CollectResourceLoadStartAsync(Page::PageID::Stage));
        Step(8);
        loaded.emplace(*ResourceManager::GetLoadedResource(scene)->Roots().front(), standin::PlanOf(scene));
    }

    void Arrive(const Vector3& place) {
        girl = Place(Girl::_Instantiate(Girl::eCostumeID::_01_Def), place, eMode::UserFreeRun);
        map->m_ControlTargetCharaCtrl = girl;
        cat = Place(Cat::_Instantiate(), girl->GetPosition(), eMode::ControlCharaFollow);
        girl->object().SetLayer(Layer::kControlChara);
        cat->object().SetLayer(Layer::kPartner);
    }

    // Ways on the ground are one thing, bodies between things another: nobody may get stuck.
    void WalkTo(const Vector3& place) {
        girl->ReqMoveCtrlModeObjApproachPoint(place, {}, nullptr);
        for (int frames = 0; girl->m_MoveCtrlMode() != eMode::UserFreeRun; ++frames) {
            ASSERT_LT(frames, 1500);
            Frames(1);
        }
        EXPECT_EQ(Character::Approach::PlacementsOfStuck(), 0);
        Frames(45);
        EXPECT_LT(Distance(cat->GetPosition(), girl->GetPosition()), 3.2f);
    }

    std::optional<standin_check::LoadedArea> loaded;
    Girl* girl = nullptr;
    Cat* cat = nullptr;

private:
    template <class T>
    T* Place(T* character, const Vector3& position, eMode mode) {
        character->_SetCreateFldStgControls(map.get());
        character->m_MoveNaviController = area->m_CharaPostionMoveNavigator._CreateNaviController(&character->object());
        character->SetPostion(position, true, true);
        character->SetMoveCtrlMode(mode);
        map->m_CharaBaseControls.emplace_back(character);
        return character;
    }
};
