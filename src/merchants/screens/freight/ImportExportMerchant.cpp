#include "merchants/screens/freight/ImportExportMerchant.h"

#include <algorithm>

#include "core/enums/EnumTexts.h"
#include "core/enums/ResourceKinds.h"
#include "core/enums/SpaceObjects.h"
#include "core/streams/Combine.h"
#include "core/streams/FirstOrNone.h"
#include "merchants/controllers/MerchantController.h"
#include "merchants/models/ImportExportBid.h"
#include "merchants/models/MerchantModel.h"
#include "planet/models/ResourcesModel.h"
#include "player/models/PlayerModel.h"
#include "shop/records/ShopItem.h"
#include "ui/cells/offers/PriceButton.h"
#include "ui/cells/offers/Purchases.h"
#include "ui/cells/places/WorldFace.h"
#include "ui/choices/dropdowns/DataDropdown.h"
#include "ui/choices/tabs/TabView.h"
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/kit/spoken/Foothold.h"
#include "ui/kit/texts/ToText.h"

namespace zorna {
namespace {

constexpr const char* kSwap = "import swap";

}  // namespace

void ImportExportMerchant::UpdateHeader(BaseHeader& header) {
    ShowBasicHeader(header, {"Merchant.ImportExport.Name"});
    if (m_stage == Stage::Trade) {
        header.DetailTextField()->Localize("Generic.Trade");
    } else if (m_stage == Stage::Bought || m_stage == Stage::Claimed) {
        header.DetailTextField()->Localize("Merchant.ImportExport.Paid", {m_price.toStdString()});
    } else {
        header.DetailTextField()->SetText("");
    }
}

void ImportExportMerchant::OnCreated() {
    for (TabBase* tab : m_payers->Tabs()) {
        tab->OnTabClicked()
            .Subscribe([this](std::int64_t id) { OnPayerChanged(static_cast<BidToggleType>(id)); })
            .AddTo(m_lifetime);
    }
    m_exchangeButton->BelongsTo(*m_purchases, kSwap);
    m_exchangeButton->WhenShort([this] { m_toasts->ShowErrorForKey("ExchangeMerchant.NotEnoughResources.Error"); });
    // An item that is being swapped cannot be claimed.
    m_purchases->UnderWay()
        .Subscribe([this](const auto& offers) { m_claimButton->SetInteractable(!offers.contains(kSwap)); })
        .AddTo(m_lifetime);
    m_exchangeButton->OnAccepted()
        .Subscribe([this](const OfferedAction&) { OnExchangeButtonClicked(); })
        .AddTo(m_lifetime);
}

void ImportExportMerchant::OnEnabled() {
    m_payers->Select(static_cast<std::int64_t>(m_toggleType));
    PopulateDropdown();
    // Another planet has other resources, so the bid begins anew.
    m_spaceObjectDropdown->ActiveItem
        .Subscribe([this](const auto&) {
            const std::int64_t payer = PayingSpaceObject();
            if (std::exchange(m_payer, payer) != payer && !PaysHonour()) {
                m_bid->Reset();
            }
            UpdateStocks();
        })
        .WhileEnabled(this);
    WhenAny(m_resources->LastResourcesUpdate(), m_resources->HonorScore(), m_player->CurrentSpaceObjectId())
        .Subscribe([this](Unit) { UpdateStocks(); })
        .WhileEnabled(this);
    m_bid->Entries().Subscribe([this](const auto&) { ShowBid(); }).WhileEnabled(this);
    RefreshOffer();
    m_model->ImportExport()
        .Subscribe([this](const std::optional<MerchantImportExportOffer>& offer) {
            if (offer) {
                UpdateOffer(*offer);
            } else if (m_stage != Stage::Loading) {
                // The merchant has another item by now.
                RefreshOffer();
            }
        })
        .WhileEnabled(this);
}

void ImportExportMerchant::RefreshOffer() {
    if (!m_model->ImportExport().Value()) {
        m_stage = Stage::Loading;
        emit Changed();
    }
    m_loading.Dispose();
    m_loading = FirstOrNone(m_merchants->GetImportExportMerchant())
                    .Subscribe([this](const std::optional<ImportExportMerchantResponse>& response) {
                        if (IsSuccess(response) || m_model->ImportExport().Value()) {
                            return;
                        }
                        m_stage = Stage::Failed;
                        RefreshHeader();
                        emit Changed();
                        if (response) {
                            m_toasts->ShowError(*response);
                        }
                    });
    m_loading.WhileEnabled(this);
}

void ImportExportMerchant::UpdateOffer(const MerchantImportExportOffer& offer) {
    const Stage stage = offer.GotItem ? Stage::Claimed : offer.HasBought ? Stage::Bought : Stage::Trade;
    if (std::exchange(m_stage, stage) == Stage::Trade && stage == Stage::Bought) {
        // Screen readers go on with the item that has come out.
        Foothold::GoOnIn(*this);
    }
    m_price = ToText(offer.Price);
    m_item = ItemFace(ShopItem{.StaticItem = offer.Item});
    m_swaps = offer.RemainingBargainCount;
    OfferedAction swap{.Caption = {"Merchant.ImportExport.Swap"}};
    if (offer.ExchangeCost && offer.ExchangeCost->Amount > 0 && m_swaps > 0) {
        swap.Price = Cost{offer.ExchangeCost->ResourceType, offer.ExchangeCost->Amount};
    } else {
        swap.Refusal = {m_swaps > 0 ? "LANG_PREMIUM_ERROR_ITEM_NOT_BUYABLE" : "Generic.Items.TradeLimitReached"};
    }
    m_exchangeButton->SetOffer(swap);
    m_bid->Show(offer);
    RefreshHeader();
    ShowBid();
}

void ImportExportMerchant::OnPayerChanged(BidToggleType payer) {
    if (payer == m_toggleType) {
        return;
    }
    m_toggleType = payer;
    m_payers->Select(static_cast<std::int64_t>(payer));
    m_bid->Reset();
    PopulateDropdown();
    UpdateStocks();
    ShowBid();
}

void ImportExportMerchant::PopulateDropdown() {
    m_spaceObjectDropdown->Clear();
    const auto type = m_toggleType == BidToggleType::Moon ? SpaceObjectType::Moon : SpaceObjectType::Planet;
    for (const Player::SpaceObject& world : m_player->SpaceObjects().Value()) {
        if (world.Type == type) {
            const WorldFace face(world);
            m_spaceObjectDropdown->Add(
                (face.Name + " " + face.Place).toStdString(), GetSpriteName(world.Type), world.Id);
        }
    }
    const bool isHere = m_spaceObjectDropdown->Select<std::int64_t>(m_player->CurrentSpaceObjectId().Value());
    if (!isHere && m_spaceObjectDropdown->OptionsCount() > 0) {
        m_spaceObjectDropdown->SelectFirst();
    }
}

std::int64_t ImportExportMerchant::PayingSpaceObject() const {
    const auto* id = m_spaceObjectDropdown->GetAdditionalData<std::int64_t>(m_spaceObjectDropdown->ActiveIndex());
    return id != nullptr ? *id : 0;
}

/// The client knows only the current planet's stock; what other planets have by now, only the server knows.
void ImportExportMerchant::UpdateStocks() {
    const bool isHere = PayingSpaceObject() == m_player->CurrentSpaceObjectId().Value();
    for (const ResourceType type : ResourceKinds::kTraded) {
        m_bid->SetStock(type,
            isHere ? std::optional(static_cast<std::int64_t>(m_resources->GetResourceAmount(type))) : std::nullopt);
    }
    const auto& honour = m_resources->HonorScore().Value();
    m_honour = honour ? ToText(honour->Amount) : QString();
    m_bid->SetStock(ResourceType::HonorScore, honour ? std::optional(honour->Amount) : std::nullopt);
}

void ImportExportMerchant::ShowBid() {
    m_bidText = ToText(m_bid->TotalPrice());
    m_reached.clear();
    double reached = 0;
    for (const ImportExportBid::Entry& entry : m_bid->Entries().Value()) {
        reached = std::min(1.0, reached + m_bid->ShareOf(entry));
        m_reached.append(reached);
    }
    const bool hasPayer = PaysHonour() || PayingSpaceObject() != 0;
    m_payButton->SetInteractable(hasPayer && m_bid->IsEnough());
    m_payButton->SetReason({hasPayer ? "Reason.BidPrice" : "Reason.NotNow"});
    emit Changed();
}

void ImportExportMerchant::OnPurchaseClicked() {
    const ImportExportMerchantSettlement payment = m_bid->Payment(PayingSpaceObject());
    const auto& shown = m_model->ImportExport().Value();
    if (payment.MerchantPayments.empty() || !shown) {
        return;
    }
    BusyUntil(*m_payButton, m_merchants->BuyImportExportMerchantItem(payment, *shown),
        [this](const ImportExportMerchantBuyActionsResponse& response) {
            if (!response.IsSuccess()) {
                m_toasts->ShowError(response);
            }
        })
        .AddTo(m_lifetime);
}

void ImportExportMerchant::OnTakeButtonClicked() {
    const auto& shown = m_model->ImportExport().Value();
    if (!shown) {
        return;
    }
    BusyUntil(*m_claimButton, m_merchants->ClaimImportExportMerchantItem(*shown),
        [this](const ImportExportMerchantBuyActionsResponse& response) {
            if (!response.IsSuccess()) {
                m_toasts->ShowError(response);
            }
        })
        .AddTo(m_lifetime);
}

void ImportExportMerchant::OnExchangeButtonClicked() {
    if (m_claimButton->IsBusy()) {
        // An item that is being claimed cannot be swapped any more.
        m_toasts->ShowReason({"Generic.OneMoment"});
        return;
    }
    if (const auto& shown = m_model->ImportExport().Value()) {
        m_purchases->Buy({.Offer = kSwap}, [merchants = m_merchants.Get(), offer = *shown] {
            return merchants->BargainImportExportMerchantItem(offer);
        });
    }
}

}  // namespace zorna

#include "moc_ImportExportMerchant.cpp"
