#pragma once

#include <deque>

#include "core/streams/FilteredReactiveProperty.h"
#include "fleet/models/ISendFleetViewModel.h"

namespace zorna {

class PlayerModel;
class ResourcesModel;
class StaticSettingsModel;

/// The fleet that the player puts together on the screens for it, with all that it may carry and bring home. The screen
/// that leads there first sets what is known: target, mission, union.
class SendFleetViewModel final : public ISendFleetViewModel {
public:
    using Missions = std::vector<MissionTypes>;
    using Amount = FilteredReactiveProperty<std::int64_t>;

    SendFleetViewModel(const ResourcesModel& resources, const PlayerModel& player, const StaticSettingsModel& settings);

    /// The target of a jump, by its id; 0 for none.
    ReactiveProperty<std::int64_t> ToPlanetId;
    ReactiveProperty<bool> ReturnOnRetreat;
    bool SelectAllShipsByDefault = false;

    /// Tells each time the target changes, also when the value stays the same.
    const ReactiveProperty<bool>& IsValidTarget() const { return m_isValidTarget; }
    /// The missions that the server offers, in its order.
    const ReactiveProperty<Missions>& AvailableMissionTypes() const { return m_availableMissions; }
    /// While these ships cannot fly this mission, they get another one. Only a joint attack waits for them.
    void ChooseMission(MissionTypes mission);
    /// The chosen mission stays only if it is offered. Otherwise the player has to choose one.
    void KeepOfferedMission();

    /// What the fleet carries of metal, crystal, deuterium or food; nothing for any other resource. It never holds more
    /// than there is and fits in.
    Amount* Cargo(ResourceType type);
    const ReactiveProperty<std::int64_t>& TotalCargoLoaded() const { return m_totalCargoLoaded; }
    /// The player loads so much of a resource. He has seen what the ships carry of the others, and that stays.
    void ChangeCargo(ResourceType type, std::int64_t amount);
    bool IsCargoFull() const;
    /// The planet has more than the fleet can carry.
    bool IsTransportableResourceAmountHigherThanCargoCapacity() const;
    void ResetCargo();

    /// The rank, from 1, at which a resource is loaded after a fight. Resources that no fleet loads have none.
    ReactiveProperty<std::int32_t>& Priority(ResourceType type);
    /// The resources with a rank that this server has.
    std::vector<ResourceType> Priorities() const;
    const ReactiveProperty<bool>& IsLootPrioritySelectable() const { return m_isLootPrioritySelectable; }

    /// The fleet joins a union, which it leaves for good once it gets another target. With another mission it flies
    /// without the others.
    void JoinUnion(std::optional<std::int64_t> id, const Coordinate& target, SpaceObjectType type);
    void LeaveUnion();

    void Reset() override;
    std::optional<std::string> ToJson() const override;

private:
    void FollowChecks();
    void FollowCargo();
    void UpdateMissions() override;
    MissionTypes BestOf(const Missions& offered) const;
    /// Changes the mission, but not the one that was asked for.
    void ReplaceMission(MissionTypes mission);
    void ChooseSpeed();
    void UpdateFuel();
    void UpdateValidity();
    std::int64_t Load(ResourceType type, std::int64_t amount) const;
    std::int64_t TotalCargo() const;
    void ResetLootPriority();

    const ResourcesModel& m_resources;
    const PlayerModel& m_player;
    const StaticSettingsModel& m_settings;
    ReactiveProperty<bool> m_isValidTarget;
    ReactiveProperty<Missions> m_availableMissions;
    std::optional<std::int64_t> m_union;
    MissionTypes m_wantedMission = MissionTypes::None;
    bool m_isReplacingMission = false;
    std::int64_t m_fuelConsumption = 0;
    /// The load of each resource, in the order of `ResourceKinds::kShipped`, as the ranks below.
    std::deque<Amount> m_cargo;
    ReactiveProperty<std::int64_t> m_totalCargoLoaded;
    std::vector<ReactiveProperty<std::int32_t>> m_priorities;
    ReactiveProperty<bool> m_isLootPrioritySelectable;
    Lifetime m_lifetime;
};

}  // namespace zorna
