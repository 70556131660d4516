#pragma once

#include <functional>
#include <memory>

#include "api/interceptors/IInterceptor.h"

namespace zorna {

/// What the player does anywhere in the game may be what the introduction asks for: after each write that has worked,
/// it looks at once. Neither the answer nor the next write waits for that.
class UpdateIpiTasksInterceptor final : public IInterceptor {
public:
    /// `onWritten` is called no more when `owner` is gone.
    UpdateIpiTasksInterceptor(std::weak_ptr<const void> owner, std::function<void()> onWritten)
        : m_owner(std::move(owner))
        , m_onWritten(std::move(onWritten)) {}

    Task<Answer> Intercept(std::shared_ptr<RequestMessage> request, Next next) override;

private:
    std::weak_ptr<const void> m_owner;
    std::function<void()> m_onWritten;
};

}  // namespace zorna
