#include "lifeforms/screens/overview/LifeformPage.h"

#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/Technologies.h"
#include "core/enums/panels/PlanetPanels.h"
#include "core/formatting/Markup.h"
#include "core/formatting/Numbers.h"
#include "core/localization/WordTables.h"
#include "lifeforms/controllers/LifeformController.h"
#include "lifeforms/models/LifeformsModel.h"
#include "lifeforms/screens/overview/TechnologyLine.h"
#include "planet/models/PlanetModel.h"
#include "ui/cells/offers/PriceButton.h"
#include "ui/cells/offers/Purchases.h"
#include "ui/kit/texts/ToText.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {
namespace {

constexpr const char* kOffer = "lifeform";

QVariantList LinesOf(const StaticData& staticData, LifeformTypes lifeform, BuildTypes kind) {
    QVariantList lines;
    for (const auto& technology : staticData.StaticTechnologies.Value()) {
        if (technology->LifeformId == lifeform && technology->BuildTypes() == kind &&
            !technology->HiddenInTechnologyTree) {
            lines.append(QVariant::fromValue(TechnologyLine(*technology)));
        }
    }
    return lines;
}

}  // namespace

void LifeformPage::SetData(const Lifeform& lifeform) {
    m_lifeform = lifeform;
    // A new page gets its services and its look only later, and shows the lifeform then.
    if (m_lifeforms != nullptr) {
        ShowLifeform();
    }
}

void LifeformPage::OnCreated() {
    m_button->OnAccepted().Subscribe([this](const OfferedAction&) { ChangePlanet(); }).AddTo(m_lifetime);
    m_button->BelongsTo(*m_purchases, kOffer);
    ShowLifeform();
}

void LifeformPage::OnEnabled() {
    m_planet->Lifeform()
        .Subscribe([this](const std::optional<v2::Lifeform>& living) {
            FollowPlanet(living ? living->Type : LifeformTypes::Unknown);
        })
        .WhileEnabled(this);
}

void LifeformPage::ShowLifeform() {
    const LifeformTypes type = m_lifeform.Type;
    const auto& [current, needed] = m_lifeform.NextLevelExperience;
    if (const Static::Lifeform* known = m_lifeforms->GetStaticLifeform(type)) {
        m_name = ToText(known->Name);
        m_description = ToText(known->ShortDescription);
    }
    m_sprite = ToText(GetSpriteName(type));
    m_level = ToText(WordTables::Text("LifeformOverview.Info.LifeformLevel",
        {m_lifeform.Level, ToStringWithCulture(current), ToStringWithCulture(needed)}));
    m_experience = needed > 0 ? static_cast<double>(current) / static_cast<double>(needed) : 0;
    m_bonus = ToText(WordTables::Text("LifeformOverview.Info.TechnologyBonus",
        {ToStringWithCulture(static_cast<double>(m_lifeform.TechologyBonusPercentage), 1)}));
    m_buildings = LinesOf(*m_staticData, type, BuildTypes::LifeformBuilding);
    m_research = LinesOf(*m_staticData, type, BuildTypes::LifeformResearch);
    emit Changed();
}

void LifeformPage::FollowPlanet(LifeformTypes living) {
    m_isActive = living == m_lifeform.Type;
    m_canChange = m_isActive || living == LifeformTypes::Unknown;
    m_button->SetOffer(Offer({m_isActive ? "General.Deactivate" : "General.Select"}));
    emit Changed();
}

void LifeformPage::ChangePlanet() {
    const bool isLeaving = m_isActive;
    const auto lead = [&panels = *m_panels] { panels.GoTo(Game_HomePlanet_Overview_Lifeforms_ResourceConstruction); };
    m_purchases->Buy(
        {.Offer = kOffer,
            .Done = {"LifeformOverview.LifeformChanged"},
            .Question = Localizable(isLeaving ? "LifeformOverview.Modal.RemoveLifeformFromPlanet"
                                              : "LifeformOverview.Modal.ActivateLifeform",
                {EscapeMarkup(m_name.toStdString())})},
        [&controller = *m_controller, type = isLeaving ? LifeformTypes::Unknown : m_lifeform.Type] {
            return controller.ToggleLifeFormActivation(type);
        },
        isLeaving ? std::function<void()>() : m_panels->WhileHere(lead));
}

}  // namespace zorna

#include "moc_LifeformPage.cpp"
