#include "core/logging/LogHandler.h"

namespace zorna {
namespace {

struct Between final : ILogHandler {
    explicit Between(std::shared_ptr<ILogHandler> handler)
        : next(std::move(handler)) {}

    void Write(LogType type, std::string_view line) override { next->Write(type, line); }
    void LogException(const std::exception_ptr& exception) override { next->LogException(exception); }

    std::shared_ptr<ILogHandler> next;
};

}  // namespace

LogHandler::LogHandler()
    : m_defaultHandler(CurrentLogHandler()) {
    SetLogHandler(std::make_shared<Between>(m_defaultHandler));
}

LogHandler::~LogHandler() { SetLogHandler(m_defaultHandler); }

}  // namespace zorna
