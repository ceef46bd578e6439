#pragma once

namespace engine {

// Makes the engine's own components known by name. Each run begins with it.
void RegisterEngineComponents();

}  // namespace engine
