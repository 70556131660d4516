#pragma once

#include <functional>
#include <optional>

#include "core/results/Localizable.h"
#include "core/streams/Observable.h"

namespace zorna {

struct BuildListsResponse;
struct DemolishOption;

/// What the player is asked before a command.
struct ConstructionQuestion {
    Localizable Text;
    /// In Dide Zizara; 0 for what costs none.
    std::int64_t Price = 0;
    /// Takes back what has been ordered.
    bool IsDestructive = false;
    bool operator==(const ConstructionQuestion&) const = default;
};

/// Shows what the player is asked before a command to the queues. The scene that is up implements it.
class IConstructionDialogs {
public:
    using Command = std::function<Observable<BuildListsResponse>()>;
    /// What is asked about as it stands: each value takes the place of the one before. Once there is nothing left to
    /// ask about, the question closes.
    using Question = Observable<std::optional<ConstructionQuestion>>;
    using Demolition = Observable<std::optional<DemolishOption>>;

    virtual ~IConstructionDialogs() = default;
    /// Yes sends the command. The question takes no more presses until that has ended, tells of a failure and closes.
    /// Nothing happens while another question is open.
    virtual void AskBefore(const Question& question, Command command, std::function<void()> onSuccess = {}) = 0;
    /// The same for a building that is to be torn down: tells what it takes, or that it is not possible.
    virtual void AskBeforeTearingDown(const std::string& building, const Demolition& option, Command command) = 0;
    /// A message with one button.
    virtual void Tell(const Localizable& message) = 0;
    virtual void ShowInfoToast(const Localizable& message) = 0;
};

}  // namespace zorna
