#pragma once

#include "core/streams/ReactiveProperty.h"

namespace zorna {

/// The address of the selected game server.
class INetworkModel {
public:
    virtual ~INetworkModel() = default;
    /// Empty until a server is selected.
    virtual const ReactiveProperty<std::string>& BaseUrl() const = 0;
};

}  // namespace zorna
