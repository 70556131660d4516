#include "api/requests/RequestContinuation.h"

#include "core/logging/Log.h"

namespace zorna {

void RequestContinuation::Invoke(std::function<void()> onEnded) const {
    /// Every open stream holds this, so that `onEnded` is called when the last one has ended or was abandoned.
    struct Open {
        explicit Open(std::function<void()> action)
            : onEnded(std::move(action)) {}
        Open(const Open&) = delete;
        Open& operator=(const Open&) = delete;
        ~Open() { onEnded(); }
        std::function<void()> onEnded;
    };
    const auto open = std::make_shared<Open>(std::move(onEnded));
    for (const auto& stream : m_start ? m_start() : Streams()) {
        stream
            .SubscribeOnce(
                [open](const Unit&) {}, [open](const std::exception_ptr& error) { LogException(error); }, [open] {})
            .UntilItEnds();
    }
}

}  // namespace zorna
