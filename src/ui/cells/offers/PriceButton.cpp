#include "ui/cells/offers/PriceButton.h"

#include <fmt/format.h>

#include "core/enums/EnumTexts.h"
#include "core/enums/Resources.h"
#include "core/localization/WordTables.h"
#include "shop/models/IPurse.h"
#include "ui/cells/offers/Purchases.h"
#include "ui/kit/buttons/TapRule.h"

namespace zorna {
namespace {

constexpr Milliseconds kTimeToSee = std::chrono::seconds(1);
/// A player who taps once a second means each tap, also when he is a little early.
constexpr Milliseconds kOnceASecond{900};

}  // namespace

void PriceButton::OnCreated() {
    m_button->OnClickAsObservable().Subscribe([this](Unit) { OnPressed(); }).AddTo(m_lifetime);
}

void PriceButton::SetOffer(OfferedAction offer, std::int64_t oldAmount) {
    m_offer = std::move(offer);
    m_oldPrice = oldAmount;
    FollowPurse();
}

void PriceButton::BelongsTo(const Purchases& purchases, const std::string& offer) {
    m_isPaying = false;
    m_underWay = purchases.UnderWay().Subscribe([this, &purchases, offer](const auto&) {
        if (purchases.IsUnderWay(offer)) {
            SetBusy();
        } else {
            m_isPaying = false;
            ResetButton();
        }
    });
    ShowBought(false);
    m_bought = purchases.Bought().Subscribe([this, offer](const std::string& bought) {
        if (bought == offer && m_isPaying) {
            m_boughtSince = TapRule::Now();
            ShowBought(true);
            m_endOfBought = Clock::Current().After(kTimeToSee, [this] { ShowBought(false); });
        }
    });
    // Another offer is another job, also when it reads the same.
    m_button->SetJob({});
}

void PriceButton::FollowPurse() {
    if (m_offer.Caption.Key.empty()) {
        return;
    }
    IPurse* purse = m_offer.Price && IsEnabledInHierarchy() ? IPurse::FindCurrent() : nullptr;
    if (purse == nullptr) {
        m_purse.Dispose();
        Show(std::nullopt);
        return;
    }
    m_purse = purse->Has(m_offer.Price->Resource).Subscribe([this](std::optional<std::int64_t> owned) { Show(owned); });
}

void PriceButton::Show(std::optional<std::int64_t> owned) {
    const auto& price = m_offer.Price;
    m_isRefused = m_offer.Refusal.has_value();
    m_isShort = !m_isRefused && price && owned && *owned < price->Amount;
    m_price = price ? PriceFace(*price, m_oldPrice) : PriceFace();
    m_owned = price && owned ? PriceFace(Cost{price->Resource, *owned}) : PriceFace();

    const bool helps = m_isShort && price->Resource == ResourceType::DarkMatter && (m_suggest || !m_storeKey.isEmpty());
    if (helps) {
        // Screen readers tell it with the price.
        m_price.Share = static_cast<double>(*owned) / static_cast<double>(price->Amount);
    }
    m_button->Localize(helps && !m_suggest ? Localizable(m_storeKey.toStdString()) : m_offer.Caption);
    m_button->SetInteractable(!m_isRefused && (!m_isShort || helps));
    const Localizable refusal = m_offer.Refusal.value_or(
        m_isShort && !helps ? Localizable("General.Error.NotEnoughResources", {zorna::Localize(price->Resource)})
                            : Localizable());
    m_refusalText->Localize(refusal);
    m_button->SetReason(m_isBought ? Localizable() : refusal);
    const std::string caption = WordTables::Text(m_offer.Caption.Key, m_offer.Caption.Parameters);
    m_button->SetJob(QString::fromStdString(fmt::format("{} {} {}", caption, price ? price->Amount : 0, m_isShort)));
    emit Changed();
}

void PriceButton::ShowBought(bool isBought) {
    m_isBought = isBought;
    FollowPurse();
}

void PriceButton::OnPressed() {
    if (m_isBought && (TapRule::Follows(kOnceASecond) || !TapRule::IsMeantFor(*m_button, m_boughtSince))) {
        // A quick tap right after this one buys nothing, either.
        TapRule::Begin(*m_button);
        return;
    }
    if (!m_isShort) {
        m_isPaying = m_offer.Price && m_offer.Price->Resource == ResourceType::DarkMatter;
        m_accepted.OnNext(m_offer);
    } else if (m_suggest) {
        m_suggest();
    } else if (IPurse* purse = IPurse::FindCurrent()) {
        purse->GoToStore();
    }
}

}  // namespace zorna

#include "moc_PriceButton.cpp"
