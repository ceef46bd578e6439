#pragma once

#include <array>
#include <optional>
#include <span>

#include "catalogue/ids.h"
#include "engine/base/maths.h"
#include "game/worldmap/world_map_define.h"

// What the world map shows in each of its states, and what its events play.

namespace WorldMap {

using namespace WorldMapDefine;

struct MapIcon {
    EventIconCode icon;
    engine::Vector3 position;                        // in the world
    std::optional<engine::Vector3> player_position;  // below the map: where the player's icon goes for its events
};

// One state of the map.
struct WorldMapStageEventPrm {
    std::span<const MapIcon> IconList;
    EventIconCode PlayCharIconCode;  // the player's
    std::span<const RequireEventCode> RequireEventCodeList;
    std::span<const OptionalEventCode> OptionalEventCodeList;
    std::span<const NiboshiEventCode> NiboshiEventCodeList;
};

struct WorldMapEventPrm {
    enum class RsrcType { None, Movie, Timeline };
    enum class PlayCntType {
        OneTime,  // its bubble is gone once it has been seen
        Repeat,
    };
    static constexpr std::array<kvatRsrc::RsrcWebm::eID, 2> kNoMovies{kvatRsrc::RsrcWebm::eID{-1},
                                                                      kvatRsrc::RsrcWebm::eID{-1}};

    EventSpeechBubble _SpeechBubble;
    RsrcType _RsrcType = RsrcType::None;
    std::array<kvatRsrc::RsrcWebm::eID, 2> _MovIDs = kNoMovies;  // one after the other; NONE for none
    kvatRsrc::RsrcTemplate::eID _PrefID{-1};                     // of a timeline
    kvatRsrc::RsrcWav::eID _WavID{-1};
    PlayCntType _PlayCntType = PlayCntType::OneTime;
    bool _IsEnvMask = false;  // the surroundings are silent meanwhile
    float _BgmVolVal = 1.0f;  // what is left of the music
};

struct WorldMapSpeechBubblePrm {
    EventIconCode TargetIcon;  // carries the bubble
    engine::Vector3 Offset;
    SpeechBubbleDirType DirType;
};

namespace WorldMapEventData {

const WorldMapStageEventPrm& GetStageEvent(EventCode state);

kvatRsrc::RsrcTemplate::eID GetIconTemplate(EventIconCode icon);
const WorldMapSpeechBubblePrm* GetSpeechBubble(EventSpeechBubble bubble);  // none for the grandfather's

// None for the codes that only name what a visit leads to.
const WorldMapEventPrm* GetEvent(RequireEventCode code);
const WorldMapEventPrm* GetEvent(OptionalEventCode code);
const WorldMapEventPrm* GetEvent(NiboshiEventCode code);

}  // namespace WorldMapEventData

}  // namespace WorldMap
