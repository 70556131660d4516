#pragma once

#include "planet/records/BuildOptions.h"

namespace zorna {

enum class BuildTypes : std::uint8_t;
enum class TechnologySubType : std::uint8_t;
enum class WorkloadOverload;

/// How much of its capacity a producing building may use.
struct WorkloadOptions {
    /// The capacity in percent.
    std::int64_t Value = 0;
    WorkloadOverload Overload{};
    bool operator==(const WorkloadOptions&) const = default;
};

struct WorkloadInformation {
    /// The capacity that is used now, in percent.
    std::int64_t Current = 0;
    std::vector<WorkloadOptions> Options;
    bool operator==(const WorkloadInformation&) const = default;
};
template <>
const RecordTable& Wire<WorkloadInformation>();

/// The laboratories that work together on a research.
struct ResearchNetwork {
    std::int32_t ResearchLaboratoryLevelSum = 0;
    bool operator==(const ResearchNetwork&) const = default;
};
template <>
const RecordTable& Wire<ResearchNetwork>();

/// One technology on one of the player's planets or moons. Answers for whole planets leave its options out.
struct PlanetTechnology {
    std::shared_ptr<const Static::Technology> Technology;
    std::int64_t PlanetId = 0;
    bool RequirementsMet = false;
    bool BuildingPossible = false;
    BuildTypes Types{};
    std::int64_t Level = 0;
    std::optional<BuildOption> Upgrade;
    std::optional<DemolishOption> Demolish;
    std::vector<zorna::Consumption> Consumption;
    std::vector<zorna::Consumption> Production;
    std::int64_t RequiredSpace = 0;
    std::int64_t ProvidedSpace = 0;
    std::vector<TechnologySubType> SubTypes;
    /// The number of units.
    std::int64_t Amount = 0;
    std::optional<BuildOption> Build;
    std::optional<WorkloadInformation> Workload;
    std::int64_t BonusLevel = 0;
    std::optional<zorna::ResearchNetwork> ResearchNetwork;

    /// The id of the technology; 0 for one that the catalogue does not have.
    std::int64_t TechnologyId() const;
    bool CanDemolish() const { return Demolish && Demolish->Possible; }
    bool IsBuilding() const;
    bool IsResearch() const;

    /// Whether building is possible does not count, nor does the research network.
    bool operator==(const PlanetTechnology& other) const;
};
template <>
const RecordTable& Wire<PlanetTechnology>();

/// Which technology it is, and where: a newer record with the same identity takes the place of the older.
std::pair<std::int64_t, std::int64_t> IdentityOf(const PlanetTechnology& technology);

}  // namespace zorna
