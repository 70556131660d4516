#pragma once

#include <gtest/gtest.h>

#include <atomic>

#include "api/transport/ITransport.h"
#include "core/logging/Log.h"

namespace zorna {

/// Fails the test that meets an exception which only the log gets to see, as those of streams' followers. That the
/// network fails is no fault of the client's.
class StrictLog final : public ILogHandler {
public:
    static void Begin() { SetLogHandler(std::make_shared<StrictLog>()); }
    /// To the end of the test, what has this in its message may be thrown.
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
