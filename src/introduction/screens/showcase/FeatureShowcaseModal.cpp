#include "introduction/screens/showcase/FeatureShowcaseModal.h"

#include "api/staticdata/records/Technology.h"
#include "core/enums/Units.h"
#include "core/enums/panels/AccountPanels.h"
#include "core/formatting/Numbers.h"
#include "core/localization/ILocalizationProvider.h"
#include "introduction/screens/showcase/NavigationPreview.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/paging/PageLoader.h"
#include "ui/paging/PageSwiper.h"

namespace zorna {

void FeatureShowcaseModal::OnCreated() {
    m_continueButton->OnClickAsObservable().Subscribe([this](Unit) { Close(); }).AddTo(Lasting());
}

FeatureShowcaseModal& FeatureShowcaseModal::SetFeatureShowcaseType(FeatureIntroductionType type) {
    m_isShipyard = type == FeatureIntroductionType::SecondShipyard;
    if (!m_isShipyard) {
        m_pages->Pages()->LoadPages<NavigationPreview>(
            std::vector{NavigationPreview::Linear, NavigationPreview::Radial});
    } else if (const auto fighter =
                   m_technologies->GetPlanetaryTechnology(static_cast<std::int64_t>(ShipTypes::LightFighter))) {
        m_techName = QString::fromStdString(fighter->Technology->Name);
        m_techAmount = QString::fromStdString(ILocalizationProvider::Current().LocalizeKey(
            "BuildListDetail.Amount", {ToStringWithCulture(fighter->Amount)}));
    }
    emit Changed();
    return *this;
}

void FeatureShowcaseModal::OnOpenSettingsClicked() {
    Close();
    m_panels->GoTo(Game_Settings);
}

}  // namespace zorna

#include "moc_FeatureShowcaseModal.cpp"
