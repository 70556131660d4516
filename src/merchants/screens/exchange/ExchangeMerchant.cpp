#include "merchants/screens/exchange/ExchangeMerchant.h"

#include <algorithm>

#include "core/enums/EnumTexts.h"
#include "core/streams/Combine.h"
#include "core/streams/FirstOrNone.h"
#include "merchants/controllers/MerchantController.h"
#include "merchants/models/ExchangeMerchantViewModel.h"
#include "merchants/models/MerchantModel.h"
#include "planet/models/ResourcesModel.h"
#include "player/models/PlayerModel.h"
#include "ui/cells/gifts/RewardModal.h"
#include "ui/cells/numbers/StorageFace.h"
#include "ui/cells/offers/PriceButton.h"
#include "ui/cells/offers/Purchases.h"
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/prices/PriceFace.h"

namespace zorna {
namespace {

constexpr const char* kRates = "exchange rates";
constexpr const char* kMerchant = "exchange merchant";

Cost PriceOfCall(const ResourceExchangeOffer& offer) { return {ResourceType::DarkMatter, offer.CallCost.Amount}; }

}  // namespace

void ExchangeMerchant::OnCreated() {
    m_rerollButton->BelongsTo(*m_purchases, kRates);
    m_rerollButton->WhenShort([this] { m_toasts->ShowErrorForKey("Shop.ErrorText.NotEnoughDm"); });
    m_rerollButton->OnAccepted()
        .Subscribe([this](const OfferedAction&) { OnNewExchangeRateButtonClick(); })
        .AddTo(m_lifetime);
}

void ExchangeMerchant::OnEnabled() {
    m_trade->Reset();
    WhenAny(m_trade->Trades(), m_purchases->UnderWay()).Subscribe([this](Unit) { ShowStorages(); }).WhileEnabled(this);
    m_model->ExchangeOffer
        .Subscribe([this](const std::optional<ResourceExchangeOfferResponse>& response) {
            if (m_offer && IsSuccess(response)) {
                Show(response->Success());
            }
        })
        .WhileEnabled(this);
    // Each planet has merchants of its own.
    m_player->CurrentSpaceObjectId()
        .Subscribe([this](std::int64_t planet) {
            if (std::exchange(m_planet, planet) != planet) {
                m_offer.reset();
            }
            Reload();
        })
        .WhileEnabled(this);
}

void ExchangeMerchant::Reload() {
    m_hasFailed = false;
    emit Changed();
    m_loading.Dispose();
    m_loading = FirstOrNone(m_merchants->GetExchangeOffers())
                    .Subscribe([this](const std::optional<ResourceExchangeOfferResponse>& response) {
                        if (IsSuccess(response)) {
                            Show(response->Success());
                            return;
                        }
                        m_hasFailed = true;
                        emit Changed();
                    });
    m_loading.WhileEnabled(this);
}

void ExchangeMerchant::Show(const ResourceExchangeOffer& offer) {
    m_offer = offer;
    m_callCost = PriceFace(PriceOfCall(offer)).Words();
    m_trade->Deal(offer.Information.value_or(ResourceExchangeInformation()));
    const ResourceExchangeAction* reroll = offer.Find(ResourceExchangeActionType::Reroll);
    const Localizable caption("Merchant.Exchange.NewRates");
    m_rerollButton->SetOffer(
        reroll != nullptr ? Offer(caption, *reroll)
                          : OfferedAction{.Caption = caption, .Refusal = Localizable("LOCA_UNKNOWN_ERROR")});
    ShowStorages();
}

void ExchangeMerchant::ShowStorages() {
    const std::int64_t price = m_trade->Price();
    m_called = -1;
    m_storages.clear();
    for (const auto& trade : m_trade->Trades().Value()) {
        const bool isTaken = trade.ResourceType == m_trade->TradingResource();
        m_called = isTaken ? static_cast<int>(m_storages.size()) : m_called;
        const auto& stock = m_resources->GetResource(trade.ResourceType)->Value();
        m_storages.append(QVariant::fromValue(
            StorageFace(stock.value_or(Resource{.Type = trade.ResourceType}), isTaken ? -price : trade.Amount)));
    }
    // Nobody trades at rates that are being changed.
    const auto& underWay = m_purchases->UnderWay().Value();
    const bool isChanging = underWay.contains(kRates) || underWay.contains(kMerchant);
    const bool isChosen =
        std::ranges::any_of(m_trade->Trades().Value(), [](const auto& trade) { return trade.Amount > 0; });
    m_exchangeButton->SetInteractable(isChosen && !isChanging);
    m_exchangeButton->SetReason({isChanging ? "Generic.OneMoment" : "Exchange.Error.NoResourcesSelectedError"});
    emit Changed();
}

void ExchangeMerchant::OnEntrySelected(int place) {
    const ResourceType resource = m_trade->Trades()->at(static_cast<std::size_t>(place)).ResourceType;
    if (!m_offer || m_offer->Buys(resource)) {
        return;
    }
    const Cost price = PriceOfCall(*m_offer);
    const std::string name = zorna::Localize(resource);
    m_purchases->Buy({.Offer = kMerchant,
                         .Question = {{"ExchangeMerchant.CallMerchant.Info", {PriceInWords(price), name}}},
                         .Price = price},
        [merchants = m_merchants.Get(), resource, shown = *m_offer] {
            return merchants->CallExchangeMerchant(resource, shown);
        });
}

void ExchangeMerchant::OnNewExchangeRateButtonClick() {
    m_purchases->Buy({.Offer = kRates},
        [merchants = m_merchants.Get(), shown = *m_offer] { return merchants->RerollExchangeOffer(shown); });
}

void ExchangeMerchant::OnExchange() {
    const ResourceExchangeAction* trade = m_offer ? m_offer->Find(ResourceExchangeActionType::Buy) : nullptr;
    if (trade == nullptr || !trade->NotPossibleReasons.empty()) {
        m_toasts->ShowError(
            trade != nullptr ? TextOf(trade->NotPossibleReasons.front()) : Localizable("LOCA_UNKNOWN_ERROR"));
        return;
    }
    BusyUntil(*m_exchangeButton, m_merchants->ExchangeResources(m_trade->GetTradeResources(), *m_offer),
        [this, planet = m_planet](const ResourceExchangeTradeResponse& response) { OnTraded(response, planet); })
        .AddTo(m_lifetime);
}

void ExchangeMerchant::OnTraded(const ResourceExchangeTradeResponse& response, std::int64_t planet) {
    if (!response.IsSuccess()) {
        m_toasts->ShowError(response);
        return;
    }
    if (planet == m_planet) {
        m_trade->Reset();
    }
    if (!IsEnabledInHierarchy()) {
        return;
    }
    std::vector<RewardModal::Reward> received;
    for (const ResourceAmount& resource : response.Success()) {
        if (resource.Amount > 0) {
            received.push_back({resource.ResourceType, resource.Amount});
        }
    }
    if (auto* modal = RewardModal::Create(*m_modals)) {
        modal->SetRewards(std::move(received)).Show();
    }
}

}  // namespace zorna

#include "moc_ExchangeMerchant.cpp"
