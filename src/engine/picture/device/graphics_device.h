#pragma once

#include <memory>

#include "engine/picture/draw_list.h"

struct SDL_Window;

namespace engine {

// Draws lists of triangles with OpenGL. It only follows: nothing in the game depends on it.
class GraphicsDevice {
public:
    // Throws std::runtime_error when the window can't be drawn into.
    explicit GraphicsDevice(SDL_Window* window);
    ~GraphicsDevice();

    // Draws go there from here on: into a target, or (none) into the screen's picture of this size.
    void Begin(RenderTexture* target, int width, int height);
    void Clear(const Color& color);
    void ClearDepth();  // and masks; the picture stays
    void Draw(DrawList& list, const Matrix& to_clip_space);

    Image Read();  // the picture drawn last
    void Show();   // puts the screen's picture into the window

    // Ends a picture: frees textures that are gone, and the longest unused when there are too many.
    void FreeUnused();

private:
    struct State;
    std::unique_ptr<State> state_;
};

}  // namespace engine
