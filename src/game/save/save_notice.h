#pragma once

// Tells the player, in his language, that the game can't be saved: a line over everything, once in a run. It goes by
// itself, and nothing waits for it.
void ShowSaveNotice();
