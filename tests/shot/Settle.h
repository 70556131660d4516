#pragma once

#include <chrono>

namespace zorna {

class PracticeClient;

/// Waits until the last answers are there and all pictures are drawn, and gives what moves this time before and after.
void Settle(PracticeClient& client, std::chrono::milliseconds motion);

}  // namespace zorna
