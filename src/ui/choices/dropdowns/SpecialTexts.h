#pragma once

#include <array>
#include <string>

#include "core/streams/ReactiveProperty.h"

namespace zorna {

/// The texts for nothing, everything and several choices, which all dropdowns share.
ReactiveProperty<std::array<std::string, 3>>& SpecialTexts();

}  // namespace zorna
