#include "shell/logging/RecentLines.h"

#include "core/collections/Texts.h"

namespace zorna {
namespace {
constexpr std::size_t kKept = 200;
}

/// Lines come from any thread.
struct RecentLines::Recorder final : ILogHandler {
    explicit Recorder(std::shared_ptr<ILogHandler> handler)
        : next(std::move(handler)) {}

    void Write(LogType type, std::string_view line) override {
        Keep(line);
        next->Write(type, line);
    }
    void LogException(const std::exception_ptr& exception) override {
        Keep(MessageOf(exception));
        next->LogException(exception);
    }
    void Keep(std::string_view line) {
        const std::lock_guard lock(mutex);
        lines.emplace_back(line);
        if (lines.size() > kKept) {
            lines.pop_front();
        }
    }

    std::shared_ptr<ILogHandler> next;
    std::mutex mutex;
    std::deque<std::string> lines;
};

RecentLines::RecentLines()
    : m_before(CurrentLogHandler())
    , m_recorder(std::make_shared<Recorder>(m_before)) {
    SetLogHandler(m_recorder);
}

RecentLines::~RecentLines() { SetLogHandler(m_before); }

std::string RecentLines::Text() const {
    const std::lock_guard lock(m_recorder->mutex);
    return StringJoin(m_recorder->lines, "\n");
}

}  // namespace zorna
