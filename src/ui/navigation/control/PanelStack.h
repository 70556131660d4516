#pragma once

#include <algorithm>
#include <deque>
#include <string>

namespace zorna {

/// The way back: the newest entry is the next target. A full stack forgets its oldest entry.
template <class T>
class PanelStack {
public:
    explicit PanelStack(std::size_t capacity)
        : m_capacity(capacity) {}

    /// Whether screens are remembered; while that is off, `Push` does nothing. The same screen twice in a row is one
    /// entry, so that each step back leads somewhere else.
    void SetEnabled(bool isEnabled) { m_isEnabled = isEnabled; }

    void Push(T item) {
        if (!m_isEnabled || (!m_panels.empty() && m_panels.front() == item)) {
            return;
        }
        if (m_panels.size() == m_capacity) {
            m_panels.pop_back();
        }
        m_panels.push_front(std::move(item));
    }
    /// The stack must not be empty.
    void Pop() { m_panels.pop_front(); }
    const T* Peek() const { return m_panels.empty() ? nullptr : &m_panels.front(); }
    void Clear() { m_panels.clear(); }
    /// Takes out the entries to which no step may lead any more. Equal ones that stand side by side then become one.
    template <class Predicate>
    void Forget(Predicate isOver) {
        std::erase_if(m_panels, isOver);
        m_panels.erase(std::unique(m_panels.begin(), m_panels.end()), m_panels.end());
    }

    auto begin() const { return m_panels.begin(); }
    auto end() const { return m_panels.end(); }

private:
    /// The entries, the newest first.
    std::deque<T> m_panels;
    std::size_t m_capacity;
    bool m_isEnabled = true;
};

}  // namespace zorna
