#pragma once

// Makes the game's components known by name, for the scenes and templates that hold them. Once per run, before the
// first load.
void RegisterGameComponents();
