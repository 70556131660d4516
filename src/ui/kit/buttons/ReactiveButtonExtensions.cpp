#include "ui/kit/buttons/ReactiveButtonExtensions.h"

#include <QPointer>

#include "core/logging/Log.h"
#include "core/time/Clock.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

constexpr int kBurst = 5;
constexpr Milliseconds kPauseAfterBurst = 1s;

/// The buttons of one binding. An operation may outlive them and the binding.
struct LockedButtons {
    void SetInteractable(bool isInteractable) {
        isRunning = !isInteractable;
        for (const QPointer<Pressable>& button : buttons) {
            if (isBound && button) {
                button->SetInteractable(isInteractable);
            }
        }
    }

    std::vector<QPointer<Pressable>> buttons;
    bool isBound = true;
    bool isRunning = false;
};

}  // namespace

Subscription OnClickInactiveWhile(
    Pressable& button, std::function<Observable<Unit>()> onClick, const std::vector<Pressable*>& linkedButtons) {
    const auto locked = std::make_shared<LockedButtons>();
    locked->buttons.emplace_back(&button);
    locked->buttons.insert(locked->buttons.end(), linkedButtons.begin(), linkedButtons.end());
    locked->SetInteractable(true);

    const Link clicks = button.OnClickAsObservable().Connect({[locked, onClick = std::move(onClick)](const Unit&) {
        if (locked->isRunning) {
            return;
        }
        locked->SetInteractable(false);
        Observer<Unit> end;
        end.OnNext = [](const Unit&) {};
        end.OnError = [locked](const std::exception_ptr& error) {
            LogException(error);
            locked->SetInteractable(true);
        };
        end.OnCompleted = [locked] { locked->SetInteractable(true); };
        try {
            onClick().Subscribe(std::move(end)).UntilItEnds();
        } catch (...) {
            locked->SetInteractable(true);
            throw;
        }
    }});
    return Subscription(JoinLinks({clicks, MakeLink([locked] { locked->isBound = false; })}));
}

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
