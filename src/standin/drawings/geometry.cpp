/*
 * Turns the text of SVG transforms, point lists and path data into matrices and points. Scanner
 * cuts numbers and letters off the front of a text and throws where it can't go on; the list
 * readers and PathWalker are built on it. PathWalker carries the current point, the start of the
 * figure and the last curve handle from command to command, and flattens curves and arcs into
 * points. Placings multiply with the outer one on the left, the order in which a transform
 * attribute is written.
 */
#include "standin/drawings/geometry.h"

#include <fmt/format.h>

#include <algorithm>
#include <cctype>
#include <charconv>
#include <cmath>
#include <stdexcept>

namespace standin {

using engine::Vector2;

namespace {

// Numbers and letters, with or without blanks and commas between them.
class Scanner {
public:
    explicit Scanner(std::string_view text) : all_(text), rest_(text) {}

    bool IsAtEnd() {
        // A plus sign is skipped like a blank because from_chars takes a minus but no plus. When
        // nothing else is left the search gives npos, so the length is the limit.
        rest_.remove_prefix(std::min(rest_.find_first_not_of(" ,+\t\r\n"), rest_.size()));
        return rest_.empty();
    }
    bool IsAtLetter() { return !IsAtEnd() && std::isalpha(static_cast<unsigned char>(rest_.front())) != 0; }

    char Character() {
        if (IsAtEnd()) {
            Fail();
        }
        const char character = rest_.front();
        rest_.remove_prefix(1);
        return character;
    }

    float Number() {
        float value = 0.0f;
        // Called for its skipping; at the end of the text from_chars then reports an error.
        IsAtEnd();
        const auto [end, error] = std::from_chars(rest_.data(), rest_.data() + rest_.size(), value);
        // from_chars also accepts "inf" and "nan", which would spoil the bounds. It stops where
        // the number can't go on, so "10-5.5.5" gives 10, -5.5 and 0.5.
        if (error != std::errc() || !std::isfinite(value)) {
            Fail();
        }
        rest_.remove_prefix(static_cast<std::size_t>(end - rest_.data()));
        return value;
    }
    // Braces fix the order of the reads, x before y; the arguments of a plain call could be read
    // either way round.
    Vector2 Point() { return {Number(), Number()}; }

    [[noreturn]] void Fail() const {
        throw std::runtime_error(fmt::format("\"{}\" can't be read from \"{}\" on", all_, rest_.substr(0, 12)));
    }

private:
    std::string_view all_;
    std::string_view rest_;
};

class PathWalker {
public:
    explicit PathWalker(std::string_view path) : text_(path) {}

    // Good for one call, as the points are moved out. A path that opens with a number fails in
    // Follow, since there is no command yet. Z clears the command because it reads nothing: a
    // number behind it would otherwise keep the loop going forever.
    std::vector<Vector2> Walk() {
        for (char command = 0; !text_.IsAtEnd();) {
            if (text_.IsAtLetter()) {
                command = text_.Character();
            }
            Follow(command);
            // Further numbers repeat the command; those behind a move are lines.
            command = command == 'M' ? 'L' : command == 'm' ? 'l' : command == 'Z' || command == 'z' ? '\0' : command;
        }
        return std::move(points_);
    }

private:
    static constexpr int kSteps = 16;  // of a curve, and of half a circle

    void Follow(char command) {
        const Vector2 base = std::islower(command) != 0 ? at_ : Vector2{};
        // After a line the handle is the current point, so its mirror image is that point too.
        const Vector2 mirrored = at_ * 2.0f - handle_;
        switch (std::toupper(command)) {
            case 'M':
                return LineTo(start_ = base + text_.Point());
            case 'L':
                return LineTo(base + text_.Point());
            case 'H':
                return LineTo({base.x + text_.Number(), at_.y});
            case 'V':
                return LineTo({at_.x, base.y + text_.Number()});
            case 'Z':
                return LineTo(start_);
            case 'C':
                return CubicFrom(base + text_.Point(), base);
            case 'S':
                return CubicFrom(mirrored, base);
            case 'Q':
                return QuadraticBy(base + text_.Point(), base);
            case 'T':
                return QuadraticBy(mirrored, base);
            case 'A':
                return Arc(base);
            default:
                text_.Fail();
        }
    }

    // Resets the handle as well, so the curves set theirs after they have come through here.
    void LineTo(Vector2 end) { points_.push_back(handle_ = at_ = end); }

    void CubicFrom(Vector2 first, Vector2 base) {
        // Read in a statement of its own, because it stands before the end point in the text.
        const Vector2 second = base + text_.Point();
        CurveTo(first, second, base + text_.Point());
        handle_ = second;
    }

    void QuadraticBy(Vector2 handle, Vector2 base) {
        const Vector2 end = base + text_.Point();
        // The cubic curve of the same shape: from (0, 0) by (30, 60) to (60, 0) the handles become
        // (20, 40) and (40, 40).
        CurveTo(Lerp(at_, handle, 2.0f / 3.0f), Lerp(end, handle, 2.0f / 3.0f), end);
        handle_ = handle;
    }

    // Repeated Lerp (de Casteljau) for 15 points in between; at_ must stay the start until LineTo
    // adds the exact end.
    void CurveTo(Vector2 first, Vector2 second, Vector2 end) {
        for (int step = 1; step < kSteps; ++step) {
            const float t = static_cast<float>(step) / kSteps;
            const Vector2 middle = Lerp(first, second, t);
            points_.push_back(Lerp(Lerp(Lerp(at_, first, t), middle, t), Lerp(middle, Lerp(second, end, t), t), t));
        }
        LineTo(end);
    }

    // Worked out where the ellipse is a circle of radius 1.
    void Arc(Vector2 base) {
        const Vector2 radii = text_.Point();
        const float tilt = text_.Number();
        // Flags are read as single characters, so they need no blanks: "0110 0" holds the flags 0
        // and 1 and the end (10, 0).
        const bool is_large = text_.Character() == '1';
        const bool is_clockwise = text_.Character() == '1';
        const Vector2 end = base + text_.Point();
        // With a zero radius or no distance to go there is nothing to divide by or no direction,
        // and a straight line is left.
        if (radii.x > 0.0f && radii.y > 0.0f && end != at_) {
            const Placing to_circle = Placing::Scaled({1.0f / radii.x, 1.0f / radii.y}) * Placing::Turned(-tilt);
            const Placing back = Placing::Turned(tilt) * Placing::Scaled(radii);
            const Vector2 half = (to_circle(end) - to_circle(at_)) * 0.5f;
            const float sine = std::min(half.Length(), 1.0f);  // radii that are too small grow
            // The centre lies beside the middle of the chord, on a side that the flags choose.
            // From (0, 0) to (10, 10) with radii 10, small and clockwise, half is (0.5, 0.5),
            // aside about 0.71 and to_centre (0, 1): the centre is (0, 10) and the sweep 90
            // degrees.
            const float aside = std::sqrt(1.0f - sine * sine) * (is_large != is_clockwise ? 1.0f : -1.0f);
            const Vector2 to_centre = half + Vector2{-half.y, half.x}.Normalised() * aside;
            const float small = 2.0f * std::asin(sine) * engine::kRadiansToDegrees;
            const float sweep = (is_large ? 360.0f - small : small) * (is_clockwise ? 1.0f : -1.0f);
            for (int step = 1; step < 2 * kSteps; ++step) {
                const Placing turn = Placing::Turned(sweep * static_cast<float>(step) / (2 * kSteps));
                points_.push_back(at_ + back(to_centre - turn(to_centre)));
            }
        }
        LineTo(end);
    }

    Scanner text_;
    std::vector<Vector2> points_;
    Vector2 at_;
    Vector2 start_;
    Vector2 handle_;  // the last one of the curve before
};

Placing ReadOneTransform(std::string_view name, const std::vector<float>& n) {
    // From the second transform on, the name still has the bracket and blanks before it, hence
    // ends_with. Checking the count keeps the indexing below in range.
    const auto is = [&](std::string_view word, std::size_t count) { return name.ends_with(word) && n.size() == count; };
    if (is("translate", 1) || is("translate", 2)) {
        return Placing::Moved({n[0], n.size() > 1 ? n[1] : 0.0f});
    }
    if (is("scale", 1) || is("scale", 2)) {
        return Placing::Scaled({n.front(), n.back()});
    }
    if (is("rotate", 1) || is("rotate", 3)) {
        const Vector2 centre = n.size() > 1 ? Vector2{n[1], n[2]} : Vector2{};
        // Works from right to left: the centre goes to the origin, the turn is made, the centre
        // goes back.
        return Placing::Moved(centre) * Placing::Turned(n[0]) * Placing::Moved(-centre);
    }
    if (is("skewX", 1) || is("skewY", 1)) {
        // skewX(45) has the slope 1 and takes (0, 10) to (10, 10).
        const float slope = std::tan(n[0] * engine::kDegreesToRadians);
        return name.ends_with('X') ? Placing{{1.0f, 0.0f}, {slope, 1.0f}, {}}
                                   : Placing{{1.0f, slope}, {0.0f, 1.0f}, {}};
    }
    if (is("matrix", 6)) {
        return {{n[0], n[1]}, {n[2], n[3]}, {n[4], n[5]}};
    }
    throw std::runtime_error(fmt::format("there is no transform '{}' of {} numbers", name, n.size()));
}

}  // namespace

// The result applies inner first. The axes are directions, so they pass through outer without its
// origin. Moved by (10, 0) * Scaled by 2 takes (1, 1) to (12, 2); the other way round it is (22,
// 2).
Placing operator*(const Placing& outer, const Placing& inner) {
    const Placing turn = {outer.right, outer.down, {}};
    return {turn(inner.right), turn(inner.down), outer(inner.origin)};
}

// Taken from the down axis, since Scale puts a mirror into x. The range is half a turn either way:
// 270 degrees come back as -90.
float Placing::Turn() const {
    return std::atan2(-down.x, down.y) * engine::kRadiansToDegrees;
}

Vector2 Placing::Scale() const {
    // A negative determinant means a mirror. A flip in y thus reads as -1 in x together with half
    // a turn.
    const bool is_mirrored = right.x * down.y < right.y * down.x;
    return {is_mirrored ? -right.Length() : right.Length(), down.Length()};
}

std::string Placing::Text() const {
    return fmt::format("matrix({} {} {} {} {} {})", right.x, right.y, down.x, down.y, origin.x, origin.y);
}

Placing Placing::Turned(float degrees) {
    const float sine = std::sin(degrees * engine::kDegreesToRadians);
    const float cosine = std::cos(degrees * engine::kDegreesToRadians);
    return {{cosine, sine}, {-sine, cosine}, {}};
}

// The transform written last acts first on a point. A text without brackets gives the identity.
Placing Placing::Read(std::string_view transform) {
    Placing all;
    for (std::size_t open = transform.find('('); open != transform.npos; open = transform.find('(')) {
        const std::size_t close = std::min(transform.find(')', open), transform.size());
        all = all *
              ReadOneTransform(transform.substr(0, open), ReadNumbers(transform.substr(open + 1, close - open - 1)));
        transform.remove_prefix(close);
    }
    return all;
}

Extent Extent::Around(Vector2 centre, Vector2 size) {
    return {centre - size * 0.5f, centre + size * 0.5f};
}

// An empty extent has its corners the wrong way round, so the first point becomes both of them.
void Extent::Include(Vector2 point) {
    low_ = {std::min(low_.x, point.x), std::min(low_.y, point.y)};
    high_ = {std::max(high_.x, point.x), std::max(high_.y, point.y)};
}

std::vector<float> ReadNumbers(std::string_view text) {
    std::vector<float> numbers;
    for (Scanner scanner(text); !scanner.IsAtEnd();) {
        numbers.push_back(scanner.Number());
    }
    return numbers;
}

// An odd count of numbers throws, as the last point lacks its y.
std::vector<Vector2> ReadPoints(std::string_view text) {
    std::vector<Vector2> points;
    for (Scanner scanner(text); !scanner.IsAtEnd();) {
        points.push_back(scanner.Point());
    }
    return points;
}

// Separate figures of a path follow each other in one list, with no mark between them.
std::vector<Vector2> PointsAlongPath(std::string_view path) {
    return PathWalker(path).Walk();
}

}  // namespace standin
