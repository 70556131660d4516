#include "account/records/VadPromotion.h"
#include "core/tests/WireTexts.h"
#include "merchants/records/ExchangeOffer.h"
#include "merchants/records/ImportExportOffer.h"
#include "planet/records/WorkloadOverload.h"
#include "shop/records/BuyAction.h"

namespace zorna {
namespace {

TEST(EnumsTest, EveryMemberOfTheFeaturesComesBackFromTheWire) {
    ExpectEveryMemberToComeBackFromTheWire<BuyAction, PromotionType, ResourceExchangeActionType, ResourceSettlementType,
        WorkloadOverload>();
}

}  // namespace
}  // namespace zorna
