/*
 * Moves an upright capsule through the colliders around it and reports what it touched.
 * MoveAtSpeed adds the fall and calls Move, which builds a Mover, runs it unless it begins exactly
 * like the last one, and then applies its way, its grounding and its contacts. A Mover gathers its
 * obstacles once when it is built; Run then works only on moved_, the way gone so far, by means of
 * Go, Slide and PutDown. PlaceAfter runs a Mover of its own and leaves the body as it was.
 */
#include "engine/physics3d/character_body.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "engine/physics3d/narrow_phase.h"
#include "engine/physics3d/space.h"
#include "engine/run/clock.h"
#include "engine/scene/scene_object.h"

namespace engine {

using physics3d::Capsule;
using physics3d::Placed;
using physics3d::s_space;
using physics3d::Touch;

namespace {

constexpr float kGravity = 9.81f;
constexpr float kLeastWay = 1e-5f;

}  // namespace

// One move. The body is lifted by the height of a step, goes sideways, and is put down again.
class CharacterBody::Mover {
public:
    Mover(const CharacterBody& body, const Vector3& start, const Vector3& way)
        : way_(way), least_upright_(std::cos(body.slope_limit * kDegreesToRadians)), step_height_(body.step_height) {
        shape_ = std::get<Capsule>(body.ShapeInWorld());
        // The shape is taken where the object is now, then shifted to `start`, so that PlaceAfter
        // can ask from elsewhere.
        const Vector3 aside = start - body.object().transform().Position();
        shape_.from += aside;
        shape_.to += aside;
        // Made thicker by the skin, the capsule stops that much earlier, which keeps the real one
        // at a distance.
        shape_.radius += body.skin;
        FindObstacles(body);
    }

    // To the last bit, and with the same things around: then it also ends like the other.
    bool BeginsLike(const Mover& other) const { return Numbers() == other.Numbers() && stamps_ == other.stamps_; }

    void Run() {
        const Vector3 sideways = way_.Flat();
        const float down = std::max(-way_.y, 0.0f);
        // An upward part is gone first and by itself; the step and the slide start from the height
        // it reached.
        Go(Vector3::kUp, std::max(way_.y, 0.0f));
        if (sideways.Length() < kLeastWay) {
            PutDown(down);
            return;
        }
        const Vector3 start = moved_;
        const float lifted = Go(Vector3::kUp, step_height_);
        Slide(sideways, lifted > kLeastWay);
        PutDown(lifted + down);
        const float foot = shape_.from.y - shape_.radius + start.y;
        // The round lower end can come to rest on an edge that is higher than the lift. With a
        // step of 0.3 and the foot at 0, a contact above 0.31 is refused. The last contact is the
        // ground's, because PutDown adds one whenever it sets is_grounded_.
        const bool is_too_high = is_grounded_ && contacts_.back().point.y > foot + step_height_ + 0.01f;
        if (is_too_high || (stands_on_steep_ && moved_.y > start.y + kLeastWay)) {
            // That was no step but a wall or its foot: along it instead.
            contacts_.clear();
            moved_ = start;
            Slide(sideways, false);
            PutDown(down);
        }
    }

    const Vector3& moved() const { return moved_; }
    bool is_grounded() const { return is_grounded_; }
    const std::vector<BodyContact>& contacts() const { return contacts_; }

private:
    struct Stop {
        const Placed* placed = nullptr;
        Touch touch;
    };

    std::array<float, 12> Numbers() const {
        const auto& [from, to, radius] = shape_;
        return {from.x, from.y, from.z, to.x, to.y, to.z, radius, way_.x, way_.y, way_.z, least_upright_, step_height_};
    }

    void FindObstacles(const CharacterBody& body) {
        s_space->Update();
        Bounds reach = physics3d::BoundsOf(shape_);
        // Sliding can turn a way in x into one in z, so both axes get the sum: a way of (0.3, 0,
        // -0.4) widens each by 0.7.
        reach.extents += Vector3{std::abs(way_.x) + std::abs(way_.z), std::abs(way_.y) + step_height_,
                                 std::abs(way_.x) + std::abs(way_.z)};
        s_space->FindNear(reach, obstacles_);
        const SceneObject& own = body.object();
        std::erase_if(obstacles_, [&](const Placed* placed) {
            const SceneObject& other = placed->collider->object();
            return placed->collider->IsTrigger() || &other == &own || other.IsBelow(own) ||
                   !s_space->LayersMeet(own.layer(), other.layer());
        });
        // A fixed order makes stamps_ comparable between two moves and lets Look settle equal
        // distances the same way each time.
        std::ranges::sort(obstacles_, {}, &Placed::order);
        for (const Placed* placed : obstacles_) {
            stamps_.push_back(placed->stamp);
        }
    }

    // The first thing in the way, if there is any.
    Stop Look(const Vector3& direction, float length) const {
        const Capsule here{shape_.from + moved_, shape_.to + moved_, shape_.radius};
        // The box around the whole way sorts out distant obstacles cheaply, before the exact
        // sweep.
        Bounds swept = physics3d::BoundsOf(here);
        swept.Include(Bounds{swept.centre + direction * length, swept.extents});
        Stop first;
        for (const Placed* placed : obstacles_) {
            const Vector3 gap = placed->bounds.centre - swept.centre;
            const Vector3 reach = placed->bounds.extents + swept.extents;
            if (std::abs(gap.x) > reach.x || std::abs(gap.y) > reach.y || std::abs(gap.z) > reach.z) {
                continue;
            }
            const std::optional<Touch> touch = physics3d::Sweep(here, direction, length, placed->shape);
            // Only a smaller distance replaces the first one, so among equals the lowest order
            // wins.
            if (touch && (first.placed == nullptr || touch->distance < first.touch.distance)) {
                first = {placed, *touch};
            }
        }
        return first;
    }

    // Goes straight until something stops it; answers how far.
    float Go(const Vector3& direction, float length) {
        if (length < kLeastWay) {
            return 0.0f;
        }
        const Stop stop = Look(direction, length);
        const float gone = stop.placed != nullptr ? stop.touch.distance : length;
        moved_ += direction * gone;
        return gone;
    }

    void Slide(Vector3 way, bool is_lifted) {
        const Vector3 wanted = way.Normalised();
        Vector3 last_wall;
        // Each turn goes up to one obstacle and bends what is left of the way along it. After four
        // turns any rest is dropped, which bounds the work in narrow places.
        for (int turn = 0; turn < 4; ++turn) {
            const float length = way.Length();
            if (length < kLeastWay) {
                return;
            }
            const Vector3 direction = way / length;
            const Stop stop = Look(direction, length);
            if (stop.placed == nullptr) {
                moved_ += way;
                return;
            }
            moved_ += direction * stop.touch.distance;
            contacts_.push_back({stop.touch.point, stop.touch.normal, wanted});

            // Lifted, everything in the way is a wall; on the ground only what is steep.
            Vector3 wall = stop.touch.normal;
            if (is_lifted || wall.y < least_upright_) {
                wall = wall.Flat().Normalised();
            }
            // Only the part along the wall is left. With 0.6 still to go in x and a wall whose
            // normal is (-0.71, 0, 0.71), about (0.3, 0, 0.3) remains.
            way = ProjectOnPlane(direction * (length - stop.touch.distance), wall);
            // The new way would lead back into the wall before. In the first turn last_wall is
            // zero and this can't happen.
            if (Dot(way, last_wall) < -kLeastWay) {  // a corner: along its edge
                const Vector3 edge = Cross(wall, last_wall).Normalised();
                way = edge * Dot(way, edge);
            }
            // Ends the slide once it no longer gains in the wanted direction, as when the way
            // meets a wall head on and nothing is left; otherwise the body could tremble in a
            // corner.
            if (Dot(way, wanted) <= 0.0f) {
                return;
            }
            way += wall * (way.Length() * 0.001f);  // or rounding would let it stick
            last_wall = wall;
        }
    }

    void PutDown(float length) {
        is_grounded_ = false;
        stands_on_steep_ = false;
        const Vector3 down = -Vector3::kUp;
        // Without a way down nothing is looked for, and the body counts as not grounded.
        if (length < kLeastWay) {
            return;
        }
        Stop stop = Look(down, length);
        if (stop.placed == nullptr) {
            moved_ += down * length;
            return;
        }
        moved_ += down * stop.touch.distance;
        // Steep ground counts as well; stands_on_steep_ tells the two apart.
        is_grounded_ = true;
        if (stop.touch.normal.y < least_upright_) {
            // With a slope limit of 45 degrees, a normal whose y is below about 0.71 is steep. At
            // an edge that may come only from the round end, so the surface behind it decides.
            stop.touch.normal = NormalBeyondEdge(stop);
            stands_on_steep_ = stop.touch.normal.y < least_upright_;
        }
        contacts_.push_back({stop.touch.point, stop.touch.normal, down});
        if (stands_on_steep_) {
            // What is left of the way down goes along the slope, so the body slips off instead of
            // standing there.
            const Vector3 along = ProjectOnPlane(down * (length - stop.touch.distance), stop.touch.normal);
            Go(along.Normalised(), along.Length());
        }
    }

    // A round body that rests on an edge touches it at a slant. What counts is the surface behind the edge.
    Vector3 NormalBeyondEdge(const Stop& stop) const {
        const Vector3& normal = stop.touch.normal;
        const Vector3 inward = -normal.Flat().Normalised();
        // Starts 0.01 further in and 0.1 above the contact and looks 0.2 down, so it finds a top
        // up to 0.1 above or below the edge. If it finds none, the slanted normal stays.
        const Ray ray{stop.touch.point + inward * 0.01f + Vector3::kUp * 0.1f, -Vector3::kUp};
        const std::optional<Touch> top = physics3d::CastRay(ray, 0.2f, stop.placed->shape, true);
        return top ? top->normal : normal;
    }

    Vector3 way_;
    Capsule shape_;
    float least_upright_;
    float step_height_;
    std::vector<const Placed*> obstacles_;  // only good while it runs
    std::vector<unsigned> stamps_;          // theirs
    std::vector<BodyContact> contacts_;
    Vector3 moved_;
    bool is_grounded_ = false;
    bool stands_on_steep_ = false;
};

void CharacterBody::SetRadius(float radius) {
    radius_ = radius;
    ShapeChanged();
}

void CharacterBody::SetHeight(float height) {
    height_ = height;
    ShapeChanged();
}

void CharacterBody::SetCentre(const Vector3& centre) {
    centre_ = centre;
    ShapeChanged();
}

void CharacterBody::MoveAtSpeed(const Vector3& velocity) {
    if (!IsActiveAndEnabled()) {
        return;
    }
    const float time = clock::FrameTime();
    // The speed grows until a move ends on something. In the first frame of 0.02 seconds it
    // becomes 0.196, a way of about 0.004 down, enough for PutDown to find the ground.
    fall_speed_ += kGravity * time;
    Move(Vector3{velocity.x, -fall_speed_, velocity.z} * time);
}

void CharacterBody::Move(const Vector3& way) {
    if (!IsActiveAndEnabled()) {
        return;
    }
    // Who stands asks the same in every frame.
    const auto mover = std::make_shared<Mover>(*this, object().transform().Position(), way);
    // A move that is used again still reports its contacts below, so on_contact is called in such
    // frames too.
    if (last_move_ == nullptr || !mover->BeginsLike(*last_move_)) {
        mover->Run();
        last_move_ = mover;
    }
    // Keeps the contacts alive through the loop: a listener may move the body again and so replace
    // last_move_.
    const std::shared_ptr<const Mover> move = last_move_;
    is_grounded_ = move->is_grounded();
    fall_speed_ = is_grounded_ ? 0.0f : fall_speed_;
    // Placed before the contacts are reported, so listeners find the body where it ended.
    object().transform().SetPosition(object().transform().Position() + move->moved());

    const Pin pin(this);  // a contact may end the body
    for (const BodyContact& contact : move->contacts()) {
        if (!IsExpired()) {
            on_contact(contact);
        }
    }
}

Vector3 CharacterBody::PlaceAfter(const Vector3& start, const Vector3& way) const {
    Mover mover(*this, start, way);
    mover.Run();
    return start + mover.moved();
}

physics3d::Shape CharacterBody::ShapeInWorld() const {
    const Transform& transform = object().transform();
    const Vector3 scale = transform.Scale();
    const float radius = radius_ * std::max(std::abs(scale.x), std::abs(scale.z));
    // Not turned with the object, so `from` is always the lower end, which Run needs to find the
    // foot. When the height is less than both round ends, half is 0 and a sphere remains.
    const Vector3 half{0.0f, std::max(height_ * std::abs(scale.y) * 0.5f - radius, 0.0f), 0.0f};
    const Vector3 centre = transform.TransformPoint(centre_);
    return Capsule{centre - half, centre + half, radius};
}

void CharacterBody::Fields(FieldVisitor& visit) {
    Collider::Fields(visit);
    visit("centre", centre_);
    visit("radius", radius_);
    visit("height", height_);
    visit("slope_limit", slope_limit);
    visit("step_height", step_height);
    visit("skin", skin);
}

}  // namespace engine
