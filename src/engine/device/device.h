#pragma once

namespace engine::device {

void DeliverAnswers();  // delivers what services have answered

}  // namespace engine::device
