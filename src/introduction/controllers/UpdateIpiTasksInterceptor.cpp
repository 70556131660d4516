#include "introduction/controllers/UpdateIpiTasksInterceptor.h"

namespace zorna {

Task<Answer> UpdateIpiTasksInterceptor::Intercept(std::shared_ptr<RequestMessage> request, Next next) {
    if (request->IsGet()) {
        return next(std::move(request));
    }
    const Task<Answer> running = next(std::move(request));
    running.WhenFinished([running, owner = m_owner, onWritten = m_onWritten] {
        if (!owner.expired() && !running.Exception() && running.Result().Message.IsSuccess()) {
            onWritten();
        }
    });
    return running;
}

}  // namespace zorna
