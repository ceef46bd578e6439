#pragma once

class FldStgMapControl;
class scr_CharaBaseControl;

// What the gimmicks ask of the blue cat.

namespace FldStg::Blue::Cat {

// It has joined, but doesn't follow. The girl then refuses whatever would carry her away.
bool IsLagging(const FldStgMapControl& map);

void SitAndListen(scr_CharaBaseControl& cat);  // its pose whenever it stands still
void Follow(scr_CharaBaseControl& cat);        // in its usual pose again

}  // namespace FldStg::Blue::Cat
