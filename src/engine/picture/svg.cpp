/*
 * Paints SVG documents into RGBA pictures and turns single emoji into PNG data addresses that such
 * documents can embed. PaintSvg reserves the picture once, then lets several threads run PaintRows
 * on separate rows of it. Each thread parses the document for itself and converts its rows from
 * Cairo's pixel form when they are done. Emoji take another way, from the font through an SDL
 * surface and Cairo's PNG writer to base64, and the finished addresses are cached by their text.
 */
#include "engine/picture/svg.h"

#include <SDL2/SDL_ttf.h>
#include <librsvg/rsvg.h>
#include <sys/mman.h>

#include <algorithm>
#include <cstring>
#include <future>
#include <map>
#include <memory>
#include <span>
#include <stdexcept>
#include <vector>

#include "engine/base/run_static.h"

namespace engine::picture {

namespace {

constexpr const char* kEmojiFont = "/usr/share/fonts/truetype/noto/NotoColorEmoji.ttf";
constexpr int kEmojiSize = 109;  // the only one that the font has
constexpr std::size_t kHugePage = std::size_t{2} << 20;
// A large drawing is painted in strips at the same time, since a page stands still while it is painted.
constexpr int kStripPixels = 400'000;
constexpr int kMostStrips = 6;

// Makes a C library's release function part of the pointer's type, so that Held needs no stored
// deleter and lets go on every way out, exceptions included.
template <auto Free>
struct FreeWith {
    void operator()(auto* thing) const { Free(thing); }
};
template <class T, auto Free>
using Held = std::unique_ptr<T, FreeWith<Free>>;
using Canvas = Held<cairo_surface_t, cairo_surface_destroy>;

[[noreturn]] void Fail(GError* error) {
    // Takes over the error and frees it after the exception has copied the message. A null error
    // gets the general text.
    const Held<GError, g_error_free> held(error);
    throw std::runtime_error(error != nullptr ? error->message : "it can't be painted");
}

// For a large drawing, fresh memory takes longer than the painting. So it is painted right into its picture, and that
// asks the system for a few huge pages instead of thousands of small ones.
Image MakeImage(int width, int height) {
    Image image;
    image.width = width;
    image.height = height;
    const std::size_t size = static_cast<std::size_t>(width) * static_cast<std::size_t>(height) * 4;
    // Reserving doesn't write to the memory yet, so the advice below comes before the pages are
    // first touched. The later resize fits the reserved space and therefore doesn't move the
    // pixels.
    image.pixels.reserve(size);
    void* start = image.pixels.data();
    std::size_t space = size;
    // Moves start up to a 2 MiB boundary and shrinks space to match; null means that no whole huge
    // page fits. A picture of 1920 x 1080 has 8,294,400 bytes, which leaves two or three whole
    // pages, depending on where the memory begins.
    if (std::align(kHugePage, kHugePage, start, space) != nullptr) {
        madvise(start, space / kHugePage * kHugePage, MADV_HUGEPAGE);
    }
    // Fills with zeros, which is the transparent ground that Cairo paints on.
    image.pixels.resize(size);
    return image;
}

// Cairo keeps a pixel as one number, with its colours multiplied by its alpha.
void TakeOverFromCairo(std::span<std::uint8_t> pixels) {
    for (std::size_t i = 0; i < pixels.size(); i += 4) {
        std::uint8_t* pixel = &pixels[i];
        std::uint32_t painted = 0;
        // The whole number is read before its bytes are overwritten in place.
        std::memcpy(&painted, pixel, sizeof(painted));
        const std::uint32_t alpha = painted >> 24;
        // Shifts give red, green and blue in that order whatever the byte order of the machine.
        for (const int shift : {16, 8, 0}) {
            // Dividing by alpha undoes the multiplication: a part of 64 at alpha 128 becomes 64 *
            // 255 / 128 = 127. Alpha 0 must be left out, as it would divide by zero, and 255 needs
            // no change.
            const std::uint32_t part = (painted >> shift) & 0xff;
            *pixel++ = static_cast<std::uint8_t>(alpha == 0 || alpha == 255 ? part : part * 255 / alpha);
        }
        *pixel = static_cast<std::uint8_t>(alpha);
    }
}

// Paints the rows from first up to but not including end. Calls may run at the same time as long
// as their rows don't overlap, since each has its own handle, canvas and pen.
void PaintRows(std::string_view document, Image& image, int first, int end) {
    GError* error = nullptr;
    const Held<RsvgHandle, g_object_unref> svg(
        rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(document.data()), document.size(), &error));
    if (svg == nullptr) {
        Fail(error);
    }
    const int row_size = image.width * 4;
    const std::span<std::uint8_t> pixels(&image.pixels[static_cast<std::size_t>(row_size) * first],
                                         static_cast<std::size_t>(row_size) * (end - first));
    const Canvas canvas(
        cairo_image_surface_create_for_data(pixels.data(), CAIRO_FORMAT_ARGB32, image.width, end - first, row_size));
    const Held<cairo_t, cairo_destroy> pen(cairo_create(canvas.get()));
    // The drawing keeps the size of the whole picture and is moved up by first rows, so each strip
    // shows its part at the same scale and the seams meet.
    const RsvgRectangle all = {0.0, static_cast<double>(-first), static_cast<double>(image.width),
                               static_cast<double>(image.height)};
    if (rsvg_handle_render_document(svg.get(), pen.get(), &all, &error) == 0) {
        Fail(error);
    }
    // Cairo must have written everything and let go of the memory before the pixels are converted.
    cairo_surface_finish(canvas.get());
    TakeOverFromCairo(pixels);
}

std::string PngAddress(SDL_Surface& picture) {
    // Done in place, because Cairo reads the same bytes and expects colours multiplied by alpha.
    // The surface's colours are changed for good.
    SDL_PremultiplyAlpha(picture.w, picture.h, SDL_PIXELFORMAT_ARGB8888, picture.pixels, picture.pitch,
                         SDL_PIXELFORMAT_ARGB8888, picture.pixels, picture.pitch);
    const Canvas canvas(cairo_image_surface_create_for_data(static_cast<unsigned char*>(picture.pixels),
                                                            CAIRO_FORMAT_ARGB32, picture.w, picture.h, picture.pitch));
    std::vector<unsigned char> png;
    // Cairo hands over the PNG in pieces, and each is added to the end of the vector.
    const auto append = [](void* to, const unsigned char* bytes, unsigned count) {
        std::copy_n(bytes, count, std::back_inserter(*static_cast<std::vector<unsigned char>*>(to)));
        return CAIRO_STATUS_SUCCESS;
    };
    cairo_surface_write_to_png_stream(canvas.get(), append, &png);
    const Held<char, g_free> text(g_base64_encode(png.data(), png.size()));
    return std::string("data:image/png;base64,") + text.get();
}

class EmojiFont {
public:
    EmojiFont() {
        TTF_Init();
        font_.reset(TTF_OpenFont(kEmojiFont, kEmojiSize));
    }
    ~EmojiFont() {
        // Members would be destroyed after this body, which is too late: the font has to be closed
        // before TTF_Quit.
        font_ = nullptr;
        TTF_Quit();
    }

    const std::string& AddressOf(const std::string& emoji) {
        std::string& address = addresses_[emoji];
        // Empty means not painted yet. When Paint throws, the entry stays empty and the next call
        // tries again.
        if (address.empty()) {
            address = Paint(emoji);
        }
        return address;
    }

private:
    std::string Paint(const std::string& emoji) const {
        if (font_ == nullptr) {
            throw std::runtime_error("the emoji font is missing (package fonts-noto-color-emoji)");
        }
        // Looks at the first code point; broken UTF-8 yields a value that is no character.
        const bool is_known = TTF_GlyphIsProvided32(font_.get(), g_utf8_get_char_validated(emoji.c_str(), -1)) != 0;
        const Held<SDL_Surface, SDL_FreeSurface> picture(
            is_known ? TTF_RenderUTF8_Blended(font_.get(), emoji.c_str(), {255, 255, 255, 255}) : nullptr);
        // Several emoji side by side give a picture that is too wide. At a height of 128 the limit
        // is 192: one of 136 passes, two with 272 don't.
        if (picture == nullptr || picture->w > picture->h * 3 / 2) {
            throw std::runtime_error("'" + emoji + "' is not one emoji of the font");
        }
        return PngAddress(*picture);
    }

    Held<TTF_Font, TTF_CloseFont> font_;
    std::map<std::string, std::string> addresses_;
};

RunStatic<EmojiFont> s_emoji;

}  // namespace

Image PaintSvg(std::string_view document, int width, int height) {
    Image image = MakeImage(width, height);
    // A picture of 1000 x 1000 gives 1,000,000 / 400,000 = 2 strips, with rows 0 to 499 and 500 to
    // 999. Small ones stay on the calling thread.
    const int strips = std::clamp(width * height / kStripPixels, 1, kMostStrips);
    std::vector<std::future<void>> painted;
    for (int strip = 1; strip < strips; ++strip) {
        // One strip's end is computed just like the next one's start, so rounding leaves no gap
        // and no overlap.
        painted.push_back(std::async(std::launch::async, PaintRows, document, std::ref(image), height * strip / strips,
                                     height * (strip + 1) / strips));
    }
    // If this throws, the futures wait for their threads as they are destroyed, and that happens
    // before the image goes.
    PaintRows(document, image, 0, height / strips);
    // Waits for each strip and passes on the exception of one that failed.
    std::ranges::for_each(painted, &std::future<void>::get);
    return image;
}

std::string EmojiAddress(const std::string& emoji) {
    return s_emoji->AddressOf(emoji);
}

}  // namespace engine::picture
