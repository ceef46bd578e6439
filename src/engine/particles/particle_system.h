#pragma once

#include <optional>

#include "engine/picture/renderer.h"

namespace engine {

// A burst or a stream of small flat things that fly, fade and vanish, drawn with its material's texture. It plays
// whenever its object is shown, each time from the beginning. Where every particle is follows from the time alone, so
// nothing has to be stepped, and what nobody looks at costs nothing.
class ParticleSystem final : public Renderer {
public:
    float duration = 1.0f;  // seconds in which particles are born
    bool loops = false;     // begins again after that
    float lifetime = 1.0f;  // of a particle, at most; the shortest live half as long
    int burst = 0;          // particles born at the beginning
    float rate = 0.0f;      // and in every second from then on

    // In the object's own axes and units.
    Vector3 area;          // half the size of the box in which they are born
    Vector3 velocity;      // that all have, per second
    float spread = 1.0f;   // speed away from the middle, in all directions
    float gravity = 0.0f;  // pulls down in the world, per second and second
    float size = 0.1f;
    Color start_color;
    Color end_color{1.0f, 1.0f, 1.0f, 0.0f};

    // Seconds since the beginning. It goes on growing past the duration, also when the system loops.
    float Time() const;

    // Both reach the systems below the object too. Simulate begins anew, as if so many seconds had passed, and halts
    // there until Play.
    void Simulate(float seconds);
    void Play();

    Bounds WorldBounds() const override;
    void Draw(DrawList& list) const override;
    void OnEnabled() override;
    void Fields(FieldVisitor& visit) override;

private:
    void DrawParticle(DrawList& list, const Surface& surface, int index, float age) const;

    double started_ = 0.0;
    std::optional<float> halted_at_;
};

}  // namespace engine
