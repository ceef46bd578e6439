#pragma once

#include <string>
#include <vector>

#include "engine/picture/texture.h"

// What the screen shows. The scene's cameras and the canvases decide it; nothing is drawn unless there is a window
// or somebody asks for a picture.

namespace engine {

class Camera;

namespace picture {

// In pixels, as the device data say; may change while the game runs.
int ScreenWidth();
int ScreenHeight();

const std::vector<Camera*>& EnabledCameras();  // in the order in which they were switched on

// Draws everything as it is now and reads it back. Works without a window too; an empty picture, and an error in the
// log, where nothing can be drawn at all.
Image TakePicture();
bool SavePicture(const Image& image, const std::string& path);  // as PNG
Image LoadPicture(const std::string& path);                     // empty when it can't be read

// A part of a picture (origin lower left; transparent outside), and a picture in another size.
Image Cut(const Image& image, int x, int y, int width, int height);
Image Resize(const Image& image, int width, int height);

void DrawFrame();  // called by the frame: draws when there is a window

}  // namespace picture

}  // namespace engine
