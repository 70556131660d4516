#include "api/interceptors/GameSession.h"

#include "core/collections/Texts.h"

namespace zorna {

void HeaderToken::AddToRequest(RequestMessage& request) const {
    if (!m_currentToken.empty()) {
        request.Headers.Add(m_key, m_currentToken);
    }
}

void HeaderToken::UpdateFromResponse(const ResponseMessage& response) {
    if (const std::string* token = response.Headers.Find(m_key)) {
        m_currentToken = *token;
    }
}

void HeaderToken::SetToken(std::string_view token) { m_currentToken = IsBlank(token) ? "" : token; }

void GameSession::AddSessionToRequest(RequestMessage& request) {
    m_sessionToken.AddToRequest(request);
    if (!request.IsGet()) {
        m_securityToken.AddToRequest(request);
    }
}

void GameSession::UpdateSessionFromResponse(const ResponseMessage& response) {
    m_sessionToken.UpdateFromResponse(response);
    m_securityToken.UpdateFromResponse(response);
}

void GameSession::Clear() {
    m_sessionToken.SetToken("");
    m_securityToken.SetToken("");
}

}  // namespace zorna
