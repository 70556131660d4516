#include "account/records/VadPromotion.h"
#include "core/tests/WireTexts.h"
#include "galaxy/records/SystemAction.h"
#include "lifeforms/records/LifeformResearch.h"
#include "merchants/records/ExchangeOffer.h"
#include "merchants/records/ImportExportOffer.h"
#include "planet/records/WorkloadOverload.h"
#include "shop/records/BuyAction.h"

namespace zorna {
namespace {

TEST(EnumsTest, EveryMemberOfTheFeaturesComesBackFromTheWire) {
    ExpectEveryMemberToComeBackFromTheWire<BuyAction, LifeformTechtreeSlotState, NotPossibleReasonType, PromotionType,
        ResourceExchangeActionType, ResourceSettlementType, SystemActionType, WorkloadOverload>();
}

}  // namespace
}  // namespace zorna
