#pragma once

#include <optional>

#include "engine/picture/texture.h"

namespace FldStg::Common::Memo {

struct Pixel {
    int x = 0;
    int y = 0;
};

// What the player has drawn: a transparent texture, of which one area takes strokes. Pixels count from the lower left.
class MemoDrawing {
public:
    struct Brush {
        engine::Color color;  // transparent: it erases
        int radius = 0;       // what is just that far away stays untouched
    };

    MemoDrawing(Pixel size, Pixel area_min, Pixel area_max);  // the area ends before its max

    const engine::TexturePtr& texture() const { return m_drawTex; }

    void Draw(Pixel point, const Brush& brush);  // a line from the last point of the stroke
    void EndStroke() { m_befDraw.reset(); }
    void DrawReset();

private:
    void DrawLine(Pixel from, Pixel to, const Brush& brush);
    void DrawCircle(Pixel centre, const Brush& brush);

    engine::TexturePtr m_drawTex;
    Pixel m_drawSizeMin;
    Pixel m_drawSizeMax;
    std::optional<Pixel> m_befDraw;
};

// The design screen in pixels of the real one, and its lower left corner.
struct Letterbox {
    Pixel size;
    Pixel offset;

    static Letterbox OfScreen();
};

}  // namespace FldStg::Common::Memo
