#include "standin/videos.h"

#include "standin/drawings/drawing_files.h"
#include "standin/drawings/film.h"

namespace standin {

engine::VideoClipPtr VideoNamed(std::string_view name) {
    const Element* film = FindDrawing(name);
    return VideoOfFilm(film != nullptr ? *film : *FindDrawing("stopgap_film"), name);
}

bool IsDrawn(const engine::VideoClip& video) {
    return FindDrawing(video.name) != nullptr;
}

}  // namespace standin
