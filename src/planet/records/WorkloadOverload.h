#pragma once

#include "core/enums/Enumeration.h"

namespace zorna {

enum class WorkloadOverload { None, ClassRequired, Possible, Unknown };
template <>
const EnumTable& TableOf<WorkloadOverload>();

}  // namespace zorna
