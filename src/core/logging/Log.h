#pragma once

#include <exception>
#include <memory>
#include <string>
#include <string_view>

namespace zorna {

/// The kinds of line in the app's log.
enum class LogType { Error, Assert, Warning, Log, Exception };

/// Where log lines end up. The one in place can be replaced by another that passes on to it.
class ILogHandler {
public:
    virtual ~ILogHandler() = default;
    virtual void Write(LogType type, std::string_view line) = 0;
    virtual void LogException(const std::exception_ptr& exception) = 0;
};

/// The handler in place; at first the one that writes to the standard error stream.
std::shared_ptr<ILogHandler> CurrentLogHandler();
void SetLogHandler(std::shared_ptr<ILogHandler> handler);

void Log(std::string_view line);
void LogWarning(std::string_view line);
void LogError(std::string_view line);
void LogException(const std::exception_ptr& exception);

/// What an exception says of itself.
std::string MessageOf(const std::exception_ptr& exception);

}  // namespace zorna
