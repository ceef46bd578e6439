#pragma once

#include "engine/base/maths.h"
#include "engine/scene/component.h"

namespace engine {

// A burst or a stream of small things that fly, fade and vanish. It plays whenever its object is shown, each time from
// the beginning. Where every particle is follows from the time alone, so a hidden or unseen system costs nothing.
class ParticleSystem final : public Component {
public:
    float duration = 5.0f;  // seconds in which particles are born, again and again if it loops
    bool loops = true;
    float lifetime = 5.0f;  // of a particle, at most
    float rate = 10.0f;     // particles born in a second
    int burst = 0;          // particles born at once at the beginning

    float Time() const;  // seconds since the beginning; it goes on growing past the duration, loop or not

    // Both reach the systems below the object too. Simulate begins anew, as if so many seconds had passed, and halts
    // there until Play.
    void Simulate(float seconds);
    void Play();

    void OnEnabled() override;
    void Fields(FieldVisitor& visit) override;

private:
    float started_ = 0.0f;
};

}  // namespace engine
