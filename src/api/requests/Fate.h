#pragma once

#include <functional>

#include "core/streams/Observable.h"
#include "core/tasks/Task.h"

/// The life of an order, from the tap to the truth:
///
/// An order goes out once. If its answer says what has happened, the player reads that. If not, because it was lost or
/// the server has failed, the client looks at what the server has (`RecognisedBy`) and says truly whether it is done;
/// if that does not show, the player reads that he has to check before he tries again. Whatever else he wants done, he
/// taps again.
///
/// Only what the server has refused unheard, for its security token, goes out once more, with the new token. Another
/// device has used up the old one, perhaps for just this order: what would add something twice goes out only when a
/// look does not find it done. What has a price that the request does not name (`OrdersAsShown`) does not go out again.
///
/// Requests that do no harm twice are no orders in this sense: when lost, they go out once more.
///
/// Who does what: `CommandInterceptor` lets orders go one at a time, and each only to the planet that the player sees.
/// `RenewTokenInterceptor` sees to the tokens. `RequestRun` reads the answer, looks and tells.
namespace zorna {

class ApiResponse;

/// What has become of an order.
enum class Fate { Unknown, NotDone, Done };
constexpr Fate DoneIf(bool isDone) { return isDone ? Fate::Done : Fate::NotDone; }

/// Whether the answer leaves open what has become of the player's order.
bool IsLeftOpen(const ApiResponse& response);

/// Looks once at what the server has; `Unknown` if that brings no value.
Task<Fate> Look(const std::function<Observable<Fate>()>& look);

/// Looks at what the server has until the fate of the order shows, or the server cannot be working on it any more. The
/// player is told that he waits for this. A look that a pause of the app has ended is repeated.
Task<Fate> FindOut(std::shared_ptr<const ApiResponse> response, std::function<Observable<Fate>()> look);

}  // namespace zorna
