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

    /// While it is off, nothing is pushed. A step back leads somewhere else each time: the same twice is one.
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
    /// Takes out what no step may lead to any more. What then stands side by side twice is one step.
    template <class Predicate>
    void Forget(Predicate isOver) {
        std::erase_if(m_panels, isOver);
        m_panels.erase(std::unique(m_panels.begin(), m_panels.end()), m_panels.end());
    }

    auto begin() const { return m_panels.begin(); }
    auto end() const { return m_panels.end(); }

private:
    /// The newest first.
    std::deque<T> m_panels;
    std::size_t m_capacity;
    bool m_isEnabled = true;
};

}  // namespace zorna
