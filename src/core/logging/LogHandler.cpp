#include "core/logging/LogHandler.h"

namespace zorna {

LogHandler::LogHandler()
    : m_defaultHandler(CurrentLogHandler()) {
    SetLogHandler({std::shared_ptr<void>(), this});
}

LogHandler::~LogHandler() { SetLogHandler(m_defaultHandler); }

}  // namespace zorna
