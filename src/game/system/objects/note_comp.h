#pragma once

#include <string>

#include "engine/scene/component.h"

// A designer's note on an object.
class NoteComp final : public engine::Component {
public:
    std::string memo;

    void OnStart() override { SetEnabled(false); }
    void Fields(engine::FieldVisitor& visit) override { visit("memo", memo); }
};
