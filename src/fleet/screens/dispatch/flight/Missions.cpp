#include "fleet/screens/dispatch/flight/Missions.h"

#include "core/collections/Sequences.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/EnumTexts.h"
#include "fleet/models/SendFleetViewModel.h"

namespace zorna {

void Missions::OnEnabled() {
    m_fleet->AvailableMissionTypes().Subscribe([this](const auto&) { UpdateMissions(); }).WhileEnabled(this);
    m_fleet->MissionType.Subscribe([this](MissionTypes) { emit Changed(); }).WhileEnabled(this);
}

void Missions::UpdateMissions() {
    const SendFleetViewModel::Missions& offered = m_fleet->AvailableMissionTypes().Value();
    m_missions.clear();
    for (const MissionTypes mission : offered) {
        m_missions.append(QVariantMap{{"id", static_cast<int>(mission)},
            {"sprite", QString::fromStdString(GetSprite(mission, "_flat").value_or(SpriteAttribute()).Name)},
            {"name", QString::fromStdString(Localize(mission))}});
    }
    m_fleet->KeepOfferedMission();
    emit Changed();
}

int Missions::Chosen() const {
    return m_fleet != nullptr ? IndexOf(m_fleet->AvailableMissionTypes().Value(), m_fleet->MissionType.Value()) : -1;
}

void Missions::Choose(int place) {
    m_fleet->ChooseMission(m_fleet->AvailableMissionTypes()->at(static_cast<std::size_t>(place)));
}

}  // namespace zorna

#include "moc_Missions.cpp"
