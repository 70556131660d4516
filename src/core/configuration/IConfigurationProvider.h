#pragma once

#include "core/configuration/IConfiguration.h"

namespace zorna {

class IConfigurationProvider {
public:
    virtual ~IConfigurationProvider() = default;
    /// The configuration in force; none before one is loaded.
    virtual const IConfiguration* Config() const = 0;
};

}  // namespace zorna
