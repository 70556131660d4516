#pragma once

#include <set>
#include <string>

#include "api/requests/AnswerOf.h"

namespace zorna {

/// What a form has sent without a clear answer: it may be done all the same. It stays known when the screen is left
/// before the answer comes.
class Unanswered {
public:
    void Send(const std::string& sent) { m_sent.insert(sent); }
    /// Whether the answer is clear, but the same had been sent before and may have been done then.
    bool Settle(const std::string& sent, const ApiResponse& answer) {
        return !IsLost(answer) && m_sent.erase(sent) > 1;
    }

private:
    std::multiset<std::string> m_sent;
};

}  // namespace zorna
