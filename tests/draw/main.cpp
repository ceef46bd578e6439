// Paints drawings as the game reads them, and prints their mistakes.
//
//     draw FILE.svg out.png      the whole with its touch areas, and below it each element that has an id
//     draw NAME... out.png       drawings by their ids, files, or all files of a folder

#include <fmt/format.h>

#include <filesystem>

#include "engine/base/log.h"
#include "engine/picture/picture.h"
#include "engine/run/run.h"
#include "standin/drawings/drawing_files.h"
#include "standin/standin.h"
#include "tests/draw/contact_sheet.h"

int main(int count, char** arguments) {
    if (count < 3) {
        fmt::print(stderr, "Usage: draw FILE.svg|FOLDER|ID... OUT.png\n");
        return 2;
    }
    engine::Run run;
    const auto source = standin::MakeStandinSource();
    draw::ContactSheet sheet;
    for (const char* name : std::span(arguments + 1, arguments + count - 1)) {
        if (std::filesystem::exists(name)) {
            for (const standin::Element* root : standin::DrawingFilesAt(name)) {
                sheet.AddFile(*root);
            }
        } else if (const standin::Element* element = standin::FindDrawing(name)) {
            sheet.AddLarge(*element);
        } else {
            engine::ReportError(fmt::format("There is no file and no drawing {}", name));
        }
    }
    engine::picture::SavePicture(sheet.Paint(), arguments[count - 1]);
    return engine::TakeReportedErrors().empty() ? 0 : 1;
}
