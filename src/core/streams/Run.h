#pragma once

#include <cstddef>
#include <exception>

#include "core/streams/Subscription.h"

namespace zorna::detail {

/// Connects one follower with the sources of a stream. It belongs to the sources that still have something to tell,
/// holds whatever it takes until the stream ends, and can be ended early through its link, which nobody has to keep.
class Run : public std::enable_shared_from_this<Run> {
public:
    static constexpr std::size_t kUntilTheEnd = static_cast<std::size_t>(-1);

    Run(const Run&) = delete;
    Run& operator=(const Run&) = delete;

    bool IsOver() const { return m_left == 0; }
    void Dispose();
    void Fail(const std::exception_ptr& error);
    void Complete();

protected:
    Run(std::size_t values, std::function<void(std::exception_ptr)> onError, std::function<void()> onCompleted);
    ~Run() = default;

    /// What a source calls at its end, after a failure or without one. Each call holds the run, as it may release
    /// whatever else does.
    std::function<void(std::exception_ptr)> FailFromSource();
    std::function<void()> CompleteFromSource();

    Link Keep(Link upstream);
    /// Called for each value. True for the last one that the observer wants, after which the source is let go.
    bool CountDown();
    /// Completes the observer after the last value, unless its handler has ended the run.
    void CompleteAfterLast() const;

private:
    void ReleaseUpstream();

    std::size_t m_left;
    std::function<void(std::exception_ptr)> m_onError;
    std::function<void()> m_onCompleted;
    Link m_upstream;
    bool m_isDisposed = false;
};

/// Runs an action at the last of so many calls, which may go to any copy.
std::function<void()> AtCall(std::size_t count, std::function<void()> action);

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
