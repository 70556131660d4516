#pragma once

#include "core/enums/Enumeration.h"

namespace zorna {

/// How far the player is with a chapter, a task, an action or a day of the first week.
enum class TaskCompletionStateType { NotDone, Claimable, Tracked, Done, Unknown };
template <>
const EnumTable& TableOf<TaskCompletionStateType>();

}  // namespace zorna
