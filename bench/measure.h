#pragma once

#include <benchmark/benchmark.h>

#include <chrono>

// Machines differ: every figure is also given as a multiple of a reference loop that is timed in the same run.

namespace bench {

using Clock = std::chrono::steady_clock;

// Seconds that the reference loop takes here: 10,000 dependent steps through whole numbers, about 10 microseconds.
double ReferenceSeconds();

// All memory requests of the program so far.
long Allocations();

// Runs `work` as often as the benchmark asks, and adds the columns "allocations" (of one run) and "of_reference".
template <class Work>
void Measure(benchmark::State& state, Work work) {
    const long allocations = Allocations();
    work();
    state.counters["allocations"] = static_cast<double>(Allocations() - allocations);

    const Clock::time_point start = Clock::now();
    for (auto _ : state) {
        work();
    }
    const std::chrono::duration<double> taken = Clock::now() - start;
    state.counters["of_reference"] = taken.count() / static_cast<double>(state.iterations()) / ReferenceSeconds();
}

}  // namespace bench
