/*
 * Builds the objects of the memo screen from one table and changes how they look. The constructor
 * turns each row of kItems into an object, and where the row has a priority into an input
 * registration, both stored under the item; the destructor takes the registrations back. ShowSheet
 * and ShowFinder switch between the two screens by the visibility given in the rows. After
 * ShowSheet, ShowChoices settles what depends on MemoInfo, while ShowPresses and SlideTabs are
 * small updates in between.
 */
#include "game/field/memo/memo_desk.h"

#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "engine/physics2d/collider2d.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/layers.h"
#include "game/system/objects/hierarchy_object_group.h"
#include "middle/resource/resource_manager.h"

namespace FldStg::Common::Memo {

namespace {

using namespace engine;
using enum eCtrlItem;
using Game::Common::GameInputManager::ePRIORITY;
using kvatMiddle::ResourceManager::GetLoadedResource;
using Template = kvatRsrc::RsrcTemplate::eID;
using Picture = kvatRsrc::RsrcSprite::eID;
namespace Input = Game::Common::GameInputManager;

// Always means on both screens; the other two name the one screen on which the item is active.
enum class Shown { Always, OnSheet, InFinder };

// As a look it means that the item has no template, as a highlight that nothing lights up on a
// press.
constexpr Template kNone{-1};
constexpr Template kTabLight = Template::prf0300memicnseltab;
constexpr Template kRoundLight = Template::prf0300memicnselcir;

// A row of the table. Every item before END needs one, because Object dereferences what the
// constructor stored for it.
struct ObjData {
    eCtrlItem item;
    Template look;
    Vector3 place;
    Shown shown;
    // With NONE the constructor registers no input, so there is nothing to ask for touches.
    ePRIORITY priority = ePRIORITY::NONE;
    Template highlight = kNone;
};

// clang-format off
constexpr ObjData kItems[] = {
    {BASE,       Template::prf0300membase,       { 0.0f,    0.0f,   -0.1f}, Shown::Always,   ePRIORITY::MEMO_BASE},
    {PENTAB,     Template::prf0300memicntab,     {-4.72f,   1.355f, -0.2f}, Shown::OnSheet,  ePRIORITY::MEMO, kTabLight},
    {COLTAB,     Template::prf0300memicntab,     {-4.72f,   0.6f,   -0.2f}, Shown::OnSheet,  ePRIORITY::MEMO, kTabLight},
    {DELTAB,     Template::prf0300memicntab,     {-4.72f,  -0.155f, -0.2f}, Shown::OnSheet,  ePRIORITY::MEMO, kTabLight},
    {ALLDEL,     Template::prf0300memicndelall,  {-4.48f,  -0.91f,  -0.2f}, Shown::OnSheet,  ePRIORITY::MEMO, kRoundLight},
    {CAMERA,     Template::prf0300memicnshot,    {-4.48f,  -1.665f, -0.2f}, Shown::OnSheet,  ePRIORITY::MEMO, kRoundLight},
    {MEMO,       Template::prf0300memicnmemo,    {-4.48f,  -2.42f,  -0.2f}, Shown::OnSheet,  ePRIORITY::MEMO, kRoundLight},
    {SCREEN,     Template::prf0300memicnbiew,    {-4.48f,  -2.42f,  -0.2f}, Shown::OnSheet,  ePRIORITY::MEMO, kRoundLight},
    {CLOSE,      Template::prf0300memicncls,     { 4.474f,  1.193f, -0.2f}, Shown::OnSheet,  ePRIORITY::MEMO},
    {CANVAS_IN,  Template::prf0300memcolfrm,     { 0.19f,  -0.5f,   -0.2f}, Shown::OnSheet,  ePRIORITY::MEMO},
    {CANVAS_OUT, kNone,                          { 0.0f,    0.0f,   -0.2f}, Shown::OnSheet},
    {FILM_OFF,   Template::prf0300memSSfrmout,   { 0.19f,  -0.5f,   -0.2f}, Shown::OnSheet},
    {FILM_ON,    Template::prf0300memSSfrmout,   { 0.19f,  -0.5f,   -0.2f}, Shown::OnSheet},
    {SS_FREAM,   Template::prf0300memSSfrm,      { 0.0f,   -0.53f,  -0.2f}, Shown::InFinder},
    {SS_SHOT,    Template::prf0300memSSicnshot,  {-4.47f,  -2.24f,  -0.2f}, Shown::InFinder, ePRIORITY::MEMO, kRoundLight},
    {SS_BACK,    Template::prf0300memSSicnback,  { 4.47f,   1.19f,  -0.2f}, Shown::InFinder, ePRIORITY::MEMO, kRoundLight},
};
// clang-format on

struct Tab {
    eCtrlItem item;
    eDrawMode mode;  // in which it is pulled out
    Template choice;
    Template next_choice;
};
// The pen and colour tabs share a mode: both are out while drawing, and DELTAB alone is out while
// erasing.
constexpr Tab kTabs[] = {
    {PENTAB, eDrawMode::PEN, Template::prf0300memicnpensel, Template::prf0300memicnpennonsel},
    {COLTAB, eDrawMode::PEN, Template::prf0300memicncolsel, Template::prf0300memicncolnonsel},
    {DELTAB, eDrawMode::DEL, Template::prf0300memicndelsel, Template::prf0300memicndelnonsel},
};
constexpr float kTabXActive = -4.72f;
constexpr float kTabXNotActive = -5.0f;
// The way from -5.0 to -4.72 is 0.28 long, so a step is about 0.093 and a slide takes about three
// of them.
constexpr float kTabStep = (kTabXActive - kTabXNotActive) / 3.0f;

// Takes channels from 0 to 255 and makes an opaque colour: 51 becomes 0.2.
constexpr Color Rgb(float red, float green, float blue) {
    return {red / 255.0f, green / 255.0f, blue / 255.0f, 1.0f};
}
// In the order of ePenColor, whose value is the index in ColorOf, so the two must change together.
// The entry for BLACK is a brown.
constexpr Color kPenColors[] = {Rgb(151, 102, 72), Rgb(225, 73, 64), Rgb(37, 153, 245), Rgb(246, 227, 26),
                                Rgb(21, 176, 64)};
constexpr Color kSheetColor = Rgb(246, 227, 186);
constexpr Color kPaperColor = Rgb(246, 239, 223);

SpritePtr PenIcon(eWidth width) {
    return GetLoadedResource(width == eWidth::BOLD ? Picture::spr0300memicnpenbold : Picture::spr0300memicnpenthin);
}

SpritePtr EraserIcon(eWidth width) {
    return GetLoadedResource(width == eWidth::BOLD ? Picture::spr0300memicndelbold : Picture::spr0300memicndelthin);
}

void SetX(SceneObject& object, float x) {
    Vector3 place = object.transform().LocalPosition();
    place.x = x;
    object.transform().SetLocalPosition(place);
}

}  // namespace

Color ColorOf(ePenColor color) {
    return kPenColors[static_cast<int>(color)];
}

// Wraps round at the length of the table: GREEN is 4, and (4 + 1) % 5 is 0, which is BLACK again.
ePenColor Next(ePenColor color) {
    return static_cast<ePenColor>((static_cast<std::size_t>(color) + 1) % std::size(kPenColors));
}

eWidth Next(eWidth width) {
    return width == eWidth::BOLD ? eWidth::SHARP : eWidth::BOLD;
}

// Has to name every template that the constructor creates. One that several rows share, like that
// of the three tabs, is listed once for each row.
std::vector<EnumKey> MemoDesk::Resources() {
    // Named by hand because the loops below don't reach them: they collect the looks of the rows
    // and the icons of the tabs, but not the highlights.
    std::vector<EnumKey> ids = {Template::prf0300memicnchange, kTabLight, kRoundLight,
                                kvatRsrc::RsrcPng::eID::spr0300mem00};
    for (const ObjData& data : kItems) {
        if (data.look != kNone) {
            ids.emplace_back(data.look);
        }
    }
    for (const Tab& tab : kTabs) {
        ids.insert(ids.end(), {tab.choice, tab.next_choice});
    }
    return ids;
}

// Stores by the value of the item, so a lookup doesn't depend on the order of the rows.
MemoDesk::MemoDesk(HierarchyObject::HierarchyObjectGroup& group) {
    for (const ObjData& data : kItems) {
        Item& item = m_objData[static_cast<std::size_t>(data.item)];
        // CANVAS_OUT is the one row without a template; it gets an object that is made by name.
        item.object = data.look != kNone ? group.CreateSceneObject(data.look) : group.CreateSceneObject("DrawScreen");
        item.object->transform().SetLocalPosition(data.place);
        if (data.priority != ePRIORITY::NONE) {
            item.input = Input::RegistInputData2D(data.priority, item.object->Get<Collider2D>(), false);
        }
        // ShowChoices changes the two icons later, so their renderers are kept. The object made
        // before them is never changed, so no reference to it is stored.
        if (const Tab* tab = FindIn(kTabs, data.item, &Tab::item)) {
            group.CreateSceneObject(Template::prf0300memicnchange, item.object.get());
            item.choice = group.CreateSceneObject(tab->choice, item.object.get())->Get<SpriteRenderer>();
            item.next_choice = group.CreateSceneObject(tab->next_choice, item.object.get())->Get<SpriteRenderer>();
        }
        if (data.highlight != kNone) {
            item.highlight = group.CreateSceneObject(data.highlight, item.object.get());
        }
    }
    // FILM_OFF and FILM_ON come from the same template and lie at the same place. One panel gets
    // the paper's colour for good, the other is kept to show the snapshot, so changing between
    // them only means activating one object and deactivating the other.
    Object(FILM_OFF).GetBelow<SpriteRenderer>("pnl")->color = kPaperColor;
    m_filmRenderer = Object(FILM_ON).GetBelow<SpriteRenderer>("pnl");
    // Comes after the loop, so that the icons and highlights created there are already in the tree
    // and get the layer too.
    group.object().SetLayerInTree(Layer::k2D);
}

MemoDesk::~MemoDesk() {
    for (const Item& item : m_objData) {
        if (item.input) {
            Input::RemoveInputData(item.input.get());
        }
    }
}

bool MemoDesk::IsReleased(eCtrlItem item) const {
    return Input::IsRelease(Of(item).input.get());
}

// With several presses at once only the first counts; without a press the result is empty.
std::optional<Vector2> MemoDesk::PressPosition(eCtrlItem item) const {
    const std::vector<Vector2> positions = Input::GetPressPosition(Of(item).input.get());
    return positions.empty() ? std::nullopt : std::optional(positions.front());
}

// Also activates items that exclude each other, such as MEMO and SCREEN, which share a place.
// ShowChoices has to follow to leave the right ones.
void MemoDesk::ShowSheet() {
    for (const ObjData& data : kItems) {
        Object(data.item).SetActive(data.shown != Shown::InFinder);
    }
    Object(BASE).Get<SpriteRenderer>()->color = kSheetColor;
}

void MemoDesk::ShowFinder() {
    for (const ObjData& data : kItems) {
        Object(data.item).SetActive(data.shown != Shown::OnSheet);
    }
    // BASE belongs to both screens and stays active here; only its colour becomes transparent.
    // ShowSheet gives the colour back.
    Object(BASE).Get<SpriteRenderer>()->color = {0.0f, 0.0f, 0.0f, 0.0f};
}

// Leaves all other items as they are, so the finder can be hidden for the moment of a picture and
// shown again afterwards.
void MemoDesk::ShowFinderParts(bool shown) {
    for (const eCtrlItem item : {SS_FREAM, SS_SHOT, SS_BACK}) {
        Object(item).SetActive(shown);
    }
}

void MemoDesk::ShowChoices(const MemoInfo& info) {
    PlaceTabs(info.m_eDrawMode);
    Of(PENTAB).choice->sprite = PenIcon(info.m_ePenType);
    Of(PENTAB).next_choice->sprite = PenIcon(Next(info.m_ePenType));
    Of(COLTAB).choice->color = ColorOf(info.m_ePenColor);
    Of(COLTAB).next_choice->color = ColorOf(Next(info.m_ePenColor));
    Of(DELTAB).choice->sprite = EraserIcon(info.m_eDelType);
    Of(DELTAB).next_choice->sprite = EraserIcon(Next(info.m_eDelType));

    // With NONE neither button is active, as there is no snapshot to change to. The paper is shown
    // for NONE and OFF alike.
    Object(MEMO).SetActive(info.m_eFilmMode == eFilmMode::ON);
    Object(SCREEN).SetActive(info.m_eFilmMode == eFilmMode::OFF);
    Object(FILM_ON).SetActive(info.m_eFilmMode == eFilmMode::ON);
    Object(FILM_OFF).SetActive(info.m_eFilmMode != eFilmMode::ON);
}

void MemoDesk::ShowPresses() {
    // In the table, each row with a highlight also has a priority, so there is an input to ask
    // here.
    for (const Item& item : m_objData) {
        if (item.highlight) {
            item.highlight->SetActive(Input::IsPress(item.input.get()));
        }
    }
    // The close button has no highlight object; its own sprite is swapped instead.
    Object(CLOSE).Get<SpriteRenderer>()->sprite = GetLoadedResource(
        Input::IsPress(Of(CLOSE).input.get()) ? Picture::spr1000pupbbtnclson : Picture::spr1000pupbbtnclsoff);
}

// Pulls the tabs of the mode to the right and pushes the others to the left. Nothing holds them at
// the ends, so the caller must stop once this returns true. Only the tabs being pulled out decide
// that.
bool MemoDesk::SlideTabs(eDrawMode mode) {
    bool has_arrived = false;
    for (const Tab& tab : kTabs) {
        const float x = Object(tab.item).transform().LocalPosition().x + (tab.mode == mode ? kTabStep : -kTabStep);
        SetX(Object(tab.item), x);
        has_arrived = has_arrived || (tab.mode == mode && x >= kTabXActive);
    }
    return has_arrived;
}

// Sets the exact ends, which also removes what rounding the added steps of SlideTabs left behind.
void MemoDesk::PlaceTabs(eDrawMode mode) {
    for (const Tab& tab : kTabs) {
        SetX(Object(tab.item), tab.mode == mode ? kTabXActive : kTabXNotActive);
    }
}

}  // namespace FldStg::Common::Memo
