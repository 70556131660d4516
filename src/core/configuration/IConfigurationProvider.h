#pragma once

#include "core/configuration/Configuration.h"

namespace zorna {

/// Where the app finds its configuration.
class IConfigurationProvider {
public:
    virtual ~IConfigurationProvider() = default;
    /// The configuration in force; none before one is loaded.
    virtual const Configuration* Config() const = 0;
};

}  // namespace zorna
