#include "fleet/screens/dispatch/flight/HoldTime.h"

#include <algorithm>
#include <iterator>

#include "core/formatting/Dates.h"
#include "core/streams/Combine.h"
#include "fleet/models/SendFleetViewModel.h"
#include "ui/choices/dropdowns/DataDropdown.h"

namespace zorna {

void HoldTime::OnEnabled() {
    m_fleet->MissionType
        .Subscribe([this](MissionTypes mission) {
            m_title->Localize(
                mission == MissionTypes::Expedition ? "FleetBriefing.ExpeditionTime" : "FleetBriefing.HoldingTime");
        })
        .WhileEnabled(this);
    WhenAny(m_fleet->Speed, m_fleet->HoldingTime).Subscribe([this](Unit) { UpdateDropdown(); }).WhileEnabled(this);
    m_dropdown->Field()
        ->OnPicked()
        .Subscribe([this](std::int64_t option) {
            if (const auto* hours = m_dropdown->GetAdditionalData<std::int64_t>(option)) {
                m_fleet->HoldingTime = std::chrono::hours(*hours);
            }
        })
        .WhileEnabled(this);
}

/// The chosen hours stay while they are offered; otherwise the first ones are chosen.
void HoldTime::UpdateDropdown() {
    const auto& speed = m_fleet->Speed.Value();
    if (!speed || speed->FuelConsumptions.empty()) {
        return;
    }
    std::vector<std::int64_t> offered;
    std::ranges::transform(
        speed->FuelConsumptions, std::back_inserter(offered), &FleetCheckResult::FuelConsumptionResponse::HoldingTime);
    if (offered != m_shown) {
        m_shown = offered;
        m_dropdown->Clear();
        for (const std::int64_t hours : offered) {
            m_dropdown->Add(hours == 0 ? "0" : FormatTimeSpan(std::chrono::hours(hours)), {}, hours);
        }
    }
    const std::int64_t chosen = m_fleet->HoldingTime->count();
    if (!m_dropdown->Select<std::int64_t>(chosen)) {
        m_fleet->HoldingTime = std::chrono::hours(offered.front());
    }
}

}  // namespace zorna

#include "moc_HoldTime.cpp"
