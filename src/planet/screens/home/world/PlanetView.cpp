#include "planet/screens/home/world/PlanetView.h"

#include "core/json/Json.h"
#include "core/logging/ILogger.h"
#include "core/results/IErrorToast.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/TechnologyModel.h"
#include "player/models/PlayerModel.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/toasts/ToldOperations.h"

namespace zorna {

void PlanetView::SetPlanetAndMoon(const Player::SpaceObject& planet) {
    m_planet = planet;
    const SiblingSpaceObject* sibling = planet.Moon();
    const Player::SpaceObject* moon = sibling != nullptr ? m_player->GetSpaceObject(sibling->Id) : nullptr;
    m_moon = moon != nullptr ? std::optional(*moon) : std::nullopt;
    m_planetFace = WorldFace(planet);
    m_moonFace = m_moon ? WorldFace(*m_moon) : WorldFace();
    emit FacesChanged();
    UpdateState();
}

bool PlanetView::IsIdInGroup(std::int64_t id) const {
    return (m_planet && m_planet->Id == id) || (m_moon && m_moon->Id == id);
}

Pressable* PlanetView::CurrentButton() const {
    return IsPlanetSelected() ? m_planetButton : IsMoonSelected() ? m_moonButton : nullptr;
}

void PlanetView::PutCurrentFirst() const {
    IsMoonSelected() ? m_moonButton->stackBefore(m_planetButton) : m_planetButton->stackBefore(m_moonButton);
}

void PlanetView::OnEnabled() {
    m_player->CurrentSpaceObjectId().Subscribe([this](std::int64_t) { UpdateState(); }).WhileEnabled(this);
    m_current->CurrentSpaceObject().Subscribe([this](const auto&) { UpdateState(); }).WhileEnabled(this);
    m_current->IsSwitchingPlanets.Subscribe([this](bool) { UpdateState(); }).WhileEnabled(this);
    m_planetButton->OnClickAsObservable().Subscribe([this](Unit) { ChangeTo(m_planet); }).WhileEnabled(this);
    m_moonButton->OnClickAsObservable().Subscribe([this](Unit) { ChangeTo(m_moon); }).WhileEnabled(this);
    m_wreckFieldButton->OnClickAsObservable().Subscribe([this](Unit) { OpenWreckField(); }).WhileEnabled(this);
}

void PlanetView::UpdateState() {
    m_wreckFieldButton->SetInteractable(IsIdInGroup(m_player->CurrentSpaceObjectId().Value()));
    m_wreckFieldButton->SetReason({m_planetFace.HasWreckField ? "Reason.OtherPlanet" : "Reason.OtherMoon"});
    emit StateChanged();
}

TimePoint PlanetView::BurnUp() const {
    const SpaceObject* place =
        m_current != nullptr && m_current->CurrentSpaceObject().Value()
            ? &*m_current->CurrentSpaceObject().Value()
            : nullptr;
    return place != nullptr && place->WreckField && IsIdInGroup(place->Id) ? place->WreckField->EndTime : TimePoint();
}

bool PlanetView::IsCurrent(std::int64_t id) const { return m_player->CurrentSpaceObjectId().Value() == id; }

bool PlanetView::IsNext(std::int64_t id) const {
    return m_current->IsSwitchingPlanets.Value() && m_current->PlanetSwitchState.NextPlanetId == id;
}

void PlanetView::ChangeTo(const std::optional<Player::SpaceObject>& spaceObject) {
    if (spaceObject && !IsCurrent(spaceObject->Id) && !m_current->IsSwitchingPlanets.Value()) {
        // If the server refuses, the player is told even if the list of planets is closed by then.
        m_told->Tell(m_controller->ChangeToPlanet(spaceObject->Id));
    }
}

void PlanetView::OpenWreckField() {
    const auto& place = m_current->CurrentSpaceObject().Value();
    if (!place) {
        return;
    }
    const bool isAtMoon = IsMoonSelected();
    if (!place->WreckField && !place->RepairOrder && (isAtMoon ? m_planetFace : m_moonFace).HasWreckField) {
        IErrorToast::TellReason({isAtMoon ? "Reason.OtherPlanet" : "Reason.OtherMoon"});
        return;
    }
    const auto canAct = [](const WreckField& field) {
        return std::ranges::any_of(field.Actions, [](auto action) { return action != WreckField::Action::Unknown; });
    };
    const char* look =
        !m_technologies->HasRepairDock(*place) ? "WreckFieldModal"
        : place->RepairOrder                   ? "WreckFieldRepairModal"
        : place->WreckField && canAct(*place->WreckField)
            ? "WreckFieldModal"
            : nullptr;
    if (look == nullptr) {
        m_logger->Error("[PlanetView] Wreckfield button interactable, but no wreck field present", {},
            {{"SpaceObject", ToJson(*place).value_or("")}});
    } else if (auto* modal = m_modals->Create<GenericYesNoModal>(false, look)) {
        modal->Show();
    }
}

}  // namespace zorna

#include "moc_PlanetView.cpp"
