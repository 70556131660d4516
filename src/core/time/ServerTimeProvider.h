#pragma once

#include "core/time/ITimeProvider.h"
#include "core/time/ServerDateTime.h"

namespace zorna {

class ServerTimeProvider final : public ITimeProvider {
public:
    TimePoint UtcNow() const override { return ServerDateTime::UtcNow(); }
};

}  // namespace zorna
