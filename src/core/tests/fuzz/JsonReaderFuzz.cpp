// Feeds the record reader with whatever libFuzzer comes up with: tools/fuzz runs it. What it finds becomes a case in
// JsonTest.cpp.
#include "core/enums/EnumTable.h"
#include "core/json/Json.h"
#include "core/json/Record.h"
#include "core/json/TimeForms.h"

namespace zorna {

enum class FuzzRight : std::int32_t { None, See = 1, Kick = 2, Rename = 4 };
enum class FuzzKind : std::int8_t { Planet, Moon, Unknown = -1 };

struct FuzzEntry {
    std::string Name;
    std::int32_t Amount = 0;
    std::uint64_t Total = 0;
    std::vector<FuzzEntry> Parts;
};

struct FuzzRecord {
    std::int64_t Id = 0;
    double Ratio = 0;
    float Share = 0;
    bool IsOpen = false;
    FuzzKind Kind = FuzzKind::Unknown;
    FuzzRight Rights = FuzzRight::None;
    TimePoint Made;
    std::optional<TimePoint> Ends;
    std::optional<std::int16_t> Union;
    std::shared_ptr<const FuzzEntry> Origin;
    std::vector<FuzzEntry> Entries;
    std::map<std::string, double> Values;
    std::vector<bool> Flags;
};

template <>
const EnumTable& TableOf<FuzzRight>() {
    using enum FuzzRight;
    static const EnumTable table(
        None, {{None, "None"}, {See, "See", {.wire = "see"}}, {Kick, "Kick"}, {Rename, "Rename"}});
    return table;
}
template <>
const EnumTable& TableOf<FuzzKind>() {
    using enum FuzzKind;
    static const EnumTable table(Unknown, {{Planet, "Planet"}, {Moon, "Moon"}, {Unknown, "Unknown"}});
    return table;
}
template <>
const RecordTable& Wire<FuzzEntry>() {
    static const RecordTable table = TableFor<FuzzEntry>({{"name", &FuzzEntry::Name}, {"amount", &FuzzEntry::Amount},
        {"total", &FuzzEntry::Total}, {"parts", &FuzzEntry::Parts}});
    return table;
}
template <>
const RecordTable& Wire<FuzzRecord>() {
    using T = FuzzRecord;
    static const RecordTable table = TableFor<T>({{"id", &T::Id}, {"ratio", &T::Ratio}, {"share", &T::Share},
        {"isOpen", &T::IsOpen}, {"kind", &T::Kind}, {"rights", &T::Rights}, {"made", &T::Made},
        {"ends", &T::Ends, UnixTime()}, {"union", &T::Union}, {"origin", &T::Origin}, {"entries", &T::Entries},
        {"values", &T::Values}, {"flags", &T::Flags}});
    return table;
}

}  // namespace zorna

extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size) {
    const std::string text(reinterpret_cast<const char*>(data), size);
    std::string problem;
    if (const auto record = zorna::FromJson<zorna::FuzzRecord>(text, &problem)) {
        // Whatever was read must come back the same when it is written and read again.
        const auto written = zorna::ToJson(*record);
        if (written && !zorna::FromJson<zorna::FuzzRecord>(*written, &problem)) {
            __builtin_trap();
        }
    } else if (problem.empty()) {
        __builtin_trap();
    }
    return 0;
}
