#pragma once

#include "account/records/VadPromotion.h"
#include "api/requests/Controller.h"

namespace zorna {

class ILocalizationProvider;
class VadApiServiceProvider;

/// Fetches the news and offers of the lobby's first page.
class PromotionController final : public Controller {
public:
    PromotionController(
        ICancellationTokenFactory& tokens, VadApiServiceProvider& api, const ILocalizationProvider& localization);

    /// Reads the promotions in the player's language. Incomplete ones, and those of another form, are left out.
    Observable<SuccessOrError<>> UpdatePromotions();
    /// Drops the request for promotions. The lobby answers one request after the other, and nobody should have to wait
    /// for news.
    void CancelUpdate();
    /// The promotions, the most important first.
    const std::vector<VadPromotion>& Promotions() const { return m_promotions; }
    bool HasPromotions() const { return !m_promotions.empty(); }

private:
    VadApiServiceProvider& m_api;
    const ILocalizationProvider& m_localization;
    std::vector<VadPromotion> m_promotions;
    std::stop_source m_asking;
};

}  // namespace zorna
