#include "core/streams/FollowerList.h"

#include <algorithm>
#include <utility>

#include "core/streams/Run.h"

namespace zorna::detail {
namespace {

struct Counted {
    explicit Counted(int& counted)
        : count(counted) {
        ++count;
    }
    Counted(const Counted&) = delete;
    Counted& operator=(const Counted&) = delete;
    ~Counted() { --count; }
    int& count;
};

}  // namespace

void Follower::Dispose() {
    m_isDisposed = true;
    if (m_running == 0) {
        Release();
    }
}

FollowerList::~FollowerList() {
    for (const auto& follower : std::exchange(m_followers, {})) {
        follower->Dispose();
    }
}

bool FollowerList::HasAny() const {
    return std::ranges::any_of(m_followers, [](const auto& follower) { return !follower->IsDisposed(); });
}

void FollowerList::Add(std::shared_ptr<Follower> follower) {
    if (m_telling == 0 && m_followers.size() == m_followers.capacity()) {
        std::erase_if(m_followers, [](const auto& other) { return other->IsDisposed(); });
    }
    m_followers.push_back(std::move(follower));
}

void FollowerList::TellOne(Follower& follower, Tell tell, void* news) {
    const Counted telling(m_telling);
    if (follower.m_isDisposed) {
        return;
    }
    Failures failures;
    try {
        const Counted running(follower.m_running);
        tell(follower, news);
    } catch (...) {
        failures.Add(std::current_exception());
    }
    if (follower.m_isDisposed) {
        follower.Dispose();
    }
    failures.Raise();
}

void FollowerList::TellAll(Tell tell, void* news) {
    const Counted telling(m_telling);
    Failures failures;
    for (std::size_t i = 0, count = m_followers.size(); i < count; ++i) {
        try {
            TellOne(*m_followers[i], tell, news);
        } catch (...) {
            failures.Add(std::current_exception());
        }
    }
    failures.Raise();
}

}  // namespace zorna::detail
