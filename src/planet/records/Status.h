#pragma once

#include <memory>

#include "core/json/JsonForm.h"

namespace zorna {

enum class BuildMode : std::uint8_t;
enum class PlanetStatusType : std::uint8_t;

namespace Static {
struct Technology;
}

/// What goes on at a planet or a moon: a construction, a hostile fleet on its way.
struct Status {
    PlanetStatusType Type{};
    BuildMode Mode{};
    /// The technology that this concerns, if any.
    std::shared_ptr<const Static::Technology> Technology;
    bool operator==(const Status& other) const;
};
template <>
const RecordTable& Wire<Status>();

}  // namespace zorna
