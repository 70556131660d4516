#include "planet/screens/home/ships/ShipOverviewModal.h"

#include "api/staticdata/records/Technology.h"
#include "core/collections/Sequences.h"
#include "core/enums/Technologies.h"
#include "core/formatting/Numbers.h"
#include "core/localization/WordTables.h"
#include "core/streams/FirstOrNone.h"
#include "planet/controllers/PlanetController.h"
#include "planet/controllers/PlanetResponses.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"
#include "ui/navigation/modals/BaseModalWindow.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {
namespace {

bool IsShownHere(const CombatDetail& detail) {
    return detail.Technology && detail.Technology->BuildTypes() == BuildTypes::Ship &&
           !ContainsAny(detail.Technology->SubTypes, TechnologySubType::Stationary);
}

}  // namespace

void ShipOverviewModal::OnEnabled() {
    FirstOrNone(m_planetController->UpdateCombatTechnologies())
        .Subscribe([this](const std::optional<CombatDetailsResponse>& answer) {
            if (!IsSuccess(answer)) {
                if (answer) {
                    m_toolTipController->ShowError(*answer);
                }
                m_modal->Close();
                return;
            }
            m_details = answer->Success();
            std::erase_if(m_details, std::not_fn(IsShownHere));
            m_isLoading = false;
            ShowShips();
        })
        .WhileEnabled(this);
    m_technologyModel->Technologies().Subscribe([this](const auto&) { ShowShips(); }).WhileEnabled(this);
}

void ShipOverviewModal::ShowShips() {
    m_ships.clear();
    for (const CombatDetail& detail : m_details) {
        const PlanetTechnologyPtr there = m_technologyModel->GetPlanetaryTechnology(detail.Technology->Id);
        const auto cargo = static_cast<double>(detail.CargoCapacity) * static_cast<double>(there ? there->Amount : 1);
        ShipOverviewItem item;
        item.Ship = UnitFace(*detail.Technology, there ? there->Amount : 0);
        item.Cargo =
            QString::fromStdString(WordTables::Text("Widget.Ship.Details.Entry.Cargo", {ToStringWithCulture(cargo)}));
        m_ships.append(QVariant::fromValue(item));
    }
    emit Changed();
}

}  // namespace zorna

#include "moc_ShipOverviewModal.cpp"
