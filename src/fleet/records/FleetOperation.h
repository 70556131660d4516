#pragma once

#include <memory>
#include <optional>
#include <vector>

#include "api/records/TechnologyAmounts.h"
#include "core/enums/Unknown.h"
#include "core/time/Clock.h"
#include "fleet/records/Cargo.h"
#include "fleet/records/Unions.h"

namespace zorna {

enum class MissionTypes : std::uint8_t;

/// One leg of a fleet's journey: the way out, the time at the target or the way back. All legs of a fleet have its id.
struct FleetOperation {
    enum class OperationType { Unknown, Leave, Return, Hold, Search, MissileAttack, FederationAttack };
    /// What the player may do with the fleet now.
    enum class ActionType {
        None,
        Message,
        Recall,
        Spy,
        CreateUnion,
        EditUnion,
        JoinUnion,
        DisplayEspionageReport,
        DisplayCombatReport,
        Unknown,
    };
    /// One end of the leg: a planet, a moon or a debris field, and whose it is.
    struct Origin : BasicSpaceObject {
        std::int64_t PlayerId = 0;
        std::string PlayerName;
        bool operator==(const Origin&) const = default;
    };

    std::int64_t EventId = 0;
    std::int64_t FleetId = 0;
    TimePoint OperationCompletionTime;
    /// 1970 when it is not known.
    TimePoint OperationStartTime;
    OperationType Operation = OperationType::Unknown;
    bool OwnFleet = false;
    std::shared_ptr<const Static::Mission> MissionDetail;
    /// Whose side the fleet is on. `Type` says what it is to do.
    FleetOperationType MissionType = kUnknown<FleetOperationType>;
    std::optional<std::int64_t> TotalUnitCount;
    std::vector<ActionType> PossibleActions;
    /// The union that the fleet flies with.
    std::optional<zorna::Union> Union;
    /// Where the journey began and where it leads to. On the way back they stay as they were.
    Origin Start;
    Origin Target;
    std::vector<zorna::Cargo> Cargo;
    std::vector<Ship> Ships;

    /// `None` when the mission is not known.
    MissionTypes Type() const;
    bool Offers(ActionType action) const;
    /// Whether the fleet has arrived and is there until the leg ends.
    bool IsStaying() const { return Operation == OperationType::Hold || Operation == OperationType::Search; }
    std::optional<std::int64_t> UnionId() const { return Union ? std::optional(Union->Id) : std::nullopt; }
    /// Negative once it has ended.
    Milliseconds TimeUntilArrival() const;

    bool operator==(const FleetOperation&) const = default;
};
template <>
const EnumTable& TableOf<FleetOperation::OperationType>();
template <>
const EnumTable& TableOf<FleetOperation::ActionType>();
template <>
const RecordTable& Wire<FleetOperation::Origin>();
template <>
const RecordTable& Wire<FleetOperation>();

using FleetOperations = std::vector<FleetOperation>;

}  // namespace zorna
