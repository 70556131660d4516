#pragma once

#include <cstdint>
#include <functional>
#include <map>
#include <optional>

#include "core/time/Clock.h"

namespace zorna {

/// What a clock has to do later, in the order of the times; what is due at the same time keeps its order.
class Waits {
public:
    using Action = std::function<void()>;

    Subscription Add(TimePoint now, Milliseconds delay, Action action);
    std::optional<TimePoint> Next() const;
    /// Takes the first action out of the list. One that fails only leaves a line in the log.
    Action TakeNext();

private:
    using Place = std::pair<TimePoint, std::uint64_t>;
    using Actions = std::map<Place, Action>;
    class Wait;

    std::shared_ptr<Actions> m_actions = std::make_shared<Actions>();
    std::uint64_t m_count = 0;
};

}  // namespace zorna
