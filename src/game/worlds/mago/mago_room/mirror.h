#pragma once

#include "game/zoom/kit/close_up.h"

namespace FldStg::Mago::MagoRoom {

// Mago's mirror, in which a connect shows her a memory. There is nothing to do: the memory plays, and the window stays
// open until the connect closes it.
class Zoom_GimmickConnect final : public Zoom::CloseUp {
public:
    enum class TemplateID { Base, MotherTlObj, FatherTlObj, LivingTlObj, LivingAftObj };
    struct ConnectParam : Zoom::IZoomContentParameter {
        explicit ConnectParam(TemplateID id) : templateID(id) {}
        TemplateID templateID;
    };

    Zoom_GimmickConnect();

private:
    void ContentLocalStart() override;
    void ContentLocalCloseEnd() override;

    TemplateID Memory() const;  // Base when none was named
    engine::Task<> PlayMemory(engine::Ref<engine::SceneObject> timeline);

    TemplateID m_lastTemplate = TemplateID::Base;  // isn't played again
};

}  // namespace FldStg::Mago::MagoRoom
