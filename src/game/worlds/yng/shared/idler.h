#pragma once

#include "game/works/base/anim_class.h"
#include "game/works/base/gimmick.h"

namespace FldStg::Yng {

// A small animal that does nothing but move a little, if it is there when the area starts.
class Idler final : public Common::Gimmick {
public:
    Idler(FldStgFloatingControl* area, Common::ObjectID figure, Common::AnimID clip)
        : Gimmick(area), m_figure(figure), m_clip(clip) {}

private:
    Task<> LoadAsync() override {
        ReqAddLoadResource(m_clip);
        return {};
    }
    void InitializeSetting() override { m_body.SetObject(ObjectOf(m_figure)); }
    void _LocalStartUpSetting() override {
        if (ObjectOf(m_figure).IsActiveInScene()) {
            m_body.Loop(m_clip);
        }
    }

    Common::ObjectID m_figure;
    Common::AnimID m_clip;
    Common::AnimClass m_body;
};

}  // namespace FldStg::Yng
