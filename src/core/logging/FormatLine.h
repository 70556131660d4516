#pragma once

#include <string>
#include <string_view>

#include "core/results/Localizable.h"

namespace zorna {

/// Fills the placeholders "{0}", "{1}" of a log text. A text that doesn't fit its parameters comes back as it is.
std::string FormatLine(std::string_view text, const TextParameters& parameters);

}  // namespace zorna
