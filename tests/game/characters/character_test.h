#pragma once

#include "engine/scene/scene.h"
#include "game/characters/scr_chara_base_control.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/fld_stg_map_control.h"
#include "tests/support/run_test.h"

// An area with a floor, its characters, and the order of a stage's frame.
class CharacterTest : public engine::RunTest {
protected:
    using SceneObject = engine::SceneObject;
    using Vector3 = engine::Vector3;
    using eMode = scr_CharaBaseControl::eMoveCtrlMode;
    using eTarget = scr_CharaBaseControl::eTouchTargetStatus;

    CharacterTest() {
        SceneObject::Create("surface")->Add<engine::NavSurface>();
        AddBox({0, -0.5f, 0}, {20, 1, 20});
        map->m_NowActiveFloatingCtrl = area.get();
        area->_StartUpFadeInEnd();
    }

    static SceneObject* AddBox(const Vector3& centre, const Vector3& size) {
        SceneObject* object = SceneObject::Create("box");
        object->transform().SetPosition(centre);
        object->Add<engine::BoxCollider>()->SetSize(size);
        return object;
    }
    template <class T>
    T* AddCharacter(const Vector3& position, eMode mode) {
        SceneObject* object = SceneObject::Create("character");
        object->transform().SetPosition(position);
        scr_CharaBaseControl::_TemplateInitSetting(object, 1.7f, 0.3f);
        T* character = object->Add<T>();
        character->_SetCreateFldStgControls(map.get());
        character->m_MoveNaviController = area->m_CharaPostionMoveNavigator._CreateNaviController(object);
        character->SetMoveCtrlMode(mode);
        map->m_CharaBaseControls.emplace_back(character);
        return character;
    }
    void Frames(int count) {
        for (int i = 0; i < count; ++i) {
            Step();
            area->ApproachingSensorBuoyFreamTopReset();
            area->m_CharaPostionMoveNavigator.Update();
            area->ApproachingSensorBuoyUpdate();
            UpdateTouches();
            for (const auto& character : map->m_CharaBaseControls) {
                character->_GameUpdate();
            }
            for (const auto& character : map->m_CharaBaseControls) {
                character->_AfterGameUpdate();
            }
        }
    }
    virtual void UpdateTouches() {}  // where the area looks at them
    static void Send(scr_CharaBaseControl* character, const Vector3& point) {
        character->_SetTouchMoveTargetRes({eTarget::Floor, point});
        character->m_MoveNaviController->_ReqActive();
    }

    engine::Owned<FldStgMapControl> map =
        engine::Make<FldStgMapControl>(std::span<const FloatingLIST_I>(), FldStg::Map::FldStgMapStartUpPrm());
    engine::Owned<FldStgFloatingControl> area = engine::Make<FldStgFloatingControl>(map.get(), FloatingLIST_I());
};
