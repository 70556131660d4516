#pragma once

#include <memory>

#include "core/collections/ValueList.h"
#include "core/json/JsonForm.h"
#include "core/time/Clock.h"
#include "core/values/BuildType.h"

namespace zorna {

enum class BuildListState : std::uint8_t;
enum class BuildMode : std::uint8_t;

struct BasicSpaceObject;
namespace Static {
struct Technology;
}

/// What it costs to speed up a running entry.
struct Accelerate {
    bool AcceleratedOnce = false;
    std::int64_t DarkMatterCost = 0;
    bool SufficientDarkMatter = false;
    bool operator==(const Accelerate&) const = default;
};
template <>
const RecordTable& Wire<Accelerate>();

/// What is being built, researched or torn down, or waits for its turn. Everything that depends on the time is told by
/// the server's clock at the moment of the call.
struct BuildListEntry {
    zorna::BuildType BuildType;
    BuildMode Mode{};
    std::shared_ptr<const Static::Technology> Technology;
    /// The number of the entry in its queue, by which it is cancelled.
    std::int64_t ListId = 0;
    BuildListState State{};
    std::optional<TimePoint> StartTime;
    std::optional<TimePoint> EndTime;
    std::int64_t SecondsPerUnit = 0;
    std::optional<zorna::Accelerate> Accelerate;
    /// The level that the planet has afterwards.
    std::int64_t Level = 0;
    /// The number of units that were ordered.
    std::int64_t Amount = 0;
    /// Where this is built, if the player owns that place.
    std::shared_ptr<const BasicSpaceObject> Planet;
    bool WasFinishedUponRetrieval = false;

    BuildTypes Types() const { return BuildType.BuildTypes; }
    zorna::ShipyardType ShipyardType() const { return BuildType.ShipyardType; }
    /// Whether this is an order of ships, defences or missiles.
    bool IsUnitOrder() const;
    bool IsCancelable() const { return !IsUnitOrder(); }
    bool IsFinished() const;
    bool IsInProgress() const;
    /// How long this still takes: negative once the end has passed, nothing without an end.
    Milliseconds RemainingTimeSpan() const;
    /// The share of the time that is still to come: above 1 before the start, negative after the end.
    float CompletionPercentage() const;
    std::int64_t UnitsRemaining() const;
    std::int64_t UnitsBuilt() const;
    bool CanBeAccelerated() const;

    /// Technology, planet and the time of the answer do not count.
    bool operator==(const BuildListEntry& other) const;
};
template <>
const RecordTable& Wire<BuildListEntry>();
template <>
struct JsonForm<BuildListEntry> {
    static bool Read(JsonNode node, BuildListEntry& value);
    static void Write(JsonWriter& writer, const BuildListEntry& value);
};

/// What stands in one queue, in its order.
using BuildListEntries = ValueList<BuildListEntry>;

}  // namespace zorna
