#pragma once

#include "game/zoom/kit/close_up.h"

namespace FldStg::Adu::House {

// A board of the fence with three signs on it, only to look at. C, B and A are the columns of the letter box's answer;
// D belongs to none.
class ZoomFence final : public Zoom::CloseUp {
public:
    enum class Type { A, B, C, D };

    explicit ZoomFence(Type type);

private:
    void ContentInit() override;

    Type _type;
};

}  // namespace FldStg::Adu::House
