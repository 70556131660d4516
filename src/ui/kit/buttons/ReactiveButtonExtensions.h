#pragma once

#include <vector>

#include "ui/kit/buttons/Pressable.h"

namespace zorna {

/// Runs an operation at each press and locks the button, and those linked with it, until the operation's stream has
/// ended, however it ends. Whoever holds the subscription keeps the binding.
[[nodiscard]] Subscription OnClickInactiveWhile(
    Pressable& button, std::function<Observable<Unit>()> onClick, const std::vector<Pressable*>& linkedButtons = {});

template <std::invocable F>
[[nodiscard]] Subscription OnClickInactiveWhile(
    Pressable& button, F onClick, const std::vector<Pressable*>& linkedButtons = {}) {
    return OnClickInactiveWhile(button,
        std::function<Observable<Unit>()>([onClick = std::move(onClick)] { return onClick().AsUnit(); }),
        linkedButtons);
}

/// Runs an action when a second has passed after five quick taps or more: for what hides behind a picture.
[[nodiscard]] Subscription OnBurst(const Pressable& button, std::function<void()> action);

}  // namespace zorna
