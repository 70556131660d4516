#pragma once

#include "core/storage/IPreferences.h"
#include "core/streams/ReactiveProperty.h"

namespace zorna {

/// A flag that the device remembers: `StoredFlag ShowLabels{preferences, "Labels", true}`. The default holds until the
/// player chooses otherwise.
class StoredFlag final : public ReactiveProperty<bool> {
public:
    StoredFlag(IPreferences& preferences, std::string key, bool defaultValue)
        : ReactiveProperty<bool>(IsOn(preferences, key, defaultValue)) {
        m_storing = Subscribe([&preferences, key = std::move(key), defaultValue](bool isOn) {
            if (isOn != IsOn(preferences, key, defaultValue)) {
                preferences.Set(key, std::int64_t{isOn});
            }
        });
    }
    using ReactiveProperty<bool>::operator=;

private:
    static bool IsOn(const IPreferences& preferences, std::string_view key, bool defaultValue) {
        return preferences.Get(key, std::int64_t{defaultValue}) != 0;
    }

    Subscription m_storing;
};

}  // namespace zorna
