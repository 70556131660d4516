#include "planet/records/BuildListEntry.h"

#include <cmath>
#include <tuple>

#include "api/staticdata/IdConverters.h"
#include "core/enums/BuildLists.h"
#include "core/enums/Technologies.h"
#include "core/json/BuildTypeForm.h"
#include "core/json/Record.h"
#include "core/json/TimeForms.h"
#include "core/time/ServerDateTime.h"
#include "planet/records/OwnedSpaceObjectForm.h"

namespace zorna {
namespace {

using Seconds = std::chrono::duration<double>;

constexpr auto kTooShortToAccelerate = std::chrono::seconds(30);

}  // namespace

bool BuildListEntry::IsUnitOrder() const { return IsUnit(Types()); }

bool BuildListEntry::IsInProgress() const { return State == BuildListState::InProgress; }
bool BuildListEntry::IsFinished() const { return EndTime && *EndTime < ServerDateTime::UtcNow(); }

Milliseconds BuildListEntry::RemainingTimeSpan() const {
    return EndTime ? *EndTime - ServerDateTime::UtcNow() : Milliseconds::zero();
}

float BuildListEntry::CompletionPercentage() const {
    if (!StartTime || !EndTime || *StartTime >= *EndTime) {
        return 0;
    }
    return static_cast<float>(Seconds(RemainingTimeSpan()) / Seconds(*EndTime - *StartTime));
}

std::int64_t BuildListEntry::UnitsRemaining() const {
    if (!EndTime || SecondsPerUnit < 1) {
        return 0;
    }
    return static_cast<std::int64_t>(
        std::ceil(Seconds(RemainingTimeSpan()).count() / static_cast<double>(SecondsPerUnit)));
}

std::int64_t BuildListEntry::UnitsBuilt() const {
    return std::max<std::int64_t>(std::min(Amount - UnitsRemaining(), Amount), 0);
}

bool BuildListEntry::CanBeAccelerated() const {
    return StartTime && EndTime && Accelerate && IsInProgress() && !IsFinished() &&
           *EndTime - *StartTime > kTooShortToAccelerate;
}

bool BuildListEntry::operator==(const BuildListEntry& other) const {
    const auto compared = [](const BuildListEntry& entry) {
        return std::tie(entry.BuildType, entry.Mode, entry.ListId, entry.State, entry.StartTime, entry.EndTime,
            entry.SecondsPerUnit, entry.Accelerate, entry.Level, entry.Amount);
    };
    return compared(*this) == compared(other);
}

template <>
const RecordTable& Wire<Accelerate>() {
    static const RecordTable table = TableFor<Accelerate>({
        {"acceleratedOnce", &Accelerate::AcceleratedOnce},
        {"darkMatterCost", &Accelerate::DarkMatterCost},
        {"sufficientDarkMatter", &Accelerate::SufficientDarkMatter},
    });
    return table;
}

template <>
const RecordTable& Wire<BuildListEntry>() {
    using T = BuildListEntry;
    static const RecordTable table = TableFor<T>({
        {"type", &T::BuildType},
        {"mode", &T::Mode, SkipNull()},
        {"technologyId", &T::Technology, TechnologyConverter()},
        {"listId", &T::ListId},
        {"state", &T::State},
        {"startTime", &T::StartTime, UnixTime()},
        {"endTime", &T::EndTime, UnixTime()},
        {"buildTimePerUnit", &T::SecondsPerUnit, SkipNull()},
        {"accelerate", &T::Accelerate},
        {"level", &T::Level, SkipNull()},
        {"amount", &T::Amount, SkipNull()},
        {"spaceObjectId", &T::Planet, OwnedSpaceObjectForm()},
    });
    return table;
}

bool JsonForm<BuildListEntry>::Read(JsonNode node, BuildListEntry& value) {
    const bool isRead = ReadRecord(Wire<BuildListEntry>(), node, &value);
    value.WasFinishedUponRetrieval = value.IsFinished();
    return isRead;
}

void JsonForm<BuildListEntry>::Write(JsonWriter& writer, const BuildListEntry& value) {
    WriteRecord(Wire<BuildListEntry>(), writer, &value);
}

}  // namespace zorna
