#pragma once

#include <chrono>

namespace zorna {

class PracticeClient;

/// Until the last answers are there, all pictures are drawn and what moves has had this time before and after.
void Settle(PracticeClient& client, std::chrono::milliseconds motion);

}  // namespace zorna
