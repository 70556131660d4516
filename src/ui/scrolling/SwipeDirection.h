#pragma once

namespace zorna {

enum class SwipeDirection { Up, Down, Left, Right, Any, None };

}  // namespace zorna
