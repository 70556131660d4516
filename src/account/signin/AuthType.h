#pragma once

#include "core/enums/EnumTable.h"

namespace zorna {

/// The ways to sign in to the lobby.
enum class AuthType { Wendmark, Device, Facebook, Google, Apple, Unknown };
template <>
const EnumTable& TableOf<AuthType>();

}  // namespace zorna
