#pragma once

#include <memory>

#include "core/enums/Enumeration.h"
#include "core/json/TimeForms.h"

namespace zorna {

namespace Static {
struct Technology;
}

/// What is left of the ships that were lost at a planet or a moon, for as long as they can be repaired.
struct WreckField {
    enum class Action { Unknown, Repair, Destroy };

    struct WreckFieldTechnology {
        std::shared_ptr<const Static::Technology> Technology;
        std::int64_t RepairSeconds = 0;
        std::int64_t Amount = 0;

        std::chrono::seconds RepairDuration() const { return std::chrono::seconds(RepairSeconds); }
        bool operator==(const WreckFieldTechnology&) const = default;
    };

    std::vector<Action> Actions;
    std::int64_t RepairSeconds = 0;
    TimePoint EndTime;
    std::vector<WreckFieldTechnology> Technologies;

    std::chrono::seconds RepairTime() const { return std::chrono::seconds(RepairSeconds); }
    bool operator==(const WreckField&) const = default;
};
template <>
const EnumTable& TableOf<WreckField::Action>();
template <>
const RecordTable& Wire<WreckField>();

}  // namespace zorna
