#pragma once

#include "core/streams/ReactiveProperty.h"

namespace zorna {

/// Something that the player changes before he saves it: what is stored, and what he has made of it. As long as he has
/// changed nothing it follows what is stored; what he has entered survives a refresh and a refusal.
template <std::equality_comparable T>
class Draft {
public:
    explicit Draft(T stored = {})
        : m_stored(stored)
        , m_value(std::move(stored)) {}

    const ReactiveProperty<T>& Value() const { return m_value; }
    /// It would make a difference to save it.
    const ReactiveProperty<bool>& IsModified() const { return m_isModified; }

    void Edit(T value) {
        m_value = std::move(value);
        Compare();
    }
    /// What the server has now.
    void Store(T stored) {
        m_stored = std::move(stored);
        if (m_isModified.Value()) {
            Compare();
        } else {
            m_value = T(m_stored);
        }
    }
    void Discard() { Edit(T(m_stored)); }

private:
    void Compare() { m_isModified = m_value.Value() != m_stored; }

    T m_stored;
    ReactiveProperty<T> m_value;
    ReactiveProperty<bool> m_isModified;
};

}  // namespace zorna
