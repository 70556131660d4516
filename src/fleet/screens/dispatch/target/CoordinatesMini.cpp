#include "fleet/screens/dispatch/target/CoordinatesMini.h"

#include "core/enums/EnumTexts.h"
#include "core/formatting/Coordinates.h"
#include "core/formatting/Markup.h"
#include "core/streams/Combine.h"
#include "fleet/models/SendFleetViewModel.h"
#include "fleet/screens/dispatch/target/TargetFace.h"
#include "fleet/screens/dispatch/target/TargetSelectionModal.h"
#include "player/models/PlayerModel.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {

void CoordinatesMini::OnEnabled() {
    WhenAny(m_fleet->ToLocation, m_fleet->ToLocationType, m_fleet->MissionType)
        .Subscribe([this](Unit) { UpdateCoordinates(); })
        .WhileEnabled(this);
    m_button->OnClickAsObservable().Subscribe([this](Unit) { OpenTargetSelectionModal(); }).WhileEnabled(this);
}

void CoordinatesMini::UpdateCoordinates() {
    const auto& place = m_fleet->ToLocation.Value();
    if (place && place->IsValid()) {
        m_world = FaceOfTarget(*m_fleet, *m_player, *m_galaxy);
        const MissionTypes mission = m_fleet->MissionType.Value();
        if (mission == MissionTypes::None || mission == MissionTypes::Unknown) {
            m_targetCoordinates->Localize("FleetShipSelection.To", {FormatWithBrackets(*place)});
        } else {
            const std::string name = NameInText(m_world.Name.toStdString());
            m_targetCoordinates->Localize("FleetShipSelection.MissionTo",
                {Localize(mission), (name.empty() ? "" : name + " ") + FormatWithBrackets(*place)});
        }
        emit Changed();
    }
}

void CoordinatesMini::OpenTargetSelectionModal() {
    if (auto* modal = m_modalFactory->Create<TargetSelectionModal>()) {
        modal->Show();
    }
}

}  // namespace zorna

#include "moc_CoordinatesMini.cpp"
