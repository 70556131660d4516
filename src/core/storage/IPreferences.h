#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <string_view>
#include <variant>

namespace zorna {

using PreferenceValue = std::variant<std::string, std::int64_t, double>;
using PreferenceValues = std::map<std::string, PreferenceValue, std::less<>>;

/// The small settings that the device keeps: texts and numbers, all keys in one store.
class IPreferences {
public:
    virtual ~IPreferences() = default;

    virtual void Set(std::string_view key, PreferenceValue value) = 0;
    virtual void Remove(std::string_view key) = 0;
    virtual void RemoveAll() = 0;
    /// Waits until every change is kept. To be called when the app may be gone afterwards.
    virtual void Flush() = 0;

    bool Has(std::string_view key) const { return Find(key) != nullptr; }
    /// The value of a key. The default also stands in for a value of another type.
    template <class T>
    T Get(std::string_view key, T defaultValue = {}) const {
        const auto* value = std::get_if<T>(Find(key));
        return value != nullptr ? *value : std::move(defaultValue);
    }

protected:
    virtual const PreferenceValue* Find(std::string_view key) const = 0;
};

}  // namespace zorna
