#pragma once

#include <functional>

#include "core/streams/Observable.h"
#include "core/tasks/Task.h"

namespace zorna {

class ApiResponse;

/// What has become of an order.
enum class Fate { Unknown, NotDone, Done };
constexpr Fate DoneIf(bool isDone) { return isDone ? Fate::Done : Fate::NotDone; }

/// What the player reads when another device has used up an order's token and it does not go out again. Nothing was
/// done.
inline constexpr const char* kOrderedElsewhere = "ERROR_400";

/// Whether the answer leaves open what has become of the player's order: it was lost, or a failure of the server's own.
bool IsLeftOpen(const ApiResponse& response);

/// What the server has now says of such an order; `Unknown` without a value.
Task<Fate> Look(const std::function<Observable<Fate>()>& look);

/// Looks at what the server has until that shows the fate of such an order, or as long as the server may still be
/// working on it. The player is told that he waits for this. A look without a value, as a pause ends it, begins anew.
Task<Fate> FindOut(std::shared_ptr<const ApiResponse> response, std::function<Observable<Fate>()> look);

}  // namespace zorna
