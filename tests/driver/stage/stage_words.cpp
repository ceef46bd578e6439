#include "tests/driver/stage/stage_words.h"

#include <fmt/format.h>

#include "game/characters/scr_chara_base_control.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/fld_stg_map_control.h"
#include "game/hints/hint_data.h"
#include "game/hints/hint_manager.h"
#include "game/items/bar/item_selector.h"
#include "game/save/stages/fld_stg_data.h"
#include "game/zoom/zoom_window_control.h"
#include "tests/driver/driver.h"
#include "tests/driver/mischief/mischief.h"
#include "tests/driver/stage/player.h"
#include "tests/driver/things.h"

namespace driver {

using namespace engine;
using Item::ItemCatalog::eItemID;

namespace {

template <class Id>
Id ToId(const std::string& name) {
    if (const std::optional<Id> id = ValueOf<Id>(name)) {
        return *id;
    }
    throw Failure("Nothing is called " + name + ".");
}

const SceneObject& ToObject(const std::string& name) {
    if (const SceneObject* object = FindObject(name)) {
        return *object;
    }
    throw Failure("There is no " + name + ". " + WhatIsThere());
}

// --- Values

std::string StageName() {
    const FldStgMapControl* map = FldStgMapControl::MyInstance();
    return map != nullptr ? std::string(engine::NameOf(map->GetStageID())) : "none";
}

// As its scene's root ends: "hou" for "root_03_29_bg_hou".
std::string AreaName() {
    const FldStgMapControl* map = FldStgMapControl::MyInstance();
    if (map == nullptr || !map->m_NowActiveFloatingCtrl || !map->m_NowActiveFloatingCtrl->m_MapRootObject()) {
        return "none";
    }
    const std::string& root = map->m_NowActiveFloatingCtrl->m_MapRootObject()->name();
    const std::size_t middle = root.find("_bg_");
    return middle != std::string::npos ? root.substr(middle + 4) : root;
}

std::string CloseUpName() {
    const auto& window = Zoom::ZoomWindowControl::GetInstance();
    return window.IsClose() ? "none" : std::string(engine::NameOf(window.CurrentContent()->myID));
}

std::string ItemNames() {
    std::vector<std::string_view> names;
    if (Item::ItemInventoryManager::IsInitialized()) {
        for (const eItemID item : Item::ItemInventoryManager::GetInventoryList()) {
            names.push_back(engine::NameOf(item));
        }
    }
    return names.empty() ? "none" : fmt::format("{}", fmt::join(names, " "));
}

// What the hint book would show, for each piece that it has a page for: "A_2_0 C_1_0".
std::string HintNames() {
    namespace Hint = FldStg::Hint;
    std::vector<std::string_view> names;
    if (AreaName() != "none") {
        FldStgMapControl::MyInstance()->UpdateHintStep();
        for (const Hint::ePIECE piece : {Hint::ePIECE::A, Hint::ePIECE::B, Hint::ePIECE::C, Hint::ePIECE::D}) {
            const Hint::HintData* hint = Hint::HintManager::GetHintData(piece);
            if (hint != nullptr && Hint::HintManager::IsOpen(piece)) {
                const std::string_view name = engine::NameOf(hint->m_eHintID);
                names.push_back(name.substr(name.find("PIECE_") + 6));
            }
        }
    }
    return names.empty() ? "none" : fmt::format("{}", fmt::join(names, " "));
}

constexpr GameValue kValues[] = {
    {"stage", StageName},  {"area", AreaName},   {"control", [] { return NameOf(ControlNow()); }},
    {"zoom", CloseUpName}, {"items", ItemNames}, {"hints", HintNames},
};

// --- Words

void OpenStage(Driver& driver, const Arguments& arguments) {
    Expect(arguments, 1, "stage WORLD");
    if (StageName() != arguments[0]) {
        driver.Restart(ToId<eStageID>(arguments[0]));
        driver.Obey("agree");
    }
    driver.Obey("until page = \"Stage Update\" within 900");
}

void Wait(Driver& driver, const Arguments& arguments) {
    Expect(arguments, 0, "wait");
    Player(driver).Wait();
}

void Check(Driver& driver, const Arguments& arguments) {
    Player(driver).Wait();
    FindWord("expect")->obey(driver, arguments);
}

void Look(Driver& driver, const Arguments& arguments) {
    Player(driver).Wait();
    driver.Step(15);  // the camera and the menu come to rest
    FindWord("picture")->obey(driver, arguments);
}

void Walk(Driver& driver, const Arguments& arguments) {
    for (const std::string& place : arguments) {
        Player(driver).WaitFor(Control::Field);
        Player(driver).WalkTo(ToObject(place).transform().Position());
    }
}

void Warp(Driver& driver, const Arguments& arguments) {
    Player player(driver);
    for (const std::string& letter : arguments) {
        player.WaitFor(Control::Field);
        const std::string from = AreaName();
        const FldStgFloatingControl& area = *FldStgMapControl::MyInstance()->m_NowActiveFloatingCtrl;
        const auto point = static_cast<eAreaPointID>(letter[0] - 'A');
        if (!area.HasAreaPoint(point)) {
            throw Failure("The area has no point " + letter + ". " + WhatIsThere());
        }
        const Vector3 warp = FldStgCtrlWork::ObjectOf(area.AreaPoint(point).m_ApWarp).transform().Position();
        for (int tries = 0; tries < 3 && AreaName() == from; ++tries) {  // an event may stop her on the way
            player.WalkTo(warp);
            player.Wait();
        }
        if (AreaName() == from) {
            throw Barred("Warp " + letter + " doesn't take her. " + WhatIsThere());
        }
    }
}

void Touch(Driver& driver, const Arguments& arguments) {
    for (const std::string& thing : arguments) {
        Player(driver).WaitFor(Control::Field);
        Player(driver).Touch(ToObject(thing));
    }
}

void Cannot(Driver& driver, const Arguments& arguments) {
    const Word* word = arguments.empty() ? nullptr : FindWord(arguments[0]);
    if (word == nullptr) {
        throw Failure("It is written like this: cannot touch OBJECT, or walk, or warp");
    }
    try {
        word->obey(driver, {arguments.begin() + 1, arguments.end()});
    } catch (const Barred&) {
        return;
    }
    throw Failure("She can. " + WhatIsThere());
}

void Push(Driver& driver, const Arguments& arguments) {
    Arguments targets = arguments;
    const std::string times = TakeOption(targets, "times");
    const std::string pause = TakeOption(targets, "pause");
    for (const std::string& target : targets) {
        for (int i = times.empty() ? 1 : ToCount(times); i > 0; --i) {
            Player(driver).WaitFor(Control::CloseUp);
            driver.TapAt(ToPoint(target == "OK" ? "prf_10_00_que_btn_ok" : target));
            driver.Step(pause.empty() ? 0 : ToCount(pause));
        }
    }
}

void Select(Driver& driver, const Arguments& arguments) {
    Expect(arguments, 1, "select ITEM");
    Player(driver).Select(ToId<eItemID>(arguments[0]));
}

void Use(Driver& driver, const Arguments& arguments) {
    Expect(arguments, 3, "use ITEM on TARGET");
    Player(driver).Select(ToId<eItemID>(arguments[0]));
    (ControlNow() == Control::CloseUp ? Push : Touch)(driver, {arguments[2]});
}

void Offer(Driver& driver, const Arguments& arguments) {
    for (const std::string& item : arguments) {
        Player(driver).Select(ToId<eItemID>(item));
        Player(driver).TapRequest();
    }
}

void Close(Driver& driver, const Arguments& arguments) {
    Expect(arguments, 0, "close");
    Player(driver).TapOutside();
}

void Leave(Driver& driver, const Arguments& arguments) {
    Expect(arguments, 0, "come-back");
    Player(driver).Wait();
    const eStageID stage = ToId<eStageID>(StageName());
    const std::string hints = HintNames();
    const std::string items = ItemNames();
    Player(driver).GoHome();
    driver.Restart(stage);
    Player(driver).WaitFor(Control::Field);
    driver.Step(2);
    if (HintNames() != hints || ItemNames() != items) {
        throw Failure("She left with the hints " + hints + " and the items " + items + ", and now it is " +
                      HintNames() + " and " + ItemNames() +
                      ". Is a member missing in the Fields of the world's record?");
    }
}

void Mark(Driver& driver, const Arguments& arguments) {
    Expect(arguments, 1, "mark NAME");
    Player(driver).WaitFor(Control::Field);
    const Options& options = driver.options();
    if (options.monkey_seed) {
        Monkey(driver, {});
    }
    if (options.damage_seed) {
        Damage(driver, {});
    }
    if (options.returns_at_marks) {
        Leave(driver, {});
    }
}

void Grant(Driver& driver, const Arguments& arguments) {
    for (const std::string& item : arguments) {
        Player(driver).Wait();
        Item::ItemInventoryManager::RequestItemAdd(ToId<eItemID>(item));
    }
}

constexpr Word kWords[] = {
    {"stage", OpenStage}, {"wait", Wait}, {"check", Check},   {"look", Look},     {"walk", Walk},   {"warp", Warp},
    {"touch", Touch},     {"push", Push}, {"select", Select}, {"use", Use},       {"offer", Offer}, {"close", Close},
    {"come-back", Leave}, {"mark", Mark}, {"grant", Grant},   {"cannot", Cannot},
};

}  // namespace

std::span<const Word> StageWords() {
    return kWords;
}

std::span<const GameValue> StageValues() {
    return kValues;
}

void VisitStageRecord(FieldVisitor& visit) {
    if (const FldStgMapControl* map = FldStgMapControl::MyInstance()) {
        visit("record", map->m_SaveData());
    }
}

}  // namespace driver
