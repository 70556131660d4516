#pragma once

namespace zorna {

class ApiResponse;

/// Whether a failed answer is one that the servers give in ordinary play, such as a cooldown or a missing resource. No
/// crash report tells of it.
bool IsExpectedError(const ApiResponse& response);

}  // namespace zorna
