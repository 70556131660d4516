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

/// Keeps a failure that is nothing new out of the crash reports.
class ResponseFilter : public ResponseReceivers::IReceiver {
public:
    virtual bool Filter(const ApiResponse& response) const = 0;
    bool Handle(ApiResponse& response) final { return Filter(response); }
};

class IResponseFilterReceiver {
public:
    virtual ~IResponseFilterReceiver() = default;
    virtual void AddResponseFilterFirst(std::shared_ptr<ResponseFilter> filter) = 0;
    virtual void AddResponseFilterLast(std::shared_ptr<ResponseFilter> filter) = 0;
    virtual bool RemoveResponseFilter(const std::shared_ptr<ResponseFilter>& filter) = 0;
};

}  // namespace zorna
