#pragma once

#include <functional>

#include "core/streams/ReactiveProperty.h"

namespace zorna {

/// A value that never holds more than its filter lets through. When the filter alters what is written, the followers
/// are told even if the value stays the same, so that an input which shows the written value is corrected.
template <class T>
class FilteredReactiveProperty : public Observable<T> {
public:
    using Filter = std::function<T(const T&)>;

    explicit FilteredReactiveProperty(Filter filter)
        : m_filter(std::move(filter)) {
        static_cast<Observable<T>&>(*this) = m_value;
    }
    FilteredReactiveProperty(const FilteredReactiveProperty&) = delete;
    FilteredReactiveProperty& operator=(const FilteredReactiveProperty&) = delete;

    const T& Value() const { return m_value.Value(); }
    void SetValue(const T& value) {
        T allowed = m_filter(value);
        m_written = allowed;
        if (allowed == value) {
            m_value.SetValue(std::move(allowed));
        } else {
            m_value.SetValueAndNotify(std::move(allowed));
        }
    }
    /// Filters what was written last again, for a filter that lets less or more through than before.
    void ApplyFilter() { m_value.SetValue(m_filter(m_written)); }

private:
    Filter m_filter;
    T m_written{};
    ReactiveProperty<T> m_value;
};

}  // namespace zorna
