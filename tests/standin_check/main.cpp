// Makes every asset of the catalogue and prints what is wrong with it. Ends with an error when anything is.

#include <fmt/format.h>

#include <algorithm>
#include <cctype>
#include <map>
#include <set>
#include <string>
#include <vector>

#include "catalogue/address_index.h"
#include "catalogue/rsrc_animclip.h"
#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "catalogue/speech_bubbles.h"
#include "engine/animation/animation_clip.h"
#include "engine/assets/assets.h"
#include "engine/audio/audio_source.h"
#include "engine/audio/sound_clip.h"
#include "engine/base/log.h"
#include "engine/physics2d/collider2d.h"
#include "engine/run/run.h"
#include "engine/video/video_clip.h"
#include "game/boot/components.h"
#include "standin/layout/components.h"
#include "standin/names.h"
#include "standin/standin.h"
#include "tests/standin_check/data_checks.h"
#include "tests/standin_check/scene_checks.h"

namespace {

using engine::AssetKind;
using engine::AssetLocation;
using engine::SceneObject;
using kvatRsrc::Catalogue;

// Makes assets from one source, prints each problem as it is found and goes on, so a single run
// shows them all. It only borrows the source, which must outlive it.
class Checks {
public:
    explicit Checks(engine::AssetSource& source) : source_(source) {}

    void CheckFiles();
    void CheckSubAssets(const Catalogue& parts, AssetKind kind);
    void CheckBubbles();
    void CheckButtons(const char* page, const std::vector<kvatRsrc::RsrcTemplate::eID>& templates);

    int problems() const { return problems_; }

private:
    // All problems of this class have to pass through here, since main takes its exit code from
    // the count.
    void Report(std::string_view asset, const std::string& what) {
        ++problems_;
        fmt::print("{}: {}\n", asset, what);
    }

    void CheckAsset(std::string_view name, const AssetLocation& location);
    void CheckTemplate(std::string_view name, const SceneObject& root);
    void CheckClip(const engine::AnimationClip& clip);

    engine::AssetSource& source_;
    int problems_ = 0;
};

void Checks::CheckFiles() {
    for (const Catalogue* catalogue : kvatRsrc::kAllCatalogues) {
        const bool is_sub_asset = !catalogue->sub_assets.empty();
        for (const engine::EnumName& id : catalogue->ids.names) {
            const std::string_view address = catalogue->GetGuid(id.value);
            // An id without an address has nothing to make. Catalogues with sub-assets are left to
            // CheckSubAssets, because there several ids can share one file and only the whole file
            // can be compared.
            if (address.empty() || is_sub_asset) {
                continue;
            }
            const std::vector<AssetLocation> locations = source_.Locate(address);
            if (locations.empty()) {
                Report(id.name, "its address leads nowhere");
            }
            for (const AssetLocation& location : locations) {
                // A scene only has to be found here; CheckScenes loads the scenes. One address may
                // lead to several locations, and each is made and checked by itself.
                if (location.kind != AssetKind::Scene) {
                    CheckAsset(id.name, location);
                }
            }
        }
    }
}

// The type of what was made picks the check, not the kind in the location. An asset of a type that
// isn't named here passes once it could be made.
void Checks::CheckAsset(std::string_view name, const AssetLocation& location) {
    const engine::Object asset = source_.Make(location);
    if (asset == nullptr) {
        Report(name, "can't be made");
    } else if (const auto* root = dynamic_cast<const SceneObject*>(asset.get())) {
        CheckTemplate(name, *root);
    } else if (const auto* sound = dynamic_cast<const engine::SoundClip*>(asset.get())) {
        if (sound->name() != name || sound->length() <= 0.0f) {
            Report(name, "the sound has another name, or no length");
        }
    } else if (const auto* video = dynamic_cast<const engine::VideoClip*>(asset.get())) {
        if (video->name != name || video->length < 0.5f || video->frame_count <= 0) {
            Report(name, "the video has another name, or ends before it has faded in");
        }
    } else if (const auto* clips = dynamic_cast<const engine::AnimationClipList*>(asset.get())) {
        for (const engine::AnimationClipPtr& clip : clips->clips) {
            CheckClip(*clip);
        }
    }
}

// "candle_2" for its "flame", else the template.
const SceneObject* NearestNumbered(const SceneObject& object) {
    // Begins at the parent, so a digit at the end of the object's own name doesn't count. A flame
    // in a holder in "candle_2" climbs past the holder and stops at "candle_2". The object must
    // lie below the template's root, or there is no parent to begin with, and the names above it
    // mustn't be empty, because their last character is read.
    const SceneObject* above = object.Parent();
    while (above->Parent() != nullptr && std::isdigit(static_cast<unsigned char>(above->name().back())) == 0) {
        above = above->Parent();
    }
    return above;
}

void Checks::CheckTemplate(std::string_view name, const SceneObject& root) {
    // The object's name is turned into the spelling of ids before it is compared, as the two are
    // written differently.
    if (kvatRsrc::IdNameOf(root.name()) != name) {
        Report(name, "the template is called " + root.name());
    }
    for (const auto* source : root.GetAllInTree<engine::AudioSource>()) {
        const auto& ids = kvatRsrc::RsrcWav::kClass.ids;
        // A source without a clip is reported as well as one whose clip has a name that the
        // catalogue doesn't list.
        if (source->clip() == nullptr || !ids.ValueOf(source->clip()->name())) {
            Report(name, "what it plays is no sound of the catalogue");
        }
    }
    // Code finds children by name and takes the first. Those of a numbered part are looked up from there.
    std::set<std::pair<const SceneObject*, std::string>> names = {{&root, root.name()}};
    for (const SceneObject* object : root.AllBelow()) {
        // The pair of numbered part and name has to be new. A "prf_flame" in "candle_1" and
        // another in "candle_2" are two different pairs; two of them straight below the root are
        // the same pair, and the second is reported. The root's own pair is in the set from the
        // start, so an object below it can't repeat its name either.
        if (object->name().starts_with("prf_") && !names.emplace(NearestNumbered(*object), object->name()).second) {
            Report(name, "there are two objects called " + object->name());
        }
    }
}

void Checks::CheckClip(const engine::AnimationClip& clip) {
    if (clip.length < 0.1f) {
        Report(clip.name, "is too short to wait for");
    }
    const std::string id = kvatRsrc::IdNameOf(clip.name);
    // Only the last letters of the id decide, so each id that happens to end in "in" is held to
    // this as well. An "idl" anywhere in the id lets the clip loop all the same.
    const bool must_end = id.ends_with("in") || id.ends_with("end") || id.ends_with("open") || id.ends_with("close");
    const bool is_rest = standin::Has(id, "idl");
    if (must_end && !is_rest && clip.is_looping) {
        Report(clip.name, "loops, and somebody waits for its end");
    }
    for (const engine::ClipEvent& event : clip.events) {
        // An event exactly at 0 or at the clip's length is still reached: in a clip of 1.0 s an
        // event at 1.0 is fine, one at 1.01 is not.
        if (event.time < 0.0f || event.time > clip.length) {
            Report(clip.name, "never reaches its event " + event.text);
        }
    }
}

// Files that hold sprites or clips deliver all of them, under their names and in their order.
void Checks::CheckSubAssets(const Catalogue& parts, AssetKind kind) {
    // The ids are taken in rising order, so the names under each address stand in the order of the
    // catalogue. Each file is then made only once, however many ids it serves.
    std::map<std::string, std::vector<std::string>, std::less<>> listed;
    for (std::int32_t id = 0; id < static_cast<std::int32_t>(parts.sub_assets.size()); ++id) {
        listed[std::string(parts.GetGuid(id))].emplace_back(parts.GetSubAssetName(id));
    }
    for (const auto& [address, names] : listed) {
        std::vector<std::string> made;
        const engine::Object asset = source_.Make({kind, AssetKind::None, address});
        if (const auto* sprites = dynamic_cast<const engine::SpriteList*>(asset.get())) {
            std::ranges::transform(sprites->sprites, std::back_inserter(made), [](const auto& s) { return s->name(); });
        } else if (const auto* clips = dynamic_cast<const engine::AnimationClipList*>(asset.get())) {
            std::ranges::transform(clips->clips, std::back_inserter(made), [](const auto& c) { return c->name; });
        }
        // Compares number, names and order at once. A file that can't be made, or holds something
        // else, leaves the list of made names empty; that differs too, as each address was entered
        // together with at least one name.
        if (made != names) {
            Report(names.front(), "its file doesn't hold what is listed");
        }
    }
}

void Checks::CheckBubbles() {
    namespace Data = SpeechBubble::SpeechBubbleData;
    for (const auto& stage :
         {Data::ST1_speechBubbleDataList, Data::ST3_speechBubbleDataList, Data::ST4_speechBubbleDataList,
          Data::ST5_speechBubbleDataList, Data::ST6_speechBubbleDataList, Data::ST7_speechBubbleDataList,
          Data::ST8_speechBubbleDataList, Data::ST9_speechBubbleDataList, Data::ST10_speechBubbleDataList,
          Data::ST11_speechBubbleDataList}) {
        for (const SpeechBubble::Data& target : stage) {
            const std::string_view name = GetFileName(target.targetObjectID);
            // The name may stand anywhere in a path, so an object is also found when its name is
            // only a part of a longer one. One match among all scenes is enough; it isn't checked
            // that the match lies in the stage of the list.
            const auto shows = [name](std::string_view path) { return standin::Has(path, name); };
            if (std::ranges::none_of(kvatRsrc::RsrcHieTemplate::kClass.paths, shows)) {
                Report(name, "carries speech bubbles, and no scene has an object of this name");
            }
        }
    }
}

// What can be touched together on one page lies apart, and within the view.
void Checks::CheckButtons(const char* page, const std::vector<kvatRsrc::RsrcTemplate::eID>& templates) {
    // Holds the areas of the buttons before the current one, so each pair is compared once and
    // reported once, with the later button named first.
    std::vector<std::pair<std::string_view, engine::Rect>> areas;
    for (const kvatRsrc::RsrcTemplate::eID id : templates) {
        const engine::Object asset = source_.Make({AssetKind::SceneObject, AssetKind::None, std::string(GetGuid(id))});
        const auto* collider = dynamic_cast<const SceneObject&>(*asset).GetInTree<engine::Collider2D>();
        // Without a collider there is no area to compare, so the button is left out of the tests
        // that follow.
        if (collider == nullptr) {
            Report(engine::NameOf(id), "can't be touched");
            continue;
        }
        const engine::Bounds bounds = collider->WorldBounds();
        const engine::Rect area = {bounds.Min().x, bounds.Min().y, bounds.Size().x, bounds.Size().y};
        // The view has its centre at 0 and measures 10.24 by 5.76. A button that begins at x 4.5
        // and is 1.0 wide ends at 5.5 and is reported; one that ends exactly at 5.12 is not.
        if (area.x < -5.12f || area.Right() > 5.12f || area.y < -2.88f || area.Top() > 2.88f) {
            Report(engine::NameOf(id), "reaches beyond the view");
        }
        for (const auto& [other, taken] : areas) {
            if (area.Overlaps(taken)) {
                Report(page, fmt::format("{} lies over {}", engine::NameOf(id), other));
            }
        }
        areas.emplace_back(engine::NameOf(id), area);
    }
}

}  // namespace

int main() {
    using enum kvatRsrc::RsrcTemplate::eID;
    // Goes first because it has an engine run of its own, which is over when it returns; the run
    // for the other checks begins only after that.
    const int scene_problems = standin_check::CheckScenes();
    engine::Run run;
    RegisterGameComponents();
    const auto source = standin::MakeStandinSource();
    Checks checks(*source);
    checks.CheckFiles();
    checks.CheckSubAssets(kvatRsrc::RsrcSprite::kClass, AssetKind::Sprite);
    checks.CheckSubAssets(kvatRsrc::RsrcAnimclip::kClass, AssetKind::AnimationClip);
    checks.CheckBubbles();
    checks.CheckButtons("The title", {prf0101titstart, prf0101titicnnew, prf0101titicnother, prf0101mnuoption});
    checks.CheckButtons("A stage", {prf1001actbtnmap, prf1001actbtnmemo, prf1001actbtnreset, prf1001mnu0});

    standin_check::CheckDataFiles();
    // Stands after the checks that make assets and before the errors are taken, so that components
    // left out on the way are counted among the errors.
    for (const auto& [name, count] : standin::LeftOutComponents()) {
        engine::ReportError(fmt::format("No code has registered the component {}, which {} objects need", name, count));
    }
    const int problems = checks.problems() + scene_problems;
    // Errors that the engine reported while assets were made count as well, even if no check found
    // a problem.
    const std::size_t errors = engine::TakeReportedErrors().size();
    fmt::print("{} problems, {} reported errors\n", problems, errors);
    // Both counts must be 0 for a success: no problems and 1 reported error still end with 1.
    return problems + static_cast<int>(errors) == 0 ? 0 : 1;
}
