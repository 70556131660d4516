#pragma once

#include <cstddef>
#include <exception>

#include "core/streams/Subscription.h"

namespace zorna::detail {

/// What one follower of a stream runs on. It belongs to the sources that still have something to tell, holds whatever
/// it takes until the stream ends, and can be ended early through its link, which nobody has to keep.
class Run : public std::enable_shared_from_this<Run> {
public:
    static constexpr std::size_t kUntilTheEnd = static_cast<std::size_t>(-1);

    Run(const Run&) = delete;
    Run& operator=(const Run&) = delete;

    bool IsOver() const { return m_left == 0; }
    void Dispose();

protected:
    explicit Run(std::size_t values)
        : m_left(values) {}
    ~Run() = default;

    Link Keep(Link upstream);
    void ReleaseUpstream();

    std::size_t m_left;
    bool m_isDisposed = false;

private:
    Link m_upstream;
};

/// The failures of followers that were all told the same: the first is raised when everybody has been told, the others
/// go to the log.
class Failures {
public:
    void Add(std::exception_ptr failure);
    void Raise() const {
        if (m_first) {
            std::rethrow_exception(m_first);
        }
    }

private:
    std::exception_ptr m_first;
};

}  // namespace zorna::detail
