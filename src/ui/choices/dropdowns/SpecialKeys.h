#pragma once

#include <array>
#include <string>

#include "core/streams/ReactiveProperty.h"

namespace zorna {

/// The keys of the texts for nothing, everything and several choices, which all dropdowns share.
ReactiveProperty<std::array<std::string, 3>>& SpecialKeys();

}  // namespace zorna
