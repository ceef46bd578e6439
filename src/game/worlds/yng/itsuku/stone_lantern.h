#pragma once

#include "game/zoom/kit/close_up.h"

namespace FldStg::Yng::Itsuku {

// One of five stone lanterns, only to look at. Its animal, marks and candle tell how one paper lantern must be.
class ZoomStoneLantern final : public Zoom::CloseUp {
public:
    enum class Type { A, B, C, D, E };

    explicit ZoomStoneLantern(Type type);

private:
    void ContentInit() override;

    Type _type;
};

}  // namespace FldStg::Yng::Itsuku
