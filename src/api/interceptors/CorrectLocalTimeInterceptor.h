#pragma once

#include "api/interceptors/IInterceptor.h"

namespace zorna {

class ServerDateTime;

/// Sets the server's clock from the dates of its answers.
class CorrectLocalTimeInterceptor final : public IInterceptor {
public:
    explicit CorrectLocalTimeInterceptor(ServerDateTime& serverDateTime)
        : m_serverDateTime(serverDateTime) {}
    Task<Answer> Intercept(std::shared_ptr<RequestMessage> request, Next next) override;

private:
    ServerDateTime& m_serverDateTime;
};

}  // namespace zorna
