#pragma once

#include <cstdint>
#include <span>

#include "catalogue/ids.h"
#include "engine/base/maths.h"

// Which objects of a world carry speech bubbles, and what the bubbles show.

namespace SpeechBubble {

struct SpeechBubbleClass {
    engine::Vector3 position;                      // from the object, in its own coordinates
    kvatRsrc::RsrcTemplate::eID speechBubbleID{};  // the frame; NONE shows the content without one
    std::span<const kvatRsrc::RsrcTemplate::eID> contentIDList;
    bool isBig = false;  // shows every content, a small bubble only the first
};

struct Data {
    kvatRsrc::RsrcTemplate::eID targetObjectID{};
    std::span<const SpeechBubbleClass> speechBubbleList;
};

namespace SpeechBubbleData {

enum class eStageID : std::int32_t { ST1, ST3, ST4, ST5, ST6, ST7, ST8, ST9, ST10, ST11 };

// A target whose name is contained in another target's name stands after it: the first match counts.
extern const std::span<const Data> ST1_speechBubbleDataList;   // Red
extern const std::span<const Data> ST3_speechBubbleDataList;   // Yellow
extern const std::span<const Data> ST4_speechBubbleDataList;   // Green
extern const std::span<const Data> ST5_speechBubbleDataList;   // Mago
extern const std::span<const Data> ST6_speechBubbleDataList;   // Blue
extern const std::span<const Data> ST7_speechBubbleDataList;   // Cld
extern const std::span<const Data> ST8_speechBubbleDataList;   // Yng
extern const std::span<const Data> ST9_speechBubbleDataList;   // Adu
extern const std::span<const Data> ST10_speechBubbleDataList;  // Old
extern const std::span<const Data> ST11_speechBubbleDataList;  // Final

}  // namespace SpeechBubbleData
}  // namespace SpeechBubble
