#include "ui/cells/offers/ClassInformation.h"

#include <algorithm>

#include "api/staticdata/StaticData.h"
#include "core/enums/EnumTexts.h"
#include "core/logging/Log.h"
#include "player/controllers/ClassController.h"
#include "player/controllers/PlayerUpdateResponse.h"
#include "player/models/CharacterClassModel.h"
#include "player/models/PlayerModel.h"
#include "shop/controllers/ShopController.h"
#include "shop/controllers/ShopResponses.h"
#include "ui/cells/offers/ClassPurchase.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {
namespace {

constexpr qsizetype kEffectsShown = 3;

std::string OfferOf(PlayerClassTypes type) { return "class " + ToEnumMemberString(type); }

/// What the player is told: of a refusal that does not follow from the game's rules only that something went wrong.
PlayerUpdateResponse AsTold(const PlayerUpdateResponse& response) {
    const auto* error = response.Get<General::Error>();
    return error == nullptr || !error->IsRefusal() ? response : General::Error("SignUp.InternalError");
}

}  // namespace

void ClassInformation::SetData(const ClassActivation& data) {
    m_data = data;
    // A new page gets its services and its look only later, and shows the class then.
    if (m_staticData != nullptr) {
        ShowData();
    }
}

void ClassInformation::ShowData() {
    const auto& classes = m_staticData->StaticCharacterClasses.Value();
    const auto known = std::ranges::find(classes, m_data.ClassId, &Static::CharacterClass::Id);
    if (known == classes.end()) {
        LogError("No static data found for class " + ToEnumMemberString(m_data.ClassId));
        return;
    }
    ShowClass(*known);
    m_button->BelongsTo(*m_purchases, OfferOf(m_data.ClassId));
    m_canSwitch = !m_isCompact && !m_data.Actions.empty() && m_data.Actions.back().Type != ClassActivationType::Unknown;
    m_deactivates = m_canSwitch && m_data.Actions.back().Type == ClassActivationType::Deactivate;
    if (m_canSwitch) {
        m_button->SetOffer(Offer(m_data.Actions.back()));
    }
    emit Changed();
}

void ClassInformation::ShowClass(const Static::CharacterClass& known) {
    m_name = QString::fromStdString(known.Name);
    m_sprite = QString::fromStdString(GetSpriteName(known.Id));
    m_allEffects.clear();
    for (const Static::ClassBonus& bonus : known.Bonuses) {
        m_allEffects.append(QString::fromStdString(bonus.Description));
    }
    m_effects = m_allEffects.first(std::min(kEffectsShown, m_allEffects.size()));
    const auto technology =
        known.Technologies.empty() ? nullptr : m_staticData->FindTechnology(known.Technologies.front().TechnologyId);
    m_technologyName = QString::fromStdString(technology ? technology->Name : "");
    m_technologyText = QString::fromStdString(technology ? technology->LongDescription : "");
    m_technologySprite = QString::fromStdString(technology ? technology->GetSpriteName() : "");
}

void ClassInformation::OnCreated() {
    m_isCompact = m_model->ClassInformationDisplayType.Value() == ClassDisplayType::Compact;
    m_button->OnAccepted().Subscribe([this](const OfferedAction&) { OnBuyButtonClicked(); }).AddTo(m_lifetime);
    ShowData();
}

void ClassInformation::OnEnabled() {
    m_player->ClassType()
        .Subscribe([this](PlayerClassTypes type) {
            m_isActive = type == m_data.ClassId;
            emit Changed();
        })
        .WhileEnabled(this);
}

void ClassInformation::OnBuyButtonClicked() {
    if (!m_data.Actions.empty()) {
        SwitchClass(m_data.Actions.back());
    }
}

void ClassInformation::SwitchClass(const ClassActivationMethod& method) {
    using enum ClassActivationType;
    const Purchase purchase = ToPurchase(method, m_name.toStdString(), OfferOf(m_data.ClassId));
    const auto activate = [&classes = *m_classes, shown = m_data] { return classes.ActivateClass(shown).Map(AsTold); };
    switch (method.Type) {
        case Deactivate:
        case Activate:
            m_purchases->Buy(purchase, activate);
            return;
        case ItemActivation:
            m_purchases->Buy(purchase,
                [&shop = *m_shop, &classes = *m_classes, item = method.Items.empty() ? "" : method.Items.back().Id] {
                    return shop.BuyAndUseItem(
                        item, false, [&classes] { return classes.UpdateClassActivationMethods().AsUnit(); });
                });
            return;
        case FreeActivation:
            // After a free change of class there is nothing left to do here, so the player is led back.
            m_purchases->Buy(purchase, activate, m_panels->WhileHere([&panels = *m_panels] { panels.GoBack(); }));
            return;
        default:
            return;
    }
}

}  // namespace zorna

#include "moc_ClassInformation.cpp"
