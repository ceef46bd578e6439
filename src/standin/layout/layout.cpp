#include "standin/layout/layout.h"

#include <fmt/format.h>

#include <algorithm>
#include <fstream>
#include <iterator>
#include <stdexcept>

#include "catalogue/catalogue.h"
#include "engine/base/log.h"
#include "engine/base/run_static.h"

namespace standin {

namespace {

// Takes one line apart: a name, then "key = value" with commas between.
class LineReader {
public:
    // Holds a view, so the line has to outlive the reader. Reading eats the text from the front,
    // so a reader serves for one Read.
    LineReader(std::string_view text, int line) : text_(text), line_(line) {}

    // From "+ Box big, size = 2" comes a component "Box" with the bare words "big" and the setting
    // "size" of "2". A comma at the very end is accepted.
    LayoutNode Read() {
        LayoutNode node;
        node.line = line_;
        if (text_.starts_with("+ ")) {
            node.is_component = true;
            text_.remove_prefix(2);
            SkipBlanks();
        }
        node.name = text_.starts_with('"') ? ReadQuoted() : std::string(TakeUntil(" \t"));
        SkipBlanks();
        // Kept as a setting under a name of its own, so that bare words nobody takes are refused
        // like any other unused setting.
        if (const std::string_view words = TakeBareWords(); !words.empty()) {
            node.settings.push_back({std::string(kBareWords), std::string(words), line_});
        }
        while (!text_.empty()) {
            node.settings.push_back(ReadSetting());
            SkipBlanks();
            if (!text_.empty() && !Take(',')) {
                Fail("there is a comma missing before '" + std::string(text_) + "'");
            }
            SkipBlanks();
        }
        return node;
    }

private:
    // The message begins with the line's number; LayoutFolder::Find puts the file in front of it.
    [[noreturn]] void Fail(const std::string& what) const {
        throw std::runtime_error(fmt::format("{}: {}", line_, what));
    }

    void SkipBlanks() {
        while (text_.starts_with(' ') || text_.starts_with('\t')) {
            text_.remove_prefix(1);
        }
    }
    bool Take(char c) {
        if (text_.starts_with(c)) {
            text_.remove_prefix(1);
            return true;
        }
        return false;
    }
    std::string_view TakeUntil(std::string_view ends) {
        const std::size_t end = std::min(text_.find_first_of(ends), text_.size());
        const std::string_view taken = text_.substr(0, end);
        text_.remove_prefix(end);
        return taken;
    }

    // Up to the first setting's key.
    std::string_view TakeBareWords() {
        std::size_t end = text_.size();
        if (const std::size_t equals = text_.find('='); equals != text_.npos) {
            const std::string_view before = text_.substr(0, equals);
            // Goes back from '=' over blanks and then over the key. For "size = 2" no separator
            // lies before the key, so npos + 1 gives 0 and there are no bare words.
            end = before.find_last_of(" \t,", before.find_last_not_of(" \t")) + 1;
        }
        const std::string_view words = text_.substr(0, end);
        text_.remove_prefix(end);
        return words.substr(0, words.find_last_not_of(" \t,") + 1);
    }

    std::string ReadQuoted() {
        std::string value;
        Take('"');
        while (!Take('"')) {
            if (text_.empty()) {
                Fail("a quotation mark is missing");
            }
            // A backslash before n stands for a line break; before another character it is dropped
            // and that character is taken as it is, so \" doesn't end the text.
            if (text_.starts_with("\\n")) {
                value += '\n';
                text_.remove_prefix(2);
            } else {
                Take('\\');
                value += text_.front();
                text_.remove_prefix(1);
            }
        }
        return value;
    }

    Setting ReadSetting() {
        const std::string_view key = TakeUntil(" \t=,");
        SkipBlanks();
        if (key.empty() || !Take('=')) {
            Fail("'" + std::string(key) + "' isn't followed by '='");
        }
        SkipBlanks();
        std::string value;
        if (text_.starts_with('"')) {
            value = ReadQuoted();
        } else if (text_.starts_with('[')) {
            // The brackets stay in the value, because FieldWriter knows a list by them. The first
            // ']' ends it, so lists can't be nested.
            value = std::string(TakeUntil("]")) + "]";
            if (!Take(']')) {
                Fail("a closing bracket is missing");
            }
        } else {
            // A bare value ends at the next comma; one that contains a comma needs quotation
            // marks.
            value = TakeUntil(",");
            value.erase(value.find_last_not_of(" \t") + 1);
        }
        return {std::string(key), std::move(value), line_};
    }

    std::string_view text_;
    int line_;
};

// Blank lines count as comments too, so whoever has passed this test may look at the line's first
// character.
bool IsComment(std::string_view line) {
    const std::size_t first = line.find_first_not_of(" \t");
    return first == std::string_view::npos || line[first] == '#';
}

struct Layouts {
    std::filesystem::path path;
    std::unique_ptr<LayoutFolder> folder;
};
engine::RunStatic<Layouts> s_layouts;

// Cuts the first line off the text, with its break. Blanks at the end and the '\r' of Windows line
// ends go, while those in front stay, as they are the indentation.
std::string_view NextLine(std::string_view& text) {
    const std::size_t end = std::min(text.find('\n'), text.size());
    std::string_view line = text.substr(0, end);
    text.remove_prefix(std::min(end + 1, text.size()));
    // For a line of nothing but blanks, npos + 1 is 0 and the whole line goes.
    line.remove_suffix(line.size() - std::min(line.size(), line.find_last_not_of(" \t\r") + 1));
    return line;
}

}  // namespace

std::vector<LayoutNode> ParseLayout(std::string_view text, int first_line) {
    LayoutNode all;
    struct Open {
        std::size_t indent;
        LayoutNode* node;
    };
    std::vector<Open> open;  // the lines that what follows may lie below
    for (int number = first_line; !text.empty(); ++number) {
        std::string line(NextLine(text));
        if (IsComment(line)) {
            continue;
        }
        const int begin = number;
        // Continued lines are joined before they are read. They count in number, but errors name
        // the line where it all began, and that line's indentation is the one that holds.
        while (line.ends_with(',') && !text.empty()) {  // goes on in the next line
            line += " ";
            line += NextLine(text);
            ++number;
        }
        const std::size_t indent = line.find_first_not_of(" \t");
        LayoutNode node = LineReader(std::string_view(line).substr(indent), begin).Read();
        // Closes lines that are indented as far or further, so the nearest line with less
        // indentation becomes the parent. With indents 0, 2, 4, 2 the last line closes 4 and 2 and
        // lies below 0. A tab counts as one character.
        while (!open.empty() && open.back().indent >= indent) {
            open.pop_back();
        }
        LayoutNode& parent = open.empty() ? all : *open.back().node;
        if (parent.is_component) {
            throw std::runtime_error(fmt::format("{}: nothing can lie below a component", begin));
        }
        parent.parts.push_back(std::move(node));
        // Growing parts can move the nodes in it, but the siblings were taken off the stack above,
        // so no open pointer leads into this vector.
        open.push_back({indent, &parent.parts.back()});
    }
    return std::move(all.parts);
}

void LayoutFolder::ReadFiles() {
    // Set before the reading, so that a folder that can't be read is reported once and not tried
    // again.
    is_read_ = true;
    std::vector<std::filesystem::path> files;
    std::error_code error;
    for (const auto& file : std::filesystem::recursive_directory_iterator(folder_, error)) {
        if (file.path().extension() == ".layout") {
            files.push_back(file.path());
        }
    }
    if (error) {
        engine::ReportError("The stand-in layouts can't be read: " + folder_.string() + ": " + error.message());
    }
    // Directories come in no fixed order. Sorted paths settle which of two layouts with the same
    // name is kept: the first.
    std::ranges::sort(files);
    for (const std::filesystem::path& path : files) {
        std::ifstream file(path, std::ios::binary);
        // Entries hold views into these texts. With each string on the heap by itself, its
        // characters stay in place when the vector grows.
        texts_.push_back(
            std::make_unique<std::string>(std::istreambuf_iterator<char>(file), std::istreambuf_iterator<char>()));
        // A layout begins at a line without indentation.
        std::string_view text = *texts_.back();
        Entry* last = nullptr;
        for (int line = 1; !text.empty(); ++line) {
            const char* begin = text.data();
            const std::string_view content = NextLine(text);
            const bool begins = !IsComment(content) && content.front() != ' ' && content.front() != '\t';
            if (begins) {
                // Find passes its name through the same function, so both sides agree on the key.
                const std::string name = kvatRsrc::IdNameOf(content.substr(0, content.find_first_of(" \t")));
                const auto [entry, is_new] = entries_.try_emplace(name, Entry{path.string(), {}, line});
                if (!is_new) {
                    engine::ReportError(fmt::format("{}:{}: there is a layout of this name in {}:{}", path.string(),
                                                    line, entry->second.file, entry->second.line));
                }
                // After a second layout of the same name, the lines that follow belong to nobody;
                // otherwise they would be added to the layout before.
                last = is_new ? &entry->second : nullptr;
                if (last != nullptr) {
                    last->text = {begin, 0};
                }
            }
            if (last != nullptr) {
                // Stretches the view to the end of the line just read. Comments and blank lines
                // stay inside, so that ParseLayout, counting from the entry's first line, gives
                // the right numbers.
                last->text = {last->text.data(), static_cast<std::size_t>(text.data() - last->text.data())};
            }
        }
    }
}

// The layout belongs to this folder, so the pointer is good for as long as the folder lives.
// UseLayouts with another path ends that.
const Layout* LayoutFolder::Find(std::string_view name) {
    if (!is_read_) {
        ReadFiles();
    }
    const auto found = entries_.find(kvatRsrc::IdNameOf(name));
    if (found == entries_.end() || found->second.is_bad) {
        return nullptr;
    }
    Entry& entry = found->second;
    if (entry.layout == nullptr) {
        try {
            std::vector<LayoutNode> nodes = ParseLayout(entry.text, entry.line);
            // An entry begins with an unindented line that is no comment, so a successful parse
            // gives at least one node.
            entry.layout = std::make_unique<Layout>(entry.file, std::move(nodes.front()));
        } catch (const std::exception& error) {
            // Remembered, so that a broken layout is reported once and later requests just get
            // null.
            entry.is_bad = true;
            engine::ReportError(entry.file + ":" + error.what());
            return nullptr;
        }
    }
    return entry.layout.get();
}

std::map<std::string, std::string> LayoutFolder::NeverAskedFor() const {
    std::map<std::string, std::string> places;
    for (const auto& [name, entry] : entries_) {
        // A broken layout was asked for too, or nobody would have parsed it. Names doesn't parse,
        // so listing a layout doesn't count as asking.
        if (entry.layout == nullptr && !entry.is_bad) {
            places[name] = fmt::format("{}:{}", entry.file, entry.line);
        }
    }
    return places;
}

std::vector<std::string> LayoutFolder::Names(std::string_view beginning) {
    if (!is_read_) {
        ReadFiles();
    }
    std::vector<std::string> names;
    for (const auto& [id, entry] : entries_) {
        // Compares and returns the name as the file writes it, not the key in the map.
        if (entry.text.starts_with(beginning)) {
            names.emplace_back(entry.text.substr(0, entry.text.find_first_of(" \t\r\n")));
        }
    }
    return names;
}

void RefuseUnused(const std::vector<Setting>& settings, const std::string& name) {
    for (const Setting& setting : settings) {
        // Bare words get a message of their own that shows the words, since their setting's name
        // never stood in the layout.
        if (!setting.is_used && setting.name == kBareWords) {
            throw std::runtime_error("'" + setting.value + "' isn't followed by '='");
        }
        if (!setting.is_used) {
            throw std::runtime_error("'" + name + "' has no '" + setting.name + "'");
        }
    }
}

void UseLayouts(const std::filesystem::path& folder) {
    // Naming the same folder again keeps what has been read and parsed.
    if (s_layouts->folder == nullptr || s_layouts->path != folder) {
        *s_layouts = {folder, std::make_unique<LayoutFolder>(folder)};
    }
}

std::map<std::string, std::string> LayoutsNeverAskedFor() {
    return s_layouts->folder->NeverAskedFor();
}

std::vector<std::string> LayoutNames(std::string_view beginning) {
    return s_layouts->folder != nullptr ? s_layouts->folder->Names(beginning) : std::vector<std::string>();
}

const Layout* FindLayout(std::string_view name) {
    return s_layouts->folder != nullptr ? s_layouts->folder->Find(name) : nullptr;
}

}  // namespace standin
