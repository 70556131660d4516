#pragma once

#include "core/logging/Log.h"

namespace zorna {

/// Stands between the log and the handler that was in place, so that every line passes through the app.
class LogHandler {
public:
    LogHandler();
    LogHandler(const LogHandler&) = delete;
    LogHandler& operator=(const LogHandler&) = delete;
    ~LogHandler();

private:
    std::shared_ptr<ILogHandler> m_defaultHandler;
};

}  // namespace zorna
