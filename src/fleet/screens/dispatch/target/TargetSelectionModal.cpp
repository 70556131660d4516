#include "fleet/screens/dispatch/target/TargetSelectionModal.h"

#include "core/enums/SpaceObjects.h"
#include "core/streams/Combine.h"
#include "core/streams/FirstOrNone.h"
#include "core/time/Clock.h"
#include "core/time/FrameLoop.h"
#include "fleet/models/SendFleetViewModel.h"
#include "fleet/screens/dispatch/target/GalaxyCache.h"
#include "fleet/screens/dispatch/target/PlanetToggle.h"
#include "player/models/PlayerModel.h"
#include "ui/inputs/amounts/Coordinates.h"
#include "ui/kit/buttons/ButtonSimple.h"

namespace zorna {
namespace {

/// The server is asked only after the player has typed nothing for so long: a look at another system may cost him.
constexpr Milliseconds kRest = std::chrono::milliseconds(500);

}  // namespace

TargetSelectionModal::TargetSelectionModal(QQuickItem* parent)
    : BaseModalWindow(parent) {}
TargetSelectionModal::~TargetSelectionModal() = default;

void TargetSelectionModal::OnCreated() {
    m_galaxyCache = std::make_unique<GalaxyCache>(*m_galaxy, *m_technologies);
    InitializeValues();
    WhenAny(m_toggle->ActiveSpaceObject, m_coordinates->CurrentCoordinate)
        .Subscribe([this](Unit) { CheckNextFrame(); })
        .AddTo(Lasting());
    m_confirmButton->OnClickAsObservable().Subscribe([this](Unit) { Confirm(); }).AddTo(Lasting());
}

void TargetSelectionModal::InitializeValues() {
    const auto& target = m_fleet->ToLocation.Value();
    const auto& player = m_player->Player().Value();
    const auto* here = player ? player->CurrentPlanet() : nullptr;
    if (target && target->IsValid()) {
        m_coordinates->SetCoordinate(*target);
        m_toggle->SetActive(m_fleet->ToLocationType.Value());
    } else if (here != nullptr) {
        m_coordinates->SetCoordinate(here->Coordinates);
        m_toggle->SetActive(here->Type);
    }
}

/// Waits for the next frame, as the kind and the three numbers often change together.
void TargetSelectionModal::CheckNextFrame() {
    m_confirmButton->SetInteractable(false);
    m_confirmButton->SetReason({"Generic.OneMoment"});
    m_isOutdated = true;
    if (!m_hasLooked || m_galaxyCache->Knows(m_coordinates->Coordinate())) {
        m_nextCheck = EndOfFrame().Subscribe([this](std::int64_t) { CheckTarget(); });
    } else {
        m_nextCheck = Clock::Current().After(kRest, [this] { CheckTarget(); });
    }
}

/// Looks up one target at a time. When the look has ended, the next one is at what is entered by then.
void TargetSelectionModal::CheckTarget() {
    if (!m_lookup.IsDisposed()) {
        return;
    }
    m_hasLooked = true;
    m_isOutdated = false;
    const SpaceObjectType kind = m_toggle->ActiveSpaceObject.Value();
    m_lookup = FirstOrNone(m_galaxyCache->Exists(m_coordinates->Coordinate(), kind))
                   .Subscribe([this, kind](const auto& found) {
                       m_lookup.Dispose();
                       if (!m_isOutdated) {
                           OnLookedUp(found, kind);
                       } else if (m_nextCheck.IsDisposed()) {
                           CheckTarget();
                       }
                   });
}

void TargetSelectionModal::OnLookedUp(
    const std::optional<SuccessOrError<SpaceObjectType>>& found, SpaceObjectType kind) {
    m_isUnknown = !IsSuccess(found);
    if (m_isUnknown) {
        ShowError(found ? found->LocalizedError() : Localizable("CLIENT_CONNECTION_ERROR"));
        m_confirmButton->SetInteractable(true);
    } else if (found->Success() == SpaceObjectType::None) {
        ShowError({kind == SpaceObjectType::Debris
                       ? "WRECKFIELD_NO_WRECKFIELD_HERE"
                       : "FleetDestination.ResourceNotFoundError.ResourceTypesSpaceObject"});
    } else if (found->Success() != kind) {
        // The target is looked up again as the kind that is there.
        m_toggle->SetActive(found->Success());
    } else {
        ClearError();
    }
}

void TargetSelectionModal::ShowError(const Localizable& text) {
    m_error->Localize(text);
    m_confirmButton->SetReason(text);
    m_hasError = true;
    emit ErrorChanged();
}

void TargetSelectionModal::ClearError() {
    m_confirmButton->SetInteractable(true);
    m_hasError = false;
    emit ErrorChanged();
}

void TargetSelectionModal::Confirm() {
    if (m_isUnknown) {
        m_hasLooked = false;
        CheckNextFrame();
        return;
    }
    m_fleet->ToLocationType = m_toggle->ActiveSpaceObject.Value();
    m_fleet->ToLocation = m_coordinates->Coordinate();
    Close();
}

}  // namespace zorna

#include "moc_TargetSelectionModal.cpp"
