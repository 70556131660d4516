#pragma once

#include <stop_token>

namespace zorna {

/// Gives requests what cancels them, such as a pause of the app.
class ICancellationTokenFactory {
public:
    virtual ~ICancellationTokenFactory() = default;
    /// The token for a request that starts now.
    virtual std::stop_token Token() const = 0;
};

}  // namespace zorna
