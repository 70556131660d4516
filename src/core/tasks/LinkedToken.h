#pragma once

#include <stop_token>

namespace zorna {

/// A token of its own, for one request say, cancelled with any of two others.
class LinkedToken {
public:
    LinkedToken(const std::stop_token& first, const std::stop_token& second)
        : m_onFirst(first, Cancel{m_source})
        , m_onSecond(second, Cancel{m_source}) {}
    std::stop_token Token() const { return m_source.get_token(); }

private:
    struct Cancel {
        std::stop_source source;
        /// Works on a copy: a cancellation may destroy what runs under this token, and this object with it, before
        /// everybody has heard of it.
        void operator()() const { std::stop_source(source).request_stop(); }
    };
    std::stop_source m_source;
    std::stop_callback<Cancel> m_onFirst;
    std::stop_callback<Cancel> m_onSecond;
};

}  // namespace zorna
