/*
 * Defines the officers by number and declares their table.
 */
#pragma once

#include "core/enums/Enumeration.h"

namespace zorna {

enum class StaticOfficerType {
    None = -1,
    // Follows None and is therefore 0; no member has 1.
    Unknown,
    Commander = 2,
    Admiral,
    Engineer,
    Geologist,
    Technocrat,
    CommandingStaff = 12,
};
template <>
const EnumTable& TableOf<StaticOfficerType>();

}  // namespace zorna
