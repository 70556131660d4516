#pragma once

#include <cstdint>
#include <string>

#include "core/storage/IPreferences.h"

namespace zorna {

/// One preference under its own name: `IntValue m_launches{preferences, "launches"}`. Absent, it is 0, false or empty.
template <class T, class Stored>
class ValueOf {
public:
    ValueOf(IPreferences& preferences, std::string key)
        : m_preferences(preferences)
        , m_key(std::move(key)) {}

    T Value() const {
        const auto stored = m_preferences.Get<Stored>(m_key);
        if constexpr (std::same_as<T, bool>) {
            return stored != 0;
        } else {
            return static_cast<T>(stored);
        }
    }
    void SetValue(T value) const { m_preferences.Set(m_key, static_cast<Stored>(std::move(value))); }
    /// Stored only when there is no value yet.
    void SetDefault(T value) const {
        if (!m_preferences.Has(m_key)) {
            SetValue(std::move(value));
        }
    }

private:
    IPreferences& m_preferences;
    const std::string m_key;
};

using BoolValue = ValueOf<bool, std::int64_t>;
using IntValue = ValueOf<std::int32_t, std::int64_t>;
using FloatValue = ValueOf<float, double>;
using StringValue = ValueOf<std::string, std::string>;

}  // namespace zorna
