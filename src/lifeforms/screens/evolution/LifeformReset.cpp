#include "lifeforms/screens/evolution/LifeformReset.h"

#include "core/enums/Galaxy.h"
#include "core/enums/RefusalReasons.h"
#include "core/formatting/Dates.h"
#include "core/localization/WordTables.h"
#include "core/time/ServerDateTime.h"
#include "lifeforms/controllers/LifeformController.h"
#include "lifeforms/records/LifeformResponses.h"
#include "lifeforms/screens/evolution/TreeChange.h"
#include "lifeforms/screens/overview/TechnologyLine.h"
#include "ui/cells/offers/PriceButton.h"
#include "ui/cells/offers/Purchases.h"
#include "ui/kit/texts/ToText.h"
#include "ui/prices/PriceFace.h"

namespace zorna {
namespace {

std::string TimeUntil(TimePoint time) {
    return FormatTimeSpan(std::chrono::ceil<std::chrono::seconds>(time - ServerDateTime::UtcNow()));
}

/// An action of the tier as an offer, which is refused when the server does not list the action.
OfferedAction OfferOf(const LifeformResearchTier& tier, PositionActionType type, Localizable caption) {
    const LifeformTechAction* action = tier.FindAction(type);
    if (action == nullptr) {
        return {std::move(caption), {}, Localizable("Reason.NotNow")};
    }
    OfferedAction offer = Offer(std::move(caption), *action);
    const auto& reasons = action->NotPossibleReasons;
    if (!reasons.empty() && reasons.front().Reason == NotPossibleReason::Cooldown &&
        reasons.front().Cooldown > ServerDateTime::UtcNow()) {
        offer.Refusal = Localizable("Lifeforms.Techtree.FreeAgain", {TimeUntil(*reasons.front().Cooldown)});
    }
    return offer;
}

}  // namespace

void LifeformReset::OnCreated() {
    for (const PriceButton* button : {m_resetFree, m_resetWithDm}) {
        button->OnAccepted().Subscribe([this](const OfferedAction& offer) { Reset(offer.Price); }).AddTo(m_lifetime);
    }
    m_restore->OnAccepted().Subscribe([this](const OfferedAction&) { Restore(); }).AddTo(m_lifetime);
    for (PriceButton* button : {m_resetFree, m_resetWithDm, m_restore}) {
        button->BelongsTo(*m_purchases, kTreeChange);
    }
}

void LifeformReset::Show(const LifeformResearchTier& tier) {
    using enum PositionActionType;
    m_tier = tier.Tier;
    m_resetFree->SetOffer(OfferOf(tier, ResetFree, {"Lifeforms.Techtree.ResetFree"}));
    OfferedAction paid = OfferOf(tier, ResetWithDM, {});
    m_hasPrice = paid.Price.has_value();
    if (m_hasPrice) {
        paid.Caption = {"Lifeforms.Techtree.ResetWithDM", {PriceInWords(*paid.Price)}};
    }
    m_resetWithDm->SetOffer(std::move(paid));

    const LifeformTechAction* restore = tier.FindAction(Restore);
    m_technologies.clear();
    if (restore != nullptr) {
        for (const LifeformTechSlotMapper& slot : restore->Technologies) {
            if (slot.Technology) {
                m_technologies.append(QVariant::fromValue(TechnologyLine(*slot.Technology)));
            }
        }
    }
    const TimePoint until = restore != nullptr ? restore->PossibleUntil.value_or(TimePoint()) : TimePoint();
    const bool isAhead = until > ServerDateTime::UtcNow();
    m_until = isAhead ? ToText(WordTables::Text("Lifeforms.Techtree.RestoreUntil", {TimeUntil(until)})) : QString();
    OfferedAction old = OfferOf(tier, Restore, {"Lifeforms.Techtree.Restore"});
    // Without a time there is no limit.
    if (until > TimePoint() && !isAhead) {
        old.Refusal = Localizable("Reason.NotNow");
    }
    m_restore->SetOffer(std::move(old));
    emit Changed();
}

void LifeformReset::Reset(const std::optional<Cost>& price) {
    m_purchases->Buy({.Offer = kTreeChange,
                         .Question = Localizable("Lifeforms.Techtree.Reset.Confirmation", {std::int64_t{Tier()}}),
                         .Price = price},
        [lifeforms = m_lifeforms.Get(), tier = m_tier, amount = price ? price->Amount : 0] {
            return lifeforms->ResetTechTree(tier, amount);
        });
}

void LifeformReset::Restore() {
    m_purchases->Buy({.Offer = kTreeChange, .Question = Localizable("Lifeforms.Techtree.Restore.Confirmation")},
        [lifeforms = m_lifeforms.Get(), tier = m_tier] { return lifeforms->RestoreTechtree(tier); });
}

}  // namespace zorna

#include "moc_LifeformReset.cpp"
