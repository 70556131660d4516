#pragma once

#include "api/interceptors/IInterceptor.h"

namespace zorna {

class RequestCollection;

/// A write makes what is being fetched stale: nobody may join a fetch that began before the write was answered.
class InvalidateRequestCacheInterceptor final : public IInterceptor {
public:
    explicit InvalidateRequestCacheInterceptor(std::weak_ptr<RequestCollection> collection)
        : m_collection(std::move(collection)) {}
    Task<Answer> Intercept(std::shared_ptr<RequestMessage> request, Next next) override;

private:
    std::weak_ptr<RequestCollection> m_collection;
};

}  // namespace zorna
