#pragma once

#include "game/worlds/old/common/journey_works.h"
#include "game/worlds/old/train/passengers.h"

// What happens in the carriage, in the order of the story. Each event moves the train's state on.

namespace FldStg::Old::Train {

inline State& Story() {
    return Progress()._Train.state;
}

class TrainEvent : public StoryEvent {
public:
    TrainEvent(FldStgFloatingControl* area, FSCW_GimickCharaCtrl* passengers);

protected:
    const engine::Ref<FSCW_GimickCharaCtrl> m_passengers;
};

// The ride from the town to the park.
class FSCW_GimickFirstInEvent final : public TrainEvent {
public:
    using TrainEvent::TrainEvent;

private:
    void InitializeSetting() override;
    void ControlUpdate() override;
    Task<> Ride();
};

// After the park the grandparents look at a photo, and all fall asleep. When they wake up, she is gone.
class FSCW_GimickEvent7_8 final : public TrainEvent {
public:
    using TrainEvent::TrainEvent;

private:
    void InitializeSetting() override;
    void _LocalStartUpSetting() override;
    void ControlUpdate() override;
    Task<> LookAtThePhoto();
    Task<> WakeUp();

    bool m_isAsleep = false;  // not saved: who quits now sees the photo again
};

// When the fog has lifted the grandfather sees her from the window, and after their farewell he rides on alone.
class FSCW_GimickEvent10 final : public TrainEvent {
public:
    using TrainEvent::TrainEvent;

private:
    void InitializeSetting() override;
    void _LocalStartUpSetting() override;
    void ControlUpdate() override;
    Task<> FollowHer();
    Task<> RideOn();
    void OnEventCallBack(const std::string& text);
};

}  // namespace FldStg::Old::Train
