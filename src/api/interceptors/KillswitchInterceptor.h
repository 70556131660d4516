#pragma once

#include "api/interceptors/IInterceptor.h"

namespace zorna {

/// Stops a client for good once an answer says that there is no point in asking on. That answer still reaches
/// everybody; every later request is answered here, with a handled answer.
class KillswitchInterceptor final : public IInterceptor {
public:
    using Test = std::function<bool(const ApiResponse&)>;

    explicit KillswitchInterceptor(Test shouldKill)
        : m_shouldKill(std::move(shouldKill)) {}
    Task<Answer> Intercept(std::shared_ptr<RequestMessage> request, Next next) override;

private:
    Test m_shouldKill;
    bool m_isKilled = false;
};

}  // namespace zorna
