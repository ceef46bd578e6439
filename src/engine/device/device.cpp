#include "engine/device/device.h"

namespace engine::device {

void DeliverAnswers() {}

}  // namespace engine::device
