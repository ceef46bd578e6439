#include "game/system/animation/model_motion_controller.h"

#include <utility>

void scr_ModelMotionController::_ChangeSetAnimClipPack(eLayerLIST _Layer, AnimatiionClipPack* _AnimClipPack,
                                                       float f_BlendTimeSec, AnimatiionClipPack* _ConnectAnimClipPack,
                                                       float _ConnectBlendTimeSec,
                                                       AnimClipExecEventHandler _EventHandler, float f_UpdtSpeedValue) {
    m_AcpExecEventHandlers.at(static_cast<std::size_t>(_Layer)) = std::move(_EventHandler);
    ChangePack(static_cast<int>(_Layer), _AnimClipPack, f_BlendTimeSec, _ConnectAnimClipPack, _ConnectBlendTimeSec,
               f_UpdtSpeedValue);
}

void scr_ModelMotionController::_ReqSetStartOffsetTime(eLayerLIST _Layer, float offsetTime) {
    m_AnimClipPackSetList.at(static_cast<std::size_t>(_Layer)).m_NowMain->_SetAnimTimer(offsetTime);
}

void scr_ModelMotionController::Report(int layer, eUpdateRES result, eTermINFO term, bool is_intro) {
    m_AcpExecEventHandlers[layer](&object(), static_cast<eLayerLIST>(layer), result, term, is_intro);
}
