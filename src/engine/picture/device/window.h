#pragma once

#include <string>

namespace engine {

class GraphicsDevice;

// The window that the game is played in, and the way from its events to the input.
namespace window {

// Resizable; F11 and Alt+Enter switch full screen. Answers false, with an error in the log, where there is no display.
bool Open(const std::string& title);
bool IsOpen();

// Hands keys, mouse, touches and game pads to the input, for the next frame. Answers false once the player has
// closed the window. While it is minimised the game is suspended, and this waits.
bool HandleEvents();

// What draws into the window; without one, what draws pictures that nobody sees. None where nothing can be drawn.
GraphicsDevice* Device();

}  // namespace window

}  // namespace engine
