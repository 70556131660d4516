#pragma once

#include "core/configuration/IConfigurationProvider.h"

namespace zorna {

class IPreferences;
class SignalBus;

/// Keeps the environment that the device uses, from one start to the next.
class ConfigurationProvider final : public IConfigurationProvider {
public:
    ConfigurationProvider(SignalBus& signalBus, IPreferences& preferences);

    const Configuration* Config() const override { return &m_currentConfiguration; }
    /// Does nothing when that environment is in force already.
    void SwitchConfiguration(ConfigurationType newConfiguration);

private:
    void SetConfig(ConfigurationType type);

    SignalBus& m_signalBus;
    IPreferences& m_preferences;
    Configuration m_currentConfiguration;
};

}  // namespace zorna
