#include "bench/measure.h"

#include <algorithm>
#include <atomic>
#include <cstdint>
#include <cstdlib>
#include <new>

namespace {

std::atomic<long> s_allocations = 0;

}  // namespace

#if !__has_feature(address_sanitizer)  // which has its own
void* operator new(std::size_t size) {
    s_allocations.fetch_add(1, std::memory_order_relaxed);
    if (void* memory = std::malloc(std::max<std::size_t>(size, 1))) {
        return memory;
    }
    throw std::bad_alloc();
}
void operator delete(void* memory) noexcept {
    std::free(memory);
}
void operator delete(void* memory, std::size_t) noexcept {
    std::free(memory);
}
#endif

namespace bench {

long Allocations() {
    return s_allocations.load(std::memory_order_relaxed);
}

double ReferenceSeconds() {
    static const double seconds = [] {
        double best = 1.0;
        for (int attempt = 0; attempt < 1000; ++attempt) {
            const Clock::time_point start = Clock::now();
            std::uint64_t number = 1;
            for (int i = 0; i < 10'000; ++i) {
                number = number * 6364136223846793005u + 1442695040888963407u;
                benchmark::DoNotOptimize(number);
            }
            best = std::min(best, std::chrono::duration<double>(Clock::now() - start).count());
        }
        return best;
    }();
    return seconds;
}

}  // namespace bench
