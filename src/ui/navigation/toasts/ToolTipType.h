#pragma once

namespace zorna {

enum class ToolTipType { Info, Warning, Error };

}  // namespace zorna
