#include "merchants/screens/scrap/ScrapMerchant.h"

#include <algorithm>

#include "api/staticdata/records/Technology.h"
#include "core/enums/ResourceKinds.h"
#include "core/enums/Technologies.h"
#include "core/enums/Units.h"
#include "core/formatting/Numbers.h"
#include "core/localization/WordTables.h"
#include "core/streams/FirstOrNone.h"
#include "merchants/controllers/MerchantController.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"
#include "ui/cells/offers/PriceButton.h"
#include "ui/cells/offers/Purchases.h"
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/kit/progress/ProgressBar.h"
#include "ui/kit/spoken/SpokenLabel.h"
#include "ui/navigation/notices/suggestions/GenericModalManager.h"

namespace zorna {
namespace {

constexpr std::array kKinds{BuildTypes::Ship, BuildTypes::Defense, BuildTypes::Missile};
constexpr const char* kBargain = "scrap bargain";
/// The price is asked for only after the player has left his choice alone for so long.
constexpr Milliseconds kRest = std::chrono::milliseconds(500);

}  // namespace

void ScrapMerchant::OnCreated() {
    for (auto& items : m_items) {
        items.OnMade = [this](PlanetTechnologyItemType& item) {
            item.OnAmountOnMissionChanged()
                .Subscribe([this, &item](std::int64_t amount) { OnItemAmountChanged(item.TechnologyId(), amount); })
                .AddTo(m_lifetime);
        };
    }
    m_bargainButton->BelongsTo(*m_purchases, kBargain);
    m_bargainButton->WhenShort([this] { m_suggestions->ShowBuyDarkMatterSuggestionModal(); });
    // Nobody can bargain before he knows the price.
    m_bargainButton->SetOffer({.Caption = {"Merchant.Scrap.Bargain"}, .Refusal = Localizable("Reason.NotNow")});
    m_bargainButton->OnAccepted().Subscribe([this](const OfferedAction&) { BargainButtonClick(); }).AddTo(m_lifetime);
}

void ScrapMerchant::OnEnabled() {
    m_addedTechnologies.clear();
    m_offered.reset();
    m_technologies->Technologies().Subscribe([this](const auto&) { SpawnTechnologyItems(); }).WhileEnabled(this);
    m_purchases->UnderWay().Subscribe([this](const auto&) { ShowCounts(); }).WhileEnabled(this);
    UpdateOfferDisplay();
}

void ScrapMerchant::OnDisabled() {
    m_next.Dispose();
    m_asking.Dispose();
}

void ScrapMerchant::SpawnTechnologyItems() {
    const std::array places{m_ships, m_defenses, m_missiles};
    const std::int64_t planet = m_technologies->CurrentPlanetId();
    if (std::exchange(m_planet, planet) != planet) {
        // What was chosen belongs to the planet before.
        m_addedTechnologies.clear();
        m_offered.reset();
        m_asking.Dispose();
        AskSoon();
    }
    // What has left the planet cannot be scrapped.
    for (TechnologyAmountMapper& chosen : m_addedTechnologies) {
        chosen.Amount = std::min(chosen.Amount, AmountOf(chosen.TechnologyId));
    }
    std::erase_if(m_addedTechnologies, [](const auto& chosen) { return chosen.Amount <= 0; });
    for (std::size_t kind = 0; kind < kKinds.size(); ++kind) {
        // Units that the planet lacks are listed, too: they show what the merchant would take.
        std::vector<StaticTechnologyPtr> units;
        std::ranges::copy_if(m_technologies->StaticTechnologies().Value(), std::back_inserter(units),
            [&](const auto& unit) { return unit->Scrappable && unit->BuildTypes() == kKinds[kind]; });
        m_items[kind].Show(*m_row, *places[kind], units, &Static::Technology::Id,
            [this](PlanetTechnologyItemType& item, const StaticTechnologyPtr& unit) { Fill(item, *unit); });
    }
    ShowCounts();
    if (m_offered && IsOutdated()) {
        AskSoon();
    }
}

std::int64_t ScrapMerchant::AmountOf(std::int64_t technologyId) const {
    const PlanetTechnologyPtr held = m_technologies->GetPlanetaryTechnology(technologyId);
    return held ? held->Amount : 0;
}

void ScrapMerchant::Fill(PlanetTechnologyItemType& item, const Static::Technology& unit) const {
    if (item.TechnologyId() != unit.Id) {
        switch (unit.BuildTypes()) {
            case BuildTypes::Ship:
                item.SetItem(unit.ShipType());
                break;
            case BuildTypes::Defense:
                item.SetItem(unit.DefenseType());
                break;
            default:
                item.SetItem(unit.MissileType());
        }
    }
    item.SetAmountPossessed(AmountOf(unit.Id));
    const auto chosen = std::ranges::find(m_addedTechnologies, unit.Id, &TechnologyAmountMapper::TechnologyId);
    item.SetAmountOnMission(chosen != m_addedTechnologies.end() ? chosen->Amount : 0);
}

void ScrapMerchant::ShowCounts() {
    for (std::size_t kind = 0; kind < m_items.size(); ++kind) {
        std::int64_t chosen = 0;
        std::int64_t there = 0;
        const auto rows = m_items[kind].Shown();
        for (const PlanetTechnologyItemType* item : rows) {
            chosen += item->AmountOnMission();
            there += item->AmountPossessed();
        }
        m_counts[static_cast<int>(kind)] = QString::fromStdString(
            chosen > 0     ? WordTables::Text("Merchant.Scrap.Chosen", {ToStringWithCulture(chosen)})
            : rows.empty() ? ""
                           : ToStringWithCulture(there));
    }
    // The player cannot sell while he bargains for a better price.
    const bool isBargaining = m_purchases->UnderWay()->contains(kBargain);
    m_scrapButton->SetInteractable(!m_addedTechnologies.empty() && !IsOutdated() && !isBargaining);
    m_scrapButton->SetReason({m_addedTechnologies.empty() ? "Reason.ChooseScrap" : "Reason.ScrapOffer"});
    emit Changed();
}

void ScrapMerchant::OnItemAmountChanged(std::int64_t technologyId, std::int64_t amount) {
    std::erase_if(m_addedTechnologies, [&](const auto& chosen) { return chosen.TechnologyId == technologyId; });
    if (amount > 0) {
        m_addedTechnologies.push_back({technologyId, amount});
    }
    ShowCounts();
    AskSoon();
}

ScrapMerchant::Payload ScrapMerchant::GetPayloadData() const {
    Payload payload;
    for (const auto& items : m_items) {
        for (const PlanetTechnologyItemType* item : items.Shown()) {
            if (item->AmountOnMission() > 0) {
                payload.Technologies.push_back({item->TechnologyId(), item->AmountOnMission()});
            }
        }
    }
    payload.LastTechId = m_addedTechnologies.empty() ? 0 : m_addedTechnologies.back().TechnologyId;
    return payload;
}

void ScrapMerchant::AskSoon() {
    m_next = Clock::Current().After(kRest, [this] {
        // The answer that is still to come finds another choice, and asks again.
        if (m_asking.IsDisposed()) {
            UpdateOfferDisplay();
        }
    });
}

void ScrapMerchant::UpdateOfferDisplay() {
    m_hasFailed = false;
    emit Changed();
    m_next.Dispose();
    m_asking.Dispose();
    const Payload asked = GetPayloadData();
    m_asking = FirstOrNone(m_merchants->GetOffer(asked.Technologies, asked.LastTechId))
                   .Subscribe([this, asked](const std::optional<ScrapMerchantOfferResponse>& response) {
                       if (asked != GetPayloadData()) {
                           UpdateOfferDisplay();
                           return;
                       }
                       if (IsSuccess(response)) {
                           UpdateAfterRetrievingOffer(response->Success());
                           return;
                       }
                       // A price that still holds for the choice stays in sight.
                       m_hasFailed = IsOutdated();
                       emit Changed();
                       if (response) {
                           m_toasts->ShowError(*response);
                       }
                   });
}

void ScrapMerchant::UpdateAfterRetrievingOffer(const ScrapMerchantOffer& offer) {
    m_hasFailed = false;
    const std::vector<Cost> lastPrice = std::exchange(m_offer, offer).BargainPrice;
    if (offer.BargainPrice.empty()) {
        // An answer without a price for bargaining leaves the last one.
        m_offer.BargainPrice = lastPrice;
    }
    UpdateInformationView(m_offer);
    if (offer.TechAmountChanged) {
        const std::int64_t last = GetPayloadData().LastTechId;
        UpdateTechnologyView(offer);
        // The server takes fewer when the storages have no room for the price.
        m_toasts->ShowInfoForKey("SendFleet.GamePlayError.InsufficientCargoCapacity");
        if (GetPayloadData().LastTechId != last) {
            // The merchant takes none of the units that were chosen last, and perhaps too few of those before.
            UpdateOfferDisplay();
            return;
        }
    }
    m_offered = GetPayloadData();
    ShowCounts();
}

void ScrapMerchant::UpdateInformationView(const ScrapMerchantOffer& offer) {
    m_bargainPercentageProgress->SetProgress(offer.Percentage);
    m_paid.clear();
    for (const ResourceType type : ResourceKinds::kTraded) {
        const auto paid = std::ranges::find(offer.Resources, type, &ResourceAmount::ResourceType);
        const double amount = paid != offer.Resources.end() ? static_cast<double>(paid->Amount) : 0;
        m_paid.append(QString::fromStdString(FormatNumberAbbreviated(amount)));
    }
    m_bargainButton->SetOffer(Offer({"Merchant.Scrap.Bargain"}, offer.BargainPrice));
}

/// The merchant takes other amounts than the player has chosen. They are the choice from now on.
void ScrapMerchant::UpdateTechnologyView(const ScrapMerchantOffer& offer) {
    for (const TechnologyAmountMapper& taken : offer.Technologies) {
        for (const auto& items : m_items) {
            for (PlanetTechnologyItemType* item : items.Shown()) {
                if (item->TechnologyId() == taken.TechnologyId) {
                    item->CorrectAmountOnMission(taken.Amount);
                }
            }
        }
        const auto chosen =
            std::ranges::find(m_addedTechnologies, taken.TechnologyId, &TechnologyAmountMapper::TechnologyId);
        if (chosen != m_addedTechnologies.end()) {
            chosen->Amount = taken.Amount;
        }
    }
    std::erase_if(m_addedTechnologies, [](const auto& chosen) { return chosen.Amount <= 0; });
}

void ScrapMerchant::BargainButtonClick() {
    m_purchases->Buy({.Offer = kBargain}, [this] {
        const Payload asked = GetPayloadData();
        const auto bargain = m_merchants->Bargain(asked.Technologies, asked.LastTechId, m_offer);
        bargain
            .SubscribeOnce([this, asked](const ScrapMerchantOfferResponse& response) {
                const auto* refusal = response.Get<Merchants::Scrap::GameplayError>();
                if (!IsEnabledInHierarchy() || (refusal != nullptr && refusal->IsFatal())) {
                    return;
                }
                if (response.IsSuccess() && asked == GetPayloadData()) {
                    // A request from before would still bring the old price.
                    m_asking.Dispose();
                    UpdateAfterRetrievingOffer(response.Success());
                } else {
                    UpdateOfferDisplay();
                }
            })
            .AddTo(m_lifetime);
        return bargain;
    });
}

void ScrapMerchant::ScrapButtonClick() {
    if (IsOutdated()) {
        return;
    }
    // The player reads a refusal also when he has left the screen.
    BusyUntil(*m_scrapButton, m_merchants->ScrapTechnologies(m_offered->Technologies, m_offered->LastTechId, m_offer),
        [this](const ScrapMerchantOfferResponse& response) {
            if (!response.IsSuccess()) {
                m_toasts->ShowError(response);
            } else {
                m_addedTechnologies.clear();
                m_offered.reset();
                // Everybody else sees the numbers change.
                SayAtOnce(*m_scrapButton, QString::fromStdString(WordTables::Text("Merchant.BuySuccessful")));
            }
            if (IsEnabledInHierarchy()) {
                SpawnTechnologyItems();
                // The merchant may pay another price by now, or take less.
                UpdateOfferDisplay();
            }
        })
        .AddTo(m_lifetime);
}

}  // namespace zorna

#include "moc_ScrapMerchant.cpp"
