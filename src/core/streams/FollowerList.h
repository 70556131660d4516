#pragma once

#include <vector>

#include "core/streams/Subscription.h"

namespace zorna::detail {

/// One observer of a hot stream. What it holds is let go as soon as it has left, or when its running call returns.
class Follower : public Disposable {
public:
    void Dispose() final;
    bool IsDisposed() const final { return m_isDisposed; }

private:
    friend class FollowerList;
    virtual void Release() = 0;

    int m_running = 0;
    bool m_isDisposed = false;
};

/// The part of `Followers` that does not depend on the type of the values.
class FollowerList {
public:
    FollowerList() = default;
    FollowerList(const FollowerList&) = delete;
    FollowerList& operator=(const FollowerList&) = delete;
    /// No follower will be told anything any more, so each lets go of what it holds.
    ~FollowerList();

    bool HasAny() const;

protected:
    using Tell = void (*)(Follower& follower, void* news);

    void Add(std::shared_ptr<Follower> follower);
    void TellOne(Follower& follower, Tell tell, void* news);
    void TellAll(Tell tell, void* news);

private:
    std::vector<std::shared_ptr<Follower>> m_followers;
    int m_telling = 0;
};

}  // namespace zorna::detail
