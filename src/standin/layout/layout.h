#pragma once

#include <filesystem>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "standin/layout/field_writer.h"

// Hand-made layouts: text files that say what an asset holds. data/standin/README.md tells how to write one.

namespace standin {

// One line of a layout, with everything that is indented below it: an object, or a component of one ("+ Image").
struct LayoutNode {
    std::string name;
    bool is_component = false;
    int line = 0;
    std::vector<Setting> settings;
    std::vector<LayoutNode> parts;
};

// Words between a line's name and its settings ("hop crow cat   count = 2") are a setting of this name.
inline constexpr std::string_view kBareWords = "words-without-a-key";

struct Layout {
    std::string file;
    LayoutNode root;
};

// Reads all lines without indentation with what is below them. Throws with the number of the line: "12: ...".
std::vector<LayoutNode> ParseLayout(std::string_view text, int first_line = 1);

// The layouts of a folder. Files are read at the first question, and each layout is taken apart when it is needed.
class LayoutFolder {
public:
    explicit LayoutFolder(std::filesystem::path folder) : folder_(std::move(folder)) {}

    // By the name of the asset, with or without underscores. None when there is none, or when it has a mistake, which
    // is reported with file and line.
    const Layout* Find(std::string_view name);
    std::map<std::string, std::string> NeverAskedFor() const;  // their names, each with file and line
    std::vector<std::string> Names(std::string_view beginning);

private:
    struct Entry {
        std::string file;
        std::string_view text;
        int line;
        std::unique_ptr<Layout> layout = nullptr;
        bool is_bad = false;
    };

    void ReadFiles();

    std::filesystem::path folder_;
    bool is_read_ = false;
    std::vector<std::unique_ptr<std::string>> texts_;
    std::map<std::string, Entry, std::less<>> entries_;
};

// Throws for a setting that nobody has taken.
void RefuseUnused(const std::vector<Setting>& settings, const std::string& name);

// The settings of a line as a record; throws when one doesn't fit.
template <engine::Record T>
T ReadSettings(const LayoutNode& line) {
    std::vector<Setting> settings = line.settings;
    T values;
    FieldWriter writer(settings);
    values.Fields(writer);
    RefuseUnused(settings, line.name);
    return values;
}

// The layouts that all rules ask.
void UseLayouts(const std::filesystem::path& folder);
const Layout* FindLayout(std::string_view name);
std::map<std::string, std::string> LayoutsNeverAskedFor();
std::vector<std::string> LayoutNames(std::string_view beginning);  // as they are written

}  // namespace standin
