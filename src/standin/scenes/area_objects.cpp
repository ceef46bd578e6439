#include "standin/scenes/area_objects.h"

#include <unordered_map>

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "standin/names.h"

namespace standin {

using Scene = kvatRsrc::RsrcScene::eID;

std::vector<std::int32_t> RowsOf(const kvatRsrc::Catalogue& catalogue, Scene scene) {
    std::vector<std::int32_t> rows;
    for (std::int32_t row = 0; row < std::ssize(catalogue.scenes); ++row) {
        if (catalogue.GetSceneID(row) == static_cast<std::int32_t>(scene)) {
            rows.push_back(row);
        }
    }
    return rows;
}

std::vector<PlannedObject> ListedObjects(Scene scene) {
    std::vector<PlannedObject> objects;
    std::unordered_map<std::string_view, int> by_path;
    const auto add = [&](std::string_view path, bool is_last) {
        const auto [known, is_new] = by_path.try_emplace(path, static_cast<int>(objects.size()));
        if (is_new) {
            const std::size_t slash = path.rfind('/');
            const bool is_root = slash == path.npos;
            PlannedObject object{.name = is_root ? path : path.substr(slash + 1),
                                 .parent = is_root ? -1 : by_path.at(path.substr(0, slash))};
            object.thing = is_last ? ThingOf(object.name) : Thing::Group;
            if (!is_root) {
                objects[object.parent].children.push_back(known->second);
                object.is_dummy = objects[object.parent].is_dummy || object.name == "dummy";
            }
            objects.push_back(std::move(object));
        }
        objects[known->second].is_listed |= is_last;
    };
    const auto add_all = [&](const kvatRsrc::Catalogue& catalogue, bool are_listed) {
        for (const std::int32_t row : RowsOf(catalogue, scene)) {
            const std::string_view path = catalogue.GetPath(row);
            for (std::size_t slash = path.find('/'); slash != path.npos; slash = path.find('/', slash + 1)) {
                add(path.substr(0, slash), false);
            }
            add(path, are_listed);
        }
    };
    add_all(kvatRsrc::RsrcHieTemplate::kClass, true);
    add_all(kvatRsrc::RsrcHieTimeline::kClass, false);
    return objects;
}

bool IsStart(std::string_view name) {
    return Has(name, "ApStart") || name.starts_with("prf_FieldObjectMapStartPoint");
}

bool IsCompany(std::string_view start) {
    return HasWord(start, "Cat") || HasWord(start, "Baby") || HasWord(start, "Partner");
}

std::string_view LetterOf(std::string_view name) {
    std::vector<std::string_view> words = WordsOf(name);
    std::erase(words, "Partner");
    const std::string_view last = words.back();
    return last.size() == 1 && last[0] >= 'A' && last[0] <= 'J' ? last : std::string_view();
}

}  // namespace standin
