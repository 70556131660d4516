/*
 * Times how long a ReactiveProperty takes to pass one new value to 1,000 subscribers, and counts
 * this thread's heap allocations meanwhile.
 */
#include <benchmark/benchmark.h>

#include "Allocations.h"
#include "core/streams/ReactiveProperty.h"

namespace zorna {
namespace {

/// One changed value to all followers; "allocations" stays 0.
void PublishToFollowers(benchmark::State& state) {
    ReactiveProperty<std::int64_t> property;
    std::int64_t sum = 0;
    Lifetime lifetime;
    for (std::int64_t i = 0; i < state.range(0); ++i) {
        property.Subscribe([&sum](std::int64_t value) { sum += value; }).AddTo(lifetime);
    }
    std::int64_t value = 0;
    // Taken after the subscriptions, so that their own allocations are left out.
    const auto before = AllocationCount();
    for (auto _ : state) {
        // The value rises each time, so no assignment repeats the last one.
        property = ++value;
    }
    state.counters["allocations"] = static_cast<double>(AllocationCount() - before);
    benchmark::DoNotOptimize(sum);
}
BENCHMARK(PublishToFollowers)->Arg(1'000);

}  // namespace
}  // namespace zorna
