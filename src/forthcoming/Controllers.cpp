#include "forthcoming/Controllers.h"

namespace zorna {

Observable<SuccessOrError<>> StoreController::UpdatePurchasables() {
    return Fetch([this](std::stop_token ct) { return Api().GetPurchasablesAsync(ct); }, Purchasables);
}

}  // namespace zorna
