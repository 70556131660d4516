#include "account/controllers/PromotionController.h"

#include <algorithm>

#include "account/lobby/VadApiServiceProvider.h"
#include "api/requests/AskUntil.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/tasks/AsyncUtils.h"

namespace zorna {
namespace {

constexpr std::string_view kShownType = "html";

}  // namespace

PromotionController::PromotionController(
    ICancellationTokenFactory& tokens, VadApiServiceProvider& api, const ILocalizationProvider& localization)
    : Controller(tokens)
    , m_api(api)
    , m_localization(localization) {}

Observable<SuccessOrError<>> PromotionController::UpdatePromotions() {
    m_promotions.clear();
    RequestOptions<std::vector<VadPromotion>, Success> options;
    options.Map = [this](std::vector<VadPromotion> promotions) {
        std::erase_if(promotions, [](const VadPromotion& promotion) {
            return promotion.Type != kShownType || !promotion.HasValidProperties();
        });
        std::ranges::stable_sort(promotions, std::greater(), &VadPromotion::Priority);
        m_promotions = std::move(promotions);
        return Success();
    };
    const auto ask = [this](std::stop_token ct) {
        Renew(m_asking);
        return AskUntil(std::move(ct), m_asking.get_token(), [this](std::stop_token either) {
            return m_api.GetPromotionsAsync(m_localization.GetDisplayLanguage(), {}, std::move(either));
        });
    };
    return Request<SuccessOrError<>>(ask)
        .WithResponse<std::vector<VadPromotion>>(200, std::move(options))
        .WithConversionError("E_VAD_PROMOTION_CONVERSION_ERROR")
        .Execute();
}

void PromotionController::CancelUpdate() { Renew(m_asking); }

}  // namespace zorna
