#pragma once

#include <functional>
#include <map>
#include <memory>

#include "account/signin/IAuthenticationProvider.h"

namespace zorna {

/// Makes a provider anew for each attempt to sign in.
class AuthenticationProviderFactory {
public:
    using Make = std::function<std::shared_ptr<IAuthenticationProvider>()>;

    explicit AuthenticationProviderFactory(std::map<AuthType, Make> providers)
        : m_providers(std::move(providers)) {}
    /// Nothing for a way to sign in that needs no provider.
    std::shared_ptr<IAuthenticationProvider> Create(AuthType type) const;

private:
    std::map<AuthType, Make> m_providers;
};

}  // namespace zorna
