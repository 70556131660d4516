#include "galaxy/screens/actions/RelocationHelper.h"

#include <algorithm>

#include "account/models/SettingsModel.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/Galaxy.h"
#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "core/formatting/Coordinates.h"
#include "core/formatting/Dates.h"
#include "core/formatting/Markup.h"
#include "core/formatting/Numbers.h"
#include "core/streams/Just.h"
#include "core/time/ServerDateTime.h"
#include "galaxy/controllers/GalaxyController.h"
#include "galaxy/controllers/GalaxyResponses.h"
#include "galaxy/records/GalaxyView.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourcesModel.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/prices/PriceFace.h"

namespace zorna {
namespace {

const char* TextOf(RelocateBlockingReasonType reason) {
    switch (reason) {
        case RelocateBlockingReasonType::MoonAttackMerceneriesActive:
            return "Relocation.Blocked.MoonMerceneries";
        case RelocateBlockingReasonType::VacationMode:
            return "Relocation.Blocked.Vacation";
        case RelocateBlockingReasonType::ConstructionInprogress:
        case RelocateBlockingReasonType::BuildingIsBusy:
        case RelocateBlockingReasonType::SiblingBuildingIsBusy:
        case RelocateBlockingReasonType::SiblingConstructionInBrogress:
            return "Relocation.Blocked.ActiveProduction";
        case RelocateBlockingReasonType::ActiveFleets:
        case RelocateBlockingReasonType::ActiveTradeFleets:
        case RelocateBlockingReasonType::SiblingActiveFleets:
        case RelocateBlockingReasonType::SiblingActiveTradeFleets:
            return "Relocation.Blocked.ActiveFleets";
        case RelocateBlockingReasonType::MissingResources:
            return "Relocation.Blocked.Resources";
        case RelocateBlockingReasonType::TechnologyInProgress:
            return "Relocation.Blocked.Technology";
        default:
            return "Relocation.Blocked.Unknown";
    }
}

bool IsAhead(const std::optional<TimePoint>& time) { return time && *time > ServerDateTime::UtcNow(); }

const Relocation* RelocationOf(const std::optional<SpaceObject>& planet) {
    return planet && planet->Relocation ? &*planet->Relocation : nullptr;
}

/// What the player had too little of when he looked at the system; nothing when he could pay for the move.
std::optional<Localizable> MissingFor(const SystemAction& move) {
    const auto found = std::ranges::find_if(move.Costs, [](const Cost& cost) { return cost.Missing > 0; });
    return found != move.Costs.end()
               ? std::optional<Localizable>(
                     {"Relocation.Error.Missing", {ToStringWithCulture(found->Missing), Localize(found->Resource)}})
               : std::nullopt;
}

}  // namespace

const Relocation* RelocationHelper::Awaited(const SystemObject& position) const {
    const Relocation* relocation =
        position.Relocation ? &*position.Relocation : RelocationOf(m_planet.CurrentSpaceObject().Value());
    const bool isHere = relocation != nullptr && relocation->State == RelocationStateType::Pending &&
                        relocation->TargetCoordinates == position.Coordinate && IsAhead(relocation->ExecutionTime);
    return isHere ? relocation : nullptr;
}

std::optional<Localizable> RelocationHelper::State() const {
    const Relocation* relocation = RelocationOf(m_planet.CurrentSpaceObject().Value());
    if (relocation == nullptr) {
        return std::nullopt;
    }
    const auto at = [](const char* key, const std::optional<TimePoint>& time) {
        return Localizable(key, {ToLongDateTimeStringWithCulture(*time)});
    };
    if (relocation->State == RelocationStateType::Pending && IsAhead(relocation->ExecutionTime)) {
        const auto& obstacles = relocation->ExecBlockingReasons;
        return at(obstacles.empty() ? "Relocation.State.InProgress" : TextOf(obstacles.front().Reason),
            relocation->ExecutionTime);
    }
    if (relocation->State == RelocationStateType::Cooldown && IsAhead(relocation->EndTime)) {
        return at("Relocation.State.Cooldown", relocation->EndTime);
    }
    return std::nullopt;
}

const char* RelocationHelper::Tone() const {
    const Relocation* relocation = RelocationOf(m_planet.CurrentSpaceObject().Value());
    return relocation == nullptr || relocation->State == RelocationStateType::Cooldown ? "label"
           : relocation->ExecBlockingReasons.empty()
               ? "good"
               : "warning";
}

Observable<Unit> RelocationHelper::Move(const SystemObject& position) {
    const auto& planet = m_planet.CurrentSpaceObject().Value();
    if (planet && planet->Type == SpaceObjectType::Moon) {
        return Refuse({"LOCA_PLANETMOVE_NOT_ON_MOON"});
    }
    if (const Relocation* awaited = Awaited(position)) {
        Cancel(*awaited, position.Coordinate);
        return Just(Unit());
    }
    const SystemAction* action = position.Find(PositionActionType::RelocatePlanet);
    if (action == nullptr) {
        m_toasts.ShowInfoForKey("Relocation.Error.Unknown");
        return {};
    }
    const bool canPay = !action->Costs.empty() && m_resources.CanCoverCosts(action->Costs) &&
                        m_resources.HasEnoughDarkMatter(PriceOf(*action));
    const auto missing = canPay ? std::nullopt : MissingFor(*action);
    const auto obstacle = action->NotPossibleReasonType();
    if (obstacle != NotPossibleReasonType::None && !(canPay && obstacle == NotPossibleReasonType::NotEnoughResources)) {
        const bool isPoor = obstacle == NotPossibleReasonType::NotEnoughResources && missing;
        m_toasts.ShowInfo(isPoor ? *missing : Localizable(GetLocaKey(obstacle)));
        return {};
    }
    if (missing) {
        return Refuse(*missing);
    }
    Start(position, *action);
    return Just(Unit());
}

std::int64_t RelocationHelper::PriceOf(const SystemAction& move) const {
    const auto& player = m_settings.Player().Value();
    return move.Costs.empty() || (player && player->PlanetMovesFree > 0) ? 0 : move.Costs.front().Amount;
}

void RelocationHelper::Start(const SystemObject& position, const SystemAction& action) {
    auto* modal = m_modals.Create<GenericYesNoModal>(false);
    if (modal == nullptr) {
        return;
    }
    const Coordinate target = position.Coordinate;
    const std::int64_t amount = PriceOf(action);
    const auto& planet = m_planet.CurrentSpaceObject().Value();
    const std::string name = NameInText(planet ? planet->Name : "");
    if (amount == 0) {
        modal->SetContentLocaKey("Relocation.Confirmation.FreeWithTarget", {FormatWithBrackets(target), name});
    } else {
        const Cost& price = action.Costs.front();
        modal
            ->SetContentLocaKey(
                "Relocation.Confirmation.WithTarget", {PriceInWords(price), FormatWithBrackets(target), name})
            .SetPrice(price);
    }
    const auto isAsShown = [this, target, amount, action](const GalaxyView& now) {
        const SystemObject* place = now.Find(target.Position);
        const SystemAction* move = place != nullptr ? place->Find(PositionActionType::RelocatePlanet) : nullptr;
        // When the move is no longer offered, the price counts as unchanged: the server itself refuses the move then.
        return PriceOf(move != nullptr ? *move : action) == amount;
    };
    modal->Ask([this, target, isAsShown] {
        return Tell(m_galaxy.RelocateCurrentPlanet(target, isAsShown),
            {"GalaxyOverview.Info.PlanetRelocationStarted", {target.Galaxy, target.System, target.Position}});
    });
}

void RelocationHelper::Cancel(const Relocation& relocation, const Coordinate& target) {
    const std::int64_t planet = relocation.SpaceObjectId.value_or(m_planet.CurrentSpaceObjectId());
    if (auto* modal = m_modals.Create<GenericYesNoModal>(false)) {
        modal->SetContentLocaKey("Relocation.Cancel").Ask([this, planet, target] {
            return Tell(m_galaxy.CancelPlanetRelocation(planet, target), {"GalaxyOverview.Info.RelocationCancelled"});
        });
    }
}

}  // namespace zorna
