#include "shell/configuration/ConfigurationProvider.h"

#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/storage/IPreferences.h"
#include "shell/configuration/Settings.h"

namespace zorna {
namespace {
constexpr std::string_view kKey = "Configuration";
}

ConfigurationProvider::ConfigurationProvider(SignalBus& signalBus, IPreferences& preferences)
    : m_signalBus(signalBus)
    , m_preferences(preferences) {
    SetConfig(ToEnum<ConfigurationType>(preferences.Get<std::string>(kKey)));
}

void ConfigurationProvider::SwitchConfiguration(ConfigurationType newConfiguration) {
    if (newConfiguration != m_currentConfiguration.Type) {
        SetConfig(newConfiguration);
        m_preferences.Set(kKey, ToEnumMemberString(newConfiguration));
    }
}

void ConfigurationProvider::SetConfig(ConfigurationType type) {
    m_currentConfiguration = ReadSettings(type);
    m_signalBus.Fire(ConfigurationChangedSignal());
}

}  // namespace zorna
