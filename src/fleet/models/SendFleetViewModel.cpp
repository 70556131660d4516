#include "fleet/models/SendFleetViewModel.h"

#include <algorithm>
#include <iterator>
#include <limits>
#include <stdexcept>

#include <fmt/format.h>

#include "api/requests/JsonBodies.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/enums/Officers.h"
#include "core/enums/ResourceKinds.h"
#include "core/enums/SpaceObjects.h"
#include "core/logging/CallStack.h"
#include "core/logging/Log.h"
#include "core/streams/Combine.h"
#include "core/values/NumberExtensions.h"
#include "fleet/records/Cargo.h"
#include "planet/models/ResourcesModel.h"
#include "player/models/PlayerModel.h"
#include "shop/records/Officer.h"

namespace zorna {
namespace {

constexpr auto& kTransported = ResourceKinds::kShipped;

/// The whole units of what a planet has.
std::int64_t Whole(double amount) {
    constexpr double kMost = 9e18;
    return static_cast<std::int64_t>(std::clamp(amount, 0.0, kMost));
}

void LogShips(std::int64_t total) {
    Log(fmt::format(
        "[ZRK-2796] amount on mission changed to {} with trace: {}", total, total != 0 ? "omitted" : CallStack()));
}

}  // namespace

SendFleetViewModel::SendFleetViewModel(
    const ResourcesModel& resources, const PlayerModel& player, const StaticSettingsModel& settings)
    : m_resources(resources)
    , m_player(player)
    , m_settings(settings)
    , m_priorities(kTransported.size()) {
    for (const ResourceType type : kTransported) {
        m_cargo.emplace_back([this, type](std::int64_t amount) { return Load(type, amount); });
    }
    PreferredFleetSpeed = std::numeric_limits<std::int64_t>::min();
    FollowChecks();
    WhenAny(ToPlanetId, ToLocation, ToLocationType).Subscribe([this](Unit) { UpdateValidity(); }).AddTo(m_lifetime);
    WhenAny(ToLocation, ToLocationType)
        .Subscribe([this](Unit) {
            if (m_union) {
                LeaveUnion();
            }
        })
        .AddTo(m_lifetime);
    FollowCargo();
    m_player.Player()
        .Subscribe([this](const std::optional<zorna::Player>& current) {
            m_isLootPrioritySelectable = current && HasOfficer(current->Officers, StaticOfficerType::Admiral);
        })
        .AddTo(m_lifetime);
    m_isLootPrioritySelectable.WhenFalse().Subscribe([this](bool) { ResetLootPriority(); }).AddTo(m_lifetime);
    m_player.CurrentSpaceObjectId()
        .WithPrevious()
        .Subscribe([this](const std::pair<std::int64_t, std::int64_t>& change) {
            // The chosen ships stay on the planet that the player has left.
            if (change.first != 0 && change.first != change.second) {
                Reset();
            }
        })
        .AddTo(m_lifetime);
    ShipsOnMission.Entries()
        .WithPrevious()
        .Subscribe([this](const auto& change) {
            if (change.first != change.second) {
                LogShips(ShipsOnMission.Total());
            }
        })
        .AddTo(m_lifetime);
}

void SendFleetViewModel::FollowChecks() {
    MissionType
        .Subscribe([this](MissionTypes mission) {
            if (!m_isReplacingMission) {
                m_wantedMission = mission;
                UnionId = mission == MissionTypes::AcsAttack ? m_union : std::nullopt;
            }
        })
        .AddTo(m_lifetime);
    WhenAny(MissionType, AvailableSpeeds()).Subscribe([this](Unit) { ChooseSpeed(); }).AddTo(m_lifetime);
    Speed
        .Subscribe([this](const std::optional<SpeedResponse>& speed) {
            if (!speed || speed->FuelConsumptions.size() < 2) {
                HoldingTime = std::chrono::hours::zero();
            }
        })
        .AddTo(m_lifetime);
}

void SendFleetViewModel::UpdateMissions() {
    const FleetCheckResult* result = CheckResult();
    Missions missions;
    if (result != nullptr) {
        std::ranges::transform(result->AvailableMissions, std::back_inserter(missions),
            [](const FleetCheckResult::MissionResponse& mission) { return mission.MissionId; });
        ReplaceMission(BestOf(missions));
    }
    m_availableMissions = std::move(missions);
}

MissionTypes SendFleetViewModel::BestOf(const Missions& offered) const {
    for (const MissionTypes mission : {m_wantedMission, MissionType.Value()}) {
        // A fleet that joins a union keeps its mission, as it may have to wait until the server offers it.
        if (mission == MissionTypes::AcsAttack || std::ranges::find(offered, mission) != offered.end()) {
            return mission;
        }
    }
    const auto alone =
        std::ranges::find_if(offered, [](MissionTypes mission) { return mission != MissionTypes::AcsAttack; });
    return alone != offered.end() ? *alone : offered.empty() ? MissionTypes::None : offered.front();
}

void SendFleetViewModel::ReplaceMission(MissionTypes mission) {
    m_isReplacingMission = true;
    MissionType = mission;
    m_isReplacingMission = false;
}

void SendFleetViewModel::ChooseMission(MissionTypes mission) {
    m_wantedMission = mission;
    MissionType = mission;
}

void SendFleetViewModel::KeepOfferedMission() {
    const Missions& offered = m_availableMissions.Value();
    if (!offered.empty() && std::ranges::find(offered, MissionType.Value()) == offered.end()) {
        ReplaceMission(MissionTypes::None);
    }
}

void SendFleetViewModel::ChooseSpeed() {
    const SpeedResponses& speeds = AvailableSpeeds().Value();
    if (const SpeedResponse* preferred = GetSpeedResponseForSpeed(speeds, PreferredFleetSpeed)) {
        Speed = *preferred;
    } else {
        Speed = speeds.empty() ? std::nullopt : std::optional(speeds.back());
    }
}

void SendFleetViewModel::UpdateValidity() {
    const auto& location = ToLocation.Value();
    const SpaceObjectType type = ToLocationType.Value();
    m_isValidTarget.SetValueAndNotify((ToPlanetId.Value() != 0 || (location && location->IsValid())) &&
                                      type != SpaceObjectType::PlanetAndMoon && type != SpaceObjectType::Unknown);
}

void SendFleetViewModel::JoinUnion(std::optional<std::int64_t> id, const Coordinate& target, SpaceObjectType type) {
    ToLocationType = type;
    ToLocation = target;
    m_union = id;
    ChooseMission(MissionTypes::AcsAttack);
    UnionId = id;
}

/// Without a union there is no joint attack, so the fleet gets another mission.
void SendFleetViewModel::LeaveUnion() {
    m_union.reset();
    UnionId = std::nullopt;
    if (m_wantedMission == MissionTypes::AcsAttack) {
        ChooseMission(MissionTypes::None);
        UpdateMissions();
    }
}

void SendFleetViewModel::FollowCargo() {
    WhenAny(Speed, HoldingTime).Subscribe([this](Unit) { UpdateFuel(); }).AddTo(m_lifetime);
    for (std::size_t place = 0; place < kTransported.size(); ++place) {
        m_cargo[place].Subscribe([this](std::int64_t) { m_totalCargoLoaded = TotalCargo(); }).AddTo(m_lifetime);
        const ResourcesModel::ResourceProperty& stock = *m_resources.GetResource(kTransported[place]);
        WhenAny(BriefingResponse(), stock)
            .Subscribe([this, place, &stock](Unit) {
                if (stock.Value()) {
                    m_cargo[place].ApplyFilter();
                }
            })
            .AddTo(m_lifetime);
    }
}

void SendFleetViewModel::UpdateFuel() {
    if (Speed.Value()) {
        const auto* fuel = Speed.Value()->FuelFor(HoldingTime.Value());
        m_fuelConsumption = fuel != nullptr ? fuel->Amount : 0;
        Cargo(ResourceType::Deuterium)->ApplyFilter();
    }
}

std::int64_t SendFleetViewModel::Load(ResourceType type, std::int64_t amount) const {
    if (type == ResourceType::Food && !m_settings.IsLifeformEnabled().Value()) {
        return 0;
    }
    // As long as the cargo capacity is not known, it counts as unlimited.
    const Briefing& briefing = BriefingResponse().Value();
    std::int64_t room =
        briefing ? std::max<std::int64_t>(briefing->CargoCapacity, 0) : std::numeric_limits<std::int64_t>::max();
    for (std::size_t place = 0; place < kTransported.size(); ++place) {
        room -= kTransported[place] != type ? std::clamp<std::int64_t>(m_cargo[place].Value(), 0, room) : 0;
    }
    const std::int64_t fuel = type == ResourceType::Deuterium ? m_fuelConsumption : 0;
    const std::int64_t available = Whole(m_resources.GetResourceAmount(type)) - fuel;
    return std::clamp<std::int64_t>(amount, 0, std::max<std::int64_t>(std::min(available, room), 0));
}

std::int64_t SendFleetViewModel::TotalCargo() const {
    std::int64_t total = 0;
    for (const Amount& amount : m_cargo) {
        total = NumberExtensions::SaturatingAdd(total, amount.Value());
    }
    return total;
}

SendFleetViewModel::Amount* SendFleetViewModel::Cargo(ResourceType type) {
    const auto found = std::ranges::find(kTransported, type);
    return found != kTransported.end() ? &m_cargo[static_cast<std::size_t>(found - kTransported.begin())] : nullptr;
}

void SendFleetViewModel::ChangeCargo(ResourceType type, std::int64_t amount) {
    for (Amount& loaded : m_cargo) {
        loaded.SetValue(loaded.Value());
    }
    Cargo(type)->SetValue(amount);
}

bool SendFleetViewModel::IsCargoFull() const {
    const Briefing& briefing = BriefingResponse().Value();
    return briefing && TotalCargo() == briefing->CargoCapacity;
}

bool SendFleetViewModel::IsTransportableResourceAmountHigherThanCargoCapacity() const {
    const Briefing& briefing = BriefingResponse().Value();
    std::int64_t transportable = 0;
    for (const ResourceType type : Priorities()) {
        transportable = NumberExtensions::SaturatingAdd(transportable, Whole(m_resources.GetResourceAmount(type)));
    }
    return briefing && transportable > briefing->CargoCapacity;
}

void SendFleetViewModel::ResetCargo() {
    for (Amount& amount : m_cargo) {
        amount.SetValue(0);
    }
}

ReactiveProperty<std::int32_t>& SendFleetViewModel::Priority(ResourceType type) {
    const auto found = std::ranges::find(kTransported, type);
    if (found == kTransported.end()) {
        throw std::invalid_argument("no fleet loads " + ToEnumMemberString(type));
    }
    return m_priorities[static_cast<std::size_t>(found - kTransported.begin())];
}

std::vector<ResourceType> SendFleetViewModel::Priorities() const {
    std::vector<ResourceType> types(kTransported.begin(), kTransported.end());
    if (!m_resources.StaticResourcesContainFood()) {
        std::erase(types, ResourceType::Food);
    }
    return types;
}

void SendFleetViewModel::ResetLootPriority() {
    std::int32_t rank = 0;
    for (ReactiveProperty<std::int32_t>& priority : m_priorities) {
        priority = ++rank;
    }
}

void SendFleetViewModel::Reset() {
    ISendFleetViewModel::Reset();
    ToPlanetId = 0;
    ChooseMission(MissionTypes::None);
    ReturnOnRetreat = false;
    ResetLootPriority();
    ResetCargo();
}

std::optional<std::string> SendFleetViewModel::ToJson() const {
    auto body = Body(ReturnOnRetreat.Value());
    if (!body) {
        return {};
    }
    if (TotalCargo() > 0) {
        std::vector<CargoItem> cargo;
        for (std::size_t place = 0; place < kTransported.size(); ++place) {
            if (kTransported[place] != ResourceType::Food || m_settings.IsLifeformEnabled().Value()) {
                cargo.push_back({kTransported[place], m_cargo[place].Value()});
            }
        }
        body->Set("cargo", cargo);
    }
    std::vector<LootPriority> ranks;
    bool isChanged = false;
    for (std::size_t place = 0; place < kTransported.size(); ++place) {
        const std::int32_t rank = m_priorities[place].Value();
        isChanged |= std::cmp_not_equal(rank, place + 1);
        ranks.push_back({kTransported[place], rank});
    }
    if (isChanged) {
        if (!m_resources.StaticResourcesContainFood()) {
            std::erase_if(ranks, [](const LootPriority& rank) { return rank.Resource == ResourceType::Food; });
        }
        body->Set("lootPriority", ranks);
    }
    return body->ToJson();
}

}  // namespace zorna
