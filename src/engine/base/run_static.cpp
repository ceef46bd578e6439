/*
 * Lists the slots filled during a run in the order in which their values were finished, so that
 * closing the run can clear them backwards, each before whatever it used while being made.
 */
#include "engine/base/run_static.h"

#include <stdexcept>
#include <vector>

#include "engine/base/log.h"
#include "engine/base/tracked.h"

namespace engine {

namespace {

enum class Phase { Closed, Open, Closing };

Phase s_phase = Phase::Closed;
std::vector<RunStaticSlot*> s_slots;

}  // namespace

void RegisterRunStatic(RunStaticSlot* slot) {
    if (s_phase == Phase::Closed) {
        throw std::logic_error("Used while no run is open: " + ReadableTypeName(*slot->type));
    }
    if (s_phase == Phase::Closing) {
        ReportError("Used after its end: " + ReadableTypeName(*slot->type));
    }
    s_slots.push_back(slot);
}

void OpenRunStatics() {
    s_phase = Phase::Open;
}

void CloseRunStatics() {
    s_phase = Phase::Closing;
    while (!s_slots.empty()) {
        RunStaticSlot* const newest = s_slots.back();
        // Taken off before it is cleared, because its destructor may fill slots again, even this
        // one; the loop clears those too.
        s_slots.pop_back();
        newest->clear(newest);
    }
    s_phase = Phase::Closed;
}

}  // namespace engine
