#include "standin/events/playing/choreography.h"

#include <algorithm>
#include <cmath>

#include "engine/animation/displacement.h"
#include "engine/picture/camera.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/ui/graphic.h"
#include "standin/figures/figures.h"
#include "standin/shapes.h"

namespace standin {

using engine::Animated;
using engine::Displacement;
using engine::Quaternion;
using engine::SceneObject;
using engine::TimelinePlayer;
using engine::Vector3;

namespace {

constexpr float kTurnPerFrame = 0.35f;  // of what is left, while somebody walks
constexpr float kBubbleInFront = 6.0f;  // of whatever stands round it
constexpr float kBubblePopsIn = 0.12f;  // of its time

// What moves this way stays where it is on the screen.
Vector3 TowardsTheEye(const Vector3& place) {
    const engine::Camera* camera = engine::Camera::Main();
    if (camera == nullptr || camera->orthographic) {
        return Quaternion::Euler(kFieldView) * -Vector3::kForward;
    }
    return (camera->object().transform().Position() - place).Normalised();
}

Quaternion RotationOfTheEye() {
    const engine::Camera* camera = engine::Camera::Main();
    return camera != nullptr ? camera->object().transform().Rotation() : Quaternion::Euler(kFieldView);
}

// --- The numbers of an object

float& PartOf(Vector3& all, Animated property, Animated first) {
    const int index = static_cast<int>(property) - static_cast<int>(first);
    return index == 0 ? all.x : index == 1 ? all.y : all.z;
}

// A thing is painted as a whole.
std::vector<engine::Color*> ColorsOf(const SceneObject& object) {
    std::vector<engine::Color*> colors;
    for (engine::Renderer* renderer : object.GetAllInTree<engine::Renderer>()) {
        if (auto* flat = dynamic_cast<engine::SpriteRenderer*>(renderer)) {
            colors.push_back(&flat->color);
        } else if (renderer->SharedMaterial() != nullptr) {
            colors.push_back(&renderer->OwnMaterial()->color);
        }
    }
    for (engine::ui::Graphic* graphic : object.GetAllInTree<engine::ui::Graphic>()) {
        colors.push_back(&graphic->color);
    }
    return colors;
}

// Lets `use` read and change a number of the object.
template <class Use>
void WithNumber(SceneObject& object, Animated property, Use use) {
    const auto changed = [&](Vector3 all, Animated first) {
        use(PartOf(all, property, first));
        return all;
    };
    if (property >= Animated::ShiftX) {
        Displacement& from_home = Displacement::Of(object);
        if (property >= Animated::GrowX) {
            from_home.SetGrowth(changed(from_home.Growth(), Animated::GrowX));
        } else if (property >= Animated::TurnX) {
            from_home.SetTurn(changed(from_home.Turn(), Animated::TurnX));
        } else {
            from_home.SetShift(changed(from_home.Shift(), Animated::ShiftX));
        }
    } else if (property <= Animated::PositionZ) {
        object.transform().SetLocalPosition(changed(object.transform().LocalPosition(), Animated::PositionX));
    } else {
        constexpr float engine::Color::*kParts[] = {&engine::Color::r, &engine::Color::g, &engine::Color::b,
                                                    &engine::Color::a};
        for (engine::Color* color : ColorsOf(object)) {
            use(color->*kParts[static_cast<int>(property) - static_cast<int>(Animated::ColorR)]);
        }
    }
}

void ShowSprite(const SceneObject& object, const engine::SpritePtr& sprite) {
    if (auto* renderer = object.GetInTree<engine::SpriteRenderer>()) {
        renderer->sprite = sprite;
    } else if (auto* image = object.GetInTree<engine::ui::Image>()) {
        image->sprite = sprite;
    }
}

// --- Ways

struct OnTheWay {
    Vector3 place;
    Vector3 ahead;
};

OnTheWay Along(const std::vector<Vector3>& corners, float share) {
    float left = 0.0f;
    for (std::size_t i = 1; i < corners.size(); ++i) {
        left += Distance(corners[i - 1], corners[i]) * share;
    }
    OnTheWay found = {corners.front(), {}};
    for (std::size_t i = 1; i < corners.size(); ++i) {
        const float length = Distance(corners[i - 1], corners[i]);
        const bool is_passed = share >= 1.0f || left >= length;
        found = {is_passed ? corners[i] : Lerp(corners[i - 1], corners[i], left / length), corners[i] - corners[i - 1]};
        if (!is_passed) {
            break;
        }
        left -= length;
    }
    return found;
}

// Figures look along their forward axis, things show their front the other way.
std::optional<Quaternion> FacingAlong(const SceneObject& object, const Vector3& way) {
    constexpr float kTooShortToTell = 0.05f;
    if (way.Flat().Length() < kTooShortToTell) {
        return std::nullopt;
    }
    return Quaternion::LookRotation(IsFigure(object) ? way.Flat() : -way.Flat());
}

// Shows one cue on its object, so far through its time.
class Performer {
public:
    Performer(TimelinePlayer& player, SceneObject& object, float share, bool begins)
        : player_(player), object_(object), share_(share), begins_(begins) {}

    void operator()(ChangeCue& cue) const {
        const Change& change = cue.change;
        SceneObject* bones = cue.is_on_bones ? object_.FindChild(kBones) : nullptr;
        SceneObject& changed = bones != nullptr ? *bones : object_;
        if (change.property == Animated::Active) {
            changed.SetActive(change.to == 1.0f);
        } else if (change.property == Animated::Sprite) {
            ShowSprite(changed, change.sprite);
        } else {
            if (begins_) {
                WithNumber(changed, change.property, [&](const float& number) { cue.found = number; });
            }
            WithNumber(changed, change.property, [&](float& number) { number = change.At(cue.found, share_); });
        }
    }

    void operator()(TravelCue& cue) const {
        if (begins_) {
            cue.corners = CornersOf(cue);
        }
        const auto [place, ahead] = Along(cue.corners, cue.is_even ? share_ : Eased(share_));
        Displacement::Of(object_).MoveTo(place + Vector3::kUp * (cue.arc * 4.0f * share_ * (1.0f - share_)));
        if (const auto facing = cue.looks_ahead ? FacingAlong(object_, ahead) : std::nullopt) {
            TurnTo(Slerp(object_.transform().Rotation(), *facing, share_ < 1.0f ? kTurnPerFrame : 1.0f));
        }
    }

    void operator()(FaceCue& cue) const {
        if (begins_) {
            cue.found = object_.transform().Rotation();
        }
        const std::optional<Vector3> goal = Find(cue.goal);
        if (const auto facing = goal ? FacingAlong(object_, *goal - object_.transform().Position()) : std::nullopt) {
            TurnTo(Slerp(cue.found, *facing, Eased(share_)));
        }
    }

    void operator()(LookCue& cue) const {
        engine::Camera& camera = *object_.Get<engine::Camera>();
        engine::Transform& transform = object_.transform();
        if (begins_) {
            cue.found_position = transform.Position();
            cue.found_rotation = transform.Rotation();
            cue.found_angle = camera.field_of_view;
        }
        const std::optional<Vector3> middle = MiddleOf(cue.places);
        if (middle) {
            transform.SetPosition(Lerp(cue.found_position, CameraPlaceFor(*middle), Eased(share_)));
            transform.SetRotation(Slerp(cue.found_rotation, Quaternion::Euler(kFieldView), Eased(share_)));
        }
        if (middle || cue.places.empty()) {
            camera.field_of_view = engine::Lerp(cue.found_angle, cue.angle, Eased(share_));
        }
    }

    void operator()(const BubbleCue& cue) const {
        const std::optional<Vector3> place = Find(cue.over);
        object_.SetActive(place && share_ < 1.0f);
        if (object_.IsActiveSelf()) {
            object_.transform().SetPosition(*place + TowardsTheEye(*place) * kBubbleInFront);
            object_.transform().SetRotation(RotationOfTheEye());
            object_.transform().SetLocalScale(Vector3::kOne * engine::Lerp(0.3f, 1.0f, share_ / kBubblePopsIn));
        }
    }

private:
    // None for the place of somebody who isn't there.
    std::optional<Vector3> Find(const Place& place) const {
        if (!place.anchor.IsSomebody()) {
            return place.offset;
        }
        const SceneObject* anchor = place.anchor.In(player_);
        return anchor != nullptr ? std::optional(anchor->transform().Position() + place.offset) : std::nullopt;
    }

    std::optional<Vector3> MiddleOf(const std::vector<Place>& places) const {
        Vector3 sum;
        float count = 0.0f;
        for (const Place& place : places) {
            if (const std::optional<Vector3> found = Find(place)) {
                sum += *found;
                ++count;
            }
        }
        return count > 0.0f ? std::optional(sum * (1.0f / count)) : std::nullopt;
    }

    std::vector<Vector3> CornersOf(const TravelCue& cue) const {
        const Vector3 here = object_.transform().Position();
        std::vector<Vector3> corners = {cue.from ? Find(*cue.from).value_or(here) : here};
        for (const Place& place : cue.way) {
            if (const std::optional<Vector3> goal = Find(place)) {
                const Vector3 back = (corners.back() - *goal).Flat();
                corners.push_back(*goal + back.Normalised() * std::min(place.short_of, back.Length()));
            }
        }
        return corners;
    }

    void TurnTo(const Quaternion& rotation) const { object_.transform().SetRotation(rotation); }

    TimelinePlayer& player_;
    SceneObject& object_;
    float share_;
    bool begins_;
};

}  // namespace

SceneObject* Who::In(TimelinePlayer& player) const {
    if (!lead) {
        return object.get();
    }
    const auto* animator = player.Bound<engine::Animator>(*lead);
    return animator != nullptr ? &animator->object() : nullptr;
}

Choreography::Choreography(const std::vector<Cue>& cues) {
    for (const Cue& cue : cues) {
        cues_.insert(std::ranges::upper_bound(cues_, cue.start, {}, &Cue::start), cue);
    }
}

void Choreography::Show(TimelinePlayer& player, const Moment& moment) {
    // At its end everything has ended, however the sums of the times were rounded.
    const float now = moment.time >= player.Duration() ? HUGE_VALF : static_cast<float>(moment.time);
    for (Cue& cue : cues_) {
        if (moment.is_first) {
            cue.state = Cue::State::Waiting;
        }
        SceneObject* object = cue.who.In(player);
        if (cue.state == Cue::State::Done || now < cue.start || object == nullptr) {
            continue;
        }
        const float share = now < cue.start + cue.time ? (now - cue.start) / cue.time : 1.0f;
        if (!cue.is_only_played || !moment.is_jump) {
            std::visit(Performer(player, *object, share, cue.state == Cue::State::Waiting), cue.does);
        }
        cue.state = share >= 1.0f && now >= cue.goes_on_until ? Cue::State::Done : Cue::State::Running;
    }
}

Vector3 CameraPlaceFor(const Vector3& feet) {
    constexpr Vector3 kFromWhatIsSeen = {0.0f, 0.605f, -48.076f};  // a little below the middle of the screen
    return feet + Vector3::kUp + Quaternion::Euler(kFieldView) * kFromWhatIsSeen;
}

bool IsFigure(const SceneObject& object) {
    return object.FindChild(kBones) != nullptr;
}

}  // namespace standin
