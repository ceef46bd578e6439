/*
 * Breaks texts into lines and paints them into textures with SDL_ttf. BreakLines measures
 * characters with a large font whose advances are cached and scaled, and FitLines repeats this at
 * smaller sizes until the block fits its area. TextPicture::Update then paints the finished lines
 * with a second font, opened at the real pixel size. Both fonts come from one shared Fonts object,
 * which keeps a pair for each face and picks the face by the selected locale.
 */
#include "engine/ui/font.h"

#include <SDL2/SDL_ttf.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <memory>
#include <stdexcept>
#include <unordered_map>

#include "engine/base/log.h"
#include "engine/base/run_static.h"
#include "engine/device/texts.h"
#include "engine/ui/line_breaks.h"

namespace engine::ui {

namespace {

constexpr const char* kFontFile = "/usr/share/fonts/opentype/noto/NotoSansCJK-Regular.ttc";
// In sizes. The font leaves more room than the nine languages need.
constexpr float kLineHeight = 1.25f;
constexpr float kBaseline = 0.98f;  // from the top of the line
constexpr int kMeasureSize = 1000;  // glyphs are measured this large, so that whole numbers are exact enough

// The shapes of shared characters, by their places in the font file.
enum Face { kJapanese, kKorean, kSimplified, kTraditional, kFaceCount };

// Every locale without a face of its own, Latin ones included, gets the Japanese shapes.
Face SelectedFace() {
    const std::string& locale = texts::SelectedLocale();
    return locale == "ko"        ? kKorean
           : locale == "zh-Hans" ? kSimplified
           : locale == "zh-Hant" ? kTraditional
                                 : kJapanese;
}

struct CloseFont {
    void operator()(TTF_Font* font) const { TTF_CloseFont(font); }
};
using FontPtr = std::unique_ptr<TTF_Font, CloseFont>;

// Opens fonts on first use. The measuring fonts stay at one size; a painting font is resized
// whenever another size is asked for, so a pointer from ForPainting has the wanted size only until
// the next call for that face.
class Fonts {
public:
    Fonts() { TTF_Init(); }
    ~Fonts() {
        // The fonts must be closed while SDL_ttf still runs. Left to the members' own destructors,
        // they would be closed after TTF_Quit.
        measuring_ = {};
        painting_ = {};
        TTF_Quit();
    }

    float AdvanceOf(char32_t character) {  // of a font of size 1
        const Face face = SelectedFace();
        // The entry starts as an estimate, half a size for characters below U+1100 and a full one
        // from there on. It stays if the font is missing or can't measure the character, so texts
        // can still be laid out.
        const auto [entry, is_new] = advances_[face].try_emplace(character, character < 0x1100 ? 0.5f : 1.0f);
        if (is_new) {
            TTF_Font* font = Open(measuring_[face], face, kMeasureSize);
            int advance = 0;
            if (font != nullptr &&
                TTF_GlyphMetrics32(font, character, nullptr, nullptr, nullptr, nullptr, &advance) == 0) {
                // An advance of 554 at size 1000 is stored as 0.554.
                entry->second = static_cast<float>(advance) / kMeasureSize;
            }
        }
        return entry->second;
    }

    TTF_Font* ForPainting(float size) {
        constexpr float kAlmost = 0.01f;
        // The small addition keeps a size such as 23.995, a rounding error below 24, from falling
        // to 23. Sizes below 1 become 1.
        const int pixels = std::max(1, static_cast<int>(size + kAlmost));  // never larger, or its ends would be cut off
        const Face face = SelectedFace();
        TTF_Font* font = Open(painting_[face], face, pixels);
        // Resizing is skipped when the size is unchanged, since it makes SDL_ttf drop its cached
        // glyphs.
        if (font != nullptr && painted_size_[face] != pixels) {
            TTF_SetFontSize(font, pixels);
            painted_size_[face] = pixels;
        }
        return font;
    }

private:
    TTF_Font* Open(FontPtr& font, Face face, int size) {
        // The size counts only for the first opening; after that the caller has to set it. One
        // failure stops further attempts for all faces, so the error is reported once.
        if (font == nullptr && !is_missing_) {
            font.reset(TTF_OpenFontIndex(kFontFile, size, face));
            if (font != nullptr) {
                // Hinting would fit glyphs to the pixel grid and make widths depend on the size,
                // so that measures taken at 1000 would no longer hold for the painted text.
                TTF_SetFontHinting(font.get(), TTF_HINTING_NONE);
            } else {
                is_missing_ = true;
                ReportError(std::string("Texts can't be shown, the font can't be opened (package fonts-noto-cjk): ") +
                            TTF_GetError());
            }
        }
        return font.get();
    }

    bool is_missing_ = false;
    std::array<FontPtr, kFaceCount> measuring_;
    std::array<FontPtr, kFaceCount> painting_;
    std::array<int, kFaceCount> painted_size_{};
    std::array<std::unordered_map<char32_t, float>, kFaceCount> advances_;
};

RunStatic<Fonts> s_fonts;

// Between two Korean syllables the font sets a wider blank than elsewhere.
constexpr float kKoreanBlank = 0.28f;

// The block of whole Hangul syllables, U+AC00 to U+D7A3.
bool IsKorean(char32_t code) {
    return code >= 0xac00 && code < 0xd7a4;
}

// Appends the lines of one paragraph after another to the block and widens the block to its
// longest line. The breaks belong to the paragraph in hand, so Fill and Balance may only run
// within AddParagraph.
class LineBreaker {
public:
    LineBreaker(TextBlock& block, float width, Align align) : block_(block), width_(width), align_(align) {}

    void AddParagraph(std::string_view text) {
        const std::vector<Character> characters = Characters(text);
        breaks_ = BreaksIn(characters);
        // An empty paragraph also gives one line, so blank lines keep their height.
        Lines lines = Fill(characters, width_, Break::InsideWord);
        // Only centred paragraphs of several lines are evened out. If a word was cut at full
        // width, narrower lines would have to cut it too.
        if (align_ == Align::Centre && lines.ends.size() > 1 && !lines.have_cut_word) {
            lines = Balance(characters, std::move(lines));
        }
        std::size_t begin = 0;
        for (const std::size_t end : lines.ends) {
            AddLine(text, characters, begin, end);
            begin = end;
        }
    }

private:
    struct Lines {
        std::vector<std::size_t> ends;  // in characters
        bool have_cut_word = false;     // one that was too long for a line
    };

    // Fills each line as far as it goes and breaks at the last place of at least the given kind. A
    // limit of 0 means no limit. The result has at least one end, the last being the number of
    // characters.
    Lines Fill(const std::vector<Character>& characters, float most, Break least) const {
        Lines lines;
        std::size_t line = 0;    // where the line begins
        std::size_t chance = 0;  // the last place where it may break
        float width = 0.0f;
        for (std::size_t i = 0; i < characters.size(); ++i) {
            if (i > line && breaks_[i] >= least) {
                chance = i;
            }
            width += AdvanceOf(characters, i);
            // A line takes at least one character, however narrow the limit, or the loop would
            // make empty lines. Blanks may stand over the edge, since AddLine cuts them off.
            if (most > 0.0f && width > most && i > line && !IsBlank(characters[i].code)) {
                lines.have_cut_word |= chance <= line;
                // Without a place to break since the line began, the word is cut before this
                // character.
                line = chance > line ? chance : i;
                lines.ends.push_back(line);
                // The characters since the break move to the new line and are measured again. With
                // a limit of 5 and characters 1 wide, "abc def" overflows at "e"; the line breaks
                // before "d" and the new width is 2.
                width = WidthOf(characters, line, i + 1);
            }
        }
        lines.ends.push_back(characters.size());
        return lines;
    }

    // The narrowest way to fill as many lines: no single word is left for the last one. Lines that end with a part of
    // the sentence, or at least with a word, come first.
    Lines Balance(const std::vector<Character>& characters, Lines widest) const {
        const float step = block_.size * 0.5f;
        // The average width is the starting point. A text 30 wide that fills lines of 20 as 20 and
        // 10 is tried at 15 first, then in steps of half the size.
        const float even = WidthOf(characters, 0, characters.size()) / static_cast<float>(widest.ends.size());
        for (const Break least : {Break::AfterStop, Break::BetweenWords, Break::InsideWord}) {
            const bool can_break = std::ranges::find(breaks_, least) != breaks_.end();
            for (float width = even; can_break && width < width_; width += step) {
                Lines lines = Fill(characters, width, least);
                // A narrower try counts only if it needs no further line and cuts no word.
                if (lines.ends.size() == widest.ends.size() && !lines.have_cut_word) {
                    return lines;
                }
            }
        }
        return widest;
    }

    void AddLine(std::string_view text, const std::vector<Character>& characters, std::size_t from, std::size_t to) {
        // Blanks at the end would widen the line and push centred text off the middle.
        while (to > from && IsBlank(characters[to - 1].code)) {
            --to;
        }
        // Character places become byte places here: a line begins where the character before it
        // ends.
        const std::size_t begin = from > 0 ? characters[from - 1].end : 0;
        const std::size_t end = to > 0 ? characters[to - 1].end : 0;
        block_.lines.emplace_back(text.substr(begin, end > begin ? end - begin : 0));
        block_.width = std::max(block_.width, WidthOf(characters, from, to));
    }

    float WidthOf(const std::vector<Character>& characters, std::size_t from, std::size_t to) const {
        float width = 0.0f;
        for (std::size_t i = from; i < to; ++i) {
            width += AdvanceOf(characters, i);
        }
        return width;
    }

    float AdvanceOf(const std::vector<Character>& characters, std::size_t i) const {
        // Needs the neighbours, so a blank at either end of the paragraph keeps the font's own
        // width.
        const bool is_korean_blank = characters[i].code == U' ' && i > 0 && i + 1 < characters.size() &&
                                     IsKorean(characters[i - 1].code) && IsKorean(characters[i + 1].code);
        return (is_korean_blank ? kKoreanBlank : s_fonts->AdvanceOf(characters[i].code)) * block_.size;
    }

    TextBlock& block_;
    const float width_;
    const Align align_;
    std::vector<Break> breaks_;  // of the paragraph
};

// Adds a line's coverage to the picture; neighbouring lines may share a few rows.
void Paint(const SDL_Surface& line, Image& image, int left, int top) {
    // Starts at the first row inside the picture, so a line that sticks out above or to the left
    // is clipped.
    for (int y = std::max(0, -top); y < line.h && top + y < image.height; ++y) {
        const auto* row = reinterpret_cast<const Uint32*>(static_cast<const Uint8*>(line.pixels) + y * line.pitch);
        for (int x = std::max(0, -left); x < line.w && left + x < image.width; ++x) {
            std::uint8_t& alpha =
                image.pixels[(static_cast<std::size_t>(top + y) * static_cast<std::size_t>(image.width) +
                              static_cast<std::size_t>(left + x)) *
                                 4 +
                             3];
            // SDL_ttf delivers ARGB pixels with the coverage in the top byte. The larger value
            // wins where lines overlap, so neither erases the other and no sum overflows.
            alpha = std::max(alpha, static_cast<std::uint8_t>(row[x] >> 24));
        }
    }
}

constexpr EnumName kAlignNames[] = {{"Left", 0}, {"Centre", 1}, {"Right", 2}};
constexpr EnumType kAlignType{"engine.ui.Align", kAlignNames};
constexpr EnumName kVerticalAlignNames[] = {{"Top", 0}, {"Middle", 1}, {"Bottom", 2}};
constexpr EnumType kVerticalAlignType{"engine.ui.VerticalAlign", kVerticalAlignNames};

// How much of the free room lies before the text.
float ShareBefore(int align) {
    // Gives 0, 0.5 or 1, which holds only while both enums count 0, 1, 2 from left or top.
    return static_cast<float>(align) * 0.5f;
}

}  // namespace

void CheckFont() {
    // Any size would do, as only the opening is tested. Elsewhere a missing font just leaves texts
    // unpainted; here it throws.
    if (s_fonts->ForPainting(1.0f) == nullptr) {
        throw std::runtime_error(
            "The game can't show its texts: the font is missing or damaged (package fonts-noto-cjk).");
    }
}

const EnumType& EnumTypeOf(Align) {
    return kAlignType;
}
const EnumType& EnumTypeOf(VerticalAlign) {
    return kVerticalAlignType;
}

void TextStyle::Fields(FieldVisitor& visit) {
    visit("size", size);
    visit("line_spacing", line_spacing);
    visit("align", align);
    visit("vertical_align", vertical_align);
}

TextBlock BreakLines(const std::string& text, const TextStyle& style, float width) {
    TextBlock block;
    block.size = style.size;
    block.line_height = style.size * kLineHeight * style.line_spacing;
    LineBreaker breaker(block, width, style.align);
    // An empty text has no lines, but "a\n" has two: after the break begin equals the text's size,
    // and the condition lets the empty rest through as a paragraph.
    for (std::size_t begin = 0; !text.empty() && begin <= text.size();) {
        const std::size_t end = std::min(text.find('\n', begin), text.size());
        breaker.AddParagraph(std::string_view(text).substr(begin, end - begin));
        begin = end + 1;
    }
    block.height = static_cast<float>(block.lines.size()) * block.line_height;
    return block;
}

TextBlock FitLines(const std::string& text, const TextStyle& style, Vector2 area, bool wraps, float smallest) {
    TextStyle fitting = style;
    for (;; fitting.size -= 1.0f) {
        const TextBlock block = BreakLines(text, fitting, wraps ? area.x : 0.0f);
        // At the smallest size the block is returned even if it is too large. From 24 with a
        // smallest of 21.5, the sizes tried are 24, 23 and 22. Without wrapping, the width must
        // still fit.
        if ((block.height <= area.y && block.width <= area.x) || fitting.size - 1.0f < smallest) {
            return block;
        }
    }
}

float PaintedWidth(const std::string& line, float size, float pixels_per_unit) {
    int width = 0;
    // Measures at the whole pixel size that is painted, which can be below the wanted one: size 20
    // at 1.23 pixels per unit is painted at 24, not 24.6. Without a font the width is 0.
    if (TTF_Font* font = s_fonts->ForPainting(size * pixels_per_unit)) {
        TTF_SizeUTF8(font, line.c_str(), &width, nullptr);
    }
    return static_cast<float>(width) / pixels_per_unit;
}

const TexturePtr& TextPicture::Update(const TextBlock& block, Align align, float pixels_per_unit) {
    const int face = SelectedFace();
    // The face is compared too, since a change of language can alter the shapes while the text
    // stays the same.
    if (block == block_ && align == align_ && pixels_per_unit == pixels_per_unit_ && face == face_) {
        return texture_;
    }
    block_ = block;
    align_ = align;
    pixels_per_unit_ = pixels_per_unit;
    face_ = face;
    // Stays null when there is no font or no line, and as the inputs are already stored, the same
    // request isn't tried again.
    texture_ = nullptr;

    TTF_Font* font = s_fonts->ForPainting(block.size * pixels_per_unit);
    if (font == nullptr || block.lines.empty()) {
        return texture_;
    }
    const auto pixels = [&](float units) { return static_cast<int>(std::ceil(units * pixels_per_unit)); };
    Image image(pixels(block.width) + 2, pixels(block.height));
    for (std::size_t i = 0; i < image.pixels.size(); ++i) {
        // White everywhere with no coverage; Paint changes only the alpha. Dark hidden pixels
        // would show as a fringe when the texture is filtered.
        image.pixels[i] = i % 4 == 3 ? 0 : 255;
    }
    const float size = block.size * pixels_per_unit;
    const float line_height = block.line_height * pixels_per_unit;
    // Extra line spacing is split evenly above and below. At 20 pixels with a spacing of 1.2 a
    // line is 30 high instead of 25, so the baseline lies at 19.6 + 2.5 = 22.1.
    const float first_baseline = size * kBaseline + (line_height - size * kLineHeight) * 0.5f;
    for (std::size_t i = 0; i < block.lines.size(); ++i) {
        // An empty line isn't rendered but still takes its height, as the baseline is counted from
        // i.
        SDL_Surface* line = block.lines[i].empty()
                                ? nullptr
                                : TTF_RenderUTF8_Blended(font, block.lines[i].c_str(), {255, 255, 255, 255});
        if (line != nullptr) {
            const float left = static_cast<float>(image.width - line->w) * ShareBefore(static_cast<int>(align));
            const float baseline = first_baseline + line_height * static_cast<float>(i);
            // The rendered surface begins one ascent above the baseline.
            Paint(*line, image, RoundToInt(left), RoundToInt(baseline) - TTF_FontAscent(font));
            SDL_FreeSurface(line);
        }
    }
    texture_ = std::make_shared<Texture>("text", image.width, image.height);
    texture_->SetPixels(std::move(image));
    return texture_;
}

Vector2 TextPicture::Size() const {
    // Needs a texture, so Update must have returned one before.
    const Vector2 pixels = {static_cast<float>(texture_->width()), static_cast<float>(texture_->height())};
    return pixels / pixels_per_unit_;
}

Rect PlaceInArea(Vector2 size, const Rect& area, const TextStyle& style) {
    const float left = (area.width - size.x) * ShareBefore(static_cast<int>(style.align));
    const float above = (area.height - size.y) * ShareBefore(static_cast<int>(style.vertical_align));
    // The y axis points up, so the text hangs from the top. In an area from 0 to 100, a text 40
    // high in the middle has 30 above it and lies at 100 - 30 - 40 = 30. A text larger than the
    // area sticks out by the same shares.
    return {area.x + left, area.Top() - above - size.y, size.x, size.y};
}

}  // namespace engine::ui
