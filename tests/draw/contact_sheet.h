#pragma once

#include <string>
#include <vector>

#include "engine/picture/texture.h"
#include "standin/drawings/element.h"

namespace draw {

// Drawings in rows, each with its name and size below it.
class ContactSheet {
public:
    void AddFile(const standin::Element& root);  // the whole with its touch areas, then all that has an id
    void AddLarge(const standin::Element& element);

    engine::Image Paint() const;

private:
    struct Cell {
        engine::Image picture;
        std::string label;
        engine::Vector2 size;  // of the drawing
        int x = 0;
        int y = 0;
    };

    void AddFilm(const standin::Element& film);  // a row of its moments
    void Add(Cell cell);
    void EndRow();

    std::vector<Cell> cells_;
    int x_ = 0;
    int y_ = 0;
    int row_height_ = 0;
};

}  // namespace draw
