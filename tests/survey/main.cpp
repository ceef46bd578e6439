// Draws areas, and tells what is wrong with them and what they still lack.
//
//     survey adu_hou out.png [right away]...   an area: whole, from above, and as the player sees it at its starts or
//     there survey adu out.png                       a world: its areas and its map survey kit out.png [thing]... the
//     things of the kit

#include <fmt/format.h>
#include <fmt/ranges.h>

#include <algorithm>

#include "catalogue/rsrc_scene.h"
#include "engine/base/log.h"
#include "engine/picture/picture.h"
#include "engine/run/run.h"
#include "engine/scene/scene.h"
#include "game/boot/components.h"
#include "standin/layout/layout_builder.h"
#include "standin/scenes/scenes.h"
#include "standin/standin.h"
#include "tests/standin_check/ground_checks.h"
#include "tests/survey/views.h"

namespace {

using engine::Image;
using engine::SceneObject;
using standin::Thing;
using SceneID = kvatRsrc::RsrcScene::eID;
using Words = std::vector<std::string>;

// Keeps one scene open and puts one thing or area into it at a time, since a picture shows
// whatever the scene holds. Use one of the Of... methods once per Survey: views_ is never emptied,
// so a second call would repeat the earlier pictures.
class Survey {
public:
    // run_ is a member, so the engine is already running when this body opens the scene.
    Survey() {
        RegisterGameComponents();
        standin::MakeStandinSource();
        scene_ = engine::world::OpenScene("survey");
    }

    Image OfKit(Words things) {
        // The range is worked out once, before the loop, so adding to things doesn't disturb it.
        // Without names all "kit_" layouts are taken, and "kit_door" becomes "door"; with names
        // the loop has nothing to do.
        for (const std::string& name : things.empty() ? standin::LayoutNames("kit_") : Words()) {
            things.push_back(name.substr(4));
        }
        for (const std::string& thing : things) {
            SceneObject* object = SceneObject::Create("thing");
            standin::BuildLayout(
                *object, {"the kit", standin::ParseLayout("thing\n + Kit picture = 🦉, is = " + thing).front()});
            Add(survey::WholeView(*object), thing, 70.0f);
            engine::DestroyNow(object);
        }
        // Both shapes give sheets of about the same width: 9 * (218 + 4) = 1998 pixels or 4 * (480
        // + 4) = 1936.
        return survey::Sheet(views_, things.size() > 16 ? 9 : 4, things.size() > 16 ? 218 : 480);
    }

    Image OfArea(SceneID scene, const Words& places) {
        Look(scene, [&](standin_check::LoadedArea& area) {
            Add(survey::ViewFromAbove(area), "from above");
            // Words are read in pairs, and an odd last one is ignored: "3 4 5" gives one view, at
            // "3 4".
            for (std::size_t i = 0; i + 1 < places.size(); i += 2) {
                const std::string place = places[i] + " " + places[i + 1];
                Add(survey::GameView(area.plan().InWorld(standin::NumbersOf(place))), place);
            }
            // Starts are used only when no places are given. The whole view and the one from above
            // are already there, so the limit of four leaves room for two starts.
            for (const auto& [name, place] : area.Starts()) {
                if (places.empty() && views_.size() < 4) {
                    Add(survey::GameView(place), area.Written(place));
                }
            }
        });
        return survey::Sheet(views_, views_.size() > 1 ? 2 : 1, 960);
    }

    Image OfWorld(const std::vector<SceneID>& scenes) {
        for (const SceneID scene : scenes) {
            // Adds nothing to the whole view, but Look still checks the ground and tells what
            // lacks.
            Look(scene, [](standin_check::LoadedArea&) {});
        }
        return survey::Sheet(views_, scenes.size() > 4 ? 3 : 2, scenes.size() > 4 ? 640 : 960);
    }

    // Errors that the engine reported count as well, even when the ground checks found nothing.
    bool HasFoundProblems() const { return has_found_problems_ || !engine::TakeReportedErrors().empty(); }

private:
    void Add(Image view, const std::string& caption, float caption_size = 24.0f) {
        survey::Caption(view, caption, caption_size);
        views_.push_back(std::move(view));
    }

    template <class MoreViews>
    void Look(SceneID id, MoreViews add_more_views) {
        const std::string name(engine::NameOf(id));
        // The area just adopted is taken to be the last root. That one root is destroyed at the
        // end, so that the next picture doesn't show two areas.
        scene_->Adopt(standin::MakeListedScene(id).roots);
        SceneObject* root = scene_->Roots().back();
        // A map gets a flat view alone: no plan is read, and neither the ground checks nor
        // add_more_views run.
        if (name.ends_with("map")) {
            Add(survey::FlatView(), name);
        } else {
            // Lives in this block only, so it is gone before its root is destroyed below.
            standin_check::LoadedArea area(*root, standin::PlanOf(id));
            Add(survey::WholeView(*root), name);
            add_more_views(area);
            TellWhatLacks(area.plan());
            for (const std::string& problem : CheckGround(area)) {
                fmt::print("{}: {}\n", name, problem);
                has_found_problems_ = true;
            }
        }
        engine::DestroyNow(root);
    }

    static bool IsWorthALine(const standin::PlannedObject& object) {
        const bool is_thing = object.thing == Thing::Act || object.thing == Thing::Person ||
                              object.thing == Thing::Cat || object.thing == Thing::Barrier ||
                              object.thing == Thing::Warp || object.thing == Thing::Point;
        return is_thing && object.is_listed && !object.is_dummy;
    }

    static void TellWhatLacks(const standin::AreaPlan& plan) {
        std::vector<std::string_view> names;
        for (const standin::PlannedObject& object : plan.objects) {
            if (IsWorthALine(object) && !object.is_placed) {
                // Cuts the first ten characters, so "prf_03_03_act_dou_dai_1" is told as
                // "act_dou_dai_1".
                names.push_back(object.name.substr(
                    object.name.starts_with("prf_03") || object.name.starts_with("prf_10") ? 10 : 0));
            }
        }
        if (!names.empty()) {
            fmt::print("{} has no line for: {}\n", plan.scene, fmt::join(names, " "));
        }
    }

    engine::Run run_;
    engine::Scene* scene_;
    std::vector<Image> views_;
    bool has_found_problems_ = false;
};

// "adu_hou" and "scn_03_29_adu_hou" name one, "adu" all of a world.
std::vector<SceneID> ScenesNamed(std::string name) {
    constexpr std::size_t kNumber = 7;  // "scn0329"
    // With the underscores gone, "scn_03_29_adu_hou" becomes "scn0329aduhou". That scene is found
    // by its full name, by "aduhou" from the seventh character on, or by "adu", the three
    // characters there.
    std::erase(name, '_');
    std::vector<SceneID> scenes;
    for (const engine::EnumName& scene : kvatRsrc::RsrcScene::kClass.ids.names) {
        if (scene.name.starts_with("scn03") &&
            (scene.name == name || scene.name.substr(kNumber) == name || scene.name.substr(kNumber, 3) == name)) {
            scenes.push_back(static_cast<SceneID>(scene.value));
        }
    }
    return scenes;
}

}  // namespace

// Returns 0 when the sheet is saved and nothing is wrong, 1 when there are problems or it can't be
// saved, and 2 for wrong words or an exception.
int main(int count, char** arguments) try {
    const Words words(arguments + 1, arguments + count);
    const std::vector<SceneID> scenes = ScenesNamed(words.empty() ? "" : words[0]);
    // The count is tested first, so words[0] is read only when it exists.
    if (words.size() < 2 || (scenes.empty() && words[0] != "kit")) {
        fmt::print("survey adu_hou|adu|kit out.png [right away]...\n");
        return 2;
    }
    const Words rest(words.begin() + 2, words.end());
    Survey survey;
    // The number of scenes found decides, not how the name was written: a world with a single
    // scene is drawn as an area. For several scenes the remaining words are ignored.
    const Image sheet = scenes.empty()       ? survey.OfKit(rest)
                        : scenes.size() == 1 ? survey.OfArea(scenes[0], rest)
                                             : survey.OfWorld(scenes);
    // Saving comes first, so the sheet is written even when problems make the result 1.
    return engine::picture::SavePicture(sheet, words[1]) && !survey.HasFoundProblems() ? 0 : 1;
} catch (const std::exception& error) {
    fmt::print("{}\n", error.what());
    return 2;
}
