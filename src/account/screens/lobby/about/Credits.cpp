#include "account/screens/lobby/about/Credits.h"

#include <QFile>

#include "account/screens/lobby/about/CreditsInformation.h"
#include "core/enums/panels/LobbyPanels.h"
#include "core/json/Json.h"

namespace zorna {

void Credits::UpdateHeader(BaseHeader& header) {
    header.ShowTitle(
        {GetPanelType() == Game_Licences ? "PlanetOverview.SideBar.License" : "PlanetOverview.SideBar.Credits"});
}

void Credits::OnEnabled() {
    QFile file(m_document);
    file.open(QFile::ReadOnly);
    const auto sections = FromJson<std::vector<CreditsInformation>>(file.readAll().toStdString());
    m_text->SetText(ToMarkup(sections.value_or(std::vector<CreditsInformation>())));
}

}  // namespace zorna

#include "moc_Credits.cpp"
