#pragma once

#include <deque>

#include "core/streams/FilteredReactiveProperty.h"
#include "fleet/models/ISendFleetViewModel.h"

namespace zorna {

class PlayerModel;
class ResourcesModel;
class StaticSettingsModel;

/// The fleet that the player puts together on the screens for it, with all that it may carry and bring home. Whoever
/// leads there says first what is known of it: target, mission, fleets to join.
class SendFleetViewModel final : public ISendFleetViewModel {
public:
    using Missions = std::vector<MissionTypes>;
    using Amount = FilteredReactiveProperty<std::int64_t>;

    SendFleetViewModel(const ResourcesModel& resources, const PlayerModel& player, const StaticSettingsModel& settings);

    /// The target of a jump, by its id; 0 for none.
    ReactiveProperty<std::int64_t> ToPlanetId;
    ReactiveProperty<bool> ReturnOnRetreat;
    bool SelectAllShipsByDefault = false;

    /// Tells each time the target changes, whether or not it becomes another answer.
    const ReactiveProperty<bool>& IsValidTarget() const { return m_isValidTarget; }
    /// In the server's order.
    const ReactiveProperty<Missions>& AvailableMissionTypes() const { return m_availableMissions; }
    /// What was asked for, by the player or by who led here, and cannot be done with these ships; `None` when it can.
    /// It is chosen again as soon as it is possible.
    MissionTypes MissingMission() const;
    void ChooseMission(MissionTypes mission);
    /// The first mission that is offered takes the place of one that is not.
    MissionTypes PossibleMission() const;
    void ChooseOfferedMission();

    /// What the fleet carries of metal, crystal, deuterium or food; nothing for any other resource. It never holds more
    /// than there is and fits in.
    Amount* Cargo(ResourceType type);
    const ReactiveProperty<std::int64_t>& TotalCargoLoaded() const { return m_totalCargoLoaded; }
    bool IsCargoFull() const;
    /// The planet has more than the fleet can carry.
    bool IsTransportableResourceAmountHigherThanCargoCapacity() const;
    void ResetCargo();

    /// The ranks, from 1, in which resources are loaded after a fight. Other resources have none.
    ReactiveProperty<std::int32_t>& Priority(ResourceType type);
    /// Those that the server has.
    std::vector<ResourceType> Priorities() const;
    const ReactiveProperty<bool>& IsLootPrioritySelectable() const { return m_isLootPrioritySelectable; }

    /// The fleet flies with others, as long as it has their target and mission.
    void JoinUnion(std::optional<std::int64_t> id, const Coordinate& target, SpaceObjectType type);
    void LeaveUnion();

    void Reset() override;
    std::optional<std::string> ToJson() const override;

private:
    void FollowChecks();
    void FollowCargo();
    void UpdateMissions() override;
    bool IsOffered(MissionTypes mission) const;
    MissionTypes BestOf(const Missions& offered) const;
    /// Keeps in mind what was asked for.
    void ReplaceMission(MissionTypes mission);
    void ChooseSpeed();
    void UpdateFuel();
    void UpdateValidity();
    void UpdateUnion();
    std::int64_t Load(ResourceType type, std::int64_t amount) const;
    std::int64_t TotalCargo() const;
    void ResetLootPriority();

    struct JoinedUnion {
        std::optional<std::int64_t> Id;
        Coordinate Target;
        SpaceObjectType Type{};
    };

    const ResourcesModel& m_resources;
    const PlayerModel& m_player;
    const StaticSettingsModel& m_settings;
    ReactiveProperty<bool> m_isValidTarget;
    ReactiveProperty<Missions> m_availableMissions;
    std::optional<JoinedUnion> m_union;
    MissionTypes m_wantedMission = MissionTypes::None;
    bool m_isReplacingMission = false;
    std::int64_t m_fuelConsumption = 0;
    /// In the order of `ResourceKinds::kShipped`, as the ranks below.
    std::deque<Amount> m_cargo;
    ReactiveProperty<std::int64_t> m_totalCargoLoaded;
    std::vector<ReactiveProperty<std::int32_t>> m_priorities;
    ReactiveProperty<bool> m_isLootPrioritySelectable;
    Lifetime m_lifetime;
};

}  // namespace zorna
