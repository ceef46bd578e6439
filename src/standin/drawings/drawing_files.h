#pragma once

#include <filesystem>
#include <string_view>
#include <vector>

#include "standin/drawings/element.h"

// The SVG files of the stand-ins, and who is found under which id. A file is taken apart when one of its ids is asked
// for; the worlds' files aren't even opened before a name may be theirs.

namespace standin {

void UseDrawings(const std::filesystem::path& folder);

// By its id, with or without underscores; the one nearest to the asker where several files have it. None when no file
// has it, or when its file can't be read, which is reported.
const Element* FindDrawing(std::string_view id, const Element* asker = nullptr);

// The root elements of a file, or of all files below a folder.
std::vector<const Element*> DrawingFilesAt(const std::filesystem::path& path);

}  // namespace standin
