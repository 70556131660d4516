#pragma once

#include "core/results/Report.h"
#include "core/streams/ReactiveProperty.h"
#include "shop/records/PurchasableItems.h"

namespace zorna {

/// What the phone's store may sell.
class StoreModel {
public:
    StoreModel();

    /// How the last update has ended.
    ReactiveProperty<std::optional<SuccessOrError<PurchasableItems>>> PurchasablesResponse;
    /// The products on offer; none after a failure.
    const ReactiveProperty<PurchasableItems>& Purchasables() const { return m_purchasables; }
    /// Takes away promotions that have ended meanwhile.
    void DropPast();

private:
    ReactiveProperty<PurchasableItems> m_purchasables;
    Lifetime m_lifetime;
};

}  // namespace zorna
