#pragma once

#include "account/signin/AuthenticationToken.h"
#include "core/streams/Observable.h"

namespace zorna {

/// A service that vouches for the player. Every stream gives one value at the end of a frame; failures travel in it.
class IAuthenticationProvider {
public:
    virtual ~IAuthenticationProvider() = default;
    virtual Observable<AuthenticationToken> GetAuthenticationToken(const std::string& displayLanguage) = 0;
    /// A new token from the sign-in that the service already has, if it has one.
    virtual Observable<AuthenticationToken> RefreshAuthenticationToken(const std::string& displayLanguage) {
        return GetAuthenticationToken(displayLanguage);
    }
    /// Forgets the service's sign-in, before a fresh one. Ends once that is done, whether or not it worked.
    virtual Observable<Unit> DiscardAuthenticationToken() = 0;
    /// The lobby did not accept the token, or what followed has failed.
    virtual void AuthenticationFailed() {}
};

}  // namespace zorna
