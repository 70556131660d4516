#include "api/interceptors/CorrectLocalTimeInterceptor.h"

#include <algorithm>
#include <array>
#include <chrono>
#include <optional>

#include "api/responses/ApiResponse.h"
#include "core/logging/CrashHandler.h"
#include "core/time/ServerDateTime.h"
#include "core/values/ParseNumber.h"

namespace zorna {
namespace {

using namespace std::chrono;

/// The form in which servers write dates: "Tue, 22 Dec 2026 23:59:01 GMT".
std::optional<TimePoint> ParseHttpDate(std::string_view text) {
    constexpr std::string_view kMonths = "JanFebMarAprMayJunJulAugSepOctNovDec";
    if (text.size() != 29 || !text.ends_with(" GMT")) {
        return {};
    }
    const auto monthAt = kMonths.find(text.substr(8, 3));
    const std::array parts{ParseNumber<int>(text.substr(5, 2)), ParseNumber<int>(text.substr(12, 4)),
        ParseNumber<int>(text.substr(17, 2)), ParseNumber<int>(text.substr(20, 2)),
        ParseNumber<int>(text.substr(23, 2))};
    for (const auto& part : parts) {
        if (!part) {
            return {};
        }
    }
    const year_month_day date(
        year(*parts[1]), month(static_cast<unsigned>(monthAt / 3 + 1)), day(static_cast<unsigned>(*parts[0])));
    const bool isTime = *parts[2] < 24 && *parts[3] < 60 && *parts[4] <= 60;
    if (monthAt == std::string_view::npos || monthAt % 3 != 0 || !date.ok() || !isTime) {
        return {};
    }
    return sys_days(date) + hours(*parts[2]) + minutes(*parts[3]) + seconds(*parts[4]);
}

/// What the server's clock shows now. The date is in whole seconds and was written at some moment while the answer was
/// awaited: a clock that can be right stays as it is, so that no countdown stutters.
TimePoint Corrected(TimePoint clock, TimePoint date, Milliseconds awaited) {
    const TimePoint last = date + Milliseconds(999);
    const bool canBeRight = date <= clock && clock - awaited <= last;
    return canBeRight ? clock : std::clamp(clock, date, last);
}

}  // namespace

Task<Answer> CorrectLocalTimeInterceptor::Intercept(std::shared_ptr<RequestMessage> request, Next next) {
    const TimePoint asked = Clock::Current().UtcNow();
    Answer answer = co_await next(std::move(request));
    if (const std::string* date = answer.Message.Headers.Find("Date")) {
        const auto time = ParseHttpDate(*date);
        if (!time) {
            CrashHandler::CaptureException(std::make_exception_ptr(std::invalid_argument("no date: " + *date)));
        } else {
            m_serverDateTime.SetServerTime(
                Corrected(ServerDateTime::UtcNow(), *time, Clock::Current().UtcNow() - asked));
        }
    }
    co_return answer;
}

}  // namespace zorna
