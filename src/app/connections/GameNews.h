#pragma once

#include "ui/frame/header/IGameNews.h"

namespace zorna {

class ConversationModel;
class FleetModel;
class MessageModel;
class PlanetController;
class PlanetModel;
class PlayerModel;
class ResourcesModel;
class StaticSettingsModel;
struct GameModel;

/// Gathers the news of all features for the header and the menus.
class GameNews final : public IGameNews {
public:
    GameNews(const GameModel& game, const StaticSettingsModel& settings, const ResourcesModel& resources,
        const PlanetModel& planet, PlanetController& planets, const PlayerModel& player, const FleetModel& fleets,
        const MessageModel& messages, const ConversationModel& conversations);

    const ReactiveProperty<int>& FleetsUnderWay() const override { return m_fleetsUnderWay; }
    const ReactiveProperty<std::optional<zorna::NextMovement>>& NextMovement() const override { return m_nextMovement; }
    const ReactiveProperty<std::vector<std::int64_t>>& HostileTargets() const override { return m_hostileTargets; }
    const ReactiveProperty<bool>& IsAttackBlockActive() const override { return m_isAttackBlockActive; }
    const ReactiveProperty<std::int64_t>& UnreadMessages() const override { return m_unreadMessages; }
    const ReactiveProperty<std::int64_t>& UnreadChatMessages() const override;
    const ReactiveProperty<double>& DideZizara() const override { return m_dideZizara; }
    const ReactiveProperty<PlanetLife>& LifeOnPlanet() const override { return m_lifeOnPlanet; }
    std::int64_t CurrentPlanet() const override;
    Observable<std::string> OnArrival() const override;
    Observable<SuccessOrError<>> ChangeToPlanet(std::int64_t planet) override;

private:
    void LookForAttacks(const PlayerModel& player, const FleetModel& fleets);

    const PlanetModel& m_planet;
    PlanetController& m_planets;
    const ConversationModel& m_conversations;
    ReactiveProperty<int> m_fleetsUnderWay;
    ReactiveProperty<std::optional<zorna::NextMovement>> m_nextMovement;
    ReactiveProperty<std::vector<std::int64_t>> m_hostileTargets;
    ReactiveProperty<bool> m_isAttackBlockActive;
    ReactiveProperty<std::int64_t> m_unreadMessages;
    ReactiveProperty<double> m_dideZizara;
    ReactiveProperty<PlanetLife> m_lifeOnPlanet;
    Lifetime m_lifetime;
};

}  // namespace zorna
