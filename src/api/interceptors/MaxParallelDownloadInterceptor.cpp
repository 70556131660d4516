#include "api/interceptors/MaxParallelDownloadInterceptor.h"

namespace zorna {

MaxParallelDownloadInterceptor::MaxParallelDownloadInterceptor(int maxParallelDownloads)
    : m_queue([downloads = m_parallelDownloads, maxParallelDownloads](const RequestMessage&) {
        return *downloads > maxParallelDownloads;
    }) {}

Task<Answer> MaxParallelDownloadInterceptor::Intercept(std::shared_ptr<RequestMessage> request, Next next) {
    struct Download {
        std::shared_ptr<int> count;
        explicit Download(std::shared_ptr<int> downloads)
            : count(std::move(downloads)) {
            ++*count;
        }
        Download(const Download&) = delete;
        Download& operator=(const Download&) = delete;
        ~Download() { --*count; }
    } const download(m_parallelDownloads);
    const Task<Answer> running = m_queue.Intercept(std::move(request), std::move(next));
    co_return co_await running;
}

}  // namespace zorna
