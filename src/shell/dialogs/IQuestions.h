#pragma once

#include <functional>

#include "core/results/Localizable.h"

namespace zorna {

/// Asks the player before something is done. The scene that is up shows the question.
class IQuestions {
public:
    virtual ~IQuestions() = default;
    /// Yes does its work and closes the question; closing it otherwise counts as no. False when none can be shown now,
    /// because such a question is open already: then neither is called. A tap beside it closes it only where that is
    /// asked for.
    virtual bool AskYesNo(const Localizable& question, std::function<void()> yes, std::function<void()> no,
        bool closesOnBackground = false) = 0;
};

}  // namespace zorna
