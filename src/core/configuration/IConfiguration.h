#pragma once

#include <string>

namespace zorna {

/// The environments that the app can talk to.
enum class ConfigurationType { Production, Qa, Dev };

/// What differs between the environments, and the app's own constants.
class IConfiguration {
public:
    virtual ~IConfiguration() = default;
    virtual ConfigurationType Type() const = 0;
    virtual std::string AppVersion() const = 0;
    /// The app's name at the servers, the same in every environment.
    virtual std::string AppIdentifier() const = 0;
};

}  // namespace zorna
