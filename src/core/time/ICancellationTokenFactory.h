#pragma once

#include <memory>
#include <stop_token>

namespace zorna {

/// Gives requests what cancels them, such as a pause of the app.
class ICancellationTokenFactory {
public:
    virtual ~ICancellationTokenFactory() = default;
    /// The token for a request that starts now.
    virtual std::stop_token Token() const = 0;
    /// For requests that tell an order what it has to know before it goes out: while somebody holds the result, a pause
    /// of the app cancels nothing.
    virtual std::shared_ptr<const void> Hold() const { return nullptr; }
};

}  // namespace zorna
