#pragma once

#include "core/enums/Enumeration.h"

namespace zorna {

enum class AuthType { Wendmark, Device, Facebook, Google, Apple, Unknown };
template <>
const EnumTable& TableOf<AuthType>();

}  // namespace zorna
