#pragma once

#include <string>

namespace engine {

class GraphicsDevice;
struct Image;

// The window that the game is played in, and the way from its events to the input.
namespace window {

// As many times as large as the game's screen as the display holds; resizable. F11 and Alt+Enter switch full screen.
// Throws std::runtime_error, in words for the player, where nothing can be shown.
void Open(const std::string& title);
bool IsOpen();
void SetIcon(const Image& icon);
void Hide();  // and silences the game: for its last steps, which nobody is to notice

// A box of the system's own, which also works without a window: for players who started the game by its icon and
// see no terminal. Waits until it is closed.
void ShowMessage(const std::string& title, const std::string& text);

// Hands keys, mouse, touches and game pads to the input, for the next frame. Answers false once the player has
// closed the window. While it is minimised the game is suspended, and this waits. Once the window has lost the
// keyboard, all that was held is let go.
bool HandleEvents();

// What draws into the window; without one, what draws pictures that nobody sees. None where nothing can be drawn.
GraphicsDevice* Device();

}  // namespace window

}  // namespace engine
