#include "core/storage/MemoryPreferences.h"

namespace zorna {

void MemoryPreferences::Set(std::string_view key, PreferenceValue value) {
    const auto* stored = Find(key);
    if (stored == nullptr || *stored != value) {
        m_values.insert_or_assign(std::string(key), std::move(value));
        OnChanged();
    }
}

void MemoryPreferences::Remove(std::string_view key) {
    if (const auto stored = m_values.find(key); stored != m_values.end()) {
        m_values.erase(stored);
        OnChanged();
    }
}

void MemoryPreferences::RemoveAll() {
    if (!m_values.empty()) {
        m_values.clear();
        OnChanged();
    }
}

void MemoryPreferences::Restore(PreferenceValues kept) {
    kept.merge(m_values);
    m_values = std::move(kept);
}

const PreferenceValue* MemoryPreferences::Find(std::string_view key) const {
    const auto stored = m_values.find(key);
    return stored != m_values.end() ? &stored->second : nullptr;
}

}  // namespace zorna
