#pragma once

#include <optional>
#include <vector>

#include "game/home/doll_house/button_object.h"
#include "game/home/doll_house/doll_shelves.h"
#include "game/system/objects/hierarchy_object_group.h"
#include "game/system/pages/page_define.h"

namespace Home::DollHouse {

// Where the player wants to go from the doll house.
struct PageRequst {
    Page::PageID nextPage;
    DollID dollID{};  // whose gallery
};

// The two houses with their dolls and buttons. While they are viewed a tap on a doll leads to its gallery; while they
// are edited the dolls are dragged from place to place, and over an arrow into the other house.
class DollHouseMain final : public engine::Tracked {
public:
    static void SetupResourceList();

    // Shows the house of the doll, or else the first.
    DollHouseMain(HierarchyObject::HierarchyObjectGroup& group, std::optional<DollID> shownDoll);

    void RegistInput();
    void RemoveInput();
    void DollHouseUpdate();
    const std::optional<PageRequst>& GetNextPageParameter() const { return request_; }
    void SaveData_Write() const;

private:
    enum class ePlayMode { None, View, Edit };
    enum class eScrorllDir { NONE = 0, LEFT = -1, RIGHT = 1 };  // as the house's index changes

    float CreateHouses(HierarchyObject::HierarchyObjectGroup& group);  // answers the depth of the furniture
    void CreateDolls(HierarchyObject::HierarchyObjectGroup& group, float depth);
    void CreateButtons(HierarchyObject::HierarchyObjectGroup& group);
    void PlaceDolls();
    std::array<Game::Common::ButtonControl*, 5> Buttons() {
        return {&btnHome, &btnEdit, &btnOK, &btnArrowL, &btnArrowR};
    }

    void SetCurrentHouse(int index);
    void ScrollTo(float house);
    void ChangePlayMode(ePlayMode mode);

    bool WatchArrows();
    void WatchExits();
    void WatchModeButtons();
    void Edit();
    void Drop(std::optional<PlaceInfo> place);
    void ViewUpdate();
    void Slide();
    void SendAnalytics() const;

    engine::Ref<engine::SceneObject> objInHouseRoot;  // carries houses and dolls
    std::vector<engine::Ref<engine::SceneObject>> edit_shadows_;
    std::vector<engine::Owned<DollObject>> dollInventory;
    DollShelves shelves_;
    engine::Ref<DollObject> dragingDoll;
    std::vector<DollID> moved_dolls_;

    ButtonObject btnHome;
    ButtonObject btnEdit;
    ButtonObject btnOK;
    ArrowButtonObject btnArrowL;
    ArrowButtonObject btnArrowR;

    ePlayMode PlayMode = ePlayMode::None;  // None once the player leaves
    std::optional<PageRequst> request_;
    int currentHouseIdx = 0;
    eScrorllDir scrollDir = eScrorllDir::NONE;
    float scrollRatio = 0.0f;
};

}  // namespace Home::DollHouse
