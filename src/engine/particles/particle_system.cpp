/*
 * Works out each particle afresh from a single time instead of keeping a list of living ones. Draw
 * finds the rounds whose particles may still be alive, derives every birth time from the
 * particle's index and hands the age to DrawParticle, which turns index and age into a place, a
 * colour and a quad facing the camera. The only state behind this is started_ and halted_at_:
 * OnEnabled, Simulate and Play change them, and Time makes of them the time that Draw uses.
 */
#include "engine/particles/particle_system.h"

#include <algorithm>
#include <cmath>
#include <cstdint>

#include "engine/picture/camera.h"
#include "engine/run/clock.h"
#include "engine/scene/scene_object.h"

namespace engine {

namespace {

constexpr int kMostDrawn = 500;

// -1 to 1, always the same for the same particle and use.
float Chance(int particle, int use) {
    // Eight numbers are set aside for each particle. DrawParticle uses 0 to 6; a use of 8 would
    // repeat use 0 of the next particle.
    auto bits = static_cast<std::uint32_t>(particle * 8 + use) * 0x9e3779b9u;
    bits = (bits ^ (bits >> 16)) * 0x85ebca6bu;
    bits = (bits ^ (bits >> 13)) * 0xc2b2ae35u;
    // 24 bits are left, 0 to 16777215. Divided by 8388608, less 1, they reach from -1 to just
    // below 1.
    return static_cast<float>((bits ^ (bits >> 16)) >> 8) / static_cast<float>(1 << 23) - 1.0f;
}

}  // namespace

float ParticleSystem::Time() const {
    return halted_at_.value_or(static_cast<float>(clock::SecondsSinceStart() - started_));
}

void ParticleSystem::OnEnabled() {
    started_ = clock::SecondsSinceStart();
    halted_at_.reset();
}

void ParticleSystem::Simulate(float seconds) {
    for (ParticleSystem* system : object().GetAllInTree<ParticleSystem>()) {
        system->halted_at_ = seconds;
    }
}

void ParticleSystem::Play() {
    for (ParticleSystem* system : object().GetAllInTree<ParticleSystem>()) {
        if (system->halted_at_) {
            // Moves the beginning back so that Time goes on from the halt: at second 100, halted
            // at 2.5, it becomes 97.5.
            system->started_ = clock::SecondsSinceStart() - *system->halted_at_;
            system->halted_at_.reset();
        }
    }
}

Bounds ParticleSystem::WorldBounds() const {
    const Transform& transform = object().transform();
    const Vector3 scale = transform.Scale();
    const float reach = area.Length() + (velocity.Length() + spread) * lifetime + size;
    const float fall = 0.5f * std::abs(gravity) * lifetime * lifetime;
    const float largest = std::max({std::abs(scale.x), std::abs(scale.y), std::abs(scale.z)});
    // The fall is added unscaled because gravity pulls in world units.
    return {transform.Position(), Vector3::kOne * (reach * largest) + Vector3{0.0f, fall, 0.0f}};
}

void ParticleSystem::Draw(DrawList& list) const {
    if (list.camera() == nullptr || duration <= 0.0f || lifetime <= 0.0f) {
        return;
    }
    const Surface surface = SurfaceFor(nullptr, list);
    const float time = Time();
    const int born_in_round = burst + FloorToInt(rate * duration);
    const int last_round = loops ? FloorToInt(time / duration) : 0;
    // With a duration of 1, a lifetime of 2.5 and a time of 4.2 the rounds are 1 to 4; whatever
    // round 0 bore is older than 3.2.
    const int first_round = loops ? std::max(FloorToInt((time - lifetime) / duration), 0) : 0;
    int drawn = 0;
    for (int round = first_round; round <= last_round; ++round) {
        for (int i = 0; i < born_in_round && drawn < kMostDrawn; ++i) {
            // A rate of 0 never divides here, since every i is then below burst.
            const float born = i < burst ? 0.0f : static_cast<float>(i - burst) / rate;
            const float age = time - static_cast<float>(round) * duration - born;
            // Births only get later as i grows, so the rest of the round is unborn too.
            if (age < 0.0f) {
                break;
            }
            if (age < lifetime) {
                DrawParticle(list, surface, round * born_in_round + i, age);
                ++drawn;
            }
        }
    }
}

void ParticleSystem::DrawParticle(DrawList& list, const Surface& surface, int index, float age) const {
    // Between half the lifetime and all of it, which is why Draw may skip by lifetime alone.
    const float life = lifetime * (0.75f + 0.25f * Chance(index, 0));
    if (age >= life) {
        return;
    }
    const Vector3 start = Scale(area, {Chance(index, 1), Chance(index, 2), Chance(index, 3)});
    const Vector3 away{Chance(index, 4), Chance(index, 5), Chance(index, 6)};
    const Transform& transform = object().transform();
    const Vector3 place = transform.TransformPoint(start + (velocity + away.Normalised() * spread) * age) -
                          Vector3::kUp * (0.5f * gravity * age * age);

    const Transform& eye = list.camera()->object().transform();
    const Vector3 right = eye.Right() * (size * 0.5f * std::abs(transform.Scale().x));
    const Vector3 up = eye.Up() * (size * 0.5f * std::abs(transform.Scale().y));
    const Vector3 corners[] = {place - right - up, place - right + up, place + right + up, place + right - up};
    const Color color = Lerp(start_color, end_color, age / life) * MaterialColor();
    list.AddQuad(corners, {0.0f, 0.0f, 1.0f, 1.0f}, PackColor(color), surface, place);
}

void ParticleSystem::Fields(FieldVisitor& visit) {
    visit("duration", duration);
    visit("loops", loops);
    visit("lifetime", lifetime);
    visit("burst", burst);
    visit("rate", rate);
    visit("area", area);
    visit("velocity", velocity);
    visit("spread", spread);
    visit("gravity", gravity);
    visit("size", size);
    visit("start_color", start_color);
    visit("end_color", end_color);
}

}  // namespace engine
