#include "api/requests/RequestContinuation.h"

#include "core/logging/Log.h"

namespace zorna {

void RequestContinuation::Invoke(std::function<void()> onEnded) const {
    const Streams streams = m_start ? m_start() : Streams();
    // One more than the streams, so that nothing ends before all have been subscribed to.
    const auto end = [open = std::make_shared<std::size_t>(streams.size() + 1), onEnded = std::move(onEnded)] {
        if (--*open == 0) {
            onEnded();
        }
    };
    for (const auto& stream : streams) {
        stream
            .SubscribeOnce([](const Unit&) {},
                [end](const std::exception_ptr& error) {
                    LogException(error);
                    end();
                },
                end)
            .UntilItEnds();
    }
    end();
}

}  // namespace zorna
