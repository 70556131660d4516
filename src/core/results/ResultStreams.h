#pragma once

#include <tuple>

#include "core/results/IErrorToast.h"
#include "core/results/Report.h"
#include "core/streams/ReactiveProperty.h"

namespace zorna {

/// The success values of a stream of results.
template <Succeedable R>
auto OnSucceeded(const Observable<R>& results) {
    return results.Filter(&R::IsSuccess).Map([](const R& result) { return result.Success(); });
}

/// Keeps what the newest result tells. A failure takes nothing away; only the absence of any result does.
template <Succeedable R, class Known>
void KeepKnown(const std::optional<R>& newest, ReactiveProperty<Known>& known) {
    if (IsSuccess(newest)) {
        known = newest->Success();
    } else if (!newest) {
        known = Known();
    }
}

/// Several results as one: a success, or the first failure.
template <ResultWithError... R>
SuccessOrLocalizableError<> AsOne(const std::tuple<R...>& results) {
    SuccessOrLocalizableError<> whole = Success();
    const auto add = [&whole](const auto& result) {
        if (whole.IsSuccess() && !result.IsSuccess()) {
            whole = AnyError(Localizable(result.LocalizedError()));
        }
    };
    std::apply([&add](const R&... result) { (add(result), ...); }, results);
    return whole;
}

/// The words for the player of each failure.
template <ResultWithError R>
Observable<Localizable> OnError(const Observable<R>& results) {
    return results.Filter([](const R& result) { return !result.IsSuccess(); }).Map([](const R& result) {
        return Localizable(result.LocalizedError());
    });
}

/// Shows the first failure as a toast; successes show nothing.
template <ResultWithError R>
[[nodiscard]] Subscription ShowTooltipOnError(const Observable<R>& results) {
    return OnError(results).SubscribeOnce(&IErrorToast::TellError);
}

}  // namespace zorna
