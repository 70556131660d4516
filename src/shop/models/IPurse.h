#pragma once

#include <optional>

#include "core/container/AppWide.h"
#include "core/streams/Observable.h"

namespace zorna {

enum class ResourceType;

/// What the player can pay with, and the way to more of it.
class IPurse : public AppWide<IPurse> {
public:
    virtual ~IPurse() = default;
    /// How much the player has of this, as it changes; nothing for what is not counted.
    virtual Observable<std::optional<std::int64_t>> Has(ResourceType resource) const = 0;
    virtual void GoToStore() = 0;
};

}  // namespace zorna
