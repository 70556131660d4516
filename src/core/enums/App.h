#pragma once

#include "core/enums/Enumeration.h"

namespace zorna {

enum class Scene { Unknown = -1, Loader, MainScene, GameScene };
template <>
const EnumTable& TableOf<Scene>();

}  // namespace zorna
