#include "account/signin/AuthenticationToken.h"

#include "account/signin/AuthType.h"

namespace zorna {

AuthenticationToken AuthenticationToken::Failed(AuthType type, std::string error, bool isCancelled) {
    AuthenticationToken token;
    token.Type = type;
    token.IsCancelled = isCancelled;
    token.Body = {{"error", error}};
    token.Error = std::move(error);
    return token;
}

}  // namespace zorna
