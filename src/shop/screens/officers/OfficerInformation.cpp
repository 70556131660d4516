#include "shop/screens/officers/OfficerInformation.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>

#include "api/staticdata/records/StaticOfficer.h"
#include "core/collections/Texts.h"
#include "core/enums/Officers.h"
#include "core/enums/Resources.h"
#include "core/formatting/Markup.h"
#include "core/localization/WordTables.h"
#include "core/streams/Combine.h"
#include "shop/controllers/ShopController.h"
#include "shop/controllers/ShopResponses.h"
#include "shop/models/OfficersModel.h"
#include "ui/cells/offers/Purchases.h"
#include "ui/kit/texts/ToText.h"

namespace zorna {
namespace {

Localizable HiredText(const std::string& name) {
    return Localizable::AsItStands(
        ReplaceAll(WordTables::Text("Shop.Text.BuyOfficerSuccess"), std::array{Replacement("[OFFICERNAME]", name)}));
}

}  // namespace

void OfficerInformation::OnCreated() {
    for (PriceButton* button : {m_oneWeekButton, m_threeMonthsButton}) {
        button->OnAccepted()
            .Subscribe([this, button](const OfferedAction&) {
                BuyOfficer(button == m_oneWeekButton ? ItemDuration::OneWeek : ItemDuration::ThreeMonths);
            })
            .AddTo(m_lifetime);
        button->WhenShort([this] { m_purchases->OfferStore(); });
    }
    connect(m_sheet, &Drawer::StateChanged, this, [this] {
        if (m_sheet->TargetState() != Drawer::State::Open) {
            m_following.Dispose();
        }
    });
}

void OfficerInformation::Show(int officer) {
    m_shown = officer;
    m_oneWeekButton->BelongsTo(*m_purchases, OfferName());
    m_threeMonthsButton->BelongsTo(*m_purchases, OfferName());
    m_following =
        WhenAny(m_officers->Offers(), m_officers->OnDuty(), WordTables::SelectedLanguage()).Subscribe([this](Unit) {
            InitializeInformation();
        });
    m_sheet->Open();
}

void OfficerInformation::InitializeInformation() {
    const auto known = m_officers->GetStaticOfficer(static_cast<StaticOfficerType>(m_shown));
    const auto& offers = m_officers->Offers().Value();
    const auto offer = std::ranges::find(offers, static_cast<StaticOfficerType>(m_shown), &OfficerOffer::OfficerId);
    if (!known || offer == offers.end()) {
        Hide();
        return;
    }
    m_offer = *offer;
    m_officer = OfficerFace(m_offer, *known);
    m_description = ToText(known->Description);
    m_benefits.clear();
    for (const Static::OfficerBenefit& benefit : known->Benefits) {
        m_benefits.append(QVariantMap{{"name", ToText(benefit.Name)}, {"description", ToText(benefit.Description)}});
    }
    ShowOffer(*m_oneWeekButton, ItemDuration::OneWeek, "Shop.Hire.OneWeek", m_hasOneWeek);
    ShowOffer(*m_threeMonthsButton, ItemDuration::ThreeMonths, "Shop.Hire.ThreeMonths", m_hasThreeMonths);
    emit Changed();
}

void OfficerInformation::ShowOffer(PriceButton& button, ItemDuration duration, const char* caption, bool& isThere) {
    const auto place = static_cast<std::size_t>(duration);
    isThere = place < m_offer.Durations.size();
    if (isThere) {
        const ShopPrice& price = m_offer.Durations[place].Price;
        OfferedAction offer{.Caption = {caption}};
        if (price.Currency != CurrencyType::DarkMatter) {
            offer.Caption = Localizable::AsItStands(
                fmt::format("{}: {}", WordTables::Text(caption), PriceFace(price).Words().toStdString()));
        } else if (price.Amount > 0) {
            offer.Price = Cost{ResourceType::DarkMatter, price.Amount};
        }
        button.SetOffer(std::move(offer), price.OriginalAmount);
    }
}

void OfficerInformation::BuyOfficer(ItemDuration duration) {
    m_purchases->Buy(
        {.Offer = OfferName(), .OffersStore = true},
        [&shop = *m_shop, offer = m_offer, duration] { return shop.BuyOfficer(offer, duration); },
        [this, alive = QPointer(this), officer = m_shown] {
            if (alive && officer == m_shown && m_sheet->TargetState() == Drawer::State::Open) {
                m_toasts->ShowInfo(HiredText(EscapeMarkup(m_officer.Name.toStdString())));
                Hide();
            }
        });
}

}  // namespace zorna

#include "moc_OfficerInformation.cpp"
