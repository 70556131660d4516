#pragma once

#include <functional>

#include "core/streams/Draft.h"

namespace zorna {

/// Something that the device remembers once the player saves it.
class ISettingsOption {
public:
    virtual ~ISettingsOption() = default;
    virtual const ReactiveProperty<bool>& IsModified() const = 0;
    virtual void Save() = 0;
};

template <class T>
class SettingsOption final : public ISettingsOption {
public:
    SettingsOption(T stored, std::function<void(const T&)> store)
        : Value(std::move(stored))
        , m_store(std::move(store)) {}

    const ReactiveProperty<bool>& IsModified() const override { return Value.IsModified(); }
    void Save() override {
        m_store(Value.Value().Value());
        Value.Store(T(Value.Value().Value()));
    }

    Draft<T> Value;

private:
    std::function<void(const T&)> m_store;
};

}  // namespace zorna
