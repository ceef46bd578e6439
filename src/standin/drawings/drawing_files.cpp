/*
 * Keeps the SVG files it has opened and a table from ids to the files that have them, and answers
 * a search with an element of a parsed file. Opening a file only reads its text and skims it for
 * ids; it is parsed when a search first looks into it or its root is asked for. A search tries the
 * asker's own file, then the common files, then the worlds' files if the id may be there, and
 * takes the nearest. Until UseDrawings has set a folder, no folder is gone through.
 */
#include "standin/drawings/drawing_files.h"

#include <fmt/format.h>

#include <algorithm>
#include <fstream>
#include <map>
#include <unordered_map>

#include "catalogue/catalogue.h"
#include "engine/base/log.h"
#include "engine/base/run_static.h"
#include "standin/names.h"

namespace standin {

namespace {

namespace fs = std::filesystem;

constexpr std::string_view kWorldsFolder = "worlds";
constexpr std::string_view kSharedFolder = "drawings";

std::vector<fs::path> SvgFilesBelow(const fs::path& folder, const fs::path& left_out = {}) {
    std::vector<fs::path> files;
    std::error_code error;
    for (fs::recursive_directory_iterator entry(folder, error), end; entry != end; entry.increment(error)) {
        // The iterator steps over this folder without going down into it. The default, an empty
        // path, equals no entry.
        if (entry->path() == left_out) {
            entry.disable_recursion_pending();
        } else if (entry->path().native().ends_with(".svg")) {
            files.push_back(entry->path());
        }
    }
    // A directory lists its entries in no fixed order; sorted, the files are opened in the same
    // order on each run.
    std::ranges::sort(files);
    return files;
}

// Keeps the slash: "a/b.svg" gives "a/". Without a slash npos + 1 wraps round to 0, so the result
// is empty.
std::string_view FolderOf(std::string_view path) {
    return path.substr(0, path.rfind('/') + 1);
}

class File {
public:
    explicit File(const fs::path& path) : path_(path.string()) {
        std::error_code error;
        const std::uintmax_t size = fs::file_size(path, error);
        // A file whose size can't be told gets an empty text, which is no XML and so is reported
        // at the first parse.
        text_.resize(error ? 0 : size);
        std::ifstream(path, std::ios::binary).read(text_.data(), static_cast<std::streamsize>(text_.size()));
    }

    const std::string& path() const { return path_; }

    // Without taking the file apart.
    std::vector<std::string_view> SkimIds() const {
        // The mark is found wherever it stands, even in a comment, so these ids are only
        // candidates. Find answers from the parsed elements.
        constexpr std::string_view kMark = "id=\"";
        const std::string_view text = text_;
        std::vector<std::string_view> ids;
        for (std::size_t at = text.find(kMark); at != text.npos; at = text.find(kMark, at)) {
            at += kMark.size();
            std::ranges::copy(SplitAtBlanks(text.substr(at, text.find('"', at) - at)), std::back_inserter(ids));
        }
        return ids;
    }

    const Element* Root() {
        // The flag is set before the parse, so a faulty file is reported once and later calls just
        // get null.
        if (!std::exchange(is_parsed_, true)) {
            try {
                root_ = ParseElements(text_, path_);
                ListIds();
            } catch (const DrawingError& error) {
                engine::ReportError(error.what());
            }
        }
        return root_.get();
    }

    const Element* Find(const std::string& id) {
        Root();
        const auto found = by_id_.find(id);
        return found != by_id_.end() ? found->second : nullptr;
    }

private:
    void ListIds() {
        for (const Element* element : root_->Tree()) {
            for (const std::string_view id : element->Ids()) {
                // emplace keeps the first element with an id; a later one is reported and can't be
                // found by that id.
                if (!by_id_.emplace(kvatRsrc::IdNameOf(id), element).second) {
                    engine::ReportError(fmt::format("{}: the file has the id {} twice", element->Where(), id));
                }
            }
        }
    }

    std::string path_;
    std::string text_;
    bool is_parsed_ = false;
    std::unique_ptr<Element> root_;
    std::unordered_map<std::string, const Element*> by_id_;
};

class Files {
public:
    const fs::path& folder() const { return folder_; }

    // Drops all files with their elements, so pointers from earlier searches must not be used
    // after it.
    void Use(const fs::path& folder) {
        *this = {};
        folder_ = folder;
        shared_ = Plain(folder / kSharedFolder).string() + "/";
        worlds_ = Plain(folder / kWorldsFolder).string() + "/";
    }

    const Element* Find(const std::string& id, const Element* asker) {
        const Element* own = asker != nullptr ? Open(*asker->file).Find(id) : nullptr;
        if (own != nullptr) {
            return own;
        }
        OpenCommonFiles();
        // A name of the catalogue tells its world by itself. Any other id leads to the worlds'
        // files only when no file opened so far has it.
        const bool may_be_a_worlds = IsAssetName(id) ? WorldOf(id) > kHome : !by_id_.contains(id);
        if (may_be_a_worlds) {
            OpenWorldsFiles();
        }
        const auto files = by_id_.find(id);
        return files != by_id_.end() ? Nearest(files->second, id, asker) : nullptr;
    }

    std::vector<const Element*> RootsAt(const fs::path& path) {
        OpenCommonFiles();
        OpenWorldsFiles();
        std::vector<const Element*> roots;
        // A path that can't be read still gets a File, whose failed parse is reported and leaves
        // it out of the roots.
        for (const fs::path& file : fs::is_directory(path) ? SvgFilesBelow(Plain(path)) : std::vector{Plain(path)}) {
            if (const Element* root = Open(file.string()).Root()) {
                roots.push_back(root);
            }
        }
        return roots;
    }

private:
    static fs::path Plain(const fs::path& path) { return fs::weakly_canonical(fs::absolute(path)); }

    File& Open(const std::string& path) {
        // A file is read and skimmed only when its path is new. Paths must come in the form that
        // Plain gives, or one file could be opened under two names.
        const auto [entry, is_new] = files_.try_emplace(path, path);
        if (is_new) {
            for (const std::string_view id : entry->second.SkimIds()) {
                by_id_[kvatRsrc::IdNameOf(id)].push_back(&entry->second);
            }
        }
        return entry->second;
    }

    void OpenAll(const std::vector<fs::path>& paths) {
        for (const fs::path& path : paths) {
            Open(path.string());
        }
    }

    void OpenCommonFiles() {
        if (!folder_.empty() && !std::exchange(has_common_, true)) {
            OpenAll(SvgFilesBelow(Plain(folder_), Plain(folder_) / kWorldsFolder));
        }
    }

    void OpenWorldsFiles() {
        if (!folder_.empty() && !std::exchange(has_worlds_, true)) {
            OpenAll(SvgFilesBelow(Plain(folder_) / kWorldsFolder));
        }
    }

    // The lower the nearer. A name of the catalogue means one drawing for everybody.
    int Distance(const File& file, const std::string& id, const Element* asker) const {
        const std::string_view own = asker != nullptr ? std::string_view(*asker->file) : "";
        if (IsAssetName(id) || FolderOf(file.path()) == FolderOf(own)) {
            return 0;
        }
        if (!file.path().starts_with(worlds_)) {
            return file.path().starts_with(shared_) ? 2 : 3;
        }
        // The world's own folder with its slash: below ".../worlds/", the file
        // ".../worlds/a/b/c.svg" gives ".../worlds/a/".
        const std::string world = file.path().substr(0, file.path().find('/', worlds_.size()) + 1);
        return own.starts_with(world) ? 1 : 4;
    }

    const Element* Nearest(std::vector<File*> files, const std::string& id, const Element* asker) const {
        const auto distance = [&](const File* file) { return Distance(*file, id, asker); };
        // The list is a copy, so sorting leaves the table as it is.
        std::ranges::sort(files, {}, distance);
        // A file stands in the list once for each time the skim met the id, so the same file twice
        // is no clash between files.
        if (files.size() > 1 && files[0] != files[1] && distance(files[0]) == distance(files[1])) {
            engine::ReportError(
                fmt::format("{} and {} both have a drawing {}", files[0]->path(), files[1]->path(), id));
        }
        return files.front()->Find(id);
    }

    fs::path folder_;
    std::string shared_;
    std::string worlds_;
    bool has_common_ = false;
    bool has_worlds_ = false;
    // A map keeps its entries in place when it grows. That matters, as by_id_ points to the files
    // and the elements point to their file's path.
    std::map<std::string, File> files_;
    std::unordered_map<std::string, std::vector<File*>> by_id_;
};

engine::RunStatic<Files> s_files;

}  // namespace

void UseDrawings(const fs::path& folder) {
    // Naming the same folder again keeps what is already opened and parsed.
    if (s_files->folder() != folder) {
        s_files->Use(folder);
    }
}

const Element* FindDrawing(std::string_view id, const Element* asker) {
    return s_files->Find(kvatRsrc::IdNameOf(id), asker);
}

std::vector<const Element*> DrawingFilesAt(const fs::path& path) {
    return s_files->RootsAt(path);
}

}  // namespace standin
