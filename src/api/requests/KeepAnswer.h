#pragma once

#include "api/requests/AnswersInOrder.h"
#include "api/requests/RequestBuilder.h"

namespace zorna {

/// The rest of a refresh whose answer, or the error in its place, is kept in a model, where screens read it. The caller
/// only learns whether it worked. An answer that comes after a newer one is not kept.
template <class T>
Observable<SuccessOrError<>> KeepAnswer(RequestBuilder<SuccessOrError<>> request, std::string conversionError,
    AnswersInOrder& answers, std::function<void(const SuccessOrError<T>&)> keep,
    const Subject<SuccessOrError<>>& subject) {
    const auto keepNewest = answers.Newest(std::move(keep));
    RequestOptions<T, Success> read;
    read.Map = [keepNewest](T value) {
        if constexpr (requires { value.Id == 0; }) {
            // A record without an id was an empty answer.
            if (value.Id == 0) {
                throw ConversionException();
            }
        }
        keepNewest(std::move(value));
        return Success();
    };
    return request.WithResponse(200, std::move(read))
        .WithConversionError(std::move(conversionError))
        .OnDone([keepNewest](SuccessOrError<>& result) {
            if (!result.IsSuccess()) {
                keepNewest(result.Error());
            }
            result = result.IsSuccess();
        })
        .Execute(subject);
}

}  // namespace zorna
