#include "app/connections/GameNews.h"

#include <algorithm>

#include "account/models/GameModel.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/Lifeforms.h"
#include "core/enums/Missions.h"
#include "core/enums/SpaceObjects.h"
#include "core/streams/Combine.h"
#include "core/streams/FirstOrNone.h"
#include "core/time/FrameLoop.h"
#include "fleet/models/FleetModel.h"
#include "messages/models/MessageModel.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourcesModel.h"
#include "player/models/PlayerModel.h"
#include "social/models/ConversationModel.h"

namespace zorna {
namespace {

PlanetLife LifeOn(const std::optional<SpaceObject>& planet, bool isLifeformEnabled) {
    if (!planet || !isLifeformEnabled || planet->Type != SpaceObjectType::Planet) {
        return PlanetLife::Impossible;
    }
    return planet->IsInhabited() ? PlanetLife::Present : PlanetLife::NotChosen;
}

std::optional<NextMovement> FindNext(const FleetGroups& fleets) {
    const auto next = std::ranges::min_element(
        fleets, {}, [](const FleetGroup& fleet) { return fleet.Current().OperationCompletionTime; });
    if (next == fleets.end()) {
        return std::nullopt;
    }
    return NextMovement{GetLocaKey(next->Current().Type()), next->Current().OperationCompletionTime,
        ToneOf(next->Current()), SideKeyOf(*next), next->CurrentTarget() == FleetGroup::Targets::StartPlanet};
}

}  // namespace

GameNews::GameNews(const GameModel& game, const StaticSettingsModel& settings, const ResourcesModel& resources,
    const PlanetModel& planet, PlanetController& planets, const PlayerModel& player, const FleetModel& fleets,
    const MessageModel& messages, const ConversationModel& conversations)
    : m_planet(planet)
    , m_planets(planets)
    , m_conversations(conversations) {
    game.GameVersion
        .Subscribe([this](const auto& version) { m_isAttackBlockActive = version && version->IsAttackBlockActive; })
        .AddTo(m_lifetime);
    resources.DarkMatter()
        .Subscribe(
            [this, &resources](const auto&) { m_dideZizara = static_cast<double>(resources.GetDarkMatterAmount()); })
        .AddTo(m_lifetime);
    SubscribeEach(WhenAll<std::optional<SpaceObject>, bool>(planet.CurrentSpaceObject(), settings.IsLifeformEnabled()),
        [this](const auto& current, bool isLifeformEnabled) { m_lifeOnPlanet = LifeOn(current, isLifeformEnabled); })
        .AddTo(m_lifetime);
    fleets.Grouped()
        .Subscribe([this](const FleetGroups& groups) {
            m_fleetsUnderWay = static_cast<int>(groups.size());
            m_nextMovement = FindNext(groups);
        })
        .AddTo(m_lifetime);
    WhenAny(fleets.Grouped(), fleets.FleetOperationsResponse, player.SpaceObjects())
        .Subscribe([this, &player, &fleets](Unit) { LookForAttacks(player, fleets); })
        .AddTo(m_lifetime);
    messages.MessageCategories()
        .Subscribe([this, &messages](const auto&) { m_unreadMessages = messages.GetUnreadMessages(); })
        .AddTo(m_lifetime);
}

void GameNews::LookForAttacks(const PlayerModel& player, const FleetModel& fleets) {
    std::vector<std::int64_t> targets;
    for (const FleetGroup& fleet : fleets.Grouped().Value()) {
        if (fleet.Current().MissionType == FleetOperationType::Hostile) {
            targets.push_back(fleet.Current().Target.Id);
        }
    }
    if (!fleets.FleetOperationsResponse->IsSuccess()) {
        // The fleets can't be read, but the player's own record says which of his planets hostile ones are coming to.
        for (const Player::SpaceObject& place : player.SpaceObjects().Value()) {
            const bool isAttacked =
                std::ranges::count(place.Status, PlanetStatusType::IncomingHostileFleet, &Status::Type) > 0;
            if (isAttacked && std::ranges::count(targets, place.Id) == 0) {
                targets.push_back(place.Id);
            }
        }
    }
    m_hostileTargets = std::move(targets);
}

const ReactiveProperty<std::int64_t>& GameNews::UnreadChatMessages() const {
    return m_conversations.UnreadChatMessageCount();
}

std::int64_t GameNews::CurrentPlanet() const { return m_planet.CurrentSpaceObjectId(); }

Observable<std::string> GameNews::OnArrival() const {
    return m_planet.CurrentSpaceObject()
        .NotNull()
        .WithPrevious()
        .Filter([](const auto& way) { return way.first && way.first->Id != way.second->Id; })
        .Map([](const auto& way) { return way.second->Name; });
}

/// Changes to a planet, but only after the change that the player may have begun just before.
Observable<SuccessOrError<>> GameNews::ChangeToPlanet(std::int64_t planet) {
    const Subject<SuccessOrError<>> changed;
    const auto change = [this, planet, changed](std::int64_t) {
        if (m_planet.TargetSpaceObjectId() == planet) {
            // The player is there already, or on his way.
            OnNextOnce(changed, SuccessOrError<>(true));
            return;
        }
        FirstOrNone(m_planets.ChangeToPlanet(planet))
            .Subscribe([changed](const std::optional<SuccessOrError<>>& result) {
                if (result) {
                    changed.OnNext(*result);
                }
                changed.OnCompleted();
            })
            .AddTo(m_lifetime);
    };
    m_planet.IsSwitchingPlanets.WhenFalse()
        .SubscribeOnce([this, change](bool) { EndOfFrame().Subscribe(change).AddTo(m_lifetime); })
        .AddTo(m_lifetime);
    return changed;
}

}  // namespace zorna
