#pragma once

#include <gtest/gtest.h>

#include <atomic>

#include "api/transport/ITransport.h"
#include "core/logging/Log.h"

namespace zorna {

/// Fails the test when an exception only reaches the log, as those of streams' followers do. Failures of the network
/// are no fault of the client's.
class StrictLog final : public ILogHandler {
public:
    static void Begin() { SetLogHandler(std::make_shared<StrictLog>()); }
    /// Exceptions with this in their message may be thrown until the end of the test.
    static void Expect(const char* message) { s_expected = message; }

    void Write(LogType type, std::string_view line) override { m_next->Write(type, line); }
    void LogException(const std::exception_ptr& exception) override {
        const std::string message = MessageOf(exception);
        const char* expected = s_expected;
        if (!IsOfTheNetwork(exception) && (expected == nullptr || message.find(expected) == std::string::npos)) {
            ADD_FAILURE() << "thrown where only the log sees it: " << message;
        }
        m_next->LogException(exception);
    }

private:
    static bool IsOfTheNetwork(const std::exception_ptr& exception) {
        try {
            std::rethrow_exception(exception);
        } catch (const ConnectionError&) {
            return true;
        } catch (const EndlessAnswer&) {
            return true;
        } catch (...) {
            return false;
        }
    }

    static inline std::atomic<const char*> s_expected = nullptr;
    const std::shared_ptr<ILogHandler> m_next = CurrentLogHandler();
};

}  // namespace zorna
