#include "planet/screens/construction/technology/WorkloadDisplay.h"

#include <algorithm>
#include <ranges>

#include "api/staticdata/records/Technology.h"
#include "core/formatting/Numbers.h"
#include "core/values/GameColor.h"
#include "planet/controllers/Workloads.h"
#include "planet/records/WorkloadOverload.h"
#include "ui/choices/dropdowns/LocalizedDropdown.h"

namespace zorna {
namespace {

/// Whether this workload can be chosen. Some go beyond the whole capacity, which takes a class or an officer.
bool IsOffered(const WorkloadOptions& option) {
    const bool isOverloadWithoutName = option.Value > 100 && option.Overload == WorkloadOverload::None;
    return !isOverloadWithoutName && option.Overload != WorkloadOverload::Unknown;
}

bool CanBeChosen(const WorkloadOptions& option) {
    return option.Overload == WorkloadOverload::None || option.Overload == WorkloadOverload::Possible;
}

Color ColorOf(std::int64_t workload) {
    return workload < 40 ? GameColor::RED_DARK : workload < 70 ? GameColor::YELLOW_DARK : GameColor::GREEN_VIRIC;
}

}  // namespace

void WorkloadDisplay::OnCreated() {
    m_dropdown->OnValueChanged()
        .Subscribe([this](std::int64_t index) { OnWorkloadDropdownChange(index); })
        .AddTo(m_lifetime);
    m_workloads->OnAnswered()
        .Subscribe([this](Unit) {
            if (m_hasWorkload) {
                ShowCurrent();
            }
        })
        .AddTo(m_lifetime);
}

void WorkloadDisplay::SetWorkload(const PlanetTechnologyPtr& technology) {
    m_planetTechnology = technology;
    m_hasWorkload = ShouldDisplayWorkloadDropdown();
    if (m_hasWorkload) {
        PopulateWorkloadDropdown();
    }
    emit WorkloadChanged();
}

bool WorkloadDisplay::ShouldDisplayWorkloadDropdown() const {
    if (!m_planetTechnology || !m_planetTechnology->Workload) {
        return false;
    }
    const StaticTechnologyPtr technology = m_technologyModel->GetStaticTechnology(m_planetTechnology->TechnologyId());
    return technology && technology->Workload && (m_planetTechnology->Level > 0 || m_planetTechnology->Amount > 0);
}

/// Fills the list. One that the player has opened stays as it is while the same is offered.
void WorkloadDisplay::PopulateWorkloadDropdown() {
    if (m_options != m_planetTechnology->Workload->Options) {
        m_options = m_planetTechnology->Workload->Options;
        std::vector<DropdownOption> options;
        for (const WorkloadOptions& option : m_options | std::views::reverse) {
            if (IsOffered(option)) {
                options.push_back(
                    DropdownColorOption(ToPercentWithCulture(option.Value), ColorOf(option.Value), option.Value));
            }
        }
        m_dropdown->ClearOptions();
        m_dropdown->AddOptions(std::move(options));
    }
    ShowCurrent();
}

void WorkloadDisplay::ShowCurrent() {
    const std::int64_t current = m_workloads->Of(*m_planetTechnology);
    m_workload = static_cast<int>(current);
    const auto& options = m_dropdown->Options();
    const auto chosen = std::ranges::find_if(options, [&](const DropdownOption& option) {
        return option.GetData<std::int64_t>() != nullptr && *option.GetData<std::int64_t>() == current;
    });
    if (chosen != options.end()) {
        m_dropdown->SetValueWithoutNotify(chosen - options.begin());
    }
    emit WorkloadChanged();
}

void WorkloadDisplay::OnWorkloadDropdownChange(std::int64_t index) {
    if (!m_hasWorkload || index < 0 || index >= m_dropdown->OptionsCount()) {
        return;
    }
    const std::int64_t value = *m_dropdown->Options()[static_cast<std::size_t>(index)].GetData<std::int64_t>();
    const auto option = std::ranges::find(m_options, value, &WorkloadOptions::Value);
    if (option == m_options.end() || !CanBeChosen(*option)) {
        ShowCurrent();
        return;
    }
    m_workloads->Choose(*m_planetTechnology, value);
    ShowCurrent();
}

}  // namespace zorna

#include "moc_WorkloadDisplay.cpp"
