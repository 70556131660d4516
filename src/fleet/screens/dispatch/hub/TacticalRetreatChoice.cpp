#include "fleet/screens/dispatch/hub/TacticalRetreatChoice.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include "core/logging/Log.h"
#include "core/streams/FirstOrNone.h"
#include "fleet/controllers/FleetController.h"
#include "fleet/records/TacticalRetreat.h"
#include "ui/choices/dropdowns/DataDropdown.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {
namespace {

constexpr const char* kFuel = "FleetShipSelection.TacticalRetreat.DeuteriumConsumption";

}  // namespace

void TacticalRetreatChoice::OnEnabled() {
    m_dropdown->Field()
        ->OnPicked()
        .Subscribe([this](std::int64_t option) {
            if (const auto* state = m_dropdown->GetAdditionalData<std::int32_t>(option)) {
                UpdateRemoteState(*state);
            }
        })
        .WhileEnabled(this);
    Load();
}

void TacticalRetreatChoice::Load() {
    using Setting = zorna::SendFleet::TacticalRetreat;
    m_dropdown->Clear();
    m_dropdown->SetHeadlineLocaKey(kFuel, {"?"});
    FirstOrNone(m_fleetController->GetTacticalRetreat())
        .SubscribeOnce([this](const std::optional<SuccessOrError<Setting>>& setting) {
            if (setting && setting->IsSuccess()) {
                Initialize(setting->Success());
            }
        })
        .WhileEnabled(this);
}

void TacticalRetreatChoice::Initialize(const zorna::SendFleet::TacticalRetreat& setting) {
    const std::vector<std::int32_t> states = setting.States();
    m_dropdown->Clear();
    m_dropdown->SetHeadlineLocaKey(kFuel, {setting.FuelConsumption});
    if (states.empty()) {
        LogError("Error in received tactical retreat. IsNull: False or empty.");
        return;
    }
    for (const std::int32_t state : states) {
        if (state == 0) {
            m_dropdown->AddKey("FleetShipSelection.TacticalRetreat.Never", {}, {}, state);
        } else {
            m_dropdown->Add(fmt::format("{}:1", state), {}, state);
        }
    }
    if (!m_dropdown->Select<std::int32_t>(setting.Selected)) {
        LogError(fmt::format("Error in received tactical retreat. Selected {} does not match states {}",
            setting.Selected, fmt::join(states, "/")));
    }
}

/// The player hears of a refusal also when he has left the screen.
void TacticalRetreatChoice::UpdateRemoteState(std::int32_t state) {
    m_chosen = state;
    m_fleetController->SetTacticalRetreat(state)
        .SubscribeOnce([this, state](const SuccessOrError<>& result) {
            if (result.IsSuccess()) {
                // The setting may have been read again before the order arrived.
                if (state == m_chosen) {
                    m_dropdown->Select<std::int32_t>(state);
                }
            } else {
                m_toolTipController->ShowErrorForKey("FleetShipSelection.TacticalRetreat.Error");
                if (IsEnabledInHierarchy()) {
                    Load();
                }
            }
        })
        .AddTo(m_lifetime);
}

}  // namespace zorna

#include "moc_TacticalRetreatChoice.cpp"
