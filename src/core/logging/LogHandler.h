#pragma once

#include "core/logging/Log.h"

namespace zorna {

/// Stands between the log and the handler that was in place, so that every line passes through the app.
class LogHandler final : public ILogHandler {
public:
    LogHandler();
    LogHandler(const LogHandler&) = delete;
    LogHandler& operator=(const LogHandler&) = delete;
    ~LogHandler() override;

    void Write(LogType type, std::string_view line) override { m_defaultHandler->Write(type, line); }
    void LogException(const std::exception_ptr& exception) override { m_defaultHandler->LogException(exception); }

private:
    std::shared_ptr<ILogHandler> m_defaultHandler;
};

}  // namespace zorna
