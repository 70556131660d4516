#pragma once

#include <string>
#include <string_view>

#include "core/results/Error.h"

namespace zorna {

class ApiResponse;

/// Whether the lobby has named this among the reasons.
bool HasType(const General::Error& error, std::string_view type);
/// What the player reads when the lobby refuses a new password. It calls one that is too weak "invalid", like one that
/// is wrong.
std::string ReasonOfNewPassword(const ApiResponse& refusal);
/// The first reason, whose name is the key of its text.
std::string FirstTypeOf(const General::Error& error);

}  // namespace zorna
