#pragma once

namespace Stage {

// Whether a stage is played as the story's next one, or was chosen again. StageController calls it its own.
enum class PlayType { ScenarioPlay, SelectPlay };

}  // namespace Stage
