#pragma once

namespace app {

// A small field without a story: the girl, her cat, a box to carry and a plate to put it on. It runs on the real
// characters, camera and touches, but needs no page and no save. The next step begins it.
void OpenSmallField();

}  // namespace app
