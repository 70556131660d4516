#pragma once

#include "core/container/TypeKey.h"

namespace zorna {

namespace detail {
[[noreturn]] void ThrowNoCurrent(TypeKey type);
}

/// The base of a service that code without a container reaches: `class Clock : public AppWide<Clock>`. The latest
/// instance is the current one for as long as it lives.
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
    AppWide() { s_current = this; }
    ~AppWide() {
        if (s_current == this) {
            s_current = nullptr;
        }
    }

private:
    static inline AppWide* s_current = nullptr;
};

}  // namespace zorna
