#pragma once

#include "core/time/Clock.h"

namespace zorna {

class ITimeProvider {
public:
    virtual ~ITimeProvider() = default;
    virtual TimePoint UtcNow() const = 0;
};

}  // namespace zorna
