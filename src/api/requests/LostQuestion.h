#pragma once

#include "core/results/Report.h"

namespace zorna {

/// For requests that only ask although they are no GET: what gets lost with their answer is nothing but the answer.
///
///     .OnDone(&TellOfLostQuestion<CheckTargetResponse>)
template <class R>
void TellOfLostQuestion(R& result) {
    const auto* error = result.template Get<General::Error>();
    if (error != nullptr && error->Message() == "CLIENT_ANSWER_LOST") {
        result = R(General::Error("CLIENT_CONNECTION_ERROR"));
    }
}

}  // namespace zorna
