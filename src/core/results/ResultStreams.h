#pragma once

#include "core/results/IErrorToast.h"
#include "core/results/Report.h"
#include "core/streams/Combine.h"
#include "core/streams/ReactiveProperty.h"

namespace zorna {

/// The success values of a stream of results.
template <Succeedable R>
auto OnSucceeded(const Observable<R>& results) {
    return results.Filter(&R::IsSuccess).Map([](const R& result) { return result.Success(); });
}

/// The success values of several operations, once all of them have succeeded.
template <Succeedable... R>
auto OnAllSucceeded(const Observable<R>&... results) {
    return WhenAll(results...)
        .Filter([](const std::tuple<R...>& all) {
            return std::apply([](const auto&... result) { return (result.IsSuccess() && ...); }, all);
        })
        .Map([](const std::tuple<R...>& all) {
            return std::apply([](const auto&... result) { return std::make_tuple(result.Success()...); }, all);
        });
}

/// Keeps what the newest result tells. One that has failed takes nothing away; none at all does.
template <Succeedable R, class Known>
void KeepKnown(const std::optional<R>& newest, ReactiveProperty<Known>& known) {
    if (IsSuccess(newest)) {
        known = newest->Success();
    } else if (!newest) {
        known = Known();
    }
}

/// What the player reads of each failure.
template <ResultWithError R>
Observable<Localizable> OnError(const Observable<R>& results) {
    return results.Filter([](const R& result) { return !result.IsSuccess(); }).Map([](const R& result) {
        return Localizable(result.LocalizedError());
    });
}

template <ResultWithError... R>
Observable<Localizable> OnAnyError(const Observable<R>&... results) {
    return Merge<Localizable>({OnError(results)...});
}

template <ResultWithError R>
Observable<LocalizedResponse> AsLocalizedResponse(const Observable<R>& results, Localizable success) {
    return results.Map([success = std::move(success)](const R& result) {
        const Localizable text = result.IsSuccess() ? success : Localizable(result.LocalizedError());
        return LocalizedResponse(result.IsSuccess(), text.Key, text.Parameters);
    });
}

template <ResultWithError R>
Observable<LocalizedResponse> AsLocalizedResponseOnce(const Observable<R>& results, Localizable success) {
    return AsLocalizedResponse(results.Take(1), std::move(success));
}

/// Shows the first failure as a toast; successes show nothing.
template <ResultWithError R>
[[nodiscard]] Subscription ShowTooltipOnError(const Observable<R>& results) {
    return OnError(results).SubscribeOnce([](const Localizable& error) {
        if (auto* toast = IErrorToast::FindCurrent()) {
            toast->ShowErrorToast(error);
        }
    });
}

}  // namespace zorna
