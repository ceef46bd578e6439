#pragma once

#include "game/works/base/gimmick.h"

namespace FldStg::Common {

// The base of a work in which a cat waits for the girl and gives her its bell.
class CatMeeting : public Gimmick, public JoinBuddy::IFldStgCtrlWorkJoinBuddy {
public:
    using Gimmick::Gimmick;

protected:
    // The cat keeps its pose until the girl has come to it. The glitter marks where its bell lies.
    Task<> TakeBell(TimelineSetup timeline, eItemID bell, ObjectID glitter);
};

}  // namespace FldStg::Common
