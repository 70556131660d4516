#pragma once

#include <string>

#include "api/transport/HttpMessages.h"

namespace zorna {

/// The lobby session of the signed-in player.
class ISessionTokenProvider {
public:
    virtual ~ISessionTokenProvider() = default;
    virtual void UpdateFromResponse(const ResponseMessage& response) = 0;
    virtual void AddToRequest(RequestMessage& request) = 0;
    /// Forgets the session, also on the device.
    virtual void Clear() = 0;
    /// Empty when nobody is signed in.
    virtual const std::string& Token() const = 0;
    /// Whether the session of the last run has been looked for.
    virtual bool IsLoaded() const = 0;
    /// A number that changes with each `Clear`. An answer that was asked for before the change begins no session again.
    virtual int Era() const = 0;
};

}  // namespace zorna
