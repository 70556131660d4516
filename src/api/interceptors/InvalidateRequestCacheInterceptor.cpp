#include "api/interceptors/InvalidateRequestCacheInterceptor.h"

#include "api/requests/RequestCollection.h"

namespace zorna {

Task<Answer> InvalidateRequestCacheInterceptor::Intercept(std::shared_ptr<RequestMessage> request, Next next) {
    if (request->IsGet()) {
        return next(std::move(request));
    }
    const auto invalidate = [](const std::weak_ptr<RequestCollection>& weak) {
        if (const auto collection = weak.lock()) {
            collection->Invalidate();
        }
    };
    invalidate(m_collection);
    const Task<Answer> running = next(std::move(request));
    running.WhenFinished([invalidate, collection = m_collection] { invalidate(collection); });
    return running;
}

}  // namespace zorna
