/*
 * Writes, reads, cuts and resizes pictures held as four bytes per pixel, red, green, blue and
 * alpha, with the top row first. SavePicture and LoadPicture go through SDL surfaces, which a
 * unique_ptr frees on every way out. Cut and Resize leave their source alone and return a new
 * Image; negative sizes count as 0.
 */
#include <SDL_image.h>

#include <algorithm>
#include <memory>

#include "engine/base/log.h"
#include "engine/picture/picture.h"

namespace engine::picture {

namespace {

using Surface = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;

}  // namespace

bool SavePicture(const Image& image, const std::string& path) {
    // The surface borrows the pixels instead of copying them, so the image must outlive it. SDL
    // asks for a pointer to changeable data, though saving just reads.
    const Surface surface(
        SDL_CreateRGBSurfaceWithFormatFrom(const_cast<std::uint8_t*>(image.pixels.data()), image.width, image.height,
                                           32, image.width * 4, SDL_PIXELFORMAT_RGBA32),
        &SDL_FreeSurface);
    if (surface == nullptr || IMG_SavePNG(surface.get(), path.c_str()) != 0) {
        ReportError("The picture " + path + " can't be written: " + SDL_GetError());
        return false;
    }
    return true;
}

Image LoadPicture(const std::string& path) {
    const Surface file(IMG_Load(path.c_str()), &SDL_FreeSurface);
    const Surface surface(file ? SDL_ConvertSurfaceFormat(file.get(), SDL_PIXELFORMAT_RGBA32, 0) : nullptr,
                          &SDL_FreeSurface);
    // An unreadable file and a failed conversion both end here, with a default Image and no
    // report.
    if (surface == nullptr) {
        return {};
    }
    Image image(surface->w, surface->h);
    // Rows of a surface may be padded, so pitch can exceed width * 4 and each row is copied by
    // itself.
    for (int row = 0; row < image.height; ++row) {
        const auto* from = static_cast<const std::uint8_t*>(surface->pixels) + row * surface->pitch;
        std::copy_n(from, image.width * 4, image.pixels.begin() + row * image.width * 4);
    }
    return image;
}

Image Cut(const Image& image, int x, int y, int width, int height) {
    Image part(std::max(width, 0), std::max(height, 0));
    // The columns of the part that lie over the image: x = -5 skips the first five, and a part 5
    // wide at x = 7 in an image 10 wide stops at 3.
    const int from = std::max(0, -x);
    const int until = std::min(part.width, image.width - x);
    for (int row = 0; row < part.height && from < until; ++row) {
        // y counts from the bottom: an image 100 high, y = 10 and a part 20 high give the source
        // rows 70 to 89.
        const int source_row = image.height - y - part.height + row;  // rows begin at the top
        if (source_row >= 0 && source_row < image.height) {
            std::copy_n(image.pixels.begin() + (source_row * image.width + x + from) * 4, (until - from) * 4,
                        part.pixels.begin() + (row * part.width + from) * 4);
        }
    }
    return part;
}

Image Resize(const Image& image, int width, int height) {
    Image result(std::max(width, 0), std::max(height, 0));
    if (image.width == 0 || image.height == 0) {
        return result;
    }
    // Between the four pixels nearest to each new one.
    struct Place {
        int low;
        int high;
        float part;  // of the higher one
    };
    // Maps centres of pixels: from 2 wide to 4, pixel 0 lies at 0.5 * 2 / 4 - 0.5 = -0.25. Its low
    // of -1 is clamped to 0 and high is 0 too, so the border pixel stays unmixed.
    const auto place = [](int at, int new_size, int old_size) {
        const float old =
            (static_cast<float>(at) + 0.5f) * static_cast<float>(old_size) / static_cast<float>(new_size) - 0.5f;
        const int low = FloorToInt(old);
        return Place{std::max(low, 0), std::min(low + 1, old_size - 1), old - static_cast<float>(low)};
    };
    const auto value = [&image](int x, int y, int part) {
        return static_cast<float>(image.pixels[static_cast<std::size_t>((y * image.width + x) * 4 + part)]);
    };
    for (int y = 0; y < result.height; ++y) {
        const Place row = place(y, result.height, image.height);
        for (int x = 0; x < result.width; ++x) {
            const Place column = place(x, result.width, image.width);
            for (int part = 0; part < 4; ++part) {
                const float top =
                    Lerp(value(column.low, row.low, part), value(column.high, row.low, part), column.part);
                const float bottom =
                    Lerp(value(column.low, row.high, part), value(column.high, row.high, part), column.part);
                result.pixels[static_cast<std::size_t>((y * result.width + x) * 4 + part)] =
                    static_cast<std::uint8_t>(Lerp(top, bottom, row.part) + 0.5f);
            }
        }
    }
    return result;
}

}  // namespace engine::picture
