#pragma once

#include <string>
#include <string_view>

#include "core/results/Error.h"

namespace zorna {

/// Whether the lobby has named this among the reasons.
bool HasType(const General::Error& error, std::string_view type);
/// The first reason, whose name is the key of its text.
std::string FirstTypeOf(const General::Error& error);

}  // namespace zorna
