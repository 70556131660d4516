/*
 * Takes one follower through a stream to a single end. `m_left` counts the values still wanted,
 * and 0 means over: whichever of `Fail`, `Complete`, `Dispose` or the last `CountDown` gets there
 * first decides the end. The upstream is let go before the handler for that end is called.
 * Callbacks given to sources hold the run strongly, the returned link only weakly.
 */
#include "core/streams/Run.h"

#include <utility>

#include "core/logging/Log.h"

namespace zorna::detail {
namespace {

class RunLink final : public Disposable {
public:
    explicit RunLink(std::weak_ptr<Run> run)
        : m_run(std::move(run)) {}
    void Dispose() override {
        if (const auto run = m_run.lock()) {
            run->Dispose();
        }
    }
    bool IsDisposed() const override {
        const auto run = m_run.lock();
        return !run || run->IsOver();
    }

private:
    std::weak_ptr<Run> m_run;
};

}  // namespace

Run::Run(std::size_t values, std::function<void(std::exception_ptr)> onError, std::function<void()> onCompleted)
    : m_left(values)
    , m_onError(std::move(onError))
    , m_onCompleted(std::move(onCompleted)) {}

void Run::Dispose() {
    // Set even when the count is already 0: a handler that disposes at the last value thereby
    // stops `CompleteAfterLast`.
    m_isDisposed = true;
    m_left = 0;
    ReleaseUpstream();
}

void Run::Fail(const std::exception_ptr& error) {
    if (std::exchange(m_left, 0) == 0) {
        return;
    }
    ReleaseUpstream();
    if (!m_onError) {
        std::rethrow_exception(error);
    }
    m_onError(error);
}

void Run::Complete() {
    if (std::exchange(m_left, 0) > 0) {
        ReleaseUpstream();
        CompleteAfterLast();
    }
}

std::function<void(std::exception_ptr)> Run::FailFromSource() {
    return [run = shared_from_this()](const std::exception_ptr& error) { std::shared_ptr(run)->Fail(error); };
}

std::function<void()> Run::CompleteFromSource() {
    return [run = shared_from_this()] { std::shared_ptr(run)->Complete(); };
}

bool Run::CountDown() {
    // With 2 wanted, the first call leaves 1 and returns false, the second leaves 0 and returns
    // true. Not to be called at 0, where the unsigned count would wrap.
    if (--m_left > 0) {
        return false;
    }
    ReleaseUpstream();
    return true;
}

void Run::CompleteAfterLast() const {
    if (!m_isDisposed && m_onCompleted) {
        m_onCompleted();
    }
}

Link Run::Keep(Link upstream) {
    m_upstream = std::move(upstream);
    // A source may end the run while still connecting, before this link was stored, so it is
    // released here.
    if (IsOver()) {
        ReleaseUpstream();
    }
    return std::make_shared<RunLink>(weak_from_this());
}

void Run::ReleaseUpstream() {
    if (const Link upstream = std::exchange(m_upstream, nullptr)) {
        upstream->Dispose();
    }
}

std::function<void()> AtCall(std::size_t count, std::function<void()> action) {
    // Copies share the count: with 3, the calls leave 2, 1 and 0, and the third acts.
    return [left = std::make_shared<std::size_t>(count), action = std::move(action)] {
        if (--*left == 0 && action) {
            action();
        }
    };
}

void Failures::Add(std::exception_ptr failure) {
    if (m_first) {
        LogException(failure);
    } else {
        m_first = std::move(failure);
    }
}

}  // namespace zorna::detail
