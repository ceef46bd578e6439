#pragma once

// The capsule machine.
namespace Gacha::GachaController {

inline bool IsEnablePlayGacha() {  // there is a medal, or a free play is left today
    return false;
}

}  // namespace Gacha::GachaController
