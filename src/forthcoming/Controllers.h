#pragma once

#include "api/endpoints/ZornaApiService.h"
#include "api/requests/Controller.h"
#include "core/json/TextOrForm.h"
#include "core/streams/ReactiveProperty.h"

namespace zorna {

/// Keeps the answers to its requests, mostly unread.
class ForthcomingController : public Controller {
public:
    using Unread = ReactiveProperty<UnreadObject>;

protected:
    ForthcomingController(ICancellationTokenFactory& tokens, ZornaApiService& api)
        : Controller(tokens)
        , m_api(api) {}

    /// An answer of which nothing is known any more stays as it was.
    template <class T>
    Observable<SuccessOrError<>> Fetch(
        std::function<ApiTask(std::stop_token)> call, ReactiveProperty<T>& answer, RequestContinuation next = {}) {
        RequestOptions<T, Success> keep;
        keep.Map = [&answer](T read) {
            answer = std::move(read);
            return Success();
        };
        keep.Continuation = std::move(next);
        return Request<SuccessOrError<>>(std::move(call)).WithResponse(200, std::move(keep)).Execute();
    }
    ZornaApiService& Api() const { return m_api; }

private:
    ZornaApiService& m_api;
};

class StoreController final : public ForthcomingController {
public:
    StoreController(ICancellationTokenFactory& tokens, ZornaApiService& api)
        : ForthcomingController(tokens, api) {}

    Observable<SuccessOrError<>> UpdatePurchasables();

    Unread Purchasables;
};

}  // namespace zorna
