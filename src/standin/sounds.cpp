#include "standin/sounds.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "standin/names.h"

namespace standin {

namespace {

using Samples = std::vector<std::int16_t>;

enum class Kind { Effect, Surroundings, Music, Jingle };

Kind KindOf(std::string_view name) {
    // "snd0302seaplroll21": the kind stands behind the area's four digits.
    const std::string_view rest = name.size() > 7 ? name.substr(7) : name;
    return rest.starts_with("bgm")   ? Kind::Music
           : rest.starts_with("env") ? Kind::Surroundings
           : rest.starts_with("me")  ? Kind::Jingle
                                     : Kind::Effect;
}

float LengthOf(std::string_view name, Kind kind) {
    if (name.starts_with("snd1013") && kind != Kind::Effect) {
        return 1.0f;  // as long as its video
    }
    if (kind == Kind::Effect) {
        return Has(name, "mbx") ? 1.5f : 0.2f;  // the music box plays a phrase at a time
    }
    return kind == Kind::Jingle ? 1.5f : 2.0f;
}

// Steps of a friendly scale above the name's own key.
float PitchOf(unsigned step, unsigned key) {
    static constexpr std::array<int, 5> kScale = {0, 2, 4, 7, 9};
    const int half_tones = kScale[step % kScale.size()] + 12 * static_cast<int>(step / kScale.size() % 2);
    return 261.63f * std::pow(2.0f, static_cast<float>(half_tones + static_cast<int>(key % 12)) / 12.0f);
}

void AddNote(Samples& samples, float start, float length, float pitch, float loudness) {
    const auto first = static_cast<std::size_t>(start * engine::kSamplesPerSecond);
    const auto count = static_cast<std::size_t>(length * engine::kSamplesPerSecond);
    for (std::size_t i = 0; i < count && first + i < samples.size(); ++i) {
        const float time = static_cast<float>(i) / engine::kSamplesPerSecond;
        const float fade_in = std::min(1.0f, time * 200.0f);
        const float fade_out = std::min(1.0f, (length - time) * 100.0f);
        const float wave =
            std::sin(2.0f * engine::kPi * pitch * time) + 0.25f * std::sin(4.0f * engine::kPi * pitch * time);
        const float value = wave * std::exp(-4.0f * time / length) * fade_in * fade_out * loudness * 12000.0f;
        samples[first + i] = static_cast<std::int16_t>(std::clamp(samples[first + i] + value, -32000.0f, 32000.0f));
    }
}

Samples Play(std::string_view name, Kind kind, float length) {
    Samples samples(static_cast<std::size_t>(length * engine::kSamplesPerSecond));
    const unsigned hash = HashOf(name);
    if (kind == Kind::Effect && length < 0.5f) {
        const bool is_step = Has(name, "sefot");  // heard all the time: low and soft
        AddNote(samples, 0.0f, length, PitchOf(hash % 10, hash / 16) * (is_step ? 0.25f : 1.0f),
                is_step ? 0.35f : 0.8f);
        return samples;
    }
    // Quarter-second notes: each has faded out when the next begins, so a loop closes without a click.
    const float beat = 0.25f;
    const float loudness = kind == Kind::Surroundings ? 0.2f : 0.5f;
    unsigned step = hash % 5;
    for (float start = 0.0f; start + beat <= length; start += beat) {
        AddNote(samples, start, beat, PitchOf(step, hash / 16) * (kind == Kind::Surroundings ? 0.5f : 1.0f), loudness);
        step = (step + 1 + HashOf(name.substr(0, 1 + step % name.size())) % 3) % 10;
    }
    return samples;
}

}  // namespace

engine::SoundClipPtr SoundNamed(std::string_view name) {
    const Kind kind = KindOf(name);
    const float length = LengthOf(name, kind);
    return std::make_shared<engine::SoundClip>(
        std::string(name), length, [name = std::string(name), kind, length] { return Play(name, kind, length); });
}

}  // namespace standin
