#include "shop/screens/market/ResourceMarket.h"

#include <algorithm>

#include "core/enums/Resources.h"
#include "core/results/IErrorToast.h"
#include "core/streams/FirstOrNone.h"
#include "player/models/PlayerModel.h"
#include "shop/controllers/ShopController.h"
#include "shop/controllers/ShopResponses.h"
#include "shop/models/ResourceShopModel.h"
#include "ui/cells/offers/Purchases.h"

namespace zorna {

void ResourceMarket::SetEntries(const QList<QObject*>& entries) {
    m_entries.clear();
    for (QObject* entry : entries) {
        m_entries.push_back(qobject_cast<SingleResourceEntry*>(entry));
    }
}

void ResourceMarket::OnCreated() {
    m_bulkButton->BelongsTo(*m_purchases, SingleResourceEntry::kAll);
    m_bulkButton->OnAccepted().Subscribe([this](const OfferedAction&) { BuyAll(); }).AddTo(m_lifetime);
    for (const SingleResourceEntry* entry : m_entries) {
        connect(entry, &SingleResourceEntry::Changed, this, &ResourceMarket::ShowCosts);
    }
}

void ResourceMarket::OnEnabled() {
    m_packages->ResourcePackages()
        .Subscribe([this](const ResourcePackages& packages) {
            m_isKnown = !packages.empty();
            emit Changed();
        })
        .WhileEnabled(this);
    // The packages are for the storages of one planet.
    m_player->CurrentSpaceObjectId().Subscribe([this](std::int64_t) { UpdateResourceShop(); }).WhileEnabled(this);
}

void ResourceMarket::UpdateResourceShop() {
    m_isLoading = true;
    emit Changed();
    FirstOrNone(m_shop->UpdateResourceShop())
        .SubscribeOnce([this](const auto& packages) {
            m_isLoading = false;
            emit Changed();
            if (packages && !packages->IsSuccess()) {
                IErrorToast::TellError({"E_NO_RESOURCE_PACKAGES"});
            }
        })
        .WhileEnabled(this);
}

std::int64_t ResourceMarket::Costs() const {
    std::int64_t costs = 0;
    for (const SingleResourceEntry* entry : m_entries) {
        costs += entry->Costs();
    }
    return costs;
}

void ResourceMarket::ShowCosts() {
    const bool isFull = std::ranges::all_of(m_entries, &SingleResourceEntry::IsFull);
    OfferedAction offer{.Caption = {isFull ? "Merchant.Button.BuyButResourcesFull" : "Merchant.BuyAll"}};
    if (const std::int64_t costs = Costs(); costs > 0) {
        offer.Price = Cost{ResourceType::DarkMatter, costs};
    } else {
        offer.Refusal = Localizable(isFull ? "Merchant.StorageFull" : "Merchant.ChooseAmount");
    }
    if (offer != m_bulkButton->Offer()) {
        m_bulkButton->SetOffer(std::move(offer));
    }
}

void ResourceMarket::BuyAll() {
    BoughtResources wanted{.DisplayedCost = Costs()};
    for (const SingleResourceEntry* entry : m_entries) {
        wanted.Resources.push_back(entry->Wanted());
    }
    m_purchases->Buy({.Offer = SingleResourceEntry::kAll, .Done = {"Merchant.BuySuccessful"}},
        [&shop = *m_shop, wanted] { return shop.BuyResources(BoughtResourceType::AllLocalResources, wanted); });
}

}  // namespace zorna

#include "moc_ResourceMarket.cpp"
