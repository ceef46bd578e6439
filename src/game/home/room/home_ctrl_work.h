#pragma once

#include "engine/base/tracked.h"

namespace Home {

// What has the say in the home room for a while: the free room, a tutorial, or notices.
class IHomeCtrlWork : public engine::Tracked {
public:
    virtual void LocalInitialize() = 0;
    virtual void HomeUpdate() = 0;
    virtual bool IsEnd() const = 0;       // the next work may take over
    virtual bool IsPageExit() const = 0;  // what the player has selected may be done
};

}  // namespace Home
