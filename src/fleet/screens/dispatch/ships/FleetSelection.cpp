#include "fleet/screens/dispatch/ships/FleetSelection.h"

#include "core/enums/Technologies.h"
#include "core/formatting/Numbers.h"
#include "core/streams/Combine.h"
#include "core/time/Clock.h"
#include "core/time/TimerWithFocus.h"
#include "fleet/controllers/FleetController.h"
#include "fleet/models/SendFleetViewModel.h"
#include "fleet/screens/dispatch/ships/Ships.h"
#include "fleet/screens/dispatch/target/CoordinatesMini.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "player/models/PlayerModel.h"
#include "ui/cells/numbers/ShipsInWords.h"
#include "ui/kit/buttons/ButtonSimple.h"
#include "ui/kit/spoken/SpokenLabel.h"
#include "ui/motion/TweenHelper.h"
#include "ui/navigation/toasts/ToolTipController.h"
#include "ui/scrolling/BoundedScrollRect.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

constexpr const char* kNoShips = "FleetPresets.Create.NoShipsSelected";

bool IsRefusedFor(const CheckTargetResponse& response, CheckTargetErrorType type) {
    const auto* refused = response.Get<CheckTarget::GamePlayError>();
    return refused != nullptr && refused->Error() == type;
}

/// What keeps the fleet at home.
std::optional<Localizable> ProblemOf(const CheckTargetResponse& response) {
    if (!response.IsSuccess()) {
        return response.LocalizedError();
    }
    return response.Success().AvailableMissions.empty()
               ? std::optional<Localizable>("LOCA_FLEET_NO_ACTION_AVAILABLE")
               : std::nullopt;
}

}  // namespace

void FleetSelection::OnEnabled() {
    ToggleNavigationHub(false);
    m_fleet->IsValidTarget().WhenFalse().Subscribe([this](bool) { ShowDefaultTarget(); }).WhileEnabled(this);
    m_planet->IsSwitchingPlanets
        .Subscribe([this](bool isSwitching) {
            m_isLeaving = isSwitching;
            emit Changed();
        })
        .WhileEnabled(this);
    m_navigationHubButton->OnClickAsObservable()
        .Subscribe([this](Unit) { ToggleNavigationHub(!m_isHubOpen); })
        .WhileEnabled(this);
    WhenAny(m_fleet->ShipsOnMission.Entries(), m_fleet->ToLocation, m_fleet->ToLocationType, m_fleet->UnionId)
        .Subscribe([this](Unit) {
            // Who goes on choosing is not led on to the flight.
            m_isNextWanted = false;
            CheckFleetSelection();
            emit Changed();
        })
        .WhileEnabled(this);
    m_fleet->CheckTargetResponse
        .Subscribe([this, wanted = m_fleet->MissionType.Value()](const auto& response) {
            if (response) {
                OnChecked(*response, wanted);
            } else if (m_hasError) {
                ShowState();
            }
        })
        .WhileEnabled(this);
    WhenAny(m_fleet->ShipsOnMission.Entries(), m_fleet->BriefingResponse())
        .Subscribe([this](Unit) { ShowSummary(); })
        .WhileEnabled(this);
    TimerWithFocus(0s, 5s)
        .Subscribe([this](std::int64_t) { m_planetController->UpdateTechnologies(BuildTypes::Ship); })
        .WhileEnabled(this);
    m_ships->OnShipsShown().Subscribe([this](Unit) { ShowState(); }).WhileEnabled(this);
    m_next->OnClickAsObservable().Subscribe([this](Unit) { OnNextClicked(); }).WhileEnabled(this);
}

void FleetSelection::OnDisabled() {
    m_check.Dispose();
    m_isNextWanted = false;
}

void FleetSelection::Reset() {
    m_pulse = TweenHelper::Stop(m_pulse);
    m_scroll->SetNormalizedPosition(1, 1);
}

void FleetSelection::ToggleNavigationHub(bool isShown) {
    m_isHubOpen = isShown;
    emit Changed();
}

void FleetSelection::ShowDefaultTarget() {
    const auto& player = m_player->Player().Value();
    if (const auto* here = player ? player->CurrentPlanet() : nullptr) {
        m_fleet->ToLocation = here->Coordinates;
        m_fleet->ToLocationType = here->Type;
        // No fleet flies to its own planet, so the hub offers the player's other worlds.
        ToggleNavigationHub(m_hasRoom && player->SpaceObjects.size() > 1);
    }
}

/// Opens the hub with the player's other worlds. If he has none, he types a target; if the hub is open, he reads why.
void FleetSelection::OfferTargets(const Localizable& problem) {
    if (m_player->SpaceObjects().Value().size() <= 1) {
        m_target->OpenTargetSelectionModal();
    } else if (m_isHubOpen) {
        m_toolTipController->ShowInfo(problem);
    } else {
        ToggleNavigationHub(true);
        SayAtOnce(*m_error);
    }
}

void FleetSelection::CheckFleetSelection() {
    const auto end = [this] {
        const auto response = m_fleet->CheckTargetResponse.Value();
        const bool isNextWanted = std::exchange(m_isNextWanted, false);
        emit Changed();
        if (isNextWanted && response) {
            Proceed(*response);
        }
    };
    // A failure does not end the check, which is repeated.
    m_check = m_fleetController->CheckTarget(*m_fleet).Subscribe([end](const auto&) { end(); }, end);
}

void FleetSelection::OnChecked(const CheckTargetResponse& response, MissionTypes wantedMission) {
    using enum CheckTargetErrorType;
    m_pulse = TweenHelper::Stop(m_pulse);
    if (IsRefusedFor(response, TargetCoordinatesSameAsSource) || IsRefusedFor(response, ShipTypesRequired)) {
        m_pulse = TweenHelper::ScaleWithDelay(*m_navigationHubButton, 1.05, 2s, 500ms);
    }
    const FleetCheckResult* result = response.Get<FleetCheckResult>();
    if (result != nullptr && !result->AvailableMissions.empty() && IsAffectedByBashing(wantedMission) &&
        result->Briefing && result->Briefing->BashingLimitReached) {
        m_toolTipController->ShowWarningForKey("SendFleet.GamePlayError.MissionChangedDueToBashingProtection");
    }
    ShowState();
}

void FleetSelection::ShowState() {
    const auto& response = m_fleet->CheckTargetResponse.Value();
    const auto problem = !m_ships->HasShips() ? std::optional<Localizable>(kNoShips)
                         : response           ? ProblemOf(*response)
                                              : std::nullopt;
    m_next->SetInteractable(m_ships->HasShips());
    m_hasError = problem.has_value();
    if (problem) {
        m_error->Localize(*problem);
    }
    emit Changed();
}

void FleetSelection::ShowSummary() {
    const auto& briefing = m_fleet->BriefingResponse().Value();
    m_summary->Localize("FleetShipSelection.Summary",
        {ShipsInWords(m_fleet->ShipsOnMission.Total()), briefing ? ToStringWithCulture(briefing->CargoCapacity) : "?"});
}

void FleetSelection::OnNextClicked() {
    const auto response = m_fleet->CheckTargetResponse.Value();
    const bool hasFailed = response && response->Get<General::Error>() != nullptr;
    if (response && !hasFailed && m_check.IsDisposed()) {
        Proceed(*response);
        return;
    }
    m_isNextWanted = true;
    emit Changed();
    if (hasFailed || m_check.IsDisposed()) {
        CheckFleetSelection();
    }
}

void FleetSelection::Proceed(const CheckTargetResponse& response) {
    if (!response.IsSuccess()) {
        HandleCheckTargetStateError(response);
    } else if (const auto problem = ProblemOf(response)) {
        OfferTargets(*problem);
    } else {
        m_canProceed.OnNext({});
    }
}

void FleetSelection::HandleCheckTargetStateError(const CheckTargetResponse& response) {
    const MissionTypes mission = m_fleet->MissionType.Value();
    const bool hasMission = mission != MissionTypes::None && mission != MissionTypes::Unknown;
    // Who has one world would be asked for another target, which is no help when the server has failed.
    const bool canHelp = response.Get<General::Error>() == nullptr || m_player->SpaceObjects().Value().size() > 1;
    if (IsRefusedFor(response, CheckTargetErrorType::TargetCoordinatesSameAsSource) ||
        (canHelp && !m_fleet->ShipsOnMission.IsEmpty() && !hasMission)) {
        OfferTargets(response.LocalizedError());
    } else if (m_fleet->ShipsOnMission.IsEmpty()) {
        m_toolTipController->ShowInfoForKey(kNoShips);
    } else {
        // Everybody else sees what the fleet lacks.
        SayAtOnce(*m_error);
    }
}

}  // namespace zorna

#include "moc_FleetSelection.cpp"
