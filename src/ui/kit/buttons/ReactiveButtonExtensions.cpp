#include "ui/kit/buttons/ReactiveButtonExtensions.h"

#include "core/time/Clock.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

constexpr int kBurst = 5;
constexpr Milliseconds kPauseAfterBurst = 1s;

}  // namespace

Subscription OnBurst(const Pressable& button, std::function<void()> action) {
    struct Taps {
        int count = 0;
        Subscription end;
    };
    const auto taps = std::make_shared<Taps>();
    return button.OnClickAsObservable().Subscribe([taps, action = std::move(action)](Unit) {
        ++taps->count;
        taps->end = Subscription(Clock::Current().After(kPauseAfterBurst, [held = std::weak_ptr(taps), action] {
            const auto burst = held.lock();
            if (burst && std::exchange(burst->count, 0) >= kBurst) {
                action();
            }
        }));
    });
}

}  // namespace zorna
