#include "core/streams/EnableTrigger.h"

#include <utility>

namespace zorna {

void EnableTrigger::Keep(Subscription subscription, std::function<void()> onDisable) {
    if (m_kept.size() == m_kept.capacity()) {
        std::erase_if(m_kept, [](const Kept& kept) { return !kept.onDisable && kept.subscription.IsDisposed(); });
    }
    m_kept.push_back({std::move(subscription), std::move(onDisable)});
}

void EnableTrigger::End(bool runActions) {
    const auto ending = std::exchange(m_kept, {});
    for (const auto& kept : ending) {
        if (runActions && kept.onDisable) {
            kept.onDisable();
        }
        kept.subscription.Dispose();
    }
}

}  // namespace zorna
