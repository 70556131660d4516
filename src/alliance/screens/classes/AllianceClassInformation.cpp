#include "alliance/screens/classes/AllianceClassInformation.h"

#include <algorithm>

#include "alliance/controllers/AllianceController.h"
#include "api/staticdata/StaticData.h"
#include "core/enums/EnumTexts.h"
#include "core/streams/Combine.h"
#include "shop/controllers/ShopController.h"
#include "shop/controllers/ShopResponses.h"
#include "ui/cells/offers/ClassPurchase.h"

namespace zorna {
namespace {

std::string OfferOf(AllianceClass type) { return "alliance class " + ToEnumMemberString(type); }

}  // namespace

void AllianceClassInformation::SetData(const AllianceClassOffer& data) {
    m_data = data;
    // A new page gets its services and its look only later, and shows the class then.
    if (m_staticData != nullptr) {
        Show();
    }
}

void AllianceClassInformation::OnCreated() {
    m_button->OnAccepted().Subscribe([this](const OfferedAction&) { Switch(); }).AddTo(m_lifetime);
    Show();
}

void AllianceClassInformation::Show() {
    const StaticAllianceClasses classes = m_staticData->StaticClasses->value_or(StaticAllianceClasses());
    const auto known = std::ranges::find(classes, m_data.Type, &StaticAllianceClass::Type);
    m_name = QString::fromStdString(known != classes.end() ? known->Name : Localize(m_data.Type));
    m_sprite = QString::fromStdString(GetSpriteName(m_data.Type));
    m_effects.clear();
    if (known != classes.end()) {
        for (const Static::ClassBonus& bonus : known->Bonuses) {
            m_effects.append(QString::fromStdString(bonus.Description));
        }
    }
    m_button->BelongsTo(*m_purchases, OfferOf(m_data.Type));
    m_canSwitch = !m_data.Actions.empty() && m_data.Actions.back().Type != ClassActivationType::Unknown;
    m_isActive = m_canSwitch && m_data.Actions.back().Type == ClassActivationType::Deactivate;
    if (m_canSwitch) {
        m_button->SetOffer(Offer(m_data.Actions.back()));
    }
    emit Changed();
}

void AllianceClassInformation::Switch() {
    const ClassActivationMethod& method = m_data.Actions.back();
    const Purchase purchase = ToPurchase(method, m_name.toStdString(), OfferOf(m_data.Type));
    if (method.Type == ClassActivationType::ItemActivation) {
        m_purchases->Buy(purchase,
            [&shop = *m_shop, &alliances = *m_alliances, item = method.Items.empty() ? "" : method.Items.front().Id] {
                return shop.BuyAndUseItem(item, false, [&alliances] {
                    return WhenAll(alliances.UpdateAllianceClasses(), alliances.UpdateInformation()).AsUnit();
                });
            });
    } else {
        m_purchases->Buy(
            purchase, [&alliances = *m_alliances, shown = m_data] { return alliances.ActivateClass(shown); });
    }
}

}  // namespace zorna

#include "moc_AllianceClassInformation.cpp"
