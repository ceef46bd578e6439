#pragma once

// The capsule machine.
namespace Gacha::GachaController {

bool IsEnablePlayGacha();  // there is a medal, or a free play is left today

}  // namespace Gacha::GachaController
