/*
 * Reads a film element into a list of figures, each with a picture and its moves, and shows them
 * in three ways: as a still drawing, as a video painted picture by picture, or as child objects
 * moved by a timeline. The list runs from back to front in all three. Figure::PlaceAt gives the
 * place for each of them, and AlphaAt the fading for the video and the objects. Places are in the
 * drawing's measure with y downwards, the origin being the middle of the stage.
 */
#include "standin/drawings/film.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <span>

#include "engine/base/log.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/scene/scene_object.h"
#include "engine/timeline/timeline_player.h"
#include "standin/drawings/drawing.h"
#include "standin/drawings/shape.h"

namespace standin {

using engine::Image;
using engine::Vector2;

namespace {

constexpr float kVideoSharpness = 2.0f;  // as drawings are painted, so that they are copied pixel by pixel
constexpr auto kVideoWidth = static_cast<int>(kFilmStage.x * kVideoSharpness);
constexpr auto kVideoHeight = static_cast<int>(kFilmStage.y * kVideoSharpness);
constexpr float kPicturesPerSecond = 30.0f;
constexpr float kFadeSeconds = 0.15f;
constexpr float kHopsPerSecond = 3.5f;
constexpr float kBobsPerSecond = 1.2f;
constexpr float kFarthest = 0.09f;  // depth of a template's first figure; the last is nearly at 0

struct Move {
    float from;
    float until;
    Vector2 to;
};

// One element of a film, and what it does.
struct Figure {
    // A hop alone doesn't count, as it only shows during a move.
    bool IsScenery() const { return moves.empty() && bob == 0.0f && comes == 0.0f && goes == INFINITY; }
    Vector2 PlaceAt(float time) const;
    float AlphaAt(float time) const {
        // The fades lie outside the time between comes and goes. With comes at 2, alpha is 0 at
        // 1.85, a half at 1.925 and 1 from 2 on; after goes it takes 0.15 seconds to vanish.
        return engine::Clamp01(1.0f + std::min(time - comes, goes - time) / kFadeSeconds);
    }

    const Element* element;
    engine::SpritePtr picture;
    Vector2 start;
    std::vector<Move> moves = {};
    float comes = 0.0f;
    float goes = INFINITY;
    float hop = 0.0f;
    float bob = 0.0f;
};

Vector2 Figure::PlaceAt(float time) const {
    constexpr float kPi = std::numbers::pi_v<float>;
    Vector2 place = start;
    float lift = bob * std::sin(time * kBobsPerSecond * 2.0f * kPi);
    // Each move starts from where those before it have led, so they must be listed in the order of
    // time. One that hasn't begun has a share of 0 and changes nothing.
    for (const Move& move : moves) {
        const float seconds = move.until - move.from;
        const float share = engine::Clamp01((time - move.from) / seconds);
        // Eases in and out: after a quarter of the time the figure has gone about 0.16 of the way,
        // after half of it exactly half.
        place = place + (move.to - place) * (share * share * (3.0f - 2.0f * share));
        // A whole number of hops, at least one, fits into the move, so the figure is down at both
        // ends. Two seconds give 7 hops.
        lift += hop * std::abs(std::sin(share * std::max(1.0f, std::round(seconds * kHopsPerSecond)) * kPi));
    }
    // Subtracted, as y grows downwards here.
    return {place.x, place.y - lift};
}

Figure ReadFigure(const Element& element) {
    Figure figure{&element, SpriteOf(DrawWhole(element), "figure", element.Where()),
                  element.Has("at") ? PairOf(element["at"]) : Vector2()};
    const std::vector<float> moves = ReadNumbers(element["moves"]);
    for (std::size_t i = 0; i < moves.size(); i += 4) {
        // The count is checked first, so that an incomplete group is never read. An end after the
        // start keeps PlaceAt from dividing by zero.
        if (i + 4 > moves.size() || moves[i + 1] <= moves[i]) {
            throw std::runtime_error("each move is 'from until x y', and takes some time");
        }
        figure.moves.push_back({moves[i], moves[i + 1], {moves[i + 2], moves[i + 3]}});
    }
    // One number tells only when the figure comes; it then stays to the end.
    const std::vector<float> during = ReadNumbers(element["during"]);
    figure.comes = !during.empty() ? during[0] : figure.comes;
    figure.goes = during.size() > 1 ? during[1] : figure.goes;
    figure.hop = NumberOf(element, "hops", 0.0f);
    figure.bob = NumberOf(element, "bobs", 0.0f);
    return figure;
}

// A film that is used in another brings its figures. One with a mistake is reported and left out.
void CollectFigures(const Element& film, std::vector<Figure>& figures, bool may_use_films) {
    for (const auto& element : film.children) {
        try {
            // Films are opened up one level deep. Inside a used film a further one is read as a
            // plain figure, which also stops films that use each other from going round forever.
            if (may_use_films && element->tag == "use" && IsFilm(UsedBy(*element))) {
                // The figures join the outer film's clock; the used film's own seconds and scale
                // are not read.
                CollectFigures(UsedBy(*element), figures, false);
            } else {
                figures.push_back(ReadFigure(*element));
            }
        } catch (const DrawingError& error) {
            engine::ReportError(error.what());
        } catch (const std::runtime_error& error) {
            engine::ReportError(DrawingError(*element, error.what()).what());
        }
    }
}

struct Film {
    explicit Film(const Element& film) {
        CollectFigures(film, figures, true);
        try {
            // At least the time of one picture, so that PictureCount never falls to 0.
            seconds = std::max(NumberOf(film, "seconds", seconds), 1.0f / kPicturesPerSecond);
            scale = NumberOf(film, "scale", scale);
        } catch (const std::runtime_error& error) {
            engine::ReportError(DrawingError(film, error.what()).what());
        }
    }
    int PictureCount() const { return engine::RoundToInt(seconds * kPicturesPerSecond); }

    std::vector<Figure> figures;
    float seconds = 1.0f;
    float scale = 1.0f;
};

// Over a picture that is opaque already.
void LayOver(Image& below, const Image& above, int left, int top, float alpha) {
    const int strength = engine::RoundToInt(alpha * 256.0f);
    // Only the part that lies on the lower picture is gone through: with left at -10 the first ten
    // columns are skipped. When nothing overlaps, the loops don't run.
    const int first = std::max(0, -left);
    const int end = std::min(above.width, below.width - left);
    for (int y = std::max(0, -top); y < std::min(above.height, below.height - top); ++y) {
        for (int x = first; x < end; ++x) {
            const std::uint8_t* from = &above.pixels[static_cast<std::size_t>(y * above.width + x) * 4];
            std::uint8_t* to = &below.pixels[static_cast<std::size_t>((y + top) * below.width + x + left) * 4];
            // Reaches 256 for an opaque pixel at full alpha, 255 * 256 / 255, so that the shift by
            // 8 gives its colour back unchanged.
            const int share = from[3] * strength / 255;
            for (int channel = 0; channel < 3; ++channel) {
                to[channel] = static_cast<std::uint8_t>((from[channel] * share + to[channel] * (256 - share)) >> 8);
            }
        }
    }
}

void PaintFigures(Image& image, std::span<const Figure> figures, float time) {
    for (const Figure& figure : figures) {
        if (const float alpha = figure.AlphaAt(time); alpha > 0.0f) {
            const engine::Bounds& box = figure.picture->bounds();
            // The picture's upper left corner, seen from the figure's place. The bounds have y
            // upwards, so the top is Max and changes its sign.
            const Vector2 corner = Vector2{box.Min().x, -box.Max().y} * kPixelsPerUnit;
            // Half the stage moves the origin from the middle to the corner where pixels are
            // counted from.
            const Vector2 pixel = (figure.PlaceAt(time) + corner + kFilmStage * 0.5f) * kVideoSharpness;
            LayOver(image, figure.picture->texture()->Pixels(), engine::RoundToInt(pixel.x),
                    engine::RoundToInt(pixel.y), alpha);
        }
    }
}

// Paints a video's pictures. What stands still behind everything else is painted once.
class Projector {
public:
    explicit Projector(std::vector<Figure> figures) : figures_(std::move(figures)) {}

    // Each picture starts from a copy of the scenery, so they may be asked for in any order.
    Image operator()(int picture) {
        if (scenery_.width == 0) {
            // Only the still figures before the first that acts are taken. A later one may lie
            // over something that moves and has to be painted each time.
            const auto first_to_act = std::ranges::find_if_not(figures_, &Figure::IsScenery);
            scenery_ = Image(kVideoWidth, kVideoHeight);
            // White and opaque, as LayOver needs it below.
            std::ranges::fill(scenery_.pixels, 255);
            PaintFigures(scenery_, {figures_.begin(), first_to_act}, 0.0f);
            // They are in the scenery now and would otherwise be painted again over each picture.
            figures_.erase(figures_.begin(), first_to_act);
        }
        Image image = scenery_;
        PaintFigures(image, figures_, static_cast<float>(picture) / kPicturesPerSecond);
        return image;
    }

private:
    std::vector<Figure> figures_;
    Image scenery_;
};

// Of the object that shows the figure, with a key for every picture.
void AddCurves(engine::AnimationClip& clip, const std::string& path, const Figure& figure, int pictures) {
    engine::ClipCurve x{path, engine::Animated::PositionX, {}};
    engine::ClipCurve y{path, engine::Animated::PositionY, {}};
    engine::ClipCurve alpha{path, engine::Animated::ColorA, {}};
    // The end is included, so a film of 2 seconds gets 61 keys, the last one at 2.
    for (int picture = 0; picture <= pictures; ++picture) {
        const float time = static_cast<float>(picture) / kPicturesPerSecond;
        const Vector2 place = InUnits(figure.PlaceAt(time));
        x.keys.push_back({time, place.x});
        y.keys.push_back({time, place.y});
        alpha.keys.push_back({time, figure.AlphaAt(time)});
    }
    clip.curves.insert(clip.curves.end(), {x, y, alpha});
}

}  // namespace

Drawing StillOfFilm(const Element& film, float time) {
    const Film whole(film);
    Drawing still;
    for (const Figure& figure : whole.figures) {
        // A still has no fades: a figure is there in full from comes on and gone at goes.
        if (figure.comes <= time && time < figure.goes) {
            // Drawn anew from the element, because the figure holds just a sprite and the still
            // needs the SVG.
            Drawing drawing = DrawWhole(*figure.element);
            drawing.Place(Placing::Moved(figure.PlaceAt(time)));
            still.Add(std::move(drawing));
        }
    }
    still.svg = "<g>" + still.svg + "</g>";
    return still;
}

engine::VideoClipPtr VideoOfFilm(const Element& element, std::string_view name) {
    Film film(element);
    auto video = std::make_shared<engine::VideoClip>();
    video->name = name;
    video->length = film.seconds;
    video->width = kVideoWidth;
    video->height = kVideoHeight;
    video->frame_count = film.PictureCount();
    // Nothing is painted yet; the projector takes the figures along and works when it is called.
    // The film's measures are read before this.
    video->paint = Projector(std::move(film.figures));
    return video;
}

void BuildFilm(engine::SceneObject& object, const Element& element) {
    const Film film(element);
    auto clip = std::make_shared<engine::AnimationClip>();
    clip->length = film.seconds;
    for (std::size_t i = 0; i < film.figures.size(); ++i) {
        const Figure& figure = film.figures[i];
        engine::SceneObject* shown = engine::SceneObject::Create(std::to_string(i), &object, engine::Keep::Local);
        const float nearness = static_cast<float>(i) / static_cast<float>(film.figures.size());
        // Three figures get the depths 0.09, 0.06 and 0.03. The curves move only x and y, so the
        // depth set here stays.
        shown->transform().SetLocalPosition({InUnits(figure.start), kFarthest * (1.0f - nearness)});
        auto* sprite = shown->Add<engine::SpriteRenderer>();
        sprite->sprite = figure.picture;
        sprite->color.a = figure.AlphaAt(0.0f);
        // The curves find their object by its name, the figure's number, so both must be the same.
        AddCurves(*clip, shown->name(), figure, film.PictureCount());
    }
    object.transform().SetLocalScale({film.scale, film.scale, 1.0f});

    auto timeline = std::make_shared<engine::TimelineAsset>(object.name(), film.seconds);
    engine::TimelineTrack* track = timeline->AddTrack("figures", engine::TrackKind::Animation);
    track->clips = {{.length = film.seconds, .animation = clip}};
    engine::Animator* animator = object.Add<engine::Animator>();
    // The track belongs to the timeline, which the player now holds, so the pointer is still good
    // after the move. The animator sits on the parent, from where the curves' paths lead to the
    // figures.
    object.Add<engine::TimelinePlayer>(std::move(timeline))->Bind(*track, animator);
}

}  // namespace standin
