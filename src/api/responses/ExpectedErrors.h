#pragma once

namespace zorna {

class ApiResponse;
class IResponseFilterReceiver;

/// Whether a failed answer is one that the servers give in ordinary play, such as a cooldown or a missing resource.
bool IsExpectedError(const ApiResponse& response);

/// Keeps expected errors out of the crash reports; for the start of the app.
void AddFilters(IResponseFilterReceiver& receiver);

}  // namespace zorna
