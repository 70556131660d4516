#pragma once

#include "api/interceptors/QueueingInterceptor.h"

namespace zorna {

/// Lets a number of downloads run side by side; the others go one at a time until there is room again.
class MaxParallelDownloadInterceptor final : public IInterceptor {
public:
    explicit MaxParallelDownloadInterceptor(int maxParallelDownloads);
    Task<Answer> Intercept(std::shared_ptr<RequestMessage> request, Next next) override;

private:
    std::shared_ptr<int> m_parallelDownloads = std::make_shared<int>(0);
    QueueingInterceptor m_queue;
};

}  // namespace zorna
