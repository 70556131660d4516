#include "core/logging/Log.h"

#include <cstdio>
#include <mutex>
#include <utility>

namespace zorna {
namespace {

class StandardErrorHandler final : public ILogHandler {
public:
    void Write(LogType type, std::string_view line) override {
        const char* mark = type == LogType::Log ? "" : type == LogType::Warning ? "warning: " : "error: ";
        std::fprintf(stderr, "%s%.*s\n", mark, static_cast<int>(line.size()), line.data());
    }
    void LogException(const std::exception_ptr& exception) override { Write(LogType::Exception, MessageOf(exception)); }
};

/// Threads go on writing lines while the app puts another handler in place.
struct HandlerInPlace {
    std::mutex Guard;
    std::shared_ptr<ILogHandler> Handler = std::make_shared<StandardErrorHandler>();
};

HandlerInPlace& InPlace() {
    static HandlerInPlace place;
    return place;
}

}  // namespace

std::shared_ptr<ILogHandler> CurrentLogHandler() {
    const std::lock_guard lock(InPlace().Guard);
    return InPlace().Handler;
}

void SetLogHandler(std::shared_ptr<ILogHandler> handler) {
    const std::lock_guard lock(InPlace().Guard);
    InPlace().Handler.swap(handler);
}

void Log(std::string_view line) { CurrentLogHandler()->Write(LogType::Log, line); }
void LogWarning(std::string_view line) { CurrentLogHandler()->Write(LogType::Warning, line); }
void LogError(std::string_view line) { CurrentLogHandler()->Write(LogType::Error, line); }
void LogException(const std::exception_ptr& exception) { CurrentLogHandler()->LogException(exception); }

std::string MessageOf(const std::exception_ptr& exception) {
    try {
        std::rethrow_exception(exception);
    } catch (const std::exception& error) {
        return error.what();
    } catch (...) {
        return "an exception of unknown type";
    }
}

}  // namespace zorna
