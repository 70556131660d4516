#pragma once

#include "core/enums/EnumTable.h"

namespace zorna {

enum class StaticOfficerType {
    None = -1,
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
