#include "fleet/screens/widgets/FleetConfig.h"

#include "account/models/SettingsModel.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/Resources.h"
#include "core/localization/WordTables.h"
#include "core/streams/Combine.h"
#include "fleet/controllers/FleetController.h"
#include "fleet/screens/dispatch/flight/SpeedBar.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourcesModel.h"
#include "ui/widgets/WidgetController.h"

namespace zorna {

void FleetConfig::InitializeCurrentConfiguration(const WidgetCacheKey& widget) {
    m_widget = widget;
    m_fleet->Reset();
    m_isRestored = Restore();
    if (m_isRestored) {
        m_speedBar->Follow(*m_fleet);
        WhenAny(m_fleet->ToLocation, m_fleet->ToLocationType, m_fleet->ShipsOnMission.Entries())
            .Subscribe([this](Unit) { CheckTarget(); })
            .AddTo(m_following);
        // The hours are chosen just as their field comes into sight. Telling of it then without news is a binding loop.
        WhenAny(m_fleet->Speed, m_fleet->HoldingTime, m_resources->Deuterium())
            .Subscribe([this](Unit) {
                if (LacksFuel() != m_lacksFuel) {
                    ShowState();
                }
            })
            .AddTo(m_following);
    }
}

/// A setup that could not be restored is not overwritten.
void FleetConfig::OnSavePressed() {
    if (std::exchange(m_isRestored, false)) {
        m_widgets->SaveWidgetConfiguration(m_widget, Store());
        Release();
    }
}

void FleetConfig::OnDisabled() {
    if (std::exchange(m_isRestored, false)) {
        Release();
    }
}

/// Empties the fleet, so that the next one begins with nothing of this one.
void FleetConfig::Release() {
    m_following.Clear();
    m_check.Dispose();
    m_fleet->Reset();
}

std::int64_t FleetConfig::Speed() const {
    const auto& speed = m_fleet->Speed.Value();
    return m_isValid && speed ? speed->Speed : m_speed;
}

void FleetConfig::ChooseMission(MissionTypes mission) {
    m_speed = Speed();
    m_mission = mission;
    m_fleet->MissionType = mission;
    OnChecked();
    if (m_isRestored && !m_isChecking && !m_fleet->CheckTargetResponse.Value()) {
        // The last check has ended without an answer.
        CheckTarget();
    }
}

void FleetConfig::CheckTarget() {
    const auto& vacation = m_settings->Vacation().Value();
    if (vacation && vacation->Enabled) {
        return;
    }
    m_speed = Speed();
    m_isValid = false;
    m_isChecking = true;
    emit Changed();
    m_fleet->MissionType = m_mission;
    const auto end = [this] {
        m_isChecking = false;
        OnChecked();
    };
    m_check = m_fleets->CheckTarget(*m_fleet).Subscribe([end](const auto&) { end(); }, end);
}

void FleetConfig::OnChecked() {
    const FleetCheckResult* result = m_fleet->CheckResult();
    const auto* mission = result != nullptr ? result->Find(m_mission) : nullptr;
    m_isValid = mission != nullptr && !mission->Speeds.empty();
    ShowState();
    if (m_isValid) {
        // The bar appears with the last speed.
        const auto* speed = GetSpeedResponseForSpeed(mission->Speeds, m_speed);
        m_fleet->Speed = speed != nullptr ? *speed : mission->Speeds.back();
    }
}

bool FleetConfig::LacksFuel() const {
    const auto& speed = m_fleet->Speed.Value();
    const auto* fuel = speed ? speed->FuelFor(m_fleet->HoldingTime.Value()) : nullptr;
    return m_isValid && fuel != nullptr && !m_resources->HasEnoughFuel(fuel->Amount);
}

void FleetConfig::ShowState() {
    m_lacksFuel = LacksFuel();
    const auto& response = m_fleet->CheckTargetResponse.Value();
    Localizable problem;
    if (m_lacksFuel) {
        problem = {"General.MissingResources", {Localize(ResourceType::Deuterium)}};
    } else if (response && !response->IsSuccess()) {
        problem = response->LocalizedError();
    }
    m_problem = QString::fromStdString(problem.Key.empty() ? "" : WordTables::Text(problem.Key, problem.Parameters));
    IsConfigValid = m_isValid;
    emit Changed();
}

}  // namespace zorna

#include "moc_FleetConfig.cpp"
