#pragma once

#include "core/enums/EnumTable.h"

namespace zorna {

template <>
const EnumTable& TableOf<NewsFeedType>();

}  // namespace zorna
