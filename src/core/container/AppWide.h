#pragma once

#include "core/container/TypeKey.h"

namespace zorna {

namespace detail {
[[noreturn]] void ThrowNoCurrent(TypeKey type);
}

/// The base of a service that code without a container reaches: `class Clock : public AppWide<Clock>`. The latest
/// living instance is the current one.
template <class T>
class AppWide {
public:
    AppWide(const AppWide&) = delete;
    AppWide& operator=(const AppWide&) = delete;

    static T& Current() {
        if (s_current == nullptr) {
            detail::ThrowNoCurrent(KeyOf<T>());
        }
        return *FindCurrent();
    }
    static T* FindCurrent() { return static_cast<T*>(s_current); }

protected:
    AppWide()
        : m_before(s_current) {
        s_current = this;
    }
    ~AppWide() {
        AppWide** place = &s_current;
        while (*place != this) {
            place = &(*place)->m_before;
        }
        *place = m_before;
    }

private:
    static inline AppWide* s_current = nullptr;
    AppWide* m_before;
};

}  // namespace zorna
