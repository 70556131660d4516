#include "core/logging/Log.h"

#include <cstdio>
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

std::shared_ptr<ILogHandler>& Handler() {
    static std::shared_ptr<ILogHandler> handler = std::make_shared<StandardErrorHandler>();
    return handler;
}

}  // namespace

std::shared_ptr<ILogHandler> CurrentLogHandler() { return Handler(); }
void SetLogHandler(std::shared_ptr<ILogHandler> handler) { Handler() = std::move(handler); }

void Log(std::string_view line) { Handler()->Write(LogType::Log, line); }
void LogWarning(std::string_view line) { Handler()->Write(LogType::Warning, line); }
void LogError(std::string_view line) { Handler()->Write(LogType::Error, line); }
void LogException(const std::exception_ptr& exception) { Handler()->LogException(exception); }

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
