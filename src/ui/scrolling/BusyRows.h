#pragma once

#include <set>

#include "core/streams/Observable.h"

namespace zorna {

/// The records of a list with which the server is busy. Each counts as busy until its operation has ended, wherever its
/// row is by then.
template <class Id = std::int64_t>
class BusyRows {
public:
    /// `show` shows the rows anew.
    explicit BusyRows(std::function<void()> show)
        : m_show(std::move(show)) {}

    bool Contains(const Id& id) const { return m_busy.contains(id); }
    void Await(const Id& id, const Observable<Unit>& operation) {
        m_busy.insert(id);
        m_show();
        operation
            .OnEnd([this, id] {
                m_busy.erase(m_busy.find(id));
                m_show();
            })
            .AddTo(m_lifetime);
    }

private:
    std::function<void()> m_show;
    std::multiset<Id> m_busy;
    Lifetime m_lifetime;
};

}  // namespace zorna
