#include "account/screens/lobby/about/Credits.h"

#include <QResource>

#include "account/screens/lobby/about/CreditsInformation.h"
#include "core/enums/panels/LobbyPanels.h"
#include "core/json/Json.h"

namespace zorna {

void Credits::UpdateHeader(BaseHeader& header) {
    header.ShowTitle(
        {GetPanelType() == Game_Licences ? "PlanetOverview.SideBar.License" : "PlanetOverview.SideBar.Credits"});
}

void Credits::OnEnabled() {
    const QByteArray document = QResource(m_document).uncompressedData();
    const auto sections = FromJson<std::vector<CreditsInformation>>(document.toStdString());
    m_text->SetText(ToMarkup(sections.value_or(std::vector<CreditsInformation>())));
}

}  // namespace zorna

#include "moc_Credits.cpp"
