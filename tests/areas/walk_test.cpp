#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_template.h"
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

namespace {

using engine::SceneObject;
using engine::Vector3;
namespace RsrcScene = kvatRsrc::RsrcScene;
namespace RsrcTemplate = kvatRsrc::RsrcTemplate;
namespace ResourceManager = kvatMiddle::ResourceManager;
using Girl = scr_CharaHmnBlackControl;
using Cat = Character::Cat::scr_CharaCatRedControl;

// The girl and her cat in an area of the game.
class AreaWalkTest : public CharacterTest, public testing::WithParamInterface<RsrcScene::eID> {
protected:
    AreaWalkTest() {
        DestroyNow(engine::world::FindActiveObject("box"));  // the scene brings its own ground
        DestroyNow(engine::world::FindActiveObject("surface"));
        RegisterGameComponents();
        engine::assets::SetSource(standin::MakeStandinSource());
        engine::log::SetEnabled(false);  // the clips aren't loaded
        ResourceManager::Initialize();
        for (const engine::EnumKey id :
             {engine::EnumKey(RsrcTemplate::eID::prf1010chrbht), engine::EnumKey(RsrcTemplate::eID::prf1011catred),
              engine::EnumKey(GetParam())}) {
            map->ReqAddLoadResource(id);
        }
        Start(ResourceManager::CollectResourceLoadStartAsync(Page::PageID::Stage));
        Step(8);
    }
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

// Ways on the ground are one thing, bodies between things another: nobody may get stuck.
TEST_P(AreaWalkTest, SheComesFromThingToThingAndTheCatComesAlong) {
    const SceneObject* start = nullptr;
    std::vector<const SceneObject*> goals;
    for (const SceneObject* root : ResourceManager::GetLoadedResource(GetParam())->Roots()) {
        for (const SceneObject* object : root->AllBelow()) {
            if (start == nullptr && object->name().find("ApStart_Girl") != std::string::npos) {
                start = object;
            }
            if (object->IsActiveInScene() && object->Get<FiledObjectApproachPoint>() != nullptr) {
                goals.push_back(object);
            }
        }
    }
    if (start == nullptr) {
        GTEST_SKIP() << "a map, or a room that is entered in its own way";
    }
    Girl* girl =
        Place(Girl::_Instantiate(Girl::eCostumeID::_01_Def), start->transform().Position(), eMode::UserFreeRun);
    map->m_ControlTargetCharaCtrl = girl;
    Cat* cat = Place(Cat::_Instantiate(), girl->GetPosition(), eMode::ControlCharaFollow);
    girl->object().SetLayer(Layer::kControlChara);
    cat->object().SetLayer(Layer::kPartner);

    const std::size_t step = std::max<std::size_t>(goals.size() / 4, 1);
    for (std::size_t i = 0; i < goals.size(); i += step) {
        SCOPED_TRACE(goals[i]->Parent()->name());
        girl->ReqMoveCtrlModeObjApproachPoint(goals[i]->transform().Position(), {}, nullptr);
        for (int frames = 0; girl->m_MoveCtrlMode() != eMode::UserFreeRun; ++frames) {
            ASSERT_LT(frames, 900);
            Frames(1);
        }
        EXPECT_EQ(Girl::PlacementsOfStuckCharacters(), 0);
        Frames(45);
        EXPECT_LT(Distance(cat->GetPosition(), girl->GetPosition()), 3.2f);
    }
}

std::vector<RsrcScene::eID> Areas() {
    std::vector<RsrcScene::eID> areas;
    for (const engine::EnumName& scene : engine::TypeOf<RsrcScene::eID>().names) {
        if (scene.name.starts_with("scn03")) {
            areas.push_back(static_cast<RsrcScene::eID>(scene.value));
        }
    }
    return areas;
}

INSTANTIATE_TEST_SUITE_P(All, AreaWalkTest, testing::ValuesIn(Areas()),
                         [](const auto& info) { return std::string(engine::NameOf(info.param)); });

}  // namespace
