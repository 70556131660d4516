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

void Run::Dispose() {
    m_isDisposed = true;
    m_left = 0;
    ReleaseUpstream();
}

Link Run::Keep(Link upstream) {
    m_upstream = std::move(upstream);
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

void Failures::Add(std::exception_ptr failure) {
    if (m_first) {
        LogException(failure);
    } else {
        m_first = std::move(failure);
    }
}

}  // namespace zorna::detail
