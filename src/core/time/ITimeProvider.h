#pragma once

#include "core/time/Clock.h"

namespace zorna {

/// A clock that tells the time of day, for those who do not ask the server's by themselves.
class ITimeProvider {
public:
    virtual ~ITimeProvider() = default;
    virtual TimePoint UtcNow() const = 0;
};

}  // namespace zorna
