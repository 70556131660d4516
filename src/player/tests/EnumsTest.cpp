#include "account/records/VadPromotion.h"
#include "account/signin/AuthType.h"
#include "core/tests/WireTexts.h"
#include "galaxy/records/SystemAction.h"
#include "lifeforms/records/LifeformResearch.h"
#include "merchants/records/ExchangeOffer.h"
#include "merchants/records/ImportExportOffer.h"
#include "planet/records/WorkloadOverload.h"
#include "shell/analytics/TrackableEventType.h"
#include "shop/records/BuyAction.h"

namespace zorna {
namespace {

TEST(EnumsTest, EveryMemberOfTheFeaturesComesBackFromTheWire) {
    ExpectEveryMemberToComeBackFromTheWire<AuthType, BuyAction, LifeformTechtreeSlotState, NotPossibleReasonType,
        PromotionType, ResourceExchangeActionType, ResourceSettlementType, SystemActionType, TrackableEventType,
        WorkloadOverload>();
}

}  // namespace
}  // namespace zorna
