#pragma once

#include "ui/kit/buttons/BusyUntil.h"
#include "ui/kit/buttons/Pressable.h"

namespace zorna {

/// Runs an operation at each press. The button is busy until that has ended, however it ends, also when nobody holds
/// the subscription any more.
template <std::invocable F>
[[nodiscard]] Subscription OnClickInactiveWhile(Pressable& button, F onClick) {
    return button.OnClickAsObservable().Subscribe([&button, onClick = std::move(onClick)](Unit) {
        BusyUntil(button, onClick(), [](const auto&) {}).UntilItEnds();
    });
}

/// Runs an action a second after five or more quick taps: for something that hides behind a picture.
[[nodiscard]] Subscription OnBurst(const Pressable& button, std::function<void()> action);

}  // namespace zorna
