#pragma once

#include <string>

#include "core/storage/IPreferences.h"
#include "core/streams/ReactiveProperty.h"

namespace zorna {

/// A text, number or enumeration that the device remembers: `StoredValue<Sorting> Order{preferences, "Order",
/// Sorting::ByName}`. The default holds until the player chooses otherwise.
template <class T>
class StoredValue : public ReactiveProperty<T> {
    using Stored = std::conditional_t<std::convertible_to<T, std::string>, std::string,
        std::conditional_t<std::floating_point<T>, double, std::int64_t>>;

public:
    StoredValue(IPreferences& preferences, std::string key, T defaultValue)
        : ReactiveProperty<T>(Read(preferences, key, defaultValue)) {
        m_storing = this->Subscribe(
            [&preferences, key = std::move(key), defaultValue = std::move(defaultValue)](const T& value) {
                if (value != Read(preferences, key, defaultValue)) {
                    preferences.Set(key, static_cast<Stored>(value));
                }
            });
    }
    using ReactiveProperty<T>::operator=;

private:
    static T Read(const IPreferences& preferences, std::string_view key, const T& defaultValue) {
        return static_cast<T>(preferences.Get(key, static_cast<Stored>(defaultValue)));
    }

    Subscription m_storing;
};

}  // namespace zorna
