#include "shop/screens/market/SingleResourceEntry.h"

#include <algorithm>
#include <cmath>

#include "core/enums/Resources.h"
#include "core/streams/Combine.h"
#include "planet/models/ResourcesModel.h"
#include "shop/controllers/ShopController.h"
#include "shop/controllers/ShopResponses.h"
#include "shop/models/ResourceShopModel.h"
#include "ui/cells/offers/Purchases.h"

namespace zorna {
namespace {

ResourceType ResourceOf(BoughtResourceType type) { return ToEnum(ToEnumMemberString(type), ResourceType::Unknown); }

std::int64_t RoomIn(const Resource& resource) {
    return std::max<std::int64_t>(std::llrint(resource.StorageCapacity - resource.Amount), 0);
}

}  // namespace

void SingleResourceEntry::SetResource(const QString& resource) {
    m_type = ToEnum(resource.toStdString(), BoughtResourceType::None);
}

void SingleResourceEntry::OnCreated() {
    m_buyButton->BelongsTo(*m_purchases, OfferName());
    m_buyButton->OnAccepted().Subscribe([this](const OfferedAction&) { Buy(); }).AddTo(m_lifetime);
    m_input->OnValueChanged()
        .Subscribe([this](std::int64_t amount) {
            if (!m_isUpdating) {
                m_chosen = amount < m_max ? std::optional(std::max<std::int64_t>(amount, 0)) : std::nullopt;
                Update();
            }
        })
        .AddTo(m_lifetime);
}

void SingleResourceEntry::OnEnabled() {
    WhenAny(*m_resources->GetResource(ResourceOf(m_type)), *m_packages->GetPackage(m_type))
        .Subscribe([this](Unit) { Update(); })
        .WhileEnabled(this);
}

void SingleResourceEntry::Update() {
    const auto& stock = m_resources->GetResource(ResourceOf(m_type))->Value();
    const auto& package = m_packages->GetPackage(m_type)->Value();
    const PurchasableResource* sold = package ? package->Resource(m_type) : nullptr;
    const std::int64_t room = stock ? RoomIn(*stock) : 0;
    m_max = sold != nullptr ? std::min(room, sold->PurchasableAmount) : 0;
    m_isFull = stock && (room == 0 || (sold != nullptr && m_max == 0));
    m_amount = std::min(m_chosen.value_or(m_max), m_max);
    m_isDiscounted = sold != nullptr && IsDiscounted(*sold);

    m_isUpdating = true;
    m_input->SetMax(m_max);
    m_input->SetValue(m_amount);
    m_isUpdating = false;

    m_costs = package ? CalculatePrice(m_amount, *package, m_type) : 0;
    OfferedAction offer{.Caption = {m_isFull ? "Merchant.Button.BuyButResourcesFull" : "Merchant.Button.Buy"}};
    if (m_costs > 0) {
        offer.Price = Cost{ResourceType::DarkMatter, m_costs};
    } else {
        offer.Refusal = Localizable(m_isFull ? "Merchant.StorageFull" : "Merchant.ChooseAmount");
    }
    m_buyButton->SetOffer(std::move(offer));
    m_storage = stock ? StorageFace(*stock, m_amount) : StorageFace();
    emit Changed();
}

void SingleResourceEntry::Buy() {
    const BoughtResources wanted{{Wanted()}, m_costs};
    m_purchases->Buy({.Offer = OfferName(), .Done = {"Merchant.BuySuccessful"}},
        [&shop = *m_shop, type = m_type, wanted] { return shop.BuyResources(type, wanted); });
}

}  // namespace zorna

#include "moc_SingleResourceEntry.cpp"
