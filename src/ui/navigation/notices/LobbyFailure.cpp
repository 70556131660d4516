#include "ui/navigation/notices/LobbyFailure.h"

#include "api/responses/ApiResponseExtensions.h"
#include "shell/lifecycle/GameManager.h"
#include "ui/navigation/notices/SignOutNotice.h"

namespace zorna {

void LobbyFailure::Show(const ApiResponse& failure) {
    const auto goOn = [this] {
        const auto retry = m_retry.lock();
        retry ? (*retry)() : m_gameManager.SignOutOfGame();
    };
    const bool isUnheard = ApiResponseExtensions::IsClientConnectionError(failure);
    const Localizable reason{isUnheard ? "CLIENT_CONNECTION_ERROR" : "Error.ServiceError"};
    if (auto* notice = SignOutNotice{"Error.Title", reason}.Show(m_modalFactory, goOn)) {
        m_notice = notice;
        m_retry.reset();
    }
}

Subscription LobbyFailure::OfferRetry(std::function<void()> retry) {
    if (m_notice == nullptr || !m_notice->IsVisible()) {
        return {};
    }
    m_notice->SetCloseButtonLoca("Generic.Retry");
    auto offer = std::make_shared<const std::function<void()>>(std::move(retry));
    m_retry = offer;
    return Subscription(MakeLink([offer]() mutable { offer.reset(); }));
}

}  // namespace zorna
