#include "tests/standin_check/data_checks.h"

#include <fmt/format.h>

#include <fstream>
#include <unordered_map>
#include <unordered_set>

#include "catalogue/address_index.h"
#include "catalogue/rsrc_hie_template.h"
#include "engine/base/log.h"
#include "engine/picture/svg.h"
#include "engine/scene/scene_object.h"
#include "standin/drawings/drawing.h"
#include "standin/drawings/drawing_files.h"
#include "standin/drawings/drawn_objects.h"
#include "standin/layout/layout.h"
#include "standin/names.h"

namespace standin_check {

using standin::Element;

namespace {

namespace fs = std::filesystem;

const fs::path kData = "data/standin";

// Who may ask for a name: the catalogue, a scene's list, or a file that has it as a word.
class Askers {
public:
    Askers() {
        for (const kvatRsrc::Catalogue* catalogue : kvatRsrc::kAllCatalogues) {
            for (const engine::EnumName& id : catalogue->ids.names) {
                listed_.emplace(id.name);
            }
        }
        for (const std::string_view path : kvatRsrc::RsrcHieTemplate::kClass.paths) {
            listed_.emplace(kvatRsrc::IdNameOf(path.substr(path.rfind('/') + 1)));
        }
        for (const fs::path& folder : {kData, fs::path("src")}) {
            for (const fs::directory_entry& file : fs::recursive_directory_iterator(folder)) {
                if (file.is_regular_file() && file.path().extension() != ".md") {
                    CountWords(file.path());
                }
            }
        }
    }

    bool AskFor(std::string_view name) const {
        const std::string id = kvatRsrc::IdNameOf(name);
        if (id.starts_with("kit") && mentions_.contains(id.substr(3))) {
            return true;  // a floor plan says "lamp" for "kit_lamp"
        }
        const auto mentions = mentions_.find(id);
        return listed_.contains(id) || (mentions != mentions_.end() && mentions->second > 1);  // one is its own
    }

private:
    void CountWords(const fs::path& path) {
        std::ifstream file(path);
        std::string word;
        for (char c = 0; file.get(c);) {
            if (std::isalnum(static_cast<unsigned char>(c)) != 0 || c == '_' || c == '-') {
                word += c;
            } else if (!word.empty()) {
                ++mentions_[kvatRsrc::IdNameOf(std::exchange(word, {}))];
            }
        }
    }

    std::unordered_set<std::string> listed_;
    std::unordered_map<std::string, int> mentions_;
};

// The shared drawings and the kit are a store to choose from.
bool IsInStore(std::string_view file) {
    return standin::Has(file, "standin/drawings/") || standin::Has(file, "standin/kit/");
}

void CheckIds(const Element& element, const Askers& askers) {
    for (const std::string_view id : element.Ids()) {
        standin::FindDrawing(id, standin::IsAssetName(id) ? nullptr : &element);  // reports a name that is taken twice
        if (standin::IsAssetName(id) && standin::WorldOf(id) <= standin::kHome &&
            standin::Has(*element.file, "/standin/worlds/")) {
            engine::ReportError(
                fmt::format("{}: {} is no world's own, and isn't looked for here", element.Where(), id));
        }
        const bool is_spare = element.IsInDefs() && !IsInStore(*element.file);
        if ((standin::IsAssetName(id) || is_spare) && !askers.AskFor(id)) {
            engine::ReportError(fmt::format("{}: nobody asks for a drawing {}", element.Where(), id));
        }
    }
}

void CheckEmoji(const Element& element) {
    try {
        for (const std::string_view emoji : standin::SplitAtBlanks(element.text)) {
            engine::picture::EmojiAddress(std::string(emoji));
        }
    } catch (const std::runtime_error& error) {
        engine::ReportError(element.Where() + ": " + error.what());
    }
}

void CheckDrawings(const Element& root, const Askers& askers) {
    DrawWhole(root);
    for (const Element* element : root.Tree()) {
        CheckIds(*element, askers);
        if (element->tag == "emoji") {
            CheckEmoji(*element);
        }
        if (element->Has("id") && !IsDefinition(*element)) {
            BuildDrawn(*engine::SceneObject::CreateTemplate("drawing"), *element);
        }
    }
}

}  // namespace

void CheckDataFiles() {
    const Askers askers;
    for (const Element* root : standin::DrawingFilesAt(kData)) {
        CheckDrawings(*root, askers);
    }
    for (const auto& [name, place] : standin::LayoutsNeverAskedFor()) {
        if (!IsInStore(place) && !askers.AskFor(name)) {
            engine::ReportError(fmt::format("{}: nobody asks for a layout {}", place, name));
        }
    }
}

}  // namespace standin_check
