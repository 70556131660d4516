#pragma once

#include "api/interceptors/ChainOfResponsibilities.h"
#include "core/streams/Subscription.h"

namespace zorna {

class ApiResponse;

using ResponseReceivers = ChainOfResponsibilities<ApiResponse>;

/// Deals with one kind of failure for the whole app, such as an ended session.
class IResponseHandler : public ResponseReceivers::IReceiver {};

/// Where a scene puts its handlers. Each leaves when its subscription ends, at the latest with its scene.
class IResponseHandlerReceiver {
public:
    virtual ~IResponseHandlerReceiver() = default;
    [[nodiscard]] virtual Subscription AddResponseHandler(std::shared_ptr<IResponseHandler> handler) = 0;
    /// Asked when no other handler has taken a failure; a new one replaces the old one.
    [[nodiscard]] virtual Subscription AddDefaultResponseHandler(std::shared_ptr<IResponseHandler> handler) = 0;
};

}  // namespace zorna
