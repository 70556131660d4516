#pragma once

#include "core/storage/IPreferences.h"

namespace zorna {

/// Preferences that last as long as the object. A store that keeps them longer hears of every change.
class MemoryPreferences : public IPreferences {
public:
    explicit MemoryPreferences(PreferenceValues values = {})
        : m_values(std::move(values)) {}

    void Set(std::string_view key, PreferenceValue value) final;
    void Remove(std::string_view key) final;
    void RemoveAll() final;
    void Flush() override {}

protected:
    const PreferenceValue* Find(std::string_view key) const final;
    const PreferenceValues& Values() const { return m_values; }
    virtual void OnChanged() {}
    /// Takes over values that were stored before. They replace what has been set without knowing them.
    void Restore(PreferenceValues kept);

private:
    PreferenceValues m_values;
};

}  // namespace zorna
